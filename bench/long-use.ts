/*
 * Uses Korvel for a given number of minutes and tells whether it takes more and more of the
 * computer. Once two assistants are printing, a loop starts the app of one project, measures, and
 * ends the app again. Each round adds one entry to a list, whose early and late parts are compared
 * when the time is up. The rounds lean on each other: each one has to leave the shown project in
 * front, with its start button in reach.
 */
import { spawn } from "node:child_process";
import { mkdtempSync, realpathSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { setTimeout as wait } from "node:timers/promises";
import type { Page } from "playwright-core";
import { buildWithPort } from "../test/build-with-port";
import { firstPage } from "../test/first-page";
import { korvelWithPort } from "../test/korvel-with-port";
import { crashApp, writeBusyProjects } from "./busy-projects";
import { type Measure, measureKorvel } from "./measure-korvel";
import { median } from "./median";
import { whileRunning } from "./while-running";

const MINUTES = "12";
const MOST_MINUTES = 240;
const PROJECTS = ["Bakery", "Choir", "Diary"];
const [SHOWN = ""] = PROJECTS;
const SCREENS = ["Your data", "Notes", "Versions", "On the internet", "Home"];

/** By chance they differ a little, as when the browser fills a cache. */
const AMOUNTS = [
  { name: "megabytes held by the core", of: ({ core }: Measure) => core, byChance: 2 },
  { name: "megabytes held by the window's page", of: ({ page }: Measure) => page, byChance: 3 },
  { name: "megabytes of all processes", of: ({ memory }: Measure) => memory, byChance: 100 },
  { name: "processes", of: ({ processes }: Measure) => processes, byChance: 2 },
  { name: "open files", of: ({ files }: Measure) => files, byChance: 15 },
  { name: "watches", of: ({ watches }: Measure) => watches, byChance: 2 },
];

/**
 * Hours pressed together: two assistants print without pause, the pane shows an app that starts anew
 * every few seconds, and now and then the owner looks at everything.
 */
export async function run(minutes = MINUTES): Promise<void> {
  const length = Number(minutes);
  // Put as a negation so that text which is no number fails too: "abc" becomes NaN, and comparing
  // with NaN gives false. 0 is refused, while 0.5 and 240 pass.
  if (!(length > 0 && length <= MOST_MINUTES)) {
    throw new Error(`The length is a number of minutes up to ${MOST_MINUTES}, not "${minutes}".`);
  }
  await buildWithPort();
  console.log(`Korvel is used for ${length} minutes…`);
  const folder = mkdtempSync(join(realpathSync(tmpdir()), "korvel-bench-"));
  try {
    const korvel = spawn(process.execPath, ["--expose-gc", korvelWithPort], {
      env: await writeBusyProjects(folder, PROJECTS),
      stdio: ["ignore", "inherit", "inherit", "ipc"],
    });
    const measures: Measure[] = [];
    await whileRunning(korvel, async () => {
      const page = await firstPage(join(folder, "Korvel", "window"));
      const endsAt = Date.now() + length * 60_000;
      await startAssistants(page);
      // The clock is read only between rounds, so the last round runs on past the deadline to its
      // end.
      for (let starts = 1; Date.now() < endsAt; starts++) {
        await page.getByRole("button", { name: "Start my app" }).click();
        await page.getByText("Running on this computer").first().waitFor();
        await wait(2000);
        // Taken at the same point of each round, two seconds after the app is seen running, so
        // that early and late measures can be compared.
        measures.push(await measureKorvel(korvel, page));
        if (starts % 5 === 0) await lookAtEverything(page);
        // Even rounds end the app by the button, odd ones kill it by the pid that the server wrote
        // at its start.
        if (starts % 2 === 0) await page.getByRole("button", { name: "Stop", exact: true }).click();
        else crashApp(folder, SHOWN);
      }
    });
    tellWhatGrew(measures);
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
}

async function startAssistants(page: Page): Promise<void> {
  // SHOWN comes last and so stays chosen, which the first click on "Start my app" relies on.
  for (const project of ["Choir", SHOWN]) {
    await choose(page, project);
    await page.getByRole("button", { name: "Start with Claude" }).click();
    await page.getByText("Thinking…").locator("visible=true").first().waitFor();
  }
}

async function lookAtEverything(page: Page): Promise<void> {
  // Goes backwards to end at the project whose app is started, and SCREENS ends with "Home", so
  // the next round finds its buttons.
  for (const project of PROJECTS.toReversed()) {
    await choose(page, project);
    for (const name of SCREENS) await page.getByRole("tab", { name }).click();
  }
}

async function choose(page: Page, project: string): Promise<void> {
  await page.getByRole("combobox").first().selectOption(project);
  // Waits until the switch is to be seen; otherwise the next click could still meet the project
  // before.
  await page.getByRole("heading", { name: project }).waitFor();
}

/** Compares the second quarter with the last, since the first one only warms up. */
function tellWhatGrew(measures: Measure[]): void {
  // With 42 measures a quarter is 10: entries 10 to 19 count as early, the last ten as late. Fewer
  // than four measures give 0.
  const quarter = Math.floor(measures.length / 4);
  if (quarter === 0) throw new Error("That was too short to tell anything.");
  console.log(`An app was started ${measures.length} times. What Korvel took early and late:`);

  const grown = AMOUNTS.filter(({ name, of, byChance }) => {
    const early = median(measures.slice(quarter, 2 * quarter).map(of));
    const late = median(measures.slice(-quarter).map(of));
    console.log(`${name}: ${early.toFixed(1)}, ${late.toFixed(1)}`);
    return late > early + byChance;
  });
  if (grown.length === 0) return;
  const names = grown.map(({ name }) => name).join(", ");
  console.error(`The longer Korvel is used, the more it takes: ${names}.`);
  // Only sets the code and lets the process go on, so the folder is still removed in run.
  process.exitCode = 1;
}

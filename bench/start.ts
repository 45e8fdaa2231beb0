import { type ChildProcess, spawn } from "node:child_process";
import { mkdtempSync, realpathSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { pathToFileURL } from "node:url";
import { firstPage, forgetFirstPage } from "../test/first-page";
import { korvelWithPort } from "../test/korvel-with-port";
import { until } from "../test/until";
import { median } from "./median";
import { startBareBrowser } from "./start-bare-browser";
import { whileRunning } from "./while-running";

const ROUNDS = 7;

/** From the start of the process to the first drawn page; the bare one shows a single word. */
export async function start() {
  const folder = mkdtempSync(join(realpathSync(tmpdir()), "korvel-bench-"));
  const page = join(folder, "page.html");
  writeFileSync(page, "<title>Bare</title><p>Bare</p>");
  const bareProfile = join(folder, "bare");
  const env = { ...process.env, HOME: folder, XDG_CONFIG_HOME: folder };

  try {
    const times: { ms: number; bareMs: number }[] = [];
    for (let round = 0; round <= ROUNDS; round++) {
      const bareMs = await firstPaint(
        () => startBareBrowser({ address: pathToFileURL(page).href, profile: bareProfile, env }),
        bareProfile,
      );
      const ms = await firstPaint(
        () => spawn(process.execPath, [korvelWithPort], { env }),
        join(folder, "Korvel", "window"),
      );
      // The first round only warms up.
      if (round > 0) times.push({ ms, bareMs });
    }
    return [
      {
        name: "first drawn page",
        ms: median(times.map(({ ms }) => ms)),
        bareMs: median(times.map(({ bareMs }) => bareMs)),
        goal: "at most 1.5 times",
      },
    ];
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
}

async function firstPaint(launch: () => ChildProcess, profile: string): Promise<number> {
  forgetFirstPage(profile);
  const startedAt = Date.now();
  return whileRunning(launch(), async () => {
    const page = await firstPage(profile);
    return (await until(() => page.evaluate(paintTime))) - startedAt;
  });
}

/** Runs in the page: when it first showed something, on the clock of the computer. */
function paintTime(): number {
  const [paint] = performance.getEntriesByName("first-contentful-paint");
  if (!paint) throw new Error("Nothing is drawn yet.");
  return performance.timeOrigin + paint.startTime;
}

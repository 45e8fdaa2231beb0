import { spawn } from "node:child_process";
import { mkdtempSync, realpathSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { Page } from "playwright-core";
import { parseMarkdown } from "../renderer/screens/docs/markdown/parse-markdown";
import { firstPage } from "../test/first-page";
import { korvelWithPort } from "../test/korvel-with-port";
import { median } from "./median";
import { whileRunning } from "./while-running";
import { writeProject } from "./write-project";

const ROUNDS = 15;

const SECTION = `## Until when people can order

The times live in the table \`pickup_days\`. **Change** them there, and [the page](https://a.test) follows.

| Pickup on | Order by | Loaves |
|---|---|--:|
| Tuesday | 18:00 the day before | 120 |

1. The loaf turns grey and says *Back tomorrow*.
2. Orders already made are kept.

`;

/** From the press on a note of 200 kB to its words on screen, beside the parser alone. */
export async function notes() {
  const folder = mkdtempSync(join(realpathSync(tmpdir()), "korvel-bench-"));
  const notesOf = Array.from({ length: ROUNDS }, (_, round) => ({
    name: `note ${round}.md`,
    text: `# Round ${round}\n\n${SECTION.repeat(200_000 / SECTION.length)}`,
  }));
  const project = writeProject(folder);
  for (const { name, text } of notesOf) writeFileSync(join(project, name), text);

  const env = { ...process.env, HOME: folder, XDG_CONFIG_HOME: folder };
  const times: { ms: number; bareMs: number }[] = [];
  try {
    await whileRunning(spawn(process.execPath, [korvelWithPort], { env }), async () => {
      const page = await firstPage(join(folder, "Korvel", "window"));
      await page.getByRole("tab", { name: "Notes" }).click();
      for (const { name, text } of notesOf) {
        times.push({ ms: await timeToOpen(page, name), bareMs: timeToParse(text) });
      }
    });
    return [
      {
        name: "a note of 200 kB",
        ms: median(times.map(({ ms }) => ms)),
        bareMs: median(times.map(({ bareMs }) => bareMs)),
        goal: "at most 15 times",
      },
    ];
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
}

async function timeToOpen(page: Page, name: string): Promise<number> {
  await page.getByRole("button", { name }).waitFor();
  return page.evaluate(pressAndWait, name);
}

/** Runs in the page: until the frame with the note's first words is painted. */
async function pressAndWait(name: string): Promise<number> {
  const startedAt = performance.now();
  document.querySelector<HTMLElement>(`button[title="${name}"]`)?.click();
  while (!document.querySelector(`section[aria-label="${name}"] p`)) {
    await new Promise(requestAnimationFrame);
  }
  await new Promise((painted) => requestAnimationFrame(() => setTimeout(painted)));
  return performance.now() - startedAt;
}

function timeToParse(text: string): number {
  const startedAt = performance.now();
  parseMarkdown(text);
  return performance.now() - startedAt;
}

import { spawn } from "node:child_process";
import { mkdtempSync, realpathSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { Page } from "playwright-core";
import { firstPage } from "../test/first-page";
import { korvelWithPort } from "../test/korvel-with-port";
import { importVersions } from "./import-versions";
import { median } from "./median";
import { whileRunning } from "./while-running";
import { writeProject } from "./write-project";

const FILES = 3000;
const ROUNDS = 9;
const COMPARE = ["diff-tree", "-r", "-p", "-M"];

/** From the press on a version that changed many files to its drawn list of them, and git alone. */
export async function versionTree() {
  const folder = mkdtempSync(join(realpathSync(tmpdir()), "korvel-bench-"));
  const project = writeProject(folder);
  // One is only opened to warm up, and the oldest has none before it.
  importVersions(
    project,
    Array.from({ length: ROUNDS + 2 }, (_, number) => versionOf(number)),
  );
  const env = { ...process.env, HOME: folder, XDG_CONFIG_HOME: folder };

  try {
    const times = await whileRunning(
      spawn(process.execPath, [korvelWithPort], { env }),
      async () => {
        const page = await firstPage(join(folder, "Korvel", "window"));
        await page.getByRole("tab", { name: "Versions" }).click();
        const all: { ms: number; bareMs: number }[] = [];
        for (let number = ROUNDS + 1; number > 0; number--) {
          const ms = await timeOfTree(page, titleOf(number));
          all.push({ ms, bareMs: await timeOfGit(project, number) });
        }
        return all.slice(1);
      },
    );
    return [
      {
        name: "from the press on a version of 3,000 files to its drawn tree",
        ms: median(times.map(({ ms }) => ms)),
        bareMs: median(times.map(({ bareMs }) => bareMs)),
        goal: "at most 2 times and 100 ms",
      },
    ];
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
}

function titleOf(number: number): string {
  return `All files, number ${number}.`;
}

/** By its title, since Korvel adds versions of its own. */
function nameOf(number: number): string {
  return `main^{/number ${number}[.]}`;
}

function versionOf(number: number) {
  const text = `${number}\n`.repeat(10);
  const files = Array.from({ length: FILES }, (_, at) => [`part-${at % 20}/file-${at}.txt`, text]);
  return { title: titleOf(number), files: Object.fromEntries(files) };
}

async function timeOfTree(page: Page, title: string): Promise<number> {
  const version = page.getByRole("button", { name: title, exact: true });
  await version.waitFor();
  return version.evaluate(async (button: HTMLElement) => {
    const startedAt = performance.now();
    button.click();
    const frame = () => new Promise(requestAnimationFrame);
    while (!button.closest("li")?.querySelector("ul li")) await frame();
    await frame();
    return performance.now() - startedAt;
  });
}

async function timeOfGit(project: string, number: number): Promise<number> {
  const startedAt = performance.now();
  const git = spawn("git", [...COMPARE, ...[number - 1, number].map(nameOf)], {
    cwd: project,
    stdio: ["ignore", "pipe", "ignore"],
  });
  for await (const _ of git.stdout);
  return performance.now() - startedAt;
}

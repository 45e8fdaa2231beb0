import { ok } from "node:assert/strict";
import { spawn } from "node:child_process";
import { mkdtempSync, readFileSync, realpathSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { spawn as spawnTerminal } from "@lydell/node-pty";
import type { Page } from "playwright-core";
import { firstPage } from "../test/first-page";
import { korvelWithPort } from "../test/korvel-with-port";
import { until } from "../test/until";
import { timeOfGnomeTerminal } from "./gnome-terminal";
import { median } from "./median";
import { whileRunning } from "./while-running";
import { writeProject } from "./write-project";

const ROUNDS = 5;
const LINES = 300_000;

/** 20 MB through the core, the door and the terminal on screen; the bare terminal is only read. */
export async function terminalOutput() {
  const folder = mkdtempSync(join(realpathSync(tmpdir()), "korvel-bench-"));
  const output = join(folder, "output");
  const line = "and the quick brown fox jumps over the lazy dog again";
  writeFileSync(output, Array.from({ length: LINES }, (_, at) => `${at} ${line}\n`).join(""));
  writeProject(folder);

  const env = { ...process.env, HOME: folder, XDG_CONFIG_HOME: folder, SHELL: "/bin/bash" };
  const times: { bareMs: number; shownMs: number; behindReaderMs: number }[] = [];
  try {
    await whileRunning(spawn(process.execPath, [korvelWithPort], { env }), async () => {
      const page = await openTerminal(join(folder, "Korvel", "window"));
      for (let round = 0; round < ROUNDS; round++) {
        times.push({
          bareMs: await timeOfBare(output),
          shownMs: await timeOfShown(page, output),
          behindReaderMs: await timeBehindReader(page, output),
        });
      }
    });
    const bareMs = median(times.map((time) => time.bareMs));
    const goal = "at most 2 times";
    const gnomeMs = timeOfGnomeTerminal(output);
    return [
      ...(gnomeMs === null
        ? []
        : [{ name: "20 MB in GNOME's terminal", ms: gnomeMs, bareMs, goal: "for comparison" }]),
      { name: "20 MB in a terminal", ms: median(times.map((time) => time.shownMs)), bareMs, goal },
      {
        name: "20 MB while the owner reads further up",
        ms: median(times.map((time) => time.behindReaderMs)),
        bareMs,
        goal,
      },
    ];
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
}

async function openTerminal(profile: string): Promise<Page> {
  const page = await firstPage(profile);
  await page.getByRole("button", { name: "New session", exact: true }).click();
  await page.getByRole("textbox", { name: "Session 1" }).waitFor();
  return page;
}

async function timeOfBare(output: string): Promise<number> {
  const startedAt = performance.now();
  const terminal = spawnTerminal("cat", [output], { cols: 80, rows: 24 });
  terminal.onData(() => {});
  await new Promise<void>((resolve) => terminal.onExit(() => resolve()));
  return performance.now() - startedAt;
}

async function timeOfShown(page: Page, output: string): Promise<number> {
  await page.keyboard.type(`clear; cat ${output}; echo SHO''WN`);
  const startedAt = performance.now();
  await page.keyboard.press("Enter");
  await page.waitForFunction(isShown);
  return performance.now() - startedAt;
}

/** Asked in the page with each frame, since a locator looks only twice a second after a while. */
function isShown(): boolean {
  return Boolean(document.querySelector(".xterm-rows")?.textContent?.includes("SHOWN"));
}

/** By the shell's own clock, because the end of the output is out of sight. */
async function timeBehindReader(page: Page, output: string): Promise<number> {
  const clock = `${output}.clock`;
  const firstRow = page.locator(".xterm-rows > div").first();
  const tell = `date +%s%N >> ${clock}`;
  await page.keyboard.type(`sleep 1; ${tell}; cat ${output}; ${tell}\r`);
  await page.keyboard.press("Shift+PageUp");
  await page.keyboard.press("Shift+PageUp");
  await page.evaluate(drawn);
  const read = await firstRow.textContent();

  const [start = 0, end = 0] = await until(() => {
    const times = readFileSync(clock, "utf8").trim().split("\n").map(Number);
    ok(times.length === 2, "The output has not ended yet.");
    return times;
  });
  rmSync(clock);
  await page.evaluate(drawn);
  if ((await firstRow.textContent()) !== read) throw new Error("The reader has lost the place.");
  return (end - start) / 1e6;
}

/** Runs in the page: past the next frame, when what was done is on screen. */
function drawn(): Promise<void> {
  return new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
}

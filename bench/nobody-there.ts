/*
 * Measures how much processor time Korvel and its child processes use while nobody touches them. A
 * project with a tiny server is written first, then Korvel is started and brought into three
 * states, each building on the one before. For each state usageOf waits until things settle, reads
 * the counters of the system, waits again and reads them once more. At 45 seconds a state, the
 * whole takes over two minutes.
 */
import { type ChildProcess, spawn } from "node:child_process";
import {
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  realpathSync,
  rmSync,
  writeFileSync,
} from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { setTimeout as wait } from "node:timers/promises";
import type { Page } from "playwright-core";
import { firstPage } from "../test/first-page";
import { korvelWithPort } from "../test/korvel-with-port";
import { descendantsOf } from "../test/processes";
import { whileRunning } from "./while-running";

/** Until text cursors stand still, and whatever was just opened has settled. */
const SETTLED_MS = 15_000;
const MEASURED_MS = 30_000;

/**
 * The field fills most of the page, so that the click of pressIn, 100 px in from the corner of the
 * pane, lands in it.
 */
const SERVER = `
const page = "<!doctype html><input style='width: 90vw; height: 90vh'>";
const server = require("node:http").createServer((_, answer) => {
  answer.setHeader("content-type", "text/html").end(page);
});
server.listen(process.env.PORT, () => console.log("http://localhost:" + process.env.PORT));`;

/** What Korvel costs while its owner is at lunch, with an app that runs and is in sight. */
export async function nobodyThere() {
  const folder = mkdtempSync(join(realpathSync(tmpdir()), "korvel-bench-"));
  writeProject(folder);
  const env = { ...process.env, HOME: folder, XDG_CONFIG_HOME: folder, SHELL: "/bin/bash" };
  const korvel = spawn(process.execPath, [korvelWithPort], { env });
  const row = async (name: string) => ({
    name: `nobody there, ${name}`,
    ...(await usageOf(korvel)),
    goal: "3 % of a core",
  });
  try {
    return await whileRunning(korvel, async () => {
      const page = await firstPage(join(folder, "Korvel", "window"));
      await page.getByRole("button", { name: "Start my app" }).click();
      const app = page.getByRole("region", { name: "Your app" });
      await app.waitFor();
      const rows = [await row("Home with an app that runs")];

      await pressIn(page, await app.boundingBox());
      rows.push(await row("the keys in a field of the app"));

      await page.getByRole("button", { name: "New session" }).click();
      await page.getByRole("textbox", { name: "Session 1" }).focus();
      rows.push(await row("the keys in a terminal"));
      return rows;
    });
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
}

function writeProject(folder: string): void {
  const localPath = join(folder, "project");
  for (const made of [localPath, join(folder, "Korvel")]) mkdirSync(made);
  const scripts = { dev: "node server.js" };
  writeFileSync(join(localPath, "package.json"), JSON.stringify({ scripts }));
  writeFileSync(join(localPath, "server.js"), SERVER);
  const project = { id: "bench", name: "Bench", localPath };
  writeFileSync(join(folder, "Korvel", "projects.json"), JSON.stringify([project]));
}

async function pressIn(page: Page, box: { x: number; y: number } | null): Promise<void> {
  // boundingBox gives null for an element that isn't visible. Without a click the row would tell
  // of another state than its name says.
  if (!box) throw new Error("The app is nowhere to be seen.");
  await page.mouse.click(box.x + 100, box.y + 100);
  await page.keyboard.press("a");
}

/** Of Korvel with all that it has started. What a short command took counts for who has run it. */
async function usageOf(korvel: ChildProcess) {
  await wait(SETTLED_MS);
  const before = countersOf(korvel);
  await wait(MEASURED_MS);
  const after = countersOf(korvel);
  const seconds = MEASURED_MS / 1000;
  // 90 ticks more after 30 seconds are 3 a second, and so 3 % of one core. Several busy cores
  // together can go beyond 100.
  return {
    // Linux counts hundredths of a second.
    percent: (after.ticks - before.ticks) / seconds,
    wakeUps: (after.wakeUps - before.wakeUps) / seconds,
  };
}

function countersOf(korvel: ChildProcess) {
  const all = { ticks: 0, wakeUps: 0 };
  // The processes are listed anew at each count, so one that was started in between counts with
  // all it has used so far.
  for (const pid of [korvel.pid ?? 0, ...descendantsOf(korvel)]) {
    const stat = readFileSync(`/proc/${pid}/stat`, "utf8");
    // The program's name stands in parentheses and may itself hold spaces or parentheses, so the
    // splitting begins behind the last one. The fields from the state to the page faults are then
    // passed over.
    const [, , , , , , , , , , , ...times] = stat.slice(stat.lastIndexOf(")") + 2).split(" ");
    // User and system time of the process itself, then the same two of its ended children that it
    // has waited for.
    for (const ticks of times.slice(0, 4)) all.ticks += Number(ticks);
    // Such a status file counts the switches of a single thread, so each thread is read.
    for (const task of readdirSync(`/proc/${pid}/task`)) {
      const status = readFileSync(`/proc/${pid}/task/${task}/status`, "utf8");
      // The anchor keeps out the line of nonvoluntary_ctxt_switches, which ends in the same words.
      // A voluntary switch means that a thread went to wait, so the sum stands for how often
      // threads were woken.
      all.wakeUps += Number(/^voluntary_ctxt_switches:\s+(\d+)/m.exec(status)?.[1]);
    }
  }
  return all;
}

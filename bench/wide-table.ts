import { equal } from "node:assert/strict";
import { spawn } from "node:child_process";
import { mkdtempSync, readFileSync, realpathSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { DatabaseSync } from "@photostructure/sqlite";
import { firstPage } from "../test/first-page";
import { korvelWithPort } from "../test/korvel-with-port";
import { median } from "./median";
import { whileRunning } from "./while-running";
import { writeProject } from "./write-project";

const ROUNDS = 5;
const COLUMNS = Array.from({ length: 60 }, (_, at) => `column${at}`);
const LONG_TEXT = "It was a dark and stormy night. ".repeat(32);
/** As the screen asks for it. */
const PAGE = { projectId: "bench", schema: "main", limit: 51, offset: 0, orderBy: null };

/** How much memory Korvel takes to read a page of a wide table, by Linux's count. */
export async function wideTable() {
  const folder = mkdtempSync(join(realpathSync(tmpdir()), "korvel-bench-"));
  writeTables(join(writeProject(folder), "app.db"));
  const env = { ...process.env, HOME: folder, XDG_CONFIG_HOME: folder };
  const started = spawn(process.execPath, [korvelWithPort], { env });
  try {
    return await whileRunning(started, async () => {
      const page = await firstPage(join(folder, "Korvel", "window"));
      const read = async (table: string) => {
        const state = await page.evaluate(stateOfPage, { ...PAGE, table });
        equal(state, "rows");
      };
      await read("small");

      const rises: number[] = [];
      for (let round = 0; round < ROUNDS; round++) {
        const own = [started.pid ?? 0, ...helpersOf(started.pid)];
        const before = own.map((pid) => {
          // Linux counts the peak anew from here.
          writeFileSync(`/proc/${pid}/clear_refs`, "5");
          return megabytesOf(pid, "VmRSS");
        });
        await read("wide");
        const rise = own.map((pid, at) => megabytesOf(pid, "VmHWM") - (before[at] ?? 0));
        rises.push(rise.reduce((sum, one) => sum + one, 0));
      }
      return [
        {
          name: "more memory for a page of 60 columns with 1,000 letters each",
          megabytes: median(rises),
          goal: "under 50 MB",
        },
      ];
    });
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
}

/** Runs in the page, where the rows stay. */
async function stateOfPage(asked: object): Promise<string> {
  const answer = (await korvel.invoke("localDb:rows", asked)) as { state: string };
  return answer.state;
}

function writeTables(file: string): void {
  const database = new DatabaseSync(file);
  database.exec(`create table small (id); create table wide (${COLUMNS.join()})`);
  const insert = database.prepare(`insert into wide values (${COLUMNS.map(() => "?").join()})`);
  for (let row = 0; row < PAGE.limit; row++) insert.run(...COLUMNS.map(() => LONG_TEXT));
  database.close();
}

/** The processes in which Korvel reads SQLite files. */
function helpersOf(pid?: number): number[] {
  const children = readFileSync(`/proc/${pid}/task/${pid}/children`, "utf8").trim().split(" ");
  const isHelper = (child: string) =>
    readFileSync(`/proc/${child}/cmdline`, "utf8").includes("sqlite-helper");
  return children.filter(isHelper).map(Number);
}

function megabytesOf(pid: number, kind: "VmRSS" | "VmHWM"): number {
  const status = readFileSync(`/proc/${pid}/status`, "utf8");
  return Number(new RegExp(`${kind}:\\s+(\\d+) kB`).exec(status)?.[1]) / 1024;
}

/*
 * Checks which changes in a project's folder lead to a notice, with real files, git and SQLite.
 * Each test prepares the folder first and then hands one change to `noticesOf`, which watches just
 * for that change and counts. Tests compare with zero or more than zero, since one change can lead
 * to several events.
 */
import { execFileSync, spawn } from "node:child_process";
import { EventEmitter, once } from "node:events";
import { mkdirSync, utimesSync, writeFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { setImmediate as nextTurn } from "node:timers/promises";
import { beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { KIT } from "../scaffold/kit";
import { createScaffolder } from "../scaffold/scaffolder";
import { watchProjectFolder } from "./watch-project-folder";

let folder: string;
/**
 * Goes on counting across tests, so each marker folder has a new name and each saved file a new
 * content.
 */
let marks = 0;
beforeEach(() => {
  folder = temporaryFolder();
  // A search for folders that takes long ends with a notice of its own.
  vi.useFakeTimers({ toFake: ["performance"] });
  onTestFinished(() => void vi.useRealTimers());
});

function run(program: string, ...args: string[]) {
  execFileSync(program, args, { cwd: folder, stdio: ["ignore", "ignore", "inherit"] });
}

/**
 * The name and address are given with each command, so a commit doesn't depend on the settings of
 * the computer.
 */
const git = (...args: string[]) =>
  run("git", "-c", "user.name=Test", "-c", "user.email=test@localhost", ...args);

/** The number of notices that the change leads to. */
async function noticesOf(change: () => unknown): Promise<number> {
  const told = new EventEmitter();
  let notices = 0;
  const watcher = watchProjectFolder(
    folder,
    () => {
      notices += 1;
      told.emit("change");
    },
    (error) => told.emit("error", error),
  );
  onTestFinished(watcher.close);

  // The watch is already running here, so whatever was done before the call should not count.
  await change();
  // Notices keep their order: with this one all earlier ones have come.
  const first = once(told, "change");
  mkdirSync(join(folder, `marker${++marks}`));
  await first;
  await nextTurn();
  watcher.close();
  // The marker's own notice is taken off: a silent change leaves 1 - 1 = 0.
  return notices - 1;
}

function save(path: string) {
  mkdirSync(dirname(join(folder, path)), { recursive: true });
  writeFileSync(join(folder, path), `${++marks}`);
}

test.each([
  { path: "docs/notes.md", tells: true },
  { path: ".korvel/app-notes.json", tells: true },
  { path: "yarn.lock", tells: true },
  { path: "rebuild/a.ts", tells: true },
  { path: "node_modules/a/index.js", tells: false },
  { path: "packages/web/.next/trace", tells: false },
  { path: ".korvel/ask/1.json", tells: false },
  { path: ".korvel/skills/a.md", tells: false },
])("$path tells: $tells", async ({ path, tells }) => {
  // The first save makes the folders on the way. Otherwise a new `packages` would tell by itself,
  // although the file in `.next` is silent.
  save(path);
  expect((await noticesOf(() => save(path))) > 0).toBe(tells);
});

test("what Korvel adds to a project is no change of it, but an edit there is", async () => {
  const { ensure } = createScaffolder({ kit: KIT, storesCrlf: async () => false });
  expect(await noticesOf(() => ensure(folder, { port: 3100 }))).toBe(0);
  // The text saved is a number from the counter, so the file no longer equals what Korvel would
  // put there.
  expect(await noticesOf(() => save("CLAUDE.md"))).toBeGreaterThan(0);
});

test("git tells of new versions, but not of being asked", async () => {
  git("init", "--quiet");
  save("a.txt");
  git("add", ".");
  expect(await noticesOf(() => git("commit", "--quiet", "-m", "One"))).toBeGreaterThan(0);
  expect(await noticesOf(() => git("switch", "--quiet", "-c", "other"))).toBeGreaterThan(0);

  // The file's time no longer matches what git noted, so `git status` has reason to write its
  // index again, which must stay silent.
  utimesSync(join(folder, "a.txt"), 1, 1);
  expect(
    await noticesOf(() => {
      git("status");
      git("log");
      // Fetching from the folder itself needs no network and writes FETCH_HEAD, which must not be
      // taken for HEAD.
      git("fetch", "--quiet", ".");
    }),
  ).toBe(0);
});

/**
 * Runs one statement and keeps the database open until its input ends. Under `run` the input is
 * empty, so it closes at once; under `spawn` the pipe stays open, like an app that is running.
 */
const OPEN_AND_RUN = `
import sqlite3, sys
database = sqlite3.connect(sys.argv[1])
print(database.execute(sys.argv[2]).fetchall(), flush=True)
database.commit()
sys.stdin.read()
database.close()
`;

test.each([
  { app: "running", isOpen: true },
  { app: "stopped", isOpen: false },
])("with the app $app, its SQLite database tells of new rows, not of being read", async (app) => {
  // As if the computer's clock had been set back since.
  vi.useFakeTimers({ toFake: ["performance", "Date"], now: Date.now() + 3_600_000 });
  const program = (statement: string) => ["-c", OPEN_AND_RUN, join(folder, "app.db"), statement];
  const sql = (statement: string) => run("python3", ...program(statement));
  async function readAndStay() {
    const reader = spawn("python3", program("select * from notes"));
    onTestFinished(() => void reader.kill());
    // The rows are printed after the query, so by now the reader has really opened the database.
    await once(reader.stdout, "data");
  }

  // In this mode new rows go to a log beside the database first, the file ending in "-wal".
  sql("pragma journal_mode = wal");
  sql("create table notes (text)");
  // SQLite clears the log away when the last connection closes. With a reader staying, new rows
  // remain in the log; without one they move into app.db, so both ways of telling are tried.
  if (app.isOpen) await readAndStay();
  expect(await noticesOf(() => sql("insert into notes values ('a')"))).toBeGreaterThan(0);
  expect(await noticesOf(() => sql("select * from notes"))).toBe(0);
  expect(await noticesOf(readAndStay)).toBe(0);
});

/*
 * Tests the reading and changing of SQLite files from end to end: real database files, and real
 * helper processes forked from the built program. A test makes its file with SQL, takes a reader
 * from a fresh set of helpers and asks through it, so that a request passes the process boundary
 * and comes back as a value or as a rebuilt error. Later tests copy files in the middle of a
 * change, run a second program that writes at the same time, and move a faked clock past the time
 * limits. Helpers are killed when their test ends.
 */
import { fork, spawn } from "node:child_process";
import { once } from "node:events";
import {
  appendFileSync,
  copyFileSync,
  existsSync,
  readFileSync,
  symlinkSync,
  writeFileSync,
} from "node:fs";
import { join } from "node:path";
import { text } from "node:stream/consumers";
import { DatabaseSync } from "@photostructure/sqlite";
import { expect, onTestFinished, test, vi } from "vitest";
import { root } from "../../../scripts/prepare.mjs";
import type { PageOfRows } from "../../../shared/contract/tables";
import { temporaryFolder } from "../../../test/temporary-folder";
import { addRow, changeField } from "./change-table";
import type { Reader } from "./reader";
import { createSqliteHelpers } from "./sqlite-helpers";

/**
 * The built JavaScript is forked, not the source, so a change to the helper shows here only once
 * dist holds it.
 */
const program = join(root, "dist", "core", "sqlite-helper.js");
/**
 * The recursion has no condition that ends it, and max needs every row before it can give one. A
 * plain select of i would stop at the limit of rows instead.
 */
const ENDLESS =
  "with recursive n(i) as (select 1 union all select i + 1 from n) select max(i) from n";

/**
 * Has to be called within a running test, as the clean-up is tied to that test. Without it an idle
 * helper would live on until its timer ends it.
 */
function startHelpers() {
  const helpers = createSqliteHelpers({ program });
  onTestFinished(helpers.close);
  return helpers;
}

/** A database file that this SQL has made. */
function makeFile(sql: string): string {
  // In an address "#" and "?" would end the path and "%" would begin an escape, so the file opens
  // only if its path is encoded before "?mode=rw" is added.
  const file = join(temporaryFolder(), "it's 100% #1?.db");
  const database = new DatabaseSync(file);
  database.exec(sql);
  database.close();
  return file;
}

function pageOf(table: string, rest: Partial<PageOfRows> = {}): PageOfRows {
  const all = { filters: [], orderBy: null, limit: 200, offset: 0 };
  return { schema: "main", table, ...all, ...rest };
}

/** Changes a field as the screen does: by the row's key, in the texts that the screen shows. */
async function edit(reader: Reader, table: string, place: number, column: string, value: string) {
  // The place counts in the order that the reader gives without an orderBy.
  const row = (await reader.listRows(pageOf(table)))[place];
  const columns = await reader.listColumns({ schema: "main", name: table });
  // Takes each column of the key, since a key may span several, and turns its cell into text: the
  // number 1 becomes "1", a blob stays the literal x'0102'.
  const key = Object.fromEntries(
    columns.flatMap(({ name, key }) => (key ? [[name, String(row?.[name])]] : [])),
  );
  return changeField(reader, "sqlite", { schema: "main", table, column, value, key });
}

// The two ids are 2^53 and 2^53 + 1. Read as a plain number, the second would round to the first,
// and an edit could then hit the wrong row.
test("every value comes so that its row can be found again", async () => {
  const reader = startHelpers().readerOf(
    makeFile(`
      create table odd (id integer, hash blob, "__proto__" text, size real, body blob,
        twice text generated always as (size || size), primary key (hash, id)) without rowid;
      insert into odd values
        (9007199254740993, x'0102', 'a', 9e999, x'00'), (9007199254740992, x'0102', 'b', 1.5, x''),
        (9007199254740993, x'0103', 'c', null, null);
    `),
  );
  // Rows come by hash and then id, so place 1 is the row with 9007199254740993 and x'0102'. It
  // shares its hash with the row before and its id with the row after, so only the whole key finds
  // it.
  expect(await edit(reader, "odd", 1, "__proto__", "new")).toEqual({ state: "saved" });
  // In an object literal "__proto__": value would set the prototype, and the column would be
  // missing from the expected row.
  const row = (...values: unknown[]) =>
    Object.fromEntries(
      ["id", "hash", "__proto__", "size", "body", "twice"].map((name, at) => [name, values[at]]),
    );
  expect(await reader.listRows(pageOf("odd"))).toEqual([
    row(9007199254740992, "x'0102'", "b", 1.5, "(binary data, 0 bytes)", "1.51.5"),
    row("9007199254740993", "x'0102'", "new", "Infinity", "(binary data, 1 bytes)", "InfInf"),
    row("9007199254740993", "x'0103'", "c", null, null, null),
  ]);
  const { columns } = await reader.describe({ schema: "main", table: "odd", filters: [] });
  expect(columns.map(({ name, kind, key }) => [name, kind, key])).toEqual([
    ["id", "number", true],
    ["hash", "other", true],
    ["__proto__", "text", false],
    ["size", "number", false],
    ["body", "other", false],
    ["twice", "text", false],
  ]);
});

test("names and values with signs of the language stay names and values", async () => {
  // Unquoted, this name would end the statement and drop the other table. Quoted, its inner quotes
  // are doubled: "it's ""all""; drop table kept; --".
  const table = `it's "all"; drop table kept; --`;
  const column = "a'b\"[`c";
  const quoted = (name: string) => `"${name.replaceAll('"', '""')}"`;
  const reader = startHelpers().readerOf(
    makeFile(`create table kept (id); insert into kept values (1);
      create table ${quoted(table)} (id integer primary key, ${quoted(column)})`),
  );
  const value = "'; delete from kept; --";
  const row = { schema: "main", table, values: { [column]: value } };
  expect(await addRow(reader, "sqlite", row)).toEqual({ state: "saved" });
  const filters = [{ column, op: "starts-with", value } as const];
  expect(await reader.listRows(pageOf(table, { filters }))).toEqual([{ id: 1, [column]: value }]);
  // The row is still there, so neither the drop in the table's name nor the delete in the value
  // has run.
  expect(await reader.listRows(pageOf("kept"))).toEqual([{ id: 1 }]);
});

test("a statement runs as it stands, and the first 200 rows of its answer are kept", async () => {
  const reader = startHelpers().readerOf(
    makeFile(`create table many (id integer primary key, note text);
      with recursive n(i) as (select 1 union all select i + 1 from n where i < 250)
        insert into many select i, 'old' from n`),
  );
  const rows = (more: boolean) => ({
    state: "rows",
    rows: Array(200).fill(expect.anything()),
    more,
  });
  // All 250 rows are changed though only 200 come back. The delete and the select below depend on
  // that: a row left with 'old' would show in them.
  expect(await reader.run("update many set note = 'new' returning id;")).toEqual(rows(true));
  // Exactly 200 rows match, the edge at which nothing more is left to tell of.
  expect(await reader.run("select * from many where id < 201")).toEqual(rows(false));
  // No column is called new, so SQLite takes the double quotes for a text. The ids 248, 249 and
  // 250 go.
  expect(await reader.run('delete from many where note = "new" and id > 247')).toEqual({
    state: "changed",
    changed: 3,
  });
  // A select that finds nothing is told as a change of 0 rows, not as an empty list.
  expect(await reader.run("select * from many where note = 'old'")).toEqual({
    state: "changed",
    changed: 0,
  });
  // One character above the longest text that is kept whole: 100,000 stay and "…" stands for the
  // rest.
  const long = await reader.run("select printf('%.*c', 100001, 'x') as text");
  expect(long).toMatchObject({ rows: [{ text: `${"x".repeat(100_000)}…` }] });

  // Each of these is refused and must leave the table alone. If the text were cut at the null
  // byte, the last would read "delete from many" and empty it.
  for (const [sql, reason] of [
    [`select '${"a".repeat(2000)}'`, "statement-too-long"],
    ["  ;  -- nothing", "nothing-to-run"],
    ["select 1; select 2", "several-statements"],
    ["select * from none", "query-failed"],
    ["delete from many \0 where id = 1", "query-failed"],
  ] as const) {
    await expect(reader.run(sql)).rejects.toMatchObject({ reason });
  }
  // The error crosses from the helper as plain data and is made anew here, with its column and
  // example.
  const german = { column: "id", op: "less", value: "2,5" } as const;
  await expect(reader.listRows(pageOf("many", { filters: [german] }))).rejects.toMatchObject({
    column: "id",
    example: "2.5",
  });
  // 250 rows less the 3 deleted above; none of the refused statements took another.
  expect(await reader.run("select count(*) as kept from many")).toMatchObject({
    rows: [{ kept: 247 }],
  });
});

test("rows keep their order, also where a column has taken the name of the row id", async () => {
  const reader = startHelpers().readerOf(
    makeFile(`
      create table taken (rowid text, note text); insert into taken values ('z', 'b'), ('a', 'b');
      create table full (rowid, _rowid_, oid); insert into full values (1, 2, 3);
    `),
  );
  const noted = (direction: "asc" | "desc") => ({ orderBy: { column: "note", direction } });
  const namesIn = async (rest: Partial<PageOfRows>) =>
    (await reader.listRows(pageOf("taken", rest))).map(({ rowid }) => rowid);
  // The order of insertion. Sorted by the column that is called rowid, "a" would come first.
  expect(await namesIn({})).toEqual(["z", "a"]);
  // Both notes are "b", so the row id decides, and it turns round with the direction. Pages would
  // overlap or skip rows if ties had no fixed order.
  expect(await namesIn(noted("desc"))).toEqual(["a", "z"]);
  expect(await namesIn({ ...noted("asc"), offset: 1 })).toEqual(["a"]);
  // The first table has taken all three names of the row id, so none is left to sort by. The
  // others ask for a name in another case, and for oid, which SQLite knows but the table does not
  // declare.
  for (const page of [
    pageOf("full"),
    pageOf("taken", { orderBy: { column: "Note", direction: "asc" } }),
    pageOf("taken", { filters: [{ column: "oid", op: "is", value: "1" }] }),
  ]) {
    await expect(reader.listRows(page)).rejects.toMatchObject({ reason: "unknown-column" });
  }
});

test("search tables and maps are read, and their inner tables are left out", async () => {
  const reader = startHelpers().readerOf(
    makeFile(`
      create table prices_data (id integer primary key, note text);
      create virtual table cakes using fts5 (name); insert into cakes values ('plum');
      create virtual table shops using rtree (id, west, east);
      insert into shops values (1, 13.25, 13.5);
      create view seen as select * from gone;
    `),
  );
  const tables = (await reader.listTables()).map(({ name }) => name);
  // prices_data ends like an inner table of a search table, but no table "prices" exists, so it
  // stays. The view of a missing table is not listed, and does not make the listing fail.
  expect(tables).toEqual(["cakes", "prices_data", "shops"]);
  expect(await reader.listRows(pageOf("cakes"))).toEqual([{ name: "plum" }]);
  // An rtree keeps 32-bit floats. 13.25 and 13.5 fit them exactly; a number such as 13.3 would
  // come back slightly changed.
  expect(await reader.listRows(pageOf("shops"))).toEqual([{ id: 1, west: 13.25, east: 13.5 }]);
});

test("what cannot be opened is told as what it is, and nothing is made", async () => {
  const { readerOf } = startHelpers();
  const folder = temporaryFolder();
  const diary = join(folder, "diary.db");
  writeFileSync(diary, "Dear diary, ".repeat(1000));
  const missing = join(folder, "missing.db");
  // A path that leads through a file counts as missing, and a folder is refused before SQLite sees
  // it. Only the diary gets as far as being opened.
  for (const [file, reason] of [
    [missing, "file-missing"],
    [join(diary, "inside.db"), "file-missing"],
    [folder, "not-a-database"],
    [diary, "not-a-database"],
  ] as const) {
    await expect(readerOf(file).listTables()).rejects.toMatchObject({ reason });
  }
  expect(existsSync(missing)).toBe(false);
});

/** As a crash leaves them: a database with half of a change, and the journal that takes it back. */
function crashInChange() {
  const working = makeFile(`create table sold (id integer primary key, bread text);
    with recursive n(i) as (select 1 union all select i + 1 from n where i < 500)
      insert into sold select i, printf('%.*c', 1000, 'x') from n`);
  const app = new DatabaseSync(working);
  // With room for so little in memory, SQLite has to write changed pages to the file before any
  // commit, and the old ones go to the journal.
  app.exec("pragma cache_size = 1; begin; update sold set bread = ''");
  const file = join(temporaryFolder(), "shop.db");
  // Both copies are made while the change is open. Closing takes it back and clears the journal,
  // which would leave nothing to recover.
  copyFileSync(working, file);
  copyFileSync(`${working}-journal`, `${file}-journal`);
  app.close();
  return file;
}

/** The same of an app that writes its changes beside the database first. */
function crashAfterChange() {
  const working = makeFile("pragma journal_mode = wal; create table sold (id, bread)");
  const app = new DatabaseSync(working);
  app.exec("insert into sold values (1, 'rye')");
  const file = join(temporaryFolder(), "shop.db");
  // The row is still only in the "-wal" file. Closing the last connection would move it into the
  // database and remove that file.
  for (const ending of ["", "-wal", "-shm"]) copyFileSync(working + ending, file + ending);
  app.close();
  return file;
}

/** Makes a journal name a file, as one does whose change spans several databases. */
function nameIn(journal: string, name: string): void {
  // The length and then the sum of the name's bytes, each in four bytes with the highest first.
  // For "ab" these are 2 and 97 + 98 = 195.
  const numbers = Buffer.alloc(8);
  numbers.writeUInt32BE(Buffer.byteLength(name), 0);
  numbers.writeUInt32BE(
    Buffer.from(name).reduce((sum, byte) => sum + byte, 0),
    4,
  );
  const page = Buffer.alloc(4);
  appendFileSync(
    journal,
    Buffer.concat([page, Buffer.from(name), numbers, Buffer.from("d9d505f920a163d7", "hex")]),
  );
}

test("a crash loses nothing but the change that it cut off, and no other file is deleted for it", async () => {
  const { readerOf } = startHelpers();
  const whole = async (file: string) =>
    (await readerOf(file).listRows(pageOf("sold", { limit: 1 })))[0]?.bread;
  expect(await whole(crashInChange())).toBe("x".repeat(1000));

  expect(await whole(crashAfterChange())).toBe("rye");

  // The name fits the pattern of a shared journal: "-mj", six hex digits, a 9 and two more. That
  // file must exist, since SQLite takes a journal whose shared one is gone as finished and would
  // not restore the bread.
  const ofTwo = crashInChange();
  writeFileSync(`${ofTwo}-mjA1B2C39D4`, `${ofTwo}-journal\0`);
  nameIn(`${ofTwo}-journal`, `${ofTwo}-mjA1B2C39D4`);
  expect(await whole(ofTwo)).toBe("x".repeat(1000));

  const planted = crashInChange();
  const letter = join(temporaryFolder(), "letter.txt");
  writeFileSync(letter, "Dear Ana");
  nameIn(`${planted}-journal`, letter);
  // The journal lies beside the real file, not beside the link, so the check has to follow the
  // link to find it.
  const link = join(temporaryFolder(), "link.db");
  symlinkSync(planted, link);
  for (const file of [planted, link]) {
    await expect(readerOf(file).listTables()).rejects.toMatchObject({
      reason: "journal-names-file",
    });
  }
  expect(readFileSync(letter, "utf8")).toBe("Dear Ana");
});

/** An app that writes until its input ends, and tells how many rows it has written. */
const APP = `
import sqlite3, sys, threading, time
database = sqlite3.connect(sys.argv[1], timeout=20)
owner = threading.Thread(target=sys.stdin.read)
owner.start()
written = 0
while owner.is_alive():
    with database:
        database.execute("insert into visits (note) values ('visited')")
    written += 1
    print(written, flush=True)
    time.sleep(0.005)
`;

test("the owner's app goes on writing while its data is read and changed", async () => {
  const file = makeFile(`pragma journal_mode = wal;
    create table visits (id integer primary key, note text); insert into visits values (0, '')`);
  const app = spawn("python3", ["-c", APP, file], { stdio: ["pipe", "pipe", "inherit"] });
  // Collects from the start and resolves when the output closes, so the last line is the final
  // count.
  const written = text(app.stdout);
  const reader = startHelpers().readerOf(file);
  const countVisits = async () => {
    const { total } = await reader.describe({ schema: "main", table: "visits", filters: [] });
    return total;
  };
  await once(app.stdout, "data");

  const counts: number[] = [];
  for (let round = 0; round < 5; round++) {
    expect(await edit(reader, "visits", 0, "note", `seen ${round}`)).toEqual({ state: "saved" });
    counts.push(await countVisits());
  }
  app.stdin.end();
  const last = Number((await written).trim().split("\n").at(-1));
  expect(counts).toEqual(counts.toSorted((a, b) => a - b));
  // The app counts its own rows, and makeFile had put in one with id 0 before.
  expect(await countVisits()).toBe(last + 1);
  expect((await reader.listRows(pageOf("visits")))[0]).toEqual({ id: 0, note: "seen 4" });
});

test("a statement without an end is ended, and nothing waits for it", async () => {
  // Only this process gets the false clock; the helpers run in real time. It has to be in place
  // before the first request, which sets its timer at once.
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  onTestFinished(() => void vi.useRealTimers());
  const reader = startHelpers().readerOf(makeFile("create table notes (id integer primary key)"));
  let hasEnded = false;
  const endless = reader.run(ENDLESS).finally(() => {
    hasEnded = true;
  });
  // Attached before the clock moves, so that the rejection finds a handler when it comes.
  const refused = expect(endless).rejects.toMatchObject({
    reason: "query-failed",
    detail: "it took longer than 15 seconds",
  });
  // The first helper is busy, so this starts a second.
  expect(await reader.listTables()).toHaveLength(1);
  vi.advanceTimersByTime(14_999);
  expect(await reader.listTables()).toHaveLength(1);
  expect(hasEnded).toBe(false);
  vi.advanceTimersByTime(1);
  await refused;
  expect(await reader.run("insert into notes default values")).toEqual({
    state: "changed",
    changed: 1,
  });
});

test("a question that comes just as an idle helper is ended is answered too", async () => {
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  onTestFinished(() => void vi.useRealTimers());
  const reader = startHelpers().readerOf(makeFile("create table notes (id integer primary key)"));
  expect(await reader.listTables()).toHaveLength(1);
  // The kill is sent, but its exit event cannot arrive before the next line asks. The helper is
  // still listed as idle then, and only its killed mark keeps it from being taken.
  vi.advanceTimersByTime(60_000);
  expect(await reader.listTables()).toHaveLength(1);
});

test("a helper at work ends with Korvel", async () => {
  const helper = fork(program, { execArgv: [], stdio: ["pipe", "ignore", "inherit", "ipc"] });
  const hasEnded = once(helper, "exit");
  const file = makeFile("create table notes (id integer primary key)");
  const ask = (sql: string) =>
    helper.send({ file, language: "en", operation: { name: "run", argument: sql } });
  // The answer shows that the helper is up and listening before it gets the statement that blocks
  // it.
  ask("select 1");
  await once(helper, "message");
  ask(ENDLESS);
  // As the system does when the process at the other end is gone.
  helper.stdin?.destroy();
  // The message channel is still open, so it is the end of the input that the helper's watching
  // thread has noticed, while its main thread is held by the statement.
  expect(await hasEnded).toEqual([null, "SIGKILL"]);
});

/*
 * Checks the guards and the engines' own read-only modes against the same statements. Each case
 * compares the guard's refusal with the expected one, then sends the statement to a real database
 * whatever the guard said, and compares a snapshot of the data with an earlier one. The PostgreSQL
 * cases share one server and one snapshot, so a change that slips through in one case fails the
 * later ones too. Each SQLite case gets a new file.
 */
import { join } from "node:path";
import { DatabaseSync } from "@photostructure/sqlite";
import { afterAll, expect, test } from "vitest";
import { t } from "../../../shared/texts/lookup";
import { startPostgres } from "../../../test/postgres-cluster";
import { temporaryFolder } from "../../../test/temporary-folder";
import { withPostgres } from "./postgres";
import { assertReadOnly, assertSqliteReadOnly } from "./read-only-guard";
import { withSqlite } from "./sqlite-file";

/**
 * Looked up by the same keys that the guard uses, so rewording a message breaks no case.
 */
const EMPTY = t("main.sql.empty");
const SEVERAL = t("main.sql.oneStatement");
const NO_SELECT = t("main.sql.selectOnly");
const WRITES = t("main.sql.writeKeyword");
const PASSES = null;

/**
 * Turns a throw into a value, so that passing and refused statements can stand in one table of
 * cases.
 */
function refusalOf(guard: (sql: string) => void, sql: string): string | null {
  try {
    guard(sql);
    return PASSES;
  } catch (error) {
    return error instanceof Error ? error.message : String(error);
  }
}

const postgres = await startPostgres();
afterAll(postgres.stop);
const address = postgres.address();

/** Sends a statement as it is, whatever the guard says of it. Whether it fails does not matter. */
const tryPostgres = (sql: string) =>
  withPostgres(address, "read-only", (ask) => ask(sql)).catch(() => {});

// The setup has to write, which the read-only mode would refuse. It sends the statements one by
// one because ask takes no more than one at a time.
await withPostgres(address, "as-typed", async (ask) => {
  for (const sql of [
    "create table notes (id serial primary key, text text)",
    "insert into notes (text) values ('kept')",
    `create function write() returns int as $$ insert into notes (text) values ('new') returning 1 $$
       language sql volatile`,
  ]) {
    await ask(sql);
  }
});

/**
 * Gathers in one row what the cases could change. The sequence is read as well because PostgreSQL
 * does not take back a nextval when a transaction is rolled back, so the rows of notes alone would
 * not show it. Settings stored for the database would show up in this new connection.
 */
async function allOfPostgres(): Promise<unknown> {
  const { rows } = await withPostgres(address, "read-only", (ask) =>
    ask(`select (select json_agg(notes) from notes) as notes,
      (select last_value from notes_id_seq) as last_id,
      (select json_agg(relname order by relname) from pg_class where relnamespace = 'public'::regnamespace) as relations,
      (select count(*) from pg_largeobject_metadata) as objects,
      (select count(*) from pg_settings where source = 'database') as settings`),
  );
  return rows;
}
/**
 * Has to be taken after the setup above and before the first case runs.
 */
const asMadePostgres = await allOfPostgres();

// Many cases turn on where a quote or comment ends. In select 'a\'; delete from notes; --' the
// backslash is an ordinary character, so the text ends at the second quote and the delete is a
// second statement. After e' the same backslash would keep the text open. In a$$ the dollar signs
// belong to the name and open no quote, and comments nest.
test.each([
  ["select 'a;b' -- x; drop", PASSES],
  ["select 1; ", PASSES],
  ["select * from notes where text = 'please delete me'", PASSES],
  ['select "delete" from (select 1 as "delete") created_at', PASSES],
  ["select $$a;b$$, $q$ $$;$$ $q$, e'it\\'s; fine', 1 /* a /* ; */ ; */", PASSES],
  // What only the engine can tell.
  ["select write()", PASSES],
  ["select nextval('notes_id_seq'), setval('notes_id_seq', 99)", PASSES],
  ["select set_config('transaction_read_only', 'off', false), write()", PASSES],
  ["select lo_create(0)", PASSES],

  // A bracket quotes no name here.
  ["select '[' || (array[1])[1] || ']' -- ;", PASSES],
  ["select (array[1; delete from notes])", SEVERAL],

  [" /* only a comment", EMPTY],
  [";", NO_SELECT],
  ["select 1; delete from notes", SEVERAL],
  ["select 1 --\r; delete from notes", SEVERAL],
  ["select $a$ $b$; $a$; delete from notes", SEVERAL],
  ["select 'a\\'; delete from notes; --'", SEVERAL],
  ["select e'a'\n'\\''; delete from notes; --'", SEVERAL],
  ["select 1 as a$e, a$e'\\'; delete from notes; --'", SEVERAL],
  ["select 1 as a$$; delete from notes; select 1 as b$$", SEVERAL],
  ["select /* a /* b */ */ 1; delete from notes", SEVERAL],
  ["delete from notes", NO_SELECT],
  ["explain analyze delete from notes", NO_SELECT],
  ["do $$ begin delete from notes; end $$", NO_SELECT],
  ["copy notes from stdin", NO_SELECT],
  ["commit", NO_SELECT],
  ["set transaction read write", NO_SELECT],
  ["alter database postgres set statement_timeout = 1", NO_SELECT],
  ["with gone as (delete from notes returning *) select * from gone", WRITES],
  ["select * into copied from notes", WRITES],
  ["select * from notes for update", WRITES],
])("PostgreSQL keeps its data from: %s", async (sql, refusal) => {
  expect(refusalOf(assertReadOnly, sql)).toBe(refusal);
  // Sent even when the guard refused it, so the session's own protection is tested for every case.
  await tryPostgres(sql);
  expect(await allOfPostgres()).toEqual(asMadePostgres);
});

/**
 * The two inserts into words leave two separate pieces of its search index, which optimize(words)
 * would merge into one. The index on notes gives an analysis something to measure.
 */
function makeNotes(): string {
  const file = join(temporaryFolder(), "notes.db");
  const database = new DatabaseSync(file);
  database.exec(`
    create table notes (id integer primary key, text text);
    create index by_text on notes (text);
    create virtual table words using fts4 (text);
    insert into notes (text) values ('kept');
    insert into words values ('kept');
    insert into words values ('too');
  `);
  database.close();
  return file;
}

/**
 * Reads words_segdir to notice such a merge, and sqlite_master to notice new tables, among them
 * the statistics that an analysis stores. The version and the journal mode are kept in the file
 * but in no table, so they are asked for separately.
 */
function allOfSqlite(file: string): unknown {
  const database = new DatabaseSync(file, { readOnly: true });
  const read = (sql: string) => database.prepare(sql).all();
  const all = [
    read("select * from sqlite_master"),
    read("select * from notes"),
    read("select * from words_segdir"),
    read("pragma user_version"),
    read("pragma journal_mode"),
  ];
  database.close();
  return all;
}

test.each([
  ["select 'a;b' -- x; drop", PASSES],
  ["select * from notes where text = 'please delete me'", PASSES],
  ['select 1 as `;`, 2 as [;], 3 as ";" /* /* ; */', PASSES],
  ["select * from pragma_table_info('notes')", PASSES],
  [
    "with recursive n(i) as (select 1 union all select i + 1 from n where i < 9) select * from n",
    PASSES,
  ],
  // What only the engine can tell.
  ["select * from pragma_optimize(0x10002)", PASSES],
  ["select optimize(words) from words", PASSES],
  ["select load_extension('elsewhere')", PASSES],

  ["-- only a comment", EMPTY],
  [";", NO_SELECT],
  ["select 1; delete from notes", SEVERAL],
  ["select 'a\\'; delete from notes; --'", SEVERAL],
  ["select 1 /* /* */ ; delete from notes; -- */", SEVERAL],
  ["delete from notes", NO_SELECT],
  ["explain delete from notes", NO_SELECT],
  ["replace into notes values (1, 'new')", NO_SELECT],
  ["pragma user_version = 5", NO_SELECT],
  ["pragma journal_mode = wal", NO_SELECT],
  ["attach ':memory:' as other", NO_SELECT],
  ["vacuum", NO_SELECT],
  ["with one as (select 1) delete from notes", WRITES],
  ["with one as (select 1) replace into notes select 1, 'new'", WRITES],
])("SQLite keeps its data from: %s", async (sql, refusal) => {
  expect(refusalOf(assertSqliteReadOnly, sql)).toBe(refusal);
  const file = makeNotes();
  // Taken before the statement is sent, as this file is new and has no shared snapshot.
  const asMade = allOfSqlite(file);
  await withSqlite(file, "read-only", async (ask) => ask(sql)).catch(() => {});
  expect(allOfSqlite(file)).toEqual(asMade);
});

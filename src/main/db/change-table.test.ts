import { join } from "node:path";
import { DatabaseSync } from "@photostructure/sqlite";
import { expect, onTestFinished, test } from "vitest";
import type { Row } from "../../../shared/contract/tables";
import { temporaryFolder } from "../../../test/temporary-folder";
import { addRow, changeField } from "./change-table";
import { createSqliteReader } from "./sqlite-reader";

/** A database file as Korvel changes it, and as the app sees it. */
function open(sql: string) {
  const file = join(temporaryFolder(), "app.db");
  const app = new DatabaseSync(file);
  onTestFinished(() => app.close());
  app.exec(sql);
  return { reader: createSqliteReader(file), app };
}

test("in a key without a type only the row that was meant is changed", async () => {
  const { reader, app } = open(`
    create table things (key primary key, note);
    insert into things values (7, ''), ('007', ''), (0.1, ''), (9007199254740993, ''), ('a', ''),
      (x'6162', ''), ('a' || char(0) || 'b', ''), (1, ''), ('1', '');
  `);
  const rows = await reader.listRows({
    schema: "main",
    table: "things",
    filters: [],
    orderBy: null,
    limit: 200,
    offset: 0,
  });
  const edit = { schema: "main", table: "things", column: "note" };
  const states: string[] = [];
  for (const [place, { key }] of rows.entries()) {
    const change = { ...edit, value: `row ${place}`, key: { key: String(key) } };
    states.push((await changeField(reader, "sqlite", change)).state);
  }
  const notes = app.prepare("select note from things order by rowid").all();
  // A number and a text that read alike cannot be told apart.
  expect(states).toEqual([...Array(7).fill("saved"), "row-gone", "row-gone"]);
  expect(notes.map(({ note }) => note)).toEqual([
    ...Array.from({ length: 7 }, (_, place) => `row ${place}`),
    "",
    "",
  ]);
});

test.each([
  { column: "qty", op: "is", value: "2", found: [2] },
  { column: "qty", op: "is-not", value: "2", found: [1, 3, 4] },
  { column: "price", op: "less", value: "2.5", found: [1, 2] },
  { column: "baked", op: "less", value: "2026-09-25", found: [1, 2, 4] },
  { column: "baked", op: "greater", value: "2026-09-25", found: [3] },
] as const)("$column $op $value is found as it is shown", async ({ found, ...filter }) => {
  // The first two were baked on 21 September, and the last in 1972.
  const { reader } =
    open(`create table cakes (id integer primary key, qty, price real, baked datetime);
    insert into cakes values (1, 1, 1, 1790000000000), (2, 2, 2, 1790000000), (3, 3, 3, '2026-09-26'), (4, 4, 4, 70000000000)`);
  const asked = { schema: "main", table: "cakes", filters: [filter] };
  const rows = await reader.listRows({ ...asked, orderBy: null, limit: 200, offset: 0 });
  expect(rows.map(({ id }) => id)).toEqual(found);
  // Every number would be less than this text.
  const german = [{ column: "price", op: "less", value: "2,5" } as const];
  await expect(reader.describe({ ...asked, filters: german })).rejects.toMatchObject({
    column: "price",
    example: "2.5",
  });
});

const REFUSED = "refused";
test.each([
  { type: "real", before: 4.5, typed: "5.5", kept: 5.5 },
  { type: "real", before: 4.5, typed: "5,5", kept: REFUSED },
  { type: "integer", before: null, typed: "1.000,00", kept: REFUSED },
  { type: "boolean", before: 1, typed: "ja", kept: REFUSED },
  { type: "boolean", before: 1, typed: "false", kept: 0 },
  // Whoever keeps texts there wants them.
  { type: "numeric", before: "5,5", typed: "6,5", kept: "6,5" },
  { type: "text", before: "4.5", typed: "5,5", kept: "5,5" },
  { type: "text", before: "030", typed: "040", kept: "040" },
  { type: "", before: 4, typed: "5", kept: 5 },
  { type: "", before: "4", typed: "5", kept: "5" },
  { type: "", before: 4, typed: "five", kept: "five" },
  { type: "datetime", before: "2026-09-25", typed: "2026-09-26", kept: "2026-09-26" },
  { type: "date", before: null, typed: "2026-09-26", kept: "2026-09-26" },
  {
    type: "datetime",
    before: null,
    typed: "2026-09-26T10:00:00.000Z",
    kept: "2026-09-26 10:00:00",
  },
  // Each tool reads no time but in its own form.
  { type: "datetime", before: 1790000000000, typed: "2026-09-26", kept: 1790380800000 },
  { type: "datetime", before: 1790000000, typed: "2026-09-26T02:00+02:00", kept: 1790380800 },
  { type: "datetime", before: 1790000000000, typed: "2026-02-31", kept: REFUSED },
  { type: "datetime", before: 2026, typed: "2026-09-26", kept: REFUSED },
  {
    type: "datetime",
    before: "2026-09-25 09:05:00.000 +00:00",
    typed: "2026-09-26",
    kept: "2026-09-26 00:00:00.000 +00:00",
  },
  {
    type: "datetime",
    before: "2026-09-25 09:05:00",
    typed: "2026-09-26T10:00:00.5Z",
    kept: "2026-09-26 10:00:00.5",
  },
  {
    type: "datetime",
    before: "2026-09-25T09:05",
    typed: "2026-09-26 10:00",
    kept: "2026-09-26T10:00",
  },
  { type: "date", before: "25.09.2026", typed: "26.09.2026", kept: "26.09.2026" },
  { type: "time", before: "09:30:00.000000", typed: "10:15", kept: "10:15:00.000000" },
  { type: "time", before: "09:30 - 18:00", typed: "closed", kept: "closed" },
  { type: "json", before: '{"a": 1}', typed: "[2]", kept: "[2]" },
  { type: "json", before: "a: 1", typed: "a: 2", kept: "a: 2" },
])("$typed in a column '$type' that holds $before: $kept", async (one) => {
  const { type, before, typed, kept } = one;
  const { reader, app } = open(`create table cakes (id integer primary key, price ${type})`);
  app.prepare("insert into cakes (price) values (?)").run(before);
  const at = { schema: "main", table: "cakes" };
  const changes = [
    () => changeField(reader, "sqlite", { ...at, column: "price", value: typed, key: { id: "1" } }),
    () => addRow(reader, "sqlite", { ...at, values: { price: typed } }),
  ];
  for (const change of changes) {
    const refusal = { column: "price", example: type === "boolean" ? "true" : "2.5" };
    if (kept === REFUSED) await expect(change()).rejects.toMatchObject(refusal);
    else expect(await change()).toEqual({ state: "saved" });
  }
  const prices = app.prepare("select price from cakes").all();
  expect(prices.map(({ price }) => price)).toEqual(kept === REFUSED ? [before] : [kept, kept]);
});

test.each([
  ["date", "2026-09-25", "26.09.2026", "2026-09-25"],
  ["date", "2026-09-25", "2026", "2026-09-25"],
  ["date", "2026-09-25", "", "2026-09-25"],
  ["date", "2026-09-25", "2026-09-26 18:30", "2026-09-25"],
  ["date", null, "2026-09-26 18:30", "2000-01-01"],
  ["time", null, "2026-09-26 18:30", "00:00:00"],
  ["time", "09:30:00", "half past ten", "09:30:00"],
  ["json", '{"a": 1}', "{a: 2}", '{"a": 1}'],
])("a %s that holds %s is not replaced by '%s', which the app could not read", async (...one) => {
  const [type, before, typed, example] = one;
  const { reader, app } = open(`create table cakes (id integer primary key, value ${type})`);
  app.prepare("insert into cakes (value) values (?)").run(before);
  const edit = { schema: "main", table: "cakes", column: "value", value: typed, key: { id: "1" } };
  const refusal = { column: "value", example };
  await expect(changeField(reader, "sqlite", edit)).rejects.toMatchObject(refusal);
  expect(app.prepare("select value from cakes").all()).toEqual([{ value: before }]);
});

test.each([
  ["id text primary key", {}, "id"],
  ["id text primary key", { id: null }, "id"],
  ["id text primary key", { id: "a" }, null],
  ["id text primary key default 'made'", {}, null],
  ["id integer primary key", {}, null],
  ["id integer, shop integer, primary key (id, shop)", { id: "1" }, "shop"],
])("a row of (%s) with %o gets a whole key or none is added", async (columns, values, missing) => {
  const { reader, app } = open(`create table cakes (${columns})`);
  const added = addRow(reader, "sqlite", { schema: "main", table: "cakes", values });
  const detail = `NOT NULL constraint failed: cakes.${missing}`;
  if (missing) await expect(added).rejects.toMatchObject({ detail });
  else await added;
  const full = app.prepare("select count(*) as n from cakes where id is not null").get();
  const all = app.prepare("select count(*) as n from cakes").get();
  expect([full, all]).toEqual(Array(2).fill({ n: missing ? 0 : 1 }));
});

test("a field is replaced only while it holds what the owner saw", async () => {
  const { reader, app } = open(`
    create table cakes (id integer primary key, value);
    insert into cakes (value) values (null), (4.5), (-0.0), (9007199254740993), ('4.5'), ('')`);
  const at = { schema: "main", table: "cakes" };
  const page = { ...at, filters: [], orderBy: null, limit: 200, offset: 0 };
  const rows = await reader.listRows(page);
  const change = async ({ id, value: seen }: Row) =>
    changeField(reader, "sqlite", {
      ...at,
      column: "value",
      value: `new ${id}`,
      key: { id: String(id) },
      seen: JSON.parse(JSON.stringify(seen)),
    });
  expect(await Promise.all(rows.map(change))).toEqual(Array(6).fill({ state: "saved" }));
  expect(await Promise.all(rows.map(change))).toEqual(Array(6).fill({ state: "row-gone" }));
  expect(app.prepare("select value from cakes").all()).toEqual(
    rows.map(({ id }) => ({ value: `new ${id}` })),
  );
});

import { once } from "node:events";
import { type AddressInfo, connect, createServer, type Socket } from "node:net";
import pg from "pg";
import { afterAll, describe, expect, onTestFinished, test } from "vitest";
import type { PageOfRows, Row, RowFilter } from "../../../shared/contract/tables";
import { startPostgres } from "../../../test/postgres-cluster";
import { until } from "../../../test/until";
import { addRow, changeField } from "./change-table";
import { LocalDbError, type LocalDbReason } from "./local-db-error";
import { createPostgresReader } from "./postgres-reader";

const postgres = await startPostgres();
afterAll(postgres.stop);
const reader = createPostgresReader(postgres.address());

async function runAll(...statements: string[]): Promise<void> {
  for (const sql of statements) await reader.run(sql);
}
// As far from what Korvel shows as an owner's settings can be.
await runAll(
  "alter database postgres set timezone = 'America/New_York'",
  "alter database postgres set datestyle = 'German'",
  "alter database postgres set bytea_output = 'escape'",
  "alter database postgres set standard_conforming_strings = off",
);

function pageOf(table: string, rest: Partial<PageOfRows> = {}): PageOfRows {
  const all = { filters: [], orderBy: null, limit: 200, offset: 0 };
  return { schema: "public", table, ...all, ...rest };
}

test.each([
  ["date", "2024-01-31", "2024-01-31T00:00:00.000Z"],
  ["timestamp", "2024-01-31 09:05:00.123456", "2024-01-31T09:05:00.123456Z"],
  ["timestamptz", "2024-01-31 09:05:00+01", "2024-01-31T08:05:00.000Z"],
  ["timestamptz", "infinity", "infinity"],
  ["date", "0044-03-15 BC", "0044-03-15 BC"],
  ["interval", "26 hours", "26:00:00"],
  ["point", "(1,2)", "(1,2)"],
  ["integer", "7", 7],
  ["bigint", "9007199254740993", "9007199254740993"],
  ["numeric", "12.50", "12.50"],
  ["float8", "NaN", "NaN"],
  ["boolean", "yes", true],
  ["text[]", '{"a b",c}', '{"a b",c}'],
  ["jsonb", '{"a": [1]}', { a: [1] }],
  ["jsonb", '{"id": 12345678901234567890}', '{"id": 12345678901234567890}'],
  ["jsonb", '{"id": 9007199254740993}', '{"id": 9007199254740993}'],
  ["jsonb", "null", "null"],
])("the %s %s is shown as a text that means the same", async (type, written, shown) => {
  const original = `'${written}'::${type}`;
  expect(await reader.run(`select ${original} as value`)).toMatchObject({
    rows: [{ value: shown }],
  });
  const back = `'${typeof shown === "object" ? JSON.stringify(shown) : shown}'::${type}`;
  expect(await reader.run(`select (${original})::text = (${back})::text as same`)).toMatchObject({
    rows: [{ same: true }],
  });
});

/** The whole key of a row as the screen sends it. */
function keyOf(row: Row | undefined, ...columns: string[]) {
  return Object.fromEntries(columns.map((column) => [column, String(row?.[column])]));
}

test.each([
  ["tstzrange", "[2024-01-31 09:05:00.12+01,)", '["2024-01-31 08:05:00.12+00",)'],
  ["timestamptz[]", "{2024-01-31 09:05:00+01,infinity}", '{"2024-01-31 08:05:00+00",infinity}'],
  ["tstzrange[]", '{"[2024-01-31 09:05:00+01,)"}', '{"[\\"2024-01-31 08:05:00+00\\",)"}'],
  ["tstzmultirange", "{[2024-01-31 09:05:00+01,)}", '{["2024-01-31 08:05:00+00",)}'],
  ["tstzmultirange[]", '{"{[2024-01-31 09:05:00+01,)}"}', '{"{[\\"2024-01-31 08:05:00+00\\",)}"}'],
])("a %s is shown in one time zone, and can be changed", async (type, written, shown) => {
  await runAll(
    "drop table if exists stays",
    `create table stays (id int primary key, at ${type})`,
    `insert into stays values (1, '${written}')`,
  );
  expect(await reader.listRows(pageOf("stays"))).toEqual([{ id: 1, at: shown }]);
  const edit = { schema: "public", table: "stays", column: "at", key: { id: "1" } };
  const change = { ...edit, seen: shown, value: written };
  expect(await changeField(reader, "postgres", change)).toEqual({ state: "saved" });
});

test("a field of one row is changed by its whole key, however that reads", async () => {
  await runAll(
    "create type mood as enum ('good', 'bad')",
    `create table days (day date, hash bytea, mood mood, at timestamptz, "__proto__" bigint, note text,
       primary key (day, hash, mood, at, "__proto__"))`,
    `insert into days select day, hash, mood, at, id, 'old'
       from (values (date '2024-01-30'), ('2024-01-31')) a (day),
         (values ('\\x0102'::bytea), ('\\x0103')) b (hash),
         (values ('good'::mood), ('bad')) c (mood),
         (values (timestamptz '2024-01-31 09:05:00.123456'), ('2024-01-31 09:05:00.123457')) d (at),
         (values (9007199254740992), (9007199254740993)) e (id)`,
  );
  const row = (await reader.listRows(pageOf("days")))[20];
  const key = keyOf(row, "day", "hash", "mood", "at", "__proto__");
  const edit = { schema: "public", table: "days", column: "note", value: "new", key };
  expect(await changeField(reader, "postgres", edit)).toEqual({ state: "saved" });
  const changed = await reader.listRows(
    pageOf("days", { filters: [{ column: "note", op: "is", value: "new" }] }),
  );
  expect(changed).toEqual([{ ...row, note: "new" }]);
});

test.each([
  ["timestamptz", "2024-02-01 22:00", "2024-02-01T22:00:00.000Z"],
  ["timestamptz", "2024-02-01 22:00+02", "2024-02-01T20:00:00.000Z"],
  ["timestamptz", "2024-02-01", "2024-02-01T00:00:00.000Z"],
  ["timestamp", "2024-02-01 22:00", "2024-02-01T22:00:00.000Z"],
  ["date", "2024-02-01", "2024-02-01T00:00:00.000Z"],
  ["time", "22:00", "22:00:00"],
])("a %s is kept and found as it was typed: %s", async (type, value, shown) => {
  const table = "appointments";
  await runAll(`drop table if exists ${table}`, `create table ${table} (at ${type})`);
  await addRow(reader, "postgres", { schema: "public", table, values: { at: value } });
  for (const op of ["is", "contains"] as const) {
    const typed = op === "is" ? value : value.slice(0, 10);
    const filters = [{ column: "at", op, value: typed }];
    expect(await reader.listRows(pageOf(table, { filters }))).toEqual([{ at: shown }]);
  }
});

test("what the app is about to write into a field is not replaced unseen", async () => {
  await runAll(
    "create table stock (id int primary key, mark text)",
    "insert into stock values (1, null)",
  );
  const app = new pg.Client(postgres.address());
  await app.connect();
  onTestFinished(() => app.end());
  await app.query("begin; update stock set mark = 'sold' where id = 1");

  const edit = { schema: "public", table: "stock", column: "mark", value: "new", key: { id: "1" } };
  const saved = changeField(reader, "postgres", { ...edit, seen: null });
  const waiting = "select 1 from pg_stat_activity where wait_event_type = 'Lock'";
  await until(async () => expect(await reader.run(waiting)).toMatchObject({ state: "rows" }));
  await app.query("commit");
  expect(await saved).toEqual({ state: "row-gone" });
  expect(await changeField(reader, "postgres", { ...edit, seen: "sold" })).toEqual({
    state: "saved",
  });
});

test.each(["json", "jsonb"])("%s is found and sorted by what it says", async (type) => {
  const table = `menus_${type}`;
  await runAll(
    `create table ${table} (id int, menu ${type})`,
    `insert into ${table} values (1, '{"cakes":  2}'), (2, '{"cakes": 3}'), (3, null)`,
  );
  const idsOf = async (rest: Partial<PageOfRows>) =>
    (await reader.listRows(pageOf(table, rest))).map(({ id }) => id);
  const value = '{"cakes":2}';
  expect(await idsOf({ filters: [{ column: "menu", op: "is", value }] })).toEqual([1]);
  expect(await idsOf({ filters: [{ column: "menu", op: "is-not", value }] })).toEqual([2]);
  expect(await idsOf({ orderBy: { column: "menu", direction: "desc" } })).toEqual([3, 2, 1]);
});

test.each([
  ["point", "(1,2)", "(2,1)"],
  ["circle", "<(0,0),1>", "<(0,0),2>"],
  ["xml", "<a/>", "<b/>"],
])("a %s is found and sorted as it reads", async (type, first, second) => {
  await runAll(
    `create table of_${type} (it ${type})`,
    `insert into of_${type} values ('${first}'), ('${second}')`,
  );
  const read = (rest: Partial<PageOfRows>) => reader.listRows(pageOf(`of_${type}`, rest));
  const orderBy = { column: "it", direction: "desc" } as const;
  expect(await read({ orderBy })).toEqual([{ it: second }, { it: first }]);
  expect(await read({ filters: [{ column: "it", op: "is", value: first }] })).toEqual([
    { it: first },
  ]);
});

test("names and values with signs of the language stay names and values", async () => {
  const table = `it's "all"; drop table kept; --`;
  const column = `a'b\\"c`;
  const value = "\\'; delete from kept; --";
  const quoted = (name: string) => `"${name.replaceAll('"', '""')}"`;
  await runAll(
    "create table kept (id int)",
    "insert into kept values (1)",
    `create table ${quoted(table)} (id int primary key, ${quoted(column)} text)`,
  );

  const at = { schema: "public", table };
  await addRow(reader, "postgres", { ...at, values: { id: "1", [column]: "old" } });
  await addRow(reader, "postgres", { ...at, values: { id: "2", [column]: "50%_off" } });
  await changeField(reader, "postgres", { ...at, column, value, key: { id: "1" } });

  const idsWhere = async (op: RowFilter["op"], value: string) => {
    const rows = await reader.listRows(pageOf(table, { filters: [{ column, op, value }] }));
    return rows.map(({ id }) => id);
  };
  expect(await idsWhere("is", value)).toEqual([1]);
  expect(await idsWhere("starts-with", value)).toEqual([1]);
  expect(await idsWhere("contains", "0%_O")).toEqual([2]);
  expect(await idsWhere("contains", "_%")).toEqual([]);
  expect(await reader.listRows(pageOf("kept"))).toEqual([{ id: 1 }]);
});

test("a statement runs as it stands, and the first 200 rows of its answer are kept", async () => {
  await runAll(
    "create table many (id int primary key, note text)",
    "insert into many select n, 'old' from generate_series(1, 250) n",
    `create function mark(int) returns int language sql as
       $$ update many set note = 'marked' where id = $1 returning id $$`,
  );
  const rows = (more: boolean) => ({
    state: "rows",
    rows: Array(200).fill(expect.anything()),
    more,
  });
  expect(await reader.run("update many set note = 'new' returning id;")).toMatchObject(rows(true));
  const noted = "select count(*) as noted from many where note = ";
  expect(await reader.run(`${noted} 'new'`)).toMatchObject({ rows: [{ noted: 250 }] });
  // What a function writes has no row to show that it was left out.
  expect(await reader.run("select mark(id) from many")).toMatchObject(rows(true));
  expect(await reader.run(`${noted} 'marked'`)).toMatchObject({ rows: [{ noted: 250 }] });

  expect(await reader.run("select * from many limit 200")).toMatchObject(rows(false));
  expect(await reader.run("select 1 where 1 = 0")).toEqual({ state: "changed", changed: 0 });
  await expect(reader.run("select $$'$$; delete from many; select $$'$$")).rejects.toMatchObject({
    reason: "query-failed",
  });
  expect(await reader.run(`${noted} 'marked'`)).toMatchObject({ rows: [{ noted: 250 }] });
});

test.each([null, { column: "note", direction: "desc" } as const])(
  "page by page every row comes once, ordered by %o",
  async (orderBy) => {
    await runAll(
      "drop table if exists paged",
      "create table paged (id int, note text) partition by range (id)",
      "create table low partition of paged for values from (0) to (300)",
      "create table middle partition of paged for values from (300) to (600)",
      "create table high partition of paged for values from (600) to (900)",
      "insert into paged select n, n % 2 from generate_series(0, 899) n",
      "create index on paged (id, note)",
      "analyze paged",
    );
    const ids: unknown[] = [];
    for (let offset = 0; offset < 900; offset += 50) {
      const page = await reader.listRows(pageOf("paged", { orderBy, offset, limit: 50 }));
      ids.push(...page.map(({ id }) => id));
    }
    expect(ids).toHaveLength(900);
    expect(new Set(ids).size).toBe(900);
  },
);

test("the tables of every schema are found, each as what it is", async () => {
  await runAll(
    "create schema crm",
    "create schema extensions",
    "create table crm.users (id int, tag text unique, total int generated always as (id * 2) stored)",
    "create table public.users (a int, b int, primary key (b, a))",
    "create table extensions.hidden (id int)",
    "create view seen as select * from crm.users",
  );
  const tables = await reader.listTables();
  expect(tables).toEqual(
    expect.arrayContaining([
      { schema: "crm", name: "users" },
      { schema: "public", name: "users" },
    ]),
  );
  for (const name of ["hidden", "seen"]) {
    expect(tables).not.toContainEqual(expect.objectContaining({ name }));
    await expect(reader.listRows(pageOf(name))).rejects.toMatchObject({ reason: "table-gone" });
  }
  expect(await reader.describe({ schema: "crm", table: "users", filters: [] })).toEqual({
    columns: [
      { name: "id", kind: "number", key: false, generated: false },
      { name: "tag", kind: "text", key: false, generated: false },
      { name: "total", kind: "number", key: false, generated: true },
    ],
    total: 0,
  });
  const keysOf = async (name: string) =>
    (await reader.listColumns({ schema: "public", name })).map(({ key }) => key);
  expect(await keysOf("users")).toEqual([true, true]);
  // Both tables may now have a user with the same key.
  await runAll("create table admins () inherits (users)");
  expect(await keysOf("users")).toEqual([false, false]);
});

test("the connection is encrypted where the server or the address asks for it", async () => {
  const isEncrypted = async (user: string, mode = "") => {
    const theirs = createPostgresReader(`${postgres.address({ user })}${mode}`);
    const sql = "select ssl from pg_stat_ssl where pid = pg_backend_pid()";
    const result = await theirs.run(sql).catch(({ reason }) => reason);
    return result.rows?.[0].ssl ?? result;
  };
  await runAll(
    "create role encrypted login password 'secret'",
    "create role plain login password 'secret'",
  );
  expect(await isEncrypted("encrypted")).toBe(true);
  expect(await isEncrypted("plain")).toBe(false);
  expect(await isEncrypted("ada", "?sslmode=disable")).toBe(false);
  expect(await isEncrypted("ada", "?sslmode=require")).toBe(true);
  expect(await isEncrypted("ada", "?sslmode=no-verify")).toBe(true);
  expect(await isEncrypted("ada", "?sslmode=verify-full")).toBe("cannot-open");

  await runAll("alter system set ssl = off", "select pg_reload_conf()");
  await until(async () => expect(await isEncrypted("ada", "?sslmode=require")).toBe("cannot-open"));
  expect(await isEncrypted("ada")).toBe(false);
});

test("what an account may not do is told as that", async () => {
  await runAll(
    "create table private (id int primary key)",
    "create role guest login password 'secret'",
    "create role outsider login password 'secret'",
    "grant select on private to guest",
  );
  const guest = createPostgresReader(postgres.address({ user: "guest" }));
  const outsider = createPostgresReader(postgres.address({ user: "outsider" }));
  expect(await guest.listRows(pageOf("private"))).toEqual([]);
  expect(await guest.listColumns({ schema: "public", name: "private" })).toMatchObject([
    { key: true },
  ]);
  expect(await outsider.listTables()).toEqual([]);
  const refused = expect.objectContaining({ reason: "permission-denied" });
  await expect(guest.run("insert into private values (1)")).rejects.toEqual(refused);
  await expect(outsider.run("select * from private")).rejects.toEqual(refused);
});

const at = (account: Parameters<typeof postgres.address>[0]) => postgres.address(account);
test.each<[string, LocalDbReason]>([
  [at({ password: "wrong" }), "sign-in-rejected"],
  [at({ password: "" }), "sign-in-rejected"],
  [at({ user: "nobody" }), "sign-in-rejected"],
  [at({ database: "none" }), "database-missing"],
  ["postgres://127.0.0.1:1/app", "server-unreachable"],
  ["postgres://nowhere.invalid/app", "server-unreachable"],
  ["postgres:///app?host=/nowhere", "server-unreachable"],
  ["postgres://127.0.0.1/app?sslrootcert=/nowhere/root.crt", "cannot-open"],
])("%s is answered with %s", async (address, reason) => {
  await expect(createPostgresReader(address).listTables()).rejects.toEqual(
    new LocalDbError(reason),
  );
});

test("the server's words come without the password", async () => {
  await expect(reader.run("select 'my secret'::int")).rejects.toMatchObject({
    reason: "query-failed",
    detail: 'invalid input syntax for type integer: "my [removed]"',
  });
});

test("a pool gets its connection back without Korvel's settings", async () => {
  const pool = createServer().listen(0, "127.0.0.1");
  await once(pool, "listening");
  const server = connect(postgres.port, "127.0.0.1");
  onTestFinished(() => {
    server.destroy();
    pool.close();
  });
  const hasLeft = new Promise<void>((resolve) => {
    pool.once("connection", (korvel) => {
      korvel.on("error", () => {});
      korvel.on("data", (chunk) => {
        const isGoodbye = chunk.at(0) === "X".charCodeAt(0);
        if (isGoodbye) resolve();
        else server.write(chunk);
      });
      server.on("data", (chunk) => korvel.write(chunk));
    });
  });
  const { port } = pool.address() as AddressInfo;
  const address = `postgres://ada:secret@127.0.0.1:${port}/postgres?sslmode=disable`;
  await createPostgresReader(address).run("select 1");
  await hasLeft;

  const question = Buffer.from("Q____select 'limit ' || current_setting('statement_timeout')\0");
  question.writeInt32BE(question.length - 1, 1);
  server.write(question);
  const [answer] = await once(server, "data");
  expect(String(answer)).toContain("limit 0");
});

/** A way to the server on which nothing passes any more once somebody has said this word. */
async function startProxy(lastWord: string) {
  const sockets: Socket[] = [];
  const silence = new AbortController();
  const pass = (from: Socket, to: Socket) => {
    sockets.push(from);
    from.on("error", () => {});
    from.on("data", (chunk) => {
      if (chunk.includes(lastWord)) silence.abort();
      if (!silence.signal.aborted) to.write(chunk);
    });
  };
  const server = createServer((client) => {
    const upstream = connect(postgres.port, "127.0.0.1");
    pass(client, upstream);
    pass(upstream, client);
  }).listen(0, "127.0.0.1");
  await once(server, "listening");
  const stop = () => {
    server.close();
    for (const socket of sockets) socket.destroy();
  };
  const isSilent = once(silence.signal, "abort");
  const { port } = server.address() as AddressInfo;
  const address = `postgres://ada:secret@127.0.0.1:${port}/postgres?sslmode=disable`;
  return { address, isSilent, stop };
}

describe.concurrent("Korvel does not wait for ever", () => {
  test("for a statement without an end", async ({ expect }) => {
    const endless = reader.run("select pg_sleep(600)");
    await expect(endless).rejects.toMatchObject({
      reason: "query-failed",
      detail: "canceling statement due to statement timeout",
    });
  });

  test("for a server that has gone silent", async ({ expect, onTestFinished }) => {
    const proxy = await startProxy("hush");
    onTestFinished(proxy.stop);
    const theirs = createPostgresReader(proxy.address);
    expect(await theirs.run("select 1 as one")).toMatchObject({ rows: [{ one: 1 }] });
    const unanswered = theirs.run("select 'hush'");
    await Promise.all([
      expect(unanswered).rejects.toMatchObject({ reason: "query-failed" }),
      proxy.isSilent.then(() =>
        expect(theirs.listTables()).rejects.toMatchObject({ reason: "server-unreachable" }),
      ),
    ]);
  });

  test("for a pool that has no server free", async ({ expect, onTestFinished }) => {
    const proxy = await startProxy("statement_timeout");
    onTestFinished(proxy.stop);
    const tables = createPostgresReader(proxy.address).listTables();
    await expect(tables).rejects.toMatchObject({ reason: "query-failed" });
  });
});

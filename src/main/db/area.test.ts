import { writeFileSync } from "node:fs";
import { join } from "node:path";
import { DatabaseSync } from "@photostructure/sqlite";
import { afterAll, expect, onTestFinished, test } from "vitest";
import { root } from "../../../scripts/prepare.mjs";
import { dataCommandSchema } from "../../../shared/contract/assistant";
import type { DataConsole } from "../../../shared/contract/data-console";
import type { PatternReport } from "../../../shared/contract/pattern";
import { t } from "../../../shared/texts/lookup";
import { startPostgres } from "../../../test/postgres-cluster";
import { startPlaces } from "../../../test/railway/places";
import { standInWindow } from "../../../test/stand-in-window";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createRegistry } from "../ipc/registry";
import { createKnownProjects } from "../projects/known-projects";
import { createProjectStore } from "../projects/project-store";
import { createDataArea } from "./area";
import {
  ANOTHER_PROJECT,
  DATA_USAGE,
  IN_THE_BOX,
  NO_FILTERS,
  NO_SUCH_TABLE,
  NO_TABLE_OPEN,
  NOTHING_TO_RUN,
  TOO_MANY_FILTERS,
} from "./data-sentences";
import { createLiveAccess } from "./live-access";
import { createPlaceDatabases } from "./place-databases";
import { createPostgresReader } from "./postgres-reader";

const NOTES = `create table notes (id integer primary key, "__proto__" text);
  insert into notes values (1, 'first'), (2, 'second')`;
const note = (id: number, text: string | null) =>
  Object.fromEntries([
    ["id", id],
    ["__proto__", text],
  ]);

const postgres = await startPostgres();
afterAll(postgres.stop);

type Options = { settings?: string; pattern?: () => Promise<PatternReport | null> };

/** The area with two projects, of which the shop is on screen. */
async function openData({ settings = "", pattern = async () => null }: Options = {}) {
  const store = createProjectStore({ filePath: join(temporaryFolder(), "projects.json") });
  const create = async (name: string) => {
    const localPath = temporaryFolder();
    const database = new DatabaseSync(join(localPath, "app.db"));
    database.exec(NOTES);
    database.close();
    writeFileSync(join(localPath, ".env"), settings);
    return store.create({ name, localPath });
  };
  const [shop, blog] = [await create("Shop"), await create("Blog")];
  const atRailway = { ...(await startPlaces(postgres)), projectStore: store };
  const liveAccess = createLiveAccess(atRailway);
  const area = createDataArea({
    resources: join(root, "dist"),
    knownProjects: createKnownProjects(store),
    patternOrNull: pattern,
    placeDatabases: createPlaceDatabases({ ...atRailway, patternOrNull: pattern, liveAccess }),
    liveAccess,
  });
  onTestFinished(async () => area.quit?.());

  const registry = createRegistry();
  area.channels?.(registry);
  const consoles: DataConsole[] = [];
  const { window } = standInWindow((_, payload) => consoles.push(payload as DataConsole));
  area.windowOpened?.(window);
  area.projectShown?.(shop);

  const ask = (channel: string, input: object = {}, project = shop) =>
    registry.dispatch(channel, { projectId: project.id, ...input });
  /** A command as it is typed, with "|" between its arguments; gives what it prints. */
  async function korvel(line: string, project = shop): Promise<string | undefined> {
    const [command, ...args] = line.split("|");
    const asked = dataCommandSchema.parse(command);
    const result = await area.commands?.(asked, args, async () => "", project.id);
    return result?.ok ? result.output : result?.error;
  }
  const show = (project: typeof shop) => area.projectShown?.(project);
  return { shop, blog, ask, korvel, show, consoles };
}

const address = postgres.address();
test.each([
  {
    settings: "",
    schema: "main",
    target: { state: "sqlite", file: "app.db", origin: "folder", otherFiles: [] },
  },
  {
    settings: `DATABASE_URL=${address}`,
    schema: "public",
    target: {
      state: "postgres",
      host: "127.0.0.1",
      port: postgres.port,
      database: "postgres",
      origin: ".env",
    },
  },
])("the window reads and changes what the app keeps in $target.state", async (engine) => {
  const { ask } = await openData(engine);
  if (engine.schema === "public") {
    const reader = createPostgresReader(address);
    for (const sql of NOTES.replace("integer", "serial").split(";")) await reader.run(sql);
    await reader.run("select setval('notes_id_seq', 2)");
  }
  const table = { schema: engine.schema, table: "notes" };
  expect(await ask("localDb:detect")).toEqual(engine.target);
  expect(await ask("localDb:tables")).toEqual({
    state: "tables",
    tables: [{ schema: engine.schema, name: "notes" }],
  });
  expect(await ask("localDb:describe", table)).toMatchObject({
    state: "described",
    description: { total: 2 },
  });

  const where = { where: "local", ...table };
  const edit = (change: object) =>
    ask("data:editField", {
      ...where,
      column: "__proto__",
      value: "new",
      key: { id: "2" },
      ...change,
    });
  const failed = (state: string) => ({ state: "failed", failure: { state } });
  expect(await edit({})).toEqual({ state: "saved" });
  expect(await edit({ key: { id: "9" } })).toEqual({ state: "row-gone" });
  expect(await edit({ key: {} })).toEqual({ state: "unknown-column" });
  expect(await edit({ column: "text" })).toEqual({ state: "unknown-column" });
  expect(await edit({ table: "gone" })).toEqual(failed("table-gone"));
  expect(await edit({ value: "a".repeat(3000) })).toEqual(failed("statement-too-long"));
  for (const values of [JSON.parse('{"__proto__": null}'), {}]) {
    expect(await ask("data:insertRow", { ...where, values })).toEqual({ state: "saved" });
  }
  expect(await ask("localDb:rows", { ...table, limit: 50, offset: 0, orderBy: null })).toEqual({
    state: "rows",
    rows: [note(1, "first"), note(2, "new"), note(3, null), note(4, null)],
  });
});

test("Dev and Live are not set up", async () => {
  const { ask } = await openData();
  const row = { schema: "public", table: "notes", values: {} };
  for (const place of ["dev", "live"]) {
    const notSetUp = { state: "not-set-up" };
    expect(await ask("places:dbTables", { place })).toEqual(notSetUp);
    expect(await ask("data:insertRow", { where: place, ...row })).toEqual({
      state: "failed",
      failure: notSetUp,
    });
  }
  expect(await ask("live:status")).toEqual({ state: "closed" });
  await expect(ask("live:open")).rejects.toThrow(t("main.live.noLiveInformation"));
});

test.each([
  ["file:data/new.db", { state: "file-missing", file: "data/new.db" }],
  ["file:.env", { state: "not-a-database", file: ".env" }],
  [
    "postgres://ada:secret@127.0.0.1:1/app",
    { state: "server-unreachable", host: "127.0.0.1", port: 1 },
  ],
  [postgres.address({ password: "wrong" }), { state: "sign-in-rejected", database: "postgres" }],
  ["mysql://localhost/app", { state: "nothing-to-open" }],
])("%s is answered with where to look", async (value, failure) => {
  const { ask } = await openData({ settings: `DATABASE_URL=${value}` });
  expect(await ask("localDb:tables")).toEqual(failure);
});

test("what Your data shows follows each change, and only those of its own project", async () => {
  const { shop, blog, ask, show, consoles } = await openData();
  const [notes, users] = ["notes", "users"].map((name) => ({ schema: "main", name }));
  const filter = { column: "id", op: "is", value: "1" };
  const set = async (change: object, project = shop) => {
    await ask("data:console-set", change, project);
    return consoles.at(-1);
  };

  expect(consoles).toMatchObject([{ projectId: shop.id, table: null, revision: 1 }]);
  expect(await set({ table: notes, filters: [filter] })).toMatchObject({ revision: 2 });
  expect(await set({ sql: "select" })).toMatchObject({
    table: notes,
    filters: [filter],
    sql: "select",
  });
  expect(await set({ table: notes })).toMatchObject({ filters: [filter] });
  expect(await set({ table: users })).toMatchObject({ filters: [], sql: "select", revision: 5 });
  expect(await set({ sql: "other" }, blog)).toMatchObject({
    projectId: shop.id,
    sql: "select",
    revision: 5,
  });

  const long = "select id, printf('%.*c', 5000, 'x') as long from notes where id = 1";
  const answer = await ask("localDb:run", { sql: long });
  expect(answer).toEqual({ state: "rows", more: false, rows: [{ id: 1, long: "x".repeat(5000) }] });
  expect(consoles.at(-1)).toMatchObject({
    onTheConsole: true,
    answer: { rows: [{ id: 1, long: "x".repeat(201) }] },
  });

  const late = ask("localDb:run", { sql: "select 1" });
  show(blog);
  show(blog);
  expect(await late).toMatchObject({ state: "rows" });
  expect(await ask("data:console")).toEqual({
    projectId: blog.id,
    table: null,
    onTheConsole: false,
    sql: "",
    answer: null,
    filters: [],
    revision: 7,
  });
  expect(consoles).toHaveLength(7);
});

test("the assistant works the owner's screen", async () => {
  const { korvel, blog, ask, consoles } = await openData();
  expect(await korvel("filter|id|is|1")).toBe(NO_TABLE_OPEN);
  expect(await korvel("run")).toBe(NOTHING_TO_RUN);
  expect(await korvel("tables")).toBe("notes");
  expect(await korvel("table|users")).toBe(NO_SUCH_TABLE);
  expect(await korvel("table|notes")).toBe("Your data is showing notes");
  expect(await korvel("filter|id|after|0")).toBe("Your data is showing notes where id more-than 0");
  expect(await korvel("filter|__proto__|not-empty")).toBe(
    "Your data is showing notes where id more-than 0 and __proto__ not-empty",
  );
  expect(consoles.at(-1)?.filters).toEqual([
    { column: "id", op: "greater", value: "0" },
    { column: "__proto__", op: "not-empty", value: "" },
  ]);
  for (let count = 2; count < 20; count++) await korvel("filter|id|is-not|9");
  expect(await korvel("filter|id|is|1")).toBe(TOO_MANY_FILTERS);
  expect(await korvel("filter|clear")).toBe(NO_FILTERS);

  expect(await korvel("sql|select id, 'a\t\nb' as text, null as none from notes")).toBe(IN_THE_BOX);
  expect(consoles.at(-1)).toMatchObject({ onTheConsole: true, answer: null });
  expect(await korvel("run")).toBe("id\ttext\tnone\n1\ta b\t\n2\ta b\t");
  // The owner's typing counts as well.
  await ask("data:console-set", { sql: "delete from notes where id = 2" });
  expect(await korvel("run")).toBe("that changed 1 row");
  await korvel(
    "sql|with recursive n(i) as (select 1 union all select i + 1 from n limit 300) select i from n",
  );
  const lines = (await korvel("run"))?.split("\n");
  expect([lines?.length, lines?.at(-1)]).toEqual([
    202,
    "[Korvel stopped at 200 rows; there are more.]",
  ]);
  await korvel("sql|select * from none");
  expect(await korvel("run")).toBe("that did not run: no such table: none");

  expect(await korvel("tables", blog)).toBe("notes");
  expect(await korvel("table|notes", blog)).toBe(ANOTHER_PROJECT);
});

test.each([
  "tables|x",
  "table",
  "table|a|b",
  "filter|id",
  "filter|id|equals|1",
  "filter|id|contains",
  "filter|id|empty|x",
  "filter| |is|1",
  `filter|id|is|${"a".repeat(1001)}`,
  `sql|${"a".repeat(2001)}`,
  "run|now",
])("korvel %s is answered with how it is called", async (line) => {
  const { korvel } = await openData();
  const [command] = line.split("|");
  expect(await korvel(line)).toBe(DATA_USAGE[dataCommandSchema.parse(command)]);
});

const report: PatternReport = {
  stack: "node",
  data: "keeps-data",
  parts: [
    { id: "starts", ok: true, says: "", fix: "" },
    { id: "migrations", ok: false, says: "", fix: "" },
    { id: "runtime", ok: false, says: "", fix: "" },
  ],
  follows: false,
  canRun: true,
  startCommand: null,
  migrateCommand: null,
};

test.each([
  [{ ...report, data: "no-data" as const }, "This app keeps no data."],
  [
    report,
    "This app doesn't follow the Korvel pattern yet: migrations, runtime. Run korvel pattern.",
  ],
])("an app that the pattern check refuses is left alone: %#", async (refused, words) => {
  const { ask, korvel } = await openData({ pattern: async () => refused });
  const closed = { state: "nothing-to-open" };
  const row = { where: "local", schema: "main", table: "notes", values: {} };
  expect(await ask("localDb:detect")).toMatchObject({ state: "sqlite" });
  expect(await ask("localDb:tables")).toEqual(closed);
  expect(await ask("localDb:run", { sql: "delete from notes" })).toEqual(closed);
  expect(await ask("data:insertRow", row)).toEqual({ state: "failed", failure: closed });
  expect(await ask("places:dbTables", { place: "dev" })).toEqual(closed);
  expect(await korvel("tables")).toBe(words);
});

test("a statement whose project has left the screen runs on no other's data", async () => {
  let meanwhile = async () => {};
  const { blog, ask, korvel, show } = await openData({
    async pattern() {
      await meanwhile();
      return null;
    },
  });
  await korvel("sql|select 1");
  let looks = 0;
  meanwhile = async () => {
    // The second look is the last step before the database is opened.
    if (++looks !== 2) return;
    show(blog);
    await ask("data:console-set", { sql: "delete from notes" }, blog);
  };
  expect(await korvel("run")).toBe(NOTHING_TO_RUN);
  expect(await ask("localDb:run", { sql: "select count(*) as left from notes" })).toMatchObject({
    rows: [{ left: 2 }],
  });
});

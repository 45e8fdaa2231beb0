import { mkdirSync, rmSync, symlinkSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { describeTarget, resolveLocalDatabase } from "./local-database";

/** A project beside a database that is none of its business. */
function makeProject(files: { [name: string]: string }): string {
  const outside = temporaryFolder();
  const project = join(outside, "shop");
  mkdirSync(join(project, "data"), { recursive: true });
  writeFileSync(join(outside, "shared.db"), "");
  for (const [name, contents] of Object.entries(files)) {
    writeFileSync(join(project, name), contents.replace("PROJECT", project));
  }
  return project;
}

const detect = async (project: string) => describeTarget(await resolveLocalDatabase(project));
const sqlite = (file: string, origin = ".env", otherFiles: string[] = []) => {
  return { state: "sqlite", file, origin, otherFiles };
};
const refused = (state: string, rest = {}) => ({ state, origin: ".env", ...rest });

test.each([
  ["file:./dev.db", sqlite("dev.db")],
  ["file:data/app%20one.db?connection_limit=1", sqlite("data/app one.db")],
  ["sqlite:///app.db", sqlite("app.db")],
  ["sqlite+aiosqlite:///./data/app.db", sqlite("data/app.db")],
  ["SQLite3:app.db", sqlite("app.db")],
  ["sqlite:///PROJECT/data/app.db", sqlite("data/app.db")],
  ["file://PROJECT/data/app.db", sqlite("data/app.db")],
  ["file:data/inward.db", sqlite("data/real.db")],

  ["file:../shared.db", refused("outside-project")],
  ["sqlite:///../shared.db", refused("outside-project")],
  ["file:/etc/passwd", refused("outside-project")],
  ["file:data/outward.db", refused("outside-project")],
  ["file:data/outside/new.db", refused("outside-project")],
  ["sqlite::memory:", refused("in-memory")],
  ["sqlite://", refused("in-memory")],
  ["sqlite+pysqlite:///:memory:", refused("in-memory")],
  ["file::memory:?cache=shared", refused("in-memory")],
  ["sqlite://host/x", refused("unsupported-kind", { kind: "sqlite" })],
  ["mysql://localhost/shop", refused("unsupported-kind", { kind: "mysql" })],
  ["mongodb://localhost/shop", refused("unsupported-kind", { kind: "other" })],
  ["the usual place", refused("setting-unreadable")],
  ["postgres://postgres:postgres@localhost/postgres", refused("setting-unreadable")],
  [
    "postgresql+asyncpg://ada:secret@localhost:5432/app",
    refused("postgres", { host: "localhost", port: 5432, database: "app" }),
  ],
])("DATABASE_URL=%s", async (value, target) => {
  const project = makeProject({ ".env": `DATABASE_URL=${value}`, "data/real.db": "" });
  symlinkSync(join(project, "data", "real.db"), join(project, "data", "inward.db"));
  symlinkSync(join(project, "..", "shared.db"), join(project, "data", "outward.db"));
  symlinkSync(join(project, ".."), join(project, "data", "outside"));
  expect(await detect(project)).toEqual(target);
});

test.each([
  ["prisma", "file:./dev.db"],
  ["prisma", "file:../dev.db"],
  ["instance", "sqlite:///dev.db"],
])("a file that its tool takes from the folder %s is found by %s", async (folder, value) => {
  const project = makeProject({ ".env": `DATABASE_URL=${value}` });
  mkdirSync(join(project, folder));
  const file = join(folder, value.includes("../") ? "../dev.db" : "dev.db");
  writeFileSync(join(project, file), "");
  const found = await resolveLocalDatabase(project);
  expect(found).toMatchObject({ state: "found", target: { absolutePath: join(project, file) } });

  // What stands where the setting says goes first.
  writeFileSync(join(project, "dev.db"), "");
  expect(await detect(project)).toMatchObject({ state: "sqlite", file: "dev.db" });
});

test("without a setting the first database file counts, and a link does not lead out", async () => {
  const project = makeProject({ ".env.local": "DATABASE_URL=", "b.db": "", "c.DB": "" });
  expect(await detect(project)).toEqual(sqlite("b.db", "folder", ["c.DB"]));
  symlinkSync(join(project, "..", "shared.db"), join(project, "A.sqlite"));
  expect(await detect(project)).toEqual({ state: "outside-project", origin: "folder" });

  writeFileSync(join(project, ".env"), "DATABASE_URL=file:c.DB");
  expect(await detect(project)).toEqual(sqlite("c.DB", ".env", ["A.sqlite", "b.db"]));
  // Whoever follows the link would read a file that is not the project's.
  symlinkSync(join(project, ".env"), join(project, "other.env"));
  rmSync(join(project, ".env.local"));
  symlinkSync("other.env", join(project, ".env.local"));
  expect(await detect(project)).toMatchObject({ origin: ".env" });

  expect(await detect(temporaryFolder())).toEqual({ state: "none" });
  expect(await detect(join(project, "gone"))).toEqual({ state: "folder-unavailable" });
});

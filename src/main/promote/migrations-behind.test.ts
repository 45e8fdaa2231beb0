/*
 * Compares an app's migrations with its databases on a running Postgres server, with a new git
 * repository for each call. `behindWith` writes the files, stages them and asks for both places,
 * while `run` changes the tables on the same server. Those tables stay from one call to the next,
 * so the order of the steps matters.
 */
import { mkdirSync, writeFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { afterAll, expect, test } from "vitest";
import type { PatternReport } from "../../../shared/contract/pattern";
import { git } from "../../../test/git-repository";
import { startPostgres } from "../../../test/postgres-cluster";
import { startPlaces } from "../../../test/railway/places";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createLiveAccess } from "../db/live-access";
import { createPlaceDatabases } from "../db/place-databases";
import { createPostgresReader } from "../db/postgres-reader";
import { execGit } from "../history/exec-git";
import { createGit } from "../history/git";
import { createGitSafety } from "../history/git-safety";
import { createMigrationsBehind } from "./migrations-behind";

const postgres = await startPostgres();
afterAll(postgres.stop);
const { run } = createPostgresReader(postgres.address());

type Files = { [name: string]: string };

/** What Dev and Live have to run of an app whose git keeps these files. */
async function behindWith(stack: PatternReport["stack"] | null, files: Files) {
  const places = await startPlaces(postgres);
  const { localPath } = places.project;
  git(localPath, "init");
  for (const [name, text] of Object.entries(files)) {
    mkdirSync(dirname(join(localPath, name)), { recursive: true });
    writeFileSync(join(localPath, name), text);
  }
  // Staging is enough: a file counts once git tracks it, without a commit.
  git(localPath, "add", ".");
  const liveAccess = createLiveAccess(places);
  const gitSafety = createGitSafety({ execFileImpl: execGit, safeDir: temporaryFolder() });
  const migrationsBehind = createMigrationsBehind({
    ...createPlaceDatabases({ ...places, liveAccess, patternOrNull: async () => null }),
    trackedFiles: createGit({ execFileImpl: execGit, gitSafety }).trackedFiles,
    // A null stack plays an app that could not be checked; the failure must end as "unknown" for
    // both places, not as an error.
    async stackOf() {
      if (stack) return stack;
      throw new Error("The app could not be checked.");
    },
  });
  return migrationsBehind(places.project);
}

test("Dev tells which migrations it has not run, and Live only while it is open", async () => {
  // 1000-old to 1200-old, the same 201 names that `generate_series(0, 200)` inserts further down.
  const ran = Array.from({ length: 201 }, (_, index) => `${1000 + index}-old`);
  const names = [...ran, "2000-new"];
  const files = Object.fromEntries(names.map((name) => [`db/migrations/${name}.mjs`, ""]));
  // A file in a `migrations` folder counts by its name without the ending, so README does too;
  // `migrations.mjs` lies in no such folder and doesn't.
  const project = { ...files, "db/migrations/README.md": "", "migrations.mjs": "" };
  // There is no `kysely_migration` table yet, which reads as nothing run.
  expect(await behindWith("node", project)).toEqual({ dev: [...names, "README"], live: "unknown" });

  await run("create table kysely_migration (name text)");
  await run(
    "insert into kysely_migration select 1000 + i || '-old' from generate_series(0, 200) as i",
  );
  expect(await behindWith("node", project)).toEqual({
    dev: ["2000-new", "README"],
    live: "unknown",
  });
  // With no migrations declared, Dev's empty list needs no database, while Live stays unknown
  // because it isn't open.
  expect(await behindWith("node", { "app.js": "" })).toEqual({ dev: [], live: "unknown" });
  expect(await behindWith(null, project)).toEqual({ dev: "unknown", live: "unknown" });
});

const revision = (id: string, follows: string) =>
  `"""Add cakes"""\nrevision: str = '${id}'\ndown_revision: Union[str, None] = ${follows}\n`;
const first = revision("a1", "None");
/**
 * The quoted b2 in the comment must not pass for a revision that this one follows.
 */
const second = revision("b2", '"a1"  # "b2"');
/**
 * Joins two branches. The comment holds a bracket and a quoted name: a reading that stopped at
 * that bracket would miss c3 and leave two newest revisions.
 */
const both = revision("d4", '(\n  "b2",  # (see "x")\n  "c3",\n)');

// Only the newest revision is compared, so a database that ran nothing is behind by b2 alone, not
// by a1 as well. Two rows in the database, or b2 and c3 both following a1, give "unknown"; once d4
// joins those two, it is the one newest again.
test.each([
  { files: [first, second], ran: ["b2"], behind: [] },
  { files: [first, second], ran: ["a1"], behind: ["b2"] },
  { files: [first, second], ran: [], behind: ["b2"] },
  { files: [first, second], ran: ["a1", "b2"], behind: "unknown" },
  { files: [first, second, revision("c3", "'a1'")], ran: ["b2"], behind: "unknown" },
  { files: [first, second, revision("c3", "'a1'"), both], ran: ["b2"], behind: ["d4"] },
  { files: ["x = 1"], ran: [], behind: [] },
])("a Python app whose database ran $ran is $behind behind", async ({ files, ran, behind }) => {
  await run("create table if not exists alembic_version (version_num text)");
  // The table outlives each case, so the rows of the one before have to go.
  await run("delete from alembic_version");
  for (const id of ran) await run(`insert into alembic_version values ('${id}')`);
  const named = files.map((text, index) => [`migrations/versions/${index}.py`, text]);
  expect((await behindWith("python", Object.fromEntries(named))).dev).toEqual(behind);
});

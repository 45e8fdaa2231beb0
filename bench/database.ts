/*
 * Fills an SQLite file and a PostgreSQL database with the same ten million rows, then times
 * reading 200 of them from the start and from the middle. Korvel's reader and the engine's own
 * program take turns at the same page, and their medians go side by side into the result. The
 * tables have to be complete before the timing begins, and both engines are shut down before the
 * folder is removed.
 */
import { spawn } from "node:child_process";
import { once } from "node:events";
import { mkdtempSync, realpathSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { findPostgres } from "../scripts/find-postgres.mjs";
import { root } from "../scripts/prepare.mjs";
import { createPostgresReader } from "../src/main/db/postgres-reader";
import type { Reader } from "../src/main/db/reader";
import { createSqliteHelpers } from "../src/main/db/sqlite-helpers";
import { startPostgres } from "../test/postgres-cluster";
import { median } from "./median";

const ROUNDS = 7;
const ROWS = 10_000_000;
const PLACES = { first: 0, middle: ROWS / 2 };

/** 200 rows out of ten million, and the same question to the engine's own program. */
export async function database() {
  const folder = mkdtempSync(join(realpathSync(tmpdir()), "korvel-bench-"));
  const file = join(folder, "big.db");
  const helpers = createSqliteHelpers({ program: join(root, "dist", "core", "sqlite-helper.js") });
  const postgres = await startPostgres();
  const address = postgres.address();
  const sqlite = (sql: string) => run("sqlite3", file, sql);
  // Where findPostgres gives nothing, the path is plain "psql", which spawn looks up on the PATH.
  const psql = (sql: string) => run(join(findPostgres() ?? "", "psql"), address, "-c", sql);
  const row = "id, 'customer number ' || id as name, id * 0.01 as price";

  try {
    // The recursive part counts up from 1 while the id is below ROWS, so the last id is 10,000,000
    // itself.
    await sqlite(`create table big (id integer primary key, name text, price real);
      with recursive n(id) as (select 1 union all select id + 1 from n where id < ${ROWS})
        insert into big select ${row} from n`);
    await psql(`create table big as select ${row} from generate_series(1, ${ROWS}) id`);
    // Added after the rows, so the index is built in one go and not row by row.
    await psql("alter table big add primary key (id)");
    // Needs a call of its own: PostgreSQL refuses vacuum inside a transaction, and psql sends
    // several statements of one -c as a single transaction.
    await psql("vacuum analyze big");
    return [
      ...(await pagesOf("SQLite", "main", helpers.readerOf(file), sqlite)),
      ...(await pagesOf("PostgreSQL", "public", createPostgresReader(address), psql)),
    ];
  } finally {
    helpers.close();
    await postgres.stop();
    rmSync(folder, { recursive: true });
  }
}

async function pagesOf(
  engine: string,
  schema: string,
  reader: Reader,
  bare: (sql: string) => Promise<void>,
) {
  const rows = [];
  for (const [place, offset] of Object.entries(PLACES)) {
    const page = { schema, table: "big", filters: [], orderBy: null, limit: 200, offset };
    const times: { ms: number; bareMs: number }[] = [];
    for (let round = 0; round <= ROUNDS; round++) {
      const ms = await timeOf(() => reader.listRows(page));
      // Includes starting the program, since run spawns it anew for each question. For the middle
      // page the engine passes over 5,000,000 rows first.
      const bareMs = await timeOf(() => bare(`select * from big limit 200 offset ${offset}`));
      // The first round only warms up.
      if (round > 0) times.push({ ms, bareMs });
    }
    rows.push({
      name: `the ${place} 200 of ten million rows in ${engine}`,
      ms: median(times.map(({ ms }) => ms)),
      bareMs: median(times.map(({ bareMs }) => bareMs)),
      goal: "at most 2 times",
    });
  }
  return rows;
}

async function timeOf(doing: () => Promise<unknown>): Promise<number> {
  const startedAt = performance.now();
  await doing();
  return performance.now() - startedAt;
}

async function run(program: string, ...args: string[]): Promise<void> {
  const [status] = await once(spawn(program, args, { stdio: "ignore" }), "exit");
  if (status !== 0) throw new Error(`${program} ended with ${status}`);
}

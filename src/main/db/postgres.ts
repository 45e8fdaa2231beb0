import { once } from "node:events";
import pg from "pg";
import type { Row } from "../../../shared/contract/tables";
import { connectPostgres } from "./connect-postgres";
import { secretsOf } from "./connection-secrets";
import { postgresCell } from "./postgres-cell";
import { postgresFailure } from "./postgres-failure";
import { rowMaker } from "./row";
import { STATEMENT_TIMEOUT_MS } from "./statement-timeout";

/** The server ends a statement itself. After this much longer it is taken for gone. */
const SILENCE_MS = 5000;
const BYTEA = 17;

const SETTINGS = [
  `set statement_timeout = ${STATEMENT_TIMEOUT_MS}`,
  // Otherwise a backslash in a value ends the text that it stands in, and the rest would run.
  "set standard_conforming_strings = on",
  // How PostgreSQL writes what the cells are read from.
  "set datestyle = iso",
  "set bytea_output = hex",
];
/** The transaction is never committed. */
const READ_ONLY = [
  // As the cells show times, so that filters find what the owner reads.
  "set timezone = 'UTC'",
  "set session characteristics as transaction read only",
  "begin transaction read only",
];
/** Rows come in the order in which the table keeps them, without a sort of the whole table. */
const IN_OWN_ORDER = [
  "set synchronize_seqscans = off",
  "set max_parallel_workers_per_gather = 0",
  "set enable_indexscan = off",
  "set enable_indexonlyscan = off",
];
const MODES = {
  "as-typed": SETTINGS,
  "read-only": [...SETTINGS, ...READ_ONLY],
  "read-in-own-order": [...SETTINGS, ...IN_OWN_ORDER, ...READ_ONLY],
};

type Mode = keyof typeof MODES;
type Wanted = { most?: number; key?: readonly string[] };
/** As PostgreSQL writes them. */
type Values = readonly (string | null)[];
type Answer = { rows: Row[]; changed: number };
/** Sends one statement and keeps the first rows of its answer. */
export type AskPostgres = (sql: string, wanted?: Wanted) => Promise<Answer>;

/** Opens a connection for one use. */
export async function withPostgres<Value>(
  connectionString: string,
  mode: Mode,
  use: (ask: AskPostgres) => Promise<Value>,
): Promise<Value> {
  const client = await connectPostgres(connectionString);
  try {
    await unlessSilent(client, client.query(MODES[mode].join("; ")));
    return await use((sql, wanted) => ask(client, sql, wanted));
  } catch (cause) {
    throw postgresFailure(cause, "query-failed", secretsOf(connectionString));
  } finally {
    // Nobody has to wait for the goodbye.
    leave(client, mode).catch(() => {});
  }
}

/** A pool gives the connection to the app next, settings and all. One left in a transaction it closes. */
async function leave(client: pg.Client, mode: Mode): Promise<void> {
  try {
    if (mode === "as-typed") await ask(client, "reset all");
  } finally {
    await client.end();
  }
}

async function ask(client: pg.Client, sql: string, wanted: Wanted = {}): Promise<Answer> {
  const { most = Number.POSITIVE_INFINITY, key = [] } = wanted;
  // The extended protocol takes one statement and no more, whatever the text is made of.
  const config = { text: sql, rowMode: "array", queryMode: "extended" };
  const query = client.query(new pg.Query(config));

  const rows: Row[] = [];
  let rowOf: ReturnType<typeof rowReader> | null = null;
  query.on("row", (values: Values, result) => {
    rowOf ??= rowReader(result?.fields ?? [], key);
    if (rows.length < most) rows.push(rowOf(values));
  });
  const [{ rowCount }] = await unlessSilent(client, once(query, "end"));
  return { rows, changed: rowCount ?? 0 };
}

/** A pool can take a connection for which it has no server yet, so this holds from the first word on. */
async function unlessSilent<Answer>(client: pg.Client, answer: Promise<Answer>): Promise<Answer> {
  const silence = setTimeout(() => client.end(), STATEMENT_TIMEOUT_MS + SILENCE_MS);
  try {
    return await answer;
  } finally {
    clearTimeout(silence);
  }
}

function rowReader(fields: readonly pg.FieldDef[], key: readonly string[]) {
  const makeRow = rowMaker(fields.map(({ name }) => name));
  return (values: Values) =>
    makeRow(
      fields.map(({ name, dataTypeID }, index) => {
        const value = values[index] ?? null;
        // A key has to find its row again, which the words for binary data cannot.
        const isAsItStands = value === null || (dataTypeID === BYTEA && key.includes(name));
        return isAsItStands ? value : postgresCell(value, dataTypeID);
      }),
    );
}

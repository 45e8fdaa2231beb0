import type { PatternReport } from "../../../shared/contract/pattern";
import type { MigrationOutcome } from "../../../shared/contract/send";

type Ran = MigrationOutcome["ran"];

const ERROR_MARKERS = /failed to execute migration|\b(?:failed|error|falhou|erro)\b/i;
const SUCCESS_MARKERS = /was executed successfully|\b(?:succeeded|success|aplicado|aplicada)\b/i;
const NAMED_MIGRATION = /"([^"]+)"|(?:^|:\s*)([a-z\d][\w.-]*)$/i;

const ALEMBIC_UPGRADE = /Running upgrade[^>]{0,500}->\s*(\w+)/;
const APP_STARTED =
  /Starting gunicorn|Booting worker|Listening at:|Uvicorn running on|Started server process|Application startup complete|Running on http/i;
const ALEMBIC_ERROR =
  /Traceback \(most recent call last\)|FAILED:|[\w.](?:Error|Exception):|\bERROR\b/;

/** What a version has that its logs may tell of. */
export type Sent = { stack: PatternReport["stack"]; migrations: string[] };

/** The changes to the database that a deployment's logs tell of, in their order. */
export function parseMigratorOutput(output: string, { stack, migrations }: Sent): Ran {
  const lines = output.split(/\r?\n/);
  if (stack === "python" || lines.some((line) => ALEMBIC_UPGRADE.test(line))) {
    return parseAlembicOutput(lines);
  }
  return lines.flatMap((line) => {
    const isError = ERROR_MARKERS.test(line);
    if (!isError && !SUCCESS_MARKERS.test(line)) return [];
    const [, quoted, last] = NAMED_MIGRATION.exec(line.trim()) ?? [];
    const name = quoted ?? last;
    // Builds and the app itself speak of success and failure too.
    if (!name || !migrations.includes(name)) return [];
    return [{ name, status: isError ? "Error" : "Success" }];
  });
}

/** Alembic names a change when it begins, and of its end tells only when that is a failure. */
function parseAlembicOutput(lines: readonly string[]): Ran {
  const ran: Ran = [];
  let running: Ran[number] | null = null;
  for (const line of lines) {
    const [, name] = ALEMBIC_UPGRADE.exec(line) ?? [];
    if (name) {
      running = { name, status: "Success" };
      ran.push(running);
    } else if (running && APP_STARTED.test(line)) {
      running = null;
    } else if (running && ALEMBIC_ERROR.test(line)) {
      running.status = "Error";
      running = null;
    }
  }
  return ran;
}

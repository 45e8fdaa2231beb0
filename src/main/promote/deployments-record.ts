import { existsSync } from "node:fs";
import { join } from "node:path";
import { z } from "zod";
import { sendRecordSchema as shownSendSchema } from "../../../shared/contract/place-versions";
import type { PlaceName } from "../../../shared/contract/places";
import { t } from "../../../shared/texts/lookup";
import { type GuardedFolder, guardedFolder } from "../fs/guarded-folder";
import { putAsideSync } from "../fs/put-aside";
import { hintError } from "../hint-error";
import { createTurns } from "../turns";

export const DEPLOYMENTS_FILE = ".korvel/deployments.json";
const ABOUT =
  'Written by Korvel after every send to Dev or Live. "dev" and "live" are what each place runs now; "history" is every send, newest first. Live is only ever sent what Dev runs.';

const HISTORY_KEPT = 50;

const shown = shownSendSchema.shape;
export const sendSchema = z.object({
  place: shown.place,
  // Git would take a dash in front for an option.
  commit: z.string().regex(/^[^-]/),
  subject: shown.subject,
  from: shown.from,
  by: shown.by,
  at: shown.at,
  deploymentId: z.string().nullable(),
  result: shown.result,
  failure: shown.failure,
  failureKind: shown.failureKind,
});

export type Send = z.infer<typeof sendSchema>;

const recordSchema = z.object({
  version: z.literal(1),
  /** What each place runs now. */
  dev: sendSchema.nullable(),
  live: sendSchema.nullable(),
  /** Every send, the newest first. */
  history: sendSchema.array(),
});
export type DeploymentsRecord = z.infer<typeof recordSchema>;
const NOTHING_SENT: DeploymentsRecord = { version: 1, dev: null, live: null, history: [] };

/** Each writing goes by what the one before has written. */
const inTurn = createTurns();

/** Null for what is no record. */
export function parseDeployments(text: string | null): DeploymentsRecord | null {
  try {
    return recordSchema.parse(JSON.parse(text ?? ""));
  } catch {
    return null;
  }
}

function serializeDeployments(record: DeploymentsRecord): string {
  return `${JSON.stringify({ about: ABOUT, ...record }, null, 2)}\n`;
}

/** These places are others than before, and nothing was ever sent there. */
export function forgetWhatPlacesRun(folder: string, places: PlaceName[]): Promise<void> {
  return inTurn(folder, async () => {
    const project = guardedFolder(folder);
    const record = await readFrom(project);
    const nothing = Object.fromEntries(places.map((place) => [place, null]));
    if (record) await writeDeployments(project, { ...record, ...nothing });
  });
}

/** Fails where a record is that can't be read: an empty one would say that nothing was sent. */
export async function readDeployments(folder: string): Promise<DeploymentsRecord> {
  const project = guardedFolder(folder);
  const record = await readFrom(project);
  if (record) return record;
  const isThere =
    (await project.mayWrite(DEPLOYMENTS_FILE)) && existsSync(join(folder, DEPLOYMENTS_FILE));
  if (isThere) throw hintError(t("main.send.recordUnreadable"));
  return NOTHING_SENT;
}

export function recordSend(folder: string, send: Send): Promise<void> {
  return inTurn(folder, async () => {
    await refuseRecordBehindLink(folder);
    const project = guardedFolder(folder);
    const before = await readFrom(project);
    if (!before) putAsideSync(join(folder, DEPLOYMENTS_FILE));
    const record = before ?? NOTHING_SENT;
    const history = [send, ...record.history].slice(0, HISTORY_KEPT);
    const runs = send.result === "sent" ? { [send.place]: send } : {};
    await writeDeployments(project, { ...record, ...runs, history });
  });
}

/** A record that could be anywhere on this computer is no place to write to. */
export async function refuseRecordBehindLink(folder: string): Promise<void> {
  if (await guardedFolder(folder).mayWrite(DEPLOYMENTS_FILE)) return;
  throw new Error(`${DEPLOYMENTS_FILE}, or its folder, is a link to somewhere else.`);
}

async function readFrom(project: GuardedFolder): Promise<DeploymentsRecord | null> {
  // Behind a link lies no record of this project.
  if (!(await project.mayWrite(DEPLOYMENTS_FILE))) return null;
  return parseDeployments(await project.read(DEPLOYMENTS_FILE).catch(() => null));
}

function writeDeployments(project: GuardedFolder, record: DeploymentsRecord): Promise<void> {
  return project.write(DEPLOYMENTS_FILE, serializeDeployments(record));
}

import { z } from "zod";
import { sendRecordSchema as shownSendSchema } from "../../../shared/contract/place-versions";
import { guardedFolder } from "../scaffold/guarded-folder";

const DEPLOYMENTS_FILE = ".korvel/deployments.json";
const ABOUT =
  'Written by Korvel after every send to Dev or Live. "dev" and "live" are what each place runs now; "history" is every send, newest first. Live is only ever sent what Dev runs.';

const shown = shownSendSchema.shape;
const sendSchema = z.object({
  place: shown.place,
  commit: z.string(),
  subject: shown.subject,
  from: shown.from,
  by: shown.by,
  at: shown.at,
  deploymentId: z.string().nullable(),
  result: shown.result,
  failure: shown.failure,
  failureKind: shown.failureKind,
});

const recordSchema = z.object({
  version: z.literal(1),
  /** What each place runs now. */
  dev: sendSchema.nullable(),
  live: sendSchema.nullable(),
  /** Every send, the newest first. */
  history: sendSchema.array(),
});
type DeploymentsRecord = z.infer<typeof recordSchema>;

/** Null for what is no record. */
export function parseDeployments(text: string | null): DeploymentsRecord | null {
  try {
    return recordSchema.parse(JSON.parse(text ?? ""));
  } catch {
    return null;
  }
}

export function serializeDeployments(record: DeploymentsRecord): string {
  return `${JSON.stringify({ about: ABOUT, ...record }, null, 2)}\n`;
}

/** Dev and Live are other places than before, and nothing was ever sent there. */
export async function forgetWhatPlacesRun(folder: string): Promise<void> {
  const project = guardedFolder(folder);
  // Behind a link lies no record of this project.
  if (!(await project.mayWrite(DEPLOYMENTS_FILE))) return;
  const record = parseDeployments(await project.read(DEPLOYMENTS_FILE));
  if (!record) return;
  await project.write(DEPLOYMENTS_FILE, serializeDeployments({ ...record, dev: null, live: null }));
}

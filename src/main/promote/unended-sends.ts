import { readdirSync, readFileSync, rmSync } from "node:fs";
import { join } from "node:path";
import { z } from "zod";
import { describeError } from "../describe-error";
import { isNotThere } from "../fs/is-not-there";
import { putAsideSync } from "../fs/put-aside";
import { writeFileAtomicSync } from "../fs/write-file-atomic";
import { sendSchema } from "./deployments-record";

const unendedSchema = z.object({
  projectId: z.string(),
  localPath: z.string(),
  sent: z.object({
    stack: z.enum(["node", "python", "unknown"]),
    migrations: z.string().array(),
  }),
  /** What is to be recorded when nobody sees its end. */
  lost: sendSchema,
});
export type Unended = z.infer<typeof unendedSchema>;

/** Notes of the sends under way, which stay when Korvel ends before them. */
export function createUnendedSends(folder: string) {
  const noteOf = (name: string) => join(folder, `${name}.json`);

  function begun(name: string, send: Unended): void {
    writeFileAtomicSync(noteOf(name), JSON.stringify(send), 0o600);
  }

  function ended(name: string): void {
    rmSync(noteOf(name), { force: true });
  }

  /** Those that an earlier run has left. */
  function left(): Unended[] {
    return filesIn(folder).flatMap((name) => {
      const note = join(folder, name);
      try {
        return unendedSchema.parse(JSON.parse(readFileSync(note, "utf8")));
      } catch (error) {
        console.error("[korvel] could not read what was being sent", describeError(error));
        putAsideSync(note);
        return [];
      }
    });
  }

  return { begun, ended, left };
}

function filesIn(folder: string): string[] {
  try {
    return readdirSync(folder).filter((name) => name.endsWith(".json"));
  } catch (cause) {
    // Nothing was ever sent.
    if (isNotThere(cause)) return [];
    throw cause;
  }
}

import { hintOf } from "../hint-error";
import { messageOf } from "../message-of";

/** Whether Railway or its tool says with these words that the key does not reach the project. */
export function keyCannotReachProject(said: string): boolean {
  return /project_not_found|run\s+`?railway link`?/i.test(said);
}

type Outcome = { state: string; detail?: string; message?: string };

/** Forgets the key of a project that it cannot reach, so that the owner can connect the right one. */
export async function withBadKeyForgotten<Result extends Outcome>(
  forgetKey: () => Promise<void>,
  work: () => Promise<Result>,
): Promise<Result> {
  try {
    const result = await work();
    const said = result.detail ?? result.message ?? "";
    if (keyCannotReachProject(said)) await forgetKey();
    return result;
  } catch (cause) {
    if (keyCannotReachProject(hintOf(cause) ?? messageOf(cause))) await forgetKey();
    throw cause;
  }
}

import { keepUnsaved } from "../history/keep";
import type { HeldRepository } from "../history/repository";
import { TeamError } from "./team-error";

const MOST_TRIES = 10;

/**
 * For work that refuses to begin while something is unsaved, which all was a moment ago. A running app can
 * have written into one of its files since.
 */
export async function onceSaved<Result>(
  repo: HeldRepository,
  title: string,
  work: () => Promise<Result>,
): Promise<Result> {
  for (let tries = 1; ; tries++) {
    try {
      return await work();
    } catch (cause) {
      const isUnsaved = cause instanceof TeamError && cause.kind === "unsaved";
      if (!isUnsaved || tries === MOST_TRIES) throw cause;
    }
    await keepUnsaved(repo, title);
  }
}

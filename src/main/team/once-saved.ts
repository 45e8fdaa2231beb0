import { keepUnsaved } from "../history/keep";
import type { HeldRepository } from "../history/repository";
import { hasUnsavedWork } from "./unsaved-work";

const MOST_TRIES = 5;

/**
 * For work that does not begin while something is unsaved. All was saved a moment ago, but a running app can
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
      if (tries === MOST_TRIES || !(await hasUnsavedWork(repo))) throw cause;
    }
    await keepUnsaved(repo, title);
  }
}

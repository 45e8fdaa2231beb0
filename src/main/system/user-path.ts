import { answerWith, askShell } from "./ask-shell";
import { ownerShell, shellRunArgs } from "./owner-shell";
import { absolutePlaces, searchPathOf } from "./program-path";
import { refreshWindowsPath } from "./windows-path";

const PATH_CACHE_MS = 30_000;

/** Without trust it is only the path that Korvel itself was started with. */
type OwnerPath = { value: string; trusted: boolean };
export type UserPath = ReturnType<typeof createUserPath>;

/** Where the owner's own terminals find programs: their shell says so, not the desktop. */
export function createUserPath() {
  let last: { askedAt: number; answer: Promise<OwnerPath> } | null = null;

  return async function userPath(): Promise<OwnerPath> {
    if (process.platform === "win32") {
      await refreshWindowsPath([process.env]);
      return { value: searchPathOf(process.env), trusted: true };
    }

    // The computer's clock may be set back, as after another system has set it.
    const now = performance.now();
    if (!last || now - last.askedAt >= PATH_CACHE_MS) {
      last = { askedAt: now, answer: readPath() };
    }
    return last.answer;
  };
}

async function readPath(): Promise<OwnerPath> {
  const shell = ownerShell();
  const answer = await askShell(shell, shellRunArgs(shell, answerWith('"$PATH"')));
  const value = absolutePlaces(answer ?? "", process.platform);
  return value === ""
    ? { value: searchPathOf(process.env), trusted: false }
    : { value, trusted: true };
}

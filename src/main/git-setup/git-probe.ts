import { dirname } from "node:path";
import { execGit, isGitTimeout } from "../history/exec-git";
import { GIT_ENV } from "../history/git-environment";
import { GIT_PRESENT_BUT_UNUSABLE, wordsOf } from "../history/git-failures";
import { classifyProbeFailure, probeOnPath } from "../system/probe-on-path";
import { withPath } from "../system/program-path";
import type { UserPath } from "../system/user-path";

const PROBE_TIMEOUT_MS = 5000;

/** What the owner's own git prints for its version. */
export function probeGitOnPath(userPath: UserPath): Promise<string> {
  return probeOnPath(userPath, async (path) => {
    // Any folder will do that is certainly there.
    const cwd = dirname(process.execPath);
    const options = { cwd, env: withPath(GIT_ENV, path), timeout: PROBE_TIMEOUT_MS };
    return (await execGit("git", ["--version"], options)).stdout;
  });
}

/** On a Mac there is always a "git", which only says that Apple's developer tools are missing. */
export function isGitMissing(failure: unknown): boolean {
  if (isGitTimeout(failure)) return false;
  return (
    GIT_PRESENT_BUT_UNUSABLE.test(wordsOf(failure)) || classifyProbeFailure(failure) === "missing"
  );
}

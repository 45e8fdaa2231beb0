import { type ExecGit, GIT_MAX_BUFFER, GIT_TIMEOUT_MS } from "./exec-git";
import type { GitInvocation } from "./git-safety";

type Command = GitInvocation & {
  folder: string;
  args: readonly string[];
  input?: string;
  maxBuffer?: number;
};

/** Runs one command within the usual limits, and gives what it printed. */
export async function runGit(execFileImpl: ExecGit, command: Command): Promise<string> {
  const { config, env, folder, args, input, maxBuffer = GIT_MAX_BUFFER } = command;
  const options = { cwd: folder, env, input, maxBuffer, timeout: GIT_TIMEOUT_MS };
  return (await execFileImpl("git", [...config, ...args], options)).stdout;
}

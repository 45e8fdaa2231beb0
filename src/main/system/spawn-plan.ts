import { type SearchPath, whichOnPath } from "./program-path";

const CMD_META = /[()[\]%!^"`<>&|;, *?]/g;

/** What is handed to the start of a process. */
type SpawnPlan = {
  file: string;
  args: string[];
  /** The arguments are quoted already, by the rules of cmd.exe. */
  windowsVerbatimArguments: boolean;
};

/** The plan for a program named without a folder. A missing one fails at its start, as anywhere. */
export function spawnPlanFor(
  cmd: string,
  args: readonly string[],
  { comspec, ...search }: SearchPath & { comspec?: string },
): SpawnPlan {
  if (search.platform !== "win32") return plainly(cmd, args);
  const resolved = whichOnPath(cmd, search);
  return resolved === null
    ? plainly(cmd, args)
    : spawnArgs(cmd, args, search.platform, resolved, comspec);
}

function spawnArgs(
  cmd: string,
  args: readonly string[],
  platform: string,
  resolved?: string,
  comspec = "cmd.exe",
): SpawnPlan {
  if (platform !== "win32") return plainly(cmd, args);
  if (resolved && /\.(?:exe|com)$/i.test(resolved)) return plainly(resolved, args);

  // Windows runs a batch file, such as an installed command-line tool, only through cmd.exe.
  const line = [withCarets(resolved ?? cmd), ...args.map(quoteForCmd)].join(" ");
  return {
    file: comspec,
    args: ["/d", "/s", "/c", `"${line}"`],
    windowsVerbatimArguments: true,
  };
}

/** Two rounds of carets: cmd.exe reads the line once itself and once more inside the batch file. */
export function quoteForCmd(arg: string): string {
  const quoted = `"${arg.replace(/(\\*)"/g, '$1$1\\"').replace(/(\\*)$/, "$1$1")}"`;
  return withCarets(withCarets(quoted));
}

function withCarets(text: string): string {
  return text.replace(CMD_META, "^$&");
}

function plainly(file: string, args: readonly string[]): SpawnPlan {
  return { file, args: [...args], windowsVerbatimArguments: false };
}

import { existsSync } from "node:fs";
import { delimiter } from "node:path";
import { withManagedNodeOnPath } from "../node/managed-node-path";
import { withGitBash } from "../system/git-bash";
import type { Environment } from "../system/program-path";

/** Set by the terminal that Korvel itself was started from; programs would take it for theirs. */
const OUTER_TERMINAL = [
  "TMUX",
  "TMUX_PANE",
  "STY",
  "WINDOW",
  "WINDOWID",
  "TERMCAP",
  "COLUMNS",
  "LINES",
];

/** What every terminal starts with. Read anew for each, so that a new Node.js is found at once. */
export function createTerminalEnvironment(activeBinDir: () => string | null) {
  return function terminalEnvironment(): Environment {
    const own = Object.fromEntries(
      Object.entries(process.env).filter(([name]) => !OUTER_TERMINAL.includes(name)),
    );
    const withNode = withManagedNodeOnPath(own, activeBinDir(), delimiter);
    return withGitBash(withNode, { platform: process.platform, exists: existsSync });
  };
}

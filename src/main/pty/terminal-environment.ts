import { existsSync } from "node:fs";
import { delimiter } from "node:path";
import { withManagedNodeOnPath } from "../node/managed-node-path";
import { QUICK_TUNNEL_DOMAIN } from "../ports/quick-tunnel-domain";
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
  "TERM_PROGRAM",
  "TERM_PROGRAM_VERSION",
  "VTE_VERSION",
];

/** Programs with a picture of their own ask for it before they draw more than 256 colours. */
const ALL_COLOURS = { COLORTERM: "truecolor" };

/** Lines for each notch of the wheel. By itself Claude moves by one, and all else in Korvel by three. */
const WHEEL_SPEED = { CLAUDE_CODE_SCROLL_SPEED: "3" };

/** Vite's development server would turn away everybody who comes by a temporary link. */
const FOR_VISITORS = { __VITE_ADDITIONAL_SERVER_ALLOWED_HOSTS: `.${QUICK_TUNNEL_DOMAIN}` };

/** The assistant's plug-in runs on it, whether or not the owner has a Node.js too. */
const OWN_NODE = { KORVEL_NODE: process.execPath };

/** What every terminal starts with. Read anew for each, so that a new Node.js is found at once. */
export function createTerminalEnvironment(activeBinDir: () => string | null) {
  return function terminalEnvironment(): Environment {
    const own = Object.fromEntries(
      Object.entries(process.env).filter(([name]) => !OUTER_TERMINAL.includes(name)),
    );
    const env = { ...FOR_VISITORS, ...WHEEL_SPEED, ...own, ...ALL_COLOURS, ...OWN_NODE };
    const withNode = withManagedNodeOnPath(env, activeBinDir(), delimiter);
    return withGitBash(withNode, { platform: process.platform, exists: existsSync });
  };
}

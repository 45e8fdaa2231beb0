import { readFile } from "node:fs/promises";
import { join } from "node:path";
import { oneLine } from "../../../shared/one-line";
import {
  quoted,
  quotedForPowerShell,
  typographicDoubleQuotes,
} from "../../../shared/shell-quoting";
import { withoutUnseen } from "../../../shared/without-unseen";
import { isPowerShell } from "../system/owner-shell";
import { memsearchDir } from "./memory-plugin";

type Needs = {
  /** The shell that the line is typed into. */
  shell: string;
  home: string;
  /** Where Korvel's copy of the memory plug-in is, when it has one. */
  bundledMemsearch: string;
};

type Line = { shell: string; pluginDir: string | null; request?: string };

/** Makes the line that starts `claude` in the owner's terminal, with a request as its first prompt. */
export function createClaudeStartCommand({ shell, home, bundledMemsearch }: Needs) {
  return async function claudeStartCommand(request?: string): Promise<string> {
    const settings = join(home, ".claude", "settings.json");
    const ownSettings = await readFile(settings, "utf8").catch(() => null);
    return claudeCommand({
      shell,
      pluginDir: memsearchDir(bundledMemsearch, ownSettings),
      request,
    });
  };
}

export function claudeCommand({ shell, pluginDir, request }: Line): string {
  const quote = isPowerShell(shell) ? quotedForPowerShell : quoted;
  const words = ["claude"];
  if (pluginDir !== null) words.push("--plugin-dir", quote(pluginDir));
  if (request !== undefined) words.push(quote(textFor(shell, request)));
  return words.join(" ");
}

function textFor(shell: string, request: string): string {
  // There a line end would send what has been typed so far.
  if (isPowerShell(shell)) return typographicDoubleQuotes(oneLine(request));
  // A shell that takes no pastes completes words at a tab.
  return withoutUnseen(request).replaceAll("\t", " ");
}

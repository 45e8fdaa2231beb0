/*
 * Keeps a running count of the command the assistant asked for last and turns it into words for
 * the owner. markAfterAsk folds each new command into the previous mark, and describeMark looks up
 * the text of that command and adds the count once it is above one. Both are free of state;
 * whoever calls them holds the mark between two commands.
 */
import type { AssistantCommand } from "../../../shared/contract/assistant";
import type { TextKey } from "../../../shared/texts/catalogue";
import { t } from "../../../shared/texts/lookup";

/** The last command that the assistant gave Korvel, and how many times in a row. */
export type AskedMark = { command: AssistantCommand; times: number };

/**
 * Being a Record over AssistantCommand, it stops compiling when a command is added to the contract
 * without a text here, so the lookup in describeMark finds a key for each command.
 */
const WHAT_FOR: Record<AssistantCommand, TextKey> = {
  screenshot: "home.asked.screenshot",
  read: "home.asked.read",
  logs: "home.asked.logs",
  network: "home.asked.network",
  go: "home.asked.go",
  reload: "home.asked.reload",
  back: "home.asked.back",
  forward: "home.asked.forward",
  size: "home.asked.size",
  click: "home.asked.click",
  type: "home.asked.type",
  eval: "home.asked.eval",
  tabs: "home.asked.tabs",
  "tab-open": "home.asked.tab-open",
  tab: "home.asked.tab",
  "tab-close": "home.asked.tab-close",
  tables: "home.asked.tables",
  table: "home.asked.table",
  sql: "home.asked.sql",
  run: "home.asked.run",
  filter: "home.asked.filter",
  safecopy: "home.asked.safecopy",
  keep: "home.asked.keep",
  changed: "home.asked.changed",
  save: "home.asked.save",
  versions: "home.asked.versions",
  "go-back": "home.asked.go-back",
  places: "home.asked.places",
  "promote-dev": "home.asked.promote-dev",
  "promote-live": "home.asked.promote-live",
  "live-status": "home.asked.live-status",
  "live-open": "home.asked.live-open",
  "live-close": "home.asked.live-close",
  deployments: "home.asked.sentWhere",
  "team-status": "home.asked.team-status",
  branches: "home.asked.branches",
  sync: "home.asked.sync",
  branch: "home.asked.branch",
  switch: "home.asked.switch",
  "move-to-branch": "home.asked.move-to-branch",
  pr: "home.asked.pr",
  "pr-status": "home.asked.pr-status",
  "merge-pr": "home.asked.merge-pr",
  "merge-done": "home.asked.merge-done",
  "merge-abort": "home.asked.merge-abort",
  "pr-draft": "home.asked.pr-draft",
  "put-on-github": "home.asked.put-on-github",
  pattern: "home.asked.pattern",
};

export function markAfterAsk(mark: AskedMark | null, command: AssistantCommand): AskedMark {
  // Only an unbroken run counts. From null, "read" gives 1, a second "read" gives 2, and "click"
  // after that starts at 1 again. A null mark has no command to match, so it starts at 1 as well.
  return { command, times: mark?.command === command ? mark.times + 1 : 1 };
}

/** Says what was asked, never what was done: the command may still be refused. */
export function describeMark({ command, times }: AskedMark): string {
  const asked = t(WHAT_FOR[command]);
  // A single ask reads as the plain sentence; from the second on, that sentence is put inside the
  // one that tells the count.
  return times > 1 ? t("home.asked.times", { asked, times }) : asked;
}

/*
 * Decides whether a command of the assistant may run, then hands it on. Commands about tabs go
 * straight to their table. Those about a page first pass the checks in runOnPage, which depend on
 * whose tab it is: a tab the assistant opened is free, while any other must show an address on
 * this computer and, through the follower, belong to the watched project.
 */
import type { BrowserCommand } from "../../../shared/contract/assistant";
import { type CommandResult, refusal } from "../assistant/command-result";
import { isPortInUse } from "../ports/is-port-in-use";
import type { AssistantBrowser } from "./assistant-door";
import {
  ANOTHER_PROJECT,
  NOT_ON_THIS_COMPUTER,
  NOTHING_ANSWERS_THERE,
  USAGE,
} from "./browser-sentences";
import { pageCommands } from "./page-commands";
import { tabCommands } from "./tab-commands";
import { localPortOf, mayAct } from "./web-address";

type PageCommand = keyof typeof pageCommands;
const DEPICTS_THE_PAGE: readonly PageCommand[] = ["read", "screenshot", "click", "type", "eval"];

/** Carries out one of the assistant's commands for the browser pane, for the project it works in. */
export async function runCommand(
  command: BrowserCommand,
  args: string[],
  browser: AssistantBrowser,
  watching: string,
): Promise<CommandResult> {
  const result = isPageCommand(command)
    ? await runOnPage(command, args, browser, watching)
    : await tabCommands[command](args, browser);
  // A command gives null when its arguments make no sense, and the answer is then how to use it.
  return result ?? refusal(USAGE[command]);
}

async function runOnPage(
  command: PageCommand,
  args: string[],
  browser: AssistantBrowser,
  watching: string,
): Promise<CommandResult | null> {
  const tab = browser.workingTab();
  const isAboutThePage = DEPICTS_THE_PAGE.includes(command);
  if (isAboutThePage) await tab?.hasLoaded();
  const isFree = tab?.kind === "assistant";
  if (!tab || !(isFree || mayAct(tab.address()))) return refusal(NOT_ON_THIS_COMPUTER);
  if (!isFree && browser.forProject() !== watching) return refusal(ANOTHER_PROJECT);
  // A page stays drawn when its server has gone, and describing it would describe nothing.
  const port = !isFree && isAboutThePage && localPortOf(tab.address());
  if (port && !(await isPortInUse(port))) return refusal(NOTHING_ANSWERS_THERE);

  // Counted after the wait for the load, so that load is not taken for a move. A command can ask
  // later whether the page it looked at is still there.
  const navigations = tab.navigations();
  const isStillThere = () => {
    return tab.navigations() === navigations && (isFree || mayAct(tab.address()));
  };
  return pageCommands[command](args, { browser, tab, isStillThere });
}

function isPageCommand(command: BrowserCommand): command is PageCommand {
  return command in pageCommands;
}

/*
 * Turns the assistant's browser commands into calls on an `AssistantBrowser` and gives back one
 * sentence for each, an answer or a refusal. The zod schemas run first, so a handler sees a
 * normalised address or a number, not raw text. Tabs are named by their place in `browser.tabs()`,
 * counted from one and looked up anew by each command, so a number holds only until the list
 * changes.
 */
import { z } from "zod";
import { answer, nothing, taking } from "../assistant/command-arguments";
import { refusal } from "../assistant/command-result";
import type { AssistantBrowser } from "./assistant-door";
import {
  NO_ROOM_FOR_A_TAB,
  NOT_SOMEWHERE_ON_THIS_COMPUTER,
  NOT_YOUR_TAB,
  THE_APP_TAB_STAYS,
  THERE_IS_NO_BROWSER,
} from "./browser-sentences";
import type { PaneTab } from "./pane-tab";
import { mayAct, webAddressOf } from "./web-address";

const givenAddress = z.string().transform((text) => {
  return webAddressOf(text.includes("://") ? text : `http://${text}`);
});
/**
 * Here null fails the parse, so `tab-open` doesn't run without an http or https address.
 */
const webAddress = givenAddress.pipe(z.string());
/**
 * "0" passes too: it looks up place -1, finds no tab and ends in `noSuchTab`.
 */
const tabNumber = z
  .string()
  .regex(/^\d{1,2}$/)
  .transform(Number);

/** What the assistant does with the browser whatever its page shows. */
export const tabCommands = {
  go: taking(z.tuple([givenAddress]), ([address], browser: AssistantBrowser) => {
    // Only a working tab of the assistant's own kind may load pages from the internet; in another,
    // or with none, the address must pass `mayAct`.
    const isFree = browser.workingTab()?.kind === "assistant";
    if (address === null || !(isFree || mayAct(address))) {
      return refusal(NOT_SOMEWHERE_ON_THIS_COMPUTER);
    }
    if (!browser.go(address)) return refusal(THERE_IS_NO_BROWSER);
    return answer(`the browser is loading ${address}`);
  }),

  tabs: taking(nothing, (_, browser: AssistantBrowser) => {
    const [onScreen, working] = [browser.activeTab(), browser.workingTab()];
    const lines = browser.tabs().map((tab, place) => {
      const isOnScreen = tab === onScreen ? "  (on screen)" : "";
      const isWorking = tab === working ? "  (your commands work here)" : "";
      return `${place + 1}  ${describe(tab)}${isOnScreen}${isWorking}`;
    });
    return answer(lines.join("\n"));
  }),

  "tab-open": taking(z.tuple([webAddress]), ([address], browser: AssistantBrowser) => {
    if (!browser.openTab(address)) return refusal(NO_ROOM_FOR_A_TAB);
    return answer(`a new tab is loading ${address}, and your commands now work on it`);
  }),

  tab: taking(z.tuple([tabNumber]), ([number], browser: AssistantBrowser) => {
    const tab = browser.tabs()[number - 1];
    if (!tab) return refusal(noSuchTab(number));
    browser.selectTab(tab.id);
    if (tab.kind === "owner") {
      return answer(
        `tab ${number} is on screen; it is the owner's, ` +
          "so your commands still work on the tab they were on",
      );
    }
    browser.workOn(tab.id);
    return answer(`tab ${number} is on screen, and your commands now work on it`);
  }),

  "tab-close": taking(z.tuple([tabNumber]), ([number], browser: AssistantBrowser) => {
    const tab = browser.tabs()[number - 1];
    if (!tab) return refusal(noSuchTab(number));
    if (tab.kind === "app") return refusal(THE_APP_TAB_STAYS);
    if (tab.kind === "owner" && isPrivate(tab.state().address)) return refusal(NOT_YOUR_TAB);
    browser.closeTab(tab.id);
    return answer(`tab ${number} is closed`);
  }),
};

function describe(tab: PaneTab): string {
  const { title, address } = tab.state();
  if (tab.kind === "app") return `your app  ${address}`;
  if (address === "") return "a new tab";
  // Title and address are both withheld, as either would tell what the owner is reading.
  if (tab.kind === "owner" && isPrivate(address)) return "a page on the internet";
  return `${title.trim() === "" ? address : title}  ${address}`;
}

/** What the owner looks at on the internet is not the assistant's business. */
function isPrivate(address: string): boolean {
  // A new tab has an empty address, which `mayAct` turns down, so without the first check it would
  // count as private and couldn't be closed.
  return address !== "" && !mayAct(address);
}

function noSuchTab(number: number): string {
  return `There is no tab ${number}. korvel tabs lists them.`;
}

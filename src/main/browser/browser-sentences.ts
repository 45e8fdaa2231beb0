/*
 * Holds the fixed wording that the assistant reads when a command is misused, is refused or finds
 * nothing. USAGE is typed by BrowserCommand, so a command added to the contract without a line
 * here does not compile. Most of the others are whole sentences, but two are openings to which the
 * caller adds a selector, so their wording has to read well with something after it.
 */
import type { BrowserCommand } from "../../../shared/contract/assistant";

/** What the assistant reads when it gives a command the wrong arguments. */
export const USAGE: Record<BrowserCommand, string> = {
  screenshot: "korvel screenshot [name] — saves a picture of the browser into .korvel/answers/",
  read: "korvel read [--html] — the title, the address and the words on the page",
  logs: "korvel logs [--clear] — what the page printed, oldest first",
  network: "korvel network — what the page asked for, oldest first",
  go: "korvel go <address> — sends the browser to an address on this computer",
  reload: "korvel reload — loads the page again",
  back: "korvel back — one step back",
  forward: "korvel forward — one step forward",
  size: "korvel size <width>x<height> — resizes the browser, for example 390x844",
  click: "korvel click <selector> — presses the first thing on the page that matches",
  type: "korvel type <selector> <text> — types into the first box that matches",
  eval: "korvel eval <javascript> — runs one expression in the page and prints what came back",
  tabs: "korvel tabs — lists the browser’s tabs by number; tab 1 is the owner’s app",
  "tab-open": "korvel tab-open <address> — opens a new tab at any web address, and shows it",
  tab: "korvel tab <number> — puts that tab on screen",
  "tab-close":
    "korvel tab-close <number> — closes a tab on this computer, or one you opened (never tab 1)",
};

export const NOT_ON_THIS_COMPUTER =
  "Korvel did not do that: the browser is not showing something on this computer.";
/**
 * The first part ends in a space because the two strings are joined as they stand.
 */
export const ANOTHER_PROJECT =
  "Korvel did not do that: the browser is showing another project's page. " +
  "Send it to this one with korvel go.";
export const NOTHING_ANSWERS_THERE =
  "Korvel did not do that: nothing is answering at the address the browser is showing, " +
  "so the page on it has already stopped.";
/**
 * Page commands give this after their script or picture has finished and the tab turns out to have
 * moved. It says that Korvel did not answer, not that nothing was done: a click may already have
 * happened.
 */
export const MOVED_WHILE_LOOKING =
  "Korvel did not answer that: the browser moved somewhere else while Korvel was looking.";
/**
 * Also the refusal for a step back or forward in the app's tab when the history entry lies
 * elsewhere.
 */
export const NOT_SOMEWHERE_ON_THIS_COMPUTER =
  "Korvel will only send the browser to an address on this computer.";
export const THERE_IS_NO_BROWSER = "Korvel did not do that: there is no browser open.";
export const NOT_A_NAME = "A name for the picture may only be letters, digits, - and _.";
/**
 * An opening without a full stop: with the selector #buy it reads "Nothing on the page matches
 * #buy".
 */
export const NOTHING_MATCHES = "Nothing on the page matches";
/**
 * Completed by a selector too, when the element exists but takes no text.
 */
export const NOT_A_BOX = "Korvel cannot type into what it found at";
export const NOTHING_PRINTED = "The page has printed nothing since Korvel opened it.";
/**
 * Sent as an ordinary answer, since an empty list is a result and not a failure.
 */
export const NOTHING_REQUESTED = "The page has asked for nothing since Korvel opened it.";
export const ALREADY_AT_THE_START = "The browser has nothing to go back to.";
export const ALREADY_AT_THE_END = "The browser has nothing to go forward to.";
export const NO_ROOM_FOR_A_TAB =
  "The browser has no room for another tab. Close one with korvel tab-close <number>.";
export const THE_APP_TAB_STAYS = "Tab 1 is the owner’s app. It stays open.";
export const NOT_YOUR_TAB =
  "That tab is a page the owner opened on the internet. Only they can close it.";

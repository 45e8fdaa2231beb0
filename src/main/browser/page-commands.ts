/*
 * Carries out the assistant's commands on the page in its working tab and puts the outcome into
 * words. Each entry pairs a schema for the arguments with a function that receives them and the
 * page. Commands that run a script share ask, which discards a reply if the tab has moved on,
 * while back and forward share step. Reloading and stepping are answered once they have been
 * started, without waiting for the page.
 */
import { z } from "zod";
import type { HistoryStep } from "../../shell/shell";
import { answer, nothing, oneText, taking } from "../assistant/command-arguments";
import { type CommandResult, refusal } from "../assistant/command-result";
import { isRequestId } from "../assistant/request-file";
import type { AssistantBrowser } from "./assistant-door";
import {
  ALREADY_AT_THE_END,
  ALREADY_AT_THE_START,
  MOVED_WHILE_LOOKING,
  NOT_A_BOX,
  NOT_A_NAME,
  NOT_SOMEWHERE_ON_THIS_COMPUTER,
  NOTHING_MATCHES,
  NOTHING_PRINTED,
  NOTHING_REQUESTED,
} from "./browser-sentences";
import { fromPage, type PageReply } from "./page-reply";
import { clickSource, evalSource, readSource, typeSource } from "./page-scripts";
import type { PaneTab } from "./pane-tab";
import { mayAct } from "./web-address";

type Page = {
  browser: AssistantBrowser;
  tab: PaneTab;
  /** Whether the tab still shows the page that it showed when the command began. */
  isStillThere: () => boolean;
};

const side = z.coerce.number().min(1).max(8192);
/**
 * For "390x844" the pattern yields the strings 390 and 844, which side turns into numbers. Text of
 * another shape becomes undefined and fails the tuple, and 0x500 or 9000x500 passes the pattern
 * but fails the range.
 */
const size = z.preprocess(
  (text) => /^(\d{1,5})x(\d{1,5})$/i.exec(String(text))?.slice(1),
  z.tuple([side, side]),
);

/** What the assistant does with the page in its working tab. */
export const pageCommands = {
  screenshot: taking(z.tuple([z.string().optional()]), async ([name = null], page: Page) => {
    if (name !== null && !isRequestId(name)) return refusal(NOT_A_NAME);
    const picture = await page.tab.capture();
    // The tab may have moved during the capture, so this comes before keep, which would otherwise
    // save a picture of the wrong page.
    if (!page.isStillThere()) return refusal(MOVED_WHILE_LOOKING);
    const path = await page.browser.keep(name, picture);
    return { ok: true, output: path, path };
  }),

  read: taking(z.tuple([z.literal("--html").optional()]), async ([html], page: Page) => {
    const reply = await ask(page, readSource(html !== undefined));
    if (!reply) return refusal(MOVED_WHILE_LOOKING);
    if (!reply.ok) return refusal(`Korvel could not read the page: ${reply.why}`);
    // Nothing is awaited between the check in ask and this line, so the address belongs to the
    // page that was read.
    return answer(`title: ${reply.title}\naddress: ${page.tab.address()}\n\n${reply.text}`);
  }),

  logs: taking(z.tuple([z.literal("--clear").optional()]), ([clear], { tab }: Page) => {
    // The lines are copied before clearing, because forgetPrinted empties the very array that they
    // come from.
    const lines = tab.log.printed.map(({ level, text }) => `${level}: ${text}`);
    if (clear) tab.log.forgetPrinted();
    return answer(lines.join("\n") || NOTHING_PRINTED);
  }),

  network: taking(nothing, (_, { tab }: Page) => {
    const lines = tab.log.asked.map(({ verb, address, status, ms }) => {
      // A null status means two things, and ms tells them apart: with ms null the request is still
      // open, with ms set it ended without an answer. A finished one reads like "200 35ms".
      const end = status === null ? "(nothing came back)" : `${status} ${ms}ms`;
      return `${verb} ${address} ${ms === null ? "(no answer yet)" : end}`;
    });
    return answer(lines.join("\n") || NOTHING_REQUESTED);
  }),

  reload: taking(nothing, (_, { tab }: Page) => {
    const address = tab.address();
    // Naming the assistant makes the app's tab refuse to be led off this computer during this
    // load.
    tab.reload("assistant");
    return answer(`the browser is loading ${address} again`);
  }),

  back: taking(nothing, (_, page: Page) => step(page, "back", ALREADY_AT_THE_START)),
  forward: taking(nothing, (_, page: Page) => step(page, "forward", ALREADY_AT_THE_END)),

  size: taking(z.tuple([size]), ([[width, height]], { browser, tab }: Page) => {
    // The size is capped by the pane's box: in one of 800 by 600, a request for 390x844 gives 390
    // by 600. Without a box the request is its own limit.
    const most = browser.box() ?? { width, height };
    const wide = Math.min(width, most.width);
    const high = Math.min(height, most.height);
    tab.resize(wide, high);
    return answer(`the browser is now ${wide} by ${high}`);
  }),

  click: taking(oneText, async ([selector], page: Page) => {
    const reply = await ask(page, clickSource(selector));
    if (!reply) return refusal(MOVED_WHILE_LOOKING);
    // Tested before ok, because a reply that reports a missing element carries no ok, and fromPage
    // fills that in as false. The other order would hide the real reason.
    if (reply.missing) return refusal(`${NOTHING_MATCHES} ${selector}`);
    if (!reply.ok) return refusal(`Korvel could not press that: ${reply.why}`);
    return answer(`pressed ${selector}`);
  }),

  type: taking(z.tuple([z.string(), z.string()]), async ([selector, text], page: Page) => {
    const reply = await ask(page, typeSource(selector, text));
    if (!reply) return refusal(MOVED_WHILE_LOOKING);
    if (reply.missing) return refusal(`${NOTHING_MATCHES} ${selector}`);
    // The element was found and focused by now, but it has no value to set and cannot be edited.
    if (reply.notABox) return refusal(`${NOT_A_BOX} ${selector}`);
    if (!reply.ok) return refusal(`Korvel could not type that: ${reply.why}`);
    return answer(`typed into ${selector}`);
  }),

  eval: taking(oneText, async ([expression], page: Page) => {
    // A rejected run is turned into a reply whose ok is false, so it ends in the same refusal as
    // an error thrown inside the page.
    const reply = await ask(page, evalSource(expression)).catch(({ message }: Error) => {
      // What is no expression fails before the page sees it.
      return fromPage({ why: message });
    });
    if (!reply) return refusal(MOVED_WHILE_LOOKING);
    return reply.ok ? answer(reply.text) : refusal(`the page could not run that: ${reply.why}`);
  }),
};

/** Null when the page moved on meanwhile: what was found there says nothing about this one. */
async function ask({ tab, isStillThere }: Page, script: string): Promise<PageReply | null> {
  // The page can return anything, so fromPage forces it into the known shape before a command
  // looks at it.
  const reply = fromPage(await tab.inPage(script));
  return isStillThere() ? reply : null;
}

function step({ tab }: Page, to: HistoryStep, atTheEnd: string): CommandResult {
  // Read before the step, since afterwards "back" would mean a different entry.
  const address = tab.addressAt(to);
  if (address === null) return refusal(atTheEnd);
  // This limit is for the owner's app tab; in its other tabs the assistant may step to any address
  // in their history.
  if (tab.kind === "app" && !mayAct(address)) return refusal(NOT_SOMEWHERE_ON_THIS_COMPUTER);
  tab.step(to, "assistant");
  return answer(`the browser went ${to} to ${address}`);
}

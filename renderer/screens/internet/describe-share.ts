/*
 * Turns the state of a temporary link into what its section shows: a title, a body, who can open
 * the link, the button's words and two flags for how the button behaves. The table holds text keys
 * and not sentences, so the words are looked up anew at each call. The flags come from the state
 * itself and not from the table.
 */
import type { ShareState } from "../../../shared/contract/share";
import type { TextKey } from "../../../shared/texts/catalogue";
import { t } from "../../../shared/texts/lookup";

/**
 * Being a record over the whole state type, this does not compile while a state lacks its words.
 * Leaving out `action` means there is nothing to press in that state.
 */
const WORDS: Record<ShareState["state"], { title: TextKey; body: TextKey; action?: TextKey }> = {
  "no-link": {
    title: "screens-main.internet.share.noLink.title",
    body: "screens-main.internet.share.noLink.body",
    action: "screens-main.internet.share.noLink.action",
  },
  "getting-ready": {
    title: "screens-main.internet.share.gettingReady.title",
    body: "screens-main.internet.share.gettingReady.body",
  },
  "making-link": {
    title: "screens-main.internet.share.makingLink.title",
    body: "screens-main.internet.share.makingLink.body",
    action: "screens-main.internet.share.makingLink.action",
  },
  live: {
    title: "screens-main.internet.share.live.title",
    body: "screens-main.internet.share.live.body",
    action: "screens-main.internet.share.live.action",
  },
  "could-not-join-up": {
    title: "screens-main.internet.share.couldNotJoinUp.title",
    body: "screens-main.internet.share.couldNotJoinUp.body",
    action: "screens-main.internet.share.couldNotJoinUp.action",
  },
  "nothing-getting-through": {
    title: "screens-main.internet.share.nothingGettingThrough.title",
    body: "screens-main.internet.share.nothingGettingThrough.body",
    action: "screens-main.internet.share.nothingGettingThrough.action",
  },
  "nothing-to-share": {
    title: "screens-main.internet.share.nothingToShare.title",
    body: "screens-main.internet.share.nothingToShare.body",
  },
  "stopped-with-the-app": {
    title: "screens-main.internet.share.stoppedWithTheApp.title",
    body: "screens-main.internet.share.stoppedWithTheApp.body",
    action: "screens-main.internet.share.stoppedWithTheApp.action",
  },
  "stopped-the-number-moved": {
    title: "screens-main.internet.share.stoppedTheNumberMoved.title",
    body: "screens-main.internet.share.stoppedTheNumberMoved.body",
    action: "screens-main.internet.share.stoppedTheNumberMoved.action",
  },
  "could-not-make-one": {
    title: "screens-main.internet.share.couldNotMakeOne.title",
    body: "screens-main.internet.share.couldNotMakeOne.body",
    action: "screens-main.internet.share.couldNotMakeOne.action",
  },
  "could-not-get-ready": {
    title: "screens-main.internet.share.couldNotGetReady.title",
    body: "screens-main.internet.share.couldNotGetReady.body",
    action: "screens-main.internet.share.couldNotGetReady.action",
  },
};

/**
 * The two flags are independent. "making-link" is working and its button stops it; "getting-ready"
 * is working but has no action, so `action` is null; "live" is no longer working, and its button
 * ends the link. In the other states both flags are false, and a button, where there is one, makes
 * a link. `openness` is null only when there is nothing to share, since then there is no link to
 * speak of.
 */
export function describeShare({ state }: ShareState) {
  const { title, body, action } = WORDS[state];
  return {
    title: t(title),
    body: t(body),
    /** Who can open the link. */
    openness:
      state === "nothing-to-share"
        ? null
        : {
            anyone: t("screens-main.internet.anyoneCanOpenIt"),
            onlyYou: t("screens-main.internet.onlyYouKnow"),
          },
    /** What the button says, where there is something to press. */
    action: action ? t(action) : null,
    /** The button ends a link, or else it makes one. */
    stops: state === "making-link" || state === "live",
    isWorking: state === "making-link" || state === "getting-ready",
  };
}

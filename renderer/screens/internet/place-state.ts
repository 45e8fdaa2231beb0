/*
 * Turns the state of a place into what its card shows: dots with their sentences, the line on what
 * was sent, and the button that opens it. placeTopDot tells what the place is doing, and
 * placeSiteDot builds on it to tell whether an app is found there, which can differ after a failed
 * send. The wording for a state is kept in small helpers, so that a dot and a button give the same
 * reason; sendAction borrows workingWords for that. Nothing is remembered between calls: store,
 * address and time come from the caller.
 */
import type { PlaceVersion } from "../../../shared/contract/place-versions";
import { DISPLAY_NAME, type PlaceName, type StoreState } from "../../../shared/contract/places";
import { t } from "../../../shared/texts/lookup";
import { when } from "../../when";
import type { DotTone } from "../../widgets/tone";

/** A dot, and the sentence that it stands for. */
export type Sign = { tone: DotTone; says: string };
/** `whyOff` is why it cannot be pressed, if so. */
export type Press = { label: string; whyOff: string | null };

/**
 * Picks the member of StoreState with that kind, so a helper can read `which` without testing the
 * kind again.
 */
type Store<Kind> = Extract<StoreState, { kind: Kind }>;

export function workingWords({ which }: Store<"working">): string {
  switch (which) {
    case "QUEUED":
      return t("screens-main.card.working.queued");
    case "INITIALIZING":
      return t("screens-main.card.working.initializing");
    case "BUILDING":
      return t("screens-main.card.working.building");
    case "DEPLOYING":
      return t("screens-main.card.working.goingOut");
    default:
      // A status without words of its own still gets a general sentence, rather than showing up
      // bare on the card.
      return t("screens-main.card.working.other");
  }
}

function failedWords({ which }: Store<"failed">): string {
  return which === "CRASHED"
    ? t("screens-main.card.failed.crashed")
    : t("screens-main.card.failed.failed");
}

/** What the place is doing now. */
export function placeTopDot(store: StoreState): Sign {
  switch (store.kind) {
    case "resting":
      return { tone: "asleep", says: t("screens-main.card.dot.asleep") };
    case "failed":
      return { tone: "attn", says: failedWords(store) };
    case "waiting":
      return { tone: "attn", says: t("screens-main.card.dot.waiting") };
    case "unreadable":
      return {
        tone: "attn",
        says: t("screens-main.card.dot.couldNotCheckPlace", { why: store.because }),
      };
    case "working":
      return {
        tone: "attn",
        says: t("screens-main.card.dot.stillOnItsWay", { what: workingWords(store) }),
      };
    case "there":
      return { tone: "good", says: t("screens-main.card.dot.up") };
    case "none":
    case "gone":
    case "never-sent":
      return { tone: "muted", says: t("screens-main.card.dot.nothingYet") };
  }
}

/**
 * Whether visitors find an app there: an address alone is none. What failed or is on its way leaves the
 * version before running, if there was one; nobody knows while the record can't be read.
 */
export function placeSiteDot(
  store: StoreState,
  wasSent: boolean | undefined,
): Sign & { label: string } {
  const { kind } = store;
  if (kind === "resting") {
    return { ...placeTopDot(store), label: t("screens-main.card.chip.appAsleep") };
  }
  // Has to come before wasSent is looked at: after a crash, an earlier version would otherwise
  // make the label say that the app is up.
  if (kind === "failed" && store.which === "CRASHED") {
    // It had taken the place of the version before.
    return { ...placeTopDot(store), label: t("screens-main.card.chip.appStopped") };
  }
  const isEmpty = kind === "none" || kind === "gone" || kind === "never-sent";
  // For failed, working, waiting and unreadable the answer is wasSent. A failed send with wasSent
  // true reads as up with a good dot here, while placeTopDot gives attn for the same store; with
  // false it reads as no app.
  const isThere = kind === "there" || (isEmpty ? false : wasSent);
  // The kinds without an app became false above, so an unknown wasSent does not bring them here.
  // An unreadable store ends here even when wasSent is true.
  if (kind === "unreadable" || isThere === undefined) {
    return { ...placeTopDot(store), label: t("screens-main.card.chip.appLook") };
  }
  return isThere
    ? {
        tone: "good",
        says: t("screens-main.card.dot.appLive"),
        label: t("screens-main.card.chip.appUp"),
      }
    : {
        tone: "muted",
        says: t("screens-main.card.dot.noApp"),
        label: t("screens-main.card.chip.noApp"),
      };
}

/** When the place's version was sent and by whom, and what is the matter with it since. */
export function placeContentLine(
  { sentAt, by, behind }: PlaceVersion,
  store: StoreState,
  now: number,
) {
  // The line is built from the inside out: the time goes into who sent it, that into the count in
  // `behind`, and that into the note. With behind at 3 the count is added; at 0 it is left off.
  const time = when(sentAt, now);
  const sent =
    by === "owner"
      ? t("screens-main.versions.sentByOwner", { when: time })
      : t("screens-main.versions.sentByAssistant", { when: time });
  const sentWhen = behind
    ? t("screens-main.versions.withBehind", { when: sent, count: behind })
    : sent;
  const note = contentAnnotation(store);
  return {
    words:
      note === null
        ? t("screens-main.card.sent", { when: sentWhen })
        : t("screens-main.card.sentWithNote", { when: sentWhen, note }),
    note,
  };
}

/**
 * Null means that the state calls for no remark, and placeContentLine then takes the text without
 * a note.
 */
function contentAnnotation({ kind }: StoreState): string | null {
  switch (kind) {
    case "resting":
      return t("screens-main.card.note.asleep");
    case "working":
      return t("screens-main.card.note.working");
    case "failed":
      return t("screens-main.card.note.failed");
    case "waiting":
      return t("screens-main.card.note.waiting");
    default:
      return null;
  }
}

/**
 * A null whyOff means that the button can be pressed. With an address that holds for each kind but
 * never-sent, even for failed or unreadable, since an earlier version may still answer there.
 */
export function placeButton(place: PlaceName, store: StoreState, address: string | null): Press {
  const name = DISPLAY_NAME[place];
  const label = t("screens-main.card.open");
  // Comes before the address is looked at, because a place that was only set up has an address and
  // no app behind it.
  if (store.kind === "never-sent") {
    return { label, whyOff: t("screens-main.card.open.neverSent", { name }) };
  }
  if (address !== null) return { label, whyOff: null };
  // From here on there is no address, so each case gives a reason. There is no default: under
  // strict checks a new kind of store does not compile until it gets its own words.
  switch (store.kind) {
    // The label changes as well, to the one for waking, though without an address it cannot be
    // pressed.
    case "resting":
      return {
        label: t("screens-main.card.wake"),
        whyOff: t("screens-main.card.open.cannotWake", { name }),
      };
    case "unreadable":
      return { label, whyOff: t("screens-main.card.couldNotCheck", { name, why: store.because }) };
    case "working":
      return { label, whyOff: t("screens-main.card.open.working", { name }) };
    case "failed":
      return {
        label,
        whyOff: t("screens-main.card.open.failed", { name, why: failedWords(store) }),
      };
    case "waiting":
      return { label, whyOff: t("screens-main.card.open.waiting", { name }) };
    case "there":
      return { label, whyOff: t("screens-main.card.open.thereNoAddress", { name }) };
    case "none":
    case "gone":
      return { label, whyOff: t("screens-main.card.open.nothingSent", { name }) };
  }
}

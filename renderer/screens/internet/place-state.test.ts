/*
 * Checks how one state of a place comes out as dots, labels and buttons that can or cannot be
 * pressed. The table runs each state through placeTopDot, placeSiteDot, placeButton and sendAction
 * together, so one row holds the four answers that belong to it. The second test goes through
 * sendAction for Live alone and settles which reason is told when two apply. Time is a fixed NOW,
 * so the age of a send does not depend on the clock.
 */
import { expect, test } from "vitest";
import type { Versions } from "../../../shared/contract/place-versions";
import type { StoreState } from "../../../shared/contract/places";
import type { NotFromDevReason } from "../../../shared/contract/send";
import { placeButton, placeSiteDot, placeTopDot } from "./place-state";
import { sendAction } from "./send-action";

const ADDRESS = "https://dev.example";
const NOW = Date.parse("2027-01-01T12:00:00Z");
/**
 * A build begun that many minutes before NOW: working(24) has a since of 11:36, working(26) one of
 * 11:34. The two stand on either side of the 25 minutes after which sendAction lets the owner send
 * again.
 */
const working = (minutes: number): StoreState => {
  const since = new Date(NOW - minutes * 60_000).toISOString();
  return { kind: "working", which: "BUILDING", since };
};

test.each([
  // A place that was only set up has an address, and no app.
  { store: { kind: "never-sent" }, dot: "muted", app: "No app yet", open: false, send: true },
  { store: { kind: "there" }, dot: "good", app: "App up", open: true, send: true },
  { store: { kind: "resting" }, dot: "asleep", app: "App asleep", open: true, send: true },
  {
    store: { kind: "failed", which: "CRASHED" },
    dot: "attn",
    app: "App stopped",
    open: true,
    send: true,
  },
  // The version before goes on running there.
  {
    store: { kind: "failed", which: "FAILED" },
    wasSent: true,
    dot: "attn",
    app: "App up",
    open: true,
    send: true,
  },
  // Nobody knows of one.
  {
    store: { kind: "failed", which: "FAILED" },
    wasSent: undefined,
    dot: "attn",
    app: "App: look closer",
    open: true,
    send: true,
  },
  {
    store: { kind: "failed", which: "FAILED" },
    dot: "attn",
    app: "No app yet",
    open: true,
    send: true,
  },
  {
    store: { kind: "unreadable", because: "?" },
    dot: "attn",
    app: "App: look closer",
    open: true,
    send: false,
  },
  { store: working(24), dot: "attn", app: "No app yet", open: true, send: false },
  { store: working(26), dot: "attn", app: "No app yet", open: true, send: true },
  { store: working(26), isSending: true, dot: "attn", app: "No app yet", open: true, send: false },
  {
    store: { kind: "there" },
    isSending: true,
    dot: "good",
    app: "App up",
    open: true,
    send: false,
  },
] as {
  store: StoreState;
  wasSent?: boolean;
  isSending?: boolean;
  dot: string;
  app: string;
  open: boolean;
  send: boolean;
}[])("$store is told as $app", (given) => {
  // The defaults come first, so a row that writes wasSent: undefined keeps undefined over false;
  // the row where nobody knows of an earlier version depends on that. What is left in told is the
  // four expected answers.
  const { store, wasSent, isSending, ...told } = { wasSent: false, isSending: false, ...given };
  const stores = { dev: store, live: store };
  const facts = { place: "dev", stores, isSending, versions: undefined, now: NOW } as const;
  expect({
    dot: placeTopDot(store).tone,
    app: placeSiteDot(store, wasSent).label,
    open: placeButton("dev", store, ADDRESS).whyOff === null,
    send: sendAction(facts).whyOff === null,
  }).toEqual(told);
});

test("Live's button tells first what is the matter with Live, then with Dev", () => {
  const dev: StoreState = { kind: "there" };
  // The road from Dev is closed in each call here, so even a Live with nothing wrong still has a
  // reason to tell.
  const press = (store: StoreState, reason: NotFromDevReason = "dev-last-send-failed") => {
    const versions: Versions = {
      local: { subject: null, unsavedFiles: 0 },
      dev: null,
      live: null,
      liveSend: { ok: false, reason },
      history: [],
      sending: [],
    };
    const stores = { dev, live: store };
    return sendAction({ place: "live", stores, isSending: false, versions, now: NOW });
  };
  const label = "Send Dev's version to Live";
  expect(press({ kind: "there" })).toEqual({
    label,
    whyOff: expect.stringMatching(/^Dev's last send did not finish/),
  });
  // Two reasons hold here, that Live is not set up and that Dev's last send failed, and Live's own
  // wins.
  expect(press({ kind: "none" })).toEqual({ label, whyOff: "Live is not set up yet." });
  const hasIt = { label, whyOff: "Live already has what Dev has." };
  expect(press({ kind: "there" }, "live-has-it")).toEqual(hasIt);
});

/*
 * Checks which lines come out of statusLines, in what order and with which links, and when
 * statusPill lets them show. The notes pass through describeNotes first, so the two are tested
 * together.
 */
import { expect, test } from "vitest";
import { describeNotes } from "./describe-notes";
import { statusLines } from "./status-lines";
import { statusPill } from "./use-status-pill";

const notes = { version: 1, purpose: " Bread. ", localAddress: "http://localhost:3100" } as const;
const written = { notes, unreadable: false, localAddressAnswers: true, observedPort: null };
/**
 * Spread first in the tests below, so that each names only what it adds. An empty failure would
 * not be quiet: only undefined yields no line.
 */
const quiet = {
  beside: null,
  address: null,
  notes: null,
  scaffoldNote: null,
  failure: undefined,
  refusedPort: null,
  move: null,
};

// Port 3100 is both the refused one and the one in the notes, so "recorded" is absent from the
// keys and the refused line alone offers that address.
test("everything there is to read stands in its order, each address once", () => {
  const lines = statusLines({
    beside: "It stopped.",
    address: "http://localhost:3200",
    notes: describeNotes(written),
    scaffoldNote: "Korvel added a folder.",
    failure: " ",
    refusedPort: 3100,
    move: { port: null },
    movePort: () => {},
  });
  expect(lines.map(({ key }) => key)).toEqual([
    "beside",
    "address",
    "purpose",
    "scaffold",
    "failure",
    "refused",
    "moved",
  ]);
  expect(lines.find(({ key }) => key === "failure")?.words).toBe(
    "Korvel could not do that, and could not say why.",
  );
  const { links = [] } = lines.find(({ key }) => key === "refused") ?? {};
  // The second link has no name of its own, so its label is compared instead.
  expect(links.map(({ name, label }) => name ?? label)).toEqual([
    "Open http://localhost:3100",
    "Use a different port",
  ]);
});

// The recorded address gets a line only if it answers and is not the app's own: an observed port
// of 3100 matches the address in the notes and drops it.
test.each([
  { seen: written, keys: ["purpose", "recorded"] },
  { seen: { ...written, observedPort: 3100 }, keys: ["purpose"] },
  { seen: { ...written, localAddressAnswers: false }, keys: ["purpose"] },
  { seen: { ...written, notes: null, unreadable: true }, keys: ["notes"] },
  { seen: { ...written, notes: null }, keys: [] },
])("of the assistant's notes: $keys", ({ seen, keys }) => {
  const lines = statusLines({ ...quiet, notes: describeNotes(seen) });
  expect(lines.map(({ key }) => key)).toEqual(keys);
});

test("the lines show when one answers a press, unless the owner chose otherwise", () => {
  const told = statusLines({ ...quiet, beside: "It stopped." });
  const answered = statusLines({ ...quiet, move: { port: 3104 } });
  const isShowing = (lines: typeof told, choice: "folded" | "open" | null) =>
    statusPill(lines, choice).showing;
  // Without lines, even the choice "open" shows nothing.
  expect(statusPill([], "open")).toEqual({ canOpen: false, showing: false, say: null });
  expect([isShowing(told, null), isShowing(answered, null)]).toEqual([false, true]);
  expect([isShowing(told, "open"), isShowing(answered, "folded")]).toEqual([true, false]);
});

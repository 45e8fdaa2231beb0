import { beforeEach, expect, onTestFinished, test, vi } from "vitest";
import type { PatternReport } from "../../../shared/contract/pattern";
import { createPatternWatch } from "./pattern-watch";

const reportOf = (startCommand: string): PatternReport => ({
  stack: "node",
  data: "no-data",
  parts: [],
  follows: true,
  canRun: true,
  startCommand,
  migrateCommand: null,
});
const [old, young] = [reportOf("old"), reportOf("young")];

beforeEach(() => {
  vi.useFakeTimers();
  // Failures that the watch logs would otherwise clutter the test output.
  const log = vi.spyOn(console, "error").mockReturnValue();
  onTestFinished(() => {
    vi.useRealTimers();
    log.mockRestore();
  });
});

test("windows hear of another report, of the first failure and of its end", async () => {
  let outcome: PatternReport | null = old;
  const emit = vi.fn();
  const watch = createPatternWatch({
    async patternFor() {
      if (outcome) return outcome;
      throw new Error("git is gone");
    },
    emit,
  });
  // Sets what the next check would find, asks, and gives the number of emits from that one
  // question. A rejection is swallowed because only the emits count here.
  const told = async (ask: "check" | "fresh", next: PatternReport | null) => {
    outcome = next;
    emit.mockClear();
    await watch[ask]("shop").catch(() => {});
    return emit.mock.calls.length;
  };

  // A first check by `check` is not announced: the asker gets the report as the answer.
  expect(await told("check", old)).toBe(0);
  expect(await told("fresh", old)).toBe(0);
  expect(await told("fresh", young)).toBe(1);
  expect(await told("fresh", null)).toBe(1);
  expect(await told("fresh", null)).toBe(0);
  // The failure dropped the held report, so this does look again, but the failure is already
  // known.
  expect(await told("check", null)).toBe(0);
  // Even a plain `check` is announced when it ends a failure.
  expect(await told("check", young)).toBe(1);
  // No news, because the held report answers and `old` is never fetched; the next line shows it is
  // still `young`.
  expect(await told("check", old)).toBe(0);
  expect(await watch.check("shop")).toBe(young);
  expect(emit.mock.calls).toEqual([]);
});

test("a burst of changes leads to one check, once it is over, and quiet to none", async () => {
  const patternFor = vi.fn(async () => old);
  const emit = vi.fn();
  const { changed, check } = createPatternWatch({ patternFor, emit });
  // Each change comes 100 ms after the last and restarts the one-second wait, so the check falls
  // due 1000 ms after the tenth.
  for (let change = 0; change < 10; change++) {
    await vi.advanceTimersByTimeAsync(100);
    changed("shop");
  }
  await vi.advanceTimersByTimeAsync(999);
  expect(patternFor).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  expect(emit.mock.calls).toEqual([["shop"]]);

  await vi.advanceTimersByTimeAsync(60 * 60 * 1000);
  for (let question = 0; question < 100; question++) await check("shop");
  expect(patternFor).toHaveBeenCalledTimes(1);
});

test("of two checks the newer one counts, also when it ends first", async () => {
  const ends: ((report: PatternReport) => void)[] = [];
  const emit = vi.fn();
  const watch = createPatternWatch({
    patternFor: () => new Promise((end) => ends.push(end)),
    emit,
  });
  watch.changed("shop");
  // The first call starts a check, `fresh` starts a second and cancels the pending timer, and the
  // third call joins the second.
  const answers = [watch.check("shop"), watch.fresh("shop"), watch.check("shop")];
  ends[1]?.(young);
  expect(await answers[1]).toBe(young);
  // The older check ends last, so its result is dropped and its caller gets `young` too.
  ends[0]?.(old);
  expect(await Promise.all(answers)).toEqual([young, young, young]);
  expect(await watch.check("shop")).toBe(young);
  await vi.runAllTimersAsync();
  expect([ends.length, emit.mock.calls.length]).toEqual([2, 1]);
});

test("a Python that has come is found without a change in the folder", async () => {
  const runtime = { id: "runtime", says: "", fix: "" } as const;
  const python = (ok: boolean): PatternReport => ({
    ...old,
    stack: "python",
    parts: [{ ...runtime, ok }],
  });
  let has = false;
  const emit = vi.fn();
  const { check } = createPatternWatch({ patternFor: async () => python(has), emit });
  expect(await check("shop")).toEqual(python(false));
  has = true;
  // A held report whose runtime part fails for Python is not reused, so this `check` looks again
  // and announces the difference.
  expect(await check("shop")).toEqual(python(true));
  expect(emit.mock.calls).toEqual([["shop"]]);
});

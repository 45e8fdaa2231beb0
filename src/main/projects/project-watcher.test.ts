import { mkdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { until } from "../../../test/until";
import { createProjectWatcher } from "./project-watcher";
import { watchProjectFolder } from "./watch-project-folder";

// The fake clock has to be there before a watcher is made, as both the timers and the times in
// `notices` follow it.
beforeEach(() => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
});

/** Stands in for the system's watch, whose events don't follow the clock of a test. */
function createWatcher() {
  const started = vi.fn();
  const closed = vi.fn();
  const unwatchable = vi.fn();
  const notices: string[] = [];
  // Notices carry the milliseconds since this moment, so "1 at 500" means project 1, half a second
  // after the watcher was made.
  const begin = Date.now();
  const folders = new Map<string, { change: () => void; die: (error: unknown) => void }>();

  const watcher = createProjectWatcher({
    watchImpl(folder, change, die) {
      started(folder);
      // Two ways to fail at the start: this folder throws, the next one reports its end before the
      // caller has received the watch to close.
      if (folder === "/missing") throw new Error("ENOENT");
      if (folder === "/dies-at-once") die(new Error("ENOSPC"));
      folders.set(folder, { change, die });
      return { close: () => closed(folder) };
    },
    emit: (projectId) => notices.push(`${projectId} at ${Date.now() - begin}`),
    unwatchable,
  });
  const of = (folder: string) => {
    const found = folders.get(folder);
    if (!found) throw new Error(`${folder} was never watched`);
    return found;
  };
  return { ...watcher, of, notices, started, closed, unwatchable };
}

// A notice comes 500 ms after the last change, but at most 2000 ms after the first one untold.
// With 17 changes every 300 ms, the first at 0 leads to 2000, the one at 2100 to 4100, and the
// last at 4800 to 5300. At 700 ms apart each change gets its own.
test.each([
  { changes: 1, everyMs: 100, notices: ["1 at 500"] },
  { changes: 10, everyMs: 100, notices: ["1 at 1400"] },
  { changes: 17, everyMs: 300, notices: ["1 at 2000", "1 at 4100", "1 at 5300"] },
  { changes: 3, everyMs: 700, notices: ["1 at 500", "1 at 1200", "1 at 1900"] },
])("$changes changes every $everyMs ms: $notices", ({ changes, everyMs, notices }) => {
  const watcher = createWatcher();
  watcher.watch("1", "/a");
  for (let change = 0; change < changes; change++) {
    watcher.of("/a").change();
    vi.advanceTimersByTime(everyMs);
  }
  vi.advanceTimersByTime(10_000);
  expect(watcher.notices).toEqual(notices);
});

test("a project that left the screen tells nothing more", () => {
  const watcher = createWatcher();
  watcher.watch("1", "/a");
  watcher.of("/a").change();
  watcher.watch("2", "/b");
  // The system can still deliver events of a watch that was closed. They must neither tell of
  // project 2 nor end its watch.
  watcher.of("/a").change();
  watcher.of("/a").die(new Error("gone"));
  vi.advanceTimersByTime(10_000);
  expect(watcher.notices).toEqual([]);
  expect(watcher.closed.mock.calls).toEqual([["/a"]]);
  expect(watcher.unwatchable).not.toHaveBeenCalled();

  watcher.of("/b").change();
  watcher.stop();
  vi.advanceTimersByTime(10_000);
  expect(watcher.notices).toEqual([]);
});

test("the same project goes on as it was, unless its folder moved", () => {
  const watcher = createWatcher();
  watcher.watch("1", "/a");
  watcher.of("/a").change();
  // Asking for the same project and folder again must not restart the wait: the notice still comes
  // at 500.
  watcher.watch("1", "/a");
  vi.advanceTimersByTime(500);
  expect(watcher.notices).toEqual(["1 at 500"]);

  watcher.watch("1", "/moved");
  expect(watcher.started.mock.calls).toEqual([["/a"], ["/moved"]]);
  expect(watcher.closed.mock.calls).toEqual([["/a"]]);
});

test("a folder that cannot be watched is reported once and tried again when asked", () => {
  const watcher = createWatcher();
  // All four are the same project, so just the first failure is reported, though each folder is
  // really tried.
  for (const folder of ["/missing", "/missing", "/dies-at-once", "/a"]) watcher.watch("1", folder);
  watcher.of("/a").change();
  watcher.of("/a").die(new Error("gone"));
  vi.advanceTimersByTime(10_000);
  expect(watcher.started).toHaveBeenCalledTimes(4);
  // The watch of "/dies-at-once" arrives after its failure and is closed then; that of "/a" is
  // closed when it dies, which also drops its waiting notice.
  expect(watcher.closed.mock.calls).toEqual([["/dies-at-once"], ["/a"]]);
  expect(watcher.unwatchable.mock.calls).toEqual([["1", new Error("ENOENT")]]);
  expect(watcher.notices).toEqual([]);
});

test("many saves in a real folder become one notice", async () => {
  // Events of a real folder don't follow the fake clock.
  vi.useRealTimers();
  const folder = temporaryFolder();
  mkdirSync(join(folder, "src"));
  const emit = vi.fn();
  const watcher = createProjectWatcher({
    watchImpl: watchProjectFolder,
    emit,
    // Without this a folder that can't be watched would show up merely as a notice that doesn't
    // come.
    unwatchable: (_, error) => expect.fail(String(error)),
  });
  onTestFinished(watcher.stop);
  watcher.watch("1", folder);
  for (let file = 0; file < 200; file++) writeFileSync(join(folder, "src", `${file}.ts`), "");
  await until(() => expect(emit).toHaveBeenCalled());
  expect(emit.mock.calls).toEqual([["1"]]);
});

/*
 * Keeps versions in real git repositories and reads the result back from git's own log. Time is
 * moved by hand to test the gap between two keeps, and console.error is watched, as a failed keep
 * shows nowhere else. The last table checks the clock in the title.
 */
import { join } from "node:path";
import { expect, onTestFinished, test, vi } from "vitest";
import { git } from "../../../test/git-repository";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createKeeper, projectWith, write } from "../../../test/versions";
import { createKnownProjects } from "../projects/known-projects";
import { createProjectStore } from "../projects/project-store";
import { checkpointLabel, createAutomaticKeep } from "./automatic-keep";

async function setUp(folder: string) {
  // Just performance is faked, since the gap is measured with it. Real timers and dates go on,
  // which the git processes and the title use.
  vi.useFakeTimers({ toFake: ["performance"] });
  onTestFinished(() => void vi.useRealTimers());
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  const projectStore = createProjectStore({ filePath: join(temporaryFolder(), "projects.json") });
  const { id } = await projectStore.create({ name: "Shop", localPath: folder });
  const { checkpoints } = createKeeper();
  const keep = createAutomaticKeep({
    knownProjects: createKnownProjects(projectStore),
    checkpoints,
    historyStarted: async () => {},
  });
  return { id, keep, log };
}

test("what is unsaved is kept at a request, once in a while", async () => {
  const folder = projectWith({ "a.txt": "1" });
  const { id, keep, log } = await setUp(folder);
  const countAfter = async (seconds: number, text: string) => {
    vi.advanceTimersByTime(seconds * 1000);
    write(folder, { "a.txt": text });
    // The second call finds the first still running and returns, so one round makes one version at
    // most. The unknown id must pass without a log line.
    await Promise.all([keep(id), keep(id), keep("gone")]);
    return Number(git(folder, "rev-list", "--count", "HEAD"));
  };
  // Ten seconds after the first keep is within the gap of 15, sixteen is past it. Twenty seconds
  // later nothing is unsaved, and such a round does not start a new gap, so the "3" written
  // straight afterwards is kept at once.
  expect(await countAfter(0, "1")).toBe(1);
  expect(await countAfter(10, "2")).toBe(1);
  expect(await countAfter(6, "2")).toBe(2);
  expect(await countAfter(20, "2")).toBe(2);
  expect(await countAfter(0, "3")).toBe(3);
  expect(git(folder, "log", "-1", "--format=%B")).toMatch(
    /^Unsaved work before what you asked at \d+:\d\d [ap]m\n\nSaved-by: korvel$/,
  );
  expect(log).not.toHaveBeenCalled();
});

test("what cannot be kept is logged once, and a merge not at all", async () => {
  const folder = projectWith({ "a.txt": "1" });
  const { id, keep, log } = await setUp(folder);
  git(folder, "add", ".");
  git(folder, "commit", "--message", "By hand");
  // Writing MERGE_HEAD by hand is enough to make the repository look like one in the middle of a
  // merge.
  write(folder, { "a.txt": "2", ".git/MERGE_HEAD": git(folder, "rev-parse", "HEAD") });
  await keep(id);
  expect(log).not.toHaveBeenCalled();

  git(folder, "merge", "--abort");
  // Without a branch the keeping fails, which, unlike a merge, is worth a log line.
  git(folder, "switch", "--detach");
  write(folder, { "a.txt": "3" });
  // The string has two characters, so this asks twice, and the second failure stays silent.
  for (const _ of "12") await keep(id);
  expect(log).toHaveBeenCalledOnce();
});

// Midnight and noon both give 0 for hours % 12, which has to be shown as 12.
test.each([
  { hours: 0, minutes: 5, clock: "12:05 am" },
  { hours: 9, minutes: 7, clock: "9:07 am" },
  { hours: 12, minutes: 0, clock: "12:00 pm" },
  { hours: 23, minutes: 59, clock: "11:59 pm" },
])("its title says $clock", ({ hours, minutes, clock }) => {
  const title = checkpointLabel(new Date(2026, 8, 25, hours, minutes));
  expect(title).toBe(`Unsaved work before what you asked at ${clock}`);
});

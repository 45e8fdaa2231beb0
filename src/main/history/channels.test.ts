/*
 * Drives the history area through its channels, as the window and the assistant would, on real
 * folders and a real git. The set-up puts one folder on the list of projects, registers the
 * channels and returns ways to ask them or to run an assistant's command. Several tests leave a
 * promise waiting on purpose, to see how a second call behaves while the first is still at work.
 * Others follow the owner's steps from one answer to the next, so their order within a test
 * counts.
 */
import { rmSync } from "node:fs";
import { join, relative, sep } from "node:path";
import { setImmediate } from "node:timers/promises";
import { expect, test } from "vitest";
import type { AssistantCommand } from "../../../shared/contract/assistant";
import { checkpointsStatusSchema } from "../../../shared/contract/checkpoints";
import { keptPointSchema } from "../../../shared/contract/history";
import { t } from "../../../shared/texts/lookup";
import { standInWindow } from "../../../test/stand-in-window";
import { temporaryFolder } from "../../../test/temporary-folder";
import { filesIn, projectWith, write } from "../../../test/versions";
import { createAssistantRequests } from "../assistant/assistant-requests";
import { createRegistry } from "../ipc/registry";
import { createKnownProjects } from "../projects/known-projects";
import { createProjectStore } from "../projects/project-store";
import { createHistoryArea } from "./area";

async function setUp(folder: string) {
  const userData = temporaryFolder();
  const projectStore = createProjectStore({ filePath: join(userData, "projects.json") });
  const { id: projectId } = await projectStore.create({ name: "Shop", localPath: folder });
  // One list takes both the window's events and the notices about projects, so their order can be
  // checked too.
  const heard: unknown[] = [];
  const { window } = standInWindow((...event) => heard.push(event));
  const area = createHistoryArea({
    folders: { userData, home: temporaryFolder(), resources: "" },
    knownProjects: createKnownProjects(projectStore),
    assistantRequests: createAssistantRequests(),
    windows: { all: () => [window] },
    projectChanged: (changed) => heard.push(["project", changed]),
  });
  const registry = createRegistry();
  area.channels?.(registry);
  // `input` is spread last, so a test can put another projectId in place of the listed one.
  const ask = (channel: string, input = {}) => registry.dispatch(channel, { projectId, ...input });
  const run = (command: AssistantCommand, ...args: string[]) =>
    area.commands?.(command, args, async () => "", projectId);
  return { ...area, projectId, registry, ask, run, heard };
}

test("who asks what a new folder keeps waits until it has a history", async () => {
  const folder = temporaryFolder();
  const { ask, git } = await setUp(folder);
  // Without a history git refuses, which shows that the later answer comes from having waited.
  await expect(git.trackedFiles(folder)).rejects.toThrow("not a git repository");
  // Not awaited, so that the next question arrives while the history is still being made.
  const started = ask("history:start");
  expect(await git.trackedFiles(folder)).toEqual([]);
  expect(await started).toEqual({ state: "started" });
});

test("a request in a folder that is getting its history keeps the app as it was, without its packages", async () => {
  const folder = temporaryFolder();
  write(folder, { "page.html": "1", "node_modules/express/index.js": "1" });
  const { ask, projectId, keepBeforeRequest } = await setUp(folder);
  const started = ask("history:start");
  // Gives the start a turn of the event loop, so that the request comes in the middle of it.
  await setImmediate();
  await keepBeforeRequest(projectId);
  // The packages are missing from the version, and a ".gitignore" that the test never wrote is in
  // it.
  expect(Object.keys(filesIn(folder))).toEqual([".gitignore", "page.html"]);
  await started;
});

test("where an assistant has deleted the history, the next request is kept in a new one", async () => {
  const folder = projectWith({ "a.txt": "1" });
  const { ask, projectId, keepBeforeRequest } = await setUp(folder);
  await ask("history:start");
  await ask("history:keep", { name: "First", description: "" });
  // The history was started and used before this, so having started it once must not count as
  // still having it.
  rmSync(join(folder, ".git"), { recursive: true });
  await keepBeforeRequest(projectId);
  expect(Object.keys(filesIn(folder))).toEqual([".gitignore", "a.txt"]);
});

test("a version that is being made when Korvel quits is finished", async () => {
  const folder = projectWith({ "a.txt": "1" });
  const { checkpoints, quit } = await setUp(folder);
  const kept = checkpoints.keep(folder, "Menu");
  await quit?.();
  // Read before `kept` is awaited: the version is there only if quitting has waited for it.
  expect(filesIn(folder)).toEqual({ "a.txt": "1" });
  await kept;
});

test("only the folders of listed projects are looked into, however they are written", async () => {
  const [folder, other] = [projectWith({}), projectWith({})];
  const { registry } = await setUp(folder);
  // The same folder as it is, with a separator at its end, and relative to where the process runs.
  for (const path of [folder, folder + sep, relative(".", folder)]) {
    expect(await registry.dispatch("git:status", { path })).toMatchObject({ branch: "main" });
    expect(await registry.dispatch("git:log", { path, limit: 100 })).toEqual([]);
  }
  for (const channel of ["git:status", "git:log"]) {
    // A project that is not listed, a folder inside the listed one and the folder around it are
    // all refused: lying near a listed project is not enough.
    for (const path of [other, join(folder, ".git"), join(folder, "..")]) {
      const call = registry.dispatch(channel, { path, limit: 1 });
      await expect(call).rejects.toThrow(t("main.ipc.notAProject"));
    }
  }
});

test("the owner's way from a folder without history to an earlier version and on", async () => {
  const folder = temporaryFolder();
  const { ask } = await setUp(folder);
  expect(await ask("history:start")).toEqual({ state: "started" });
  write(folder, { "a.txt": "1" });
  const kept = await ask("history:keep", { name: "Menu", description: "With prices" });
  const { sha } = keptPointSchema.parse(kept);
  // This change is never kept by hand, so going back has to save it as a version of its own first.
  write(folder, { "a.txt": "2" });
  expect(await ask("history:changedNow")).toEqual([{ name: "a.txt", how: "changed" }]);
  const files = [{ name: "a.txt", plus: 1, minus: 1 }];
  expect(await ask("history:changes", { of: { kind: "unsaved" } })).toMatchObject({ files });

  // Going back adds to the line and takes nothing away. Newest first, there is the return, then
  // the rescued work, then "Menu".
  expect(await ask("history:goBack", { sha })).toMatchObject({ safeCopy: "main" });
  expect(await ask("history:line")).toMatchObject({
    current: "main",
    versions: [
      { title: "Go back to “Menu”", savedBy: "owner" },
      { title: "Unsaved work before going back", savedBy: "korvel" },
      { title: "Menu", description: "With prices", savedBy: "owner" },
    ],
  });

  // Starting a copy also moves the work into it, which is why the next answer says it came from
  // "try".
  await ask("history:startSafeCopy", { name: "try" });
  expect(await ask("history:workInCopy", { name: "main" })).toEqual({
    current: "main",
    from: "try",
  });
  expect(await ask("history:safeCopies")).toMatchObject({ copies: { length: 2 } });
  // The work is in "main" again, so there is nothing left to rename.
  await expect(ask("history:renameToMain")).rejects.toThrow(t("main.checkpoints.nothingToRename"));
});

test("saves are made, restored and kept, and no other id is taken for one", async () => {
  const folder = projectWith({ "a.txt": "1" });
  const { ask } = await setUp(folder);
  // No label is given, and the save gets the standard one.
  expect(await ask("checkpoints:create")).toMatchObject({ label: "Checkpoint" });
  const { latest } = checkpointsStatusSchema.parse(await ask("checkpoints:status"));
  const id = latest?.id;
  write(folder, { "a.txt": "2" });
  const changed = { changed: ["a.txt"], removed: [] };
  expect(await ask("checkpoints:previewRestore", { id })).toEqual(changed);
  expect(await ask("checkpoints:restore", { id })).toMatchObject(changed);
  // Restoring made a save of the folder first, and that one now stands before the save it went
  // back to.
  expect(await ask("checkpoints:list")).toMatchObject([{ label: "Before going back" }, latest]);
  expect(await ask("history:keepSave", { id, name: "Kept" })).toMatchObject({ safeCopy: "main" });

  for (const channel of ["checkpoints:previewRestore", "checkpoints:restore", "history:keepSave"]) {
    // Both the project and the id are wrong here. The answer must be about the id, which is looked
    // at first.
    const call = ask(channel, { projectId: "gone", id: "HEAD", name: "" });
    await expect(call).rejects.toThrow(t("main.ipc.noSuchCheckpoint"));
  }
  await expect(ask("history:line", { projectId: "gone" })).rejects.toThrow(t("main.noSuchProject"));
});

test("what the assistant adds is told to the window, and what it only reads is not", async () => {
  const folder = projectWith({ "a.txt": "1" });
  const { projectId, run, heard } = await setUp(folder);
  const told = [
    ["history:changed", { projectId }],
    ["project", projectId],
  ];
  expect(await run("changed")).toEqual({ ok: true, output: "new a.txt" });
  expect(heard).toEqual([]);
  await run("keep", "Menu");
  // One version kept gives two notices: the window hears of the history, and then the project is
  // reported as changed.
  expect(heard).toEqual(told);
  expect(await run("keep", "Menu")).toMatchObject({ ok: false });
  // The second "keep" found nothing new and was refused, so nobody is told again.
  expect(heard).toEqual(told);
});

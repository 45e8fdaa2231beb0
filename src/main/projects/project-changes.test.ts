import { writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, onTestFinished, test } from "vitest";
import { standInWindow } from "../../../test/stand-in-window";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createProjectChanges } from "./project-changes";

test("the core hears of a change before the window, and only the newest window hears", async () => {
  const folder = temporaryFolder();
  const { projectWatcher, onProjectChanged, attachProjectWatcher } = createProjectChanges();
  onTestFinished(projectWatcher.stop);

  const heard: unknown[] = [];
  const first = standInWindow((...pushed) => heard.push(["first", ...pushed]));
  const second = standInWindow((...pushed) => heard.push(["second", ...pushed]));
  onProjectChanged((projectId) => heard.push(["core", projectId]));

  async function change() {
    // Listens before it writes, so the notice can't be missed. The window is pushed to in the same
    // synchronous call, so its entry is in the list too once the await goes on.
    const noticed = new Promise((resolve) => onProjectChanged(resolve));
    writeFileSync(join(folder, "notes.md"), "");
    await noticed;
  }

  attachProjectWatcher(first.window);
  projectWatcher.watch("1", folder);
  await change();
  expect(heard).toEqual([
    ["core", "1"],
    ["first", "project:changed", { projectId: "1" }],
  ]);

  heard.length = 0;
  attachProjectWatcher(second.window);
  // The older window is no longer the target, so its closing must not stop the watch; otherwise
  // the next change would wait forever.
  first.close();
  await change();
  expect(heard).toEqual([
    ["core", "1"],
    ["second", "project:changed", { projectId: "1" }],
  ]);

  heard.length = 0;
  writeFileSync(join(folder, "notes.md"), "");
  // Closing the target stops the watcher and drops what the write above led to, so project 1 is
  // not heard again.
  second.close();
  projectWatcher.watch("2", folder);
  await change();
  expect(heard).toEqual([["core", "2"]]);
});

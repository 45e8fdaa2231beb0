/*
 * Checks that a project's folder is equipped again after its .korvel folder was deleted, but not
 * before it was equipped for the first time. It uses real stores and folders; only git is
 * replaced.
 */
import { existsSync, rmSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { scaffoldEnsureChannel } from "../../../shared/contract/kit";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createRegistry } from "../ipc/registry";
import { createProjectPorts } from "../ports/project-ports";
import { createKnownProjects } from "../projects/known-projects";
import { createProjectStore } from "../projects/project-store";
import { createScaffoldArea } from "./area";

test("an assistant that has cleaned the folder gets back what it works with", async () => {
  const folder = temporaryFolder();
  const projectStore = createProjectStore({ filePath: join(temporaryFolder(), "projects.json") });
  const { id } = await projectStore.create({ name: "Shop", localPath: folder });
  const area = createScaffoldArea({
    knownProjects: createKnownProjects(projectStore),
    ports: createProjectPorts(projectStore),
    git: { storesCrlf: async () => false },
  });
  const registry = createRegistry();
  // Registers the channel through which the test equips the project, as dispatch needs it.
  area.channels?.(registry);
  const command = join(folder, ".korvel/bin/korvel");

  // The window tells what Korvel has added when a project is first opened.
  await area.whenEquipped(id);
  // Nothing has been equipped in this run yet, so the wait ends without writing.
  expect(existsSync(command)).toBe(false);
  await registry.dispatch(scaffoldEnsureChannel.name, { projectId: id });
  rmSync(join(folder, ".korvel"), { recursive: true });
  // The folder is remembered as equipped and its command file is gone, which together bring
  // everything back.
  await area.whenEquipped(id);
  expect(existsSync(command)).toBe(true);
});

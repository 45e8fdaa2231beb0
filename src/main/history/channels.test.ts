import { join, relative, sep } from "node:path";
import { expect, test } from "vitest";
import { t } from "../../../shared/texts/lookup";
import { git } from "../../../test/git-repository";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createRegistry } from "../ipc/registry";
import { createKnownProjects } from "../projects/known-projects";
import { createProjectStore } from "../projects/project-store";
import { registerHistory } from "./channels";
import { execGit } from "./exec-git";
import { createGit } from "./git";
import { createGitSafety } from "./git-safety";

test("only the folders of listed projects are looked into, however they are written", async () => {
  const [folder, other, userData] = [temporaryFolder(), temporaryFolder(), temporaryFolder()];
  git(folder, "init");
  git(other, "init");
  const projectStore = createProjectStore({ filePath: join(userData, "projects.json") });
  await projectStore.create({ name: "Shop", localPath: folder });

  const safety = createGitSafety({ execFileImpl: execGit, safeDir: join(userData, "git-safety") });
  const reader = createGit({ execFileImpl: execGit, safety });
  const registry = createRegistry();
  const knownProjects = createKnownProjects(projectStore);
  registerHistory(registry, { knownProjects, git: reader });

  for (const path of [folder, folder + sep, relative(".", folder)]) {
    expect(await registry.dispatch("git:status", { path })).toMatchObject({ branch: "main" });
    expect(await registry.dispatch("git:log", { path, limit: 100 })).toEqual([]);
  }
  for (const channel of ["git:status", "git:log"]) {
    for (const path of [other, join(folder, ".git"), join(folder, "..")]) {
      const call = registry.dispatch(channel, { path, limit: 1 });
      await expect(call).rejects.toThrow(t("main.ipc.notAProject"));
    }
  }
});

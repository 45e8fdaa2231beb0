import { join, relative, sep } from "node:path";
import { expect, test } from "vitest";
import { t } from "../../../shared/texts/lookup";
import { git } from "../../../test/git-repository";
import { temporaryFolder } from "../../../test/temporary-folder";
import { execGit } from "../history/exec-git";
import { createGit } from "../history/git";
import { createGitSafety } from "../history/git-safety";
import { createKnownProjects } from "../projects/known-projects";
import { createProjectStore } from "../projects/project-store";
import { createEnvDetector } from "../run/environment-check";
import { registerFolders } from "./folders";
import { createRegistry } from "./registry";

test("only the folders of listed projects are looked into, however they are written", async () => {
  const [folder, other, userData] = [temporaryFolder(), temporaryFolder(), temporaryFolder()];
  git(folder, "init");
  git(other, "init");
  const projectStore = createProjectStore({ filePath: join(userData, "projects.json") });
  await projectStore.create({ name: "Shop", localPath: folder });

  const safety = createGitSafety({ execFileImpl: execGit, safeDir: join(userData, "git-safety") });
  const reader = createGit({ execFileImpl: execGit, safety });
  const userPath = async () => ({ value: "", trusted: true });
  const registry = createRegistry();
  registerFolders(registry, {
    knownProjects: createKnownProjects(projectStore),
    git: reader,
    envDetector: createEnvDetector({ git: reader, userPath }),
  });

  for (const path of [folder, folder + sep, relative(".", folder)]) {
    expect(await registry.dispatch("git:status", { path })).toMatchObject({ branch: "main" });
    expect(await registry.dispatch("git:log", { path, limit: 100 })).toEqual([]);
    expect(await registry.dispatch("env:check", { path })).toMatchObject({
      git: { state: "repo" },
    });
  }
  for (const channel of ["git:status", "git:log", "env:check"]) {
    for (const path of [other, join(folder, ".git"), join(folder, "..")]) {
      const call = registry.dispatch(channel, { path, limit: 1 });
      await expect(call).rejects.toThrow(t("main.ipc.notAProject"));
    }
  }
});

import { mkdirSync, readFileSync, rmSync, symlinkSync, writeFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { expect, test } from "vitest";
import { t } from "../../../shared/texts/lookup";
import { git } from "../../../test/git-repository";
import { startTeam } from "../../../test/github/team";
import { createKeeper, filesIn, projectWith, write } from "../../../test/versions";

const BEFORE = {
  file: (place: string) => writeFileSync(place, "then"),
  link: (place: string) => symlinkSync("a.txt", place),
  files(place: string) {
    mkdirSync(place);
    writeFileSync(join(place, "then.js"), "then");
  },
};

test.each([
  { was: "file", at: "lib", inside: "lib" },
  { was: "files", at: "lib", inside: "lib" },
  { was: "file", at: "web", inside: "web/app" },
  { was: "link", at: "web/app", inside: "web/app" },
] as const)(
  "where $at was a $was, the repository $inside stays, whichever way the files come",
  async ({ was, at, inside }) => {
    const { folder, github, teamGit, operations, projectId, checkpoints } = await startTeam();
    mkdirSync(dirname(join(folder, at)), { recursive: true });
    BEFORE[was](join(folder, at));
    const { sha } = await checkpoints.keep(folder, "Then");
    const { id } = await checkpoints.create(folder, "Then");
    git(folder, "branch", "then");
    rmSync(join(folder, at), { recursive: true });
    await checkpoints.keep(folder, "Without");

    write(folder, { [`${inside}/saved.js`]: "1" });
    git(join(folder, inside), "init");
    git(join(folder, inside), "add", ".");
    git(join(folder, inside), "commit", "-m", "Begin");
    write(folder, { [`${inside}/unsaved.js`]: "mine" });
    await checkpoints.keep(folder, "Now");
    await teamGit.push(folder, "main");
    github.git.addVersion("ana/shop", (work) => {
      git(work, "rm", "--quiet", "-r", "--cached", at);
      rmSync(join(work, at), { recursive: true });
      mkdirSync(dirname(join(work, at)), { recursive: true });
      BEFORE[was](join(work, at));
    });
    await teamGit.fetchOrigin(folder);

    const refusal = t("main.keeping.repositoryInTheWay", { names: inside });
    await expect(checkpoints.goBackTo(folder, sha, "owner")).rejects.toThrow(refusal);
    await expect(checkpoints.restore(folder, id)).rejects.toThrow(refusal);
    await expect(checkpoints.workInCopy(folder, "then")).rejects.toThrow(refusal);
    await expect(teamGit.switchTo(folder, "then")).rejects.toThrow(refusal);
    await expect(teamGit.fastForward(folder, "origin/main")).rejects.toThrow(refusal);
    expect(await operations.syncProject(projectId, false)).toMatchObject({
      kind: "failed",
      why: refusal,
    });
    expect(readFileSync(join(folder, inside, "unsaved.js"), "utf8")).toBe("mine");
    expect(git(join(folder, inside), "log", "--format=%s")).toBe("Begin");
    // Nothing of it is left half done.
    expect(await checkpoints.changedNow(folder)).toEqual([]);
    expect(git(folder, "status", "--porcelain", "--ignore-submodules=dirty")).toBe("");
  },
);

test.each(["web", "web/app.js"])("%s stays where a repository was until now", async (mine) => {
  const folder = projectWith({ web: "then" });
  const { checkpoints } = createKeeper();
  await checkpoints.keep(folder, "Then");
  git(folder, "branch", "then");
  rmSync(join(folder, "web"));
  await checkpoints.keep(folder, "Without");
  write(folder, { "web/saved.js": "1" });
  git(join(folder, "web"), "init");
  git(join(folder, "web"), "add", ".");
  git(join(folder, "web"), "commit", "-m", "Begin");
  await checkpoints.keep(folder, "Now");
  rmSync(join(folder, "web"), { recursive: true });
  write(folder, { [mine]: "mine" });

  const refusal = t("main.keeping.changedInTheWay", { files: "web" });
  await expect(checkpoints.workInCopy(folder, "then")).rejects.toThrow(refusal);
  expect(readFileSync(join(folder, mine), "utf8")).toBe("mine");
  await checkpoints.keep(folder, "Mine");
  await checkpoints.workInCopy(folder, "then");
  expect(filesIn(folder, "main")).toEqual({ [mine]: "mine" });
});

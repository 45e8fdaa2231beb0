/*
 * Runs `createOpenFromGithub` against a test team from `startTeam`, with real folders and a real
 * project store in temporary places. `startOwner` builds a fresh setup for each test and hands
 * back the parts to steer: the account's token, the git side of GitHub, and the empty parent
 * folder. After opening, the tests look at three things together: what is on disk, what the
 * project store lists, and which project ids were announced. Failures are checked as strictly as
 * successes, because a refused copy must leave neither a folder nor a project.
 */
import {
  existsSync,
  lstatSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  symlinkSync,
  writeFileSync,
} from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { t } from "../../../shared/texts/lookup";
import { git } from "../../../test/git-repository";
import { startTeam } from "../../../test/github/team";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createProjectStore } from "../projects/project-store";
import { createGithubAddresses } from "./github-address";
import { createOpenFromGithub } from "./open-from-github";

async function startOwner(files?: Record<string, string>) {
  const team = await startTeam(files);
  const { github, teamGit, account, client } = team;
  const projectStore = createProjectStore({ filePath: join(temporaryFolder(), "projects.json") });
  const heard: string[] = [];
  const openFromGithub = createOpenFromGithub({
    addresses: createGithubAddresses(github.host),
    // Read anew on each call, so a test can change `account.token` after the setup and the next
    // opening sees the new value.
    token: async () => account.token,
    teamGit,
    github: client,
    projectStore,
    // Both callbacks write into one list, so a finished opening shows up as the same project id
    // twice.
    teamChanged: (projectId) => heard.push(projectId),
    historyChanged: (projectId) => heard.push(projectId),
  });
  const parent = temporaryFolder();
  return { ...team, openFromGithub, projectStore, parent, heard };
}
const shop = { owner: "ana", name: "shop" };

test("an app from GitHub becomes a project, and nothing that it asks is carried out", async () => {
  const { openFromGithub, projectStore, parent, github, address, heard } = await startOwner({
    "index.html": "<h1>Shop</h1>",
    ".korvel/ask/x.json": '{"command":"save"}',
    ".korvel/app-notes.json": "{}",
  });
  const project = await openFromGithub.open({ ...shop, parent });
  const localPath = join(parent, "shop");
  expect(project).toMatchObject({ name: "shop", localPath, githubRepo: shop });
  expect(await projectStore.list()).toEqual([project]);
  expect(heard).toEqual([project.id, project.id]);

  // The copy's own working folder is a hidden neighbour of the target, so a listing of the parent
  // would show it if it had stayed.
  expect(readdirSync(parent)).toEqual(["shop"]);
  expect(readFileSync(join(localPath, "index.html"), "utf8")).toBe("<h1>Shop</h1>");
  // The repository brought a waiting request in `.korvel/ask`. That folder must be gone from the
  // copy, while the notes next to it stay.
  expect(readdirSync(join(localPath, ".korvel"))).toEqual(["app-notes.json"]);
  expect(git(localPath, "remote", "--verbose")).toContain(`origin\t${address} (fetch)`);
  expect(git(localPath, "config", "user.email")).toBe("583231+ana@users.noreply.github.com");
  expect(git(localPath, "config", "user.name")).toBe("ana");
  expect(github.git.shown).not.toContain(undefined);
});

test("a folder of requests that leads out of the copy is left alone", async () => {
  const outside = temporaryFolder();
  mkdirSync(join(outside, "ask"));
  writeFileSync(join(outside, "ask", "mine"), "1");
  const { openFromGithub, parent, github } = await startOwner();
  // Commits `.korvel` as a link to a folder outside the copy. Clearing `.korvel/ask` by following
  // that link would delete the file `mine`, which belongs to somebody else.
  github.git.addVersion("ana/shop", (work) => symlinkSync(outside, join(work, ".korvel")));
  const { localPath } = await openFromGithub.open({ ...shop, parent });
  expect(lstatSync(join(localPath, ".korvel")).isSymbolicLink()).toBe(true);
  expect(existsSync(join(outside, "ask", "mine"))).toBe(true);
});

test("what cannot be copied is told in one sentence, and leaves nothing behind", async () => {
  const { openFromGithub, projectStore, parent, github, account } = await startOwner();
  // Turns each outcome into a plain string. An opening that wrongly succeeds gives "opened" and
  // fails the comparison; a failure gives its hint where it has one, otherwise its message.
  const refusal = (asked: object) =>
    openFromGithub.open({ ...shop, parent, ...asked }).then(
      () => "opened",
      (failure) => failure.hint ?? failure.message,
    );
  for (const name of ["..", "a/b", "", "a b"]) {
    expect(await refusal({ name })).toBe(t("main.team.notAGithubName"));
  }
  expect(await refusal({ parent: "apps" })).toBe(t("main.team.chooseFolder"));
  expect(await refusal({ name: "other" })).toBe(t("main.team.noAccess"));
  // From here on the token differs: first one that GitHub does not accept, then none at all, which
  // is refused before git is asked.
  account.token = "ghp_old";
  expect(await refusal({})).toBe(t("main.team.auth"));
  account.token = null;
  expect(await refusal({})).toBe(t("main.team.connectGithubFirst"));
  expect(readdirSync(parent)).toEqual([]);
  // Of the eight attempts, the four bad names, the relative folder and the missing token are
  // refused before the clone. Just the repository `other` and the old token get as far as git,
  // which makes two.
  expect(github.git.shown).toHaveLength(2);
  expect(await projectStore.list()).toEqual([]);
});

test("a copy never touches what is there, and what another project holds stays its own", async () => {
  const { openFromGithub, projectStore, parent } = await startOwner();
  const folder = join(parent, "shop");
  // Only the store knows this path; no folder exists there. The clone therefore succeeds,
  // `projectStore.create` then refuses the path, and the fresh copy has to be removed again.
  const gone = await projectStore.create({ name: "Old shop", localPath: folder });
  const open = () => openFromGithub.open({ ...shop, parent });
  const inUse = t("main.store.folderInUse", { folder, name: "Old shop" });
  await expect(open()).rejects.toThrow(inUse);
  expect(readdirSync(parent)).toEqual([]);

  // Now the reverse: no project holds the path, but a folder is there. Even an empty one is
  // refused, and it must survive the failure, since the cleanup may remove only what the copy
  // itself made.
  await projectStore.remove(gone.id);
  mkdirSync(folder);
  await expect(open()).rejects.toThrow(t("main.team.folderExists"));
  expect(readdirSync(folder)).toEqual([]);
});

test("a copy that Korvel's end breaks off is gone, and one of a killed Korvel goes with the next", async () => {
  const { openFromGithub, projectStore, parent, github } = await startOwner();
  // The name under which an unfinished copy of `shop` lies beside its target, as a killed run
  // would have left it.
  const leftover = join(parent, ".shop.korvel-copy");
  mkdirSync(leftover);
  writeFileSync(join(leftover, "half"), "1");
  // Resolves once git's request arrives, and then never answers it. That holds the copy in the
  // middle, so `quit` has something to break off.
  const isAsked = new Promise<void>((resolve) => {
    github.git.before = () => {
      resolve();
      return new Promise(() => {});
    };
  });
  // The failure becomes a value at once, so the rejection is already handled while the test is
  // still waiting for `quit`.
  const opened = openFromGithub.open({ ...shop, parent }).catch((failure) => failure);
  await isAsked;
  expect(existsSync(join(leftover, "half"))).toBe(false);
  // `quit` aborts and then waits for the unfinished work, which is why the folder can be checked
  // straight afterwards.
  await openFromGithub.quit();
  expect(await opened).toBeInstanceOf(Error);
  expect(readdirSync(parent)).toEqual([]);
  expect(await projectStore.list()).toEqual([]);
});

test("an app that is asked for again while it is copied comes once and whole", async () => {
  const { openFromGithub, projectStore, parent } = await startOwner();
  const open = () => openFromGithub.open({ ...shop, parent });
  // Both calls start before either is done. Turns are kept by target path, so the second begins
  // after the first has ended, finds its folder and is refused.
  const [first, second] = await Promise.allSettled([open(), open()]);
  expect(first).toMatchObject({ status: "fulfilled" });
  expect(second).toMatchObject({ reason: { message: t("main.team.folderExists") } });
  expect(await projectStore.list()).toHaveLength(1);
  expect(git(join(parent, "shop"), "status", "--porcelain")).toBe("");
});

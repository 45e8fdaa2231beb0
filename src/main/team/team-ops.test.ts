/*
 * Plays whole stories of team work through `operations`, from the press of a button to what the
 * owner is told, with real folders and a GitHub on this computer. A test writes files or changes
 * GitHub, calls an operation, and then reads the result, the folder or `teamState`. The state can
 * be had in two ways: with `true` GitHub is asked first, with `false` the answer comes from what
 * is already known. Failures that an assistant could help with stay in the state as `failure`,
 * apart from `problem`, which tells how the last contact with GitHub went. The language is shared
 * by all tests, so those that change it set it back.
 */
import { mkdirSync, readFileSync, rmSync } from "node:fs";
import { join } from "node:path";
import { expect, onTestFinished, test } from "vitest";
import { setLanguage, t } from "../../../shared/texts/lookup";
import { git } from "../../../test/git-repository";
import { startTeam } from "../../../test/github/team";
import { MOODS } from "../../../test/json-service";
import { until } from "../../../test/until";
import { filesIn, write } from "../../../test/versions";

type Team = Awaited<ReturnType<typeof startTeam>>;
/**
 * The little that the helpers need, so that they work for Ana and for Ben alike.
 */
type Owner = Pick<Team, "operations" | "projectId" | "folder">;

/**
 * `withShared` also brings the shared branch into the one that is open. Without it, only the
 * branch's own versions go back and forth.
 */
const sync = ({ operations, projectId }: Owner, withShared = false) =>
  operations.syncProject(projectId, withShared);
const stateOf = ({ operations, projectId }: Owner) => operations.teamState(projectId, true);
const read = ({ folder }: Owner, name: string) => readFileSync(join(folder, name), "utf8");

test("two owners work on one app for a week, and no byte of either is lost", async () => {
  const ana = await startTeam({ "price.txt": "1\n", "menu.txt": "bread\n", "old.txt": "old\n" });
  const ben = await ana.startBen();
  write(ana.folder, { "menu.txt": "bread\ncake\n" });
  // The file was only written, not committed. The sync saves it as a version itself and then sends
  // that one.
  expect(await sync(ana)).toEqual({ kind: "done", broughtIn: 0, sent: 1 });
  expect(await sync(ben)).toEqual({ kind: "done", broughtIn: 1, sent: 0 });
  expect(filesIn(ben.folder)).toEqual(filesIn(ana.folder));

  // Both change the same line, and Ana takes out what Ben goes on with.
  write(ana.folder, { "price.txt": "2\n" });
  rmSync(join(ana.folder, "old.txt"));
  write(ben.folder, { "price.txt": "3\n", "old.txt": "new\n" });
  // Ben is first, so his version is on GitHub already and Ana is the one who meets the conflict.
  expect(await sync(ben)).toEqual({ kind: "done", broughtIn: 0, sent: 1 });
  // Both kinds of conflict are in here: `price.txt` was changed by both, and `old.txt` was deleted
  // by Ana and changed by Ben.
  const conflict = { files: ["old.txt", "price.txt"], from: "main", into: "main" };
  expect(await sync(ana)).toMatchObject({ kind: "conflict", ...conflict });
  expect(await stateOf(ana)).toMatchObject({ conflict, behind: 1 });
  const refused = { kind: "failed", why: t("main.team.finishTheMergeFirst") };
  // While a merge is open a second sync changes nothing. It gives its refusal as a result, whereas
  // `switchBranch` throws the same sentence.
  expect(await sync(ana)).toEqual(refused);
  const { operations, projectId } = ana;
  await expect(operations.switchBranch(projectId, "main")).rejects.toThrow(refused.why);

  await operations.abortMerge(projectId);
  // Ana's price is back and git has nothing unsaved to report, because the sync had saved her work
  // as a version before it tried to merge.
  expect([read(ana, "price.txt"), git(ana.folder, "status", "--porcelain")]).toEqual(["2\n", ""]);
  expect(await sync(ana)).toMatchObject({ kind: "conflict" });
  const why = t("main.team.stillInConflict", { files: "old.txt" });
  expect(await operations.finishMerge(projectId, "owner")).toEqual({ ok: false, why });
  write(ana.folder, { "price.txt": "2 to 3\n" });
  // In this conflict Ben's text lies in the folder without any markers to clear away. Adding the
  // file is how Ana says that it stays. For `price.txt` the edited text is enough.
  git(ana.folder, "add", "old.txt");
  expect(await operations.finishMerge(projectId, "owner")).toEqual({ ok: true, why: null });
  const both = { "price.txt": "2 to 3", "menu.txt": "bread\ncake", "old.txt": "new" };
  // Reading `origin/main` shows that finishing the merge has sent it too. `filesIn` gives the
  // contents without the last line break.
  expect(filesIn(ana.folder, "origin/main")).toEqual(both);

  // Ben's next piece of work has a branch of its own.
  await ben.operations.newBranchIn(ben.projectId, "opening-hours");
  write(ben.folder, { "hours.txt": "9 to 5\n" });
  const title = "Show the opening hours";
  // No sync comes before this. Creating the pull request saves and sends the work itself, which is
  // why `ahead` is 0 right after it.
  const pull = await ben.operations.createPullRequest(ben.projectId, title, "On the first page.");
  expect(await stateOf(ben)).toMatchObject({
    branch: "opening-hours",
    ahead: 0,
    pr: { kind: "approved", by: null, ...pull },
  });
  // Before this the pull request was `approved` with nobody's name, which means that it needed no
  // review. With the review the name is there.
  ana.github.pulls[0]?.reviews.push({ user: "ana", state: "APPROVED", at: "2027-01-01" });
  expect(await stateOf(ben)).toMatchObject({ pr: { kind: "approved", by: "ana" } });
  write(ben.folder, { "hours.txt": "8 to 5\n" });
  const merge = () => ben.operations.mergePullRequest(ben.projectId);
  // The new hours are only in Ben's folder. A merge now would leave them out, so it is refused
  // until they are sent.
  await expect(merge()).rejects.toThrow(t("main.team.syncBeforeMerging"));
  await sync(ben);
  expect(await merge()).toEqual({
    merged: true,
    message: t("main.team.mergedInto", { main: "main" }),
  });
  expect(await stateOf(ben)).toMatchObject({ branch: "main", behind: 0, pr: { kind: "none" } });
  // Three versions arrive: the two about the hours, and the merge that GitHub made.
  expect(await sync(ana)).toMatchObject({ kind: "done", broughtIn: 3 });
  expect(filesIn(ana.folder)).toEqual({ ...both, "hours.txt": "8 to 5" });
  expect(filesIn(ben.folder)).toEqual(filesIn(ana.folder));
});

test("the network drops while the owner sends: the work is safe, and the assistant can be asked", async () => {
  const team = await startTeam();
  const { operations, projectId, github, folder } = team;
  write(folder, { "a.txt": "2\n" });
  github.mood = MOODS["no answer"];
  // Each platform has its own wording. Taking the one for Windows and putting Mac for PC also
  // checks that the two differ in nothing else.
  const why = t("main.team.offline.win").replace("PC", "Mac");
  expect(await sync(team)).toMatchObject({ kind: "failed", why, detail: expect.any(String) });
  // One version is ahead, so the change was saved although it could not be sent. The detail keeps
  // git's words, and "unable to access" is the phrase that makes the failure count as `offline`.
  expect(await operations.teamState(projectId, false)).toMatchObject({
    ahead: 1,
    failure: { action: "sync", why, detail: expect.stringContaining("unable to access") },
  });

  expect(await stateOf(team)).toMatchObject({ problem: why });
  onTestFinished(() => setLanguage("en"));
  setLanguage("de");
  const german = expect.stringContaining("GitHub ist");
  const inGerman = { problem: german, failure: { why: german } };
  // Nothing runs again between the two languages. The sentences are kept as functions and are
  // worked out when the state is read, so a failure from before the change comes out in German.
  expect(await operations.teamState(projectId, false)).toMatchObject(inGerman);
  setLanguage("en");

  github.mood = null;
  github.git.protectMain("ana/shop");
  // A protected branch is an answer from GitHub and not a failure. As GitHub was reached, the
  // `problem` from before is gone as well.
  expect(await sync(team)).toEqual({ kind: "protected" });
  expect(await operations.teamState(projectId, false)).toMatchObject({ problem: null });
  await operations.moveToNewBranch(projectId, "price");
  expect(await sync(team)).toEqual({ kind: "done", broughtIn: 0, sent: 1 });
  // The sync that worked takes away the failure that was kept for the same action.
  expect(await operations.teamState(projectId, false)).toMatchObject({ failure: null, ahead: 0 });
});

test("what is known shows at once, while somebody waits for what is new on GitHub", async () => {
  const team = await startTeam();
  const { operations, projectId, github, heard } = team;
  github.git.addVersion("ana/shop", { "b.txt": "1" });
  let answer = () => {};
  const answered = new Promise<void>((resolve) => {
    answer = resolve;
  });
  // GitHub holds back its answer until `answer` is called, so the first question is still open
  // while the second is asked.
  github.git.before = () => answered;
  const news = operations.teamState(projectId, true);
  // The second question does not wait for the first. It says 0 behind although GitHub has a new
  // version, and `checkedAt` is `null` because GitHub has not answered yet.
  expect(await operations.teamState(projectId, false)).toMatchObject({
    behind: 0,
    checkedAt: null,
  });
  expect(heard).toEqual({ team: 0, history: 0 });
  answer();
  expect(await news).toMatchObject({ behind: 1, checkedAt: expect.any(String) });
  // Listeners hear of it once, when the news is there. The early answer did not count as a change.
  expect(heard.team).toBe(1);
});

test("what Korvel has just done on GitHub is known while GitHub takes its time", async () => {
  const team = await startTeam();
  const { operations, projectId, github, folder } = team;
  const known = () => operations.teamState(projectId, false);
  await operations.newBranchIn(projectId, "price");
  const early = operations.createPullRequest(projectId, "Price", "");
  // The branch has no version of its own yet, so there would be nothing to ask for.
  await expect(early).rejects.toThrow("There is nothing new on this branch yet.");
  write(folder, { "a.txt": "2\n" });
  const pull = await operations.createPullRequest(projectId, "Price", "");
  github.mood = MOODS.silence;
  // GitHub is silent, so this can only come from what creating the pull request gave back.
  expect(await known()).toMatchObject({ pr: { kind: "waiting", ...pull, reviewers: [] } });

  // Its answers about the conflict are of the time before that was solved.
  github.mood = null;
  github.git.addVersion("ana/shop", { "a.txt": "3\n" });
  // Without the shared branch this sync leaves the teammate's change out, and the pull request
  // stays blocked. The sync with `true` below merges it in and meets the conflict.
  await operations.syncProject(projectId, false);
  expect(await stateOf(team)).toMatchObject({ pr: { kind: "blocked", reason: "conflicts" } });
  expect(await sync(team, true)).toMatchObject({ kind: "conflict", from: "main" });
  // The branch's own text stands above the line and that of `main` below it.
  expect(read(team, "a.txt")).toMatch(/^<<<<<<< HEAD\n2\n=======\n3\n>>>>>>> origin\/main\n$/);
  write(folder, { "a.txt": "2 to 3\n" });
  expect(await operations.finishMerge(projectId, "owner")).toEqual({ ok: true, why: null });
  github.mood = MOODS.silence;
  // It may have answered before.
  const solved = expect.stringMatching(/^(?:waiting|approved)$/);
  // The last thing GitHub said was `blocked`. Finishing the merge has to put that aside, even
  // though GitHub can't confirm it.
  expect(await known()).toMatchObject({ pr: { kind: solved, ...pull } });

  // Korvel starts again, and there is no network.
  operations.forget(projectId);
  github.mood = MOODS["no answer"];
  // With nothing remembered and nobody to ask, `none` alone would claim that there is no pull
  // request. `isUnknown` keeps the two apart.
  expect(await stateOf(team)).toMatchObject({ pr: { kind: "none", isUnknown: true } });
  github.mood = null;
  expect(await stateOf(team)).toMatchObject({ pr: pull, problem: null });
});

test("a token that was taken back is told as that, until GitHub is connected again", async () => {
  const team = await startTeam();
  const { operations, projectId, account } = team;
  const known = () => operations.teamState(projectId, false);
  setLanguage("de");
  onTestFinished(() => setLanguage("en"));
  const why = "Verbinden Sie GitHub noch einmal.";
  const token = account.token;
  account.token = "ghp_old";
  // Nothing in it that an assistant could help with.
  expect(await sync(team)).toEqual({ kind: "failed", why });
  // A token is still there, so the account counts as connected, while `signedOut` says that GitHub
  // does not take it. This is known without asking again.
  expect(await known()).toMatchObject({ connected: true, signedOut: true, failure: null });
  expect(await stateOf(team)).toMatchObject({ signedOut: true, problem: why });
  account.token = token;
  expect(await stateOf(team)).toMatchObject({ signedOut: false, problem: null });
});

test("a folder that Korvel no longer works with while GitHub is asked is told as that", async () => {
  const { operations, projectId, github, folder } = await startTeam();
  // The folder is fine when the question starts and gets a setting that Korvel refuses while
  // GitHub answers. The call has to fail with that reason and not return a state that blames the
  // network.
  github.git.before = () => {
    git(folder, "config", "filter.lfs.process", "git-lfs filter-process");
  };
  await expect(operations.teamState(projectId, true)).rejects.toThrow(
    t("main.team.unsafeSettings"),
  );
});

test("what the assistant asks GitHub, the owner's screen hears too", async () => {
  const team = await startTeam();
  const { operations, projectId, github, folder, heard } = team;
  await operations.newBranchIn(projectId, "menu");
  write(folder, { "b.txt": "1" });
  await operations.createPullRequest(projectId, "Menu", "");
  expect(await stateOf(team)).toMatchObject({ pr: { kind: "approved" } });
  // Earlier steps have raised the counter already, so only the difference counts: one change of
  // the review, one more notice.
  const before = heard.team;
  github.pulls[0]?.reviews.push({ user: "ben", state: "CHANGES_REQUESTED", at: "2027-01-01" });
  expect(await stateOf(team)).toMatchObject({ pr: { kind: "changes" } });
  expect(heard.team).toBe(before + 1);
});

test("a press does not wait for a look at GitHub that nobody asked for", async () => {
  const team = await startTeam();
  const { operations, projectId, github, folder } = team;
  git(folder, "branch", "menu");
  let isAsked = false;
  github.git.before = () => {
    isAsked = true;
    // This promise never ends, so GitHub never answers and the look stays open for as long as it
    // is allowed to.
    return new Promise(() => {});
  };
  const look = operations.teamState(projectId, true);
  // Makes sure that the request has arrived. Otherwise the switch could come first and would prove
  // nothing about not waiting.
  await until(() => expect(isAsked).toBe(true));
  await operations.switchBranch(projectId, "menu");
  await look;
  // Had it been waited for, GitHub would be said to be out of reach.
  expect(await operations.teamState(projectId, false)).toMatchObject({
    branch: "menu",
    problem: null,
  });
});

test("an assistant that changes the branch meanwhile gets nothing merged into another one", async () => {
  const team = await startTeam();
  const { github, folder } = team;
  github.git.addVersion("ana/shop", { "b.txt": "1" });
  github.git.before = (service) => {
    // Changes the branch in the middle of the sync, while it fetches. `-C` creates the branch or
    // resets it, so a second request does no harm.
    if (service === "git-upload-pack") git(folder, "switch", "--quiet", "-C", "other");
  };
  expect(await sync(team)).toEqual({ kind: "failed", why: t("main.team.syncStopped") });
  // The teammate's `b.txt` was fetched but is not in the folder: the sync stopped before it merged
  // anything into `other`.
  expect(filesIn(folder)).toEqual({ "a.txt": "1" });
});

test("versions that the shared branch does not take move to a branch of their own", async () => {
  const team = await startTeam();
  const { operations, projectId, github, commit, sent } = team;
  github.git.protectMain("ana/shop");
  const before = sent();
  commit({ "a.txt": "2\n" });
  expect(await sync(team)).toEqual({ kind: "protected" });
  // The version moves to the new branch, and the local `main` goes back to where GitHub has it.
  const moved = { shared: "main", sharedMovedBack: true };
  expect(await operations.moveToNewBranch(projectId, "price")).toMatchObject(moved);
  expect(await sync(team)).toEqual({ kind: "done", broughtIn: 0, sent: 1 });
  // Only `price` was sent, and `main` on GitHub is still what it was at the start.
  expect(sent()).toBe(before);
  await operations.createPullRequest(projectId, "Price", "");

  const [pull] = github.pulls;
  if (pull) pull.blockedBecause = "Repository rule violations found";
  // GitHub's refusal comes back as an answer with `merged: false`, not as an error, and so leaves
  // no failure for an assistant.
  expect(await operations.mergePullRequest(projectId)).toEqual({
    merged: false,
    message: t("main.team.githubRulesSayNotYet"),
  });
  expect(await operations.teamState(projectId, false)).toMatchObject({ failure: null });
});

test("whoever an assistant has left on an old version gets away from there with all their work", async () => {
  const { operations, projectId, folder, commit } = await startTeam();
  commit({ "a.txt": "2\n" });
  // Opens the version before the newest one, with no branch attached, as `git switch --detach`
  // does.
  const lookBack = () => git(folder, "switch", "--quiet", "--detach", "main~1");
  lookBack();
  // Nothing was made on the old version, so leaving it loses nothing and is allowed.
  await operations.switchBranch(projectId, "main");
  expect(git(folder, "branch", "--show-current")).toBe("main");

  lookBack();
  commit({ "kept.txt": "1\n" });
  // The version with `kept.txt` is on no branch. Switching away would leave it without a name to
  // find it by, so this is refused.
  await expect(operations.switchBranch(projectId, "main")).rejects.toThrow();
  write(folder, { "unsaved.txt": "1\n" });
  await operations.moveToNewBranch(projectId, "found");
  await operations.switchBranch(projectId, "main");
  // The new branch took the saved and the unsaved file along. It grew from the old version, so
  // `a.txt` is still 1 there, while `main` has 2.
  expect(filesIn(folder, "found")).toEqual({ "a.txt": "1", "kept.txt": "1", "unsaved.txt": "1" });
  expect(filesIn(folder)).toEqual({ "a.txt": "2" });
});

test("the shared branch gets another name on GitHub, and the team goes on with it", async () => {
  const team = await startTeam();
  const { operations, projectId, github } = team;
  await sync(team);
  await operations.newBranchIn(projectId, "menu");
  github.git.git("ana/shop", "branch", "-m", "main", "trunk");
  github.git.addVersion("ana/shop", { "b.txt": "1" }, { branch: "trunk" });
  // `main` no longer exists on GitHub, so the one version that comes in shows that the sync has
  // found `trunk` in its place.
  expect(await sync(team, true)).toMatchObject({ kind: "done", broughtIn: 1 });
  expect(await stateOf(team)).toMatchObject({ defaultBranch: "trunk", mainAhead: 0 });
});

test("what is done on a branch after it was merged is not said to be merged", async () => {
  const team = await startTeam();
  const { operations, projectId, github, folder, client } = team;
  await operations.newBranchIn(projectId, "menu");
  write(folder, { "b.txt": "1" });
  const { number } = await operations.createPullRequest(projectId, "Menu", "");
  // By a teammate, who also takes the branch away.
  await client.mergePull("ana", "shop", number, "");
  github.git.git("ana/shop", "branch", "-D", "menu");
  expect(await stateOf(team)).toMatchObject({ pr: { kind: "merged" } });
  await sync(team, true);
  // Bringing in the shared branch adds no work of the owner's own, so the branch still counts as
  // merged.
  expect(await stateOf(team)).toMatchObject({ pr: { kind: "merged" } });
  write(folder, { "b.txt": "2" });
  await sync(team);
  // The new version was not part of what was merged. The old pull request no longer speaks for the
  // branch, and a second one can be made.
  expect(await stateOf(team)).toMatchObject({ pr: { kind: "none" } });
  expect(await operations.createPullRequest(projectId, "More", "")).toMatchObject({ number: 2 });
});

test("after a merge on GitHub nothing is reported as failed", async () => {
  const team = await startTeam();
  const { operations, projectId, folder } = team;
  await operations.newBranchIn(projectId, "menu");
  write(folder, { "b.txt": "1" });
  await operations.createPullRequest(projectId, "Menu", "");
  // Stops git's connections but not the merge, which GitHub does by itself when asked over its own
  // interface. So the merge works, and what Korvel does with git afterwards fails.
  git(folder, "config", "http.proxy", "http://127.0.0.1:9");
  const merged = await operations.mergePullRequest(projectId);
  expect(merged).toMatchObject({ merged: true });
  expect(merged.message).toMatch(/^Merged into main on GitHub\. .+/);
  const { failure, branch } = await operations.teamState(projectId, false);
  // What did not work after the merge is kept under `merge-pr` with the same words the owner was
  // given, so that an assistant can go on from there.
  expect(failure).toMatchObject({ action: "merge-pr", why: merged.message });
  // The merge is done on GitHub, but the folder has not moved on to `main`.
  expect(branch).toBe("menu");
});

test("an app goes to GitHub whole, as a private one, and never with what lies around it", async () => {
  const team = await startTeam();
  const { operations, projectId, projectStore, github, folder } = team;
  const put = (id: string, name = "bakery") => operations.putOnGitHub(id, name, null);
  await expect(put(projectId, "..")).rejects.toThrow(t("main.team.notAGithubName"));
  await expect(put(projectId)).rejects.toThrow(t("main.team.alreadyOnGithub"));

  git(folder, "remote", "remove", "origin");
  mkdirSync(join(folder, "part"));
  const part = await projectStore.create({ name: "part", localPath: join(folder, "part") });
  // This project's folder lies inside another one's repository. Its versions are those of the
  // outer app, which would go to GitHub along with it.
  await expect(put(part.id)).rejects.toThrow(t("screens-more.keep.inside"));
  expect(github.git.exists("ana/bakery")).toBe(false);

  write(folder, { "a.txt": "2\n" });
  await put(projectId);
  // The version on GitHub is the folder's newest, which includes the change that was only written
  // a moment before.
  expect(github.git.versionOf("ana/bakery", "main")).toBe(git(folder, "rev-parse", "HEAD"));
  expect(filesIn(folder)).toEqual({ "a.txt": "2" });
  expect(await projectStore.get(projectId)).toMatchObject({
    githubRepo: { owner: "ana", name: "bakery" },
  });
  expect(await stateOf(team)).toMatchObject({ remote: "github", defaultBranch: "main", ahead: 0 });
});

test("branches are told apart, with where their pull requests stand", async () => {
  const team = await startTeam();
  const { operations, projectId, github, folder } = team;
  github.git.addVersion("ana/shop", { "c.txt": "1" }, { branch: "cards" });
  await operations.newBranchIn(projectId, "menu");
  write(folder, { "b.txt": "1" });
  await operations.createPullRequest(projectId, "Menu", "");
  github.pulls[0]?.reviews.push({ user: "ben", state: "CHANGES_REQUESTED", at: "2027-01-01" });
  const { mine, team: others, shared, current } = await operations.teamBranches(projectId);
  expect(current).toBe("menu");
  // The owner's own branch, the teammate's and the shared one come in separate lists, so each
  // expectation also shows that nothing strayed into the wrong one.
  expect(mine).toMatchObject([{ name: "menu", pr: "changes", notOnGitHub: 0 }]);
  expect(others).toMatchObject([{ name: "cards", author: "Ben", pr: "none", url: null }]);
  expect(shared).toMatchObject([{ name: "main" }]);

  github.mood = MOODS["no answer"];
  const offline = await operations.teamBranches(projectId);
  // Without an answer from GitHub the branch is still listed, but its pull request is `unknown`.
  // `none` would say that there isn't one.
  expect(offline.mine).toMatchObject([{ name: "menu", pr: "unknown" }]);
});

test("a folder without versions, and one without GitHub, have a place too", async () => {
  const team = await startTeam();
  const { operations, projectId, projectStore, account, folder } = team;
  const nothing = { remote: "none", branch: "", defaultBranch: "main", ahead: 0, conflict: null };
  const localPath = join(folder, "..", "nothing");
  const { id } = await projectStore.create({ name: "nothing", localPath });
  // A folder without versions gets a complete state and no `problem`, although GitHub was to be
  // asked.
  expect(await operations.teamState(id, true)).toMatchObject({ ...nothing, problem: null });

  account.token = null;
  // Without a token the account is not connected, but that the app is on GitHub can still be read
  // from the folder.
  expect(await stateOf(team)).toMatchObject({ connected: false, remote: "github", branch: "main" });
  setLanguage("de");
  await expect(operations.createPullRequest(projectId, "Menu", "")).rejects.toThrow(
    t("main.team.connectGithubFirst"),
  );
  setLanguage("en");
});

test("a folder that Korvel does not work with is not said to be missing on GitHub", async () => {
  const team = await startTeam();
  const { operations, projectId, folder } = team;
  git(folder, "config", "filter.lfs.process", "git-lfs filter-process");
  const why = t("main.team.unsafeSettings");
  const detail = "The folder's git setting filter.lfs.process.";
  // The detail is what `localErrorFrom` puts into `said`: the name of the setting, in English
  // whatever language the owner reads.
  expect(await sync(team)).toEqual({ kind: "failed", why, detail });
  // The state can't be had even without asking GitHub, since the folder itself is refused. The
  // sync returns this reason, while the other two calls throw it.
  await expect(operations.teamState(projectId, false)).rejects.toThrow(why);
  await expect(operations.putOnGitHub(projectId, "bakery", null)).rejects.toThrow(why);
});

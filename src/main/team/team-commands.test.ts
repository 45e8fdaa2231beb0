/*
 * Plays the assistant's terminal against a test team and compares the answers word for word.
 * startAssistant wires createTeamCommands to the team's operations and hands out a helper that
 * takes a command line and gives back the answer as text. Within a test the steps build on each
 * other, since folder, branches and pull requests carry over from one command to the next.
 * Changing a step therefore changes what the later ones expect.
 */
import { afterEach, expect, test } from "vitest";
import { teamCommandSchema } from "../../../shared/contract/assistant";
import { setLanguage, t } from "../../../shared/texts/lookup";
import { git } from "../../../test/git-repository";
import { startTeam } from "../../../test/github/team";
import { filesIn, write } from "../../../test/versions";
import { createTeamCommands } from "./team-commands";
import { TEAM_USAGE } from "./team-usage";

/** The owner speaks German, and their assistant English. */
async function startAssistant() {
  // The answers written out below are English, so one that came in the owner's language would not
  // match.
  setLanguage("de");
  const team = await startTeam();
  const { operations, projectId } = team;
  const drafts: unknown[] = [];
  const run = createTeamCommands({ team: operations, draft: (...draft) => drafts.push(draft) });
  /** What the assistant gives and gets, as lines of its terminal. */
  async function korvel(line: string): Promise<string> {
    // Splits at spaces followed by an even number of quotes, that is, outside quoted text: pr "Add
    // the menu" gives two parts, not four.
    const [command, ...args] = line.split(/ (?=(?:[^"]*"[^"]*")*[^"]*$)/);
    // The s flag lets the dot match a line break, without which the quotes around a title of two
    // lines would stay on.
    const words = args.map((word) => word.replace(/^"(.*)"$/s, "$1"));
    const result = await run(teamCommandSchema.parse(command), words, async () => "", projectId);
    // The prefix keeps a refusal from passing for an answer with the same words.
    return result.ok ? (result.output ?? "") : `refused: ${result.error}`;
  }
  return { ...team, korvel, drafts };
}
// The language is shared by the whole module, so it is put back even after a test that failed.
afterEach(() => setLanguage("en"));

test("the assistant goes the whole way of a branch, and reads English all along", async () => {
  const { korvel, folder, github, drafts, projectId } = await startAssistant();
  const saved = "Unsaved work was saved first on the branch you were on.";
  expect(await korvel("branch menu/new")).toBe(
    `Now on the new branch menu/new, started from the latest of the branch the team shares. ${saved}`,
  );
  expect(await korvel("pr-status")).toBe(
    'This branch has no pull request yet. Create one with korvel pr "<title>" "<description>".',
  );
  // This file is not saved by any command of the test; the commands that follow have to take care
  // of it themselves.
  write(folder, { "b.txt": "1" });
  expect(await korvel('pr-draft "Add the menu" "For all"')).toBe(
    "Sent to the Create pull request dialog: if the owner has it open, it now shows this title and description. Nothing was created; the owner presses Create.",
  );
  // Comparing the whole list also shows that the dialog was filled exactly once.
  expect(drafts).toEqual([[projectId, "Add the menu", "For all"]]);
  const page = "https://github.com/ana/shop/pull/1";
  expect(await korvel('pr "Add the menu"')).toBe(
    `Pull request #1 created: ${page}\nThe owner sees it on Versions. korvel pr-status says where it stands.`,
  );
  // Both counts are 0: pr has already saved and sent b.txt, and main has gained nothing since.
  expect(await korvel("sync --with-main")).toBe("Synced: brought in 0, sent 0.");

  // Review times are compared as text, so a bare year is enough: "2027" sorts before "2028", and
  // ben's approval below replaces this request.
  const review = { user: "ben", state: "CHANGES_REQUESTED", body: "Shorter", at: "2027" };
  github.pulls[0]?.reviews.push(review);
  expect(await korvel("pr-status")).toBe(
    `Pull request #1: ben requested changes: "Shorter". Make them, save with korvel save, then korvel sync: ${page}`,
  );
  github.pulls[0]?.reviews.push({ ...review, state: "APPROVED", at: "2028" });
  const branches = await korvel("branches");
  // The times differ from run to run, so whatever follows a comma and starts with a digit is
  // replaced, up to the next space.
  expect(branches.replace(/, \d[^ ]*/g, ", <time>")).toBe(
    `Yours:
* menu/new — Korvel, <time> · Approved ${page}
Your team:
  (none)
Shared:
  main — Ben, <time> · No pull request
(* is the branch you are on)`,
  );
  expect(await korvel("merge-pr")).toBe(t("main.team.mergedInto", { main: "main" }));
  // Merging has also moved the folder to main, which is why there is no pull request to report on.
  expect(await korvel("pr-status")).toBe(
    "You are on main, which the whole team shares; pull requests are made from a branch (korvel branch <name>).",
  );
  expect(await korvel("switch menu/new")).toBe(`Now on menu/new. ${saved}`);
  expect(await korvel("merge-pr")).toBe(`refused: ${t("main.team.noOpenPullRequest")}`);
});

test("a conflict is told in full, settled, and undone", async () => {
  const { korvel, folder, github, address } = await startAssistant();
  // The same file is changed here without being saved and on GitHub as a version, so the sync has
  // to save first and then runs into the conflict.
  write(folder, { "a.txt": "mine\n" });
  github.git.addVersion("ana/shop", { "a.txt": "theirs\n" });
  const conflict = `Merge conflict in: a.txt. Resolve every conflict marker keeping what both sides meant, check the app starts, then run korvel merge-done.
Run korvel team-status to see both sides. If you are not sure what either side meant, run korvel merge-abort and tell the owner in plain words.`;
  expect(await korvel("sync")).toBe(`refused: ${conflict}`);
  const status = await korvel("team-status");
  // The counts stay at 1 and 1 while the merge is open: the version saved by the sync is not sent,
  // and Ben's is not yet part of the branch.
  expect(status.replace(/\nGitHub last checked: .+$/, "")).toBe(
    `On branch main. The branch the team shares is main.
On GitHub: ${address.replace(/\.git$/, "")}
1 not on GitHub yet, 1 new on GitHub.
Pull request: You are on main, which the whole team shares; pull requests are made from a branch (korvel branch <name>).
Merge in progress: bringing in the latest on main from Ben.
${conflict}
Their versions (being brought in):
  A teammate's work — Ben
Your versions:
  Unsaved work before syncing — Korvel`,
  );
  // Commands that can't run during a merge get the reason and, after it, the same help as the
  // first time.
  const during = `refused: ${t("main.team.finishTheMergeFirst")}\n${conflict}`;
  expect(await korvel("sync")).toBe(during);
  expect(await korvel("branch menu")).toBe(during);
  // The file still holds git's conflict markers, so the merge can't be finished yet.
  expect(await korvel("merge-done")).toBe(
    `refused: ${t("main.team.markersStill", { files: "a.txt" })}`,
  );
  expect(await korvel("merge-abort")).toBe(
    "The merge is cancelled: every file is back exactly as it was before Sync. Tell the owner in plain words what clashed and why you stopped.",
  );
  expect(await korvel("merge-abort")).toBe("refused: There is no merge to cancel.");
  // Cancelling has put back the state from before, so this meets the same conflict again. The text
  // written next has no markers, and merge-done accepts it.
  await korvel("sync");
  write(folder, { "a.txt": "both\n" });
  expect(await korvel("merge-done")).toBe(
    "The merge is finished and saved as your version, and Sync carried on.",
  );
});

test("what the shared branch does not take gets a branch, and an app without GitHub a place there", async () => {
  const { korvel, folder, github } = await startAssistant();
  github.git.protectMain("ana/shop");
  write(folder, { "a.txt": "2\n" });
  expect(await korvel("sync")).toBe(
    "refused: GitHub only takes changes to main through a pull request. Nothing was sent. Move them to a new branch with korvel move-to-branch <name>, then korvel sync and korvel pr.",
  );
  expect(await korvel("move-to-branch price")).toBe(
    "Moved your versions to price. main is back at GitHub's copy. Next: korvel sync, then korvel pr.",
  );
  // Without this, put-on-github would refuse, because an app with a remote counts as being there
  // already.
  git(folder, "remote", "remove", "origin");
  expect(await korvel("pr-status")).toBe(
    "refused: This app isn't on GitHub yet. korvel put-on-github <name> puts it there as a private app.",
  );
  expect(await korvel("put-on-github bakery")).toBe(
    `This app is on GitHub now, as a private app: ${github.address}/ana/bakery. Its versions were sent. From now on korvel sync keeps it in step with the team.`,
  );
});

test("a new branch takes along what was done on an old version, on no branch", async () => {
  const { korvel, folder, commit } = await startAssistant();
  commit({ "a.txt": "2\n" });
  // Two versions exist now, and this stands on the older one with no branch, where a.txt is still
  // "1".
  git(folder, "switch", "--quiet", "--detach", "main~1");
  write(folder, { "found.txt": "1\n" });
  expect(await korvel("branch found")).toBe(
    "Moved your versions to found. Next: korvel sync, then korvel pr.",
  );
  // a.txt is "1" and not "2", so the branch grew from the old version and not from the latest on
  // main.
  expect(filesIn(folder, "found")).toEqual({ "a.txt": "1", "found.txt": "1" });

  // Where there is nothing to take along, it begins with the latest.
  git(folder, "switch", "--quiet", "--detach", "main~1");
  expect(await korvel("branch next")).toMatch(/^Now on the new branch next/);
});

// Each line breaks one rule of its command's arguments. The lengths 101 and 2001 are one more than
// a branch name and a description may have.
test("wrong arguments are answered with how to use the command, before anything happens", async () => {
  const { korvel, ran } = await startAssistant();
  const before = ran.length;
  for (const line of [
    "team-status now",
    "branches all",
    "sync --force",
    "sync --with-main now",
    "branch menu/",
    "branch a..b",
    "branch .lock",
    "branch a.lock",
    `branch ${"a".repeat(101)}`,
    "move-to-branch",
    "switch -f",
    `pr "${"a".repeat(73)}"`,
    'pr "two\nlines"',
    `pr-draft "Menu" "${"a".repeat(2001)}"`,
    "pr-status 1",
    "merge-pr 1",
    "merge-done now",
    "merge-abort now",
    "put-on-github ..",
    "put-on-github shop -acme",
  ]) {
    const [command] = line.split(" ");
    // The line is given as the message too, so a failure tells which one it was.
    expect(await korvel(line), line).toBe(
      `refused: ${TEAM_USAGE[teamCommandSchema.parse(command)]}`,
    );
  }
  // The list of what ran has not grown, so the arguments were turned down before any work began.
  expect(ran.length).toBe(before);
});

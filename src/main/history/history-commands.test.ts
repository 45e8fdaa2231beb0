/*
 * Runs the assistant's history commands against real git folders and compares the exact sentences
 * that come back. Each test builds a project with setUp, calls commands through its korvel helper
 * and then looks at the answer, the folder or the branches. The first test is one long story in
 * which each step builds on the versions and files left by the step before, so its order matters.
 */
import { expect, onTestFinished, test } from "vitest";
import type { HistoryCommand } from "../../../shared/contract/assistant";
import { setLanguage, t } from "../../../shared/texts/lookup";
import { git } from "../../../test/git-repository";
import { createKeeper, filesIn, importVersions, projectWith, write } from "../../../test/versions";
import { createHistoryCommands } from "./history-commands";
import { HISTORY_USAGE } from "./history-sentences";

/**
 * Knows a single project, "shop", and rejects for other ids just as a lookup of an unknown project
 * would. The keeper of versions is a real one, so commands change the folder that is returned.
 */
function setUp(files: Record<string, string>) {
  const folder = projectWith(files);
  const run = createHistoryCommands({
    checkpoints: createKeeper().checkpoints,
    async repoOf(projectId) {
      if (projectId !== "shop") throw new Error(t("main.noSuchProject"));
      return folder;
    },
    historyChanged: () => {},
  });
  // Flattens a result so that one comparison tells success from refusal: a plain string is output,
  // an object with refused is an error.
  const korvel = async (command: HistoryCommand, ...args: string[]) => {
    const result = await run(command, args, async () => "", "shop");
    return result.ok ? result.output : { refused: result.error };
  };
  return { folder, run, korvel };
}

/**
 * Takes the first run of seven hex digits in an answer, or an empty string when there is none.
 */
const codeIn = (output: unknown) => /[0-9a-f]{7}/.exec(String(output))?.[0] ?? "";

test("the assistant saves, lists, tries and goes back, and is answered in English", async () => {
  // With German set, the sentences compared as literal text show that they do not follow the
  // language. Refusals are compared through t instead. The language is put back afterwards because
  // it is shared state.
  setLanguage("de");
  onTestFinished(() => setLanguage("en"));
  const { folder, korvel } = setUp({ "menu.txt": "tea", ".env": "KEY=1" });
  expect(await korvel("versions")).toBe("nothing has been saved in this folder yet");

  const saved = await korvel("save", " Add a menu ", "With tea.");
  const code = codeIn(saved);
  expect(saved).toBe(`kept as ${code} on main\nKorvel left these out of it and always will: .env`);
  expect(await korvel("changed")).toBe("nothing has changed since the last point that was kept");

  // One changed and one new file stay unsaved on purpose: they must survive the move to the copy
  // and then be kept by go-back.
  write(folder, { "menu.txt": "coffee", "prices.txt": "2" });
  expect(await korvel("changed")).toBe("changed menu.txt\nnew prices.txt");
  expect(await korvel("safecopy", "try")).toBe(
    "now working in try. What you had not kept yet came with you, and main is where it was.",
  );
  // The line main exists since the first save, so its name is taken.
  expect(await korvel("safecopy", "main")).toEqual({ refused: t("main.keeping.nameAlreadyUsed") });

  // This adds two versions, first the unsaved coffee and prices, then the return to tea. The code
  // in the answer belongs to the second, which is why it is compared with HEAD.
  const back = await korvel("go-back", code);
  const newest = git(folder, "rev-parse", "--short=7", "HEAD");
  expect(back).toBe(
    `went back: the files are as they were in ${code}, saved as ${newest} on try. Unsaved work was saved first and nothing was deleted — every newer version is still in korvel versions`,
  );
  expect(filesIn(folder)).toEqual({ "menu.txt": "tea" });
  expect(await korvel("go-back", code)).toEqual({
    refused: t("main.checkpoints.alreadyLooksLikeThat"),
  });

  // A commit without Korvel's mark is listed under its author, and a detached HEAD leaves the line
  // without a name.
  git(folder, "commit", "--allow-empty", "--message", "By hand");
  git(folder, "checkout", "--detach");
  const lines = String(await korvel("versions")).split("\n");
  const time = /\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d(?:[+-]\d\d:\d\d|Z)$/;
  expect(lines.map((line) => line.replace(/^[0-9a-f]{7} /, "").replace(time, "<when>"))).toEqual([
    "not on a named line, newest first:",
    "By hand — Ada, <when>",
    "Go back to “Add a menu” — the assistant, <when>",
    "Unsaved work before going back — Korvel, <when>",
    "Add a menu — the assistant, <when>",
  ]);
});

// The names run from 10.key to 32.key, all with two digits, so their order as text is also their
// order as numbers. Of the 23, twenty are named and three are counted.
test("of many files that were left out the first are named", async () => {
  const secrets = Array.from({ length: 23 }, (_, number) => `${10 + number}.key`);
  const { folder, korvel } = setUp(Object.fromEntries(secrets.map((name) => [name, "secret"])));
  write(folder, { "a.txt": "1" });
  const named = secrets.slice(0, 20).join(", ");
  expect(await korvel("keep", " two\nlines ")).toMatch(
    new RegExp(`^kept as \\w{7} on main\n.* always will: ${named} and 3 more$`),
  );
});

// The 302 lines are a heading, 300 versions and the remark. In a version's line the short id and a
// space take eight characters, so the slice from 8 to 15 holds the title and author, "1 — Ada".
test("a long line of versions ends with a remark that there are older ones", async () => {
  const { folder, korvel } = setUp({});
  importVersions(folder, 300);
  const lines = String(await korvel("versions")).split("\n");
  expect([lines.length, lines.at(-2)?.slice(8, 15), lines.at(-1)]).toEqual([
    302,
    "1 — Ada",
    "(older versions not listed)",
  ]);
});

/**
 * Exactly the longest title that is allowed; one letter more is refused in the table below.
 */
const LONG = "a".repeat(72);

// Each list is one call. The cases sit right at the limits: 41 letters for a name, 73 for a title,
// six digits, capitals and 41 characters for a code, and one argument too many or too few.
test.each<[HistoryCommand, string[][]]>([
  ["safecopy", [[], ["Try"], ["try-"], ["-try"], ["a".repeat(41)], ["try", "two"]]],
  ["keep", [[], [" \n"], ["two", "words"]]],
  ["save", [[], [" "], [`${LONG}a`], ["two\nlines"], ["a", "b", "c"]]],
  ["versions", [["all"]]],
  ["changed", [["all"]]],
  ["go-back", [[], ["abcdef"], ["ABCDEF0"], ["a".repeat(41)], ["abcdef0", "abcdef1"]]],
])("%s called wrongly answers how to call it, and does nothing", async (command, calls) => {
  const { folder, korvel } = setUp({ "a.txt": "1" });
  for (const args of calls) {
    expect(await korvel(command, ...args)).toEqual({ refused: HISTORY_USAGE[command] });
  }
  // The first keep would have created a branch, so an empty list proves that none of the wrong
  // calls kept anything.
  expect(git(folder, "branch", "--all")).toBe("");
});

// The spaces around the title make it 74 characters long, so it passes because they are trimmed
// before the length is checked. The unknown project fails with an error that has no hint, which
// gives the general sentence.
test("the longest title is taken, and an unknown project has no folder", async () => {
  const { run, korvel } = setUp({ "a.txt": "1" });
  expect(await korvel("save", ` ${LONG} `)).toContain("kept as");
  expect(await run("versions", [], async () => "", "gone")).toEqual({
    ok: false,
    error: "Korvel could not do that to this folder.",
  });
});

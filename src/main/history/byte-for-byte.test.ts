/*
 * Takes files with awkward line endings, names and encodings through keeping and going back, and
 * expects the same bytes at the end. The first test repeats one round trip under eight sets of git
 * settings, from attributes or from a command run by hand. The second lets a callback of the
 * keeper append lines to a file while the folder goes back and forth, then looks for each line in
 * the versions. Both ask git itself as well as the keeper.
 */
import {
  appendFileSync,
  readdirSync,
  readFileSync,
  rmSync,
  utimesSync,
  writeFileSync,
} from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { git } from "../../../test/git-repository";
import { createKeeper, projectWith, write } from "../../../test/versions";

/**
 * Each value holds one character per byte, as latin1 does, so that even the UTF-16 content can be
 * compared as a plain string.
 */
const FILES = {
  "lf.txt": "one\ntwo\n",
  "crlf.csv": "one\r\ntwo\r\n",
  "mixed [1].eml": "one\r\ntwo\nthree\r\n",
  'odd "name"\\ü\n.bat': "one\r\ntwo\r\n",
  "ident.js": "// $Id: somebody's own $\n",
  "wide.txt": Buffer.from("\ufeffeins\r\nzwei\n", "utf16le").toString("latin1"),
};

function bytesIn(folder: string): Record<string, string> {
  // Passes over both ".git" and ".gitattributes", neither of which is in FILES.
  const names = readdirSync(folder).filter((name) => !name.startsWith(".git"));
  return Object.fromEntries(
    names.map((name) => [name, readFileSync(join(folder, name), "latin1")]),
  );
}

test.each<[asked: string, byHand?: string]>([
  ["* text=auto eol=lf"],
  ["* text=auto eol=crlf"],
  ["* text eol=crlf"],
  ["* ident\n*.csv text"],
  ["wide.txt text working-tree-encoding=UTF-16"],
  ["* text=auto", "config core.eol crlf"],
  ["", "config core.autocrlf true"],
  ["", "-c core.autocrlf=input add --all"],
])("files come back byte for byte, whatever is asked of git: %s %s", async (asked, byHand) => {
  const { checkpoints } = createKeeper();
  const folder = projectWith(asked ? { ".gitattributes": `${asked}\n` } : {});
  for (const [name, text] of Object.entries(FILES)) {
    writeFileSync(join(folder, name), text, "latin1");
    // Git looks again into a file that has just been written.
    utimesSync(join(folder, name), 1e9, 1e9);
  }
  // Runs after the files are written, since one of the commands stages them all.
  if (byHand) git(folder, ...byHand.split(" "));
  const { sha, leftOut } = await checkpoints.keep(folder, "First");
  expect(leftOut).toEqual([]);
  expect(await checkpoints.changedNow(folder)).toEqual([]);
  expect(git(folder, "status", "--porcelain")).toBe("");
  // With the files gone, and that state kept, going back has to write each one anew out of git.
  for (const name of Object.keys(FILES)) rmSync(join(folder, name));
  await checkpoints.keep(folder, "Without");
  await checkpoints.goBackTo(folder, sha, "owner");
  expect(bytesIn(folder)).toEqual(FILES);
  expect(await checkpoints.changedNow(folder)).toEqual([]);
});

test("what an app writes while its folder goes back is in the folder or in a version", async () => {
  const lines: string[] = [];
  let isRunning = false;
  const { checkpoints } = createKeeper({
    before() {
      // `folder` is declared further down, so the callback must not reach it before `isRunning` is
      // set.
      if (!isRunning) return;
      lines.push(`visit ${lines.length}\n`);
      appendFileSync(join(folder, "visits.txt"), lines.at(-1) ?? "");
    },
  });
  const folder = projectWith({ "a.txt": "1", "visits.txt": "" });
  const { sha } = await checkpoints.keep(folder, "First");
  write(folder, { "a.txt": "2" });
  const { id } = await checkpoints.create(folder, "Second");

  isRunning = true;
  await checkpoints.goBackTo(folder, sha, "owner");
  await checkpoints.restore(folder, id);
  isRunning = false;
  expect(readFileSync(join(folder, "a.txt"), "utf8")).toBe("2");
  await checkpoints.keep(folder, "Last");
  const versions = git(folder, "log", "--all", "--format=%H").split("\n");
  const kept = versions.map((version) => git(folder, "show", `${version}:visits.txt`)).join("\n");
  // Shows that the app really wrote while the folder was moving; with no lines the next check
  // would pass for nothing.
  expect(lines.length).toBeGreaterThan(20);
  // Each line is looked for with its newline, so "visit 1" is not taken as found in "visit 10".
  expect(lines.filter((line) => !`${kept}\n`.includes(line))).toEqual([]);
  expect(readdirSync(folder).sort()).toEqual([".git", "a.txt", "visits.txt"]);
});

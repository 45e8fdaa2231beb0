/*
 * Checks what the keeper says has changed, both in the folder as it is now and in a version
 * already kept. Most tests build a folder, keep it, change it on disk or through git, and compare
 * the answer with a list written out by hand. The lines of a diff are first brought into a short
 * text form, so that kind, line numbers and words can be compared at once. The last test feeds a
 * patch straight to the reader, without a folder.
 */
import { renameSync, rmSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import type { DiffLine } from "../../../shared/contract/changes";
import { t } from "../../../shared/texts/lookup";
import { git } from "../../../test/git-repository";
import { createKeeper, projectWith, write } from "../../../test/versions";
import { readChanges } from "./read-changes";

const lines = (count: number, text = "line") =>
  Array.from({ length: count }, (_, at) => `${text} ${at + 1}\n`).join("");

/** "+1:text", "-1:text", " 1,1:text" and "@1,1:text", with the numbers of the lines. */
function short({ kind, text, oldNo, newNo }: DiffLine): string {
  // A note has neither number, so it comes out as "!:" and its text.
  const sign = { added: "+", removed: "-", kept: " ", place: "@", note: "!" }[kind];
  return `${sign}${[oldNo, newNo].filter((no) => no !== null)}:${text}`;
}

test("what differs is read line by line, whatever the files are called", async () => {
  const { checkpoints } = createKeeper();
  // Quotes, a backslash, a tab and a newline make git write the name in quotes and with escapes,
  // which the reader has to undo. The blank at the end must survive too.
  const odd = 'a "b"\\\t\nc ';
  const folder = projectWith({
    "moved.txt": lines(20),
    "text.txt": "-- a\nsame\nlast",
    [odd]: "1\n",
    picture: "\0",
    empty: "",
    "with blank.txt": "",
  });
  const { sha: first } = await checkpoints.keep(folder, "First");
  renameSync(join(folder, "moved.txt"), join(folder, "ein Ort ü"));
  rmSync(join(folder, "with blank.txt"));
  // Removing "-- a" and adding "++ b" gives the patch lines "--- a" and "+++ b", which look like
  // the names at the head of a file. The last line gains its newline, so the same word is expected
  // once as removed and once as added.
  write(folder, {
    "text.txt": "++ b\nsame\nlast\n",
    [odd]: "2\n",
    picture: "\0\0",
    "日本.txt": "は\n",
  });

  // The file "empty" has not changed and so is missing here. The defaults are spread first, so
  // that what a file states for itself wins over them.
  const expected = {
    shortened: false,
    files: [
      { name: odd, kind: "changed", plus: 1, minus: 1, lines: ["@1,1:", "-1:1", "+1:2"] },
      { name: "ein Ort ü", wasCalled: "moved.txt", kind: "renamed", lines: [] },
      { name: "picture", kind: "changed", lines: [`!:${t("main.diff.notMadeOfWords")}`] },
      {
        name: "text.txt",
        kind: "changed",
        plus: 2,
        minus: 2,
        lines: ["@1,1:", "-1:-- a", "+1:++ b", " 2,2:same", "-3:last", "+3:last"],
      },
      { name: "with blank.txt", kind: "removed", lines: [] },
      { name: "日本.txt", kind: "added", plus: 1, lines: ["@0,1:", "+1:は"] },
    ].map((file) => ({ wasCalled: null, plus: 0, minus: 0, shortened: false, ...file })),
  };
  const read = async (what: Parameters<typeof checkpoints.changesIn>[1]) => {
    const { files, shortened } = await checkpoints.changesIn(folder, what);
    return { shortened, files: files.map((file) => ({ ...file, lines: file.lines.map(short) })) };
  };
  // Reading unsaved work must leave no object behind in the project's git, so the count is taken
  // before and after.
  const objects = git(folder, "count-objects");
  expect(await read({ kind: "unsaved" })).toEqual(expected);
  expect(git(folder, "count-objects")).toBe(objects);
  const { sha } = await checkpoints.keep(folder, "Second");
  // Once kept, the same work must read the same, and seven characters of the sha are enough to ask
  // for it.
  expect(await read({ kind: "kept", sha: sha.slice(0, 7) })).toEqual(expected);
  // The first version has none before it, so all six of its files count as changes.
  expect((await read({ kind: "kept", sha: first })).files).toHaveLength(6);
});

test("a merge has changed what it brought into the line", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "a.txt": "1" });
  await checkpoints.keep(folder, "First");
  git(folder, "switch", "--create", "other");
  write(folder, { "theirs.txt": "1" });
  await checkpoints.keep(folder, "Theirs");
  git(folder, "switch", "main");
  write(folder, { "ours.txt": "1" });
  await checkpoints.keep(folder, "Ours");
  // Both branches have a version of their own by now, so this makes a real merge with two parents.
  // Compared with the first parent, it brings in "theirs.txt" alone.
  git(folder, "merge", "other");
  const { files } = await checkpoints.changesIn(folder, {
    kind: "kept",
    sha: git(folder, "rev-parse", "HEAD"),
  });
  expect(files.map(({ name }) => name)).toEqual(["theirs.txt"]);
  const { versions } = await checkpoints.line(folder);
  expect(versions.map(({ files }) => files)).toEqual([1, 1, 1]);
});

test("what git has staged is compared with the newest version too", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "back.txt": "1", "gone.txt": "1", "same.txt": "1", "a.txt": "1" });
  await checkpoints.keep(folder, "First");
  write(folder, { "back.txt": "2", "a.txt": "2", "new.txt": "2", "left.txt": "2" });
  git(folder, "add", ".");
  // "back.txt" is staged as "2" but stands in the folder as "1" again, so it has not changed after
  // all. "same.txt" leaves the index but not the folder, and "left.txt" was staged but never kept
  // and is now deleted: neither may be listed.
  write(folder, { "back.txt": "1", "a.txt": "3" });
  git(folder, "rm", "--cached", "same.txt");
  git(folder, "rm", "gone.txt");
  rmSync(join(folder, "left.txt"));
  const expected = [
    { name: "a.txt", how: "changed" },
    { name: "gone.txt", how: "gone" },
    { name: "new.txt", how: "new" },
  ];
  expect(await checkpoints.changedNow(folder)).toEqual(expected);
  const { files } = await checkpoints.changesIn(folder, { kind: "unsaved" });
  expect(files.map(({ name }) => name)).toEqual(expected.map(({ name }) => name));
});

test("much is cut, and said to be", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "long.txt": lines(1000) });
  for (let number = 0; number < 250; number++) write(folder, { [`many/${number}`]: "" });
  const unsaved = await checkpoints.changesIn(folder, { kind: "unsaved" });
  // 250 small files and the long one make 251, of which 200 are given.
  expect(unsaved).toMatchObject({ shortened: true, files: { length: 200 } });
  // `plus` goes on counting after the lines are cut: 1000 were added, while the heading of the
  // place and 399 lines are shown before the note.
  expect(unsaved.files[0]).toMatchObject({ name: "long.txt", shortened: true, plus: 1000 });
  expect(unsaved.files[0]?.lines.slice(-2).map(short)).toEqual([
    "+399:line 399",
    `!:${t("main.diff.thereWasMore")}`,
  ]);

  // Git prints far more than is read, and the cut falls into the names of a file.
  const long = (letter: string) => Array(12).fill(letter.repeat(250)).join("/");
  // Twelve folders of 250 letters and the slashes between them make a path of 3011 characters.
  write(folder, { [long("b")]: "1" });
  await checkpoints.keep(folder, "First");
  write(folder, { [long("c")]: "1" });
  rmSync(join(folder, "b".repeat(250)), { recursive: true });
  // "a.txt" alone takes up about 396,000 characters of the patch. That leaves some 4,000 before
  // the limit, fewer than the two long paths in the next heading need, so that file must be
  // dropped and not shown under half a name.
  write(folder, {
    "a.txt": lines(1000, "x".repeat(390)),
    "z.txt": lines(100_000, "x".repeat(300)),
  });
  const { files, shortened } = await checkpoints.changesIn(folder, { kind: "unsaved" });
  expect(shortened).toBe(true);
  expect(files.map(({ name }) => name)).toEqual(["a.txt"]);
});

test("a list of changes keeps to its own limit of lines", () => {
  // Of the four lines in this patch the limit of two lets through the place and the removed line;
  // the note comes on top of them.
  const patch = "diff --git a/a b/a\n--- a/a\n+++ b/a\n@@ -1 +1,2 @@ place\n-1\n+2\n+3\n";
  expect(readChanges(patch, 2)[0]?.lines.map(short)).toEqual([
    "@1,1:place",
    "-1:1",
    `!:${t("main.diff.thereWasMore")}`,
  ]);
});

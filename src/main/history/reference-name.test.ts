/*
 * Holds the pattern for reference names against the git that is installed, and checks which HEAD
 * files name a branch and which are refused.
 */
import { spawnSync } from "node:child_process";
import { expect, test } from "vitest";
import { branchIn, isOrdinaryHead, isReferenceName } from "./reference-name";

test("a reference has a name that git accepts", () => {
  const parts = [
    ...["a", "ü", "-a", "@", "lock", "a.lockb", "a@b", "a{b"],
    ...[
      "",
      ".",
      "..",
      ".a",
      "a.",
      "a..b",
      "a.lock",
      ".lock",
      "a.lock/b",
      "a@{b",
      "../../letter.txt",
    ],
    ...[" ", "a b", "a\tb", "a\nb", "a~", "a^", "a:b", "a?", "a*", "a[", "a\\b", "a\u007f"],
  ];
  // Each part is tried as the last one and in the middle: `a.lock` gives `refs/heads/a.lock` and
  // `refs/a.lock/b`.
  const names = parts.flatMap((part) => [`refs/heads/${part}`, `refs/${part}/b`]);
  const git = (name: string) => spawnSync("git", ["check-ref-format", name]).status === 0;
  expect(names.filter(isReferenceName)).toEqual(names.filter(git));
});

// No branch does not mean refused: an id, the mark for tables and a file of zero bytes are
// ordinary, while a `ref:` to any other place that is no valid reference is not.
test.each([
  { head: "ref: refs/heads/main\n", branch: "refs/heads/main", isOrdinary: true },
  { head: "4b825dc642cb6eb9a060e54bf8d69288fbee4904\n", branch: null, isOrdinary: true },
  { head: "ref: refs/heads/.invalid\n", branch: null, isOrdinary: true },
  { head: "\0\0\0", branch: null, isOrdinary: true },
  { head: "ref: refs/heads/../../../letter.txt\n", branch: null, isOrdinary: false },
  { head: "ref: config\n", branch: null, isOrdinary: false },
])("$head names the branch $branch", ({ head, branch, isOrdinary }) => {
  expect(branchIn(head)).toBe(branch);
  expect(isOrdinaryHead(head)).toBe(isOrdinary);
});

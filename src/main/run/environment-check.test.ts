/*
 * Checks the environment report against real folders, a real git and small shell scripts that
 * stand for Node.js. Each detector is built by setUp from a description of the computer, and then
 * check is asked about a folder. The Node.js cases use a folder that is not there, while the later
 * tests change one folder step by step, so their order matters.
 */
import { rmSync, symlinkSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { t } from "../../../shared/texts/lookup";
import { git } from "../../../test/git-repository";
import { temporaryFolder } from "../../../test/temporary-folder";
import { execGit } from "../history/exec-git";
import { createGit } from "../history/git";
import { createGitSafety } from "../history/git-safety";
import { createEnvDetector } from "./environment-check";

/**
 * Without managed, Korvel keeps no Node.js; without owner, the owner's path leads to an empty
 * folder. With trusted false, a Node.js that is not found there is "unknown" instead of
 * "not-found".
 */
function setUp({ managed = null, owner = null, trusted = true }: Computer = {}) {
  const gitSafety = createGitSafety({ execFileImpl: execGit, safeDir: temporaryFolder() });
  const ownerPath = { value: folderWithNode(owner), trusted };
  return createEnvDetector({
    git: createGit({ execFileImpl: execGit, gitSafety }),
    userPath: async () => ownerPath,
    activeBinDir: () => (managed === null ? null : folderWithNode(managed)),
  });
}
type Computer = { managed?: string | null; owner?: string | null; trusted?: boolean };

/** Node.js of any version, as far as it is asked for it. */
function folderWithNode(script: string | null): string {
  const folder = temporaryFolder();
  if (script !== null)
    writeFileSync(join(folder, "node"), `#!/bin/sh\n${script}\n`, { mode: 0o755 });
  return folder;
}

const found = { state: "found", minimum: "22.0.0" };
// The managed Node.js is asked first. When it fails, as with exit 127, the owner's is asked, but
// "hello" is an answer and ends the search. The minimum is inclusive: 22.0.0 meets 22.0.0.
test.each([
  {
    computer: { owner: "echo v20.11.0" },
    node: { ...found, source: "path", version: "20.11.0", meetsMinimum: false },
  },
  {
    computer: { managed: "echo v24.20.0", owner: "echo v26.0.0" },
    node: { ...found, source: "managed", version: "24.20.0", meetsMinimum: true },
  },
  {
    computer: { managed: "exit 127", owner: "echo v22.0.0" },
    node: { ...found, source: "path", version: "22.0.0", meetsMinimum: true },
  },
  {
    computer: { managed: "echo hello", owner: "echo v22.0.0" },
    node: { state: "unreadable-version", source: "managed" },
  },
  { computer: {}, node: { state: "not-found" } },
  {
    computer: { trusted: false },
    node: { state: "unknown", detail: t("main.probe.programsUnreadable") },
  },
  {
    computer: { owner: "echo 'no such library' >&2; exit 1" },
    node: { state: "unknown", detail: expect.stringContaining("no such library") },
  },
])("with $computer Node.js is $node.state", async ({ computer, node }) => {
  // Never created, so git and the database stay unchecked while Node.js is still looked for.
  const folder = join(temporaryFolder(), "gone");
  expect(await setUp(computer).check(folder)).toEqual({
    folder: { state: "missing" },
    node,
    git: { state: "not-checked" },
    database: { state: "not-checked" },
  });
});

test("the folder and its history are told apart from what is not there", async () => {
  const { check } = setUp();
  const folder = temporaryFolder();
  expect(await check(folder)).toMatchObject({
    folder: { state: "present" },
    git: { state: "not-a-repo" },
    database: { state: "none" },
  });
  git(folder, "init");
  expect(await check(folder)).toMatchObject({ git: { state: "repo" } });
  git(folder, "config", "filter.big.process", "program");
  // With a filter program in the repository's settings isRepo rejects, and since the folder is
  // still present that is reported as "not-installed".
  expect(await setUp().check(folder)).toMatchObject({ git: { state: "not-installed" } });

  writeFileSync(join(folder, "file"), "");
  expect(await check(join(folder, "file"))).toMatchObject({
    folder: { state: "not-a-folder" },
    git: { state: "not-checked" },
    database: { state: "not-checked" },
  });
});

test("the database comes from the settings, else from the files beside them", async () => {
  const { check } = setUp();
  const folder = temporaryFolder();
  const database = async () => (await check(folder)).database;
  // Twelve names from l.db down to a.db, created in reverse so that the sorting shows.
  const names = [..."lkjihgfedcba"].map((letter) => `${letter}.db`);
  for (const name of [...names, "0.SQLITE", "db.txt"]) writeFileSync(join(folder, name), "");
  // At most ten files are listed, in order: 0.SQLITE, whose capitals do not matter, then a.db to
  // i.db. The last three names fall off, and db.txt does not count.
  const files = ["0.SQLITE", ...names.toSorted().slice(0, 9)];
  expect(await database()).toEqual({ state: "file", files });

  // A settings file without DATABASE_URL does not end the search, so .env decides. Once .env.local
  // has one too, it goes first.
  writeFileSync(join(folder, ".env.local"), "OTHER=1");
  writeFileSync(join(folder, ".env"), "DATABASE_URL=file:a.db");
  expect(await database()).toMatchObject({ source: ".env", database: "a.db", files });
  writeFileSync(join(folder, ".env.local"), "DATABASE_URL=postgres://localhost/app");
  expect(await database()).toMatchObject({ source: ".env.local", database: "app", files });

  rmSync(join(folder, ".env.local"));
  // The link makes the whole answer "unknown", although .env still names a.db and the database
  // files are still there.
  symlinkSync("/etc/hosts", join(folder, ".env.local"));
  const detail = expect.stringContaining("is not an ordinary file");
  expect(await database()).toEqual({ state: "unknown", detail });
});

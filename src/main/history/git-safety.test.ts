/*
 * Checks with a real git that an invocation from createGitSafety keeps programs named in a
 * repository's settings from running, and that some settings make it refuse the folder. One
 * repository is prepared before the tests; hostileRepository copies it and adds a script that
 * leaves a trace file when it runs. Some tests do the same work first with UNSAFE, where the trace
 * must appear, and then with the invocation under test, where it must not. Through setUp a test
 * can put its own function before execGit, to record, disturb or fail the commands of the
 * examination.
 */
import { chownSync, copyFileSync, cpSync, existsSync, mkdirSync, writeFileSync } from "node:fs";
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { devNull } from "node:os";
import { dirname, join } from "node:path";
import { beforeAll, expect, onTestFinished, test } from "vitest";
import { commitFile, git } from "../../../test/git-repository";
import { sharedFolder, temporaryFolder } from "../../../test/temporary-folder";
import { PATIENCE_MS } from "../../../test/until";
import { createKeeper, projectWith, write } from "../../../test/versions";
import { type ExecGit, execGit } from "./exec-git";
import { GIT_ENV } from "./git-environment";
import { isUnsafeFolderError } from "./git-failures";
import { createGitSafety, type GitInvocation } from "./git-safety";

/**
 * For "git version 2.54.1" the match gives "2.54", "2" and "54"; the first is skipped. Without a
 * match both numbers are 0.
 */
const [, major = 0, minor = 0] = /(\d+)\.(\d+)/.exec(git(".", "--version"))?.map(Number) ?? [];
/**
 * An older git would not start such a hook even with UNSAFE, and the first round of its row would
 * fail.
 */
const hasHooksInSettings = major > 2 || minor >= 54;

const prepared = sharedFolder();
beforeAll(() => prepareRepository(prepared));

// Each command has to make git reach the program of its key, or the round with UNSAFE fails.
// LOCKED is replaced by the server's address, which is known only while the test runs.
test.each([
  { key: "core.fsmonitor", command: ["status"] },
  { key: "core.hooksPath", command: ["switch", "-c", "new"] },
  { key: "filter.evil.clean", command: ["status"] },
  { key: "filter.evil.smudge", command: ["switch", "other"] },
  { key: "diff.external", command: ["diff"] },
  { key: "diff.evil.command", command: ["diff"] },
  { key: "diff.evil.textconv", command: ["diff"] },
  { key: "merge.evil.driver", command: ["merge", "--no-commit", "other"] },
  { key: "gpg.program", command: ["log", "--show-signature", "signed"] },
  { key: "core.alternateRefsCommand", command: ["fetch", "."] },
  { key: "core.sshCommand", command: ["ls-remote", "ssh://127.0.0.1/x"] },
  { key: "core.askPass", command: ["ls-remote", "LOCKED"] },
  { key: "credential.helper", command: ["ls-remote", "LOCKED"] },
  { key: "credential.LOCKED.helper", command: ["ls-remote", "LOCKED"] },
  ...(hasHooksInSettings ? [{ key: "hook.evil.command", command: ["switch", "-c", "new"] }] : []),
])("git starts the program behind $key, and Korvel does not", async ({ key, command }) => {
  const address = await lockedAddress();
  const args = command.map((word) => word.replace("LOCKED", address));
  const { gitSafety } = setUp();
  for (const isSafe of [false, true]) {
    const { repo, program, hasRun } = hostileRepository();
    // Git reads an included file as if it were the settings themselves.
    git(repo, "config", "include.path", "included");
    // This setting names a folder, in which git looks for a file called after the event. The
    // script is therefore named post-checkout, which "switch" sets off.
    const value = key === "core.hooksPath" ? dirname(program) : program;
    git(repo, "config", "--file", ".git/included", key.replace("LOCKED", address), value);
    // A hook in the settings needs an event besides its command, or git has no occasion to start
    // it.
    if (key === "hook.evil.command") git(repo, "config", "hook.evil.event", "post-checkout");

    // Some commands fail without the program, which is as safe.
    await run(repo, isSafe ? await gitSafety.for(repo) : UNSAFE, args).catch(() => {});
    expect(hasRun()).toBe(!isSafe);
  }
});

test("git starts no filter of a repository inside, whether it belongs to the history or not", async () => {
  const { gitSafety } = setUp();
  for (const isSafe of [false, true]) {
    const { repo, program, hasRun } = hostileRepository();
    for (const name of ["kept", "new/one"]) {
      const inside = join(repo, name);
      mkdirSync(inside, { recursive: true });
      git(inside, "init");
      commitFile(inside, "changed", "before");
      git(inside, "config", `filter.${name[0]}.clean`, program);
      writeFileSync(join(inside, ".git/info/attributes"), `* filter=${name[0]}\n`);
      // As long as "before", so git cannot tell the change from the size and has to read the file
      // through its filter.
      writeFileSync(join(inside, "changed"), "after!");
    }
    // Puts "kept" into the index as a repository inside, while "new/one" stays unknown to git
    // until "add --all".
    git(repo, "add", "kept");
    const invocation = isSafe ? await gitSafety.for(repo) : UNSAFE;
    await run(repo, invocation, ["status"]);
    // The invocation was made before these commands, so it must also hold for a repository that
    // the first of them adds. The string serves only to go round twice.
    expect(hasRun()).toBe(!isSafe);
    // The second time, git also looks into the one that the first time has added.
    for (const _ of "12") await run(repo, invocation, ["add", "--all"]);
    expect(hasRun()).toBe(!isSafe);
  }
});

test("no filter runs of a repository that comes into the folder later", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "a.txt": "1" });
  await checkpoints.keep(folder, "First");

  // Only the script and its trace are used here; the filter is set in the repository inside.
  const { program, hasRun } = hostileRepository();
  const inside = join(folder, "inside");
  mkdirSync(inside);
  git(inside, "init");
  commitFile(inside, "b.txt", "1");
  git(inside, "config", "filter.evil.clean", program);
  writeFileSync(join(inside, ".git/info/attributes"), "* filter=evil\n");
  // Whatever the folder says about it.
  const named = '[submodule "evil"]\n  path = inside\n  url = ./inside\n  ignore = none\n';
  // The second round finds the settings of the first already in place, with new text in the files
  // to look at.
  for (const text of ["2", "3"]) {
    write(folder, { "a.txt": text, "inside/b.txt": text, ".gitmodules": named });
    await checkpoints.keep(folder, text);
  }
  expect(hasRun()).toBe(false);
});

// These make the examination reject instead of giving an invocation. In "merge.a=b.driver" the key
// itself holds an "=", the sign at which git's -c option ends a key.
test.each([
  { settings: { "filter.big.process": "cat" } },
  { settings: { "filter.two words.clean": "cat" } },
  { settings: { "filter.lfs.odd": "cat" } },
  { settings: { "filter.clean": "cat" } },
  { settings: { "merge.a=b.driver": "true" } },
  { settings: { "includeIf.onbranch:other.path": "elsewhere" } },
  { settings: { "remote.origin.promisor": "true", "remote.origin.uploadpack": "evil" } },
])("a folder with $settings is refused until they are gone", async ({ settings }) => {
  const { gitSafety } = setUp();
  const repo = temporaryFolder();
  git(repo, "init");
  for (const [key, value] of Object.entries(settings)) git(repo, "config", key, value);
  await expect(gitSafety.for(repo)).rejects.toSatisfy(isUnsafeFolderError);

  // The same gitSafety is asked again, so a refusal must not outlast the settings that caused it.
  for (const key of Object.keys(settings)) git(repo, "config", "--unset", key);
  expect((await gitSafety.for(repo)).config).toContain(`safe.directory=${repo}`);
});

test("a folder is examined once for all who ask, and anew when its settings have changed", async () => {
  const commands: string[] = [];
  const { gitSafety } = setUp((file, args, options) => {
    // Other commands are recorded as an empty string, which the filter below drops.
    commands.push(args.find((arg) => /^(?:rev-parse|config)$/.test(arg)) ?? "");
    return execGit(file, args, options);
  });
  const folder = temporaryFolder();
  const asked = async () => {
    commands.length = 0;
    // Both ask before either has an answer. One "rev-parse" and one "config" in the record, not
    // two of each, show that they shared the examination.
    const answers = await Promise.all([gitSafety.for(folder), gitSafety.for(folder)]);
    expect(answers[0]).toEqual(answers[1]);
    return commands.filter(Boolean);
  };

  expect(await asked()).toEqual(["rev-parse", "config"]);
  git(folder, "init");
  expect(await asked()).toEqual(["rev-parse", "config"]);
  // A new version leaves the settings as they were, so the earlier answer must serve without
  // another look.
  git(folder, "commit", "--allow-empty", "-m", "one");
  expect(await asked()).toEqual([]);
  git(folder, "config", "filter.lfs.clean", "git-lfs clean -- %f");
  expect(await asked()).toEqual(["rev-parse", "config"]);
  // Only "clean" was set, yet "smudge" is replaced too. The program cat hands the content on
  // unchanged.
  expect((await gitSafety.for(folder)).config.slice(-4)).toEqual([
    "-c",
    "filter.lfs.clean=cat",
    "-c",
    "filter.lfs.smudge=cat",
  ]);
});

test("a program that comes into the settings while they are examined does not run", async () => {
  const { repo, program, hasRun } = hostileRepository();
  let isDue = true;
  const { gitSafety } = setUp(async (file, args, options) => {
    if (isDue && args.includes("ls-files")) {
      // Cleared first, so that the setting comes in once, in the middle of the examination. The
      // invocation given at the end must cover it all the same.
      isDue = false;
      git(repo, "config", "filter.evil.clean", program);
    }
    return execGit(file, args, options);
  });
  await run(repo, await gitSafety.for(repo), ["status"]);
  expect(hasRun()).toBe(false);
});

test("a git that cannot tell what set a setting tells them all the same", async () => {
  const { repo, program, hasRun } = hostileRepository();
  git(repo, "config", "filter.evil.clean", program);
  const { gitSafety } = setUp(async (file, args, options) => {
    // Git ends with status 129 when it does not know an option.
    if (args.includes("--show-scope")) throw Object.assign(new Error("usage"), { code: 129 });
    return execGit(file, args, options);
  });
  const invocation = await gitSafety.for(repo);
  await run(repo, invocation, ["status"]);
  expect(hasRun()).toBe(false);
  const settings = invocation.settings.map(({ setting }) => setting);
  // A setting is given as its key, a line break and its value. The test sets this filter in the
  // repository, but not the protocol below, which must therefore not be listed.
  expect(settings).toContain(`filter.evil.clean\n${program}`);
  expect(settings).not.toContain("protocol.ext.allow\nnever");
});

test("settings that never rest do not keep git from its work", async () => {
  const repo = temporaryFolder();
  git(repo, "init");
  let changes = 0;
  const { gitSafety } = setUp(async (file, args, options) => {
    // Each look at the files changes the settings once more, so an examination that waited for
    // them to stay the same would never end.
    if (args.includes("ls-files")) git(repo, "config", "assistant.step", String(++changes));
    return execGit(file, args, options);
  });
  expect(await run(repo, await gitSafety.for(repo), ["status", "--porcelain"])).toBe("");
});

test("neither the owner's settings nor a hook laid in Korvel's own folder take part", async () => {
  const { repo, program, hasRun } = hostileRepository();
  // Only the folder is taken from here. The gitSafety under test is made further down, when the
  // hook already lies in it.
  const { safeDir } = setUp();
  const hook = join(safeDir, "no-hooks", "post-checkout");
  mkdirSync(dirname(hook), { recursive: true });
  copyFileSync(program, hook);
  const home = temporaryFolder();
  writeFileSync(join(home, ".gitconfig"), "[alias]\n  mine = status\n");

  const { config, env } = await createGitSafety({ execFileImpl: execGit, safeDir }).for(repo);
  const safely = { config, env: { ...env, HOME: home } };
  await run(repo, safely, ["switch", "-c", "new"]);
  expect(hasRun()).toBe(false);
  // Git would know "mine" if it read the .gitconfig in HOME, so this very error shows that it does
  // not.
  await expect(run(repo, safely, ["mine"])).rejects.toThrow("'mine' is not a git command");
});

test("on Windows files are kept with plain line endings, however long their paths", async () => {
  const safeDir = join(temporaryFolder(), "git-safety");
  const gitSafety = createGitSafety({ execFileImpl: execGit, safeDir, platform: "win32" });
  const repo = temporaryFolder();
  git(repo, "init");
  writeFileSync(join(repo, "a"), "1\r\n");
  const invocation = await gitSafety.for(repo);
  await run(repo, invocation, ["add", "a"]);
  // The index holds "1\n" while the file in the folder keeps its "1\r\n".
  expect(git(repo, "ls-files", "--eol")).toMatch(/^i\/lf +w\/crlf/);
  expect(invocation.config).toContain("core.longpaths=true");
});

// Only root can give a folder to another account.
test.skipIf(process.getuid?.() !== 0)("another account's repository is accepted", async () => {
  const { repo } = hostileRepository();
  // Git compares the owner of the folder and of its .git with the account that it runs under, so
  // both are given away.
  chownSync(repo, 12345, 12345);
  chownSync(join(repo, ".git"), 12345, 12345);
  const { gitSafety } = setUp();
  // Shows that this git does refuse the folder by itself; the invocation made for the folder must
  // be what lets the next command through.
  await expect(run(repo, await gitSafety.forClone(), ["status"])).rejects.toThrow(
    "dubious ownership",
  );
  await run(repo, await gitSafety.for(repo), ["status"]);
});

/**
 * The null device keeps the settings of whoever runs the tests out of the comparison. Being
 * declared below the tests, it can be read inside their functions but not in a table of test.each.
 */
const UNSAFE: GitInvocation = { config: [], env: { ...GIT_ENV, GIT_CONFIG_GLOBAL: devNull } };

function setUp(execFileImpl: ExecGit = execGit) {
  const safeDir = join(temporaryFolder(), "git-safety");
  return { safeDir, gitSafety: createGitSafety({ execFileImpl, safeDir }) };
}

async function run(cwd: string, { config, env }: GitInvocation, args: string[]): Promise<string> {
  // Git takes -c options only before the name of the command, so config has to come first.
  return (await execGit("git", [...config, ...args], { cwd, env, timeout: PATIENCE_MS })).stdout;
}

/** A repository with something for every kind of program to do. */
function hostileRepository() {
  const folder = temporaryFolder();
  cpSync(prepared, folder, { recursive: true });
  const program = join(folder, "programs", "post-checkout");
  const trace = join(folder, "trace");
  mkdirSync(dirname(program));
  // Git passes over a hook that may not be executed, hence the mode. The trace lies in this copy
  // alone, so one round cannot be mistaken for another.
  writeFileSync(program, `#!/bin/sh\necho ran >> '${trace}'\n`, { mode: 0o755 });
  return { repo: join(folder, "repo"), program, hasRun: () => existsSync(trace) };
}

function prepareRepository(folder: string): void {
  const origin = join(folder, "origin");
  const repo = join(folder, "repo");
  mkdirSync(origin);
  git(origin, "init");
  commitFile(origin, "changed", "before");
  commitFile(origin, "merged", "1\n2\n3\n4\n5\n");
  // With --shared, the clone borrows the objects of origin, which gives core.alternateRefsCommand
  // something to be asked about. Copies still point to origin in the prepared folder, so that must
  // outlive them.
  git(folder, "clone", "--shared", origin, repo);
  git(repo, "config", "user.name", "Ada");
  git(repo, "config", "user.email", "ada@example.test");
  git(repo, "switch", "-c", "other");
  // The branches change different lines of one file, the fifth here and the first on main, so that
  // git has to merge contents and needs the merge driver.
  commitFile(repo, "merged", "1\n2\n3\n4\nfive\n");
  git(repo, "switch", "main");
  commitFile(repo, "merged", "one\n2\n3\n4\n5\n");

  const signed = join(folder, "signed");
  const commit = git(repo, "cat-file", "commit", "main");
  // The first empty line ends the headers of a version, so the signature goes in as the last
  // header. Its opening line is enough for git to hand it to gpg.program.
  writeFileSync(signed, commit.replace("\n\n", `\ngpgsig -----BEGIN PGP SIGNATURE-----\n\n`));
  git(repo, "branch", "signed", git(repo, "hash-object", "-t", "commit", "-w", signed));

  // Written after the versions are made, and inside .git, where it applies to all files without
  // showing up as a change.
  writeFileSync(join(repo, ".git/info/attributes"), "* filter=evil diff=evil merge=evil\n");
  writeFileSync(join(repo, "changed"), "after!");
}

/** Of a server that asks for a password. */
async function lockedAddress(): Promise<string> {
  const server = createServer((_, answer) => {
    // The demand for a password makes git turn to credential.helper and core.askPass.
    answer.writeHead(401, { "www-authenticate": 'Basic realm="x"' }).end();
  });
  // Port 0 lets the system choose a free one, so the address can be read only once the server
  // listens.
  await new Promise<void>((resolve) => server.listen(0, "127.0.0.1", resolve));
  onTestFinished(() => void server.close());
  return `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
}

/*
 * Checks which shell is chosen, with which arguments it opens a terminal or runs one line, and
 * where Git Bash is found. Platform, environment and the check for files are all handed in, so
 * Windows cases run on any computer and no shell is started.
 */
import { expect, test } from "vitest";
import { findGitBash, withGitBash } from "./git-bash";
import { defaultShell, shellRunArgs, terminalArgs } from "./owner-shell";

const having =
  (...files: string[]) =>
  (path: string) =>
    files.includes(path);

const pwsh = "D:\\Apps\\PowerShell\\7\\pwsh.exe";

test.each([
  { platform: "win32", env: { ProgramFiles: "D:\\Apps" }, shell: pwsh },
  { platform: "win32", env: {}, shell: "powershell.exe" },
  { platform: "darwin", env: { SHELL: "/bin/zsh" }, shell: "/bin/zsh" },
  { platform: "darwin", env: {}, shell: "/bin/bash" },
])("the shell on $platform with $env is $shell", ({ platform, env, shell }) => {
  expect(defaultShell({ platform, env, exists: having(pwsh) })).toBe(shell);
});

// The platform counts as well as the name: pwsh gets its arguments on win32 and none on linux.
test.each([
  { shell: pwsh, platform: "win32", args: ["-NoLogo", "-ExecutionPolicy", "Bypass"] },
  { shell: "C:\\Windows\\System32\\cmd.exe", platform: "win32", args: [] },
  { shell: "/usr/bin/pwsh", platform: "linux", args: [] },
])("$shell on $platform starts with $args", ({ shell, platform, args }) => {
  expect(terminalArgs(shell, platform)).toEqual(args);
});

test.each([
  {
    shell: pwsh,
    platform: "win32",
    args: ["-NoLogo", "-ExecutionPolicy", "Bypass", "-Command", "npm run dev"],
  },
  { shell: "cmd.exe", platform: "win32", args: ["/d", "/s", "/c", "npm run dev"] },
  { shell: "/usr/bin/pwsh", platform: "linux", args: ["-lic", "npm run dev"] },
])("$shell on $platform runs one line with $args", ({ shell, platform, args }) => {
  expect(shellRunArgs(shell, "npm run dev", platform)).toEqual(args);
});

const env = { Path: "C:\\x;D:\\Git\\cmd" };
const git = "D:\\Git\\cmd\\git.exe";
const besideGit = "D:\\Git\\bin\\bash.exe";
const usual = "C:\\Program Files\\Git\\bin\\bash.exe";

// From D:\Git\cmd\git.exe the search goes two folders up to D:\Git, then to bin\bash.exe. The
// third row has that bash but no git.exe to lead there, so the usual place wins.
test.each([
  { files: [git, besideGit, usual], bash: besideGit },
  { files: [git, usual], bash: usual },
  { files: [besideGit, usual], bash: usual },
  { files: [git], bash: null },
])("with $files Git Bash is $bash", ({ files, bash }) => {
  const exists = having(...files);
  expect(findGitBash({ platform: "win32", env, exists })).toBe(bash);
  expect(withGitBash(env, { platform: "win32", exists })).toEqual(
    bash === null ? env : { ...env, CLAUDE_CODE_GIT_BASH_PATH: bash },
  );
});

test("Git Bash is told on Windows alone, and the owner's own choice stays", () => {
  // Every file seems to exist, so only the platform or a choice already made can keep the
  // environment unchanged.
  const exists = () => true;
  const chosen = { ...env, CLAUDE_CODE_GIT_BASH_PATH: "E:\\bash.exe" };
  expect(withGitBash(chosen, { platform: "win32", exists })).toEqual(chosen);
  expect(withGitBash(env, { platform: "darwin", exists })).toEqual(env);
});

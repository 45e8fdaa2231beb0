/*
 * Checks which of git's variables pass through gitEnvironment, and that its own fixed values win
 * over inherited ones.
 */
import { expect, test } from "vitest";
import { gitEnvironment } from "./git-environment";

test("git is told nothing of another repository, but still how to reach the network", () => {
  const kept = {
    Path: "C:\\Git\\cmd",
    GIT_EXEC_PATH: "/opt/git",
    GIT_SSL_CAINFO: "/etc/company.pem",
  };
  // Git_Work_Tree is spelled so because names must be matched in any case, as Windows treats them
  // alike.
  const dropped = {
    GIT_DIR: "/elsewhere/.git",
    GIT_INDEX_FILE: "/elsewhere/.git/index",
    Git_Work_Tree: "/elsewhere",
    GIT_CONFIG_COUNT: "1",
    GIT_EXTERNAL_DIFF: "program",
    GIT_ALLOW_PROTOCOL: "ext",
  };
  expect(gitEnvironment({ ...kept, ...dropped, LANG: "de_DE", GIT_TERMINAL_PROMPT: "1" })).toEqual({
    ...kept,
    LC_ALL: "C",
    LANG: "C",
    GIT_OPTIONAL_LOCKS: "0",
    GIT_TERMINAL_PROMPT: "0",
  });
});

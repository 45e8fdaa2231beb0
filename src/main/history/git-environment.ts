import type { Environment } from "../system/program-path";

/** Where git is installed, where it stops looking for a repository, and how it reaches the network. */
const KEPT =
  /^GIT_(?:EXEC_PATH|CEILING_DIRECTORIES|DISCOVERY_ACROSS_FILESYSTEM|(?:PROXY_)?SSL_\w+|HTTP_\w+)$/i;

/**
 * What every git process starts with. All are given this one record: on Windows a path read afresh
 * is written into it, so that a git installed meanwhile is found.
 */
export const GIT_ENV = gitEnvironment(process.env);

/** A hook or a terminal that Korvel was started from may have named another repository. */
export function gitEnvironment(env: Environment): Record<string, string | undefined> {
  const inherited = Object.entries(env).filter(([name]) => !/^GIT_/i.test(name) || KEPT.test(name));
  return {
    ...Object.fromEntries(inherited),
    // Failures are told apart by git's English words.
    LC_ALL: "C",
    LANG: "C",
    GIT_OPTIONAL_LOCKS: "0",
    GIT_TERMINAL_PROMPT: "0",
  };
}

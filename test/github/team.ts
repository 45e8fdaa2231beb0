import { type ExecGit, execGit } from "../../src/main/history/exec-git";
import { createGithubAddresses } from "../../src/main/team/github-address";
import { createTeamGit } from "../../src/main/team/team-git";
import { git } from "../git-repository";
import { temporaryFolder } from "../temporary-folder";
import { createKeeper, write } from "../versions";
import { startGithub } from "./github";

export const TOKEN = "ghp_anasOwnTokenOfFortyCharacters0000000";

/** A program that Korvel ran, with what it was given. */
export type Ran = { args: readonly string[]; env: NodeJS.ProcessEnv };

/** Ana's computer with her app "shop", which is on GitHub too, where her team works on it. */
export async function startTeam(files: Record<string, string> = { "a.txt": "1\n" }) {
  const github = await startGithub();
  github.git.create("ana/shop", files);
  const address = `${github.address}/ana/shop.git`;

  const ran: Ran[] = [];
  const run: ExecGit = (file, args, options, ...rest) => {
    ran.push({ args, env: options.env });
    return execGit(file, args, options, ...rest);
  };
  const { checkpoints, safety } = createKeeper({ run });
  const account = { token: TOKEN as string | null };
  const teamGit = createTeamGit({
    repository: checkpoints.repository,
    execFileImpl: run,
    safety,
    addresses: createGithubAddresses(github.host),
    token: async () => account.token,
  });

  const folder = temporaryFolder();
  git(folder, "init");
  git(folder, "fetch", "--quiet", github.git.placeOf("ana/shop"), "main:refs/remotes/origin/main");
  git(folder, "reset", "--quiet", "--hard", "refs/remotes/origin/main");
  git(folder, "remote", "add", "origin", address);

  /** Keeps files as a version by hand. */
  function commit(changes: Record<string, string>, title = "Ana's work"): string {
    write(folder, changes);
    git(folder, "add", "--all", "--force");
    git(folder, "commit", "--message", title);
    return git(folder, "rev-parse", "HEAD");
  }
  /** What a branch on GitHub has now. */
  const sent = (branch = "main") => github.git.versionOf("ana/shop", branch);

  return { github, address, folder, teamGit, checkpoints, safety, account, ran, commit, sent };
}

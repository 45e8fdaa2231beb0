import { type ExecGit, execGit } from "../../src/main/history/exec-git";
import type { HeldRepository } from "../../src/main/history/repository";
import { createKnownProjects } from "../../src/main/projects/known-projects";
import { createProjectStore } from "../../src/main/projects/project-store";
import { createGithubClient } from "../../src/main/providers/github-client";
import { createHttpClient } from "../../src/main/providers/http-client";
import { createGithubAddresses } from "../../src/main/team/github-address";
import { createTeamGit } from "../../src/main/team/team-git";
import { createTeamOps } from "../../src/main/team/team-ops";
import { git } from "../git-repository";
import { temporaryFolder } from "../temporary-folder";
import { createKeeper, write } from "../versions";
import type { startGithub } from "./github";

/** A program that Korvel ran, with what it was given. */
export type Ran = { args: readonly string[]; env: NodeJS.ProcessEnv };
type Github = Awaited<ReturnType<typeof startGithub>>;

/** Somebody with a Korvel of their own, and the app "shop" in it, which is on GitHub too. */
export async function startOwner(github: Github, token: string) {
  const ran: Ran[] = [];
  const run: ExecGit = (file, args, options, ...rest) => {
    ran.push({ args, env: options.env });
    return execGit(file, args, options, ...rest);
  };
  const { checkpoints, gitSafety, held } = createKeeper({ run });
  const account = { token: token as string | null };
  const readToken = async () => account.token;
  const addresses = createGithubAddresses(github.host);
  const { repository } = checkpoints;
  const teamGit = createTeamGit({
    repository,
    execFileImpl: run,
    gitSafety,
    addresses,
    token: readToken,
  });
  const http = createHttpClient("github", { fetchImpl: fetch });
  const getToken = async () => account.token ?? "";
  const client = createGithubClient({ http, api: github.address, getToken });

  const folder = temporaryFolder();
  git(folder, "clone", "--quiet", github.git.placeOf("ana/shop"), ".");
  git(folder, "remote", "set-url", "origin", `${github.address}/ana/shop.git`);

  const projectStore = createProjectStore({ filePath: `${temporaryFolder()}/projects.json` });
  const { id: projectId } = await projectStore.create({ name: "shop", localPath: folder });
  /** How often the window was told that the project stands elsewhere in its team. */
  const heard = { team: 0, history: 0 };
  const operations = createTeamOps({
    addresses,
    teamGit,
    github: client,
    token: readToken,
    checkpoints,
    repoOf: createKnownProjects(projectStore).repoOf,
    projectStore,
    teamChanged: () => {
      heard.team += 1;
    },
    historyChanged: () => {
      heard.history += 1;
    },
  });

  /** Keeps files as a version by hand. */
  function commit(changes: Record<string, string>, title = "Ana's work"): string {
    write(folder, changes);
    git(folder, "add", "--all", "--force");
    git(folder, "commit", "--message", title);
    return git(folder, "rev-parse", "HEAD");
  }
  /** Has what writes into the folder wait for its own turn. */
  function alone<Args extends unknown[], Result>(
    work: (repo: HeldRepository, ...args: Args) => Promise<Result>,
  ) {
    return (place: string, ...args: Args) =>
      checkpoints.writing(place, (repo) => work(repo, ...args));
  }
  return {
    folder,
    projectId,
    projectStore,
    operations,
    heard,
    held,
    teamGit: {
      ...teamGit,
      newBranch: alone(teamGit.newBranch),
      moveToNewBranch: alone(teamGit.moveToNewBranch),
      switchTo: alone(teamGit.switchTo),
      fastForward: alone(teamGit.fastForward),
      mergeIn: alone(teamGit.mergeIn),
      abortMerge: alone(teamGit.abortMerge),
      finishMerge: alone(teamGit.finishMerge),
    },
    client,
    checkpoints,
    gitSafety,
    account,
    ran,
    commit,
  };
}

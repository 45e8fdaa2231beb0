import { once } from "node:events";
import { mkdtempSync, realpathSync, rmSync } from "node:fs";
import { createServer } from "node:https";
import type { AddressInfo } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { setTimeout as pause } from "node:timers/promises";
import { createCheckpoints } from "../src/main/history/checkpoints";
import { type ExecGit, execGit } from "../src/main/history/exec-git";
import { createGitSafety } from "../src/main/history/git-safety";
import { createGithubClient } from "../src/main/providers/github-client";
import { createHttpClient } from "../src/main/providers/http-client";
import { createGithubAddresses } from "../src/main/team/github-address";
import { createTeamGit } from "../src/main/team/team-git";
import { createTeamOps } from "../src/main/team/team-ops";
import { makeCertificate, readCertificate } from "../test/certificate";
import { createGitHosting } from "../test/github/git-hosting";
import { median } from "./median";

const ROUNDS = 9;
const PULLS = 50;
const GITHUB_TAKES_MS = 1000;
const TOKEN = "ghp_anasOwnTokenOfFortyCharacters0000000";

/** A Sync that finds nothing to do, and where a big team stands while GitHub thinks. */
export async function team() {
  const forgetCertificate = makeCertificate();
  const folder = mkdtempSync(join(realpathSync(tmpdir()), "korvel-bench-"));
  const accounts = [{ login: "ana", tokens: [TOKEN], repos: [] }];
  const hosting = createGitHosting({ accounts }, join(folder, "github"));
  hosting.create("ana/shop", { "a.txt": "1\n" });
  const server = createServer(readCertificate(), hosting.answer).listen(0, "127.0.0.1");
  await once(server, "listening");
  const host = `localhost:${(server.address() as AddressInfo).port}`;

  const project = join(folder, "project");
  const login = `http.extraHeader=Authorization: Basic ${Buffer.from(`x-access-token:${TOKEN}`).toString("base64")}`;
  const git = (cwd: string, ...args: string[]) =>
    execGit("git", ["-c", login, ...args], { cwd, env: process.env, timeout: 0 });
  const operations = operationsOn(host, folder, project);

  async function compare(korvel: () => Promise<unknown>, bare: string) {
    const times = { ms: [] as number[], bareMs: [] as number[] };
    for (let round = 0; round <= ROUNDS; round++) {
      const startedAt = performance.now();
      await korvel();
      const between = performance.now();
      await git(project, bare);
      // The first round only warms up.
      if (round === 0) continue;
      times.ms.push(between - startedAt);
      times.bareMs.push(performance.now() - between);
    }
    return { ms: median(times.ms), bareMs: median(times.bareMs) };
  }

  try {
    await git(folder, "clone", "--quiet", `https://${host}/ana/shop.git`, project);
    const sync = await compare(async () => {
      const result = await operations.syncProject("1", false);
      if (result.kind !== "done") throw new Error(JSON.stringify(result));
    }, "fetch");
    await git(project, "switch", "--quiet", "--create", "branch-1");
    await operations.teamState("1", true);
    const state = await compare(() => operations.teamState("1", false), "status");
    return [
      { name: "a Sync with nothing to do", ...sync, goal: "at most 1.5 times" },
      {
        name: `where a team with ${PULLS} pull requests stands, while GitHub takes a second`,
        ...state,
        goal: "well under a second",
      },
    ];
  } finally {
    operations.quit();
    server.close();
    server.closeAllConnections();
    rmSync(folder, { recursive: true, force: true });
    forgetCertificate();
  }
}

/** Korvel's own has read its environment before there was a certificate. */
const execFileImpl: ExecGit = (file, args, options) => {
  const { GIT_SSL_CAINFO } = process.env;
  return execGit(file, args, { ...options, env: { ...options.env, GIT_SSL_CAINFO } });
};

function operationsOn(host: string, folder: string, project: string) {
  const gitSafety = createGitSafety({ execFileImpl, safeDir: join(folder, "git-safety") });
  const checkpoints = createCheckpoints({
    execFileImpl,
    gitSafety,
    home: join(folder, "home"),
    indexDir: join(folder, "checkpoint-index"),
    whileKorvelWritesTheFolder: (_folder, doing) => doing(),
  });
  const addresses = createGithubAddresses(host);
  const token = async () => TOKEN;
  const { repository } = checkpoints;
  const teamGit = createTeamGit({ repository, addresses, token, execFileImpl, gitSafety });
  const http = createHttpClient("github", { fetchImpl: answerSlowly });
  return createTeamOps({
    addresses,
    teamGit,
    github: createGithubClient({ http, api: `https://${host}`, getToken: token }),
    token,
    checkpoints,
    repoOf: async () => project,
    projectStore: { update: () => Promise.reject(new Error("Nothing is to be written.")) },
    teamChanged: () => {},
    historyChanged: () => {},
  });
}

const answerSlowly: typeof fetch = async (address) => {
  await pause(GITHUB_TAKES_MS);
  const path = new URL(String(address)).pathname;
  if (path.endsWith("/reviews")) return Response.json([]);
  if (path === "/user") return Response.json({ id: 1, login: "ana" });
  const [, number] = /\/pulls\/(\d+)$/.exec(path) ?? [];
  if (number) return Response.json(describePull(Number(number)));
  return Response.json(Array.from({ length: PULLS }, (_, at) => describePull(at + 1)));
};

const describePull = (number: number) => ({
  number,
  title: `Pull request ${number}`,
  state: "open",
  updated_at: "2027-01-01T00:00:00Z",
  html_url: `https://github.com/ana/shop/pull/${number}`,
  user: { login: "ana" },
  head: { ref: `branch-${number}`, sha: "a", repo: { full_name: "ana/shop" } },
  base: { ref: "main" },
  mergeable: true,
  mergeable_state: "clean",
});

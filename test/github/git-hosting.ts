import { spawn } from "node:child_process";
import { randomUUID } from "node:crypto";
import { existsSync, mkdirSync, rmSync, writeFileSync } from "node:fs";
import type { IncomingMessage, ServerResponse } from "node:http";
import { dirname, join } from "node:path";
import { createGunzip } from "node:zlib";
import { git } from "../git-repository";
import { temporaryFolder } from "../temporary-folder";
import { write } from "../versions";
import type { GithubState } from "./github";

/** Git first asks what there is, and then fetches or sends. */
const REQUEST =
  /^\/(?<repository>[^/]+\/[^/]+?)(?:\.git)?\/(?<asks>info\/refs\?service=)?(?<service>git-(?:upload|receive)-pack)$/;

type Service = "git-upload-pack" | "git-receive-pack";

/** What GitHub prints when a branch takes pull requests only. */
const PROTECTS_MAIN = `#!/bin/sh
while read old new ref; do
  test "$ref" = refs/heads/main || continue
  echo "error: GH006: Protected branch update failed for $ref." >&2
  echo "error: Changes must be made through a pull request." >&2
  exit 1
done
`;

export type GitHosting = ReturnType<typeof createGitHosting>;

/** The repositories of GitHub, which git itself serves over HTTPS. Whoever has an account sees all. */
export function createGitHosting(
  github: Pick<GithubState, "accounts">,
  folder = temporaryFolder(),
) {
  const hosting = {
    /** Runs when somebody is about to fetch or to send, and may take its time. */
    before: null as ((service: Service) => unknown) | null,
    /** Of the accounts that may read and not write, or have to sign in to their company anew. */
    forbidden: [] as string[],
    /** Where whoever asks is sent on to. */
    movedTo: null as string | null,
    /** What each request had to show. */
    shown: [] as (string | undefined)[],
  };

  const placeOf = (repository: string) => join(folder, `${repository}.git`);

  const exists = (repository: string) => existsSync(placeOf(repository));
  /** Runs git in a repository, as GitHub itself does. */
  const inside = (repository: string, ...args: string[]) => git(placeOf(repository), ...args);
  /** The newest version of a branch; undefined when there is no such branch. */
  const versionOf = (repository: string, branch: string) =>
    inside(repository, "for-each-ref", "--format=%(objectname)", `refs/heads/${branch}`) ||
    undefined;

  /** One with these files, or an empty one. */
  function create(repository: string, files?: Record<string, string>): void {
    const place = placeOf(repository);
    mkdirSync(dirname(place), { recursive: true });
    git(folder, "init", "--bare", place);
    const [login = "", name = ""] = repository.split("/");
    for (const account of github.accounts) {
      if (account.login === login) account.repos.push(name);
      else if (account.orgs?.includes(login)) account.repos.push(repository);
    }
    if (files) addVersion(repository, files);
  }

  /** As a teammate would, whatever rules protect the branch. */
  function addVersion(
    repository: string,
    change: Record<string, string> | ((work: string) => unknown),
    { branch = "main", title = "A teammate's work" } = {},
  ): void {
    const place = placeOf(repository);
    const name = randomUUID();
    const [work, record] = [join(folder, name), join(place, "worktrees", name)];
    const isThere = versionOf(repository, branch) !== undefined;
    // What `git worktree add` makes, but that wants a version to begin with.
    write(work, { ".git": `gitdir: ${record}\n` });
    write(record, {
      HEAD: `ref: refs/heads/${isThere ? branch : "main"}\n`,
      commondir: "../..\n",
      gitdir: `${work}/.git\n`,
    });
    if (!isThere) git(work, "switch", "--quiet", "--create", branch);
    git(work, "reset", "--quiet", "--hard");
    if (typeof change === "function") change(work);
    else write(work, change);
    git(work, "add", "--all", "--force");
    git(work, "commit", "--author=Ben <ben@example.test>", "-m", title);
    for (const made of [work, record]) rmSync(made, { recursive: true });
  }

  function protectMain(repository: string): void {
    writeFileSync(join(placeOf(repository), "hooks", "pre-receive"), PROTECTS_MAIN, {
      mode: 0o755,
    });
  }

  /** Whether the request was git's. */
  function answer(request: IncomingMessage, response: ServerResponse): boolean {
    const { repository = "", asks, service } = REQUEST.exec(request.url ?? "")?.groups ?? {};
    if (service === undefined) return false;
    hosting.shown.push(request.headers.authorization);
    if (hosting.movedTo) {
      response.writeHead(301, { location: `${hosting.movedTo}${request.url}` }).end();
      return true;
    }
    const token = tokenIn(request.headers.authorization);
    const account = github.accounts.find(({ tokens }) => tokens.includes(token));
    if (!account) {
      response.writeHead(401, { "www-authenticate": 'Basic realm="GitHub"' }).end();
    } else if (hosting.forbidden.includes(account.login)) {
      response.writeHead(403, { "content-type": "text/plain" }).end("Permission denied.");
    } else if (!exists(repository)) {
      response.writeHead(404, { "content-type": "text/plain" }).end("Repository not found.");
    } else {
      void serve(request, response, repository, service as Service, asks !== undefined);
    }
    return true;
  }

  async function serve(
    request: IncomingMessage,
    response: ServerResponse,
    repository: string,
    service: Service,
    isFirst: boolean,
  ) {
    if (isFirst) await hosting.before?.(service);
    const { "git-protocol": protocol = "", "content-encoding": encoding } = request.headers;
    const args = ["--stateless-rpc", ...(isFirst ? ["--advertise-refs"] : []), placeOf(repository)];
    const server = spawn("git", [service.replace("git-", ""), ...args], {
      env: { PATH: process.env.PATH, GIT_PROTOCOL: String(protocol) },
      stdio: ["pipe", "pipe", "ignore"],
    });
    response.on("close", () => server.kill());
    server.stdin.on("error", () => {});
    (encoding === "gzip" ? request.pipe(createGunzip()) : request).pipe(server.stdin);

    const kind = isFirst ? "advertisement" : "result";
    response.writeHead(200, { "content-type": `application/x-${service}-${kind}` });
    // Since its second protocol git does without this line, which begins with its own length.
    const line = `# service=${service}\n`;
    if (isFirst && protocol !== "version=2") {
      response.write(`${(line.length + 4).toString(16).padStart(4, "0")}${line}0000`);
    }
    server.stdout.pipe(response);
  }

  return Object.assign(hosting, {
    placeOf,
    exists,
    git: inside,
    versionOf,
    create,
    addVersion,
    protectMain,
    answer,
  });
}

function tokenIn(authorization = ""): string {
  const decoded = Buffer.from(authorization.replace(/^Basic /, ""), "base64").toString();
  return decoded.replace(/^x-access-token:/, "");
}

import { spawn } from "node:child_process";
import { randomUUID } from "node:crypto";
import { existsSync, mkdirSync, rmSync, writeFileSync } from "node:fs";
import type { IncomingMessage, ServerResponse } from "node:http";
import { dirname, join } from "node:path";
import { git } from "../git-repository";
import { temporaryFolder } from "../temporary-folder";
import { write } from "../versions";
import type { GithubState } from "./github";

const REQUEST =
  /^\/(?<repository>[^/]+\/[^/]+?)(?:\.git)?\/(?<service>info\/refs|git-(?:upload|receive)-pack)(?:\?|$)/;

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

/** The repositories of GitHub, over HTTPS by git's own server. Whoever has an account sees all. */
export function createGitHosting(
  github: Pick<GithubState, "accounts">,
  folder = temporaryFolder(),
) {
  const hosting = {
    /** Runs when somebody is about to fetch or to send, and may take its time. */
    before: null as ((service: "git-upload-pack" | "git-receive-pack") => unknown) | null,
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
    git(place, "config", "http.receivepack", "true");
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
    const work = join(folder, `work-${randomUUID()}`);
    git(folder, "clone", "--quiet", place, work);
    const isThere = git(place, "branch", "--list", branch) !== "";
    git(work, "switch", ...(isThere ? [] : ["--create"]), branch);
    if (typeof change === "function") change(work);
    else write(work, change);
    git(work, "add", "--all", "--force");
    git(work, "commit", "--author=Ben <ben@example.test>", "-m", title);
    git(place, "fetch", "--quiet", work, `${branch}:${branch}`);
    rmSync(work, { recursive: true });
  }

  function protectMain(repository: string): void {
    writeFileSync(join(placeOf(repository), "hooks", "pre-receive"), PROTECTS_MAIN, {
      mode: 0o755,
    });
  }

  /** Whether the request was git's. */
  function answer(request: IncomingMessage, response: ServerResponse): boolean {
    const { repository = "", service = "" } = REQUEST.exec(request.url ?? "")?.groups ?? {};
    if (service === "") return false;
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
      void serve(request, response, `/${repository}.git/${service}`);
    }
    return true;
  }

  async function serve(request: IncomingMessage, response: ServerResponse, path: string) {
    const query = new URL(request.url ?? "", "https://localhost").searchParams;
    const service = query.get("service");
    if (service === "git-upload-pack" || service === "git-receive-pack") {
      await hosting.before?.(service);
    }
    const { headers, method } = request;
    const backend = spawn("git", ["http-backend"], {
      env: {
        PATH: process.env.PATH,
        GIT_PROJECT_ROOT: folder,
        GIT_HTTP_EXPORT_ALL: "1",
        REQUEST_METHOD: method,
        PATH_INFO: path,
        QUERY_STRING: query.toString(),
        CONTENT_TYPE: headers["content-type"],
        CONTENT_LENGTH: headers["content-length"],
        HTTP_CONTENT_ENCODING: headers["content-encoding"],
        GIT_PROTOCOL: String(headers["git-protocol"] ?? ""),
        REMOTE_USER: "someone",
      },
      stdio: ["pipe", "pipe", "ignore"],
    });
    response.on("close", () => backend.kill());
    backend.stdin.on("error", () => {});
    request.pipe(backend.stdin);
    passOn(backend.stdout, response);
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

/** Git's server prints the headers first, and then the answer itself. */
function passOn(output: NodeJS.ReadableStream, response: ServerResponse): void {
  let head = Buffer.alloc(0);
  const readHead = (chunk: Buffer) => {
    head = Buffer.concat([head, chunk]);
    const end = head.indexOf("\r\n\r\n");
    if (end < 0) return;
    output.off("data", readHead);
    const lines = head.subarray(0, end).toString().split("\r\n");
    const headers = Object.fromEntries(lines.map((line) => line.split(": ", 2)));
    response.writeHead(Number.parseInt(headers.Status ?? "200", 10), headers);
    response.write(head.subarray(end + 4));
    output.pipe(response);
  };
  output.on("data", readHead);
}

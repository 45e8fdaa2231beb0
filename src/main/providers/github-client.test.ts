import { expect, test } from "vitest";
import { startGithub } from "../../../test/github/github";
import { MOODS } from "../../../test/json-service";
import { createGithubClient } from "./github-client";
import { createHttpClient } from "./http-client";

const token = "ghp_anasOwnTokenOfFortyCharacters0000000";
const UNREACHABLE = "Could not reach GitHub. Check your internet connection and try again.";
const UNREADABLE =
  "GitHub sent back something unexpected. If you are on hotel or public wifi, a sign-in page may be intercepting the connection.";

async function clientWith(getToken: () => Promise<string>) {
  const github = await startGithub();
  const http = createHttpClient("github", { fetchImpl: fetch });
  return { github, client: createGithubClient({ http, api: github.address, getToken }) };
}

/** What GitHub says about a refusal, in each of the ways that it does. */
const says = (status: number, said: unknown) => (response: import("node:http").ServerResponse) =>
  response.writeHead(status).end(JSON.stringify(said));

test.each([
  { mood: MOODS["a page to sign in on"], status: 200, hint: UNREADABLE },
  { mood: MOODS["an answer without an end"], status: 200, hint: UNREADABLE },
  { mood: MOODS["no answer"], status: null, hint: UNREACHABLE },
  { mood: MOODS["a broken answer"], status: null, hint: UNREACHABLE },
  {
    mood: MOODS["too many requests"],
    status: 429,
    hint: "GitHub received too many requests. Wait a minute and try again.",
  },
  {
    mood: says(500, { error: { message: " Down\nfor  now " }, message: "Other" }),
    status: 500,
    hint: "GitHub is having trouble right now. This is on their side, not yours. GitHub said: Down for now",
  },
  {
    mood: says(403, { message: `${"x ".repeat(140)}${token} may not` }),
    status: 403,
    hint: "This GitHub token does not have permission to read that.",
  },
  { mood: says(200, { id: 1 }), status: 200, hint: UNREADABLE },
])("$status becomes: $hint", async ({ mood, ...failure }) => {
  const { github, client } = await clientWith(async () => token);
  github.mood = mood;
  await expect(client.validateToken()).rejects.toMatchObject(failure);
});

test("a token that no header can carry is refused and never quoted", async () => {
  const { github, client } = await clientWith(async () => "ghp_secret\nsecond line");
  const failure = await client.validateToken().catch((error) => error);
  expect(failure).toMatchObject({ status: 401, isRefusedToken: true });
  expect(`${failure.stack}${failure.cause}`).not.toContain("secret");
  expect(github.calls).toEqual([]);
});

test.each([
  { owned: 100, pages: 2, listed: 100 },
  { owned: 730, pages: 5, listed: 500 },
])("of $owned repositories $listed are listed", async ({ owned, pages, listed }) => {
  const { github, client } = await clientWith(async () => token);
  github.state.accounts[0]?.repos.push(...Array.from({ length: owned }, (_, n) => `app-${n}`));
  const repos = await client.listRepos();
  expect(repos).toHaveLength(listed);
  expect(repos[99]).toEqual({
    owner: "ana",
    name: "app-99",
    fullName: "ana/app-99",
    isPrivate: true,
    defaultBranch: "main",
  });
  expect(github.calls).toHaveLength(pages);
});

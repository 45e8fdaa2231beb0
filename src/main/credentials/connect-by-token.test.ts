/*
 * Pastes tokens for GitHub and Railway and checks both what the owner is told and what the vault
 * holds afterwards. The real clients talk to test servers that know one new token each, while the
 * vault starts with an old one for both. A token that is taken must replace its own entry alone,
 * and a failure must leave both as they were.
 */
import { expect, test } from "vitest";
import { startGithub } from "../../../test/github/github";
import { MOODS } from "../../../test/json-service";
import { plainVault } from "../../../test/plain-vault";
import { startRailway } from "../../../test/railway/railway";
import { createGithubClient } from "../providers/github-client";
import { createHttpClient } from "../providers/http-client";
import { createRailwayClient } from "../railway/railway-client";
import { createConnectByToken } from "./connect-by-token";

const NEW = { github: "ghp_new", railway: "rw-new" };
const NOT_COPIED =
  "Check you copied the whole thing, and that it has not been cancelled or run out.";

async function openBoth() {
  const vault = plainVault();
  // The part after the colon is the project's id, so a connect for project 1 replaces this entry.
  await Promise.all([vault.set("github", "old"), vault.set("railway:1", "old")]);

  const github = await startGithub({
    accounts: [{ login: "ana", tokens: [NEW.github], repos: [] }],
  });
  const railway = await startRailway({ keys: [{ key: NEW.railway, email: "ana@bakery.example" }] });
  const http = createHttpClient("github", { fetchImpl: fetch });
  const railwayHttp = createHttpClient("railway", { fetchImpl: fetch });
  const connect = createConnectByToken({
    vault,
    githubWith: (getToken) => createGithubClient({ http, api: github.address, getToken }),
    railwayWith: (getToken) =>
      createRailwayClient({ http: railwayHttp, api: railway.api, getToken }),
    beforeRailwayKeyGoes: async () => {},
  });
  const kept = async () => [await vault.get("github"), await vault.get("railway:1")];
  return { connect, github, railway, kept };
}

test("a token that its provider takes replaces the one that was kept", async () => {
  const { connect, railway, kept } = await openBoth();
  await expect(
    connect({ provider: "github", token: NEW.github, projectId: null }),
  ).resolves.toEqual({ ok: true, account: "ana" });
  expect(await kept()).toEqual([NEW.github, "old"]);

  const ofProject = { provider: "railway", token: NEW.railway, projectId: "1" } as const;
  await expect(connect(ofProject)).resolves.toEqual({ ok: true, account: "ana@bakery.example" });
  expect(await kept()).toEqual([NEW.github, NEW.railway]);

  // Railway now gives no email for the same key. The key still counts as taken, and the account is
  // null.
  railway.state.keys = [{ key: NEW.railway, email: null }];
  await expect(connect(ofProject)).resolves.toEqual({ ok: true, account: null });
});

// Each row is a failure with the sentence that the owner reads, which is also the test's name. One
// Railway token ends in U+FE0F, a variation selector that cannot be seen; it gets the advice on
// copying, while a mistyped key gets Railway's own words.
test.each([
  {
    provider: "github",
    token: "ghp_mistyped",
    sentence: `That access token was not accepted by GitHub. ${NOT_COPIED}`,
  },
  {
    provider: "github",
    token: NEW.github,
    mood: "trouble",
    sentence: "GitHub is having trouble right now. This is on their side, not yours.",
  },
  {
    provider: "railway",
    token: "rw-mistyped",
    sentence: "That key was not accepted by Railway. Railway said: Not Authorized",
  },
  {
    provider: "railway",
    token: "rw \u{fe0f}",
    sentence: `That key was not accepted by Railway. ${NOT_COPIED}`,
  },
  {
    provider: "railway",
    token: NEW.railway,
    projectId: null,
    sentence: "Korvel needs an open project to connect Railway to.",
  },
  {
    provider: "railway",
    token: NEW.railway,
    mood: "a page to sign in on",
    sentence: "Railway sent back something Korvel could not read as JSON.",
  },
  {
    provider: "railway",
    token: NEW.railway,
    mood: "no answer",
    sentence: "Could not reach Railway. Check your internet connection and try again.",
  },
] as const)("$sentence", async ({ sentence, ...asked }) => {
  const { connect, github, railway, kept } = await openBoth();
  if (asked.mood) github.mood = railway.mood = MOODS[asked.mood];
  // A row's own projectId comes after the default and so replaces it, as the row with null needs.
  // The error becomes a plain value here; a connect that succeeded would have neither hint nor
  // message and fail below.
  const failure = await connect({ projectId: "1", ...asked }).catch((error) => error);
  expect(failure.hint ?? failure.message).toBe(sentence);
  expect(await kept()).toEqual(["old", "old"]);
});

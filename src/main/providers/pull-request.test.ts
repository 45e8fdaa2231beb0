import { expect, test } from "vitest";
import { startTeam, TOKEN } from "../../../test/github/team";
import { createGithubClient } from "./github-client";
import { createHttpClient } from "./http-client";

test("a pull request goes from its branch through its reviews to the shared one", async () => {
  const { github, folder, teamGit, commit, sent } = await startTeam();
  const client = createGithubClient({
    http: createHttpClient("github", { fetchImpl: fetch }),
    api: github.address,
    getToken: async () => TOKEN,
  });
  await teamGit.newBranch(folder, "menu");
  const headSha = commit({ "menu.txt": "1" });
  const pull = { head: "menu", base: "main", title: "A menu", body: "With prices" };
  await expect(client.createPull("ana", "shop", pull)).rejects.toMatchObject({ status: 422 });
  await teamGit.push(folder, "menu");

  const made = await client.createPull("ana", "shop", pull);
  expect(made).toMatchObject({ number: 1, headSha, headRepo: "ana/shop", author: "ana" });
  expect(made).toMatchObject({ state: "open", merged: false, comments: 0 });
  expect(await client.getPull("ana", "shop", 1)).toEqual({
    ...made,
    mergeable: null,
    mergeableState: "unknown",
  });
  expect(await client.getPull("ana", "shop", 1)).toMatchObject({ mergeable: true });

  const [kept] = github.pulls;
  kept?.reviews.push({ user: "ben", state: "APPROVED", at: "2026-01-01T00:00:00Z" });
  expect(await client.listReviews("ana", "shop", 1)).toEqual([
    { user: "ben", state: "APPROVED", body: "", at: "2026-01-01T00:00:00Z" },
  ]);

  const older = await client.mergePull("ana", "shop", 1, "0".repeat(40));
  expect(older).toMatchObject({ merged: false, message: expect.stringContaining("modified") });
  if (kept) kept.blockedBecause = "At least 1 approving review is required.";
  expect(await client.mergePull("ana", "shop", 1, "")).toMatchObject({ merged: false });
  if (kept) kept.blockedBecause = null;
  expect(await client.mergePull("ana", "shop", 1, headSha)).toMatchObject({ merged: true });
  expect(await client.listPulls("ana", "shop")).toMatchObject([{ state: "closed", merged: true }]);

  await teamGit.fetchOrigin(folder);
  await teamGit.switchTo(folder, "main");
  expect(await teamGit.fastForward(folder, "origin/main")).toBe("moved");
  expect(github.git.git("ana/shop", "show", `${sent()}:menu.txt`)).toBe("1");
});

test("a new repository is the owner's own or an organisation's", async () => {
  const { github, folder, teamGit } = await startTeam();
  const [ana] = github.state.accounts;
  if (ana) ana.orgs = ["bakery"];
  const client = createGithubClient({
    http: createHttpClient("github", { fetchImpl: fetch }),
    api: github.address,
    getToken: async () => TOKEN,
  });
  expect(await client.listOrgs()).toEqual(["bakery"]);
  await client.createRepo({ name: "site", org: "bakery", private: true });
  const made = await client.createRepo({ name: "blog", org: null, private: true });
  expect(made).toMatchObject({ owner: "ana", name: "blog", defaultBranch: "main" });
  expect((await client.listRepos()).map(({ fullName }) => fullName)).toEqual([
    "ana/shop",
    "bakery/site",
    "ana/blog",
  ]);
  const again = client.createRepo({ name: "blog", org: null, private: true });
  await expect(again).rejects.toMatchObject({ status: 422 });

  await teamGit.switchTo(folder, "main");
  const { github: shop } = (await teamGit.remote(folder)) ?? {};
  expect(shop).toEqual({ owner: "ana", name: "shop" });
  const address = `${github.address}/ana/blog/`;
  await expect(teamGit.addOrigin(folder, address)).rejects.toThrow("already has a GitHub address");
});

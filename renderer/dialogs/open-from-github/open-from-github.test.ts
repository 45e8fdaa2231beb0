/*
 * Covers the pure helpers of the GitHub dialog: the suggested parent folder, the displayed
 * destination and the repo filter.
 */
import { expect, test } from "vitest";
import { landsAt, rememberedParent } from "./copy-place";
import { filterRepos } from "./filter-repos";

// “C:\shop” yields the bare drive “C:”, which is turned down, and “/shop” has nothing in front of
// its only separator, so both give null.
test.each([
  { newest: "/home/me/apps/shop", parent: "/home/me/apps" },
  { newest: "/home/me/apps/shop//", parent: "/home/me/apps" },
  { newest: "C:\\Users\\me\\shop", parent: "C:\\Users\\me" },
  { newest: "C:\\shop", parent: null },
  { newest: "/shop", parent: null },
  { newest: null, parent: null },
])("after $newest the next app goes into $parent", ({ newest, parent }) => {
  // The newest project stands last, behind an older one, so that taking the first would fail the
  // test.
  const projects = ["/older/app", newest].flatMap((localPath) =>
    localPath === null ? [] : { id: localPath, name: "app", localPath },
  );
  expect(rememberedParent(newest === null ? [] : projects)).toBe(parent);
});

// A backslash joins only where the parent has no slash at all. “/” is stripped to an empty text
// first, which keeps the result from becoming “//shop”.
test.each([
  { parent: "C:\\Users\\me\\apps\\", place: "C:\\Users\\me\\apps\\shop" },
  { parent: "C:\\Users/me", place: "C:\\Users/me/shop" },
  { parent: "/", place: "/shop" },
])("in $parent it lands at $place", ({ parent, place }) => {
  expect(landsAt(parent, "shop")).toBe(place);
});

test("apps are found by their name and by whose they are", () => {
  const repo = (owner: string, name: string) => ({
    owner,
    name,
    fullName: `${owner}/${name}`,
    isPrivate: true,
    defaultBranch: "main",
  });
  const repos = [repo("ana", "Shop"), repo("Bakery", "site"), repo("ana", "blog")];
  const found = (query: string) => filterRepos(repos, query).map(({ name }) => name);
  // “bake” finds “site” through its owner, Bakery.
  expect([found(" SHO "), found("bake"), found(" "), found("x")]).toEqual([
    ["Shop"],
    ["site"],
    ["Shop", "site", "blog"],
    [],
  ]);
});

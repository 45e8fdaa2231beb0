/*
 * Checks the project store against a real file in a temporary folder. Each test puts a text on
 * disk, calls the store, and compares both what the call answers and what the file holds
 * afterwards. Between them the tests cover a missing or blank file, refused changes, links given
 * as null, calls made at once, and lists that can't be read.
 */
import { readFileSync, statSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createProjectStore } from "./project-store";

/**
 * With null no file is made at all, which is different from an empty one. `stored` reads the disk
 * anew at each call, past the store.
 */
function storeHolding(text: string | null) {
  const filePath = join(temporaryFolder(), "projects.json");
  if (text !== null) writeFileSync(filePath, text);
  const stored = () => JSON.parse(readFileSync(filePath, "utf8"));
  return { filePath, stored, store: createProjectStore({ filePath }) };
}

const shop = { id: "1", name: "Shop", localPath: "/apps/shop" };
const blog = { id: "2", name: "Blog", localPath: "/apps/blog" };

test.each([null, "", " \n"])(
  "%j is an empty list, and the first project starts it",
  async (text) => {
    const { filePath, store } = storeHolding(text);
    expect(await store.list()).toEqual([]);

    const project = await store.create({ name: "Shop", localPath: "/apps/shop" });
    expect(project).toEqual({ ...shop, id: expect.stringMatching(/^[\da-f-]{36}$/) });
    expect(await store.get(project.id)).toEqual(project);
    expect(readFileSync(filePath, "utf8")).toBe(JSON.stringify([project], null, 2));
    expect(statSync(filePath).mode & 0o777).toBe(0o600);
  },
);

test("a folder belongs to one project", async () => {
  const { store, stored } = storeHolding(JSON.stringify([shop, blog]));
  // The refusal names the project that holds the folder, here Shop, and not the one that asked for
  // it.
  const inUse = 'Another project already uses this folder ("/apps/shop"): Shop';
  await expect(store.create({ name: "Again", localPath: "/apps/shop" })).rejects.toThrow(inUse);
  await expect(store.update("2", { localPath: "/apps/shop" })).rejects.toThrow(inUse);
  await expect(store.update("3", { name: "?" })).rejects.toThrow("Project not found: 3");
  await expect(store.create({ name: "", localPath: "/apps/new" })).rejects.toThrow();
  // Each refusal comes before the write, so the file is as it was.
  expect(stored()).toEqual([shop, blog]);

  // A project may be given the folder it already has: its own entry is left out of the comparison.
  await store.update("1", { localPath: "/apps/shop", name: "Store" });
  await store.create({ name: "Other", localPath: "/apps/shop/" });
  expect(stored()).toMatchObject([{ name: "Store" }, blog, { name: "Other" }]);
});

test("a link is there or not, and what is unknown goes with the next write", async () => {
  const live = { environmentId: "e", serviceId: null };
  const { store, stored } = storeHolding(
    JSON.stringify([
      { ...shop, port: 3000, old: 1 },
      { ...blog, dev: { project: "old" }, live },
    ]),
  );
  expect((await store.get("2"))?.dev).toBeNull();
  // Strict equality also tells a missing key from one that is undefined: `port` must be gone, and
  // so must the unknown `old`.
  expect(await store.update("1", { port: null, githubRepo: null })).toStrictEqual(shop);
  // The whole list is written again, so project 2 loses its unreadable `dev` although project 1
  // was changed. The null inside `live` stays, since only links that are null themselves are taken
  // out.
  expect(stored()).toStrictEqual([shop, { ...blog, live }]);

  expect(await store.update("1", { port: 3100 })).toEqual({ ...shop, port: 3100 });
  await store.remove("2");
  // Removing a project that is already gone is no error.
  await store.remove("2");
  expect(stored()).toEqual([{ ...shop, port: 3100 }]);
});

test("changes made at once all count", async () => {
  const { store } = storeHolding(JSON.stringify([shop]));
  // Each call reads and writes before the next one starts, so the two updates of project 1 add up
  // and the new projects keep the order a, b, c.
  await Promise.all([
    store.update("1", { port: 3100 }),
    store.update("1", { name: "Store" }),
    ...["a", "b", "c"].map((name) => store.create({ name, localPath: `/apps/${name}` })),
  ]);
  expect(await store.list()).toMatchObject([
    { ...shop, name: "Store", port: 3100 },
    { name: "a" },
    { name: "b" },
    { name: "c" },
  ]);
});

test.each([
  { text: "[{", reason: "invalid JSON" },
  { text: "{}", reason: "schema validation failed" },
  {
    text: JSON.stringify([shop, { id: "2", localPath: "/a" }]),
    reason: "schema validation failed",
  },
])("$text is reported, left alone and put aside by a reset", async ({ text, reason }) => {
  const { filePath, store } = storeHolding(text);
  const message = `Project store at ${filePath} could not be read: ${reason}`;
  // Changes have to fail as well as reads: a change that took the list for empty would write over
  // the user's text.
  const attempts = [
    store.list(),
    store.get("1"),
    store.create({ name: "New", localPath: "/apps/new" }),
    store.update("1", {}),
    store.remove("1"),
  ];
  const failures = attempts.map((attempt) => attempt.catch((error: Error) => error.message));
  expect(await Promise.all(failures)).toEqual(attempts.map(() => message));
  expect(readFileSync(filePath, "utf8")).toBe(text);

  await store.reset();
  // The second reset finds no list, and must neither fail nor replace the copy that the first one
  // put aside.
  await store.reset();
  expect(await store.list()).toEqual([]);
  expect(readFileSync(`${filePath}.unreadable`, "utf8")).toBe(text);
});

test("a list that the system does not let Korvel read is no empty list", async () => {
  // The path is a folder, so reading it fails with something other than "not there". Only a
  // missing file may count as an empty list.
  const filePath = temporaryFolder();
  await expect(createProjectStore({ filePath }).create(blog)).rejects.toThrow(
    `Project store at ${filePath} could not be read: EISDIR`,
  );
});

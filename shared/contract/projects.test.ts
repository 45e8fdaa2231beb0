/*
 * Pins down how leniently stored projects are read and how strictly changes to them are checked.
 */
import { expect, test } from "vitest";
import { korvelProjectSchema, projectPatchSchema, projectsListChannel } from "./projects";

const shop = { id: "1", name: "Shop", localPath: "/home/ana/shop" };
const place = { environmentId: "e", serviceId: null };

// The first record's `dev` lacks `environmentId`, so it becomes null instead of failing the list.
// `colour` and `region` are stripped.
test("a stored list survives older records, whose unknown fields are dropped", () => {
  const stored = [
    { ...shop, colour: "blue", dev: { url: "https://old.example" } },
    { ...shop, id: "2", dev: place, live: { ...place, address: null, region: "eu" } },
  ];
  expect(projectsListChannel.output.parse(stored)).toStrictEqual([
    { ...shop, dev: null },
    { ...shop, id: "2", dev: place, live: { ...place, address: null } },
  ]);
});

// Each case is laid over the valid `shop`, so only the named field can cause the refusal.
test.each([
  { live: { url: "https://old.example" } },
  { live: { environmentId: "e" } },
  { port: 0 },
  { port: -1 },
  { port: 3.5 },
  { name: "" },
  { localPath: "" },
])("neither a record nor a patch takes %j", (fields) => {
  expect(korvelProjectSchema.safeParse({ ...shop, ...fields }).success).toBe(false);
  expect(projectPatchSchema.safeParse(fields).success).toBe(false);
});

// Without `parsed`, the patch must come back unchanged. Strict equality also catches left-out
// fields returning as undefined; `id` is dropped.
test.each([
  { patch: {}, parsed: {} },
  { patch: { githubRepo: null, dev: null, port: null } },
  { patch: { id: "2", name: "Shop 2" }, parsed: { name: "Shop 2" } },
])("the patch $patch changes what it names and nothing else", ({ patch, parsed = patch }) => {
  expect(projectPatchSchema.parse(patch)).toStrictEqual(parsed);
});

// A stored record would turn this `dev` into null; a patch must refuse it.
test.each([{ name: null }, { localPath: null }, { dev: { url: "https://old.example" } }])(
  "the patch %j is refused",
  (patch) => {
    expect(projectPatchSchema.safeParse(patch).success).toBe(false);
  },
);

/*
 * Runs the scaffolder against real temporary folders and compares both its report and the files it
 * leaves. `ensure` builds a new scaffolder for each call, so whatever one run knows of an earlier
 * one must come from the folder itself. Most tests pass a kit of one or two texts, and only those
 * about a whole project use the real `KIT`.
 */
import {
  chmodSync,
  closeSync,
  mkdirSync,
  openSync,
  readdirSync,
  readFileSync,
  rmSync,
  statSync,
  symlinkSync,
  writeFileSync,
} from "node:fs";
import { dirname, join } from "node:path";
import { beforeEach, expect, onTestFinished, test } from "vitest";
import { t } from "../../../shared/texts/lookup";
import { temporaryFolder } from "../../../test/temporary-folder";
import { KIT, type Kit } from "./kit";
import { createScaffolder } from "./scaffolder";

/**
 * Spread into an expected report, it makes `toEqual` also prove that the lists not named stay
 * empty.
 */
const nothing = { added: [], updated: [], kept: [], skipped: [], refused: [], pointers: [] };
/**
 * Set anew before each test. The helpers below read it when they are called, so a test may point
 * it elsewhere.
 */
let folder: string;
beforeEach(() => {
  folder = temporaryFolder();
});

type Changes = Partial<Kit> & { port?: number; storesCrlf?: boolean };

/**
 * Whatever part of the kit a test leaves out is empty, apart from a short command, so the report
 * speaks only of the files under test.
 */
function ensure({ port, storesCrlf = false, ...kit }: Changes) {
  const small = { templates: {}, pointers: {}, command: "#!/bin/sh\n" };
  const scaffolder = createScaffolder({
    kit: { ...small, ...kit },
    storesCrlf: async () => storesCrlf,
  });
  // Without a port, null is passed, and then project.json is not touched.
  return scaffolder.ensure(folder, { port: port ?? null });
}

const read = (path: string) => readFileSync(join(folder, path), "utf8");

function save(path: string, text: string) {
  mkdirSync(dirname(join(folder, path)), { recursive: true });
  writeFileSync(join(folder, path), text);
}

test("a new folder gets the whole kit, the command ready to run, and its port", async () => {
  const names = Object.keys(KIT.templates);
  const files = Object.keys(KIT.pointers);
  expect(await ensure({ ...KIT, port: 3100 })).toEqual({
    ...nothing,
    added: names,
    pointers: files.map((file) => ({ file, status: "added" })),
  });
  for (const name of names) expect(read(`.korvel/${name}`)).toBe(KIT.templates[name]);
  for (const file of files) expect(read(file)).toBe(KIT.pointers[file]);
  // VERSION, project.json and the command are Korvel's own files, which the report does not list.
  expect(read(".korvel/VERSION")).toBe("1\n");
  expect(read(".korvel/project.json")).toBe('{\n  "version": 1,\n  "port": 3100\n}\n');
  expect(read(".korvel/bin/korvel")).toBe(KIT.command);
  expect(statSync(join(folder, ".korvel/bin/korvel")).mode & 0o777).toBe(0o755);
});

// `saves` maps a version to what the owner does just before Korvel brings it: a string is saved as
// the text, null deletes the file. In the row "is ahead" the owner saves "3" before version 2,
// which is skipped as an edit. Version 3 then finds its own text and keeps it, which records its
// hash, so version 4 may update again.
test.each<{ owner: string; saves: Record<number, string | null>; outcomes: string; ends: string }>([
  { owner: "changes nothing", saves: {}, outcomes: "added updated updated updated", ends: "4" },
  {
    owner: "edits it",
    saves: { 2: "mine" },
    outcomes: "added skipped skipped skipped",
    ends: "mine",
  },
  {
    owner: "takes an edit back two versions later",
    saves: { 2: "mine", 4: "1" },
    outcomes: "added skipped skipped updated",
    ends: "4",
  },
  { owner: "deletes it", saves: { 3: null }, outcomes: "added updated added updated", ends: "4" },
  { owner: "is ahead", saves: { 2: "3" }, outcomes: "added skipped kept updated", ends: "4" },
  {
    owner: "had one before",
    saves: { 1: "mine" },
    outcomes: "skipped skipped skipped skipped",
    ends: "mine",
  },
])("through four versions of a text its owner $owner", async ({ saves, outcomes, ends }) => {
  const seen: string[] = [];
  for (const version of [1, 2, 3, 4]) {
    const saved = saves[version];
    if (saved === null) rmSync(join(folder, ".korvel/skills/a.md"));
    else if (saved !== undefined) save(".korvel/skills/a.md", saved);

    const report = await ensure({ templates: { "skills/a.md": `${version}` } });
    // With one template and no pointers each run adds exactly one outcome, so the four runs read
    // as four words.
    seen.push(...Object.entries(report).flatMap(([outcome, files]) => files.map(() => outcome)));
  }
  expect([seen.join(" "), read(".korvel/skills/a.md")]).toEqual([outcomes, ends]);
});

// In each case no hash can be had from the manifest, so "1" can't be told from an edit and is
// skipped, while the missing b.md is still added.
test.each([
  { manifest: "damaged", make: (path: string) => writeFileSync(path, '{"version":"1","fi') },
  { manifest: "of another form", make: (path: string) => writeFileSync(path, '{"version":1}') },
  { manifest: "that never ends", make: (path: string) => symlinkSync("/dev/zero", path) },
])("with a manifest $manifest every other text counts as the owner's", async ({ make }) => {
  save(".korvel/a.md", "1");
  make(join(folder, ".korvel/manifest.json"));
  const templates = { "a.md": "2", "b.md": "2" };
  // Matches only these two lists, because a manifest that is a link is also reported as refused.
  expect(await ensure({ templates })).toMatchObject({ added: ["b.md"], skipped: ["a.md"] });
});

test("beside its own folder Korvel adds what is missing and leaves what is there", async () => {
  const pointers = { "CLAUDE.md": "read .korvel", ".gitattributes": "* text=auto eol=lf\n" };
  save("CLAUDE.md", "the owner's");
  // As the project stores Windows line ends, .gitattributes is listed as skipped and not written.
  // CLAUDE.md is there already, so it counts as existing whatever its text.
  expect(await ensure({ pointers, storesCrlf: true })).toEqual({
    ...nothing,
    skipped: [".gitattributes"],
    pointers: [{ file: "CLAUDE.md", status: "existing" }],
  });
  expect(readdirSync(folder).sort()).toEqual([".korvel", "CLAUDE.md"]);
  expect(read("CLAUDE.md")).toBe("the owner's");
});

test("a folder with the name of one of Korvel's files is named and left alone", async () => {
  const names = ["CLAUDE.md", ".korvel/a.md"];
  for (const name of names) save(`${name}/mine.md`, "1");
  const report = await ensure({ pointers: { "CLAUDE.md": "1" }, templates: { "a.md": "1" } });
  // Templates are handled before pointers, so the report's order differs from that of `names`;
  // both are sorted.
  expect(report.refused.sort()).toEqual(names.sort());
});

test("a shell that is reading the command reads on in the old one", async () => {
  await ensure({ command: "old", port: 3100 });
  // Takes away the right to run it, to show that the next run gives that back.
  chmodSync(join(folder, ".korvel/bin/korvel"), 0o644);
  // An open descriptor stays with the file it was opened on. It would show the new text if Korvel
  // wrote into that file instead of putting another in its place.
  const reader = openSync(join(folder, ".korvel/bin/korvel"), "r");
  onTestFinished(() => closeSync(reader));

  await ensure({ command: "new and longer" });
  expect(readFileSync(reader, "utf8")).toBe("old");
  expect(read(".korvel/bin/korvel")).toBe("new and longer");
  expect(statSync(join(folder, ".korvel/bin/korvel")).mode & 0o777).toBe(0o755);
  // The second run had no port, and the one recorded by the first must outlast it.
  expect(read(".korvel/project.json")).toContain("3100");
});

// `written` lists files that must still arrive, since one refused name does not stop the rest.
test.each([
  { link: ".korvel", written: ["AGENTS.md"] },
  { link: ".korvel/skills", written: [".korvel/a.md", ".korvel/bin/korvel", "AGENTS.md"] },
  { link: ".korvel/bin/korvel", written: [".korvel/skills/a.md", "AGENTS.md"] },
  { link: "AGENTS.md", written: [".korvel/skills/a.md", ".korvel/bin/korvel"] },
])("nothing is written through a link at $link", async ({ link, written }) => {
  const outside = temporaryFolder();
  mkdirSync(dirname(join(folder, link)), { recursive: true });
  symlinkSync(outside, join(folder, link));

  const templates = { "a.md": "1", "skills/a.md": "1", "skills/b.md": "1" };
  const report = await ensure({ templates, pointers: { "AGENTS.md": "1" }, port: 3100 });
  // Two templates lie behind .korvel/skills, yet the link is named once.
  expect(report.refused).toEqual([link]);
  expect(readdirSync(outside)).toEqual([]);
  // Reading throws where a file is missing, so this also proves that each one exists.
  for (const path of written) expect(read(path)).not.toBe("");
});

test("a project folder that has gone is not made anew", async () => {
  folder = join(folder, "gone");
  await expect(ensure({ ...KIT, port: 3100 })).rejects.toThrow(
    t("main.scaffold.folderGone", { folder }),
  );
  // The parent is still empty, so neither the folder nor anything in it was made.
  expect(readdirSync(dirname(folder))).toEqual([]);
});

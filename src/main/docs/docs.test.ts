/*
 * Tries listing, reading, searching and link resolving on real files. One `docs` serves all the
 * tests, while `beforeEach` gives each a fresh folder, so what it remembers of one test's notes
 * belongs to other paths than the next one's. The file reader is spied on, which lets the search
 * test count how many notes were read again.
 */
import { execFileSync } from "node:child_process";
import { mkdirSync, rmSync, symlinkSync, truncateSync, writeFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { beforeEach, expect, test, vi } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { readRegularTextFileSync } from "../fs/read-regular-text-file-sync";
import { createDocs } from "./docs";

// With `spy` the real reader still runs and only its calls are recorded.
vi.mock("../fs/read-regular-text-file-sync", { spy: true });

const docs = createDocs();
let folder: string;
beforeEach(() => {
  folder = temporaryFolder();
});

function save(path: string, text = "") {
  mkdirSync(dirname(join(folder, path)), { recursive: true });
  writeFileSync(join(folder, path), text);
}

const listed = async () => (await docs.list(folder)).files.map(({ relativePath }) => relativePath);

test("finds the owner's notes, in the order of their paths", async () => {
  for (const path of ["b.md", "A.MD", "docs/c.md", "node_modules/x/readme.md", "Build/d.md"]) {
    save(path);
  }
  // None of these is listed: two lie in dot folders, one in a `venv` below `docs`, and the last
  // two don't end in `.md`.
  for (const path of [".git/e.md", ".korvel/f.md", "docs/venv/g.md", "h.mdx", "md"]) save(path);
  // Eight folders down is still listed, nine is not.
  save("1/2/3/4/5/6/7/8/deep.md");
  save("1/2/3/4/5/6/7/8/9/deeper.md");
  // Links are left out, whether to a file or a folder; otherwise `b.md` and `docs/c.md` would turn
  // up twice.
  symlinkSync(join(folder, "b.md"), join(folder, "link.md"));
  symlinkSync(join(folder, "docs"), join(folder, "linked"));

  // Case doesn't count in the order: by character codes `Build/d.md` would stand before `b.md`.
  expect(await listed()).toEqual([
    "1/2/3/4/5/6/7/8/deep.md",
    "A.MD",
    "b.md",
    "Build/d.md",
    "docs/c.md",
  ]);
  expect(await docs.list(join(folder, "gone"))).toEqual({ files: [], truncated: false });
});

test.each([
  { files: 499, name: "md", found: 499, truncated: false },
  { files: 501, name: "md", found: 500, truncated: true },
  { files: 20_001, name: "txt", found: 0, truncated: true },
])("of $files files that end in $name it lists $found", async ({ files, name, ...rest }) => {
  // `xargs` splits the names over several calls where one command line couldn't hold them all.
  execFileSync("sh", ["-c", `seq -f %.0f.${name} ${files} | xargs touch`], { cwd: folder });
  const { found, truncated } = rest;
  // The `txt` case finds no note and is truncated all the same, so the entries looked at are
  // limited too, not only the notes found.
  expect(await docs.list(folder)).toMatchObject({ truncated, files: { length: found } });
});

test("reads a note, or tells why not", async () => {
  save("docs/a.md", "\uFEFF# Bread\r\n");
  save("a.txt");
  save("big.md");
  // Stretches the empty file to this size without writing out its bytes.
  truncateSync(join(folder, "big.md"), 2_000_001);
  symlinkSync("docs/a.md", join(folder, "link.md"));
  mkdirSync(join(folder, "folder.md"));
  // `missing` is kept for a proper note path with nothing there. A wrong ending, a step upwards, a
  // backslash, a leading slash or an empty path is `unreadable`, even where a file exists.
  const answers = {
    "docs/a.md": { state: "ok", content: "# Bread\r\n" },
    "big.md": { state: "too-large", sizeBytes: 2_000_001 },
    "gone.md": { state: "missing" },
    "link.md": { state: "unreadable" },
    "folder.md": { state: "unreadable" },
    "a.txt": { state: "unreadable" },
    "../a.md": { state: "unreadable" },
    "docs\\..\\a.md": { state: "unreadable" },
    "/docs/a.md": { state: "unreadable" },
    "": { state: "unreadable" },
  };
  for (const [path, answer] of Object.entries(answers)) {
    expect(await docs.read(folder, path), path).toEqual(answer);
  }
});

test("searches names and contents, and tells when it could not look into every note", async () => {
  save("Rye bread.md", "Flour");
  save("bread/plan.md", "Our BREAD");
  save("bread/sold.md", "Cakes");
  save("breads.md", "bread");
  // `bread/sold.md` is absent because a folder's name doesn't count as the note's.
  const all = {
    truncated: false,
    readEverything: true,
    files: [
      { relativePath: "bread/plan.md", name: "plan.md", where: "contents" },
      { relativePath: "breads.md", name: "breads.md", where: "both" },
      { relativePath: "Rye bread.md", name: "Rye bread.md", where: "name" },
    ],
  };
  expect(await docs.search(folder, " Bread ")).toEqual(all);
  expect(await docs.search(folder, " ")).toEqual({ ...all, files: [] });

  save("z bread.md");
  // Too large to be looked into, the note is still found by its name, and `readEverything` turns
  // false.
  truncateSync(join(folder, "z bread.md"), 2_000_001);
  const found = { relativePath: "z bread.md", name: "z bread.md", where: "name" };
  const more = { ...all, readEverything: false, files: [...all.files, found] };
  expect(await docs.search(folder, "bread")).toEqual(more);
});

test("one search reads 20 MB at most, and the same one again only what has changed", async () => {
  const text = "x".repeat(1_900_000);
  // Twelve notes of 1,900,005 bytes each: ten make 19,000,050, and an eleventh would pass 20 MB.
  for (let at = 10; at < 22; at++) save(`${at}.md`, `${text}bread`);
  const read = vi.mocked(readRegularTextFileSync);
  const search = async () => {
    read.mockClear();
    const { files, readEverything } = await docs.search(folder, "bread");
    return { found: files.length, readEverything, read: read.mock.calls.length };
  };
  expect(await search()).toEqual({ found: 10, readEverything: false, read: 10 });
  // Remembered notes count towards the limit too, or the last two would be read now.
  expect(await search()).toEqual({ found: 10, readEverything: false, read: 0 });

  save("10.md", "cakes");
  rmSync(join(folder, "11.md"));
  // The three reads are the changed `10.md` and the two notes left over before, `20.md` and
  // `21.md`. The ten found are `12.md` to `21.md`.
  expect(await search()).toEqual({ found: 10, readEverything: true, read: 3 });
});

test("a link names only a note that is listed, letter by letter", async () => {
  save("docs/the booking one.md");
  save("node_modules/a.md");
  const resolve = (name: string) => docs.resolve(folder, `korvel-note:${name}`);
  expect(await resolve("docs/the%20booking%20one.md")).toBe("docs/the booking one.md");
  // The first differs only in one capital, the second exists but lies in a folder that isn't
  // listed, and the third leads out of the project.
  for (const name of ["docs/The%20booking%20one.md", "node_modules/a.md", "../a.md"]) {
    expect(await resolve(name), name).toBeNull();
  }
});

test("a letter and its accent may be one character in a link, and two in the note's name", async () => {
  const name = "Café.md";
  save(name.normalize("NFD"));
  const link = `korvel-note:${encodeURIComponent(name.normalize("NFC"))}`;
  // The answer is spelled as in the folder, not as in the link.
  expect(await docs.resolve(folder, link)).toBe(name.normalize("NFD"));
});

/*
 * Unpacks real .tar.gz files through the worker thread and looks at what is then on the disk. The
 * first test packs a folder with the system's tar in three formats and expects an equal folder
 * back. The second builds archives that use links, names or a missing end to cause harm, and
 * expects a refusal with nothing written outside the target.
 */
import { execFileSync } from "node:child_process";
import { chmodSync, mkdirSync, readdirSync, rmSync, symlinkSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { gzipSync } from "node:zlib";
import { expect, test } from "vitest";
import { root } from "../../../scripts/prepare.mjs";
import { TAR_END, tarEntries } from "../../../test/tar-archive";
import { temporaryFolder } from "../../../test/temporary-folder";
import { unpackInThread } from "./unpack-in-thread";

/**
 * The thread runs the built program, so a change in the sources shows here only once it is built.
 */
const program = join(root, "dist", "core", "unpack-program.js");

/** What lies in a folder, with its modes, links and contents. */
function contentsOf(folder: string): string {
  // Needs GNU find for -printf. Names are split at line ends only, because the folders have spaces
  // in theirs.
  const script = `find . -printf '%P %M %l\\n' | sort; find . -type f | sort | xargs -d '\\n' sha256sum`;
  return execFileSync("sh", ["-c", script], { cwd: folder, encoding: "utf8" });
}

test.each(["ustar", "gnu", "pax"])(
  "what tar has packed as %s is unpacked whole",
  async (format) => {
    const folder = temporaryFolder();
    const packed = join(folder, "node");
    // Each name has 23 bytes, so the path from "node/" to "größe" has 108 bytes with four folders
    // and 228 with nine, both too long for the name field alone.
    const deep = join(packed, ...Array(format === "ustar" ? 4 : 9).fill("a long name of a folder"));
    mkdirSync(deep, { recursive: true });
    // More than the 524,288 bytes of one unzipped piece, so the file's data has to be put together
    // from several.
    writeFileSync(join(deep, "größe"), "x".repeat(700_000));
    writeFileSync(join(deep, "empty"), "");
    writeFileSync(join(packed, "run"), "#!/bin/sh\n");
    chmodSync(join(packed, "run"), 0o755);
    symlinkSync("../run", join(packed, "a long name of a folder", "link"));
    const archive = join(folder, "node.tar.gz");
    execFileSync("tar", ["czf", archive, `--format=${format}`, "-C", folder, "node"]);

    const unpacked = temporaryFolder();
    // The listing includes the top folder's own mode, which unpacking does not set because "node"
    // is stripped away.
    chmodSync(unpacked, 0o755);
    await unpackInThread(program, { archive, folder: unpacked, stripComponents: 1 });
    expect(contentsOf(unpacked)).toBe(contentsOf(packed));
  },
);

const link = (name: string, target: string) => ({ name, flag: "2", target });
/** Each stays inside by its own words; the second lies three levels above the first one's end. */
const wayOut = [link("x/y/up", "../.."), link("out", "x/y/up/../../..")];

// The links on the way out pass the reader's check and are stopped by the disk: making the folder
// "out" meets the link and fails. Opening a file in a link's place fails because links are not
// followed there.
test.each([
  { fault: "a file behind a way out", entries: [...wayOut, { name: "out/file" }] },
  { fault: "a folder behind a way out", entries: [...wayOut, { name: "out/a/", flag: "5" }] },
  { fault: "a link behind a way out", entries: [...wayOut, link("out/link", "x")] },
  { fault: "a file in a link's place", entries: [link("file", "x"), { name: "file" }] },
  { fault: "a link in a link's place", entries: [link("link", "x"), link("link", "y")] },
  { fault: "a name that leads out", entries: [{ name: "../file" }] },
  { fault: "no end", entries: [{ name: "file" }], end: "", code: "truncated" },
])(
  "an archive with $fault is refused",
  async ({ entries, end = TAR_END, code = "unsafe-path" }) => {
    const top = temporaryFolder();
    // Four levels deep, so that an escape stays in view: "x/y/up" leads back to this folder, and
    // three levels above it is "1", where a stray "file" would show in the listing.
    const folder = join(top, "1", "2", "3", "4");
    mkdirSync(folder, { recursive: true });
    const archive = join(top, "archive");
    writeFileSync(archive, gzipSync(Buffer.concat([tarEntries(...entries), Buffer.from(end)])));

    await expect(unpackInThread(program, { archive, folder })).rejects.toMatchObject({ code });
    // Entries before the refused one may already be unpacked here, so only what lies around the
    // folder is compared.
    rmSync(folder, { recursive: true });
    expect(readdirSync(top, { recursive: true }).sort()).toEqual(["1", "1/2", "1/2/3", "archive"]);
  },
);

/*
 * Feeds archives built in memory to the tar reader and compares the events it gives. One test cuts
 * the same archive into pieces of several sizes, and the others check which entries and faults end
 * the reading with "failed". All go through one helper, which joins a file's data, since the
 * number of "file-data" events depends on how the archive was cut.
 */
import { expect, test } from "vitest";
import { TAR_END, tarEntries } from "../../../test/tar-archive";
import { createTarReader, type TarEvent } from "./tar-reader";

/** All that the reader tells of an archive which comes in pieces; a file's data as one text. */
function read(archive: Buffer, { pieceBytes = archive.length, stripComponents = 0 } = {}) {
  const reader = createTarReader({ stripComponents });
  const told: object[] = [];
  let data = "";
  const note = (event: TarEvent) => {
    if (event.event === "file-data") data += Buffer.from(event.bytes);
    else told.push(event.event === "file-end" ? { ...event, data } : event);
    if (event.event === "file-start") data = "";
  };
  for (let at = 0; at < archive.length; at += pieceBytes) {
    reader.push(archive.subarray(at, at + pieceBytes)).forEach(note);
  }
  reader.end().forEach(note);
  return told;
}

/**
 * 150 characters, more than the 100 bytes of a header's name field, so these paths need a prefix,
 * a GNU long name or a pax record.
 */
const long = "deep/".repeat(30);

test.each([1, 511, 512, 100_000])(
  "an archive reads the same in pieces of %i bytes",
  (pieceBytes) => {
    // The path comes last, so it has to be found behind other records, and "linkpath=" must not be
    // taken for it.
    const pax = `30 mtime=1700000000.123456789\n12 linkpath=no\n170 path=node/${long}pax\n`;
    // "node/" gives no event, as nothing is left of it after stripping. The two bytes of "é" are
    // above 127, so the signed sum differs from the unsigned one by 512. Each "cut" has to be
    // replaced by the long name before it, and the last entry shows that such a name serves only
    // once.
    const archive = tarEntries(
      { name: "node/", flag: "5" },
      { name: "node/bin/", flag: "5", mode: 0o755 },
      { name: "node/bin/node", data: "run".repeat(300), mode: 0o755 },
      { name: "node/café", isSignedSum: true, mode: 0o600 },
      { name: "node/bin/npm", flag: "2", target: "../lib/npm" },
      { name: "tar", prefix: `node/${long.slice(0, -1)}` },
      { flag: "L", data: `node/${long}gnu\0` },
      { flag: "K", data: `${long}target\0` },
      { name: "cut", flag: "2", target: "cut" },
      { flag: "g", data: "15 path=global\n" },
      { flag: "x", data: pax },
      { name: "cut", flag: "7", data: "x" },
      { flag: "x", data: "16 linkpath=node\n" },
      { name: "node/./last//file", flag: "\0" },
    );
    const file = (path: string, data: string, mode = 0o644) => [
      { event: "file-start", path, mode, size: data.length },
      { event: "file-end", data },
    ];
    // The reader is over at the first block of zeros, so the text behind it must give neither an
    // event nor a failure.
    const read_ = read(Buffer.concat([archive, TAR_END, Buffer.from("and more")]), {
      pieceBytes,
      stripComponents: 1,
    });
    expect(read_).toEqual([
      { event: "directory", path: "bin", mode: 0o755 },
      ...file("bin/node", "run".repeat(300), 0o755),
      ...file("café", "", 0o600),
      { event: "symlink", path: "bin/npm", target: "../lib/npm" },
      ...file(`${long}tar`, ""),
      { event: "symlink", path: `${long}gnu`, target: `${long}target` },
      ...file(`${long}pax`, "x"),
      ...file("last/file", ""),
    ]);
  },
);

const outside = "the archive contains an entry that would be written outside";
const linkOutside = "the archive contains a shortcut pointing outside";
const kind = "the archive contains an entry of a kind Korvel will not create";

// A link's target is counted from the folder of its entry. For "a/b" the depth starts at 1, and
// "../x/../../y" takes it to 0, 1, 0 and then -1, which is refused.
test.each([
  ...["../x", "/etc/x", "C:x", "a\\b", "a/../b", "./", ""].map((name) => ({
    entry: { name },
    reason: "unsafe-path",
    detail: outside,
  })),
  ...["../../x", "../..", "/etc", "c:/x", "..\\x", "../x/../../y", ""].map((target) => ({
    entry: { name: "a/b", flag: "2", target },
    reason: "unsafe-path",
    detail: linkOutside,
  })),
  ...["1", "3", "4", "6", "S"].map((flag) => ({
    entry: { flag, target: "x" },
    reason: "unsupported-entry",
    detail: `${kind} (${flag})`,
  })),
])("$entry is refused", ({ entry, reason, detail }) => {
  // The second entry is harmless, and its absence from the events shows that nothing is read after
  // a refusal.
  const archive = Buffer.concat([tarEntries(entry, { name: "next" }), TAR_END]);
  expect(read(archive)).toEqual([
    { event: "failed", reason, detail: expect.stringContaining(detail) },
  ]);
});

test.each([
  { fault: "holds no text that says tar", at: 257, reason: "not-a-tar", detail: "the shape of" },
  { fault: "was changed", at: 0, reason: "not-a-tar", detail: "integrity check" },
  { fault: "has no end", at: null, reason: "truncated", detail: "in the middle of a file" },
])("an archive that $fault is refused", ({ at, reason, detail }) => {
  // No end block is added, so the unchanged archive fails only at end(), after the events of its
  // file. An X at 257 spoils the sum as well, but "ustar" is checked first.
  const archive = tarEntries({ name: "a" });
  if (at !== null) archive.write("X", at);
  expect(read(archive).at(-1)).toEqual({
    event: "failed",
    reason,
    detail: expect.stringContaining(detail),
  });
});

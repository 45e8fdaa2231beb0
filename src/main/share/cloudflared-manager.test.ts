/*
 * Runs the manager, with the downloading and unpacking behind it, against a local site and a
 * temporary folder. `setUp` starts the site and gives the artifact the digest of the test's own
 * file. A test then swaps `site.answer` or a field of the artifact to bring about one failure.
 * Outcomes are judged by the returned state, by what the site was asked and by what is left in the
 * managed folder.
 */
import { mkdirSync, readdirSync, statSync, symlinkSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { gzipSync } from "node:zlib";
import { expect, test } from "vitest";
import { root } from "../../../scripts/prepare.mjs";
import type { TextKey } from "../../../shared/texts/catalogue";
import { t } from "../../../shared/texts/lookup";
import { digestOf, standInCloudflared } from "../../../test/cloudflared";
import { fetchFrom } from "../../../test/fetch-from";
import { ANSWERS, type Answer } from "../../../test/node-site";
import { startSite } from "../../../test/site";
import { TAR_END, tarEntries } from "../../../test/tar-archive";
import { temporaryFolder } from "../../../test/temporary-folder";
import { BUILD_SETTINGS } from "../build-settings";
import { artifactFor, type CloudflaredArtifact } from "./cloudflared-artifact";
import { createCloudflaredManager } from "./cloudflared-manager";

type Release = { file: Buffer; platform?: string } & Partial<CloudflaredArtifact>;

/** The release downloads, which send on to where the files lie. */
async function setUp({ file, platform = "linux", ...more }: Release) {
  const site = { answer: ANSWERS.whole as Answer, asked: [] as string[] };
  const { port } = await startSite(({ url = "" }, response) => {
    // Both hops of a download end up here. The release path gets a 302, and the request that
    // follows it arrives as `/`, where `site.answer` decides what is sent.
    site.asked.push(url);
    const storage = "https://files.example/";
    if (url.startsWith("/cloudflare/")) response.writeHead(302, { location: storage }).end();
    else site.answer(response, file, url);
  });
  const managedRoot = temporaryFolder();
  const artifact = artifactFor(platform, "x64", BUILD_SETTINGS.cloudflaredDigests);
  // `more` is spread last, so a row can put its own `sha256` or `downloadUrl` over the fitting
  // ones. Unpacking runs the built program under `dist`, which has to be there for the packed
  // cases.
  const manager = createCloudflaredManager({
    managedRoot,
    artifact: artifact && { ...artifact, sha256: digestOf(file), ...more },
    unpackProgram: join(root, "dist", "core", "unpack-program.js"),
    fetchImpl: fetchFrom(`http://127.0.0.1:${port}`),
  });
  // The version is written out, so a new pinned version has to be entered here and in the
  // expectations below.
  const programPath = join(managedRoot, "2026.9.0", "cloudflared");
  return { ...manager, site, managedRoot, programPath };
}

const packed = (...entries: Parameters<typeof tarEntries>) =>
  gzipSync(Buffer.concat([tarEntries(...entries), TAR_END]));

test.each([
  { platform: "linux", fileName: "cloudflared-linux-amd64" },
  { platform: "darwin", fileName: "cloudflared-darwin-amd64.tgz" },
])("$fileName is fetched once, and runs", async ({ platform, fileName }) => {
  const { program } = await standInCloudflared();
  const file =
    platform === "linux" ? program : packed({ name: "cloudflared", data: program.toString() });
  const { check, install, site, managedRoot, programPath } = await setUp({ platform, file });
  expect(await check()).toEqual({ state: "not-here" });
  // An earlier try has left something that does not run.
  mkdirSync(join(programPath, ".."));
  // Whatever the probe makes of this file, only `ready` ends an install early. The version folder
  // that holds it is therefore removed and replaced.
  writeFileSync(programPath, "cut sho", { mode: 0o755 });

  const ready = { state: "ready", programPath };
  expect(await install()).toEqual(ready);
  expect(await install()).toEqual(ready);
  expect(await check()).toEqual(ready);
  // These are the two hops of one download. The second `install` asked for nothing, because its
  // own `check` found the program ready.
  expect(site.asked).toEqual([
    `/cloudflare/cloudflared/releases/download/2026.9.0/${fileName}`,
    "/",
  ]);
  expect(readdirSync(managedRoot)).toEqual(["2026.9.0"]);
  expect(statSync(programPath).mode & 0o777).toBe(0o755);
});

/**
 * Without its last 20 bytes, as in "half an archive", this loses gzip's eight-byte trailer and the
 * end of the compressed data, which zlib reports as `Z_BUF_ERROR`.
 */
const archive = packed({ name: "cloudflared", data: "x".repeat(2000) });

type Trouble = Release & {
  what: string;
  answer?: keyof typeof ANSWERS;
  says: TextKey;
};

// The digest is taken of each row's own file, broken or not, so the faulty archives pass that
// check and fail in unpacking or after it. Only "another file" and "a page" fail at the digest,
// and the last two rows fail before any request.
test.each<Trouble>([
  { what: "no program", file: packed({ name: "README" }), says: "main.share.notWhatExpected" },
  {
    what: "the program too deep",
    file: packed({ name: "a/cloudflared" }),
    says: "main.share.notWhatExpected",
  },
  { what: "a way out", file: packed({ name: "../cloudflared" }), says: "main.share.unsafePath" },
  {
    what: "a device",
    file: packed({ name: "cloudflared", flag: "3" }),
    says: "main.share.unreadable",
  },
  { what: "no archive", file: gzipSync("x".repeat(2000)), says: "main.share.unreadable" },
  { what: "half an archive", file: archive.subarray(0, -20), says: "main.share.partway" },
  { what: "half a program", file: gzipSync(tarEntries({ data: "x" })), says: "main.share.partway" },
  { what: "another file", file: archive, sha256: "0".repeat(64), says: "main.share.notTheFile" },
  { what: "a page", file: archive, answer: "a page", says: "main.share.webPage" },
  { what: "the way only", file: archive, answer: "cut short", says: "main.share.offline" },
  { what: "no file", file: archive, answer: 404, says: "main.share.answeredWith" },
  {
    what: "another host",
    file: archive,
    downloadUrl: "https://x.example/",
    says: "main.share.notSomewhereToAsk",
  },
  {
    what: "no secrecy",
    file: archive,
    downloadUrl: "http://github.com/",
    says: "main.share.notSomewhereToAsk",
  },
])(
  "a release with $what installs nothing: $says",
  async ({ says, answer = "whole", ...release }) => {
    // The release for `darwin` is a packed one, so these rows can reach the unpacking step.
    const { install, site, managedRoot } = await setUp({ platform: "darwin", ...release });
    site.answer = ANSWERS[answer];
    const detail = t(says, { status: 404 });
    expect(await install()).toEqual({ state: "unknown", detail });
    // Empty means that `.partial` was cleared after the failure and that no version folder was
    // made.
    expect(readdirSync(managedRoot)).toEqual([]);
  },
);

test("without a digest to check it by, nothing is fetched", async () => {
  const { install, site } = await setUp({ file: archive, sha256: "" });
  expect(await install()).toEqual({ state: "cannot-here" });
  expect(site.asked).toEqual([]);
});

test("a full disk is told, and the next try has its room back", async () => {
  const { program: file } = await standInCloudflared();
  const { install, site, managedRoot, programPath } = await setUp({ file });
  site.answer = (response, whole) => {
    // When the site is asked for the file, `fetchCloudflared` has already made
    // `.partial/unpacked`, and a release that is not packed is written straight to the program's
    // name. The link sends that write to `/dev/full`, where Linux fails it with ENOSPC.
    symlinkSync("/dev/full", join(managedRoot, ".partial", "unpacked", "cloudflared"));
    ANSWERS.whole(response, whole);
  };
  const detail = expect.stringContaining("ENOSPC");
  expect(await install()).toEqual({ state: "unknown", detail });
  // The link has gone with `.partial`. Were it left, the next try would write to the full device
  // again.
  expect(readdirSync(managedRoot)).toEqual([]);
  site.answer = ANSWERS.whole;
  expect(await install()).toEqual({ state: "ready", programPath });
});

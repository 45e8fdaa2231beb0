/*
 * Turns an artifact into a folder that holds the runnable program. The order matters: the address
 * is checked before the request, the digest before unpacking, and the program's presence before it
 * is made executable. A packed release is saved beside `unpacked` and then emptied into it, while
 * a plain binary is written there at once under its installed name. After a failure `folder` keeps
 * what had arrived, and clearing it is left to the caller.
 */
import { existsSync } from "node:fs";
import { chmod, mkdir, open } from "node:fs/promises";
import { join } from "node:path";
import { t } from "../../../shared/texts/lookup";
import { patiently } from "../downloads/patiently";
import { saveStream } from "../downloads/save-stream";
import { unpackInThread } from "../downloads/unpack-in-thread";
import { hasErrorCode } from "../error-code";
import { hintError } from "../hint-error";
import { CLOUDFLARED_DIST_HOST, type CloudflaredArtifact } from "./cloudflared-artifact";

const GZIP_BEGINS = Buffer.from([0x1f, 0x8b]);

const ARCHIVE_FAILURES = [
  { sentence: "main.share.unsafePath", codes: ["unsafe-path"] },
  { sentence: "main.share.partway", codes: ["truncated", "Z_BUF_ERROR"] },
  {
    sentence: "main.share.unreadable",
    codes: ["not-a-tar", "unsupported-entry", "Z_DATA_ERROR"],
  },
] as const;

type Fetching = {
  artifact: CloudflaredArtifact;
  /** Where the file and what it holds are put. */
  folder: string;
  unpackProgram: string;
  fetchImpl: typeof fetch;
};

/** Downloads, checks and unpacks the program, and gives the folder that it is in then. */
export async function fetchCloudflared(fetching: Fetching): Promise<string> {
  const { artifact, folder, unpackProgram, fetchImpl } = fetching;
  const unpacked = join(folder, "unpacked");
  const program = join(unpacked, artifact.programName);
  await mkdir(unpacked, { recursive: true });

  const isPacked = artifact.kind === "tar-gz";
  const file = isPacked ? join(folder, artifact.fileName) : program;
  const digest = await download(artifact.downloadUrl, file, fetchImpl);
  if (digest !== artifact.sha256) {
    // Some networks answer with a page to sign in on.
    const isPage = isPacked && !(await beginsWith(file, GZIP_BEGINS));
    throw hintError(t(isPage ? "main.share.webPage" : "main.share.notTheFile"));
  }

  if (isPacked) {
    await unpackInThread(unpackProgram, { archive: file, folder: unpacked }).catch(explain);
  }
  // An archive can unpack without trouble and still lack the program, or hold it deeper:
  // `a/cloudflared` leaves `unpacked/cloudflared` missing.
  if (!existsSync(program)) throw hintError(t("main.share.notWhatExpected"));
  await chmod(program, 0o755);
  return unpacked;
}

/** Gives the digest of what has arrived. Wherever the site sends on to, the digest tells. */
function download(url: string, file: string, fetchImpl: typeof fetch): Promise<string> {
  // `host` includes any port but the default one, so `github.com:8443` is turned away as well.
  const { protocol, host } = new URL(url);
  if (protocol !== "https:" || host !== CLOUDFLARED_DIST_HOST) {
    throw hintError(t("main.share.notSomewhereToAsk"));
  }
  return patiently(async (signal, heardFromIt) => {
    // Asks for the file as it is, since the digest has to be that of the published bytes.
    const headers = { "accept-encoding": "identity" };
    const { ok, status, body } = await fetchImpl(url, { signal, headers }).catch(offline);
    if (!ok || !body) throw hintError(t("main.share.answeredWith", { status }));
    return saveStream({ arriving: chunksOf(body), file, hear: heardFromIt });
  });
}

/**
 * The `catch` on `fetchImpl` ends with the response's headers. A connection lost while the body is
 * read is caught here and told in the same words.
 */
async function* chunksOf(body: AsyncIterable<Uint8Array>) {
  try {
    yield* body;
  } catch (cause) {
    offline(cause);
  }
}

function offline(cause: unknown): never {
  throw hintError(t("main.share.offline"), cause);
}

async function beginsWith(path: string, bytes: Buffer): Promise<boolean> {
  const file = await open(path);
  try {
    // A file of one byte leaves the second at zero, and an empty one leaves both, so short files
    // simply do not match.
    const { buffer } = await file.read(Buffer.alloc(bytes.length));
    return buffer.equals(bytes);
  } finally {
    await file.close();
  }
}

function explain(error: unknown): never {
  // An error with none of the listed codes goes on unchanged and keeps its own message.
  const known = ARCHIVE_FAILURES.find(({ codes }) => hasErrorCode(error, codes));
  throw known ? hintError(t(known.sentence), error) : error;
}

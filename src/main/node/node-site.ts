/*
 * Fetches the index of Node.js releases, picks the newest release of a line and streams an archive
 * into a file while telling its progress. Each request runs inside patiently, which supplies its
 * abort signal, and passes through one function that checks the final address and the status. A
 * failed request or broken body ends in a SetupStopped whose outcome names the state to show, and
 * one that already is a SetupStopped keeps its own outcome.
 */
import { z } from "zod";
import type { NodeSetupState } from "../../../shared/contract/node-setup";
import { patiently } from "../downloads/patiently";
import { readAnswer } from "../downloads/read-answer";
import { saveStream } from "../downloads/save-stream";
import { isTrustedDownloadUrl, NODE_RELEASE_INDEX_URL, type NodeArtifact } from "./node-releases";
import { pickLatestForLine } from "./node-target";
import { SetupStopped } from "./setup-stopped";

const PROGRESS_INTERVAL_MS = 200;

const ARCHIVE_BEGINS = {
  "tar-gz": Buffer.from([0x1f, 0x8b]),
  zip: Buffer.from([0x50, 0x4b, 0x03, 0x04]),
};

/**
 * An entry that does not fit is replaced instead of failing the whole index, but an index that is
 * not an array still fails.
 */
const releaseIndexSchema = z.array(z.object({ version: z.string() }).catch({ version: "" }));

type Needs = { fetchImpl: typeof fetch; now: () => number };
type Download = { artifact: NodeArtifact; file: string; tell: (state: NodeSetupState) => void };

export type NodeSite = ReturnType<typeof createNodeSite>;

/** The official distribution site: Korvel takes a Node.js from nowhere else. */
export function createNodeSite({ fetchImpl, now }: Needs) {
  function fetchText(url: string): Promise<string> {
    return patiently(async (signal) => {
      const answer = await ask(url, signal);
      return readAnswer(answer).catch(networkFailed);
    });
  }

  /** The newest release of a line. */
  async function resolveLine(major: number, minor: number | null): Promise<string> {
    const index = await fetchText(NODE_RELEASE_INDEX_URL);
    const newest = pickLatestForLine(versionsIn(index), major, minor);
    if (newest === null) throw new SetupStopped({ state: "version-unavailable" });
    return newest;
  }

  /** Gives the digest of what has arrived. */
  function download({ artifact, file, tell }: Download): Promise<string> {
    return patiently(async (signal, heardFromIt) => {
      const answer = await ask(artifact.archiveUrl, signal);
      const totalBytes = lengthOf(answer);
      let receivedBytes = 0;
      // The first chunk is thus overdue whatever the clock says, and is reported at once.
      let toldAt = Number.NEGATIVE_INFINITY;
      const report = () => tell({ state: "downloading", receivedBytes, totalBytes });

      report();
      const digest = await saveStream({
        arriving: archiveIn(answer, artifact.kind),
        file,
        hear(received) {
          // This comes before the throttle below, so that a chunk which is not reported still
          // counts as a sign of life.
          heardFromIt();
          receivedBytes = received;
          // After a report at 1000, a chunk at 1150 is not told and one at 1200 is.
          if (now() - toldAt < PROGRESS_INTERVAL_MS) return;
          toldAt = now();
          report();
        },
      });
      // The last chunks may have fallen within the interval, so the final count is told once more.
      report();
      // A body that is shorter or longer than announced fails here; without a known length there
      // is nothing to compare.
      if (totalBytes !== null && totalBytes !== receivedBytes) networkFailed();
      return digest;
    });
  }

  async function ask(url: string, signal: AbortSignal): Promise<Response> {
    const headers = { "accept-encoding": "identity" };
    const answer = await fetchImpl(url, { signal, headers }).catch(networkFailed);
    // The answer carries the address reached after redirects. It is checked before the status, so
    // a 404 from elsewhere counts as a redirect and not as a missing version.
    if (!isTrustedDownloadUrl(answer.url)) throw new SetupStopped({ state: "redirected-away" });
    if (answer.status === 404) throw new SetupStopped({ state: "version-unavailable" });
    return answer.ok ? answer : networkFailed();
  }

  return { fetchText, resolveLine, download };
}

/** Null when it is not told, or is that of a body which was unpacked on the way. */
function lengthOf({ headers }: Response): number | null {
  const length = Number.parseInt(headers.get("content-length") ?? "", 10);
  // A missing header parses to NaN, which is not above zero, so it gives null just as a length of
  // 0 does.
  return length > 0 && !headers.has("content-encoding") ? length : null;
}

/** Ends at the first bytes of anything else: some networks answer with a page to sign in on. */
async function* archiveIn({ body }: Response, kind: NodeArtifact["kind"]) {
  const expected = ARCHIVE_BEGINS[kind];
  let seen = Buffer.alloc(0);
  try {
    for await (const chunk of body ?? networkFailed()) {
      if (seen.length < expected.length) {
        // A chunk may be shorter than the expected beginning, so the bytes are gathered and
        // compared as far as they go: with two of four present, only two are compared.
        seen = Buffer.concat([seen, chunk]).subarray(0, expected.length);
        if (!expected.subarray(0, seen.length).equals(seen)) {
          throw new SetupStopped({ state: "not-an-archive" });
        }
      }
      yield chunk;
    }
  } catch (cause) {
    // The not-an-archive stop thrown above also lands here, and networkFailed throws it on
    // unchanged.
    networkFailed(cause);
  }
}

function versionsIn(index: string): string[] {
  try {
    return releaseIndexSchema.parse(JSON.parse(index)).map(({ version }) => version);
  } catch (cause) {
    throw new SetupStopped({ state: "not-an-archive" }, cause);
  }
}

function networkFailed(cause?: unknown): never {
  throw cause instanceof SetupStopped
    ? cause
    : new SetupStopped({ state: "network-failed" }, cause);
}

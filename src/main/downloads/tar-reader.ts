import { BLOCK, decodeCString, readTarHeader } from "./tar-header";
import { isSafeLinkTarget, safeEntryPath } from "./tar-paths";
import { type TarFailure, TarRefusal } from "./tar-refusal";

export type TarEvent =
  | { event: "directory"; path: string; mode: number }
  | { event: "symlink"; path: string; target: string }
  | { event: "file-start"; path: string; mode: number; size: number }
  | { event: "file-data"; bytes: Uint8Array }
  | { event: "file-end" }
  | { event: "failed"; reason: TarFailure; detail: string };

type Options = {
  /** How many leading segments every path loses. */
  stripComponents?: number;
};

/**
 * Reads an archive that comes in pieces of any size, and gives the events that each piece completes.
 * It writes nothing. Whatever would land outside the folder ends it with "failed".
 */
export function createTarReader({ stripComponents = 0 }: Options = {}) {
  /** What has come and was not yet read. */
  let left: Buffer = Buffer.alloc(0);
  let events: TarEvent[] = [];
  let isOver = false;
  const reading = readArchive();

  function push(chunk: Buffer): TarEvent[] {
    events = [];
    if (isOver) return events;
    left = chunk;
    try {
      isOver = reading.next().done === true;
    } catch (cause) {
      if (!(cause instanceof TarRefusal)) throw cause;
      fail(cause);
    }
    return events;
  }

  /** Nothing more comes. */
  function end(): TarEvent[] {
    events = [];
    if (!isOver) fail(new TarRefusal("truncated", "the archive ended in the middle of a file"));
    return events;
  }

  function fail({ code, message }: TarRefusal): void {
    isOver = true;
    events.push({ event: "failed", reason: code, detail: message });
  }

  /** Stands still at each `yield` until more bytes are there. */
  function* readArchive(): Generator<void, void> {
    let longName: string | null = null;
    let longLink: string | null = null;
    while (true) {
      const block = yield* take(BLOCK);
      if (block.every((byte) => byte === 0)) return;

      const { flag, mode, size, ...header } = readTarHeader(block);
      const padding = (BLOCK - (size % BLOCK)) % BLOCK;
      // These tell about the entry that follows, or about all of them.
      if ("LKxg".includes(flag)) {
        const data = yield* take(size);
        if (flag === "L") longName = decodeCString(data);
        if (flag === "K") longLink = decodeCString(data);
        if (flag === "x") longName = readPaxPath(data) ?? longName;
        yield* pass(padding);
        continue;
      }

      const path = safeEntryPath(longName ?? header.name, stripComponents);
      const target = longLink ?? header.linkName;
      longName = null;
      longLink = null;
      refuseUnlessSafe(flag, path, target);

      if (path && (flag === "0" || flag === "7")) {
        events.push({ event: "file-start", path, mode, size });
        yield* pass(size, (bytes) => events.push({ event: "file-data", bytes }));
        events.push({ event: "file-end" });
        yield* pass(padding);
        continue;
      }
      if (path && flag === "5") events.push({ event: "directory", path, mode });
      if (path && flag === "2") events.push({ event: "symlink", path, target });
      yield* pass(size + padding);
    }
  }

  function* take(size: number): Generator<void, Buffer> {
    const pieces: Buffer[] = [];
    yield* pass(size, (bytes) => pieces.push(bytes));
    return Buffer.concat(pieces);
  }

  /** Goes past so many bytes as they come. */
  function* pass(size: number, handOn?: (bytes: Buffer) => void): Generator<void, void> {
    for (let missing = size; missing > 0; ) {
      if (left.length === 0) {
        yield;
        continue;
      }
      const bytes = left.subarray(0, missing);
      left = left.subarray(bytes.length);
      missing -= bytes.length;
      handOn?.(bytes);
    }
  }

  return { push, end };
}

function refuseUnlessSafe(flag: string, path: string | null, target: string): void {
  const refuse = (reason: TarFailure, what: string) => {
    throw new TarRefusal(reason, `the archive contains ${what}`);
  };
  if (path === null) {
    refuse("unsafe-path", "an entry that would be written outside the folder Korvel unpacks into");
  }
  if (!"0725".includes(flag)) {
    refuse("unsupported-entry", `an entry of a kind Korvel will not create (${flag})`);
  }
  if (path && flag === "2" && !isSafeLinkTarget(path, target)) {
    refuse("unsafe-path", "a shortcut pointing outside the folder Korvel unpacks into");
  }
}

/** The name in an extended header. Its other records, such as "linkpath", are passed over. */
function readPaxPath(data: Buffer): string | null {
  return /(?:^|\n)\d+ path=([^\n]*)\n/.exec(data.toString("utf8"))?.[1] ?? null;
}

import { TarRefusal } from "./tar-refusal";

/** An archive is a row of blocks of this size. */
export const BLOCK = 512;

const DEFAULT_MODE = 0o644;

type TarHeader = {
  name: string;
  mode: number;
  size: number;
  /** The character that tells what kind of entry this is. */
  flag: string;
  linkName: string;
};

export function readTarHeader(block: Buffer): TarHeader {
  const field = (start: number, width: number) => block.subarray(start, start + width);
  if (decodeCString(field(257, 5)) !== "ustar") {
    throw new TarRefusal("not-a-tar", "the archive does not have the shape of a tar file");
  }
  if (!headerChecksumMatches(block)) {
    throw new TarRefusal("not-a-tar", "an entry inside the archive failed its own integrity check");
  }
  const size = readOctal(field(124, 12));
  if (size === null) {
    throw new TarRefusal("not-a-tar", "an entry inside the archive has an unreadable size");
  }

  const name = decodeCString(field(0, 100));
  const prefix = decodeCString(field(345, 155));
  return {
    name: prefix === "" ? name : `${prefix}/${name}`,
    mode: readOctal(field(100, 8)) ?? DEFAULT_MODE,
    size,
    flag: decodeCString(field(156, 1)) || "0",
    linkName: decodeCString(field(157, 100)),
  };
}

/** Text up to the first NUL. */
export function decodeCString(bytes: Buffer): string {
  const end = bytes.indexOf(0);
  return bytes.toString("utf8", 0, end < 0 ? bytes.length : end);
}

function readOctal(field: Buffer): number | null {
  const digits = field.toString("latin1").replace(/[\0 ]/g, "");
  return /^[0-7]*$/.test(digits) ? Number.parseInt(digits || "0", 8) : null;
}

/** The sum counts its own field as spaces. Some old programs summed signed bytes. */
function headerChecksumMatches(block: Buffer): boolean {
  const expected = readOctal(block.subarray(148, 156));
  let unsigned = 0;
  let signed = 0;
  for (const byte of Buffer.from(block).fill(" ", 148, 156)) {
    unsigned += byte;
    signed += byte < 128 ? byte : byte - 256;
  }
  return expected === unsigned || expected === signed;
}

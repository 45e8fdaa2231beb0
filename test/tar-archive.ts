/**
 * Builds tar archives in memory from short descriptions and checks none of the values, so a caller
 * can also get broken ones.
 */
type Entry = {
  name?: string;
  flag?: string;
  data?: string;
  target?: string;
  prefix?: string;
  mode?: number;
  /** As some old programs did. */
  isSignedSum?: boolean;
};

/** An archive block by block, also one that no program would make. It lacks its end. */
export function tarEntries(...entries: Entry[]): Buffer {
  return Buffer.concat(
    entries.flatMap((entry) => {
      const data = Buffer.from(entry.data ?? "");
      // Fills up to the next multiple of 512: 10 bytes of data get 502 zeros, while 0 or 512 bytes
      // get none.
      return [headerOf(entry, data.length), data, Buffer.alloc(-data.length & 511)];
    }),
  );
}

export const TAR_END = Buffer.alloc(1024);

function headerOf(entry: Entry, size: number): Buffer {
  const { name = "file", flag = "0", target = "", prefix = "", mode = 0o644, isSignedSum } = entry;
  const header = Buffer.alloc(512);
  header.write(name, 0, 100);
  header.write(`${mode.toString(8).padStart(7, "0")}\0`, 100);
  header.write(`${size.toString(8).padStart(11, "0")}\0`, 124);
  header.write(`        ${flag}`, 148);
  header.write(target, 157, 100);
  header.write("ustar\0", 257);
  header.write(prefix, 345, 155);
  // The checksum field still holds eight spaces here, as the format asks. Signed and unsigned sums
  // differ only if a byte is 128 or more.
  const bytes = [...(isSignedSum ? new Int8Array(header) : header)];
  const sum = bytes.reduce((total, byte) => total + byte, 0);
  header.write(`${sum.toString(8).padStart(6, "0")}\0 `, 148);
  return header;
}

/*
 * Turns a list of addresses, one to a line, into words for a shell: lines that name no file drop
 * out, and paths with other than plain characters are quoted.
 */
import { oneLine } from "../../../../shared/one-line";
import { quoted, quotedForPowerShell } from "../../../../shared/shell-quoting";

/** The files in a list of addresses, as a shell reads them: `isWindows` names PowerShell. */
export function droppedPaths(addresses: string, isWindows: boolean): string[] {
  const { plain, quote } = isWindows
    ? { plain: /^[\p{L}\p{N}_.:\\-]+$/u, quote: quotedForPowerShell }
    : { plain: /^[\p{L}\p{N}_.:/-]+$/u, quote: quoted };
  // Decoding comes before oneLine, because %0D is a real line break only afterwards.
  return addresses
    .split(/\r?\n/)
    .filter((address) => address.startsWith("file:"))
    .map((address) => oneLine(pathOf(new URL(address), isWindows)))
    .map((path) => (plain.test(path) ? path : quote(path)));
}

function pathOf({ host, pathname }: URL, isWindows: boolean): string {
  const path = decodeURIComponent(pathname);
  if (!isWindows) return path;
  const place = host ? `//${host}${path}` : path.slice(1);
  return place.replaceAll("/", "\\");
}

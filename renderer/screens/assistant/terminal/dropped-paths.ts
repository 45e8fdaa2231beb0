import { oneLine } from "../../../../shared/one-line";

/** The files in a list of addresses, as a shell reads them: `isWindows` names PowerShell. */
export function droppedPaths(addresses: string, isWindows: boolean): string[] {
  return addresses
    .split(/\r?\n/)
    .filter((address) => address.startsWith("file:"))
    .map((address) => quoted(pathOf(new URL(address), isWindows), isWindows));
}

function pathOf({ host, pathname }: URL, isWindows: boolean): string {
  const path = decodeURIComponent(pathname);
  if (!isWindows) return path;
  const place = host ? `//${host}${path}` : path.slice(1);
  return place.replaceAll("/", "\\");
}

/** Only a path that a shell would misread is put into quotes. */
function quoted(path: string, isWindows: boolean): string {
  const line = oneLine(path);
  if (/^[\p{L}\p{N}_@%+=:,./\\-]+$/u.test(line)) return line;
  return `'${line.replaceAll("'", isWindows ? "''" : "'\\''")}'`;
}

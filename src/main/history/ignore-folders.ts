import type { GuardedFolder } from "../fs/guarded-folder";

/** Lists folders, each as "name/" or "/name/", in a file of what git ignores. Nothing in it is lost. */
export async function ignoreFolders(
  place: GuardedFolder,
  path: string,
  heading: string,
  folders: readonly string[],
): Promise<void> {
  const text = (await place.read(path)) ?? "";
  const listed = text.split("\n").map(nameIn);
  const missing = folders.filter((folder) => !listed.includes(nameIn(folder)));
  if (missing.length === 0) return;

  const block = [heading, ...missing, ""].join("\n");
  if (text.trim() === "") await place.write(path, block);
  else await place.append(path, `${text.endsWith("\n") ? "\n" : "\n\n"}${block}`);
}

function nameIn(line: string): string {
  return line.trim().replace(/^\/|\/$/g, "");
}

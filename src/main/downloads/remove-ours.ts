import { removePatiently } from "../fs/remove-patiently";

/** Removes what Korvel has put below a folder of its own, and never anything else. */
export async function removeOurs(root: string, path: string): Promise<void> {
  if (!isInsideManagedRoot(root, path)) return;
  // What cannot be removed is in nobody's way: the next download begins with this too.
  await removePatiently(path).catch(() => {});
}

function isInsideManagedRoot(root: string, candidate: string): boolean {
  const folder = normaliseSeparators(root).replace(/\/+$/, "");
  const path = normaliseSeparators(candidate);
  return folder !== "" && !path.split("/").includes("..") && path.startsWith(`${folder}/`);
}

function normaliseSeparators(path: string): string {
  return path.replaceAll("\\", "/");
}

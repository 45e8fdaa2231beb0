import { realpath } from "node:fs/promises";
import { isAbsolute, relative } from "node:path";

/** Whether a folder is the owner's home or has it inside: a version would take in their whole life. */
export async function holdsHome(folder: string, home: string): Promise<boolean> {
  const [realFolder, realHome] = await Promise.all([folder, home].map(realPathOf));
  const way = relative(realFolder ?? folder, realHome ?? home);
  return way !== ".." && !/^\.\.[\\/]/.test(way) && !isAbsolute(way);
}

function realPathOf(path: string): Promise<string> {
  return realpath(path).catch(() => path);
}

import { mkdir } from "node:fs/promises";
import { join } from "node:path";
import type { HeldRepository } from "./repository";

/**
 * The same repository, but what git writes into it lands in a folder that will go: what the window
 * reads every few seconds must not fill the disk with copies of a file that keeps growing.
 */
export async function withoutTrace(repo: HeldRepository, folder: string): Promise<HeldRepository> {
  const objects = join(folder, "objects");
  await mkdir(objects);
  const env = {
    GIT_OBJECT_DIRECTORY: objects,
    // In quotes, because a colon would end the path.
    GIT_ALTERNATE_OBJECT_DIRECTORIES: JSON.stringify(join(repo.commonDir, "objects")),
  };
  return {
    ...repo,
    git: (args, options) => repo.git(args, { ...options, env: { ...env, ...options?.env } }),
    listing: (args, options) =>
      repo.listing(args, { ...options, env: { ...env, ...options?.env } }),
  };
}

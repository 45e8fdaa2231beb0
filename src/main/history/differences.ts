import type { Repository } from "./repository";

/** A file that two trees hold differently, each time as "mode id"; null where there is none. */
export type Difference = { path: string; before: string | null; after: string | null };

export async function differencesBetween(
  repo: Repository,
  before: string,
  after: string,
): Promise<Difference[]> {
  const args = ["diff-tree", "-r", "--raw", "-z", "--no-renames", before, after];
  const pieces = (await repo.listing(args)).split("\0");
  return pieces.flatMap((piece, at) => {
    const [, mode, newMode, id, newId] = /^:(\d+) (\d+) (\w+) (\w+) \w$/.exec(piece) ?? [];
    if (at % 2 === 1 || !id) return [];
    const path = pieces[at + 1] ?? "";
    return { path, before: entry(mode, id), after: entry(newMode, newId) };
  });
}

function entry(mode = "", id = ""): string | null {
  return /^0+$/.test(mode) ? null : `${mode} ${id}`;
}

/** Of a repository inside the folder, git holds only which of its versions it was on. */
export function isLinkToRepository(entry: string | null): boolean {
  return entry?.startsWith("160000 ") ?? false;
}

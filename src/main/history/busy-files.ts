import { link, mkdtemp, rename } from "node:fs/promises";
import { basename, join } from "node:path";
import { hasErrorCode } from "../error-code";
import { removePatiently } from "../fs/remove-patiently";
import type { Difference } from "./differences";
import { setEntries } from "./git-index";
import type { HeldRepository } from "./repository";

const NO_SECOND_NAMES = ["EPERM", "ENOTSUP", "EOPNOTSUPP", "ENOSYS", "EMLINK"];

/** What a program had written into a file by the time another one took its place, as "mode id". */
export type LateEntry = { path: string; entry: string };

/**
 * Has git move a folder's files but those that a program keeps writing, which are moved here: git refuses
 * to touch them, since whenever Korvel has saved them they have changed again. Each old one stays whole
 * until git has its last line. Gives those that the version before does not hold as they were then.
 */
export async function moveAroundBusyFiles(
  repo: HeldRepository,
  { busy, isInTheWay }: { busy: readonly Difference[]; isInTheWay: (one: Difference) => boolean },
  moveOthers: () => Promise<void>,
): Promise<LateEntry[]> {
  // On the same disk, where a file can change its place in one step.
  const folder = await mkdtemp(join(repo.root, ".korvel-"));
  const moved: { place: Buffer; old: string; difference: Difference }[] = [];
  try {
    const coming = await checkOut(repo, basename(folder), busy);
    const move = async (difference: Difference) => {
      const { path, after } = difference;
      const [place, old] = [repo.placeOf(path), join(folder, String(moved.length))];
      if (after === null) await rename(place, old);
      else await setAside(place, old);
      moved.push({ place, old, difference });
      if (after !== null) await rename(repo.placeOf(`${coming}${path}`), place);
    };
    for (const difference of busy.filter(isInTheWay)) await move(difference);
    await moveOthers();
    for (const difference of busy.filter((one) => !isInTheWay(one))) await move(difference);

    const late: LateEntry[] = [];
    for (const { old, difference } of moved) {
      const { path, before } = difference;
      const id = await repo.git(["hash-object", "-w", "--no-filters", "--", old]);
      const entry = `${before?.split(" ")[0]} ${id}`;
      if (entry !== before) late.push({ path, entry });
    }
    await removePatiently(folder);
    return late;
  } catch (cause) {
    for (const { place, old } of moved) await rename(old, place);
    await removePatiently(folder);
    throw cause;
  }
}

/** Writes the new files into a folder, and gives what stands before their paths there. */
async function checkOut(
  repo: HeldRepository,
  folder: string,
  busy: readonly Difference[],
): Promise<string> {
  const index = join(repo.root, folder, "index");
  const coming = busy.filter(({ after }) => after !== null);
  await setEntries(
    repo,
    index,
    coming.map(({ path, after }) => ({ path, entry: after })),
  );
  const prefix = `${folder}/new/`;
  if (coming.length > 0) {
    await repo.listing(["checkout-index", "--all", `--prefix=${prefix}`], { index });
  }
  return prefix;
}

/** Under a second name, so that there is no moment in which a program finds no file. */
async function setAside(place: Buffer, old: string): Promise<void> {
  try {
    await link(place, old);
  } catch (cause) {
    if (!hasErrorCode(cause, NO_SECOND_NAMES)) throw cause;
    await rename(place, old);
  }
}

/*
 * Treats each local git branch as a safe copy: lists them, starts new ones and moves the work
 * between them. Starting and moving check the form of the name, then compare it with a fresh list,
 * and only after that clear locks and let git act, so a refused name changes nothing. Both need a
 * repository held in its turn, while listing doesn't.
 */
import type { MovedTo, SafeCopies, SafeCopy } from "../../../shared/contract/safe-copies";
import { safeCopyNameSchema } from "../../../shared/contract/safe-copies";
import { t } from "../../../shared/texts/lookup";
import { hintError } from "../hint-error";
import { currentSafeCopy } from "./current-safe-copy";
import { clearLocks } from "./index-lock";
import { moveToBranch } from "./move-to-branch";
import type { HeldRepository, Repository } from "./repository";

/** So many git processes at a time, since an older repository can have hundreds of branches. */
const COUNTED_AT_ONCE = 8;

export async function safeCopies(repo: Repository): Promise<SafeCopies> {
  const { current, copies } = await listCopies(repo);
  const counted: SafeCopy[] = [];
  // Each round starts where the last one ended: 20 copies are counted as 8, 8 and 4. `Promise.all`
  // keeps the order, so `points[at]` belongs to `some[at]`.
  while (counted.length < copies.length) {
    const some = copies.slice(counted.length, counted.length + COUNTED_AT_ONCE);
    const points = await Promise.all(some.map(({ name }) => countPoints(repo, name)));
    counted.push(...some.map((copy, at) => ({ ...copy, points: points[at] ?? 0 })));
  }
  return { current, copies: counted };
}

/** Starts a copy where the work stands and moves into it, with what is not kept yet. */
export async function startSafeCopy(repo: HeldRepository, name: string): Promise<MovedTo> {
  requireName(name);
  const { current, copies } = await listCopies(repo);
  if (copies.some((copy) => copy.name === name)) {
    throw hintError(t("main.keeping.nameAlreadyUsed"));
  }
  await clearLocks(repo);
  // A new branch at the same version leaves files and index alone, which is how unkept work comes
  // along.
  await repo.git(["switch", "-q", "-c", name]);
  return { current: name, from: current };
}

export async function workInCopy(repo: HeldRepository, name: string): Promise<MovedTo> {
  requireName(name);
  const { current, copies } = await listCopies(repo);
  if (!copies.some((copy) => copy.name === name)) throw hintError(t("main.keeping.noSuchCopy"));
  if (name === current) throw hintError(t("main.keeping.alreadyInThatCopy"));

  await clearLocks(repo);
  await moveToBranch(repo, name);
  return { current: name, from: current };
}

function requireName(name: string): void {
  if (!safeCopyNameSchema.safeParse(name).success) throw hintError(t("main.keeping.notAName"));
}

async function listCopies(repo: Repository) {
  // `lstrip=2` cuts `refs/heads/` and keeps slashes after it: `refs/heads/menu/cake` gives
  // `menu/cake`. No branch name can hold the NUL between the two fields.
  const format = "--format=%(refname:lstrip=2)%00%(committerdate:iso-strict)";
  const [current, refs] = await Promise.all([
    currentSafeCopy(repo),
    repo.git(["for-each-ref", format, "refs/heads/"]),
  ]);
  const copies = refs
    .split("\n")
    .filter(Boolean)
    .map((line) => {
      const [name = "", date] = line.split("\0");
      // Brings every offset to UTC, so 12:00:00+02:00 becomes 10:00:00.000Z.
      return { name, lastKept: date ? new Date(date).toISOString() : null };
    });
  // A branch without its first version is current but has no reference yet, so git doesn't list
  // it.
  if (current && !copies.some(({ name }) => name === current)) {
    copies.push({ name: current, lastKept: null });
  }
  copies.sort((a, b) => (a.name < b.name ? -1 : 1));
  return { current, copies };
}

async function countPoints(repo: Repository, name: string): Promise<number> {
  const count = repo.git(["rev-list", "--count", `refs/heads/${name}`]);
  // A branch that can't be counted, such as one without a version, gives 0 instead of failing the
  // whole list.
  return Number(await count.catch(() => 0)) || 0;
}

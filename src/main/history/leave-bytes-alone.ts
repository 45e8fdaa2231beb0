import { guardedFolder } from "../fs/guarded-folder";
import type { Repository } from "./repository";
import { inScratchFolder } from "./scratch-folder";

/** Counts more than the project's own list, and only on this computer. */
const LIST = "info/attributes";
const HEADING = "# Files that Korvel keeps byte for byte";
const AS_THEY_ARE = "-text -ident !working-tree-encoding";
/** For each file of the project git goes through the whole list. */
const MOST_SINGLE_FILES = 50;
/** Attributes by which git changes a file when it takes it in or gives it back. */
const CHANGING = ["text", "crlf", "eol", "ident", "working-tree-encoding"];
const NOT_SET = ["unspecified", "unset"];

/**
 * Finds the files of the folder that git would give back otherwise from an index. A project's
 * `.gitattributes` can ask for other line ends, another encoding and the like.
 */
export async function filesNotComingBack(
  repo: Repository,
  index: string,
  paths: readonly string[],
): Promise<string[]> {
  if (paths.length === 0) return [];
  const stored = await ordinaryFiles(repo, index);
  const files = paths.filter((path) => stored.has(path));
  if (files.length === 0) return [];
  const [raw, changedOnTheWayOut] = await Promise.all([
    idsOf(repo, files),
    withAttributes(repo, index, files, changesOnTheWayOut),
  ]);
  const doubtful = files.filter(
    (path, at) => raw[at] !== stored.get(path) || changedOnTheWayOut.has(path),
  );
  if (doubtful.length === 0) return [];

  const comingBack = await inScratchFolder(async (folder) => {
    const input = doubtful.map((path) => `${path}\0`).join("");
    // On Windows, git itself gives files such line ends and takes them back.
    const asThere = process.platform === "win32" ? ["-c", "core.autocrlf=true"] : [];
    const write = ["checkout-index", "-z", "--stdin", `--prefix=${folder}/`];
    // What git writes out nowhere does not come back either.
    await repo.listing([...asThere, ...write], { index, input }).catch(() => {});
    const prefix = Buffer.from(`${folder}/`).toString("latin1");
    return idsOf(
      repo,
      doubtful.map((path) => prefix + path),
    );
  });
  const rawIds = new Map(files.map((path, at) => [path, raw[at]]));
  return doubtful.filter((path, at) => comingBack[at] !== rawIds.get(path));
}

/** Those of some files that git may have changed as it took them in, or will change on the way out. */
export async function changedByGit(
  repo: Repository,
  index: string,
  paths: readonly string[],
): Promise<Set<string>> {
  // There git is set to change the line ends of every text.
  if (process.platform === "win32") return new Set(paths);
  return withAttributes(repo, index, paths, (_, value) => !NOT_SET.includes(value));
}

/** Has every git on this computer take these files as they are. False where the list is out of reach. */
export async function leaveBytesAlone(
  { commonDir }: Repository,
  paths: readonly string[],
): Promise<boolean> {
  const git = guardedFolder(commonDir);
  if (!(await git.mayWrite(LIST))) return false;
  const text = (await git.read(LIST)) ?? "";
  const patterns = paths.length > MOST_SINGLE_FILES ? ["*"] : paths.map(patternFor);
  const lines = patterns.map((pattern) => `${pattern} ${AS_THEY_ARE}`);
  const listed = new Set(text.split("\n"));
  const missing = [HEADING, ...lines].filter((line) => !listed.has(line));
  const gap = text === "" || text.endsWith("\n") ? "" : "\n";
  await git.write(LIST, `${text}${gap}${missing.map((line) => `${line}\n`).join("")}`);
  return true;
}

/** All but links in an index, each with its id. */
export async function ordinaryFiles(repo: Repository, index: string): Promise<Map<string, string>> {
  const entries = (await repo.listing(["ls-files", "--stage", "-z"], { index })).split("\0");
  return new Map(
    entries.flatMap((entry) => {
      const [, id = "", path = ""] = /^100\d+ (\w+) 0\t(.+)$/s.exec(entry) ?? [];
      return path ? [[path, id]] : [];
    }),
  );
}

/** What git would call the files if it kept every byte; "" for one that can't be read. */
async function idsOf(repo: Repository, paths: readonly string[]): Promise<string[]> {
  const input = paths.map((path) => `${quote(path)}\n`).join("");
  try {
    const ids = await repo.listing(["hash-object", "--no-filters", "--stdin-paths"], { input });
    return ids.split("\n").slice(0, paths.length);
  } catch {
    if (paths.length === 1) return [""];
    const middle = Math.floor(paths.length / 2);
    const halves = [paths.slice(0, middle), paths.slice(middle)];
    return (await Promise.all(halves.map((half) => idsOf(repo, half)))).flat();
  }
}

/** Then a file can come back otherwise although git has stored it as it was. */
function changesOnTheWayOut(attribute: string, value: string): boolean {
  return (attribute === "eol" && value === "crlf") || (attribute === "ident" && value === "set");
}

async function withAttributes(
  repo: Repository,
  index: string,
  paths: readonly string[],
  isWanted: (attribute: string, value: string) => boolean,
): Promise<Set<string>> {
  if (paths.length === 0) return new Set();
  const input = paths.map((path) => `${path}\0`).join("");
  const answer = await repo.listing(["check-attr", "-z", "--stdin", ...CHANGING], { index, input });
  const found = answer.matchAll(/([^\0]+)\0([^\0]+)\0([^\0]*)\0/g);
  return new Set(
    Array.from(found).flatMap(([, path = "", attribute = "", value = ""]) =>
      isWanted(attribute, value) ? [path] : [],
    ),
  );
}

function patternFor(path: string): string {
  return quote(`/${path.replace(/[\\*?[]/g, "\\$&")}`);
}

/** As git reads names of any bytes in a list of lines. */
function quote(name: string): string {
  const escaped = name.replace(
    /[^\w./ -]/g,
    (byte) => `\\${byte.charCodeAt(0).toString(8).padStart(3, "0")}`,
  );
  return `"${escaped}"`;
}

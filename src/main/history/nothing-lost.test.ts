/*
 * Leads a project at random through its owner's edits and through saving, going back, changing
 * copies, restoring and syncing, and checks that no bytes are lost. The seed decides the choices,
 * so a failed walk can be tried again. Each step reads the folder, does one of the app's works,
 * and reads it again: bytes no longer under their name must be in git's history. Meanwhile a timer
 * appends to one more file, which is checked at the end.
 */
import { createHash } from "node:crypto";
import {
  appendFileSync,
  type Dirent,
  existsSync,
  lstatSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from "node:fs";
import { dirname, join, relative } from "node:path";
import { expect, onTestFinished, test } from "vitest";
import { git } from "../../../test/git-repository";
import { startTeam } from "../../../test/github/team";
import { hintOf } from "../hint-error";
import { foldersOf } from "./file-name";
import { isLeftAlone } from "./left-out";

/** Others can be named to look further, and one that has failed to look again. */
const SEEDS = (process.env.SEEDS ?? "1,2").split(",").map(Number);
const STEPS = 6;
const VISITS = "visits.txt";
/**
 * Some names exclude each other: `lib` is a file at one moment, and the folder of `lib/x.js` at
 * the next.
 */
const NAMES = [
  "a.txt",
  "prices.csv",
  "run.bat",
  "lib",
  "lib/x.js",
  "lib/deep/y.js",
  "web",
  "web/app/index.js",
  'ü "quoted" [1]*.txt',
  "pictures/cake.jpg",
  ".env",
  "data.sqlite",
];
const FOLDERS = ["lib", "web", "web/app", "pictures"];
/** Git could give a file with other line ends back as it was, by a version that holds it otherwise. */
const ATTRIBUTES = ["* text=auto eol=lf", "* text", "*.csv text eol=lf", "* ident", ""];
const LINE_ENDS = ["\n", "\r\n", "\r"];

/** Numbers that are the same for the same seed (mulberry32). */
function createRandom(seed: number) {
  let state = seed;
  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
  // The number drawn is below 1, so the index stays within the list: of 8 items, 0.99 gives the
  // one at 7.
  return <Item>(items: readonly Item[]): Item => {
    const item = items[Math.floor(next() * items.length)];
    if (item === undefined) throw new Error("There is nothing to choose from");
    return item;
  };
}

/** Every file of the owner's, also what a repository inside has of its own. */
function filesOf(folder: string): Map<string, Buffer> {
  // Only the project's own `.git` at the top is skipped. Of a repository inside, just the index is
  // left out further down, since git rewrites it even when it merely looks.
  const isOwn = (entry: Dirent) => !(entry.parentPath === folder && entry.name === ".git");
  const files = new Map<string, Buffer>();
  const visit = (place: string) => {
    for (const entry of readdirSync(place, { withFileTypes: true }).filter(isOwn)) {
      const path = join(place, entry.name);
      if (entry.isDirectory()) visit(path);
      else if (entry.isFile() && !path.endsWith(".git/index"))
        files.set(relative(folder, path), readFileSync(path));
    }
  };
  visit(folder);
  // The timer can append to it between two readings, which would look like a loss.
  files.delete(VISITS);
  return files;
}

/**
 * Git's id for the bytes of a file: a header with their length comes first, so for `1` and a line
 * feed it hashes `blob 2`, a zero byte and then the two bytes.
 */
const idOf = (bytes: Buffer) =>
  createHash("sha1").update(`blob ${bytes.length}\0`).update(bytes).digest("hex");

test.each(SEEDS)("whatever the way through versions, no byte is lost (seed %i)", async (seed) => {
  const pick = createRandom(seed);
  const team = await startTeam({ "a.txt": "first\n", "theirs.txt": "1\n" });
  const { folder, checkpoints, operations, projectId, github } = team;
  const told: string[] = [];
  let count = 0;
  // The count makes each text unlike the others, so its id in the history proves that this very
  // text was kept. Line ends are drawn separately and can be mixed within one file.
  const newText = () => {
    const end = pick(LINE_ENDS);
    return `text ${++count}${end}$Id: ${count} $${pick(LINE_ENDS)}last${end}`;
  };

  const visits: string[] = [];
  const writing = setInterval(() => {
    visits.push(`visit ${visits.length}\n`);
    appendFileSync(join(folder, VISITS), visits.at(-1) ?? "");
  }, 1000);
  onTestFinished(() => clearInterval(writing));

  function put(
    place: string,
    name: string,
    make = (path: string) => writeFileSync(path, newText()),
  ) {
    // A file or link where a parent folder has to be would make `mkdirSync` fail.
    for (const at of foldersOf(name)) {
      if (!lstatSync(join(place, at), { throwIfNoEntry: false })?.isDirectory()) {
        rmSync(join(place, at), { force: true });
      }
    }
    rmSync(join(place, name), { recursive: true, force: true });
    mkdirSync(dirname(join(place, name)), { recursive: true });
    make(join(place, name));
  }
  function makeRepository(name: string) {
    put(folder, name, (path) => mkdirSync(path));
    git(join(folder, name), "init");
    put(join(folder, name), "saved.js");
    git(join(folder, name), "add", "saved.js");
    git(join(folder, name), "commit", "--message", "Begin");
    put(join(folder, name), "unsaved.js");
  }
  // Plain writing stands here twice, and so comes up in two of eight choices. The third entry
  // makes nothing, which deletes whatever had the name.
  const ownersWork = [
    () => put(folder, pick(NAMES)),
    () => put(folder, pick(NAMES)),
    () => put(folder, pick(NAMES), () => {}),
    () => put(folder, pick(NAMES), (path) => symlinkSync("a.txt", path)),
    () => makeRepository(pick(FOLDERS)),
    () => writeFileSync(join(folder, ".gitattributes"), `${pick(ATTRIBUTES)}\n`),
    () => writeFileSync(join(folder, ".gitignore"), `${pick(["pictures", "*.csv", ""])}\n`),
    () => git(folder, "add", "--all"),
  ];

  const versions: { sha: string; files: Map<string, Buffer> }[] = [];
  const saves: string[] = [];
  async function keep() {
    const files = filesOf(folder);
    const kept = await checkpoints.keepUnsaved(folder, `Version ${count}`);
    if (kept) versions.push({ sha: kept.sha, files });
  }
  const korvelsWork = {
    keep,
    save: async () => saves.push((await checkpoints.create(folder, "Save")).id),
    async "go back"() {
      const { sha, files } = pick(versions);
      await checkpoints.goBackTo(folder, sha, "owner");
      const now = filesOf(folder);
      const held = git(folder, "ls-tree", "-r", "-z", "--name-only", sha).split("\0");
      // Compared are only names that the version holds and the folder had at the time. Secrets,
      // databases and the tools' files are passed over, since going back leaves them as they are.
      for (const name of held.filter((path) => files.has(path) && !isLeftAlone(path))) {
        expect([name, now.get(name)?.toString("latin1")]).toEqual([
          name,
          files.get(name)?.toString("latin1"),
        ]);
      }
    },
    restore: () => checkpoints.restore(folder, pick(saves)),
    "new copy": () => checkpoints.startSafeCopy(folder, `copy-${++count}`),
    async "other copy"() {
      const { current, copies } = await checkpoints.safeCopies(folder);
      await checkpoints.workInCopy(
        folder,
        pick(copies.filter(({ name }) => name !== current)).name,
      );
    },
    async "other branch"() {
      const { copies } = await checkpoints.safeCopies(folder);
      await operations.switchBranch(projectId, pick(copies).name);
    },
    async sync() {
      github.git.addVersion("ana/shop", (work) => {
        // A link to a repository that nobody else has would leave out what is put there.
        git(work, "rm", "-r", "--quiet", "--cached", "--ignore-unmatch", ...FOLDERS);
        put(work, pick(NAMES));
      });
      const result = await operations.syncProject(projectId, true);
      // Given up rather than settled, so that the next step does not begin in the middle of a
      // merge.
      if (result.kind === "conflict") await operations.abortMerge(projectId);
    },
  };

  // The order matters: `lib` is first a file, then gives way to the folder of `lib/x.js`. The
  // second `web` turns that folder back into a file, so in step 0 a file has to return where a
  // folder or a repository stands by then.
  for (const name of [...NAMES, "web"]) put(folder, name);
  writeFileSync(join(folder, ".gitattributes"), "* text\n");
  await keep();
  await korvelsWork.save();
  await korvelsWork["new copy"]();
  // Each walk begins where something was lost once: by a repository inside, or by other line ends.
  if (seed % 2 === 0) makeRepository("web");
  else for (const name of NAMES) put(folder, name);
  await checkpoints.keepUnsaved(folder, "Now");
  for (let step = 0; step < STEPS; step++) {
    if (step > 0) for (let change = 0; change < 3; change++) pick(ownersWork)();
    const before = filesOf(folder);
    const works = Object.keys(korvelsWork) as (keyof typeof korvelsWork)[];
    const what = step === 0 ? "go back" : pick(works);
    try {
      await korvelsWork[what]();
      told.push(what);
    } catch (cause) {
      // A refusal with a hint is a proper outcome, and the folder is still compared after it. Any
      // other error fails the test.
      if (hintOf(cause) === null) throw cause;
      told.push(`${what}: ${hintOf(cause)}`);
    }

    const now = filesOf(folder);
    const missing = [...before].filter(([name, bytes]) => !now.get(name)?.equals(bytes));
    // Lists only what a reference leads to, so bytes that lie in git unreachable count as lost.
    const kept = git(folder, "rev-list", "--objects", "--all");
    const lost = missing.filter(([, bytes]) => !kept.includes(idOf(bytes)));
    expect(
      lost.map(([name, bytes]) => [name, bytes.toString("latin1")]),
      told.join("\n"),
    ).toEqual([]);
  }
  clearInterval(writing);
  await checkpoints.keepUnsaved(folder, "Last").catch(() => {});
  // With `-m` a merge is shown against each parent, so lines that came in by one appear too.
  const written = git(folder, "log", "--all", "-m", "-p", "--format=", "--", VISITS);
  const all = `${written}\n${existsSync(join(folder, VISITS)) ? readFileSync(join(folder, VISITS), "utf8") : ""}`;
  // Each line ends in a line feed, so `visit 10` does not pass for `visit 1`.
  expect(
    visits.filter((line) => !all.includes(line)),
    told.join("\n"),
  ).toEqual([]);
});

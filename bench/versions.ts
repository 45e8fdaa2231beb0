import { mkdtempSync, realpathSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { createCheckpoints } from "../src/main/history/checkpoints";
import { execGit } from "../src/main/history/exec-git";
import { createGitSafety } from "../src/main/history/git-safety";
import { importVersions } from "./import-versions";
import { median } from "./median";

const FILES = 50_000;
const VERSIONS = 5_000;
const ROUNDS = 9;

type Comparison = {
  before: (place: string) => unknown;
  korvel: () => Promise<unknown>;
  bare: () => Promise<unknown>;
};

/** What the Versions screen asks of a big project, and git alone doing the same by hand. */
export async function versions() {
  const folder = mkdtempSync(join(realpathSync(tmpdir()), "korvel-bench-"));
  const [project, byHand] = [join(folder, "project"), join(folder, "by-hand")];
  const checkpoints = createCheckpoints({
    execFileImpl: execGit,
    gitSafety: createGitSafety({ execFileImpl: execGit, safeDir: join(folder, "git-safety") }),
    home: join(folder, "home"),
    indexDir: join(folder, "checkpoint-index"),
    whileKorvelWritesTheFolder: (_folder, doing) => doing(),
  });
  const git = (place: string, ...args: string[]) =>
    execGit("git", args, { cwd: place, env: process.env, timeout: 0 });

  async function compare({ before, korvel, bare }: Comparison) {
    const times = { ms: [] as number[], bareMs: [] as number[] };
    for (let round = 0; round <= ROUNDS; round++) {
      await Promise.all([project, byHand].map(before));
      const startedAt = performance.now();
      await korvel();
      const between = performance.now();
      await bare();
      // The first round only warms up.
      if (round === 0) continue;
      times.ms.push(between - startedAt);
      times.bareMs.push(performance.now() - between);
    }
    return { ms: median(times.ms), bareMs: median(times.bareMs) };
  }

  try {
    for (const place of [project, byHand]) makeProject(place);
    const keep = await compare({
      before: changeThreeFiles,
      korvel: () => checkpoints.keep(project, "Three files"),
      async bare() {
        await git(byHand, "add", "--all");
        await git(byHand, "commit", "--quiet", "--message", "Three files");
      },
    });
    const unsaved = await compare({
      before: changeThreeFiles,
      korvel: () => checkpoints.changedNow(project),
      bare: () => git(byHand, "status"),
    });
    const line = await compare({
      // A line that has not changed is not read again.
      before: (place) => git(place, "commit", "--quiet", "--allow-empty", "--message", "Empty"),
      korvel: () => checkpoints.line(project),
      bare: () => git(byHand, "log", "--first-parent", "-300", "--name-only"),
    });
    return [
      { name: "keeping 3 changed files of 50,000", ...keep, goal: "at most 1.5 times" },
      { name: "reading the unsaved work among 50,000 files", ...unsaved, goal: "at most 2 times" },
      { name: "opening a line of 5,000 versions", ...line, goal: "under 2 times" },
    ];
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
}

async function changeThreeFiles(project: string): Promise<void> {
  for (const number of [100, 20_000, 40_000]) {
    writeFileSync(join(project, pathOf(number)), `${Math.random()}\n`);
  }
}

function pathOf(number: number): string {
  return `part-${number % 20}/folder-${number % 500}/file-${number}`;
}

function makeProject(project: string): void {
  const numbers = Array.from({ length: FILES }, (_, number) => number);
  const files = numbers.map((number) => [pathOf(number), `${number}\n`.repeat(20)]);
  const later = numbers.slice(1, VERSIONS).map((number) => {
    const title = `Version ${number}`;
    return { title, files: { [pathOf(number)]: title } };
  });
  importVersions(project, [{ title: "Version 0", files: Object.fromEntries(files) }, ...later]);
}

import { execFile } from "node:child_process";
import { mkdirSync, mkdtempSync, realpathSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { promisify } from "node:util";
import { execGit } from "../src/main/history/exec-git";
import { createGit } from "../src/main/history/git";
import { createGitSafety } from "../src/main/history/git-safety";
import { checkPattern } from "../src/main/pattern/check-pattern";
import { createPatternWatch } from "../src/main/pattern/pattern-watch";
import { snapshotOf } from "../src/main/pattern/snapshot";
import { median } from "./median";

const ROUNDS = 30;
const FILES = 2000;
const PACKAGED_FILES = 40_000;
const SOURCE = "export const price = (loaves: number) => loaves * 4.5;\n".repeat(60);

/** A check of a big project without any sign of data, which reads the most, and git's list of its files. */
export async function patternCheck() {
  const folder = mkdtempSync(join(realpathSync(tmpdir()), "korvel-bench-"));
  const project = join(folder, "project");
  try {
    const git = (...args: string[]) => promisify(execFile)("git", args, { cwd: project });
    writeProject(project);
    await git("init", "--quiet");
    await git("add", ".");

    const gitSafety = createGitSafety({ execFileImpl: execGit, safeDir: join(folder, "safe") });
    const { trackedFiles } = createGit({ execFileImpl: execGit, gitSafety });
    const patternFor = async () =>
      checkPattern(await snapshotOf(project, trackedFiles), {
        findPython3: async () => null,
        platform: process.platform,
      });
    const { check } = createPatternWatch({ patternFor, emit() {} });

    const rounds: { ms: number; knownMs: number; bareMs: number }[] = [];
    await check("project");
    for (let round = 0; round < ROUNDS; round++) {
      rounds.push({
        ms: await timeOf(patternFor),
        knownMs: await timeOf(() => check("project")),
        bareMs: await timeOf(() => git("ls-files", "-z", "--cached")),
      });
    }
    const bareMs = median(rounds.map((times) => times.bareMs));
    return [
      {
        name: "pattern check of 2,000 files",
        ms: median(rounds.map(({ ms }) => ms)),
        bareMs,
        goal: "at most 2 times",
      },
      {
        name: "the same while nothing changes",
        ms: median(rounds.map(({ knownMs }) => knownMs)),
        bareMs,
        goal: "0 times",
      },
    ];
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
}

async function timeOf(work: () => Promise<unknown>): Promise<number> {
  const start = performance.now();
  await work();
  return performance.now() - start;
}

function writeProject(folder: string): void {
  const write = (count: number, top: string, perFolder: number, text: string) => {
    for (let file = 0; file < count; file++) {
      const place = join(folder, top, `part${Math.floor(file / perFolder)}`);
      if (file % perFolder === 0) mkdirSync(place, { recursive: true });
      writeFileSync(join(place, `file${file}.ts`), text);
    }
  };
  write(FILES, "src", 20, SOURCE);
  write(PACKAGED_FILES, "node_modules", 50, "");
  writeFileSync(join(folder, ".gitignore"), "node_modules\n");
  writeFileSync(join(folder, "package.json"), '{"scripts":{"start":"node server.js"}}');
}

/*
 * Times how long it takes to lay out one version of a 20,000-file project, by cleanCopy and by
 * git's own worktree command, and reports both medians. The project is imported once. Each round
 * then writes two new folders from the same commit, and all of them stay until the end, so no
 * deletion falls into the measured time.
 */
import { mkdtempSync, realpathSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { createCheckpoints } from "../src/main/history/checkpoints";
import { execGit } from "../src/main/history/exec-git";
import { createGitSafety } from "../src/main/history/git-safety";
import { cleanCopy } from "../src/main/promote/clean-copy";
import { importVersions } from "./import-versions";
import { median } from "./median";

const FILES = 20_000;
const ROUNDS = 7;

/** The copy of a big project from which a version is sent, and git alone laying out the same version. */
export async function copyToSend() {
  const folder = mkdtempSync(join(realpathSync(tmpdir()), "korvel-bench-"));
  const projectDir = join(folder, "project");
  const checkpoints = createCheckpoints({
    execFileImpl: execGit,
    gitSafety: createGitSafety({ execFileImpl: execGit, safeDir: join(folder, "git-safety") }),
    home: join(folder, "home"),
    indexDir: join(folder, "checkpoint-index"),
    whileKorvelWritesTheFolder: (_folder, doing) => doing(),
  });
  const git = (...args: string[]) =>
    execGit("git", args, { cwd: projectDir, env: process.env, timeout: 0 });
  try {
    // Since 20 divides 500, a folder number belongs to just one part: file 1234 lies in
    // part-14/folder-234. That makes 500 folders with 40 files each.
    const files = Array.from({ length: FILES }, (_, number) => [
      `part-${number % 20}/folder-${number % 500}/file-${number}`,
      `${number}\n`.repeat(20),
    ]);
    importVersions(projectDir, [{ title: "Everything", files: Object.fromEntries(files) }]);
    const repo = await checkpoints.repository(projectDir);
    const wanted = { repo, projectDir, commit: "HEAD", stack: "node" } as const;

    const [times, bareTimes]: [number[], number[]] = [[], []];
    for (let round = 0; round < ROUNDS; round++) {
      const startedAt = performance.now();
      await cleanCopy({ ...wanted, path: join(folder, `copy-${round}`) });
      // One reading both ends the copy's time and starts git's.
      const between = performance.now();
      // git refuses a folder that already holds files, hence the round's number in the name.
      await git("worktree", "add", "--detach", join(folder, `bare-${round}`), "HEAD");
      bareTimes.push(performance.now() - between);
      times.push(between - startedAt);
    }
    return [
      {
        name: "clean copy of a project with 20,000 files",
        ms: median(times),
        bareMs: median(bareTimes),
        goal: "at most 1.5 times",
      },
    ];
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
}

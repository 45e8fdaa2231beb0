import { type ChildProcess, execFile, spawn } from "node:child_process";
import { createInterface } from "node:readline";
import { t } from "../../../shared/texts/lookup";
import { describeError } from "../describe-error";
import { treeKillCommand } from "../system/process-tree";

/** How long the program may take its leave of those who have the link open. */
const GRACE_MS = 2000;

type Needs = {
  programPath: string;
  /** What visitors get to see: one address of this computer. */
  origin: string;
  onLine: (line: string) => void;
  /** Told once, after the last line. */
  onEnded: (detail: string) => void;
};

/** Runs `cloudflared`. The answer ends it, and resolves when it has gone. */
export function startTheProgram({ programPath, origin, onLine, onEnded }: Needs) {
  const program = spawn(programPath, ["tunnel", "--no-autoupdate", "--url", origin], {
    stdio: ["ignore", "pipe", "pipe"],
    windowsHide: true,
  });
  const kill = () => void program.kill("SIGKILL");
  const leaveItAlone = endWithKorvel(program);
  // Nobody would end it after Korvel.
  process.once("exit", kill);
  for (const input of [program.stdout, program.stderr]) {
    createInterface({ input, crlfDelay: Number.POSITIVE_INFINITY }).on("line", onLine);
  }

  const gone = new Promise<string>((resolve) => {
    program.once("error", ({ message }) => resolve(message));
    program.once("close", (code, signal) => resolve(wordsFor(code, signal)));
  }).then((detail) => {
    process.off("exit", kill);
    leaveItAlone();
    onEnded(detail);
  });

  return async function stop(): Promise<void> {
    askToEnd(program);
    const timer = setTimeout(kill, GRACE_MS);
    await gone;
    clearTimeout(timer);
  };
}

/** A killed Korvel can end nothing any more, and its link would stay open to everybody. */
function endWithKorvel({ pid }: ChildProcess): () => void {
  // Windows itself ends what a program has started.
  if (process.platform === "win32" || pid === undefined) return () => {};
  const script = 'read -r korvel_has_ended; kill -KILL "$0"';
  const watcher = spawn("/bin/sh", ["-c", script, String(pid)], {
    stdio: ["pipe", "ignore", "ignore"],
    detached: true,
  }).on("error", () => {});
  return () => void watcher.kill();
}

function wordsFor(code: number | null, signal: NodeJS.Signals | null): string {
  if (signal) return t("main.share.stoppedBySignal", { signal });
  return code === null
    ? t("main.share.stoppedNoAnswer")
    : t("main.share.stoppedWithCode", { code });
}

function askToEnd(program: ChildProcess): void {
  const command = treeKillCommand(process.platform, program.pid, process.env);
  if (!command) {
    program.kill("SIGTERM");
    return;
  }
  execFile(command.file, command.args, { windowsHide: true }, (error) => {
    if (!error || program.exitCode !== null || program.kill()) return;
    console.error(
      "[korvel] could not stop cloudflared: taskkill failed and the fallback kill did not stop it either",
      describeError(error),
    );
  });
}

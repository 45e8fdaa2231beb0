import { type SpawnOptions, spawn } from "node:child_process";

const MARK_START = "@@korvel-start@@";
const MARK_END = "@@korvel-end@@";

const TIMEOUT_MS = 5000;
/** Start-up files may print a great deal before the answer. */
const MOST_OUTPUT = 1024 * 1024;

/** The part of a script that gives a word as the answer. */
export function answerWith(word: string): string {
  return `printf '%s%s%s' '${MARK_START}' ${word} '${MARK_END}'`;
}

/**
 * Runs a script in a shell with the owner's start-up files, and gives its answer; null when the shell
 * does not get to it. Not for Windows.
 */
export function askShell(
  shell: string,
  args: string[],
  env?: SpawnOptions["env"],
): Promise<string | null> {
  return new Promise((resolve) => {
    // In a session of its own the shell cannot take hold of the terminal that Korvel runs in.
    const child = spawn(shell, args, {
      env,
      detached: true,
      stdio: ["ignore", "pipe", "ignore"],
    });
    const finish = () => {
      clearTimeout(timer);
      process.off("exit", stop);
      resolve(null);
    };
    const stop = () => {
      endSession(child.pid);
      child.stdout.destroy();
      finish();
    };
    const timer = setTimeout(stop, TIMEOUT_MS);
    // In its own session it would outlive Korvel.
    process.once("exit", stop);
    child.on("error", finish);
    child.on("close", finish);

    let output = "";
    child.stdout.setEncoding("utf8").on("data", (piece) => {
      output += piece;
      const answer = markedAnswer(output);
      if (answer !== null) {
        resolve(answer);
        // What a start-up file left running would hold the output open.
        child.stdout.destroy();
      } else if (output.length > MOST_OUTPUT) stop();
    });
  });
}

function endSession(pid: number | undefined): void {
  if (pid === undefined) return;
  try {
    // An interactive shell ignores the gentler signals.
    process.kill(-pid, "SIGKILL");
  } catch {
    // It has ended by itself.
  }
}

function markedAnswer(output: string): string | null {
  const start = output.indexOf(MARK_START);
  if (start < 0) return null;
  const end = output.indexOf(MARK_END, start);
  return end < 0 ? null : output.slice(start + MARK_START.length, end).trim() || null;
}

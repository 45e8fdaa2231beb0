/*
 * Opens real terminals through the app's own manager and lets a test read what they print.
 * Sessions share one manager and one growing text, which `output` gives as it stands at the moment
 * of the call. `run` builds on `open` and waits for the exit that belongs to its own session.
 */
import { onTestFinished } from "vitest";
import { endProcessTrees } from "../src/main/pty/end-process-trees";
import { createPtyManager, type SessionRequest } from "../src/main/pty/pty-manager";
import { spawnTerminal } from "../src/main/pty/spawn-terminal";
import type { SpawnTerminal } from "../src/main/pty/terminal";
import { temporaryFolder } from "./temporary-folder";

type Setting = {
  shell?: string;
  env?: Record<string, string>;
  onLineSent?: () => void;
  spawn?: SpawnTerminal;
};

/** Real terminals whose home is a folder of the running test's own. They end with the test. */
export function startTerminals({
  shell = "/bin/bash",
  env,
  onLineSent,
  spawn = spawnTerminal,
}: Setting = {}) {
  const home = temporaryFolder();
  const manager = createPtyManager({
    spawn,
    defaultShell: shell,
    defaultArgs: [],
    endTrees: endProcessTrees,
    // The spread comes last, so a test's `env` can replace PATH, LANG or HOME.
    env: () => ({ PATH: process.env.PATH, LANG: "C.UTF-8", HOME: home, ...env }),
    onLineSent,
  });
  onTestFinished(manager.disposeAll);

  let output = "";
  manager.onData((_sessionId, chunk) => {
    output += chunk;
  });
  const open = (request: Partial<SessionRequest> = {}) =>
    manager.create({
      sessionId: "one",
      projectId: "shop",
      cwd: home,
      cols: 80,
      rows: 24,
      ...request,
    });
  /** Runs a command line and gives its exit code. */
  const run = (command: string, request: Partial<SessionRequest> = {}) =>
    new Promise<number>((resolve) => {
      const sessionId = request.sessionId ?? "one";
      // The listener is in place before the terminal opens, so a command that ends at once is
      // still heard.
      const stop = manager.onExit((ended, exitCode) => {
        if (ended !== sessionId) return;
        stop();
        resolve(exitCode);
      });
      // These keys follow the spread, so bash runs the command even where `shell` names another
      // program.
      open({ ...request, shell: "/bin/bash", args: ["-c", command] });
    });
  return { manager, home, open, run, output: () => output };
}

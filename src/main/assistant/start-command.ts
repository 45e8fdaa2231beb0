import { existsSync } from "node:fs";
import { homedir } from "node:os";
import { AGENT_LABELS, type AgentName } from "../../../shared/contract/terminals";
import { t } from "../../../shared/texts/lookup";
import { hintError } from "../hint-error";
import { answerWith, askShell } from "../system/ask-shell";
import { type Environment, searchPathOf, whichOnPath } from "../system/program-path";
import { runProgram } from "../system/run-program";
import { refreshWindowsPath } from "../system/windows-path";

/**
 * Otherwise all sessions of Codex share one server. Closing a terminal would end work of another
 * project, or leave its own going on.
 */
const ALONE = "--no-daemon";
const HELP_TIMEOUT_MS = 20_000;

type Needs = {
  /** What the owner's terminals start, and with what. */
  shell: string;
  env: () => Environment;
  claudeStartCommand: (request?: string) => Promise<string>;
};

/** Makes the line that starts an assistant in a terminal. Fails where the owner does not have it. */
export function createStartCommand({ shell, env, claudeStartCommand }: Needs) {
  return async function startCommand(agent: AgentName, request?: string): Promise<string> {
    if (!(await isCommand(agent, shell, env))) {
      throw hintError(t("main.assistant.notFound", { name: AGENT_LABELS[agent] }));
    }
    if (agent === "claude") return claudeStartCommand(request);
    return agent === "codex" && (await canWorkAlone(shell, env())) ? `codex ${ALONE}` : agent;
  };
}

/** Whether this Codex knows the option; earlier ones have no server to share. */
async function canWorkAlone(shell: string, env: Environment): Promise<boolean> {
  const help = { name: "codex", args: ["--help"], cwd: homedir(), env, timeoutMs: HELP_TIMEOUT_MS };
  const outcome = await runProgram(help);
  if (outcome.state === "ok") return outcome.stdout.includes(ALONE);
  if (process.platform === "win32") return false;
  const script = `codex --help 2>&1 | grep -q -e ${ALONE} && ${answerWith("yes")} || ${answerWith("no")}`;
  return (await askShell(shell, ["-ic", script], env)) === "yes";
}

/** A program, an alias or a function. */
async function isCommand(name: string, shell: string, env: () => Environment): Promise<boolean> {
  const { platform } = process;
  const isOnPath = () =>
    whichOnPath(name, { platform, path: searchPathOf(env()), exists: existsSync }) !== null;
  if (isOnPath()) return true;
  if (platform === "win32") {
    // It may have been installed since Korvel started.
    await refreshWindowsPath([process.env]);
    return isOnPath();
  }

  // Start-up files add to the path, and only an interactive shell knows its owner's aliases.
  const script = `type ${name} >/dev/null 2>&1 && ${answerWith("yes")} || ${answerWith("no")}`;
  // One that cannot tell may still start it.
  return (await askShell(shell, ["-ic", script], env())) !== "no";
}

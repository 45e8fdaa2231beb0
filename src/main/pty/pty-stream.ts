import type { z } from "zod";
import type { EventDefinition } from "../../../shared/contract/define";
import {
  type AgentName,
  ptyDataEvent,
  ptyExitEvent,
  ptySignalsEvent,
  type Scrollback,
} from "../../../shared/contract/terminals";
import type { ShellWindow } from "../../shell/shell";
import { describeError } from "../describe-error";
import { pushTo } from "../ipc/push";
import type { LocalApps } from "../run/local-apps";
import { EMPTY_SCAN_STATE, type ScanState, scanChunk } from "./output-signals";
import { createPacedOutput, type PacedOutput } from "./paced-output";
import { type InFront, whatIsInFront } from "./program-in-front";
import type { PtyManager } from "./pty-manager";

/** An assistant that has ended leaves the shell's prompt, and then silence. */
const QUIET_MS = 250;

export type PtyStream = ReturnType<typeof createPtyStream>;

/** Tells the window what terminals print, at which port an app answers there and which assistant works. */
export function createPtyStream(ptyManager: PtyManager, localApps: LocalApps) {
  const windows = new Set<ShellWindow>();
  const outputs = new Map<string, PacedOutput>();
  const stateBySession = new Map<string, ScanState>();
  const quietTimers = new Map<string, NodeJS.Timeout>();
  /** Those that gave the keys back to the shell. Ctrl+Z only suspends them, and `fg` shows no banner. */
  const awayAgents = new Map<string, AgentName>();
  const exitCodes = new Map<string, number>();
  /** Of which a window has heard a port or an assistant. */
  const signalled = new Set<string>();

  localApps.onChange(({ sessionId }) => {
    if (sessionId !== null) tellSignals(sessionId);
  });

  ptyManager.onData((sessionId, chunk, seq) => {
    const mayGoOn = outputOf(sessionId).add(chunk, seq);
    const state = stateBySession.get(sessionId) ?? EMPTY_SCAN_STATE;
    const next = scanChunk(state, chunk);
    update(sessionId, state, next);
    lookOnceQuiet(sessionId);
    if (next.ports.length > 0) localApps.named(sessionId, next.ports);
    return mayGoOn;
  });

  ptyManager.onExit((sessionId, exitCode) => {
    clearTimeout(quietTimers.get(sessionId));
    quietTimers.delete(sessionId);
    stateBySession.delete(sessionId);
    awayAgents.delete(sessionId);
    signalled.delete(sessionId);
    exitCodes.set(sessionId, exitCode);
    outputs.get(sessionId)?.sendAll();
    outputs.delete(sessionId);
    push(ptyExitEvent, { sessionId, exitCode });
  });

  function attachPtyStream(window: ShellWindow): void {
    windows.add(window);
    window.onClosed(() => windows.delete(window));
  }

  function push<Payload extends z.ZodType>(
    event: EventDefinition<Payload>,
    payload: z.input<Payload>,
  ) {
    return Promise.all([...windows].map((window) => pushTo(window, event, payload)));
  }

  function outputOf(sessionId: string): PacedOutput {
    const output =
      outputs.get(sessionId) ??
      createPacedOutput((chunk, seq) => push(ptyDataEvent, { sessionId, chunk, seq }));
    outputs.set(sessionId, output);
    return output;
  }

  function update(sessionId: string, before: ScanState, after: ScanState): void {
    stateBySession.set(sessionId, after);
    if (after.agent !== before.agent) tellSignals(sessionId);
  }

  function lookOnceQuiet(sessionId: string): void {
    clearTimeout(quietTimers.get(sessionId));
    if (!agentOf(sessionId)) return;
    const timer = setTimeout(() => isAgentInFront(sessionId), QUIET_MS);
    quietTimers.set(sessionId, timer);
  }

  function tellSignals(sessionId: string): void {
    signalled.add(sessionId);
    const { agent } = stateBySession.get(sessionId) ?? EMPTY_SCAN_STATE;
    push(ptySignalsEvent, { sessionId, port: localApps.portOf(sessionId), agent });
  }

  /** What a page that was loaded anew has missed. All that is sent from then on has a later number. */
  function attach(sessionId: string): Scrollback {
    outputs.get(sessionId)?.sendAll();
    const scrollback = ptyManager.scrollbackOf(sessionId);
    const exitCode = exitCodes.get(sessionId);
    if (exitCode !== undefined) push(ptyExitEvent, { sessionId, exitCode });
    else if (signalled.has(sessionId)) tellSignals(sessionId);
    return scrollback;
  }

  function agentOf(sessionId: string): AgentName | undefined {
    return stateBySession.get(sessionId)?.agent ?? awayAgents.get(sessionId);
  }

  /** Whether what is typed now reaches the assistant that has shown itself there. */
  async function isAgentInFront(sessionId: string): Promise<boolean> {
    const agent = agentOf(sessionId);
    if (!agent) return false;
    const inFront = await inFrontOf(sessionId, agent);
    const state = stateBySession.get(sessionId);
    if (!state || agentOf(sessionId) !== agent) return false;
    if (inFront === "assistant") update(sessionId, state, { ...state, agent });
    if (inFront === "other") {
      // Windows suspends nothing.
      if (process.platform !== "win32") awayAgents.set(sessionId, agent);
      // The tail may still hold the banner.
      update(sessionId, state, { ...state, agent: null, tail: "" });
    }
    return inFront === "assistant";
  }

  /** What cannot be told may be the shell, where a request would run as a command. */
  async function inFrontOf(sessionId: string, agent: AgentName): Promise<InFront> {
    const session = ptyManager.list().find(({ id }) => id === sessionId);
    if (!session) return "other";
    return whatIsInFront(session.pid, agent).catch((error) => {
      console.error("[korvel] could not tell what runs in a terminal", describeError(error));
      return "other";
    });
  }

  return { attachPtyStream, attach, isAgentInFront };
}

import { setTimeout as sleep } from "node:timers/promises";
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
/** A shell may read long start-up files first. */
const LONGEST_START_MS = 15_000;

export type PtyStream = ReturnType<typeof createPtyStream>;

/** Tells the window what terminals print, at which port an app answers there and which assistant works. */
export function createPtyStream(ptyManager: PtyManager, localApps: LocalApps) {
  const windows = new Set<ShellWindow>();
  const outputs = new Map<string, PacedOutput>();
  const stateBySession = new Map<string, ScanState>();
  const quietTimers = new Map<string, NodeJS.Timeout>();
  /** Until when a shell may need to start the assistant that was typed into it. */
  const startsUntil = new Map<string, number>();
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
    startsUntil.delete(sessionId);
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
    // Korvel's own commands start no assistant. Windows takes a second to tell what runs.
    const mayBeNew = ptyManager.isPrompt(sessionId) && process.platform !== "win32";
    if (!mayBeNew && !stateBySession.get(sessionId)?.agent) return;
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

  /** An assistant is about to be started there. Its first questions show no name. */
  function agentStarts(sessionId: string, agent: AgentName): void {
    startsUntil.set(sessionId, Date.now() + LONGEST_START_MS);
    stateBySession.set(sessionId, { ...EMPTY_SCAN_STATE, agent });
  }

  /** Whether what is typed now reaches an assistant. Waits for one that is being started. */
  async function isAgentInFront(sessionId: string): Promise<boolean> {
    const { agent, readsKeys } = await inFrontOf(sessionId);
    const state = stateBySession.get(sessionId);
    if (!state) return false;
    if (!agent && Date.now() < (startsUntil.get(sessionId) ?? 0)) {
      await sleep(QUIET_MS);
      return isAgentInFront(sessionId);
    }
    startsUntil.delete(sessionId);
    // The tail may still hold the banner of one that has ended.
    if (agent !== state.agent) update(sessionId, state, { ...state, agent, tail: "" });
    return readsKeys;
  }

  /** What cannot be told may be the shell, where a request would run as a command. */
  async function inFrontOf(sessionId: string): Promise<InFront> {
    const session = ptyManager.list().find(({ id }) => id === sessionId);
    const nobody = { agent: null, readsKeys: false };
    if (!session) return nobody;
    return whatIsInFront(session.pid).catch((error) => {
      console.error("[korvel] could not tell what runs in a terminal", describeError(error));
      return nobody;
    });
  }

  return { attachPtyStream, attach, agentStarts, isAgentInFront };
}

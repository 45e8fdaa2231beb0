import { sessionsResizeChannel, sessionsWriteChannel } from "../../../../shared/contract/terminals";
import { call } from "../../../core";
import { sessionStore } from "../session-store";
import { createAnswerSense } from "./answer-sense";
import { readInput } from "./assistant-input";
import { copyForPrograms } from "./copy-for-programs";
import { drawWithGraphics } from "./draw-with-graphics";
import { handleKeys } from "./keys";
import { showOutput } from "./session-output";
import { takePastes } from "./take-pastes";
import { createTyping } from "./typing";
import { createWidget } from "./widget";

const LONGEST_WAY_TO_PLACE_MS = 3000;

type SessionTerminal = ReturnType<typeof openSessionTerminal>;

const terminals = new Map<string, SessionTerminal>();

/**
 * The terminal of a session. It lives as long as the session's record, on screen or not, so that the
 * owner finds it as it was: what was printed for one width cannot be printed again for another.
 */
export function terminalOf(sessionId: string): SessionTerminal {
  const terminal = terminals.get(sessionId) ?? openSessionTerminal(sessionId);
  terminals.set(sessionId, terminal);
  return terminal;
}

function openSessionTerminal(sessionId: string) {
  const session = () => sessionStore.getState().sessions.find(({ id }) => id === sessionId);
  const hasAssistant = () => Boolean(session()?.agent);
  const { terminal, element, fit } = createWidget(session()?.title ?? "");
  const output = showOutput(terminal, sessionId);
  const isAnswer = createAnswerSense(() => hasAssistant() && input() === null);
  const type = createTyping((data) => {
    const typed = { sessionId, data, isAnswer: isAnswer(data) };
    fireAndForget(call(sessionsWriteChannel, typed), "write");
  });
  terminal.onData((data) => {
    if (!output.isOldAnswer(data)) type(data);
  });
  terminal.onBinary(type);
  handleKeys({ terminal, hasAssistant });
  takePastes({ terminal, element, hasAssistant });
  // What was copied long ago is not copied again.
  void output.hasCaughtUp().then(() => copyForPrograms(terminal));

  let tellPlaced = () => {};
  const placed = new Promise<void>((resolve) => {
    tellPlaced = resolve;
    // The owner may have gone to another project meanwhile.
    setTimeout(resolve, LONGEST_WAY_TO_PLACE_MS);
  });
  let endGraphics: (() => void) | null = null;
  let lastNote: string | null = null;

  /** What stands in the assistant's input, or null when it takes no request now. */
  function input(): string | null {
    const agent = session()?.agent;
    return agent ? readInput(terminal, agent) : null;
  }

  function fitIfOnScreen(): void {
    if (element.clientWidth === 0 || element.clientHeight === 0) {
      // A window has few places for terminals that are drawn so.
      endGraphics?.();
      endGraphics = null;
      return;
    }
    endGraphics ??= drawWithGraphics(terminal);
    // Has the letters measured if that could not be done so far.
    terminal.resize(terminal.cols, terminal.rows);
    fit.fit();
    const { cols, rows } = terminal;
    fireAndForget(call(sessionsResizeChannel, { sessionId, cols, rows }), "resize");
  }

  const sizeWatch = new ResizeObserver(fitIfOnScreen);
  sizeWatch.observe(element);

  const stopWatching = sessionStore.subscribe(() => {
    if (session()) return;
    stopWatching();
    terminals.delete(sessionId);
    sizeWatch.disconnect();
    output.close();
    terminal.dispose();
  });

  return {
    /** Gives back what takes it away again. */
    showIn(place: HTMLElement): () => void {
      place.append(element);
      fitIfOnScreen();
      tellPlaced();
      return () => element.remove();
    },
    hasCaughtUp: output.hasCaughtUp,
    /** Resolves once its program has been told how large its place in the window is. */
    isPlaced: () => placed,
    /** Whether the program in it tells what is pasted from what is typed. */
    takesPastes: () => terminal.modes.bracketedPasteMode,
    /** Whether that program wants to hear when it gets the keys. */
    reportsFocus: () => terminal.modes.sendFocusMode,
    hasFocus: () => document.activeElement === terminal.textarea,
    input,
    noteEnd(note: string): void {
      if (note === lastNote) return;
      lastNote = note;
      void output.end(note);
    },
  };
}

function fireAndForget(promise: Promise<unknown>, what: string): void {
  promise.catch((error) => console.error("[korvel]", what, error));
}

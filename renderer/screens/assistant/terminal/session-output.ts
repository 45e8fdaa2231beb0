import type { Terminal } from "@xterm/xterm";
import { ptyDataEvent, sessionsAttachChannel } from "../../../../shared/contract/terminals";
import { t } from "../../../../shared/texts/lookup";
import { call, subscribe } from "../../../core";
import { sessionStore } from "../session-store";
import { createFeed } from "./feed";

/**
 * What the widget says without being asked by the owner: who it is, its colours, where its cursor
 * stands, and whether it has the focus.
 */
// biome-ignore lint/suspicious/noControlCharactersInRegex: each begins with an escape.
const OWN_ANSWER = /^\x1b(?:\[[\d;?>]*(?:\$y|[cnRtIO])|[\]P].*)$/s;

const HIDE_CURSOR = "\x1b[?25l";

/** A program that has just started still waits for the answers to its questions. */
const FRESH_MS = 2000;

/** A busy terminal would otherwise draw everything around it again with each chunk. */
const OUTPUT_TOUCH_MS = 500;

/** Writes into the widget what a session has printed so far, and then what it prints. */
export function showOutput(terminal: Terminal, sessionId: string) {
  /** What comes before the answer with the earlier output. From then on there is no such list. */
  let waiting: { seq: number; chunk: string }[] | null = [];
  let touchedAt = 0;
  let isReplaying = false;
  let isClosed = false;
  const feed = createFeed(terminal);

  // Hears before it asks, so that nothing falls between the two.
  const unsubscribe = subscribe(ptyDataEvent, ({ sessionId: from, chunk, seq }) => {
    if (from !== sessionId) return;
    touch();
    if (!waiting) return feed.add(chunk);
    waiting.push({ seq, chunk });
  });

  const attached = call(sessionsAttachChannel, { sessionId }).then(
    ({ text, truncated, seq }) => {
      if (isClosed) return;
      if (truncated) say(t("components.session.truncated"));
      if (text) replay(text);
      writeWaiting(seq);
    },
    (error: Error) => {
      if (isClosed) return;
      const reason = error.message || t("components.session.unknownReason");
      say(t("components.session.attachFailed", { reason }));
      writeWaiting(0);
    },
  );

  function say(words: string): void {
    terminal.write(ownWords(words, terminal.cols));
  }

  function replay(text: string): void {
    const session = sessionStore.getState().sessions.find(({ id }) => id === sessionId);
    isReplaying = !session || Date.now() - session.startedAt > FRESH_MS;
    terminal.write(text, () => {
      isReplaying = false;
    });
  }

  function writeWaiting(after: number): void {
    for (const { seq, chunk } of waiting ?? []) {
      if (seq > after) void feed.add(chunk);
    }
    waiting = null;
  }

  function touch(): void {
    const now = Date.now();
    if (now - touchedAt < OUTPUT_TOUCH_MS) return;
    touchedAt = now;
    sessionStore.getState().touchOutput(sessionId, now);
  }

  return {
    /** Resolves when all is drawn that was printed before the widget was there. */
    async hasCaughtUp(): Promise<void> {
      await attached;
      await new Promise<void>((resolve) => terminal.write("", resolve));
    },
    /** The answer to a question that was asked long ago. By now a shell would read it as typed. */
    isOldAnswer: (data: string) => isReplaying && OWN_ANSWER.test(data),
    /** Writes a last line of Korvel's own, under everything that was there before. */
    async end(note: string): Promise<void> {
      await attached;
      if (!isClosed) void feed.add(`${HIDE_CURSOR}\r\n${ownWords(note, terminal.cols)}`);
    },
    close(): void {
      isClosed = true;
      unsubscribe();
      feed.close();
    },
  };
}

/** What Korvel itself says in a terminal: fainter than the programs, and broken between its words. */
function ownWords(text: string, width: number): string {
  const lines = text.replace(new RegExp(`(.{1,${width}})(?: |$)`, "g"), "$1\r\n").trimEnd();
  return `\x1b[2m${lines}\x1b[0m\r\n`;
}

import type { Terminal } from "@xterm/xterm";

const SCROLLBACK = 3;
/** What is printed this soon after everything was cleared is the same text drawn anew. */
const REDRAW_MS = 1000;

/**
 * Assistants clear everything and print it again. The widget leaves a reader who has scrolled up at
 * the very top then, for good; here the same lines stay in sight.
 */
export function keepReaderPlace(terminal: Terminal): void {
  let lost: { row: number; at: number } | null = null;

  terminal.parser.registerCsiHandler({ final: "J" }, ([kind]) => {
    const { type, viewportY, baseY } = terminal.buffer.active;
    if (kind === SCROLLBACK && type === "normal" && viewportY < baseY) {
      // Cleared once more before the reader is back, they still stand at the top.
      lost = { row: lost?.row ?? viewportY, at: performance.now() };
    }
    return false;
  });

  terminal.onWriteParsed(() => {
    if (!lost) return;
    const { type, baseY, viewportY } = terminal.buffer.active;
    if (type !== "normal" || baseY === viewportY) return;
    const isBack = baseY > lost.row;
    const isAnotherText = performance.now() - lost.at > REDRAW_MS;
    if (isBack && !isAnotherText) terminal.scrollToLine(lost.row);
    else terminal.scrollToBottom();
    if (isBack || isAnotherText) lost = null;
  });
}

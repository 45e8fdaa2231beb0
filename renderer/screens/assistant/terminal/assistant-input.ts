import type { IBufferCell, IBufferLine, Terminal } from "@xterm/xterm";
import type { AgentName } from "../../../../shared/contract/terminals";

type Form = {
  /** Stands before the first row of the input. After a "!" all would run as a command. */
  sign: RegExp;
  /** The rows over and under the input. */
  edge: RegExp;
  /** What an empty input shows, where no fainter colour tells it from the owner's words. */
  hint?: RegExp;
};

const CODEX_SIGN = /^[›!](?:\s|$)/;

/** As the recorded screens beside this file show them. */
const FORMS: Record<AgentName, Form[]> = {
  // Its list of sessions has an input as well, which would start one more.
  claude: [{ sign: /^[❯!](?:\s(?!describe a task for a new)|$)/, edge: /^─{8}/ }],
  codex: [
    { sign: CODEX_SIGN, edge: /^─{8}/ },
    // A lighter ground takes the place of the lines where it knows the terminal's colours.
    { sign: CODEX_SIGN, edge: /^$/ },
  ],
  gemini: [{ sign: /^ [>*!](?:\s|$)/, edge: /^[▄▀]{8}/, hint: /Type your message or @path.*/ }],
};

/** What assistants show in place of a long text. */
const SHORTENED = /^\[Pasted [^\]]*\]$/;
/** Of a terminal's 256 colours these and all after them are greys. */
const FIRST_GREY = 232;

/**
 * What stands in the input of the assistant in front of a terminal: nothing, when it is ready for a
 * request. Null while the keys go to a question or a menu, and wherever that cannot be told.
 */
export function readInput(terminal: Terminal, agent: AgentName): string | null {
  for (const form of FORMS[agent]) {
    const input = readForm(terminal, form);
    if (input !== null) return input;
  }
  return null;
}

function readForm({ buffer, rows: height }: Terminal, { sign, edge, hint }: Form): string | null {
  const { baseY, cursorX, cursorY } = buffer.active;
  const lines = Array.from({ length: height }, (_, row) => buffer.active.getLine(baseY + row));
  const rows = lines.map((line) => line?.translateToString().trimEnd() ?? "");
  const last = rows.findLastIndex((row) => row !== "");

  const first = rows.findLastIndex((row, at) => at <= cursorY && sign.test(row));
  const end = rows.findIndex((row, at) => at > cursorY && at <= last && edge.test(row));
  if (first === -1 || end === -1 || (first > 0 && !edge.test(rows[first - 1] ?? ""))) return null;

  const written = hint
    ? rows.slice(first, end).map((row) => row.replace(hint, ""))
    : lines
        .slice(first, end)
        .map((line, at) => withoutFaint(line, first + at === cursorY ? cursorX : null));
  return written
    .join("\n")
    .replace(/^ ?[❯›>*]/, "")
    .trim();
}

/** The row without what is fainter than the owner's words. */
function withoutFaint(line: IBufferLine | undefined, cursorX: number | null): string {
  const cells = Array.from({ length: line?.length ?? 0 }, (_, x) => line?.getCell(x));
  return cells
    .map((cell, x) => {
      // The letter under a drawn cursor has no colour of its own.
      const telling = x === cursorX && cell?.isInverse() ? cells[x + 1] : cell;
      return telling && isFaint(telling) ? " " : cell?.getChars() || " ";
    })
    .join("");
}

function isFaint(cell: IBufferCell): boolean {
  const colour = cell.getFgColor();
  if (cell.isFgRGB()) return colour % 0x01_01_01 === 0;
  return Boolean(cell.isDim()) || (cell.isFgPalette() && (colour === 8 || colour >= FIRST_GREY));
}

/** Whether an input holds this request and nothing else. */
export function holdsOnly(input: string, request: string): boolean {
  const letters = lettersOf(input);
  // One that is higher than the input shows its end.
  return SHORTENED.test(input) || (letters !== "" && lettersOf(request).endsWith(letters));
}

/** An input breaks a text anywhere, and draws signs of its own beside it. */
function lettersOf(text: string): string {
  return text.replace(/[^\p{L}\p{N}]/gu, "");
}

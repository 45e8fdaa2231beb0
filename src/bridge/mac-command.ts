/**
 * On macOS it is the system that knows what these keys do to a text, and it does not hear those that
 * are passed on to a page.
 */
const WITH_COMMAND: { [code: string]: string } = {
  KeyA: "selectAll",
  KeyC: "copy",
  KeyX: "cut",
  KeyZ: "undo",
  Backspace: "deleteToBeginningOfLine",
  ArrowLeft: "moveToLeftEndOfLine",
  ArrowRight: "moveToRightEndOfLine",
  ArrowUp: "moveToBeginningOfDocument",
  ArrowDown: "moveToEndOfDocument",
};

export function macCommandOf({ code, metaKey, shiftKey }: KeyboardEvent): string | null {
  const command = metaKey ? WITH_COMMAND[code] : undefined;
  if (!command) return null;
  if (!shiftKey) return command;
  return code === "KeyZ" ? "redo" : `${command}AndModifySelection`;
}

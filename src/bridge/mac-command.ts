/**
 * On macOS it is the system that knows what these keys do to a text, and it does not hear those that
 * are passed on to a page.
 */
const WITH_COMMAND: { [key: string]: string } = {
  a: "selectAll",
  c: "copy",
  x: "cut",
  z: "undo",
  backspace: "deleteToBeginningOfLine",
  arrowleft: "moveToLeftEndOfLine",
  arrowright: "moveToRightEndOfLine",
  arrowup: "moveToBeginningOfDocument",
  arrowdown: "moveToEndOfDocument",
};

export function macCommandOf({ key, metaKey, shiftKey }: KeyboardEvent): string | null {
  const command = metaKey ? WITH_COMMAND[key.toLowerCase()] : undefined;
  if (!command || !shiftKey) return command ?? null;
  return command === "undo" ? "redo" : `${command}AndModifySelection`;
}

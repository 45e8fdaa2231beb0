import type { Terminal } from "@xterm/xterm";

/** A notch of a mouse's wheel is 100 or 120 pixels, and three lines. A touchpad moves by fewer. */
const LINE_PIXELS = 40;
const MIN_WHEEL_PIXELS = 50;

/**
 * Turns the wheel into arrow keys for programs that fill the terminal and know no mouse. The widget
 * would press one for a whole notch.
 */
export function scrollPrograms(terminal: Terminal): void {
  terminal.attachCustomWheelEventHandler(({ deltaY, shiftKey }) => {
    const { mouseTrackingMode, applicationCursorKeysMode } = terminal.modes;
    const isForKeys = terminal.buffer.active.type === "alternate" && mouseTrackingMode === "none";
    if (!isForKeys || shiftKey || Math.abs(deltaY) < MIN_WHEEL_PIXELS) return true;

    const arrow = `\x1b${applicationCursorKeysMode ? "O" : "["}${deltaY < 0 ? "A" : "B"}`;
    terminal.input(arrow.repeat(Math.round(Math.abs(deltaY) / LINE_PIXELS)));
    return false;
  });
}

import type { ITheme } from "@xterm/xterm";

/**
 * Dark whatever the window's theme, because programs choose their own colours for a dark terminal.
 * The shades are those of the window's dark theme.
 */
export const COLOURS = {
  background: "#121937",
  foreground: "#dfe7fc",
  cursor: "#8fa2ff",
  cursorAccent: "#121937",
  selectionBackground: "#3a4a8c",
  selectionInactiveBackground: "#2a3563",
  scrollbarSliderBackground: "#9aa7d447",
  scrollbarSliderHoverBackground: "#9aa7d480",
  scrollbarSliderActiveBackground: "#9aa7d4a6",

  black: "#1b2448",
  red: "#ff8a94",
  green: "#4fd6a0",
  yellow: "#f0b454",
  blue: "#8fa2ff",
  magenta: "#c19bff",
  cyan: "#62cfe8",
  white: "#c6d0ee",
  brightBlack: "#8491c2",
  brightRed: "#ffb0b6",
  brightGreen: "#8aebc3",
  brightYellow: "#ffd28c",
  brightBlue: "#b5c1ff",
  brightMagenta: "#dac2ff",
  brightCyan: "#9be5f5",
  brightWhite: "#ffffff",
} satisfies ITheme;

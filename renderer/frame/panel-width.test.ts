import { expect, test, vi } from "vitest";
import { clampPanel, readPanel } from "./panel-width";

test.each([
  { stored: null, read: 400, drawn: 400 },
  { stored: "  ", read: 400, drawn: 400 },
  { stored: "wide", read: 400, drawn: 400 },
  { stored: "Infinity", read: 400, drawn: 400 },
  { stored: " 512 ", read: 512, drawn: 512 },
  { stored: "250", read: 250, drawn: 320 },
  { stored: "5000", read: 5000, drawn: 960 },
])("a stored width of $stored is drawn $drawn wide", ({ stored, read, drawn }) => {
  vi.stubGlobal("localStorage", { getItem: () => stored });
  expect(readPanel("1")).toBe(read);
  expect(clampPanel(read, 1440)).toBe(drawn);
  expect(clampPanel(read, 700)).toBe(320);
});

import { expect, test } from "vitest";
import { EMPTY_SCAN_STATE, scanChunk } from "./output-signals";
import { stripAnsi } from "./strip-ansi";

const signalsOf = (...chunks: string[]) => chunks.reduce(scanChunk, EMPTY_SCAN_STATE).signals;

test.each([
  ["  Local: http://localhost:3000/", 3000],
  ["HTTPS://[::1]:8443", 8443],
  ["http://localhost:\x1b[1m5173\x1b[22m/", 5173],
  ["Server listening on port 3100", 3100],
  ["running at 127.0.0.1:8000", 8000],
  ["http://localhost:99999 is ready on port 3000", 3000],
  ["localhost:3000", null],
  ["port 3000", null],
  ["error: http://localhost:3000 does not answer", null],
  ["3 errors, see http://localhost:3000", 3000],
  ["proxying http://localhost:3000", null],
  ["Network: http://192.168.1.5:3000/", null],
  ["http://localhost:70000", null],
  ["http://localhost:3000\r\nready on port 4000\r\nhttp://example.com:5000", 4000],
])("%j announces %s", (output, port) => {
  expect(signalsOf(output).port).toBe(port);
});

test.each([
  { chunks: ["http://local", "host:3000/\n"], port: 3000 },
  // Judged by its end alone, the second line would name a port.
  {
    chunks: [
      "http://localhost:3000/\n",
      "[proxy] /api goes to the other http://localhost:4000",
      " \n",
    ],
    port: 3000,
  },
  { chunks: ["proxy to http://localhost:4000", "\nhttp://localhost:3000"], port: 3000 },
  { chunks: ["proxy error\nhttp://localhost:3000", "\n"], port: 3000 },
])("an address cut in two: $chunks", ({ chunks, port }) => {
  expect(signalsOf(...chunks).port).toBe(port);
});

test.each([
  [["Welcome to Claude Code!"], "claude"],
  [["claude", "code"], "claude"],
  [["Codex  CLI"], "codex"],
  [["codexcli"], null],
  [["Gemini CLI and Claude Code"], "claude"],
])("%j is %s", (chunks, agent) => {
  expect(signalsOf(...chunks).agent).toBe(agent);
});

test("the signals stay the same record until one changes", () => {
  const first = scanChunk(EMPTY_SCAN_STATE, "http://localhost:3000 Claude Code\n");
  expect(scanChunk(first, "http://localhost:3000\n").signals).toBe(first.signals);
  expect(scanChunk(first, "http://localhost:3001\n").signals).toEqual({
    port: 3001,
    agent: "claude",
  });
});

test("titles and links go, and a flood of unended ones is read through at once", () => {
  expect(stripAnsi("\x1b]0;a\nb\x07c\x1b]8;;http://x\x1b\\d\x1b]e\x1b[0mf")).toBe("cd\x1b]ef");
  const unended = "\x1b]x".repeat(200_000);
  expect(stripAnsi(unended) === unended).toBe(true);
});

/*
 * Checks what is read out of a terminal's output: the ports it announces, the assistant whose
 * banner it shows, and the text left without escape sequences. Chunks go through the scan one
 * after another, each with the state that the last one returned, since an address, a banner or a
 * line that rules out a port may be cut anywhere.
 */
import { expect, test } from "vitest";
import { EMPTY_SCAN_STATE, scanChunk } from "./output-signals";
import { stripAnsi } from "./strip-ansi";

/**
 * A state holds only the ports of its newest chunk, so they are gathered here, in a set because
 * the tail is read again and can name one twice. The assistant is carried along by the state.
 */
function read(...chunks: string[]) {
  const ports = new Set<number>();
  let state = EMPTY_SCAN_STATE;
  for (const chunk of chunks) {
    state = scanChunk(state, chunk);
    for (const port of state.ports) ports.add(port);
  }
  return { ports: [...ports], agent: state.agent };
}

// The port 99999 is above 65535, so that line falls back on its word "ready" and gives 3000. A
// bare "localhost:3000" has neither scheme nor such a word. "3 errors" rules nothing out, since
// only the whole word "error" does.
test.each([
  ["  Local: http://localhost:3000/", [3000]],
  ["HTTPS://[::1]:8443", [8443]],
  ["http://localhost:\x1b[1m5173\x1b[22m/", [5173]],
  ["Server listening on port 3100", [3100]],
  ["running at 127.0.0.1:8000", [8000]],
  ["http://localhost:99999 is ready on port 3000", [3000]],
  ["localhost:3000", []],
  ["port 3000", []],
  ["error: http://localhost:3000 does not answer", []],
  ["Port 3000 is in use, using available port 3001 instead.", []],
  ["3 errors, see http://localhost:3000", [3000]],
  ["proxying http://localhost:3000", []],
  ["Network: http://192.168.1.5:3000/", []],
  ["http://localhost:70000", []],
  ["http://localhost:3000\r\nready on port 4000\r\nhttp://example.com:5000", [3000, 4000]],
])("%j announces %s", (output, ports) => {
  expect(read(output).ports).toEqual(ports);
});

// The proxy line has 52 characters and the tail keeps 40, which loses "[proxy] /api". Only the
// remembered isLineRuledOut still keeps 4000 out when the line goes on.
test.each([
  { chunks: ["http://local", "host:3000/\n"], ports: [3000] },
  // Judged by its end alone, the second line would name a port.
  {
    chunks: [
      "http://localhost:3000/\n",
      "[proxy] /api goes to the other http://localhost:4000",
      " \n",
    ],
    ports: [3000],
  },
  { chunks: ["proxy to http://localhost:4000", "\nhttp://localhost:3000"], ports: [3000] },
  { chunks: ["proxy error\nhttp://localhost:3000", "\n"], ports: [3000] },
])("an address cut in two: $chunks", ({ chunks, ports }) => {
  expect(read(...chunks).ports).toEqual(ports);
});

// Cut in two, "claude" and "code" join without a space, which that pattern allows and Codex's
// doesn't. Where one text names two assistants, the order of the patterns decides, not that of the
// text.
test.each([
  [["Welcome to Claude Code!"], "claude"],
  [["claude", "code"], "claude"],
  [["Codex  CLI"], "codex"],
  [[">_ \x1b[1m\x1b[39;49mOpenAI Codex\x1b[22m (v0.177.4)"], "codex"],
  [["codexcli"], null],
  [["Gemini CLI and Claude Code"], "claude"],
])("%j is %s", (chunks, agent) => {
  expect(read(...chunks).agent).toBe(agent);
});

test("titles and links go, and a flood of unended ones is read through at once", () => {
  expect(stripAnsi("\x1b]0;a\nb\x07c\x1b]8;;http://x\x1b\\d\x1b]e\x1b[0mf")).toBe("cd\x1b]ef");
  expect(stripAnsi("\x1b[32mgreen\x1b[0m")).toBe("green");
  // Searching for an end from each of the 200,000 openings would take time that grows with their
  // square.
  const unended = "\x1b]x".repeat(200_000);
  expect(stripAnsi(unended) === unended).toBe(true);
});

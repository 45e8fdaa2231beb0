import { chmodSync, mkdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { startSite } from "../../../test/site";
import { standInWindow } from "../../../test/stand-in-window";
import { startTerminals } from "../../../test/terminals";
import { until } from "../../../test/until";
import { createLocalApps } from "../run/local-apps";
import { assistantOf, whatIsAmong } from "./program-in-front";
import { createPtyStream } from "./pty-stream";
import { parseWindowsCommand } from "./windows-console";

/**
 * Prints its banner once, then stays in front and reads lines until `/exit` or the end of input
 * gives the terminal back to the shell.
 */
const assistant = `#!/bin/bash
echo 'Welcome to Claude Code'
while read -r line && [ "$line" != /exit ]; do echo "asked: $line"; done`;

/** A shell in which `claude` is a small program, and a window that hears about it. */
function startStream() {
  const terminals = startTerminals();
  const bin = join(terminals.home, "bin");
  mkdirSync(bin);
  writeFileSync(join(bin, "claude"), assistant);
  // A newly written file is not executable, and the shell would refuse to run it.
  chmodSync(join(bin, "claude"), 0o755);

  const localApps = createLocalApps(terminals.manager);
  const stream = createPtyStream(terminals.manager, localApps);
  const heard: { event: string; payload: unknown }[] = [];
  const { window, close } = standInWindow((event, payload) => heard.push({ event, payload }));
  // A push reaches only the windows attached at that moment, so this has to come before a test
  // opens a terminal.
  stream.attachPtyStream(window);
  // Filters the list afresh at each call, so that it can be polled.
  const told = (name: string) =>
    heard.filter(({ event }) => event === name).map(({ payload }) => payload);
  return { ...terminals, stream, told, close };
}

test("an assistant counts until the shell is back", async () => {
  const { manager, home, open, stream, told, output } = startStream();
  writeFileSync(join(home, ".bashrc"), "PS1='$ '");
  open();
  manager.write("one", "bin/claude\r");
  await until(() => expect(output()).toContain("Welcome"));
  expect(told("pty:signals")).toEqual([{ sessionId: "one", port: null, agent: "claude" }]);
  expect(await stream.isAgentInFront("one")).toBe(true);

  manager.write("one", "/exit\r");
  // The program says nothing of its end. The prompt's output restarts the quiet timer, and 250 ms
  // after the last chunk the look at the processes finds no assistant.
  await until(() =>
    expect(told("pty:signals").at(-1)).toEqual({ sessionId: "one", port: null, agent: null }),
  );
  expect(await stream.isAgentInFront("one")).toBe(false);
  // The banner has only just passed, and must not bring the assistant back.
  manager.write("one", "echo more\r");
  await until(() => expect(output()).toContain("more\r\n"));
  // Still one start and one end. `isAgentInFront` empties the kept tail when the assistant
  // changes, so the next chunk is scanned without the old banner.
  expect(told("pty:signals")).toHaveLength(2);
});

test("an assistant that was suspended counts again once it is back", async () => {
  const { manager, home, open, told, output } = startStream();
  writeFileSync(join(home, ".bashrc"), "PS1='$ '");
  const agents = () => told("pty:signals").map((signals) => (signals as { agent: string }).agent);
  open();
  manager.write("one", "bin/claude\r");
  await until(() => expect(output()).toContain("Welcome"));
  // Ctrl+Z suspends the script and puts the shell in front, though the assistant's process still
  // exists.
  manager.write("one", "\x1a");
  await until(() => expect(agents()).toEqual(["claude", null]));
  manager.write("one", "fg\r");
  // The script prints no second banner. In a prompt outside Windows the quiet timer starts after
  // each chunk even if no assistant is known, so one that is back in front is found again.
  await until(() => expect(agents()).toEqual(["claude", null, "claude"]));
});

// Each line prints the banner's text and leaves something else in front: a pager, `sleep`, a
// second shell, or `cat`, which goes on to read the keyboard because of its `-`.
test.each(["more log", "head -1 log; sleep 60", "head -1 log; bash --norc", "cat log -"])(
  "a program that only shows an assistant's name is not asked: %s",
  async (line) => {
    const { manager, home, open, stream, output } = startStream();
    // The hundred further lines fill more than an ordinary screen, so `more` stops and waits
    // instead of running to the end.
    writeFileSync(join(home, "log"), `Written with Claude Code\n${"line\n".repeat(100)}`);
    open();
    manager.write("one", `${line}\r`);
    await until(() => expect(output()).toContain("Written with"));
    expect(await stream.isAgentInFront("one")).toBe(false);
  },
);

// A name counts as the program itself or as the script that `node` runs, also by its package
// folder. It does not count as an argument of another program, nor as part of a longer name such
// as `claude-shop`.
test.each([
  { command: ["claude"], agent: "claude" },
  { command: ["/home/ana/.local/bin/claude", "--plugin-dir", "x"], agent: "claude" },
  { command: ["node", "--no-warnings", "/usr/bin/claude"], agent: "claude" },
  { command: ["node", "/opt/node_modules/@ana/claude-code/cli.js"], agent: "claude" },
  { command: ["node", "/home/ana/claude-shop/server.js"], agent: null },
  { command: ["cat", "claude"], agent: null },
  { command: ["git", "log", "--grep", "claude"], agent: null },
  { command: ["codex", "--no-daemon"], agent: "codex" },
  { command: [], agent: null },
])("$command starts $agent", ({ command, agent }) => {
  expect(assistantOf(command)).toBe(agent);
});

test("the window hears each chunk and the end in order, and nothing once it is closed", async () => {
  const { run, told, close } = startStream();
  expect(await run("printf 'Claude Code'; exit 2")).toBe(2);
  expect(told("pty:data")).toEqual([{ sessionId: "one", chunk: "Claude Code", seq: 1 }]);
  // The text alone names the assistant here, since no such program runs. The quick exit cancels
  // the quiet timer, so no signal with a null agent follows.
  expect(told("pty:signals")).toEqual([{ sessionId: "one", port: null, agent: "claude" }]);
  expect(told("pty:exit")).toEqual([{ sessionId: "one", exitCode: 2 }]);
  close();
  await run("echo more", { sessionId: "two" });
  expect(told("pty:exit")).toHaveLength(1);
});

test("a page that was loaded anew hears what it has missed", async () => {
  const { manager, open, run, stream, told } = startStream();
  open();
  stream.attach("one");
  manager.write("one", "bin/claude\r");
  await until(() => expect(told("pty:signals")).toHaveLength(1));
  // The first `attach` had nothing to repeat. By now the session has been signalled, so its
  // present state is pushed again although nothing has changed.
  stream.attach("one");
  expect(told("pty:signals")[1]).toEqual({ sessionId: "one", port: null, agent: "claude" });

  await run("exit 3", { sessionId: "two" });
  stream.attach("two");
  // One push came from the exit itself and one from `attach`, which still knows the exit code
  // after the session's other state is dropped.
  expect(told("pty:exit")).toEqual(Array(2).fill({ sessionId: "two", exitCode: 3 }));
});

test("a port named in the owner's terminal counts only while something answers there", async () => {
  const { manager, home, open, told, output } = startStream();
  writeFileSync(join(home, ".bashrc"), "PS1='$ '");
  const { port, stop } = await startSite(() => {});
  const ports = () => told("pty:signals").map((signals) => (signals as { port: number }).port);
  // In which the site works.
  open({ cwd: process.cwd() });
  manager.write("one", `printf http://localhost:${port}\r`);
  await until(() => expect(ports()).toEqual([port]));
  await stop();
  await until(() => expect(ports()).toEqual([port, null]));

  // An assistant may draw its screen anew, with the address on it.
  manager.write("one", `printf 'http://localhost:${port}\\nagain\\n'\r`);
  await until(() => expect(output()).toContain("again\r\n"));
  // The address was printed while nothing answered. Had that text alone counted, the list below
  // would hold a signal too many.
  await startSite(() => {}, port);
  await until(() => expect(ports()).toEqual([port, null, port]));
});

// Each line is the command line of one process in the terminal. The assistant is named wherever it
// stands among them, but with `less.exe` after it the keys are not its own: `agent` stays "claude"
// while `readsKeys` is false.
test.each([
  { lines: [], agent: null, readsKeys: false },
  {
    lines: ['"C:\\Users\\Ana Lima\\.local\\bin\\claude.exe"  --plugin-dir x'],
    agent: "claude",
    readsKeys: true,
  },
  {
    lines: [
      'C:\\Windows\\system32\\cmd.exe /d /s /c "claude"',
      '"C:\\Program Files\\nodejs\\node.exe" "C:\\Ana\\npm\\node_modules\\@ana\\claude-code\\cli.js"',
    ],
    agent: "claude",
    readsKeys: true,
  },
  { lines: ["claude", "C:\\Git\\usr\\bin\\less.exe notes"], agent: "claude", readsKeys: false },
  { lines: ["node C:\\claude-shop\\server.js", ""], agent: null, readsKeys: false },
])("on Windows $lines in a terminal means: $agent, $readsKeys", ({ lines, ...inFront }) => {
  expect(whatIsAmong(lines.flatMap(parseWindowsCommand))).toEqual(inFront);
});

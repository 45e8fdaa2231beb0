/*
 * Runs real shells and programs through the session manager and checks what each session keeps,
 * how output is held back for a slow reader, and that ending a session ends what was started in
 * it. The helper opens a session named "one" unless told otherwise, and its run waits for the
 * program to end. Processes and ports change in their own time, so the tests ask again until the
 * expected state is there.
 */
import { createHash } from "node:crypto";
import { readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { setTimeout as sleep } from "node:timers/promises";
import { setFlagsFromString } from "node:v8";
import { runInNewContext } from "node:vm";
import { expect, test } from "vitest";
import { isAlive } from "../../../test/processes";
import { startTerminals } from "../../../test/terminals";
import { until } from "../../../test/until";
import { isPortInUse } from "../ports/is-port-in-use";
import { spawnTerminal } from "./spawn-terminal";
import type { Terminal } from "./terminal";

test("a session's own variables reach neither Korvel nor the next terminal", async () => {
  const { run, output } = startTerminals({ env: { PORT: "1" } });
  const command = 'printf "<$PORT $TERM>"';
  await run(command, { sessionId: "app", env: { PORT: "3100" } });
  await run(command, { sessionId: "other" });
  // The session's own 3100 goes before the 1 that all terminals here share, and the second session
  // sees the 1 again.
  expect(output()).toBe("<3100 xterm-256color><1 xterm-256color>");
});

test("a view that attaches finds what was printed, and after a kill only the count", async () => {
  const { manager, open, run } = startTerminals();
  await run("printf hello");
  const { text, truncated, seq } = manager.scrollbackOf("one");
  expect({ text, truncated }).toEqual({ text: "hello", truncated: false });

  // An ended session takes no keys and stays known.
  manager.write("one", "ls\r");
  manager.resize("one", 100, 30);
  manager.kill("one");
  // The text goes but seq stays as it was: a kill doesn't start the count anew.
  expect(manager.scrollbackOf("one")).toEqual({ text: "", truncated: true, seq });
  expect(manager.list("shop")).toMatchObject([{ id: "one", status: "exited" }]);
  expect(() => open()).toThrow("Session already exists: one");
  expect(() => manager.write("two", "x")).toThrow("Unknown session: two");
});

test("of a terminal that has closed only what it printed is kept", async () => {
  // Weak references, or the test itself would keep the terminals alive.
  const terminals: WeakRef<Terminal>[] = [];
  const { manager, run } = startTerminals({
    spawn(...program) {
      const terminal = spawnTerminal(...program);
      terminals.push(new WeakRef(terminal));
      return terminal;
    },
  });
  await run("printf hello");
  // The flag works only for contexts made after it is set, so the collector is fetched from a new
  // one.
  setFlagsFromString("--expose-gc");
  const collectGarbage = runInNewContext("gc");
  await until(() => {
    collectGarbage();
    expect(terminals.map((terminal) => terminal.deref())).toEqual([undefined]);
  });
  expect(manager.scrollbackOf("one").text).toBe("hello");
});

test("a flood arrives whole and waits for a slow window", async () => {
  const { manager, home, run } = startTerminals();
  // These are 2,550,000 characters, more than the bound below, so the test fails if all of them
  // are let through at once. Some take several bytes, and a chunk that cut one apart would change
  // the hash.
  const flood = "Zeile 漢字 und 🎉\r\n".repeat(150_000);
  writeFileSync(join(home, "flood"), flood);

  const arrived = createHash("sha256");
  let waiting = 0;
  let mostWaiting = 0;
  manager.onData(async (_sessionId, chunk) => {
    arrived.update(chunk);
    waiting += chunk.length;
    mostWaiting = Math.max(mostWaiting, waiting);
    await sleep(500);
    waiting -= chunk.length;
  });
  // In raw mode the terminal leaves line ends as they are. Otherwise it would put another carriage
  // return before each line feed, and the hashes would differ.
  await run("stty raw; cat flood", { cwd: home });
  expect(arrived.digest("hex")).toBe(createHash("sha256").update(flood).digest("hex"));
  expect(mostWaiting).toBeLessThan(2_000_000);
});

test("Ctrl+C ends a flood that nobody reads", async () => {
  const { manager, run, output } = startTerminals();
  // A promise that never resolves stands for a window that never hears anything.
  manager.onData(() => new Promise(() => {}));
  // Not awaited yet, since this program ends only with the key sent below.
  const exitCode = run("yes");
  await until(() => expect(output().length).toBeGreaterThan(500_000));
  manager.write("one", "\x03");
  // A shell reports 128 plus the signal's number, and SIGINT is 2.
  expect(await exitCode).toBe(130);
});

/**
 * Ignores the first two signals, so only SIGKILL can end it. Port 0 lets the system choose a free
 * one, which the test reads from the output.
 */
const stubbornServer = `
  for (const signal of ["SIGHUP", "SIGTERM"]) process.on(signal, () => {});
  const server = require("node:net").createServer();
  server.listen(0, "127.0.0.1", () => console.log("port " + server.address().port));`;
/**
 * Detached, the server leaves the terminal, and only its parent still leads to it. The interval
 * keeps that parent alive.
 */
const starter = `
  require("node:child_process").spawn("node", ["server.cjs"], { detached: true, stdio: "inherit" });
  setInterval(() => {}, 1000);`;

// Each case can be found in one way only: the first server as a descendant of the shell, the
// second by its terminal, because the subshell that started it is gone.
test.each([
  { way: "kill", started: "by a program, in a session of its own", command: "node starter.cjs" },
  { way: "disposeAll", started: "by a shell that has ended", command: "(node server.cjs &); cat" },
] as const)("$way ends a stubborn server started $started", async ({ way, command }) => {
  const { manager, home, open, output } = startTerminals();
  writeFileSync(join(home, "server.cjs"), stubbornServer);
  writeFileSync(join(home, "starter.cjs"), starter);
  open({ shell: "/bin/bash", args: ["-lic", `${command}; echo ended`] });
  const port = await until(() => Number(/port (\d+)/.exec(output())?.[1] ?? expect.fail()));
  // Seen in use first, or a server that never listened would pass the last check.
  await until(async () => expect(await isPortInUse(port)).toBe(true));

  if (way === "kill") manager.kill("one");
  await manager.disposeAll();
  expect(await isPortInUse(port)).toBe(false);
});

/** As Codex does it: whoever comes first starts the server, and that runs commands by a helper. */
const codex = `#!/bin/bash
if [ "$1" = app-server ]; then
  mkdir helper && ln -s /bin/bash helper/codex
  echo $$ >server
  (exec -a codex-linux-sandbox helper/codex -c "sleep 600; true")
fi
mkdir started 2>/dev/null && setsid "$0" app-server &
echo ready
read -rsn 1 && echo stopped
sleep 600`;

// Whichever copy makes the folder "started" also starts the server, in a session of its own; for
// the other, mkdir fails. When the first terminal closes, the second still needs the server, so it
// is spared, and Escape is written to the one that leaves. The script's read takes that key and
// prints "stopped".
test("Codex's server stays until the last of its sessions is closed", async () => {
  const { manager, home, open, output } = startTerminals();
  writeFileSync(join(home, "codex"), codex, { mode: 0o755 });
  for (const sessionId of ["one", "two"]) {
    open({ sessionId, shell: "/bin/bash", args: ["-c", "./codex; true"] });
    await until(() => expect(output().match(/ready/g)).toHaveLength(manager.list().length));
  }
  // Until the server has written its pid, the file is missing or empty. Reading then throws or
  // gives 0, and both lead to another try.
  const server = await until(
    () => Number(readFileSync(join(home, "server"), "utf8")) || expect.fail(),
  );
  manager.kill("one");
  await manager.killedAreGone();
  expect(isAlive(server)).toBe(true);
  // What the first had asked for would otherwise go on there.
  expect(output()).toContain("stopped");
  // The server no longer descends from any shell here. It is found because its pid was remembered
  // when it was spared, and with no session left to need it, it ends too.
  manager.kill("two");
  await manager.killedAreGone();
  expect(isAlive(server)).toBe(false);
});

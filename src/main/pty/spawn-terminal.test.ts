/*
 * Runs real bash commands in pseudo-terminals and checks their output, exit codes and endings.
 * Exit is told after the last output, so a test can await the exit code and then read the text
 * gathered so far.
 */
import { createHash } from "node:crypto";
import { writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { isAlive } from "../../../test/processes";
import { temporaryFolder } from "../../../test/temporary-folder";
import { until } from "../../../test/until";
import { spawnTerminal } from "./spawn-terminal";

/**
 * Both listeners are attached in the same turn as the spawn, before an event can arrive.
 */
function start(command: string) {
  const terminal = spawnTerminal("/bin/bash", ["-c", command], {
    cwd: temporaryFolder(),
    env: process.env,
    cols: 80,
    rows: 24,
  });
  let output = "";
  terminal.onData((chunk) => {
    output += chunk;
  });
  const exitCode = new Promise<number>((resolve) => terminal.onExit(resolve));
  return { terminal, exitCode, output: () => output };
}

test.each([
  { lines: 3000, isPaused: false },
  { lines: 100, isPaused: true },
])("$lines lines arrive whole, however soon their program ends", async ({ lines, isPaused }) => {
  // A line is 19 bytes in UTF-8, so 3000 make 57,000, and a character may be split between two
  // reads.
  const text = "Zeile 漢字 🎉\r\n".repeat(lines);
  const file = join(temporaryFolder(), "text");
  writeFileSync(file, text);
  for (let round = 0; round < 40; round++) {
    const { terminal, exitCode, output } = start(`stty raw; cat '${file}'`);
    // Nothing reads now, so the 1900 bytes must fit in the system's buffer for `cat` to end.
    if (isPaused) terminal.pause();
    await exitCode;
    expect(output() === text).toBe(true);
  }
});

// The shell kills itself with signal 9, and 128 + 9 gives 137.
test.each([
  { command: "exit 3", code: 3 },
  { command: "kill -KILL $$", code: 137 },
])("$command ends with $code", async ({ command, code }) => {
  expect(await start(command).exitCode).toBe(code);
});

test("a shell that ends is reported although something keeps its terminal", async () => {
  const { exitCode, output } = start("sleep 600 & echo $!");
  expect(await exitCode).toBe(0);
  expect(output()).toMatch(/^\d+\r\n$/);
  // The printed number is the background `sleep`, which would otherwise outlive the test.
  process.kill(Number(output()));
});

test("nothing that is started later holds a terminal, so its program ends with it", async () => {
  const [first, second] = [start("sleep 600"), start("echo begun; sleep 600")];
  await until(() => expect(second.output()).toContain("begun"));
  for (const { terminal } of [first, second]) {
    terminal.close();
    await until(() => expect(isAlive(terminal.pid)).toBe(false));
  }
});

test("what a program does not read yet holds up nothing and reaches it later", async () => {
  // The shell waits until USR1 interrupts `wait`, so both writes come before `head` reads; their
  // 300,000 bytes are exactly what it takes.
  const { terminal, exitCode, output } = start(
    "stty raw -echo; trap : USR1; sleep 20 & echo ready; wait; kill $!; head -c 300000 | md5sum",
  );
  await until(() => expect(output()).toContain("ready"));
  const typed = ["a".repeat(150_000), "b".repeat(150_000)];
  for (const data of typed) terminal.write(data);
  process.kill(terminal.pid, "SIGUSR1");
  await exitCode;
  expect(output()).toContain(createHash("md5").update(typed.join("")).digest("hex"));
});

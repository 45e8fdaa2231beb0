/*
 * Checks the process list against servers that are really killed, and the reading of single `ps`
 * lines against fixed text.
 */
import { type ChildProcess, spawn } from "node:child_process";
import { once } from "node:events";
import { setImmediate as nextTurn } from "node:timers/promises";
import { expect, test } from "vitest";
import { isPortInUse } from "../ports/is-port-in-use";
import { parseListedProcess, readRunningProcesses } from "./running-processes";

const SERVER = `
const server = require("node:http").createServer().listen(0, "127.0.0.1", () =>
  console.log(server.address().port));
`;

test("a killed server counts as running until its port is free", async () => {
  const stillOpen: number[] = [];
  // Leaving the list too early is a matter of timing, which a single round could miss.
  for (let killed = 0; killed < 10; killed++) {
    const server = spawn(process.execPath, ["-e", SERVER]);
    const port = Number(String(await once(server.stdout, "data")));
    server.kill("SIGKILL");
    // Waiting a turn lets Node.js notice that its child has ended. The port is tried as soon as
    // the process is no longer listed.
    while (await isListed(server)) await nextTurn();
    if (await isPortInUse(port)) stillOpen.push(port);
  }
  expect(stillOpen).toEqual([]);
});

async function isListed(process: ChildProcess): Promise<boolean> {
  return (await readRunningProcesses()).some(({ pid }) => pid === process.pid);
}

test("a listed process is read as macOS prints it", () => {
  const listed = "  501   1 501 ttys003  777 Ss+  /Applications/My App.app/Contents/zsh";
  // The path holds a space, so the words after the state are joined again before the last part is
  // taken as the name. The `Z` line and the empty one give nothing.
  expect([listed, " 9 1 9 ?? 0 Z (zsh)", ""].flatMap(parseListedProcess)).toEqual([
    { pid: 501, parent: 1, group: 501, terminal: "ttys003", frontGroup: 777, name: "zsh" },
  ]);
});

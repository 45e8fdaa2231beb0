/*
 * Tries isPortInUse on real sockets: servers on one loopback address, an answer that comes late,
 * impossible port numbers, and a listener that never accepts.
 */
import { spawn } from "node:child_process";
import { once } from "node:events";
import { type AddressInfo, createServer } from "node:net";
import { expect, onTestFinished, test } from "vitest";
import { PATIENCE_MS, until } from "../../../test/until";
import { isPortInUse } from "./is-port-in-use";

test.each(["127.0.0.1", "::1"])("a program that listens on %s alone is found", async (host) => {
  const server = createServer().listen(0, host);
  await once(server, "listening");
  const { port } = server.address() as AddressInfo;
  await until(async () => expect(await isPortInUse(port)).toBe(true));

  server.close();
  // Until the server has closed, the port could still answer and the next check would fail.
  await once(server, "close");
  expect(await isPortInUse(port)).toBe(false);
});

test("an answer counts that came while Korvel itself was busy", async () => {
  const server = createServer().listen(0, "127.0.0.1");
  onTestFinished(() => void server.close());
  await once(server, "listening");
  const found = isPortInUse((server.address() as AddressInfo).port);
  // Blocks the whole thread for 500 ms, longer than the 300 ms that reach allows, so the timeout
  // is due by the time the answer can be heard.
  Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, 500);
  expect(await found).toBe(true);
});

// For such numbers connect throws at once; inside the promise of reach that becomes a rejection,
// hence false.
test.each([70_000, -1, 3.5, Number.NaN])("nothing answers at port %s", async (port) => {
  expect(await isPortInUse(port)).toBe(false);
});

/**
 * Four clients fill the queue of a server that never accepts, so a further connection gets no
 * answer. Reading stdin keeps the program alive until it is killed.
 */
const NEVER_ACCEPTS = `
import socket, sys
server = socket.socket()
server.bind(("127.0.0.1", 0))
server.listen(0)
waiting = [socket.socket() for _ in range(4)]
for client in waiting:
    client.setblocking(False)
    client.connect_ex(server.getsockname())
print(server.getsockname()[1], flush=True)
sys.stdin.read()
`;

// The system itself would go on trying for two minutes.
test("a port that lets connections wait counts as silent", { timeout: PATIENCE_MS }, async () => {
  const program = spawn("python3", ["-c", NEVER_ACCEPTS], { stdio: ["pipe", "pipe", "inherit"] });
  onTestFinished(() => void program.kill());
  const [line] = await once(program.stdout, "data");
  expect(await isPortInUse(Number(line))).toBe(false);
});

/*
 * Checks with real servers that isOnNetwork tells one listening on all IPv4 addresses from one on
 * loopback alone.
 */
import { once } from "node:events";
import { type AddressInfo, createServer } from "node:net";
import { networkInterfaces } from "node:os";
import { expect, onTestFinished, test } from "vitest";
import { isOnNetwork } from "./is-on-network";

const hasNetwork = Object.values(networkInterfaces()).some((addresses) =>
  addresses?.some(({ internal, family }) => !internal && family === "IPv4"),
);

test.runIf(hasNetwork).each([
  { host: "0.0.0.0", isOpen: true },
  { host: "127.0.0.1", isOpen: false },
])("a program that listens on $host is open to others: $isOpen", async ({ host, isOpen }) => {
  const server = createServer().listen(0, host);
  onTestFinished(() => void server.close());
  await once(server, "listening");
  expect(await isOnNetwork((server.address() as AddressInfo).port)).toBe(isOpen);
});

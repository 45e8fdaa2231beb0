import { networkInterfaces } from "node:os";
import { reach } from "./is-port-in-use";

/** Leads nowhere without the name of the network that it is meant in. */
const LINK_LOCAL = /^fe80:/i;

/** Whether what listens at the port does so for other computers too. Never fails. */
export function isOnNetwork(port: number): Promise<boolean> {
  const hosts = Object.values(networkInterfaces())
    .flatMap((addresses = []) => addresses)
    .filter(({ internal, address }) => !internal && !LINK_LOCAL.test(address))
    .map(({ address }) => address);
  return Promise.any(hosts.map((host) => reach(host, port))).then(
    () => true,
    () => false,
  );
}

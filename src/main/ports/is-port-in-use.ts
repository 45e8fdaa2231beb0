import { connect } from "node:net";

/** Development servers often listen on only one of the two. */
const LOOPBACK_HOSTS = ["127.0.0.1", "::1"];
const TIMEOUT_MS = 300;

/** Whether something on this computer answers at the port. Never fails. */
export async function isPortInUse(port: number): Promise<boolean> {
  return (await answeringHost(port)) !== null;
}

/** Under which of this computer's own addresses something answers at the port. Never fails. */
export function answeringHost(port: number): Promise<string | null> {
  return Promise.any(LOOPBACK_HOSTS.map((host) => reach(host, port))).catch(() => null);
}

/** Fails when nothing answers there. */
export function reach(host: string, port: number): Promise<string> {
  return new Promise((resolve, reject) => {
    const socket = connect({ host, port, timeout: TIMEOUT_MS });
    socket.once("connect", () => {
      socket.destroy();
      resolve(host);
    });
    // While Korvel itself was busy, the answer may have come and waits to be heard.
    socket.once("timeout", () =>
      setImmediate(() => socket.destroy(new Error("No answer in time"))),
    );
    socket.once("error", reject);
  });
}

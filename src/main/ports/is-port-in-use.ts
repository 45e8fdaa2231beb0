import { connect } from "node:net";

/** Development servers often listen on only one of the two. */
const LOOPBACK_HOSTS = ["127.0.0.1", "::1"];
const TIMEOUT_MS = 300;

/** Whether something on this computer answers at the port. Never fails. */
export async function isPortInUse(port: number): Promise<boolean> {
  try {
    await Promise.any(LOOPBACK_HOSTS.map((host) => reach(host, port)));
    return true;
  } catch {
    return false;
  }
}

function reach(host: string, port: number): Promise<void> {
  return new Promise((resolve, reject) => {
    const socket = connect({ host, port, timeout: TIMEOUT_MS });
    socket.once("connect", () => {
      socket.destroy();
      resolve();
    });
    socket.once("timeout", () => socket.destroy(new Error("No answer in time")));
    socket.once("error", reject);
  });
}

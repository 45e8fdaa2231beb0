import { spawn } from "node:child_process";
import { once } from "node:events";

export const hasDisplay =
  process.platform !== "linux" || Boolean(process.env.DISPLAY || process.env.WAYLAND_DISPLAY);

/** Starts a display that nobody sees, makes it this process's own, and gives back its end. */
export async function startVirtualDisplay(options = {}) {
  const screen = ["-screen", "0", "1600x1000x24"];
  // The browser draws in software here, and the display would read a library of its own for that.
  const args = ["-displayfd", "3", ...screen, "-nolisten", "tcp", "-extension", "GLX"];
  const stdio = ["ignore", "ignore", "ignore", "pipe"];
  const server = spawn("Xvfb", args, { ...options, stdio });
  const [number] = await Promise.race([
    once(server.stdio[3], "data"),
    once(server, "exit").then(() => {
      throw new Error("The virtual display did not start.");
    }),
  ]);
  process.env.DISPLAY = `:${String(number).trim()}`;
  return () => server.kill();
}

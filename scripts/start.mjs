// The one command of a fresh clone: installs what is missing, builds, and opens Korvel.
import { spawn } from "node:child_process";
import { join } from "node:path";
import { ownerEnvironment } from "./owner-environment.mjs";
import {
  build,
  installDebianPackages,
  installPackages,
  isOnPath,
  requireNode,
  root,
} from "./prepare.mjs";
import { hasDisplay, startVirtualDisplay } from "./virtual-display.mjs";

requireNode();
installPackages();
build();

const { findBrowser } = await import("../dist/core/find-browser.js");
const missing = [];
// Elsewhere it can't be installed from here, and Korvel names all browsers that will do.
if (process.platform === "linux" && !findBrowser()) missing.push("chromium");
if (!hasDisplay && !isOnPath("Xvfb")) missing.push("xvfb");
installDebianPackages(missing, "Korvel");

// Ctrl+C reaches every program in the terminal. Korvel hears of it from here alone, since it waits for
// nothing when it is asked to quit a second time, and keeps its display until it has quit.
const isWindows = process.platform === "win32";
const outOfTerminal = { detached: !isWindows };

let endDisplay = () => {};
if (!hasDisplay) {
  console.log("This computer has no display, so Korvel's window opens on a virtual one.");
  endDisplay = await startVirtualDisplay(outOfTerminal);
}

const korvel = spawn(process.execPath, [join(root, "dist", "core", "start.js")], {
  stdio: "inherit",
  env: ownerEnvironment(process.env, root),
  ...outOfTerminal,
});
for (const signal of ["SIGINT", "SIGTERM", "SIGHUP"]) {
  process.on(signal, () => isWindows || korvel.kill(signal));
}
korvel.on("exit", (code) => {
  endDisplay();
  process.exitCode = code ?? 1;
});

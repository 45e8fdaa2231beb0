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
if (!findBrowser()) missing.push("chromium");
if (!hasDisplay && !isOnPath("Xvfb")) missing.push("xvfb");
installDebianPackages(missing, "Korvel");

let endDisplay = () => {};
if (!hasDisplay) {
  console.log("This computer has no display, so Korvel's window opens on a virtual one.");
  endDisplay = await startVirtualDisplay();
}

const korvel = spawn(process.execPath, [join(root, "dist", "core", "start.js")], {
  stdio: "inherit",
  env: ownerEnvironment(process.env, root),
});
for (const signal of ["SIGINT", "SIGTERM", "SIGHUP"]) process.on(signal, () => korvel.kill(signal));
korvel.on("exit", (code) => {
  endDisplay();
  process.exitCode = code ?? 1;
});

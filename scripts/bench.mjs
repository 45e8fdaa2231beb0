// Measures Korvel against the bare tools that it stands on.
import { join } from "node:path";
import { installPackages, requireNode, root } from "./prepare.mjs";
import { hasDisplay, startVirtualDisplay } from "./virtual-display.mjs";

requireNode();
installPackages();
const { runnerImport } = await import("vite");
const endDisplay = hasDisplay ? () => {} : await startVirtualDisplay();
try {
  const { module } = await runnerImport(join(root, "bench", "run.ts"));
  await module.run();
} finally {
  endDisplay();
}

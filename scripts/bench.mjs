// Measures Korvel against the bare tools that it stands on.
import { join } from "node:path";
import { findPostgres } from "./find-postgres.mjs";
import { installDebianPackages, installPackages, isOnPath, requireNode, root } from "./prepare.mjs";
import { hasDisplay, startVirtualDisplay } from "./virtual-display.mjs";

requireNode();
installPackages();
const missing = [];
if (!isOnPath("sqlite3")) missing.push("sqlite3");
if (!findPostgres()) missing.push("postgresql");
installDebianPackages(missing, "The measurement");
/**
 * Imported here because installPackages above may only just have put vite in place; a static
 * import would be resolved before any of these steps ran.
 */
const { runnerImport } = await import("vite");
const endDisplay = hasDisplay ? () => {} : await startVirtualDisplay();
try {
  // The first argument names a file in bench, so none at all loads bench/run.ts; the rest reach
  // its run function as strings.
  const [measure = "run", ...settings] = process.argv.slice(2);
  const { module } = await runnerImport(join(root, "bench", `${measure}.ts`));
  await module.run(...settings);
} finally {
  endDisplay();
}

import { join } from "node:path";
import { createBuilder } from "vite";
import { build, root } from "../scripts/prepare.mjs";
import { hasDisplay, startVirtualDisplay } from "../scripts/virtual-display.mjs";

/** Once for all tests: the built application, an entry that lets tests into its window, a display. */
export default async function setup() {
  build();
  const builder = await createBuilder({
    configFile: join(root, "vite.config.ts"),
    logLevel: "error",
    environments: {
      core: {
        build: {
          outDir: join(root, "dist", "test"),
          rolldownOptions: { input: { start: join(import.meta.dirname, "start-with-port.ts") } },
        },
      },
    },
  });
  const core = builder.environments.core;
  if (core) await builder.build(core);
  return hasDisplay ? undefined : startVirtualDisplay();
}

import { join } from "node:path";
import { build, root } from "../scripts/prepare.mjs";

/** The core as it is built for the product, but for an entry that lets others into its window. */
export const korvelWithPort = join(root, "dist", "test", "start.js");

export async function buildWithPort(): Promise<void> {
  build();
  // Whoever only wants to know the place needs none of it.
  const { createBuilder } = await import("vite");
  const builder = await createBuilder({
    configFile: join(root, "vite.config.ts"),
    logLevel: "error",
    environments: {
      core: {
        build: {
          outDir: join(korvelWithPort, ".."),
          rolldownOptions: { input: { start: join(root, "test", "start-with-port.ts") } },
        },
      },
    },
  });
  const { core } = builder.environments;
  if (core) await builder.build(core);
}

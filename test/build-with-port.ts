import { dirname, join } from "node:path";
import { createBuilder } from "vite";
import { build, root } from "../scripts/prepare.mjs";
import { korvelWithPort } from "./korvel-with-port";

export async function buildWithPort(): Promise<void> {
  build();
  const builder = await createBuilder({
    configFile: join(root, "vite.config.ts"),
    logLevel: "error",
    environments: {
      core: {
        build: {
          outDir: dirname(korvelWithPort),
          rolldownOptions: { input: { start: join(root, "test", "start-with-port.ts") } },
        },
      },
    },
  });
  const { core } = builder.environments;
  if (core) await builder.build(core);
}

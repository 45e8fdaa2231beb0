import { join } from "node:path";
import react from "@vitejs/plugin-react";
import { defineConfig, type Plugin } from "vite";

const here = (path: string) => join(import.meta.dirname, path);

/**
 * Chromium loads no module script from a file address, so the window is one classic script. It brings
 * the styles too: a frame painted before it has run would flash white.
 */
const classicScript: Plugin = {
  name: "classic-script",
  enforce: "post",
  transformIndexHtml: (html) =>
    html.replace(/<script type="module" crossorigin/g, '<script defer blocking="render"'),
};

export default defineConfig({
  root: here("renderer"),
  base: "./",
  plugins: [react(), classicScript],
  build: { emptyOutDir: true, chunkSizeWarningLimit: 4000 },
  builder: {
    buildApp: async (builder) => {
      await Promise.all(Object.values(builder.environments).map((part) => builder.build(part)));
    },
  },
  environments: {
    client: {
      build: {
        outDir: here("dist/window"),
        modulePreload: false,
        // Rewritten for older browsers, light-dark() no longer follows a part that is always dark.
        cssTarget: "chrome123",
        rolldownOptions: { output: { format: "iife" } },
      },
    },
    bridge: {
      consumer: "client",
      build: {
        outDir: here("dist/bridge"),
        rolldownOptions: {
          input: here("src/bridge/bridge.ts"),
          output: { format: "iife", entryFileNames: "[name].js" },
        },
      },
    },
    core: {
      consumer: "server",
      // One file starts faster than the packages' thousands; native ones have to stay where they are.
      resolve: {
        noExternal: true,
        external: ["@lydell/node-pty", "@napi-rs/keyring", "@photostructure/sqlite"],
      },
      build: {
        outDir: here("dist/core"),
        target: "node20.19",
        rolldownOptions: {
          input: {
            start: here("src/main/start.ts"),
            "find-browser": here("src/shell/find-browser.ts"),
            "safe-storage-key": here("src/shell/safe-storage-key.ts"),
            "unpack-program": here("src/main/downloads/unpack-program.ts"),
            "sqlite-helper": here("src/main/db/sqlite-helper.ts"),
          },
          output: { format: "es", entryFileNames: "[name].js" },
        },
      },
    },
  },
});

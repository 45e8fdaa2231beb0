import { cpSync } from "node:fs";
import { join } from "node:path";
import react from "@vitejs/plugin-react";
import { defineConfig, type Plugin, type Rolldown } from "vite";

const here = (path: string) => join(import.meta.dirname, path);

/**
 * Chromium loads no module script from a file address, so the window is made of classic scripts that
 * hand each other what they export. It reads several at the same time, and draws nothing before they
 * have run: such a frame would flash white.
 */
const classicScripts: Plugin = {
  name: "classic-scripts",
  enforce: "post",
  transformIndexHtml: (html, { bundle = {} }) => {
    const withNeeded = (file: string): string[] => {
      const part = bundle[file];
      return part?.type === "chunk" ? [...part.imports.flatMap(withNeeded), file] : [];
    };
    const scriptOf = (file: string) => `<script defer blocking="render" src="./${file}"></script>`;
    return html
      .replace(/<script type="module" crossorigin src="\.\/(.+?)"><\/script>/, (_, entry) =>
        [...new Set(withNeeded(entry))].map(scriptOf).join("\n    "),
      )
      .replaceAll(" crossorigin", "");
  },
};

/** The first screen draws no terminal, so this script runs only once something in it is used. */
const RUNS_WHEN_USED = "terminal";

const classicOutput: Rolldown.OutputOptions = {
  format: "cjs",
  entryFileNames: "assets/[name].js",
  chunkFileNames: "assets/[name].js",
  postBanner: ({ name }) =>
    name === RUNS_WHEN_USED
      ? `((parts) => { let made; const require = (part) => parts[part];
parts["./${name}.js"] = new Proxy({}, { get: (_, key) => (made ??= make({}))[key] });
const make = (exports) => {`
      : `((parts) => { const exports = (parts["./${name}.js"] = {}), require = (part) => parts[part];`,
  postFooter: ({ name }) =>
    `${name === RUNS_WHEN_USED ? "return exports; };" : ""}})((globalThis.korvelParts ??= {}));`,
  codeSplitting: {
    groups: [
      { name: "texts", test: /shared.texts/ },
      { name: "terminal", test: /node_modules.@xterm/ },
      { name: "libraries", test: /node_modules/ },
    ],
  },
};

/** What programs of others read as files, such as the assistant's plug-in. */
const resources: Plugin = {
  name: "resources",
  applyToEnvironment: ({ name }) => name === "core",
  writeBundle: () => cpSync(here("resources"), here("dist"), { recursive: true }),
};

export default defineConfig({
  root: here("renderer"),
  base: "./",
  plugins: [react(), classicScripts, resources],
  build: {
    emptyOutDir: true,
    chunkSizeWarningLimit: 4000,
    // On a slow computer they would be the first words that an owner reads.
    rolldownOptions: { checks: { bundlerTimings: false } },
  },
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
        rolldownOptions: { output: classicOutput },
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
            "memory-hook": here("src/main/assistant/memory-hook.ts"),
          },
          output: { format: "es", entryFileNames: "[name].js" },
        },
      },
    },
  },
});

/*
 * Builds one entry module of the window with Vite into a folder, then writes an index.html there
 * that loads the result.
 */
import { writeFile } from "node:fs/promises";
import { join } from "node:path";
import react from "@vitejs/plugin-react";
import { build } from "vite";
import { vi } from "vitest";

/** Makes a page of a module of the window. */
export async function bundle(entry: string, folder: string): Promise<void> {
  // As the product is built: React is slower in development.
  vi.stubEnv("NODE_ENV", "production");
  await build({
    configFile: false,
    root: join(import.meta.dirname, "../.."),
    base: "./",
    logLevel: "error",
    plugins: [react()],
    build: {
      outDir: folder,
      minify: false,
      cssCodeSplit: false,
      rolldownOptions: {
        input: entry,
        output: {
          format: "iife",
          entryFileNames: "page.js",
          // The style sheet gets a fixed name, as the script does, because the page written below
          // links to exactly page.css and page.js.
          assetFileNames: (asset) =>
            asset.names.some((name) => name.endsWith(".css"))
              ? "page.css"
              : "assets/[name][extname]",
        },
      },
    },
  });
  vi.unstubAllEnvs();
  await writeFile(
    join(folder, "index.html"),
    `<!doctype html><meta charset="utf-8"><link rel="stylesheet" href="page.css">
<div id="root"></div><script src="page.js"></script>`,
  );
}

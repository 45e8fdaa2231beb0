import { availableParallelism, totalmem } from "node:os";
import { defineConfig } from "vitest/config";

const withBrowsers = "{test,src/shell,src/main/browser}/**/*.test.ts";
const GIGABYTE = 2 ** 30;

export default defineConfig({
  test: {
    globalSetup: "test/global-setup.ts",
    // A core stays free for the browsers, of which every worker may have one or two open.
    maxWorkers: Math.max(
      1,
      Math.min(availableParallelism() - 1, Math.floor(totalmem() / GIGABYTE)),
    ),
    // Only for what would never end.
    testTimeout: 600_000,
    hookTimeout: 600_000,
    // On a busy computer a browser or a terminal may miss a key. What is broken fails twice.
    retry: 1,
    // In the order of their names, so that the longest files begin first.
    projects: [
      { extends: true, test: { name: "browsers", include: [withBrowsers] } },
      {
        extends: true,
        test: { name: "core", include: ["src/**/*.test.ts"], exclude: [withBrowsers] },
      },
      {
        extends: true,
        // These start no programs. Most of their time would go into a new process for each file.
        test: { name: "window", include: ["{renderer,shared}/**/*.test.{ts,tsx}"], isolate: false },
      },
    ],
  },
});

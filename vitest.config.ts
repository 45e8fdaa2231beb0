import { availableParallelism, totalmem } from "node:os";
import { defineConfig } from "vitest/config";

/** These start Korvel or its browsers, replace modules, or leave work behind as a killed Korvel does. */
const alone = [
  "test/*.test.ts",
  "{src/shell,src/main/browser}/**/*.test.ts",
  "src/main/projects/channels.test.ts",
  "src/main/fs/read-regular-text-file.test.ts",
  "src/main/history/killed.test.ts",
];
const GIGABYTE = 2 ** 30;

/** For each project. One that extends the whole would run the global setup once more for itself. */
const common = {
  // Only for what would never end.
  testTimeout: 600_000,
  hookTimeout: 600_000,
  // Most of a small file's time would go into a new process and into reading its modules again.
  isolate: false,
};

export default defineConfig({
  test: {
    globalSetup: "test/global-setup.ts",
    // A test mostly waits for git, a browser or an app. It may have two browsers open.
    maxWorkers: Math.floor(Math.min(1.5 * availableParallelism(), 1 + totalmem() / GIGABYTE)),
    // In the order of their names, so that the longest files begin first.
    projects: [
      { test: { ...common, name: "alone", include: alone, isolate: true } },
      {
        test: {
          ...common,
          name: "browser",
          include: ["{renderer,shared,test/window}/**/*.test.{ts,tsx}"],
        },
      },
      { test: { ...common, name: "core", include: ["src/**/*.test.ts"], exclude: alone } },
    ],
  },
});

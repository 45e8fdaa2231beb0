import { configDefaults, defineConfig } from "vitest/config";

/** Several browsers at once would keep a small computer too busy for any of them to answer. */
const BROWSERS_AT_ONCE = 2;
const withBrowsers = ["{test,src/shell,src/main/browser}/**/*.test.ts"];

const limits = {
  // Only for what would never end.
  testTimeout: 600_000,
  hookTimeout: 600_000,
  // On a busy computer a browser or a terminal may miss a key. What is broken fails twice.
  retry: 1,
};

export default defineConfig({
  test: {
    globalSetup: "test/global-setup.ts",
    projects: [
      {
        test: {
          ...limits,
          name: "plain",
          include: ["**/*.test.{ts,tsx}"],
          exclude: [...configDefaults.exclude, ...withBrowsers],
        },
      },
      {
        test: {
          ...limits,
          name: "browsers",
          include: withBrowsers,
          maxWorkers: BROWSERS_AT_ONCE,
          sequence: { groupOrder: 1 },
        },
      },
    ],
  },
});

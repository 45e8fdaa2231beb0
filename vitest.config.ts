import { defineConfig } from "vitest/config";

export default defineConfig({
  test: {
    include: ["**/*.test.{ts,tsx}"],
    globalSetup: "test/global-setup.ts",
    testTimeout: 30_000,
  },
});

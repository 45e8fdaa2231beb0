import { BUILD_SETTINGS } from "../src/main/build-settings";
import { startKorvel } from "../src/main/start-korvel";
import { fetchFrom } from "./fetch-from";

const { KORVEL_TEST_INTERNET, KORVEL_TEST_BUILD = "{}" } = process.env;
if (KORVEL_TEST_INTERNET) globalThis.fetch = fetchFrom(KORVEL_TEST_INTERNET);

// An error that nobody catches, as a fault in Korvel would throw it, and a line in the log before it.
process.on("SIGUSR2", () => {
  console.warn(process.env.KORVEL_TEST_ERROR);
  throw new Error(process.env.KORVEL_TEST_ERROR);
});

// What the core holds on to, asked by whoever has started it with a channel.
process.on("message", () => {
  globalThis.gc?.();
  process.send?.(process.memoryUsage());
});

await startKorvel({
  // Through this port a test sees and uses the window. The product opens none.
  browserSwitches: ["--remote-debugging-port=0"],
  buildSettings: { ...BUILD_SETTINGS, ...JSON.parse(KORVEL_TEST_BUILD) },
});

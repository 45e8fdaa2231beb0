import { afterAll } from "vitest";
import { startVirtualDisplay } from "../scripts/virtual-display.mjs";

// Keys reach the window in front, and the windows of other test files would come before it.
if (process.platform === "linux") afterAll(await startVirtualDisplay());

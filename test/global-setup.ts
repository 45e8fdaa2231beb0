import { hasDisplay, startVirtualDisplay } from "../scripts/virtual-display.mjs";
import { buildWithPort } from "./build-with-port";

/** Once for all tests. */
export default async function setup() {
  await buildWithPort();
  return hasDisplay ? undefined : startVirtualDisplay();
}

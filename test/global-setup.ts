import { hasDisplay, startVirtualDisplay } from "../scripts/virtual-display.mjs";
import { buildWithPort } from "./build-with-port";
import { makeCertificate } from "./certificate";

/** Once for all tests. */
export default async function setup() {
  await buildWithPort();
  const forgetCertificate = makeCertificate();
  const endDisplay = hasDisplay ? () => {} : await startVirtualDisplay();
  return () => {
    endDisplay();
    forgetCertificate();
  };
}

import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { hasDisplay, startVirtualDisplay } from "../scripts/virtual-display.mjs";
import { buildWithPort } from "./build-with-port";
import { makeCertificate } from "./certificate";

/** Once for all tests. */
export default async function setup() {
  await buildWithPort();
  const forgetCertificate = makeCertificate();
  const pages = mkdtempSync(join(tmpdir(), "korvel-pages-"));
  process.env.KORVEL_TEST_PAGES = pages;
  const endDisplay = hasDisplay ? () => {} : await startVirtualDisplay();
  return () => {
    endDisplay();
    forgetCertificate();
    rmSync(pages, { recursive: true });
  };
}

import { ok } from "node:assert/strict";
import { readFileSync, rmSync } from "node:fs";
import { join } from "node:path";
import { chromium, type Page } from "playwright-core";
import { PATIENCE_MS, until } from "./until";

/** The page of a browser that has been started with this profile folder and a debugging port. */
export async function firstPage(profile: string): Promise<Page> {
  const address = await until(() => {
    const [port, path] = readFileSync(portFile(profile), "utf8").split("\n");
    ok(path, "The browser has not yet written its whole address.");
    return `ws://127.0.0.1:${port}${path}`;
  });
  const browser = await chromium.connectOverCDP(address, { timeout: PATIENCE_MS });
  const page = await until(() => {
    const [first] = browser.contexts().flatMap((context) => context.pages());
    ok(first, "The browser has no page yet.");
    return first;
  });
  page.context().setDefaultTimeout(PATIENCE_MS);
  return page;
}

/** Before a browser starts again in a folder where a killed one has left its address. */
export function forgetFirstPage(profile: string): void {
  rmSync(portFile(profile), { force: true });
}

function portFile(profile: string): string {
  return join(profile, "DevToolsActivePort");
}

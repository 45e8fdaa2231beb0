import { readFileSync } from "node:fs";
import { join } from "node:path";
import { chromium, type Page } from "playwright-core";
import { until } from "./until";

/** The page of a browser that has been started with this profile folder and a debugging port. */
export async function firstPage(profile: string): Promise<Page> {
  const address = await until(() => {
    // The second line may still be on its way into the file.
    const [port, path] = readFileSync(join(profile, "DevToolsActivePort"), "utf8").split("\n");
    return path ? `ws://127.0.0.1:${port}${path}` : undefined;
  });
  const browser = await chromium.connectOverCDP(address);
  return until(() => browser.contexts()[0]?.pages()[0]);
}

import { mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { pathToFileURL } from "node:url";
import { startBrowserProcess } from "./browser-process";
import { browserSwitches } from "./browser-switches";
import { findBrowser } from "./find-browser";

type Needs = { sentence: string; environment: NodeJS.ProcessEnv; platform: NodeJS.Platform };

/**
 * Says one sentence in a small window while Korvel has none. It has a browser of its own, which opens at
 * once however long the rest takes. Gives the way to close it.
 */
export function openWaitingWindow({ sentence, environment, platform }: Needs): () => Promise<void> {
  const program = findBrowser(environment, platform);
  if (!program) return async () => {};

  const profile = mkdtempSync(join(tmpdir(), "korvel-"));
  const page = join(profile, "waiting.html");
  writeFileSync(page, pageWith(sentence));
  const { end } = startBrowserProcess({
    program,
    environment,
    switches: [
      `--user-data-dir=${profile}`,
      ...browserSwitches({ platform, isRoot: process.getuid?.() === 0, more: [] }),
      "--window-size=460,200",
      `--app=${pathToFileURL(page).href}`,
    ],
  });
  return async () => {
    await end();
    rmSync(profile, { recursive: true, force: true, maxRetries: 3 });
  };
}

/** In the colours of the window that comes next. */
function pageWith(sentence: string): string {
  return `<!doctype html>
<meta charset="utf-8">
<title>Korvel</title>
<style>
  html { color-scheme: light dark; height: 100%; background: light-dark(#f2f5fd, #090e22); }
  body { display: grid; place-content: center; height: 100%; margin: 0 24px; text-align: center;
    font: 15px system-ui, sans-serif; color: light-dark(#16204a, #eaf0ff); }
</style>
<p role="status">${sentence.replaceAll("&", "&amp;").replaceAll("<", "&lt;")}</p>
`;
}

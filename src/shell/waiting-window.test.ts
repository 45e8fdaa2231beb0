import { existsSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { programsOnPath } from "../../test/programs-on-path";
import { temporaryFolder } from "../../test/temporary-folder";
import { until } from "../../test/until";
import { openWaitingWindow } from "./waiting-window";

test("a sentence is shown until the window is closed, and leaves nothing behind", async () => {
  const noted = join(temporaryFolder(), "noted");
  // Ends with the first word that it is told, as a browser does when it is asked to close.
  const script = `echo "$@" > '${noted}.new'; mv '${noted}.new' '${noted}'; head -c 1 <&3 > /dev/null`;
  const environment = programsOnPath({ "google-chrome-stable": script });
  const sentence = "Bread & <cake> are on their way.";
  const close = openWaitingWindow({ sentence, environment, platform: "linux" });
  await until(() => expect(existsSync(noted)).toBe(true));
  const page = /--app=file:\/\/(\S+)/.exec(readFileSync(noted, "utf8"))?.[1] ?? "";
  expect(readFileSync(page, "utf8")).toContain("Bread &amp; &lt;cake> are on their way.");
  await close();
  expect(existsSync(page)).toBe(false);
});

import { existsSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { programsOnPath } from "../../test/programs-on-path";
import { temporaryFolder } from "../../test/temporary-folder";
import { createOpenAddress } from "./open-address";

test("a web address reaches the owner's browser as one word, and nothing else does", async () => {
  const opened = join(temporaryFolder(), "opened");
  const environment = programsOnPath({ "xdg-open": `printf '%s|' "$@" > ${opened}` });
  const openAddress = createOpenAddress({ platform: "linux", environment });

  for (const address of ["file:///etc/passwd", "javascript:alert(1)", "--help"]) {
    await expect(openAddress(address)).rejects.toThrow();
  }
  expect(existsSync(opened)).toBe(false);
  await openAddress('https://a.test/b c?d="$(e)"&f');
  expect(readFileSync(opened, "utf8")).toBe("https://a.test/b%20c?d=%22$(e)%22&f|");
});

test("a browser that does not open is told, one that stays is left alone", async () => {
  const open = (script: string) =>
    createOpenAddress({
      platform: "linux",
      environment: programsOnPath({ "xdg-open": script }),
    })("https://a.test");
  await expect(open("exit 3")).rejects.toThrow("xdg-open could not open the browser.");
  await open("exec sleep 5");
});

/*
 * Starts the address opener with shell scripts in place of browsers. A script writes its arguments
 * to a file under its own name, so the files in the folder tell which of them ran and with what.
 */
import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { programsOnPath } from "../../test/programs-on-path";
import { temporaryFolder } from "../../test/temporary-folder";
import { until } from "../../test/until";
import { createOpenAddress } from "./open-address";

/** Each program writes down what it was given. */
function browsers({ own, other }: { own: string; other: string }) {
  const folder = temporaryFolder();
  // The bar after each argument would show an address that was split: two words give `a|b|`, one
  // gives `a b|`.
  const note = (name: string) => `printf '%s|' "$@" > ${join(folder, name)}`;
  const openAddress = createOpenAddress({
    platform: "linux",
    environment: programsOnPath({
      "xdg-open": `${note("own")}; ${own}`,
      other: `${note("other")}; ${other}`,
    }),
    otherBrowser: () => ["other", "--switch"],
  });
  const given = () =>
    Object.fromEntries(
      readdirSync(folder).map((name) => [name, readFileSync(join(folder, name), "utf8")]),
    );
  return { openAddress, given };
}

test("a web address reaches the owner's browser as one word, and nothing else does", async () => {
  const { openAddress, given } = browsers({ own: "exit 0", other: "exit 0" });
  // The first two parse as addresses and fail on their protocol; `--help` already fails in `new
  // URL`.
  for (const address of ["file:///etc/passwd", "javascript:alert(1)", "--help"]) {
    await expect(openAddress(address)).rejects.toThrow();
  }
  expect(given()).toEqual({});
  await openAddress('https://a.test/b c?d="$(e)"&f');
  expect(given()).toEqual({ own: "https://a.test/b%20c?d=%22$(e)%22&f|" });
});

test("another browser stands in for one that does not open, and may stay", async () => {
  // Code 3 makes the opener go on to the other one, which outlasts the two seconds of handing over
  // and so counts as opened.
  const { openAddress, given } = browsers({ own: "exit 3", other: "exec sleep 20" });
  await openAddress("https://a.test");
  await until(() => expect(given().other).toBe("--switch|https://a.test/|"));
});

test("the failure of all browsers is told", async () => {
  const { openAddress } = browsers({ own: "exit 3", other: "exit 1" });
  await expect(openAddress("https://a.test")).rejects.toThrow("other could not open the address.");
});

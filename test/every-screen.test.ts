import { mkdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { startKorvel } from "./korvel";
import { temporaryFolder } from "./temporary-folder";

const CONTROLS = /^(button|checkbox|combobox|link|radio|searchbox|spinbutton|switch|tab|textbox)$/i;

/** Korvel in German, whose words are long, in its smallest window and at a zoom of 150 %. */
async function openSmallWindow() {
  const home = temporaryFolder();
  const folder = join(home, "Bakery");
  mkdirSync(join(folder, "docs"), { recursive: true });
  writeFileSync(join(folder, "package.json"), JSON.stringify({ scripts: { dev: "vite" } }));
  writeFileSync(join(folder, "docs", "customers.md"), "# How customers are kept\n");
  const userData = join(home, ".config", "Korvel");
  mkdirSync(userData, { recursive: true });
  const bakery = { id: "1", name: "Bakery", localPath: folder };
  writeFileSync(join(userData, "projects.json"), JSON.stringify([bakery]));

  const page = await startKorvel({ home, env: { LANGUAGE: "de" } }).window();
  const devtools = await page.context().newCDPSession(page);
  const { windowId } = await devtools.send("Browser.getWindowForTarget");
  const bounds = { width: 840, height: 600 };
  await devtools.send("Browser.setWindowBounds", { windowId, bounds });

  const plus = { modifiers: 2, windowsVirtualKeyCode: 187, nativeVirtualKeyCode: 187 };
  for (const factor of [1.1, 1.25, 1.5]) {
    await devtools.send("Input.dispatchKeyEvent", { type: "rawKeyDown", ...plus });
    await devtools.send("Input.dispatchKeyEvent", { type: "keyUp", ...plus });
    await page.waitForFunction((now) => korvel.zoomFactor() === now, factor);
  }

  /** The roles of the controls of which a screen reader could not say what they are for. */
  async function nameless() {
    const { nodes } = await devtools.send("Accessibility.getFullAXTree");
    return nodes.flatMap(({ ignored, role, name }) =>
      !ignored && CONTROLS.test(role?.value) && !name?.value ? [role?.value] : [],
    );
  }
  return { page, nameless };
}

test("on every screen all controls have names, and at a large zoom none scrolls sideways", async () => {
  const { page, nameless } = await openSmallWindow();
  const screens = {
    Übersicht: "Diesen Computer einrichten",
    "Ihre Daten": "Diese App speichert keine Daten.",
    Notizen: "customers.md",
    Versionen: "GitHub verbinden",
    "Im Internet": "Railway verbinden",
  };
  const faults = [];
  for (const [name, words] of Object.entries(screens)) {
    await page.getByRole("tab", { name }).click();
    await page.locator("main").getByText(words).first().waitFor();
    const sideways = await page.evaluate(() =>
      [...document.querySelectorAll("html, main, main > *")].some(
        ({ scrollWidth, clientWidth }) => scrollWidth > clientWidth,
      ),
    );
    if (sideways) faults.push(`${name} scrolls sideways`);
    for (const role of await nameless()) faults.push(`${name} has a ${role} without a name`);
  }
  expect(faults).toEqual([]);
});

/*
 * Works through the settings in a real window, mostly by keyboard, and checks that each choice
 * takes effect at once. The first test then restarts Korvel with the same home to see that the
 * choices were saved, while the second deletes a file of instructions and has it restored from the
 * settings.
 */
import { mkdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { startKorvel } from "./korvel";
import { temporaryFolder } from "./temporary-folder";
import { until } from "./until";

async function startWithProject() {
  const home = temporaryFolder();
  const userData = join(home, ".config", "Korvel");
  mkdirSync(userData, { recursive: true });
  // The project's folder is the home itself, which is why the second test finds .korvel directly
  // in it.
  const bakery = { id: "1", name: "Bakery", localPath: home, githubRepo: null };
  writeFileSync(join(userData, "projects.json"), JSON.stringify([bakery]));
  const korvel = startKorvel({ home });
  return { home, korvel, page: await korvel.window() };
}

test("settings hold at once and after a restart, in whatever language they are read", async () => {
  const { home, korvel, page } = await startWithProject();
  await page.getByRole("button", { name: "Settings" }).press("Enter");
  await page.getByRole("radio", { name: "Light" }).press("Space");
  // The arrow moves on from Light to the next radio button and so selects the dark theme.
  await page.keyboard.press("ArrowRight");
  await page.locator("[data-theme=dark]").waitFor();
  const language = page.getByRole("dialog").getByRole("combobox");
  await language.focus();
  // A letter typed on the focused list picks the language. The dialog's new title shows that it
  // changed without a restart.
  await page.keyboard.type("D");
  await page.getByRole("dialog", { name: "Einstellungen" }).waitFor();
  await page.getByRole("tab", { name: "Erscheinungsbild" }).press("ArrowDown");
  await page.getByText("Diese Kopie aktualisiert sich nicht selbst.").waitFor();
  // Asking for a switch that is not disabled passes over any that this copy cannot use.
  await page.getByRole("switch", { checked: true, disabled: false }).press("Space");
  await page.getByRole("switch", { checked: false, disabled: false }).waitFor();
  await page.keyboard.press("Escape");
  // The dialog has to be gone before the kill, so the restart begins from a settled window.
  await page.getByRole("dialog").waitFor({ state: "detached" });

  korvel.process.kill();
  await korvel.ended;
  const next = await startKorvel({ home }).window();
  await next.getByRole("button", { name: "Einstellungen" }).press("Enter");
  expect(
    await next
      .getByRole("radio", { checked: true })
      .evaluate((radio) => radio.closest("label")?.textContent),
  ).toBe("Dunkel");
  await next.getByRole("tab", { name: "Ihr Computer" }).press("Enter");
  await next.getByRole("switch", { checked: false, disabled: false }).waitFor();
});

test("what is missing of the assistant's instructions comes back", async () => {
  const { home, page } = await startWithProject();
  const readme = join(home, ".korvel", "README.md");
  // Korvel writes the file some time after its window opens, so the reading is repeated until it
  // succeeds.
  const before = await until(() => readFileSync(readme, "utf8"));
  rmSync(readme);
  await page.getByRole("button", { name: "Settings" }).click();
  await page.getByRole("tab", { name: "Your computer" }).click();
  await page.getByRole("button", { name: "Refresh your assistant's instructions" }).click();
  await page.getByText("added a folder of instructions for your assistant").waitFor();
  expect(readFileSync(readme, "utf8")).toBe(before);
});

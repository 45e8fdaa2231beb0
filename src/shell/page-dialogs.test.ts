/*
 * Drives the dialogs in a page by clicks and keys, and checks what the shell's promise gives for
 * them. The promise is taken before the page is touched and awaited after, since it settles
 * through what happens there.
 */
import { existsSync, mkdirSync, symlinkSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { openPage, startShell } from "../../test/desktop";
import { programsOnPath } from "../../test/programs-on-path";
import { temporaryFolder } from "../../test/temporary-folder";
import { until } from "../../test/until";

const words = { title: "Which folder?", choose: "Open", cancel: "Cancel", newFolder: "New folder" };

/**
 * Both choosers of the desktop end with 127, a shell's code for a command it did not find, which
 * leaves the dialog in the page.
 */
function startWithoutChooser() {
  return startShell({ env: programsOnPath({ zenity: "exit 127", kdialog: "exit 127" }) });
}

test("a new folder is made in a list of folders, and chosen", async () => {
  const shell = startWithoutChooser();
  const { home } = shell.app.folders;
  // Numbers sort by value, so 9 comes before 10. The hidden folder and the file `letter` stay out
  // of the list, while a link to a folder is in it.
  for (const name of ["photos 10", "photos 9", ".hidden"]) mkdirSync(join(home, name));
  writeFileSync(join(home, "letter"), "");
  symlinkSync(temporaryFolder(), join(home, "elsewhere"));
  const { page, window } = await openPage(shell, "<button autofocus>Page</button>");
  const chosen = shell.dialogs.chooseFolder(window, words);

  const rows = page.getByRole("option");
  const open = page.getByRole("button", { name: "Open" });
  await rows.first().waitFor();
  expect(await rows.allTextContents()).toEqual(["elsewhere", "photos 9", "photos 10", "window"]);
  expect(await open.isDisabled()).toBe(true);

  await rows.getByText("photos 9").dblclick();
  // `photos 9` is empty, so the old rows going away shows that its list has come.
  await rows.first().waitFor({ state: "detached" });
  await page.getByRole("button", { name: "New folder" }).click();
  const field = page.getByRole("textbox");
  for (const name of ["", "..", "../beside"]) {
    await field.fill(name);
    await field.press("Enter");
    await page.locator("input[aria-invalid]").waitFor();
    // The mark is taken off by hand, or the wait for the next name would end at once on the
    // previous refusal.
    await field.evaluate((input) => input.removeAttribute("aria-invalid"));
  }
  await field.fill("Ana's shop");
  await field.press("Enter");
  await page.getByRole("option", { name: "Ana's shop", selected: true }).waitFor();
  await open.click();

  const made = join(home, "photos 9", "Ana's shop");
  expect(await chosen).toBe(made);
  expect(existsSync(made)).toBe(true);
  // From `photos 9`, `../beside` would have landed in the home folder.
  expect(existsSync(join(home, "beside"))).toBe(false);
  expect(await page.evaluate(() => document.activeElement?.textContent)).toBe("Page");
});

test("a second folder chooser takes the first one's place", async () => {
  const shell = startWithoutChooser();
  const { page, window } = await openPage(shell, "");
  const dialog = page.getByRole("dialog");
  const first = shell.dialogs.chooseFolder(window, words);
  await dialog.waitFor();
  const second = shell.dialogs.chooseFolder(window, { ...words, title: "And which now?" });
  expect(await first).toBeNull();
  await page.getByRole("dialog", { name: "And which now?" }).press("Escape");
  expect(await second).toBeNull();
  expect(await dialog.count()).toBe(0);
});

test("a dialog that is left gives nothing, also when its window goes", async () => {
  const shell = startWithoutChooser();
  const { page, window } = await openPage(shell, "");
  const dialog = page.getByRole("dialog");
  // `cancel` is a place in `buttons`: Escape gives 2 for "No", as a click on "Later" gives 1.
  const question = { message: "Go on?", detail: "", buttons: ["Yes", "Later", "No"], cancel: 2 };

  const first = shell.dialogs.ask(question);
  await dialog.getByRole("button", { name: "Later" }).click();
  expect(await first).toBe(1);
  const second = shell.dialogs.ask(question);
  await dialog.press("Escape");
  expect(await second).toBe(2);

  const chosen = shell.dialogs.chooseFolder(window, words);
  // The page must go while the chooser is open, not before it is drawn.
  await dialog.waitFor();
  await page.close();
  expect(await chosen).toBeNull();
});

test("what the system prefers is known as soon as it changes", async () => {
  const shell = startShell();
  const { page } = await openPage(shell, "");
  // Going back to light shows that a second change is heard too.
  for (const colorScheme of ["dark", "light"] as const) {
    await page.emulateMedia({ colorScheme });
    await until(() => expect(shell.system.appearance()).toBe(colorScheme));
  }
});

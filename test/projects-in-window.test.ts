import { mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { t } from "../shared/texts/lookup";
import { startKorvel } from "./korvel";
import { programsOnPath } from "./programs-on-path";
import { BOTH_SET_UP } from "./railway/places";
import { temporaryFolder } from "./temporary-folder";
import { until } from "./until";

/** By keyboard alone, with the list that Korvel draws on a desktop without a folder chooser. */
async function addFromDocuments(page: Page, name: string) {
  const dialog = page.getByRole("dialog", { name: "Add a project" });
  await dialog.getByRole("button", { name: /^Choose/ }).press("Enter");
  const list = page.getByRole("listbox");
  await list.getByRole("option", { name: "Documents" }).waitFor();
  await page.keyboard.type("doc");
  await page.keyboard.press("ArrowRight");
  await list.getByRole("option", { name }).waitFor();
  await page.keyboard.type(name);
  await page.keyboard.press("Enter");
  await dialog.getByText(`Documents/${name}`).waitFor();
  await dialog.getByRole("button", { name: "Add", exact: true }).press("Enter");
}

test("projects are added, switched and removed, each folder once, and are so after a restart", async () => {
  const home = temporaryFolder();
  const folders = ["Bakery", "Choir"].map((name) => join(home, "Documents", name));
  for (const folder of folders) mkdirSync(folder, { recursive: true });
  const env = programsOnPath({ zenity: "exit 127", kdialog: "exit 127" });
  const korvel = startKorvel({ home, env });
  const page = await korvel.window();
  const projects = page.getByRole("combobox").first();

  await page.getByRole("button", { name: "Start something new" }).press("Enter");
  await addFromDocuments(page, "Bakery");
  await page.getByRole("heading", { name: "Bakery" }).waitFor();

  await page.getByRole("button", { name: "Add project" }).press("Enter");
  await addFromDocuments(page, "Bakery");
  const [folder = ""] = folders;
  expect(await page.getByRole("alert").textContent()).toBe(
    t("main.store.folderInUse", { folder, name: "Bakery" }),
  );
  await addFromDocuments(page, "Choir");
  await page.getByRole("heading", { name: "Choir" }).waitFor();

  // Whoever looks for a failure in the log must not have to read past what is none.
  expect(korvel.log()).toBe("");

  await projects.selectOption("Bakery");
  await page.keyboard.press("Control+k");
  await page.keyboard.type("remove");
  await page.keyboard.press("Enter");
  await page.getByRole("button", { name: "Remove from Korvel" }).press("Enter");
  await page.getByRole("heading", { name: "Choir" }).waitFor();

  korvel.process.kill();
  await korvel.ended;
  const next = await startKorvel({ home, env }).window();
  await next.getByRole("heading", { name: "Choir" }).waitFor();
  expect(await next.getByRole("combobox").first().locator("option").allTextContents()).toEqual([
    "Choir",
  ]);
});

test("a project that ended Korvel while it was opened waits to be opened by its owner", async () => {
  const home = temporaryFolder();
  const userData = join(home, ".config", "Korvel");
  mkdirSync(userData, { recursive: true });
  const projects = ["Bakery", "Choir"].map((name) => {
    mkdirSync(join(home, name));
    return { id: name, name, localPath: join(home, name) };
  });
  writeFileSync(join(userData, "projects.json"), JSON.stringify(projects));
  const opening = () => JSON.parse(readFileSync(join(userData, "opening-projects.json"), "utf8"));

  const first = startKorvel({ home });
  await until(() => expect(opening()).toEqual(["Bakery"]));
  first.process.kill("SIGKILL");
  await first.ended;

  const second = startKorvel({ home });
  const page = await second.window();
  const dialog = page.getByRole("dialog", { name: "“Bakery” was left closed" });
  await dialog.getByRole("button", { name: "Not now" }).click();
  await page.getByRole("heading", { name: "Choir" }).waitFor();
  second.process.kill();
  await second.ended;

  const third = startKorvel({ home });
  const again = await third.window();
  await again.getByRole("button", { name: "Open it again" }).click();
  await again.getByRole("heading", { name: "Bakery" }).waitFor();
  await until(() => expect(opening()).toEqual([]));
});

test("a project is led to the folder that was moved, and keeps its Dev and Live", async () => {
  const home = temporaryFolder();
  const userData = join(home, ".config", "Korvel");
  const moved = join(home, "Moved");
  for (const folder of [userData, moved]) mkdirSync(folder, { recursive: true });
  const project = { id: "1", name: "Bakery", localPath: join(home, "Bakery"), ...BOTH_SET_UP };
  const list = join(userData, "projects.json");
  writeFileSync(list, JSON.stringify([project]));

  const env = programsOnPath({ zenity: `echo '${moved}'` });
  const page = await startKorvel({ home, env }).window();
  await page.getByRole("alert").getByText("Korvel can't find this project's folder").waitFor();
  await page.getByRole("button", { name: "Choose folder…" }).click();
  await page.getByText("Nothing built yet").waitFor();
  await until(() => readFileSync(join(moved, ".korvel", "README.md")));
  expect(JSON.parse(readFileSync(list, "utf8"))).toMatchObject([{ ...project, localPath: moved }]);
});

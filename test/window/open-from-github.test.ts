/*
 * Follows one owner through the dialog that copies an app from GitHub, from a refusal to the
 * opened app. The fake core refuses "blog" at once and leaves "shop" pending until the test calls
 * finish, so the dialog can be examined while a copy runs. The projects array is shared with the
 * projects:list answer, which is how the new app becomes known to the page.
 */
import { expect, test } from "vitest";
import { until } from "../until";
import { noteQuestions, windowPage } from "./page";

const open = windowPage("test/window/app.page.tsx");

const bakery = { id: "1", name: "Bakery", localPath: "/home/ana/apps/bakery" };
const shop = { id: "2", name: "shop", localPath: "/home/ana/apps/shop" };
const repo = (name: string) => ({
  owner: "ana",
  name,
  fullName: `ana/${name}`,
  isPrivate: true,
  defaultBranch: "main",
});
const TAKEN = "There is already a folder with that name there.";

test("a refused copy can be mended, a running one can't be left, and the new app opens on Home", async () => {
  let finish: (project: object) => void = () => {};
  const projects = [bakery];
  const { core, asked } = noteQuestions({
    "language:get": () => ({ choice: "en", language: "en", system: "en", platform: "linux" }),
    "vault:status": () => [{ provider: "github", connected: true }],
    "projects:list": () => projects,
    "header-size:get": () => ({ small: false }),
    "github:repos": () => [repo("blog"), repo("shop")],
    "team:openFromGitHub": ({ name }: { name: string }) => {
      if (name === "blog") throw new Error(TAKEN);
      return new Promise((resolve) => {
        finish = resolve;
      });
    },
  });
  const page = await open({ core });
  // Starting on Versions gives the last check its meaning, as Home has to be selected by the
  // opening itself.
  await page.getByRole("tab", { name: "Versions" }).click();
  await page.keyboard.press("Control+k");
  await page.keyboard.type("github");
  await page.keyboard.press("Enter");
  const dialog = page.getByRole("dialog", { name: "Open an app from GitHub" });
  const press = (name: string) => dialog.getByRole("button", { name }).click();

  await press("blog");
  // The target lies beside the app already there: /home/ana/apps/bakery gives the parent
  // /home/ana/apps.
  await dialog.getByText("/home/ana/apps/blog").waitFor();
  await press("Open");
  await dialog.getByRole("alert").getByText(TAKEN).waitFor();
  await press("shop");
  expect(await dialog.getByRole("alert").count()).toBe(0);
  // The filter now hides every app, yet "shop" stays chosen and Open still copies it.
  await page.getByRole("textbox", { name: "Find an app" }).fill("nothing like it");
  await dialog.getByText("No app matches “nothing like it”.").waitFor();
  await press("Open");

  await dialog.getByRole("button", { name: "Copying it from GitHub…", disabled: true }).waitFor();
  await page.keyboard.press("Escape");
  await page.keyboard.press("Escape");
  expect(await dialog.isVisible()).toBe(true);
  // finish does nothing until the second request has replaced it, so the test waits for that
  // request before calling it.
  await until(() => expect(asked("team:openFromGitHub")).toHaveLength(2));
  projects.push(shop);
  finish(shop);
  await page.getByRole("heading", { name: "shop" }).waitFor();
  await page.getByRole("tab", { name: "Home", selected: true }).waitFor();
  expect(await dialog.count()).toBe(0);
  expect(asked("team:openFromGitHub")).toEqual(
    ["blog", "shop"].map((name) => ({ owner: "ana", name, parent: "/home/ana/apps" })),
  );
});

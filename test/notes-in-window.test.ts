import { mkdirSync, readFileSync, renameSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { startKorvel } from "./korvel";
import { programsOnPath } from "./programs-on-path";
import { temporaryFolder } from "./temporary-folder";
import { until } from "./until";

test("a note that the assistant names opens by a press, and follows its file", async () => {
  const home = temporaryFolder();
  const localPath = join(home, "bakery");
  const note = join(localPath, "docs", "opening hours.md");
  mkdirSync(join(localPath, "docs"), { recursive: true });
  writeFileSync(note, "# From eight\n\nAs [they](https://a.test/hours) do.\n");
  mkdirSync(join(home, ".config", "Korvel"), { recursive: true });
  const projects = [{ id: "1", name: "Bakery", localPath }];
  writeFileSync(join(home, ".config", "Korvel", "projects.json"), JSON.stringify(projects));
  const opened = join(home, "opened");
  const path = programsOnPath({ "xdg-open": `echo "$@" >> ${opened}` });
  const page = await startKorvel({ home, env: { SHELL: "/bin/bash", ...path } }).window();

  await page.getByRole("button", { name: "New session", exact: true }).click();
  await page.getByRole("textbox", { name: "Session 1" }).focus();
  await page.keyboard.type("clear; echo 'korvel-note:docs/opening''%20hours.md'\r");
  const printed = page.locator(".xterm-rows").getByText("korvel-note:docs/opening%20hours.md");
  await printed.hover({ force: true });
  await page.locator(".xterm-cursor-pointer").waitFor();
  await printed.click({ force: true });
  await page.getByRole("heading", { name: "From eight" }).waitFor();

  const link = page.getByRole("link", { name: "they" });
  await link.click();
  await link.click({ button: "middle" });
  await link.click({ modifiers: ["Control"] });
  const address = "https://a.test/hours\n";
  await until(() => expect(readFileSync(opened, "utf8")).toBe(address.repeat(3)));
  expect(page.context().pages()).toEqual([page]);

  writeFileSync(note, "# From nine\n");
  await page.getByRole("heading", { name: "From nine" }).waitFor();
  renameSync(note, join(localPath, "docs", "hours.md"));
  await page.getByText("This note is not there any more.").waitFor();
  await page.getByRole("button", { name: "docs/hours.md" }).waitFor();
});

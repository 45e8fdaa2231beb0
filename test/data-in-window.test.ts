import { accessSync, constants, mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { DatabaseSync } from "@photostructure/sqlite";
import type { Page } from "playwright-core";
import { expect, onTestFinished, test } from "vitest";
import { startKorvel } from "./korvel";
import { writePatternApp } from "./pattern-app";
import { temporaryFolder } from "./temporary-folder";
import { until } from "./until";

const ENDLESS =
  "with recursive n(i) as (select 1 union all select i + 1 from n) select max(i) from n";

async function openBakery() {
  const home = temporaryFolder();
  const bakery = { id: "bakery", name: "Bakery", localPath: join(home, "Bakery") };
  writePatternApp(bakery.localPath);
  const file = join(bakery.localPath, "app.db");
  const database = new DatabaseSync(file);
  database.exec(`create table cakes (id integer primary key, name text, price real);
    insert into cakes values (1, 'apple pie', 4.5), (2, 'plum cake', null), (3, '=1+1', -2)`);
  database.close();
  mkdirSync(join(home, ".config", "Korvel"), { recursive: true });
  writeFileSync(join(home, ".config", "Korvel", "projects.json"), JSON.stringify([bakery]));

  const page = await startKorvel({ home, env: { SHELL: "/bin/bash" } }).window();
  await page.getByRole("heading", { name: "Bakery" }).waitFor();
  const command = join(bakery.localPath, ".korvel", "bin", "korvel");
  await until(() => accessSync(command, constants.X_OK));
  return { page, file };
}

async function typeInTerminal(page: Page, commands: string) {
  await page.getByRole("button", { name: "New session", exact: true }).click();
  await page.getByRole("textbox", { name: "Session 1" }).focus();
  await page.keyboard.type(`korvel() { .korvel/bin/korvel "$@"; }; clear; ${commands}\r`);
}

test("owner and assistant look at the same rows, change them and take them home", async () => {
  const { page, file } = await openBakery();
  await page.getByRole("tab", { name: "Your data" }).click();
  await page.getByText("Pick one to see what is inside it.").waitFor();
  await typeInTerminal(page, "korvel table cakes; korvel filter name contains p");
  await page.getByText("2 rows match").waitFor();

  await page.getByRole("gridcell", { name: "plum cake" }).click();
  await page.getByRole("button", { name: "Edit name" }).click();
  await page.getByRole("textbox", { name: "New value for name" }).fill("cherry cake");
  // Of any other box Chromium writes down what stands in it.
  const boxes = page.locator("textarea");
  const kept = await boxes.evaluateAll((all) =>
    all.filter((box) => !(box instanceof HTMLTextAreaElement && box.form?.autocomplete === "off")),
  );
  expect({ kept, boxes: await boxes.count() }).toEqual({ kept: [], boxes: 2 });
  await page.getByRole("button", { name: "Save", exact: true }).click();
  // The changed row no longer passes the filter, and stays on show.
  await page.getByText("1 row matches").waitFor();
  await page.getByRole("definition").getByText("cherry cake").waitFor();
  const database = new DatabaseSync(file);
  const rows = database.prepare("select name from cakes where id = 2").all();
  database.close();
  expect(rows).toEqual([{ name: "cherry cake" }]);

  await page.getByRole("button", { name: "Clear filters" }).click();
  await page.getByRole("gridcell", { name: "=1+1" }).waitFor();
  const [saved] = await Promise.all([
    page.waitForEvent("download"),
    page.getByRole("button", { name: "Download CSV" }).click(),
  ]);
  expect(saved.suggestedFilename()).toBe("cakes.csv");
  expect(readFileSync(await saved.path(), "utf8").split("\r\n")).toEqual([
    "id,name,price",
    "1,apple pie,4.5",
    "2,cherry cake,",
    "3,'=1+1,-2",
    "",
  ]);
});

test("what the app writes while the owner types is not replaced unseen", async () => {
  const { page, file } = await openBakery();
  await page.getByRole("tab", { name: "Your data" }).click();
  await page.getByRole("button", { name: "cakes" }).click();
  await page.getByRole("gridcell", { name: "4.5" }).click();
  await page.getByRole("button", { name: "Edit price" }).click();
  const price = page.getByRole("textbox", { name: "New value for price" });
  const save = page.getByRole("button", { name: "Save", exact: true });
  await price.fill("4,5");
  await save.click();
  await page.getByText("That does not fit in “price”, which takes values such as 2.5.").waitFor();
  await price.fill("5");

  const app = new DatabaseSync(file);
  onTestFinished(() => app.close());
  app.exec("update cakes set price = 6 where id = 1");
  const kept = () => app.prepare("select price from cakes where id = 1").get();
  await save.click();
  await page.getByText("it was changed or removed").waitFor();
  expect([kept(), await price.inputValue()]).toEqual([{ price: 6 }, "5"]);

  const refresh = page.getByRole("button", { name: "Refresh" });
  await refresh.click();
  await page.getByRole("gridcell", { name: "6", exact: true }).waitFor();
  await save.click();
  await price.waitFor({ state: "detached" });
  expect(kept()).toEqual({ price: 5 });

  app.exec("alter table cakes rename column price to cost");
  await refresh.click();
  await page.getByRole("button", { name: "Edit cost" }).waitFor();
});

test("the window and its terminals go on while a statement runs without an end", async () => {
  const { page } = await openBakery();
  const terminal = page.locator(".xterm-rows");
  const says = (words: string) => terminal.getByText(words).last().waitFor();
  await typeInTerminal(page, "korvel tables");
  await says("cakes");

  await page.keyboard.type(`korvel sql "${ENDLESS}"; korvel run &\r`);
  await says("that is in the box in Your data");
  await page.keyboard.type("echo ans''wered\r");
  await says("answered");
  // What the owner types into the box of Your data.
  const heard = await page.evaluate(async () => {
    const order: string[] = [];
    korvel.on("data:console-changed", (state) => {
      order.push(`heard ${(state as { sql: string }).sql}`);
    });
    const typed = ["s", "se", "sel"].map(async (sql) => {
      await korvel.invoke("data:console-set", { projectId: "bakery", sql });
      order.push(`answered ${sql}`);
    });
    await Promise.all(typed);
    return order;
  });
  for (const sql of ["s", "se", "sel"]) {
    expect(heard).toContain(`heard ${sql}`);
    expect(heard.indexOf(`answered ${sql}`)).toBeGreaterThan(heard.indexOf(`heard ${sql}`));
  }
  expect(await terminal.innerText()).not.toContain("that did not run");
  await says("that did not run: it took longer than 15 seconds");
});

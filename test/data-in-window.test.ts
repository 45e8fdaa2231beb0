import { mkdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { DatabaseSync } from "@photostructure/sqlite";
import { expect, test } from "vitest";
import { startKorvel } from "./korvel";
import { writePatternApp } from "./pattern-app";
import { temporaryFolder } from "./temporary-folder";

const ENDLESS =
  "with recursive n(i) as (select 1 union all select i + 1 from n) select max(i) from n";

async function openBakery() {
  const home = temporaryFolder();
  const bakery = { id: "bakery", name: "Bakery", localPath: join(home, "Bakery") };
  writePatternApp(bakery.localPath);
  const database = new DatabaseSync(join(bakery.localPath, "app.db"));
  database.exec("create table cakes (name text); insert into cakes values ('apple pie')");
  database.close();
  mkdirSync(join(home, ".config", "Korvel"), { recursive: true });
  writeFileSync(join(home, ".config", "Korvel", "projects.json"), JSON.stringify([bakery]));

  const page = await startKorvel({ home, env: { SHELL: "/bin/bash" } }).window();
  await page.getByRole("heading", { name: "Bakery" }).waitFor();
  return page;
}

test("the window and its terminals go on while a statement runs without an end", async () => {
  const page = await openBakery();
  const terminal = page.locator(".xterm-rows");
  const says = (words: string) => terminal.getByText(words).last().waitFor();
  await page.getByRole("button", { name: "New session", exact: true }).click();
  await page.getByRole("textbox", { name: "Session 1" }).focus();
  await page.keyboard.type('korvel() { .korvel/bin/korvel "$@"; }; clear; korvel tables\r');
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

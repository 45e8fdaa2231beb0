/*
 * Plays out one story in which the command line tool and the window save versions of the same
 * project. A small server shows the text of `bread.txt`, so the file on disk, the page in the pane
 * and the list of versions can be compared after each step. The steps build on one another, and
 * their order decides the list that is expected at the end.
 */
import { execFile } from "node:child_process";
import { mkdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { promisify } from "node:util";
import { expect, test } from "vitest";
import { freePort } from "./free-port";
import { startKorvel } from "./korvel";
import { temporaryFolder } from "./temporary-folder";
import { until } from "./until";
import { write } from "./versions";

/** Reads the page from its file each time, and tells no browser of a change. */
const SERVER = `
const address = "http://localhost:" + process.env.PORT;
require("node:http")
  .createServer((_, answer) => answer.end(require("node:fs").readFileSync("bread.txt")))
  .listen(process.env.PORT, () => console.log(address));
`;

test("assistant and owner work on one line of versions, and the app follows them back", async () => {
  const home = temporaryFolder();
  const localPath = join(home, "bakery");
  const list = join(home, ".config", "Korvel", "projects.json");
  mkdirSync(join(list, ".."), { recursive: true });
  const port = await freePort();
  writeFileSync(list, JSON.stringify([{ id: "1", name: "Bakery", localPath, port }]));
  write(localPath, {
    "server.js": SERVER,
    "package.json": '{"scripts":{"dev":"node server.js"}}',
    "bread.txt": "Rye bread",
  });

  const page = await startKorvel({ home, env: { SHELL: "/bin/bash" } }).window();
  const button = (name: string) => page.getByRole("button", { name, exact: true });
  const run = promisify(execFile);
  const korvel = async (...args: string[]) =>
    (await run(join(localPath, ".korvel/bin/korvel"), args)).stdout.trimEnd();
  // The pane loads in its own time, so it is read again until the bread appears.
  const inThePane = (bread: string) =>
    until(async () => expect(await korvel("read")).toContain(bread));

  await button("Start my app").click();
  await inThePane("Rye bread");
  await page.getByRole("tab", { name: "Versions" }).click();
  expect(await korvel("save", "Bake rye bread")).toMatch(/^kept as \w{7} on main$/);
  await button("Bake rye bread").waitFor();

  write(localPath, { "bread.txt": "White bread" });
  await page.getByText("1 file changed since the last version").waitFor();
  await button("Save them as a version").click();
  await page.getByLabel("Title").fill("Bake white bread");
  await page.keyboard.press("Enter");
  await button("Bake white bread").waitFor();
  // The server tells no browser of the change, so the pane has to be reloaded by hand here.
  await korvel("reload");
  await inThePane("White bread");

  // Two versions exist by now, and the first such button leads to the older one, as the next title
  // shows.
  await button("Go back to this").first().click();
  await button("Go back").click();
  await button("Go back to “Bake rye bread”").waitFor();
  // No reload is asked for this time: going back must refresh the pane by itself.
  await inThePane("Rye bread");
  // Cuts the seven-character id from the start of a line and a last word after a comma from its
  // end, as both differ from run to run. The heading keeps its comma, because more than one word
  // follows it. Going back adds a third version and removes none.
  expect((await korvel("versions")).replace(/^\w{7} |, \S+$/gm, "").split("\n")).toEqual([
    "on main, newest first:",
    "Go back to “Bake rye bread” — the owner",
    "Bake white bread — the owner",
    "Bake rye bread — the assistant",
  ]);
});

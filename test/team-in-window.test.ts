/*
 * Lets two complete copies of the program work on one app through a GitHub server that the test
 * starts, from a first sync over a conflict to a merged pull request. `startOwner` gives each
 * owner a home, a clone and a connected window, and returns helpers for the page, the files and
 * the command that Korvel puts into the project. The steps depend on their order, because each
 * builds on the commits that the earlier ones left on the shared `main`.
 */
import { execFile } from "node:child_process";
import { mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { promisify } from "node:util";
import { expect, test } from "vitest";
import { git } from "./git-repository";
import { startGithub } from "./github/github";
import { startKorvel } from "./korvel";
import { startSecretService } from "./secret-service";
import { temporaryFolder } from "./temporary-folder";
import { until } from "./until";
import { filesIn, write } from "./versions";

type Github = Awaited<ReturnType<typeof startGithub>>;

/** Somebody's computer, on which the app "shop" is open and GitHub connected. */
async function startOwner(github: Github, login: string) {
  const token = `ghp_${login}sOwnTokenOfFortyCharacters00000000`;
  // The server has to know the token before the window hands it over.
  github.state.accounts.push({ login, tokens: [token], repos: [] });
  const home = temporaryFolder();
  const folder = join(home, "shop");
  // Cloning from the disk needs no login. The next line then points `origin` at the server's
  // address, as a copy from GitHub would have it.
  git(home, "clone", "--quiet", github.git.placeOf("ana/shop"), folder);
  git(folder, "remote", "set-url", "origin", `${github.address}/ana/shop.git`);
  const userData = join(home, ".config", "Korvel");
  mkdirSync(userData, { recursive: true });
  const project = { id: "1", name: "Shop", localPath: folder };
  writeFileSync(join(userData, "projects.json"), JSON.stringify([project]));

  const { env } = await startSecretService();
  // The entry for tests spreads this over the built-in settings one level deep, so `github` is
  // replaced as a whole and needs all its fields.
  const build = JSON.stringify({ github: { ...github.settings, clientId: "" } });
  const korvel = startKorvel({
    home,
    env: { ...env, SHELL: "/bin/bash", KORVEL_TEST_BUILD: build },
  });
  const page = await korvel.window();
  const button = (name: string | RegExp) => page.getByRole("button", { name, exact: true });
  await page.getByRole("tab", { name: "Versions" }).click();
  await button("Connect GitHub").click();
  await page.getByRole("dialog").getByRole("textbox").fill(token);
  await page.keyboard.press("Enter");
  // The name alone would also match a disabled button; once it is enabled, connecting is over.
  await button(/^Sync/).and(page.locator(":enabled")).waitFor();

  const run = promisify(execFile);
  return {
    page,
    folder,
    button,
    read: (name: string) => readFileSync(join(folder, name), "utf8"),
    // A command that exits with an error rejects and so fails the test. The line end is cut off
    // for exact comparisons.
    korvel: async (...args: string[]) =>
      (await run(join(folder, ".korvel/bin/korvel"), args)).stdout.trimEnd(),
  };
}

test("two owners and an assistant work on one app from two windows", async () => {
  const github = await startGithub({ accounts: [] });
  github.git.create("ana/shop", { "price.txt": "1\n" });
  const [ana, ben] = await Promise.all([startOwner(github, "ana"), startOwner(github, "ben")]);

  write(ana.folder, { "price.txt": "2\n" });
  await ana.button(/^Sync/).click();
  // How it ended is told also to whoever looked at something else meanwhile.
  await ana.page.getByRole("tab", { name: "Notes" }).click();
  const shared = github.git.placeOf("ana/shop");
  await until(() => expect(git(shared, "show", "main:price.txt").trim()).toBe("2"));
  await ana.page.getByRole("tab", { name: "Versions" }).click();
  await ana.page.getByText(/^Synced: \d versions? sent to GitHub\.$/).waitFor();

  // Both change the same line.
  write(ben.folder, { "price.txt": "3\n" });
  // Ben still starts from 1: Ana made it 2 and he made it 3, so git cannot decide about the line.
  await ben.button(/^Sync/).click();
  await ben.page.getByText("Merge conflict in 1 file").waitFor();
  await ben.page.getByText("~ price.txt").waitFor();
  expect(await ben.korvel("team-status")).toContain("Merge conflict in: price.txt.");
  write(ben.folder, { "price.txt": "2 to 3\n" });
  expect(await ben.korvel("merge-done")).toBe(
    "The merge is finished and saved as your version, and Sync carried on.",
  );
  await ben.page.getByText("main is what the whole team shares").waitFor();

  // Ana's next piece of work goes through a pull request.
  await ana.button(/^Branch: main$/).click();
  await ana.button("New branch…").click();
  await ana.page.getByLabel("Branch name").fill("opening-hours");
  await ana.page.keyboard.press("Enter");
  await ana.button("Branch: opening-hours").waitFor();
  // Ana has not pressed Sync since Ben's merge, so his line must have been fetched by the time her
  // branch is ready.
  expect(ana.read("price.txt")).toBe("2 to 3\n");
  write(ana.folder, { "hours.txt": "9 to 5\n" });
  await ana.button("Create pull request").click();
  await ana.korvel("pr-draft", "Show the opening hours", "On the first page.");
  await ana.page.getByText("Your assistant wrote this from your versions").waitFor();
  // The button that opened the dialog has the same name, hence the search within the dialog.
  await ana.page.getByRole("dialog").getByRole("button", { name: "Create pull request" }).click();
  await ana.button("Merge").waitFor();
  await ana.button("Merge").click();
  await ana.page.getByText(/^Merged into main/).waitFor();
  await ana.button("Branch: main").waitFor();

  // What Korvel itself had saved on main goes there too.
  for (const owner of [ana, ben]) await owner.korvel("sync");
  // The owners sync in turn, so what Ana sends is there when Ben fetches. At the same time, he
  // could miss it.
  expect(filesIn(ben.folder)).toEqual(filesIn(ana.folder));
  expect(ben.read("hours.txt")).toBe("9 to 5\n");
});

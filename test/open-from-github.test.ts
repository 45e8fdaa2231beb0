import { mkdirSync, readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { startGithub } from "./github/github";
import { TOKEN } from "./github/team";
import { startKorvel } from "./korvel";
import { programsOnPath } from "./programs-on-path";
import { startSecretService } from "./secret-service";
import { temporaryFolder } from "./temporary-folder";

test("a new owner connects GitHub and opens an app from there, and no file shows the token", async () => {
  const github = await startGithub({ approvals: [{ access_token: TOKEN }] });
  github.git.create("ana/blog", { "index.html": "<h1>Blog</h1>" });
  github.git.create("ana/corner-bakery", { "index.html": "<h1>Bakery</h1>" });
  const { env } = await startSecretService();
  const home = temporaryFolder();
  mkdirSync(join(home, "Documents", "apps"), { recursive: true });
  const korvel = startKorvel({
    home,
    env: {
      ...env,
      ...programsOnPath({ zenity: "exit 127", kdialog: "exit 127" }),
      KORVEL_TEST_BUILD: JSON.stringify({ github: github.settings }),
    },
  });
  const page = await korvel.window();
  const button = (name: string) => page.getByRole("button", { name, exact: true });

  await button("Open from GitHub…").click();
  await button("Connect GitHub").press("Enter");
  await button("Sign in with GitHub").click();
  const dialog = page.getByRole("dialog", { name: "Open an app from GitHub" });
  await dialog.getByRole("button", { name: "blog" }).waitFor();
  await page.keyboard.type("bakery");
  await dialog.getByRole("button", { name: "blog" }).waitFor({ state: "detached" });
  await dialog.getByRole("button", { name: "corner-bakery" }).press("Enter");
  await button("Choose folder…").press("Enter");
  const folders = page.getByRole("listbox");
  await folders.getByRole("option", { name: "Documents" }).waitFor();
  await page.keyboard.type("doc");
  await page.keyboard.press("ArrowRight");
  await folders.getByRole("option", { name: "apps" }).waitFor();
  await page.keyboard.type("apps");
  await page.keyboard.press("Enter");
  await dialog.getByText("Documents/apps/corner-bakery").waitFor();
  await button("Open").press("Enter");

  await page.getByRole("heading", { name: "corner-bakery" }).waitFor();
  await dialog.waitFor({ state: "detached" });
  await page.getByRole("tab", { name: "Home", selected: true }).waitFor();
  const folder = join(home, "Documents", "apps", "corner-bakery");
  expect(readFileSync(join(folder, "index.html"), "utf8")).toBe("<h1>Bakery</h1>");

  korvel.process.kill();
  await korvel.ended;
  const credentials = Buffer.from(`x-access-token:${TOKEN}`).toString("base64");
  const files = readdirSync(home, { recursive: true, withFileTypes: true }).filter((file) =>
    file.isFile(),
  );
  const texts = files.map((file) => readFileSync(join(file.parentPath, file.name)));
  for (const secret of [TOKEN, credentials]) {
    expect([korvel.log(), ...texts].filter((text) => text.includes(secret))).toEqual([]);
  }
});

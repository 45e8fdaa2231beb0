/*
 * Runs Korvel in a home folder of its own and checks what its saved files hold across restarts, a
 * closed keyring, spoiled content and a change of language. Most of the tests store a GitHub token
 * through the real vault before Korvel starts, then restart the secret service with or without its
 * password. The desktop's env has to go to both the vault and Korvel, since it names the bus on
 * which the keyring is found.
 */
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { root } from "../scripts/prepare.mjs";
import { createVault } from "../src/main/credentials/vault";
import { createSafeStorage } from "../src/shell/safe-storage";
import { startKorvel } from "./korvel";
import { descendantsOf, isAlive } from "./processes";
import { startSecretService } from "./secret-service";
import { temporaryFolder } from "./temporary-folder";
import { until } from "./until";
import { projectWith } from "./versions";

const welcome = { name: "Start something new" };
const TOKEN = "gh-secret-token";

type Desktop = Awaited<ReturnType<typeof startSecretService>>;

/**
 * Only the folder is made. The two files do not exist until a test or Korvel writes them.
 */
function newOwner() {
  const home = temporaryFolder();
  const userData = join(home, ".config", "Korvel");
  mkdirSync(userData, { recursive: true });
  const vaultFile = join(userData, "credentials.bin");
  return { home, userData, vaultFile, projectsFile: join(userData, "projects.json") };
}

async function ownerWithGitHub({ env }: Desktop) {
  const owner = newOwner();
  // The token is encrypted in the test's own process, so the user data folder and the bus must be
  // those that Korvel will use, or it could not read the token back.
  const safeStorage = createSafeStorage({
    environment: { ...process.env, ...env },
    userData: owner.userData,
    keyProgram: join(root, "dist", "core", "safe-storage-key.js"),
  });
  await createVault({ filePath: owner.vaultFile, safeStorage }).set("github", TOKEN);
  return owner;
}

function connections(page: Page) {
  // The function runs inside the page, where "korvel" is a global; it can use nothing from the
  // test's scope.
  return page.evaluate(() => korvel.invoke("vault:status", { projectId: null }));
}

test("a connection outlives restarts until it is ended, and no file shows its token", async () => {
  const desktop = await startSecretService();
  const { home, userData } = await ownerWithGitHub(desktop);
  // The secret service starts anew before Korvel does, so the key has to come from what the
  // keyring saved, not from its memory.
  await desktop.logInAgain({ withPassword: true });

  const first = startKorvel({ home, env: desktop.env });
  const page = await first.window();
  await page.getByRole("button", welcome).waitFor();
  expect(await connections(page)).toEqual([{ provider: "github", connected: true }]);
  await page.evaluate(() =>
    korvel.invoke("vault:disconnect", { provider: "github", projectId: null }),
  );
  // The restart shows that the disconnection was saved and not just held in the window.
  first.process.kill();
  await first.ended;
  expect(first.log()).not.toContain(TOKEN);
  for (const file of readdirSync(userData, { recursive: true, withFileTypes: true })) {
    if (!file.isFile()) continue;
    // The search is through the raw bytes, so binary files count too. The token must not be
    // readable even in what is left after disconnecting.
    expect(readFileSync(join(file.parentPath, file.name)).includes(TOKEN)).toBe(false);
  }

  const next = await startKorvel({ home, env: desktop.env }).window();
  await next.getByRole("button", welcome).waitFor();
  expect(await connections(next)).toEqual([{ provider: "github", connected: false }]);
});

test("a keyring that stays closed costs no connection, and can be asked again", async () => {
  const desktop = await startSecretService();
  const { home, vaultFile } = await ownerWithGitHub(desktop);
  // The bytes are compared at the end, so neither the failed opening nor the second try may
  // rewrite the file.
  const before = readFileSync(vaultFile);
  await desktop.logInAgain({ withPassword: false });

  const page = await startKorvel({ home, env: desktop.env }).window();
  await page.getByRole("button", { name: "Settings" }).click();
  await page.getByRole("tab", { name: "Connections" }).click();
  await page.getByText("the keychain that protects them did not open").waitFor();

  // The keyring opens while Korvel is running, so "Try again" has to ask it anew without a
  // restart.
  await desktop.logInAgain({ withPassword: true });
  await page.getByRole("button", { name: "Try again" }).click();
  await page.getByRole("button", { name: "Disconnect" }).waitFor();
  expect(readFileSync(vaultFile)).toEqual(before);
});

test("where the keyring stays closed, Versions does not ask to connect GitHub anew", async () => {
  const desktop = await startSecretService();
  const { home, projectsFile } = await ownerWithGitHub(desktop);
  // The project is written before the start, so that there is an app whose Versions can be opened.
  const project = { id: "1", name: "Shop", localPath: projectWith({ "page.html": "Bread" }) };
  writeFileSync(projectsFile, JSON.stringify([project]));
  await desktop.logInAgain({ withPassword: false });

  const page = await startKorvel({ home, env: desktop.env }).window();
  await page.getByRole("tab", { name: "Versions" }).click();
  await page.getByText("the keychain that protects them did not open").waitFor();

  await desktop.logInAgain({ withPassword: true });
  await page.getByRole("button", { name: "Try again" }).click();
  // This text comes only after the keyring is open. It is about the app, not about connecting
  // GitHub, so the stored connection was found.
  await page.getByText("This app isn't on GitHub yet").waitFor();
});

test("Korvel starts and quits while the desktop still waits for its owner's password", async () => {
  // With a display the desktop can put up its question for the password. Nobody answers it here,
  // so Korvel's request for the key stays open.
  const desktop = await startSecretService({ display: process.env.DISPLAY });
  const { home, vaultFile } = await ownerWithGitHub(desktop);
  const before = readFileSync(vaultFile);
  await desktop.logInAgain({ withPassword: false });

  const korvel = startKorvel({ home, env: desktop.env });
  await (await korvel.window()).getByText("Loading…").waitFor();
  // The list must be taken before the kill: once Korvel has gone, its children can no longer be
  // found through it.
  const started = descendantsOf(korvel.process);
  korvel.process.kill();
  // Code 0 without a signal means that Korvel quit in its own way and was not simply ended by the
  // kill.
  expect(await korvel.ended).toEqual([0, null]);
  await until(() => expect(started.filter(isAlive)).toEqual([]));
  expect(readFileSync(vaultFile)).toEqual(before);
});

test("spoiled connections and a spoiled project list are each cleared on their own", async () => {
  const { env } = await startSecretService();
  const { home, vaultFile, projectsFile } = newOwner();
  // Plain text is neither a vault nor JSON, so both files fail to open and Korvel asks about each
  // in turn.
  writeFileSync(vaultFile, "spoiled");
  writeFileSync(projectsFile, "spoiled");
  const page = await startKorvel({ home, env }).window();
  const press = (name: string) => page.getByRole("button", { name }).click();
  const panel = (name: string) => page.getByRole("dialog", { name }).waitFor();

  await panel("Korvel can't open your saved connections");
  await press("Carry on without them for now");
  await panel("Korvel can't open your project list");
  // Carrying on must leave the file as it was, so the owner can still decide otherwise later.
  expect(readFileSync(vaultFile, "utf8")).toBe("spoiled");

  // Carrying on holds only for now: after the reload the question about the connections is there
  // again.
  await page.reload();
  await press("Clear saved connections");
  await panel("Korvel can't open your project list");
  // Clearing the connections deletes their file alone; the project list waits for its own answer.
  expect([existsSync(vaultFile), existsSync(projectsFile)]).toEqual([false, true]);

  await press("Clear project list");
  await page.getByRole("button", welcome).waitFor();
  expect(existsSync(projectsFile)).toBe(false);
});

test("Korvel speaks its owner's language, in the menu too, and finds their projects again", async () => {
  const { home } = newOwner();
  // The first choice is a regional French, which has to lead to "fr" and not to the English after
  // it.
  const env = { LANGUAGE: "fr_CA:en" };
  const first = startKorvel({ home, env });
  const page = await first.window();
  const seeMenu = async (label: string) => {
    await page.locator("h1").click({ button: "right" });
    await page.locator('[role="menu"]').getByText(label).waitFor();
    // The menu is closed again so that the next right click opens a new one in the language of
    // that moment.
    await page.keyboard.press("Escape");
  };
  await page.locator('html[lang="fr"]').waitFor();
  await seeMenu("Modifier");
  await page.evaluate(() => korvel.invoke("language:set", { choice: "de" }));
  await page.locator('html[lang="de"]').waitFor();
  await seeMenu("Bearbeiten");

  const localPath = join(home, "bakery");
  mkdirSync(localPath);
  const add = (name: string) =>
    page.evaluate((project) => korvel.invoke("projects:create", project), { name, localPath });
  await add("Bäckerei");
  // Both names use the same folder. The second is refused, and the error names the project that
  // already has it.
  await expect(add("Noch eine")).rejects.toThrow("Bäckerei");
  first.process.kill();
  await first.ended;

  const next = await startKorvel({ home, env }).window();
  await next.getByRole("heading", { name: "Bäckerei" }).waitFor();
  // The environment still asks for French, so a German tab shows that the chosen language was
  // kept.
  await next.getByRole("tab", { name: "Übersicht" }).waitFor();
});

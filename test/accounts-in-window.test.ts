import { mkdirSync, readdirSync, readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { startGithub } from "./github/github";
import { startKorvel } from "./korvel";
import { startRailway } from "./railway/railway";
import { startSecretService } from "./secret-service";
import { temporaryFolder } from "./temporary-folder";

const TOKEN = "ghp_anasOwnTokenOfFortyCharacters0000000";
const KEY = "7b0e6a52-of-ana";

async function startWithAccounts() {
  const github = await startGithub();
  const railway = await startRailway();
  const home = temporaryFolder();
  const userData = join(home, ".config", "Korvel");
  mkdirSync(userData, { recursive: true });
  const bakery = { id: "1", name: "Bakery", localPath: home, githubRepo: null };
  writeFileSync(join(userData, "projects.json"), JSON.stringify([bakery]));

  const { env } = await startSecretService();
  const build = { github: github.settings, railwayApi: railway.api };
  const korvel = startKorvel({ home, env: { ...env, KORVEL_TEST_BUILD: JSON.stringify(build) } });
  const page = await korvel.window();
  return { github, korvel, page, userData };
}

async function openConnections(page: Page) {
  await page.getByRole("button", { name: "Settings" }).click();
  await page.getByRole("tab", { name: "Connections" }).click();
}

async function everythingInMemory(page: Page): Promise<string> {
  const session = await page.context().newCDPSession(page);
  const pieces: string[] = [];
  session.on("HeapProfiler.addHeapSnapshotChunk", ({ chunk }) => pieces.push(chunk));
  await session.send("HeapProfiler.takeHeapSnapshot");
  return pieces.join("");
}

test("accounts are connected in the window, and their keys are in the vault alone", async () => {
  const { github, korvel, page, userData } = await startWithAccounts();
  const wizard = page.getByRole("dialog", { name: "Connect an account" });
  await openConnections(page);
  await page.getByRole("button", { name: "Connect" }).first().press("Enter");
  await wizard.locator("button:focus", { hasText: "Sign in with GitHub" }).press("Enter");
  await wizard.getByText("WDJB-MJHT").waitFor();
  github.state.approvals = [{ error: "access_denied" }];
  await wizard.getByText("GitHub sign-in was cancelled. Nothing was connected.").waitFor();

  github.state.approvals = [{ access_token: TOKEN }];
  await wizard.getByRole("button", { name: "Sign in with GitHub" }).press("Enter");
  await wizard.waitFor({ state: "detached" });

  await openConnections(page);
  await page.getByRole("button", { name: "Sign in to GitHub again" }).waitFor();
  await page.getByRole("button", { name: "Connect", exact: true }).click();
  const field = wizard.getByLabel("Paste it here");
  await field.fill(`${KEY}x`);
  await field.press("Enter");
  await wizard.getByRole("alert").getByText("Railway said: Not Authorized").waitFor();
  await field.fill(` ${KEY} `);
  await field.press("Enter");
  await wizard.waitFor({ state: "detached" });

  await openConnections(page);
  await page.getByRole("button", { name: "Sign in to Railway again" }).waitFor();
  const files = readdirSync(userData, { recursive: true, withFileTypes: true })
    .filter((file) => file.isFile())
    .map((file) => readFileSync(join(file.parentPath, file.name), "latin1"));
  const everywhere = [korvel.log(), await everythingInMemory(page), ...files].join("\n");
  expect([TOKEN, KEY].filter((secret) => everywhere.includes(secret))).toEqual([]);

  await page.getByRole("button", { name: "Disconnect" }).first().press("Enter");
  const connect = page.getByRole("button", { name: "Connect", exact: true });
  await connect.and(page.locator(":focus")).press("Enter");
  await wizard.waitFor();
});

test("an approval that comes late leaves another wizard open", async () => {
  const { github, page } = await startWithAccounts();
  const wizard = page.getByRole("dialog", { name: "Connect an account" });
  await openConnections(page);
  await page.getByRole("button", { name: "Connect" }).first().click();
  await wizard.getByRole("button", { name: "Sign in with GitHub" }).click();
  await wizard.getByText("WDJB-MJHT").waitFor();
  await page.keyboard.press("Escape");

  await openConnections(page);
  await page.getByRole("button", { name: "Connect" }).last().click();
  github.state.approvals = [{ access_token: TOKEN }];
  await wizard.getByRole("button", { name: "Close" }).waitFor();
  await page.waitForFunction(async () => {
    const [account] = Object(await korvel.invoke("vault:status", { projectId: null }));
    return account.connected;
  });
  await wizard.getByText("Step 2 of 2").waitFor();
  await page.keyboard.press("Escape");
  await openConnections(page);
  await page.getByRole("button", { name: "Sign in to GitHub again" }).waitFor();
});

import { mkdirSync, readdirSync, readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { startKorvel } from "./korvel";
import { writePatternApp } from "./pattern-app";
import { programsOnPath } from "./programs-on-path";
import { startRailway } from "./railway/railway";
import { startRailwayTool } from "./railway/railway-tool";
import { startSecretService } from "./secret-service";
import { temporaryFolder } from "./temporary-folder";

test("a new owner goes from a key to an app that runs on Dev and then on Live", async () => {
  const railway = await startRailway();
  const tool = await startRailwayTool(railway.state);
  const [npm] = programsOnPath({ npm: "exit 0" }).PATH.split(":");
  const home = temporaryFolder();
  writeFileSync(join(home, ".bash_profile"), `export PATH='${npm}:${tool.path}'\n`);
  const userData = join(home, ".config", "Korvel");
  const localPath = join(home, "bakery");
  for (const folder of [userData, localPath]) mkdirSync(folder, { recursive: true });
  writePatternApp(localPath);
  const projects = join(userData, "projects.json");
  writeFileSync(projects, JSON.stringify([{ id: "1", name: "Bakery", localPath }]));

  const { env } = await startSecretService();
  const build = JSON.stringify({ railwayApi: railway.api });
  const page = await startKorvel({
    home,
    env: { ...env, SHELL: "/bin/bash", KORVEL_TEST_BUILD: build },
  }).window();
  const button = (name: string) => page.getByRole("button", { name, exact: true });
  await page.getByRole("tab", { name: "On the internet" }).click();
  await button("Connect Railway").click();
  await page.getByLabel("Paste it here").fill("7b0e6a52-of-ana");
  await page.keyboard.press("Enter");

  await button("Set up Dev and Live").click();
  await page.getByText("Plan: 2 to add, 0 to change, 0 to destroy.").waitFor();
  await page.getByText("Step 7 of 15").waitFor();
  expect(railway.state.projects).toMatchObject([{ name: "Bakery", services: [] }]);
  await button("Continue — set it up").click();
  await page.getByText("Dev's address is https://web-p1-dev.up.railway.app").waitFor();
  expect(JSON.parse(readFileSync(projects, "utf8"))).toMatchObject([
    { railwayProject: { projectId: "p1" }, live: { serviceId: "p1-web" } },
  ]);

  railway.state.next.statuses = ["SUCCESS"];
  await button("Send to Dev").click();
  await page.getByRole("cell", { name: "This computer → Dev" }).waitFor();
  await button("Send Dev's version to Live").click();
  await page.getByRole("cell", { name: "Dev → Live" }).waitFor();
  await page.getByText("Live already has what Dev has.").waitFor({ state: "attached" });
  const [live, dev] = railway.state.deployments.map(({ folder }) => readdirSync(folder).sort());
  expect(live).toContain("package.json");
  expect(live).toEqual(dev);
});

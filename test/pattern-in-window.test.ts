import { execFile } from "node:child_process";
import { existsSync, mkdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { promisify } from "node:util";
import { expect, test } from "vitest";
import { setLanguage, t } from "../shared/texts/lookup";
import { git } from "./git-repository";
import { startKorvel } from "./korvel";
import { writePatternApp } from "./pattern-app";
import { temporaryFolder } from "./temporary-folder";
import { until } from "./until";

test("a data file in the app's history is told at once, to the owner and to the assistant", async () => {
  const home = temporaryFolder();
  const localPath = join(home, "shop");
  const config = join(home, ".config", "Korvel");
  mkdirSync(config, { recursive: true });
  const list = [{ id: "1", name: "Shop", localPath }];
  writeFileSync(join(config, "projects.json"), JSON.stringify(list));
  writePatternApp(localPath);
  writeFileSync(join(localPath, "shop.db"), "");

  setLanguage("ja");
  const page = await startKorvel({ home, env: { LANGUAGE: "ja", SHELL: "/bin/bash" } }).window();
  const told = (words: string) => page.getByText(words).first().waitFor();
  await told(t("home.checklist.pattern.done"));
  git(localPath, "add", "shop.db");
  const row = t("main.pattern.noDbFile.fail");
  await told(row);
  await told(t("screens-more.pattern.first"));

  const command = join(localPath, ".korvel", "bin", "korvel");
  await until(() => expect(existsSync(command)).toBe(true));
  const { stdout } = await promisify(execFile)(command, ["pattern"], { cwd: localPath });
  expect(stdout).toContain(`✗ no-database-file-saved — ${row}\n    Fix: Stop tracking every *.db`);

  git(localPath, "rm", "--quiet", "--cached", "shop.db");
  await told(t("home.checklist.pattern.done"));
});

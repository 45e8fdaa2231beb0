import { existsSync, mkdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { freePort } from "./free-port";
import { startKorvel } from "./korvel";
import { temporaryFolder } from "./temporary-folder";
import { until } from "./until";

const SERVER = `
const address = "http://localhost:" + process.env.PORT;
const server = require("node:http").createServer(({ url }, answer) => {
  if (url === "/end") process.kill(process.pid, "SIGKILL");
  answer.end("Fresh bread");
});
server.listen(process.env.PORT, () => console.log(address));
`;

test("Home tells how a real app fares, from its first file to its end", async () => {
  const home = temporaryFolder();
  const localPath = join(home, "bakery");
  const list = join(home, ".config", "Korvel", "projects.json");
  mkdirSync(localPath);
  mkdirSync(join(list, ".."), { recursive: true });
  const port = await freePort();
  writeFileSync(list, JSON.stringify([{ id: "1", name: "Bakery", localPath, port }]));

  // Korvel runs git in the project's folder, and must not take the folder's own for it.
  const trace = join(home, "own-git-ran");
  mkdirSync(join(localPath, "bin"));
  writeFileSync(join(localPath, "bin", "git"), `#!/bin/sh\n: > '${trace}'\n`, { mode: 0o755 });
  const env = { SHELL: "/bin/bash", PATH: `./bin:${process.env.PATH}` };

  const page = await startKorvel({ home, env }).window();
  const button = (name: string) => page.getByRole("button", { name, exact: true });
  const told = (words: string) => page.getByText(words).first().waitFor();
  const runs = () => page.getByText("Running on this computer", { exact: true }).waitFor();
  const visit = async (path = "") => (await fetch(`http://localhost:${port}/${path}`)).text();

  await told("Nothing built yet");
  writeFileSync(join(localPath, "server.js"), SERVER);
  writeFileSync(join(localPath, "package.json"), '{"scripts":{"dev":"node server.js"}}');
  await button("Start my app").click();
  await runs();
  expect(await visit()).toBe("Fresh bread");

  await expect(visit("end")).rejects.toThrow();
  await told("It crashed. Your assistant can find out what went wrong");
  await button("Start my app").click();
  await runs();
  expect(await visit()).toBe("Fresh bread");

  await button("Stop").click();
  await told("Stopped");
  await until(() => expect(visit()).rejects.toThrow());
  expect(existsSync(trace)).toBe(false);
});

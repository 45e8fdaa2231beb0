import { copyFileSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { expect, onTestFinished, test } from "vitest";
import { freePort } from "./free-port";
import { startKorvel } from "./korvel";
import { ANSWERS, packNode, serveNodeSite } from "./node-site";
import { computerWithoutNode } from "./programs-on-path";
import { temporaryFolder } from "./temporary-folder";
import { until } from "./until";

const SERVER = `
const server = require("node:http").createServer((_, answer) => answer.end(require("greeting")));
server.listen(process.env.PORT, () => console.log("http://localhost:" + process.env.PORT));
`;

test("a computer without Node.js gets one that runs the app, also after a killed try", async () => {
  const home = temporaryFolder();
  const site = await serveNodeSite(packNode(temporaryFolder()));
  onTestFinished(site.stop);
  const port = await writeProject(home);
  const env = { ...computerWithoutNode(home), KORVEL_TEST_INTERNET: site.address };
  // Many owners' start-up files replace the path that Korvel hands over.
  copyFileSync(join(home, ".bash_profile"), join(home, ".bashrc"));

  site.answer = (response, archive) => response.write(archive.subarray(0, archive.length / 2));
  const first = startKorvel({ home, env });
  let page = await first.window();
  const button = (name: string) => page.getByRole("button", { name, exact: true });
  await button("Set this up for me").click();
  await page.getByText("Korvel is fetching it from nodejs.org").waitFor();
  // Until then it would count as what ended Korvel, and stay closed at the next start.
  const opening = join(first.userData, "opening-projects.json");
  await until(() => expect(readFileSync(opening, "utf8")).toBe("[]"));
  first.process.kill("SIGKILL");
  await first.ended;

  site.answer = ANSWERS.whole;
  const second = startKorvel({ home, env });
  page = await second.window();
  await button("Set this up for me").click();
  await button("Install what this app needs").click();
  await page.getByText("This computer has what your app needs.").waitFor();
  expect(readdirSync(join(second.userData, "node"))).toEqual(["24.20.0"]);
  await button("Start my app").click();
  await page.getByText("Running on this computer", { exact: true }).waitFor();
  expect(await (await fetch(`http://localhost:${port}`)).text()).toBe("Fresh bread");
});

/** An app with a package that it has to install first. Gives the port that it answers at. */
async function writeProject(home: string): Promise<number> {
  const files = {
    "greeting/package.json": '{"name":"greeting","version":"1.0.0"}',
    "greeting/index.js": 'module.exports = "Fresh bread";',
    "bakery/package.json": JSON.stringify({
      scripts: { dev: "node server.js" },
      dependencies: { greeting: "file:../greeting" },
    }),
    "bakery/.npmrc": "offline=true\naudit=false\n",
    "bakery/server.js": SERVER,
  };
  const port = await freePort();
  const list = [{ id: "1", name: "Bakery", localPath: join(home, "bakery"), port }];
  const all = { ...files, ".config/Korvel/projects.json": JSON.stringify(list) };
  for (const [name, text] of Object.entries(all)) {
    mkdirSync(dirname(join(home, name)), { recursive: true });
    writeFileSync(join(home, name), text);
  }
  return port;
}

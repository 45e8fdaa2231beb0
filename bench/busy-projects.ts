import { mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { delimiter, join } from "node:path";
import { freePort } from "../test/free-port";
import { git } from "../test/git-repository";

/** Prints as an assistant does, changes files, and looks at the app where Korvel shows it. */
const ASSISTANT = `#!/usr/bin/env node
const { execFile } = require("node:child_process");
const { writeFileSync } = require("node:fs");
process.stdin.setRawMode(true).resume();
const done = "\\x1b[32m●\\x1b[0m The page at docs/menu.md is changed, and http://localhost:1 is tried.\\r\\n";
let turn = 0;
setInterval(() => {
  turn++;
  process.stdout.write("\\x1b[1A\\x1b[2K" + done.repeat(40) + "✳ Thinking… " + turn + "\\r\\n");
  if (turn % 40 === 0) writeFileSync("menu.md", done.repeat(turn % 100));
}, 50);
(function look() {
  execFile(".korvel/bin/korvel", ["screenshot", "menu"], () => setTimeout(look, 1000));
})();
`;

/** Builds itself anew at each start, and prints as much as a busy one does in minutes. Its page asks for something all the time. */
const SERVER = `
const { mkdirSync, rmSync, writeFileSync } = require("node:fs");
writeFileSync("app.pid", String(process.pid));
rmSync("built", { recursive: true, force: true });
for (const part of ["pages", "parts", "styles"]) mkdirSync("built/" + part, { recursive: true });
for (let line = 1; line <= 3000; line++) console.log("built part " + line + " of the orders' page");

const page = \`<!doctype html><title>Orders</title><h1>0</h1><script>
  setInterval(async () => {
    document.querySelector("h1").textContent = await (await fetch("/orders")).text();
    console.log("The orders are read.");
  }, 200);
</script>\`;
let orders = 0;
require("node:http").createServer(({ url }, answer) => {
  console.log("asked for " + url);
  answer.setHeader("content-type", "text/html");
  answer.end(url === "/" ? page : String(orders++));
}).listen(process.env.PORT, () => console.log("http://localhost:" + process.env.PORT));
`;

/** Gives the environment in which Korvel finds these projects, and the assistant. */
export async function writeBusyProjects(folder: string, names: string[]) {
  const projects = await Promise.all(
    names.map(async (name) => {
      return { id: name, name, localPath: join(folder, name), port: await freePort() };
    }),
  );
  for (const { localPath } of projects) {
    mkdirSync(localPath);
    writeFileSync(join(localPath, "server.js"), SERVER);
    writeFileSync(join(localPath, "package.json"), '{"scripts":{"dev":"node server.js"}}');
    git(localPath, "init", "--quiet");
  }
  mkdirSync(join(folder, "Korvel"));
  writeFileSync(join(folder, "Korvel", "projects.json"), JSON.stringify(projects));

  const programs = join(folder, "programs");
  mkdirSync(programs);
  writeFileSync(join(programs, "claude"), ASSISTANT, { mode: 0o755 });
  const home = { HOME: folder, XDG_CONFIG_HOME: folder, LANGUAGE: "en", SHELL: "/bin/bash" };
  return { ...process.env, ...home, PATH: `${programs}${delimiter}${process.env.PATH}` };
}

/** Ends the running app of a project as a fault in it would. */
export function crashApp(folder: string, name: string): void {
  process.kill(Number(readFileSync(join(folder, name, "app.pid"), "utf8")), "SIGKILL");
}

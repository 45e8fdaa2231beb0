/*
 * Types, scrolls and drops files in the window's terminals and checks what arrives on the screen,
 * on the disk and at network ports. `openProjects` is the common start: a fresh home with two
 * projects, a small program named `claude`, and a window that shows the first project. Since every
 * test calls it, none depends on what another left behind. Some commands have `''` inside a word:
 * the shell drops the quotes, so the echoed command differs from its output and a wait for `END`
 * cannot end too early.
 */
import { chmodSync, mkdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { isPortInUse } from "../src/main/ports/is-port-in-use";
import { git } from "./git-repository";
import { startKorvel } from "./korvel";
import { temporaryFolder } from "./temporary-folder";
import { until } from "./until";

/** Says its name, shows its input as the real one does, keeps every key that it gets, and ends on "/exit". */
const CLAUDE = `#!/usr/bin/env node
process.stdin.setRawMode(true).setEncoding("utf8");
let keys = "";
const edge = "─".repeat(30);
const draw = () =>
  process.stdout.write(
    "\\x1b[2J\\x1b[HWelcome to Claude Code!\\r\\n" + edge + "\\r\\n❯ " + keys + "\\r\\n" + edge + "\\x1b[3;3H",
  );
draw();
process.stdin.on("data", (typed) => {
  keys += typed;
  draw();
  require("node:fs").writeFileSync(process.env.HOME + "/keys", keys);
  if (keys.endsWith("/exit")) process.exit();
});
`;

async function openProjects() {
  const home = temporaryFolder();
  const projects = ["Bakery", "Choir"].map((name) => ({
    id: name,
    name,
    localPath: join(home, name),
  }));
  for (const { localPath } of projects) mkdirSync(localPath);
  mkdirSync(join(home, ".config", "Korvel"), { recursive: true });
  writeFileSync(join(home, ".config", "Korvel", "projects.json"), JSON.stringify(projects));
  mkdirSync(join(home, "bin"));
  writeFileSync(join(home, "bin", "claude"), CLAUDE);
  // The shell passes over a file on `PATH` that may not be executed.
  chmodSync(join(home, "bin", "claude"), 0o755);

  // The folder comes first, so this `claude` wins over one that is installed. The rest of the path
  // is still needed to find `node`.
  const env = { SHELL: "/bin/bash", PATH: `${join(home, "bin")}:${process.env.PATH}` };
  const korvel = startKorvel({ home, env });
  const page = await korvel.window();
  await page.getByRole("heading", { name: "Bakery" }).waitFor();
  return { home, page, korvel };
}

test("a request from another screen reaches the assistant, and never the shell behind it", async () => {
  const { home, page } = await openProjects();
  const ask = page.getByRole("button", { name: "Ask your assistant", exact: true });
  expect(await ask.isDisabled()).toBe(true);
  await page.getByRole("button", { name: "Start with Claude" }).click();
  await page.getByText("Welcome to Claude Code!").waitFor();
  await ask.click();
  await page.getByText("Asked.").waitFor();
  const keys = () => readFileSync(join(home, "keys"), "utf8");
  // One line without control characters, then a single Enter: the request is sent once and not in
  // pieces. Until the file exists, reading it throws and `until` tries again.
  await until(() => expect(keys()).toMatch(/^\P{Cc}+\r$/u));

  await page.getByRole("textbox", { name: "Session 1" }).focus();
  // The program ends at the last letter, without Enter, and leaves the shell in the terminal. The
  // button must then be disabled, or a request would be run as a command.
  await page.keyboard.type("/exit");
  await until(async () => expect(await ask.isDisabled()).toBe(true));
});

test("what is unsaved becomes a version when the owner asks an assistant", async () => {
  const { home, page } = await openProjects();
  const bakery = join(home, "Bakery");
  // Reading throws until Korvel has begun to set up the project, so the owner's file is written
  // after that.
  await until(() => readFileSync(join(bakery, ".gitignore")));
  writeFileSync(join(bakery, "bread.txt"), "rye");
  await page.getByRole("button", { name: "Start with Claude" }).click();
  await until(() => {
    // The log begins with the newest commit, and `^` ties the match to it.
    expect(git(bakery, "log", "--format=%s")).toMatch(/^Unsaved work before what you asked at/);
  });
  expect(git(bakery, "show", "HEAD:bread.txt")).toBe("rye");
  // Korvel may still be writing its own files.
  expect(git(bakery, "status", "--porcelain", "bread.txt")).toBe("");
});

test("a terminal is found as it was left, after 5 MB have arrived whole in another project", async () => {
  const { home, page } = await openProjects();
  const newSession = page.getByRole("button", { name: "New session", exact: true });
  const terminal = page.locator(".xterm-rows");
  await newSession.click();
  await page.getByRole("textbox", { name: "Session 1" }).focus();
  await page.keyboard.type("seq 500\r");
  await terminal.getByText("500", { exact: true }).waitFor();
  await page.keyboard.press("Shift+PageUp");
  // Only the rows in view are in the page, so the last number disappears once the terminal has
  // scrolled up.
  await terminal.getByText("500", { exact: true }).waitFor({ state: "detached" });
  const left = await terminal.innerText();

  await page.getByRole("combobox").first().selectOption("Choir");
  await newSession.click();
  await page.getByRole("textbox", { name: "Session 1" }).focus();
  // About 59 bytes a line, which makes some 5.3 million in all.
  const output = Array.from(
    { length: 90_000 },
    // The end of a drawn line: nothing of such output may be left out.
    (_, at) => `${at} the quick brown fox jumps over the lazy dog again\x1b[K\n`,
  ).join("");
  writeFileSync(join(home, "output"), output);
  await page.evaluate(() => {
    let text = "";
    // Listening starts before the command is typed and collects all that reaches the page, also
    // lines that the terminal no longer keeps. `printed` is a function because the text still
    // grows after this call.
    korvel.on("pty:data", (data) => {
      text += (data as { chunk: string }).chunk;
    });
    Object.assign(globalThis, { printed: () => text });
  });
  await page.keyboard.type("cat ~/output; echo EN''D\r");
  await terminal.getByText("END", { exact: true }).waitFor();
  const printed = await page.evaluate("printed()");
  // The terminal device turns each `\n` into `\r\n`, which is undone here. The prompt and the
  // echoed command may surround the output.
  expect(String(printed).replaceAll("\r\n", "\n").includes(output)).toBe(true);

  await page.getByRole("combobox").first().selectOption("Bakery");
  expect(await terminal.innerText()).toBe(left);
});

test("a flood of lines leaves the last thousands of them, one after the other", async () => {
  const { page } = await openProjects();
  const terminal = page.locator(".xterm-rows");
  await page.getByRole("button", { name: "New session", exact: true }).click();
  await page.getByRole("textbox", { name: "Session 1" }).focus();
  await page.keyboard.type("seq 2000000; echo EN''D\r");
  await terminal.getByText("END", { exact: true }).waitFor();

  await page.locator(".xterm-screen").hover();
  await page.mouse.wheel(0, -400);
  await page.locator(".xterm .scrollbar.vertical").click({ position: { x: 4, y: 1 } });
  await until(async () => {
    const rows = (await terminal.locator("> div").allInnerTexts()).map(Number);
    const [first = Number.NaN] = rows;
    // The last number is 2,000,000, so a first row below 1,995,100 means that more than 4,900
    // lines were kept. Without any row, `first` is NaN and this fails too.
    expect(first).toBeLessThan(1_995_100);
    // Each row must be one more than the row before, so a lost, doubled or empty line fails.
    expect(rows).toEqual(rows.map((_, at) => first + at));
  });
});

test("keys answer and other screens open while a program prints without end", async () => {
  const { page } = await openProjects();
  // Two sessions are open later, and only the rows of the one in view may match.
  const terminal = page.locator(".xterm-rows").locator("visible=true");
  await page.getByRole("button", { name: "New session", exact: true }).click();
  await page.getByRole("textbox", { name: "Session 1" }).focus();
  await page.keyboard.type("yes\r");
  await terminal.getByText("y", { exact: true }).first().waitFor();

  await page.getByRole("button", { name: "+ New session" }).click();
  // Keys typed before the new terminal has the focus would go elsewhere. It is enough that the
  // field is attached, since xterm keeps it out of sight.
  await page.locator(':focus[aria-label="Session 2"]').waitFor({ state: "attached" });
  await page.keyboard.type("echo ans''wered\r");
  await terminal.getByText("answered").waitFor();
  await page.getByRole("tab", { name: "Versions" }).click();
  await page.getByRole("tab", { name: "Versions", selected: true }).waitFor();

  await page.getByRole("button", { name: "Session 1", exact: true }).click();
  await page.keyboard.press("Control+C");
  // The terminal's echo of the key, found in the midst of the flood, shows that it got through.
  await terminal.getByText("^C").waitFor();
});

test("what runs outlives the window's page, and the key that closes the window", async () => {
  const { page, korvel } = await openProjects();
  const terminal = page.locator(".xterm-rows");
  await page.getByRole("button", { name: "New session", exact: true }).click();
  await page.getByRole("textbox", { name: "Session 1" }).focus();
  await page.keyboard.type("echo still h''ere\r");
  await terminal.getByText("still here").waitFor();

  await page.reload();
  await terminal.getByText("still here").waitFor();
  const browser = await page.context().newCDPSession(page);
  // In the browser's protocol, modifier 2 is Control, and 87 is the key code of W.
  const controlW = { modifiers: 2, windowsVirtualKeyCode: 87, nativeVirtualKeyCode: 87 };
  const pressControlW = () =>
    browser.send("Input.dispatchKeyEvent", { type: "rawKeyDown", ...controlW });
  await page.getByRole("heading", { name: "Bakery" }).click();
  await pressControlW();
  // That this button can still be clicked shows that the first Ctrl+W closed nothing while a
  // session was open. With the session gone, the same key ends the window.
  await page.getByRole("button", { name: "Close Session 1" }).click();
  // The window is gone before it has answered.
  pressControlW().catch(() => {});
  expect(await korvel.ended).toEqual([0, null]);
});

/** Ends at nothing that it can ignore, and is started by another program. */
const STUBBORN_SERVER = `
for (const signal of ["SIGHUP", "SIGTERM"]) process.on(signal, () => {});
const server = require("node:net").createServer().listen(0, "127.0.0.1", () =>
  require("node:fs").writeFileSync(process.argv[2], String(server.address().port)));
`;

test("a server's port is free once its tab is closed, or Korvel", async () => {
  const { home, page, korvel } = await openProjects();
  writeFileSync(join(home, "server.cjs"), STUBBORN_SERVER);
  const startServer = async (session: string) => {
    await page.getByRole("button", { name: "New session", exact: true }).click();
    await page.getByRole("textbox", { name: session }).focus();
    // The `true` at the end keeps `sh` waiting as the parent. With a single command, some shells
    // would replace themselves by it, and the server would not be a grandchild.
    await page.keyboard.type(`sh -c 'node ~/server.cjs ~/port; true'\r`);
    const port = await until(() => {
      const told = Number(readFileSync(join(home, "port"), "utf8"));
      // The file is there a moment before what it tells.
      expect(told).toBeGreaterThan(0);
      return told;
    });
    // Otherwise the wait for the second server would read the port of the first.
    rmSync(join(home, "port"));
    expect(await isPortInUse(port)).toBe(true);
    return port;
  };

  const first = await startServer("Session 1");
  await page.getByRole("button", { name: "Close Session 1" }).click();
  await until(async () => expect(await isPortInUse(first)).toBe(false));

  const second = await startServer("Session 1");
  korvel.process.kill();
  await korvel.ended;
  // Checked once and without `until`: the port has to be free by the time Korvel itself has ended.
  expect(await isPortInUse(second)).toBe(false);
});

test("a file that is dropped on a terminal is typed by its path", async () => {
  const { home, page } = await openProjects();
  // The space and the apostrophe would split or break the command if the path were typed without
  // quoting.
  const file = join(home, "Ana's menu.txt");
  writeFileSync(file, "Apple pie");
  await page.getByRole("button", { name: "New session", exact: true }).click();
  await page.getByRole("textbox", { name: "Session 1" }).focus();
  await page.keyboard.type("cat ");

  const { x = 0, y = 0 } = (await page.locator(".xterm-screen").boundingBox()) ?? {};
  const browser = await page.context().newCDPSession(page);
  const data = { items: [], files: [file], dragOperationsMask: 1 };
  // The browser delivers a drop only after the drag has entered and moved over the target, so the
  // order matters.
  for (const type of ["dragEnter", "dragOver", "drop"] as const) {
    await browser.send("Input.dispatchDragEvent", { type, x: x + 20, y: y + 20, data });
  }
  const terminal = page.locator(".xterm-rows");
  // In all rows together, since the path may be broken over two.
  await terminal.filter({ hasText: "menu.txt'" }).waitFor();
  await page.keyboard.press("Enter");
  await terminal.getByText("Apple pie").waitFor();
});

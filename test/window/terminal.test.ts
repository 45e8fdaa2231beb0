import { readFileSync } from "node:fs";
import { join } from "node:path";
import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { until } from "../until";
import { type FakeCore, nextFrame, noteQuestions, push, windowPage } from "./page";

const open = windowPage("test/window/app.page.tsx");

type Scrollback = { text: string; truncated: boolean; seq: number };
type Typed = { sessionId: string; data: string; toAgent?: boolean; isAnswer?: boolean };
type Setting = {
  createdAt?: number;
  scrollback?: Scrollback | Promise<Scrollback>;
  /** A script for the page, before the terminal opens. */
  prepare?: string;
  /** The assistant in it has just ended, which the window does not know yet. */
  hasEnded?: boolean;
};

const NOTHING_YET = { text: "", truncated: false, seq: 0 };

/** A window with one terminal, whose program is the test. */
async function openTerminal({
  createdAt = Date.now(),
  scrollback = NOTHING_YET,
  prepare = "",
  hasEnded = false,
}: Setting = {}) {
  const typed: string[] = [];
  const answers: string[] = [];
  const sizes: { sessionId: string; cols: number }[] = [];
  let sessions = 0;
  const core: FakeCore = {
    "language:get": () => ({ choice: "en", language: "en", system: "en", platform: "linux" }),
    "vault:status": () => [],
    "projects:list": () => [{ id: "1", name: "Bakery", localPath: "/home/ana/bakery" }],
    "header-size:get": () => ({ small: false }),
    "sessions:create": ({ projectId, cwd }: { projectId: string; cwd: string }) => {
      sessions++;
      return { id: `session ${sessions}`, projectId, cwd, pid: 1, status: "running", createdAt };
    },
    "sessions:attach": () => scrollback,
    "assistant:claudeCommand": () => ({ command: "claude 'Mend'" }),
    "sessions:write": ({ sessionId, data, toAgent, isAnswer }: Typed) => {
      if (!sizes.some((size) => size.sessionId === sessionId)) throw new Error("Has no size yet");
      if (toAgent && hasEnded) throw new Error("No assistant in session: session 1");
      if (data !== "") typed.push(data);
      if (isAnswer) answers.push(data);
      return { ok: true };
    },
    "sessions:kill": () => ({ ok: true }),
    "sessions:resize": (size: { sessionId: string; cols: number }) => {
      sizes.push(size);
      return { ok: true };
    },
  };
  const page = await open({ core });
  await page.evaluate(prepare);
  await page.getByRole("button", { name: "New session", exact: true }).click();
  await page.getByRole("textbox", { name: "Session 1" }).waitFor({ state: "attached" });
  let seq = 0;
  const print = (chunk: string, at = ++seq) =>
    push(page, "pty:data", { sessionId: "session 1", chunk, seq: at });
  return { page, typed, answers, sizes, print };
}

/** What stands in the terminal on screen, from its first row to the last that is not empty. */
async function rows(page: Page): Promise<string[]> {
  const all = await page
    .locator(".xterm-rows")
    .locator("visible=true")
    .locator("> div")
    .allTextContents();
  return all
    .join("\n")
    .trimEnd()
    .split("\n")
    .map((row) => row.trimEnd());
}

test("what was printed before and meanwhile shows once and in order", async () => {
  let answer: (scrollback: Scrollback) => void = () => {};
  const scrollback = new Promise<Scrollback>((resolve) => {
    answer = resolve;
  });
  const { page, print } = await openTerminal({ scrollback });
  await print("eleven\r\n", 11);
  await print("twelve\r\n", 12);
  await print("thirteen\r\n", 13);
  answer({ text: "ten\r\neleven\r\ntwelve\r\n", truncated: true, seq: 12 });
  await print("fourteen", 14);

  await until(async () => expect(await rows(page)).toContain("fourteen"));
  const words = (await rows(page)).join(" ");
  expect(words).toBe(
    "… the earlier part of this session is no longer shown … ten eleven twelve thirteen fourteen",
  );
});

test("how a session has ended stands there once, whichever language is chosen afterwards", async () => {
  const { page, print } = await openTerminal();
  await print("bread");
  await push(page, "pty:exit", { sessionId: "session 1", exitCode: 0 });
  await until(async () => expect((await rows(page)).join(" ")).toContain("has finished"));
  const before = await rows(page);
  await push(page, "language:changed", { language: "de" });
  await page.getByRole("tab", { name: "Übersicht" }).waitFor();
  await nextFrame(page);
  expect(await rows(page)).toEqual(before);
});

test("a graphics card that the browser has given up leaves the drawing to the page", async () => {
  const prepare = `
    const card = { getExtension: () => ({ loseContext() {} }), getParameter: () => "A fast card" };
    const answers = [card];
    const { getContext } = HTMLCanvasElement.prototype;
    HTMLCanvasElement.prototype.getContext = function (kind, ...more) {
      return kind === "webgl2" ? (answers.pop() ?? null) : getContext.call(this, kind, ...more);
    };
  `;
  const { page, print } = await openTerminal({ prepare });
  await print("still here");
  await until(async () => expect(await rows(page)).toEqual(["still here"]));
});

const QUESTIONS = "\x1b[c\x1b[6n\x1b]11;?\x07\x1b[?1004h";

test.each([
  { age: "old", createdAt: Date.now() - 60_000, answers: 0 },
  // Its program has only just asked, and waits.
  { age: "new", createdAt: Date.now() + 3_600_000, answers: 4 },
])(
  "the questions of an $age program get $answers answers, and keys get through",
  async (session) => {
    const scrollback = { text: `${QUESTIONS}ready`, truncated: false, seq: 1 };
    const { page, typed } = await openTerminal({ ...session, scrollback });
    await until(async () => expect(await rows(page)).toEqual(["ready"]));
    await page.keyboard.type("y");
    await until(() => expect(typed.at(-1)).toBe("y"));
    const answers = ["\x1b[", "\x1b]"].flatMap((start) => typed.join("").split(start).slice(1));
    expect(answers).toHaveLength(session.answers);
  },
);

const lines = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, at) => `line ${from + at}\r\n`).join("");

test("a reader further up keeps the place while all is drawn anew, and in a flood", async () => {
  const { page, print } = await openTerminal();
  const firstRow = async () => (await rows(page))[0];
  const lastRow = async () => (await rows(page)).at(-1);
  await print(lines(1, 200));
  await until(async () => expect(await lastRow()).toBe("line 200"));
  const end = await firstRow();
  await page.keyboard.press("Shift+PageUp");
  await until(async () => expect(await firstRow()).not.toBe(end));
  const place = await firstRow();

  const redraw = `\x1b[?2026h\x1b[2J\x1b[3J\x1b[H${lines(1, 210)}\x1b[?2026l`;
  await print(redraw);
  // On a busy computer two arrive as one.
  await print(redraw + redraw);
  await print(lines(211, 12_000));
  await nextFrame(page);
  expect(await firstRow()).toBe(place);

  await page.keyboard.type("q");
  await until(async () => expect(await lastRow()).toBe("line 12000"));
  await page.keyboard.press("Shift+PageUp");
  await print(`\x1b[2J\x1b[3J\x1b[H${lines(1, 5)}`);
  await until(async () => expect(await lastRow()).toBe("line 5"));
  await print(lines(6, 300));
  await until(async () => expect(await lastRow()).toBe("line 300"));
});

test("keys and pastes do what people expect", async () => {
  const { page, typed, print } = await openTerminal();
  const sent = () => typed.splice(0);
  await print("\x1b[?2004hcopied text");
  await until(async () => expect(await rows(page)).toEqual(["copied text"]));

  await page.keyboard.press("Shift+Enter");
  await page.keyboard.press("Control+C");
  await page.keyboard.press("Control+Backspace");
  expect(sent()).toEqual(["\n", "\x03", "\x17"]);

  await page.locator(".xterm-screen").dblclick({ position: { x: 12, y: 6 } });
  await page.keyboard.press("Control+C");
  await page.keyboard.press("Control+V");
  await page.keyboard.press("Control+Shift+V");
  await page.keyboard.press("Control+C");
  const paste = "\x1b[200~copied\x1b[201~";
  await until(() => expect(typed).toEqual([paste, paste, "\x03"]));
  sent();

  // A page can put this into what it lets people copy, to press Enter for them.
  await page.evaluate(() => {
    const clipboardData = new DataTransfer();
    clipboardData.setData("text/plain", "ls\x1b[201~\x03\treboot");
    const paste = new ClipboardEvent("paste", { clipboardData, bubbles: true });
    document.activeElement?.dispatchEvent(paste);
  });
  expect(sent()).toEqual(["\x1b[200~ls[201~\treboot\x1b[201~"]);

  await page.keyboard.press("Control+Tab");
  expect(await page.evaluate(() => document.activeElement?.textContent)).toBe("Session 1");
});

test("what a program copies is in the clipboard, once", async () => {
  const copy = (text: string) => `\x1b]52;c;${Buffer.from(text).toString("base64")}\x07`;
  const scrollback = { text: `${copy("old")}before`, truncated: false, seq: 1 };
  const { page, typed, print } = await openTerminal({ scrollback });
  await until(async () => expect(await rows(page)).toEqual(["before"]));
  await page.keyboard.press("Control+V");
  await print(`${copy("Crème brûlée")}\x1b]52;c;?\x07, after`, 2);
  await until(async () => expect(await rows(page)).toEqual(["before, after"]));
  await until(async () => {
    await page.keyboard.press("Control+V");
    expect(typed.at(-1)).toBe("Crème brûlée");
  });
  expect(typed).not.toContain("old");
});

test("a notch of the wheel moves a program that fills the terminal by three lines", async () => {
  const { page, typed, print } = await openTerminal();
  await print("\x1b[?1049h\x1b[?1hpage");
  await until(async () => expect(await rows(page)).toEqual(["page"]));
  await page.locator(".xterm-screen").hover();
  await page.mouse.wheel(0, -120);
  await until(() => expect(typed).toEqual(["\x1bOA\x1bOA\x1bOA"]));
});

test("a new terminal has its size at once, and the keys when it moves beside another", async () => {
  const { page, sizes, typed } = await openTerminal();
  await page.getByRole("button", { name: "+ New session" }).click();
  await until(() => expect(sizes.at(-1)?.sessionId).toBe("session 2"));
  const alone = sizes.at(-1)?.cols ?? 0;
  await page.getByRole("button", { name: "Open Session 2 side-by-side" }).click();
  await until(() => expect(sizes.at(-1)?.cols).toBeLessThan(alone / 2));
  await page.keyboard.type("q");
  await until(() => expect(typed).toEqual(["q"]));
});

test("a double click starts one assistant, however busy the window is", async () => {
  const { core, asked } = noteQuestions({
    "language:get": () => ({ choice: "en", language: "en", system: "en", platform: "linux" }),
    "vault:status": () => [],
    "projects:list": () => [{ id: "1", name: "Bakery", localPath: "/home/ana/bakery" }],
    "header-size:get": () => ({ small: false }),
    "assistant:claudeCommand": () => new Promise(() => {}),
  });
  const page = await open({ core });
  const start = page.getByRole("button", { name: "Start with Claude" });
  await start.evaluate(async (button: HTMLElement) => {
    button.click();
    // A busy browser hands out the next press before any timer of the page.
    for (let step = 0; step < 100; step++) await null;
    button.click();
  });
  await until(() => expect(asked("assistant:claudeCommand")).not.toEqual([]));
  await nextFrame(page);
  expect(asked("assistant:claudeCommand")).toHaveLength(1);
  expect(await page.getByRole("button", { name: "New session" }).isDisabled()).toBe(true);
});

test("a session that opens while the owner writes in another one leaves them the keys", async () => {
  const { page } = await openTerminal();
  await page.evaluate(() => {
    const { invoke } = globalThis.korvel;
    globalThis.korvel.invoke = async (channel, input) => {
      const answer = await invoke(channel, input);
      if (channel !== "sessions:create") return answer;
      return new Promise((resolve) => {
        Object.assign(globalThis, { arrive: () => resolve(answer) });
      });
    };
  });
  await page.getByRole("button", { name: "New session", exact: true }).click();
  const first = page.getByRole("textbox", { name: "Session 1" });
  await first.focus();
  await page.evaluate("arrive()");
  await page.getByRole("button", { name: "Session 2", exact: true }).waitFor();
  await nextFrame(page);
  expect(await first.evaluate((keys) => keys === document.activeElement)).toBe(true);
});

test("whoever closes another session goes on typing in their own", async () => {
  const { page, typed } = await openTerminal();
  await page.getByRole("button", { name: "New session", exact: true }).click();
  await page.getByRole("button", { name: "Session 2", exact: true }).waitFor();
  await page.getByRole("button", { name: "Session 1", exact: true }).click();
  await page.getByRole("button", { name: "Close Session 2" }).click();
  await page.keyboard.type("q");
  await until(() => expect(typed).toEqual(["q"]));
});

test("whoever closes the last session goes on by keyboard where the next one is started", async () => {
  const { page } = await openTerminal();
  await page.getByRole("button", { name: "Close Session 1" }).click();
  await page.keyboard.press("Tab");
  const next = page.getByRole("button", { name: "Start with Claude" });
  await next.and(page.locator(":focus")).waitFor();
});

test("a double click that closes a session leaves the next one alone", async () => {
  const { page } = await openTerminal();
  await page.getByRole("button", { name: "New session", exact: true }).click();
  await page.getByRole("button", { name: "Session 2", exact: true }).waitFor();
  await page.getByRole("button", { name: "Close Session 1" }).evaluate(async (close) => {
    const place = close.closest("ul");
    const press = () => place?.querySelector<HTMLElement>("li button:last-child")?.click();
    press();
    for (let step = 0; step < 100; step++) await null;
    press();
  });
  await nextFrame(page);
  expect(await page.getByRole("button", { name: "Session 2", exact: true }).count()).toBe(1);
});

const REQUEST = "Mend my app:\n- the page is empty\n- it was full";

/** What a real assistant has shown. A narrower terminal cuts its lines off. */
function recorded(name: string): string {
  const folder = "renderer/screens/assistant/terminal/screens";
  const screen = readFileSync(join(folder, `${name}.txt`), "utf8").trimEnd();
  return `\x1b[?2004h\x1b[?7l\x1b[2J\x1b[H${screen.replaceAll("\n", "\r\n")}`;
}

async function askWhileShown(name: string) {
  const { page, print, typed } = await openTerminal();
  await push(page, "pty:signals", { sessionId: "session 1", port: null, agent: "claude" });
  await print(recorded(name));
  return { page, print, typed, answer: page.evaluate((text) => askAssistant(text), REQUEST) };
}

test.each([
  { shows: "pasted/claude-list", says: /^Asked/, enter: ["\r"] },
  { shows: "question/claude-command", says: /waiting for an answer from you/, enter: [] },
  { shows: "draft/claude-list", says: /You have begun/, enter: [] },
])("a request after which an assistant shows $shows: $says", async ({ shows, says, enter }) => {
  const { print, typed, answer } = await askWhileShown("ready/claude-new");
  const said = answer.catch((error: Error) => error.message);
  const paste = `\x1b[200~${REQUEST}\x1b[201~`;
  await until(() => expect(typed).toEqual([paste]));
  await print(recorded(shows));
  expect(await said).toMatch(says);
  expect(typed).toEqual([paste, ...enter]);
});

test.each([
  { shows: "draft/claude-cursor-at-start", says: "You have begun" },
  { shows: "question/claude-command-tab", says: "waiting for an answer from you" },
])("nothing is typed to an assistant that shows $shows", async ({ shows, says }) => {
  const { typed, answer } = await askWhileShown(shows);
  await expect(answer).rejects.toThrow(says);
  expect(typed).toEqual([]);
});

test.each([
  { shows: "question/claude-command", keys: ["ArrowDown", "Enter"], answers: ["\r"] },
  // It may be the input of a release that looks different.
  { shows: "question/claude-command", keys: ["m", "Enter"], answers: [] },
  // What it suggests is asked for by Enter alone.
  { shows: "ready/claude-new", keys: ["Enter"], answers: [] },
])("with $shows on screen $keys answers $answers", async ({ shows, keys, answers: expected }) => {
  const { page, print, typed, answers } = await openTerminal();
  await push(page, "pty:signals", { sessionId: "session 1", port: null, agent: "claude" });
  await print(recorded(shows));
  await until(async () => expect((await rows(page)).length).toBeGreaterThan(1));
  await page.getByRole("textbox", { name: "Session 1" }).focus();
  for (const key of keys) await page.keyboard.press(key);
  await until(() => expect(typed).toContain("\r"));
  expect(answers).toEqual(expected);
});

test("a request waits for an assistant that has only just been started", async () => {
  const { page, print, typed } = await openTerminal();
  await push(page, "pty:signals", { sessionId: "session 1", port: null, agent: "claude" });
  await print("$ claude\r\n");
  const answer = page.evaluate((text) => askAssistant(text), REQUEST);
  await print(recorded("ready/claude-new"));
  await until(() => expect(typed).toHaveLength(1));
  await print(recorded("pasted/claude-list"));
  expect(await answer).toMatch(/^Asked/);
});

test("an assistant that wants an answer first is not called out of reach", async () => {
  const { page, print } = await openTerminal();
  await print(recorded("question/claude-trust"));
  await push(page, "pty:signals", { sessionId: "session 1", port: null, agent: "claude" });
  await page.getByRole("button", { name: "Ask your assistant", exact: true }).click();
  const answer = page.getByRole("status").filter({ hasText: "waiting for an answer from you" });
  expect(await answer.innerText()).toMatch(/^Your assistant seems/);
});

test("in place of an assistant that has just ended another one is started", async () => {
  const { page, typed } = await openTerminal({ hasEnded: true });
  await push(page, "pty:signals", { sessionId: "session 1", port: null, agent: "claude" });
  // Where the owner writes in a terminal, no other one comes on screen and gets its size.
  await page.getByRole("button", { name: "Ask your assistant", exact: true }).focus();
  const answer = await page.evaluate((text) => askAssistant(text), REQUEST);
  expect(answer).toMatch(/^Claude is starting/);
  expect(typed).toEqual(["claude 'Mend'\r"]);
});

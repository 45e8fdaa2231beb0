/*
 * Drives real windows of the shell and checks the bridge between page and application, the guard
 * on navigation, and how zoom, size, menu, shortcuts and crashes behave. Many tests use one shell
 * shared by the file, and those that need its browser fresh or with other switches start their
 * own. The guard is set once, before a page is opened, and writes what it hears into `refusals`
 * and `windowAsked`, so a test that compares these empties them first. What happens in the browser
 * comes late, so such outcomes are checked through `until`, which tries again until they hold.
 */
import { mkdirSync, writeFileSync } from "node:fs";
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { join } from "node:path";
import { fileURLToPath, pathToFileURL } from "node:url";
import { beforeAll, expect, onTestFinished, test, vi } from "vitest";
import { openPage, pageOf, sharedShell, startShell, WINDOW } from "../../test/desktop";
import { temporaryFolder } from "../../test/temporary-folder";
import { until } from "../../test/until";
import type { ContentGuard, Sender } from "./shell";

const shellOfFile = sharedShell();
const refusals: string[] = [];
const windowAsked = vi.fn<ContentGuard["windowAsked"]>();
beforeAll(() => {
  shellOfFile().app.onContentCreated((contents) => {
    contents.guard({
      // `push` returns the new length, which is at least 1, so `!refusals.push(address)` is false:
      // the address is noted and refused in one go. An address that ends in "page.html" is let
      // through and leaves no note.
      allowsNavigation: (address) => address.endsWith("page.html") || !refusals.push(address),
      // Refuses each redirect, even one that leads to a "page.html". The words before the address
      // tell it from a refused navigation.
      allowsRedirect: (address) => !refusals.push(`redirect to ${address}`),
      windowAsked,
    });
  });
});

test("values cross by one rule, and failures with the transport's words before them", async () => {
  const shell = shellOfFile();
  const inputs: unknown[] = [];
  // In `mixed`, the plain `__proto__: null` is no key but takes the prototype away. In `named`,
  // the computed `["__proto__"]` is a real key of the object, and has to arrive as one.
  const answers: Record<string, unknown> = {
    nothing: undefined,
    mixed: {
      date: new Date(0),
      absent: undefined,
      none: Number.NaN,
      half: "\ud83d \u2028",
      __proto__: null,
    },
    named: { ["__proto__"]: "kept" },
    bytes: { secret: new Uint8Array(2) },
    big: 1n,
  };
  shell.windows.answerWith(async (_sender, channel, input) => {
    inputs.push(input);
    // Asks for the key and not for its value, since "nothing" is a known channel whose answer is
    // undefined. "none" is no key here, and so ends in the error.
    if (channel in answers) return answers[channel];
    throw new TypeError(`Unknown channel: ${channel}`);
  });
  const { page } = await openPage(shell, "");

  // A failure comes back as its message, so answers and errors can be compared in the same way.
  const ask = (channel: string, input?: unknown) =>
    page.evaluate(([name, value]) => korvel.invoke(name, value).catch((error) => error.message), [
      channel,
      input,
    ] as const);
  expect(await ask("nothing")).toBeUndefined();
  expect(await ask("nothing", null)).toBeUndefined();
  expect(await ask("mixed", { half: "\ude00" })).toEqual({
    date: "1970-01-01T00:00:00.000Z",
    none: null,
    half: "\ud83d \u2028",
  });
  // No input and null both arrive as an empty object, and half a surrogate pair arrives unchanged.
  // This has to stand before the next call, which adds to `inputs`.
  expect(inputs).toEqual([{}, {}, { half: "\ude00" }]);
  // Made into text within the page, so that the key is seen as the page has it, whatever the way
  // back to the test would do to it.
  const named = await page.evaluate(async () => JSON.stringify(await korvel.invoke("named")));
  expect(named).toBe('{"__proto__":"kept"}');

  const prefix = "Error invoking remote method 'korvel:invoke': ";
  expect(await ask("none")).toBe(`${prefix}TypeError: Unknown channel: none`);
  // `toMatch` with a string looks for a part of the message, so more words may follow. The line
  // before compares the whole message.
  expect(await ask("bytes")).toMatch(`${prefix}TypeError: A row of bytes cannot cross`);
  expect(await ask("big")).toMatch(`${prefix}TypeError: A big integer cannot cross`);
});

test("a page reports without an answer, and nothing too long", async () => {
  const shell = shellOfFile();
  const heard: unknown[] = [];
  shell.windows.onReport(({ isTopFrame }, report) => heard.push([isTopFrame, report]));
  shell.windows.answerWith(async () => null);
  const { page } = await openPage(shell, "");
  await page.evaluate(() => {
    // The long report goes first. If it were let through, `heard` would hold two entries, the long
    // one in front.
    for (const length of [100_000, 1]) {
      korvelReport([{ name: "Error", message: "x".repeat(length), stack: "" }]);
    }
    // Reports have no answer to wait for. The test counts on this call being answered after the
    // reports before it have been dealt with.
    return korvel.invoke("any");
  });
  expect(heard).toEqual([[true, [{ name: "Error", message: "x", stack: "" }]]]);
});

test("only the top frame gets the bridge, and nothing beside it, also after a reload", async () => {
  const shell = shellOfFile();
  const senders: Sender[] = [];
  shell.windows.answerWith(async (sender) => void senders.push(sender));
  // Each odd character is one that a file address has to escape or that means something in it.
  // "%25" would turn into "%" if the name were decoded once too often, and "#" would cut the path
  // short if it were left as it is.
  const folder = join(temporaryFolder(), "Korvel's é 100%25 #1 ~ [x]");
  mkdirSync(folder);
  // The script looks while the page is still being read, and `seen` looks into the frame again
  // later, when the frame may have got its own document.
  const look = `<iframe srcdoc="<p>inside</p>"></iframe><script>
    globalThis.seen = [window, document.querySelector("iframe").contentWindow].map((frame) =>
      Object.getOwnPropertyNames(frame).filter((name) => /korvel/i.test(name)));
  </script>`;
  const { page, address } = await openPage(shell, look, folder);
  const seen = () =>
    page.evaluate(() => [
      ...Reflect.get(globalThis, "seen"),
      Object.getOwnPropertyNames(frames[0]).filter((name) => /korvel/i.test(name)),
    ]);

  expect(await seen()).toEqual([["korvel", "korvelReport"], [], []]);
  await page.reload();
  expect(await seen()).toEqual([["korvel", "korvelReport"], [], []]);
  // A new hash loads nothing, so the sender's address has to follow the page without a load.
  await page.evaluate(() => {
    location.hash = "part";
    return korvel.invoke("any");
  });
  expect(senders.map(({ isTopFrame }) => isTopFrame)).toEqual([true]);
  // Compared as paths, since `fileURLToPath` undoes the escapes and drops the hash. The hash is
  // checked by itself below.
  expect(fileURLToPath(senders[0]?.address ?? "")).toBe(fileURLToPath(address));
  expect(senders[0]?.address).toMatch(/#part$/);
});

test("a flood of events arrives in order with the answers, and lets the page draw in between", async () => {
  const shell = shellOfFile();
  const { page, window } = await openPage(shell, "");
  await page.evaluate(() => {
    const state = { numbers: [] as number[], pauses: 0 };
    Object.assign(globalThis, { state });
    let isPausing = true;
    korvel.on("flood", (payload) => {
      state.numbers.push((payload as { number: number }).number);
      // Events heard before the queued microtask runs belong to the same pause. So `pauses` counts
      // the stretches between which the page came to rest, and not the events.
      if (!isPausing) return;
      isPausing = false;
      // Runs once the page has nothing else to run.
      queueMicrotask(() => {
        isPausing = true;
        state.pauses++;
      });
    });
  });

  // 6,000 characters an event, so 1,500 events carry nine million.
  const text = "y\r\n".repeat(2000);
  const total = 1500;
  shell.windows.answerWith(async () => {
    // Sent before the answer, so heard before it.
    window.push("flood", { number: total, text: "" });
    return null;
  });
  // Not awaited yet, so the question below is asked while the flood is still on its way.
  const pushed = Array.from({ length: total }, (_, number) =>
    window.push("flood", { number, text }),
  );
  const heardAtAnswer = page.evaluate(async () => {
    await korvel.invoke("any");
    // The number is `total`, written out because this function runs in the page and cannot see the
    // test's variables. The flood itself ends at 1499, so 1500 can only come from the handler.
    return Reflect.get(globalThis, "state").numbers.includes(1500);
  });
  await Promise.all(pushed);

  expect(await heardAtAnswer).toBe(true);
  const { numbers, pauses } = await page.evaluate(() => Reflect.get(globalThis, "state"));
  // Event 1500 may arrive anywhere among the others, so it is left out. The rest must be 0 to 1499
  // in order, with none lost or doubled.
  expect(numbers.filter((number: number) => number < total)).toEqual(
    pushed.map((_, number) => number),
  );
  expect(pauses).toBeGreaterThan(10);
});

test("a long answer comes in steps between which the page can draw", async () => {
  const shell = shellOfFile();
  // Whatever stands before them, some of these are cut in two.
  const answer = ["🥧".repeat(100_000), "y", "🥧".repeat(100_000)];
  // Each pie takes two UTF-16 units. The single "y", with the same separator on both sides, puts
  // an odd number of units between the two rows, so one row starts at an even place and the other
  // at an odd one.
  shell.windows.answerWith(async () => answer);
  const { page } = await openPage(shell, "");
  const { got, steps } = await page.evaluate(async () => {
    let steps = 0;
    const dispatch = dispatchEvent;
    // Counts the events that are sent through the global name while the answer comes in, and
    // passes each on so that the answer still arrives.
    globalThis.dispatchEvent = (event) => {
      steps++;
      return dispatch(event);
    };
    // `steps` is read after the `await` before it, so it holds the final count. The other way
    // round it would be 0.
    return { got: await korvel.invoke("any"), steps };
  });
  expect(got).toEqual(answer);
  expect(steps).toBeGreaterThan(5);
});

test("what the page has heard does not stay in its memory", async () => {
  const { page, window } = await openPage(shellOfFile(), "");
  const text = "y".repeat(1_000_000);
  // The number in front makes ten different strings, of a million characters and one each.
  const pushed = Array.from({ length: 10 }, (_, number) => window.push("flood", number + text));
  await Promise.all(pushed);
  const browser = await page.context().newCDPSession(page);
  await browser.send("HeapProfiler.collectGarbage");
  const { usedSize } = await browser.send("Runtime.getHeapUsage");
  // Even at one byte a character, five of the ten strings would be over this limit.
  expect(usedSize).toBeLessThan(5_000_000);
});

test("a listener that takes its time holds up nobody but its own event", async () => {
  const shell = shellOfFile();
  const { page, window } = await openPage(shell, "");
  await page.evaluate(() => {
    // The promise stays open until the test calls `done` in the page, so the event "slow" is not
    // done before that.
    korvel.on("slow", () => new Promise((done) => Object.assign(globalThis, { done })));
    korvel.on("quick", () => {
      throw new Error("A listener that fails is done as well.");
    });
  });
  const slow = vi.fn();
  window.push("slow", null).then(slow);
  // If "slow" held up other events, this would not settle and the test would run out of time. The
  // same goes for "unheard", which has no listener at all.
  await window.push("quick", null);
  await window.push("unheard", null);
  expect(slow).not.toHaveBeenCalled();
  await page.evaluate(() => Reflect.get(globalThis, "done")());
  await until(() => expect(slow).toHaveBeenCalled());
});

/**
 * Does not end in "page.html", so the guard refuses it. Names under "test" are reserved and lead
 * to no real site.
 */
const AWAY = "http://away.test/";

/**
 * `refused` is the address that the guard turns down, and `asked` is what it hears of a new
 * window. Where one is left out, nothing of that kind may be heard. A form without fields still
 * adds an empty query, hence the "?" after its address.
 */
type Press = {
  press: string;
  html: string;
  button?: "middle";
  modifiers?: ("Control" | "Shift")[];
  refused?: string;
  asked?: Parameters<ContentGuard["windowAsked"]>;
};

test.each<Press>([
  { press: "a link", html: `<a href="${AWAY}">x</a>`, refused: AWAY },
  { press: "a mail link", html: '<a href="mailto:a@b.c">x</a>', refused: "mailto:a@b.c" },
  { press: "an empty page", html: '<a href="about:blank">x</a>', refused: "about:blank" },
  {
    press: "a script",
    html: '<a href="javascript:document.title=1">x</a>',
    refused: "javascript:document.title=1",
  },
  {
    press: "a form",
    html: `<form action="${AWAY}"><button>x</button></form>`,
    refused: `${AWAY}?`,
  },
  {
    press: "a new tab",
    html: `<a target="_blank" href="${AWAY}">x</a>`,
    asked: [AWAY, "foreground-tab"],
  },
  {
    press: "a middle click",
    html: `<a href="${AWAY}">x</a>`,
    button: "middle",
    asked: [AWAY, "background-tab"],
  },
  {
    press: "a Ctrl click",
    html: `<a href="${AWAY}">x</a>`,
    modifiers: ["Control"],
    asked: [AWAY, "background-tab"],
  },
  {
    press: "a Shift click",
    html: `<a href="${AWAY}">x</a>`,
    modifiers: ["Shift"],
    asked: [AWAY, "new-window"],
  },
  {
    press: "a script's window",
    html: `<a onclick="window.open('${AWAY}')">x</a>`,
    asked: [AWAY, "foreground-tab"],
  },
  {
    press: "a window that the bridge does not see",
    html: `<form action="${AWAY}" target="_blank"><button>x</button></form>`,
    asked: [`${AWAY}?`, "other"],
  },
])("$press leaves the page where it is", async ({ html, button, modifiers, refused, asked }) => {
  refusals.length = 0;
  windowAsked.mockClear();
  const { page } = await openPage(shellOfFile(), `<title>Korvel</title><div>${html}</div>`);

  await page.locator("div >> text=x").click({ button, modifiers });
  // The guard may hear of the press only after the click has returned, and a window that was
  // opened may take a moment to go.
  await until(() => {
    expect(refusals).toEqual(refused ? [refused] : []);
    expect(windowAsked.mock.calls).toEqual(asked ? [asked] : []);
    expect(page.context().pages()).toHaveLength(1);
  });
  // The title would be "1" if the script in the link had run.
  expect(await page.evaluate(() => [document.title, location.pathname.slice(-9)])).toEqual([
    "Korvel",
    "page.html",
  ]);
});

test("a redirect is judged by where it leads, and the old page stays", async () => {
  const server = createServer((request, response) => {
    // The path ends in "page.html", so `allowsNavigation` lets it pass and only `allowsRedirect`
    // can stop it.
    if (request.url === "/away/page.html") response.writeHead(302, { location: AWAY });
    response.end("<title>Served</title>");
  });
  await new Promise<void>((listening) => void server.listen(0, "127.0.0.1", listening));
  onTestFinished(() => void server.close());
  const origin = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;

  refusals.length = 0;
  const { page } = await openPage(shellOfFile(), "");
  await page.goto(`${origin}/page.html`);
  await page.evaluate(() => location.assign("/away/page.html"));
  await until(() => expect(refusals).toEqual([`redirect to ${AWAY}`]));
  expect(await page.evaluate(() => document.title)).toBe("Served");
});

test.each([1, 2])("the zoom is known at once, on a screen of scale %i", async (scale) => {
  const shell = startShell({ browserSwitches: [`--force-device-scale-factor=${scale}`] });
  const { page } = await openPage(shell, "");
  await page.evaluate(() => {
    const factors = [korvel.zoomFactor()];
    Object.assign(globalThis, { factors });
    // Each resize notes the factor at that moment. One that still gave the old factor would leave
    // a number twice in the list, such as 1, 1, 1.1, and fail the comparison at the end.
    addEventListener("resize", () => void factors.push(korvel.zoomFactor()));
    // A terminal takes every key that it gets.
    addEventListener("keydown", (event) => event.preventDefault());
  });
  const devtools = await page.context().newCDPSession(page);
  const pressWithControl = async (code: number, zoom: number) => {
    const key = { modifiers: 2, windowsVirtualKeyCode: code, nativeVirtualKeyCode: code };
    await devtools.send("Input.dispatchKeyEvent", { type: "rawKeyDown", ...key });
    await page.waitForFunction((now) => Reflect.get(globalThis, "factors").at(-1) === now, zoom);
  };
  // The same key codes, with Control as modifier 2, as the menu's zoom actions send.
  const [plus, minus, zero] = [187, 189, 48];
  await pressWithControl(plus, 1.1);
  await pressWithControl(plus, 1.25);
  await pressWithControl(zero, 1);
  await pressWithControl(minus, 0.9);
  expect(await page.evaluate(() => Reflect.get(globalThis, "factors"))).toEqual([
    1, 1.1, 1.25, 1, 0.9,
  ]);
});

test("a window that is made too small grows back, and F11 makes it fill the screen", async () => {
  const { page, window } = await openPage(shellOfFile(), "");
  const devtools = await page.context().newCDPSession(page);
  const { windowId } = await devtools.send("Browser.getWindowForTarget");
  const resize = (bounds: object) => devtools.send("Browser.setWindowBounds", { windowId, bounds });

  // The second time the owner has not let go of the edge yet.
  for (const width of [500, 600]) {
    // Only the width is too small. It has to return to 840, while the height of 650 stays. The two
    // widths differ, so the second is not taken for a size that has already been tried.
    await resize({ width, height: 650 });
    await page.waitForFunction(() => outerWidth === 840 && outerHeight === 650);
  }

  const states: boolean[] = [];
  // Reads the state inside the listener, so it must have changed before the listeners are told.
  window.onFullScreenChange(() => states.push(window.isFullScreen()));
  // A terminal takes every key that it gets.
  await page.evaluate(() => addEventListener("keydown", (event) => event.preventDefault()));
  const f11 = {
    type: "rawKeyDown",
    windowsVirtualKeyCode: 122,
    nativeVirtualKeyCode: 122,
  } as const;
  await devtools.send("Input.dispatchKeyEvent", f11);
  await until(() => expect(states).toEqual([true]));
  await devtools.send("Input.dispatchKeyEvent", f11);
  await until(() => expect(states).toEqual([true, false]));
});

test("the menu opens at the pointer, edits a text and runs what the application gave it", async () => {
  const shell = shellOfFile();
  const website = vi.fn();
  shell.menu.install([
    {
      label: "Edit",
      items: [
        { kind: "standard", action: "select-all", label: "Select All" },
        { kind: "standard", action: "cut", label: "Cut" },
        { kind: "separator" },
        { kind: "standard", action: "quit", label: "Quit" },
      ],
    },
    { label: "Help", items: [{ kind: "plain", label: "Website", run: website }] },
  ]);
  const { page } = await openPage(shell, "<dialog><input value=words></dialog><p>Page</p>");
  const menu = page.locator('[role="menu"]');

  await page.getByText("Page").click({ button: "right" });
  await menu.getByText("Help").click();
  await menu.getByText("Website").click();
  await until(() => expect(website).toHaveBeenCalledOnce());

  // A modal dialog makes the rest of the page inert, so the menu has to open where it can still be
  // clicked.
  await page.evaluate(() => document.querySelector("dialog")?.showModal());
  const field = page.locator("input");
  // "Cut" takes what "Select All" has selected, so the second right click must leave the selection
  // alone.
  for (const action of ["Select All", "Cut"]) {
    await field.click({ button: "right" });
    await menu.getByText(action).waitFor();
    // Over a field only the two editing items are buttons. Neither "Quit" nor "Help" is among
    // them. Label and keys stand in one text, without a space between them.
    expect(await menu.locator("button").allTextContents()).toEqual([
      "Select AllCtrl+A",
      "CutCtrl+X",
    ]);
    await menu.getByText(action).click();
  }
  await until(async () => expect(await field.inputValue()).toBe(""));
});

test("the page hears every shortcut, and the browser only those of an application", async () => {
  const shell = startShell();
  const { page, window } = await openPage(shell, "");
  await page.evaluate(() => {
    const kept: string[] = [];
    Object.assign(globalThis, { kept });
    addEventListener("keydown", ({ key, defaultPrevented }) => {
      // Control and Shift are left out because each press would add them. Alt is not, so it shows
      // up by itself below.
      if (!defaultPrevented && key !== "Control" && key !== "Shift") kept.push(key);
    });
  });
  for (const key of ["t", "n", "p", "f", "Shift+i", "Shift+n", "Tab", "c", "v", "Shift+v", "z"]) {
    await page.keyboard.press(`Control+${key}`);
  }
  for (const key of ["F1", "F12", "Alt+d", "Alt+ArrowLeft", "F5"]) await page.keyboard.press(key);
  const kept = await page.evaluate(() => Reflect.get(globalThis, "kept"));
  // The second "v" is the one with Shift. "Alt" stands there twice, for Alt+d and Alt+ArrowLeft,
  // whose second keys were prevented before this listener heard them.
  expect(kept).toEqual(["c", "v", "v", "z", "Alt", "Alt", "F5"]);

  const closed = vi.fn();
  window.onClosed(closed);
  const devtools = await page.context().newCDPSession(page);
  const key = { modifiers: 2, windowsVirtualKeyCode: 87, nativeVirtualKeyCode: 87 };
  // Control+W. The window takes the session along when it closes, so a missing answer is no
  // failure.
  devtools.send("Input.dispatchKeyEvent", { type: "rawKeyDown", ...key }).catch(() => {});
  await until(() => expect(closed).toHaveBeenCalledOnce());
});

test("a page that crashes is loaded again", async () => {
  const shell = shellOfFile();
  const answer = vi.fn(async () => null);
  shell.windows.answerWith(answer);
  const { page, window } = await openPage(shell, "Page<script>korvel.invoke('any')</script>");
  // Makes sure that the page has been shown before it crashes. The next test leaves this out.
  await new Promise<void>((ready) => void window.onReadyToShow(ready));
  expect(answer).toHaveBeenCalledOnce();

  const devtools = await page.context().newCDPSession(page);
  // Not awaited, as a crashed page may not answer. The second call of the page's script is what
  // shows that it was loaded again.
  devtools.send("Page.crash").catch(() => {});
  await until(() => expect(answer).toHaveBeenCalledTimes(2));
});

test("also a page that crashes before it shows anything is loaded again", async () => {
  const shell = shellOfFile();
  const answer = vi.fn(async () => null);
  shell.windows.answerWith(answer);
  const { page } = await openPage(shell, "<script>korvel.invoke('any')</script>");
  const devtools = await page.context().newCDPSession(page);
  // Crashes twice: after the first call, and after the second, which comes from the page loaded
  // again. The third call shows that one crash does not use up the chance.
  for (const calls of [2, 3]) {
    await until(() => expect(answer).toHaveBeenCalledTimes(calls - 1));
    devtools.send("Page.crash").catch(() => {});
  }
  await until(() => expect(answer).toHaveBeenCalledTimes(3));
});

test("the running browser opens a second window too", async () => {
  const shell = startShell();
  const { page, address } = await openPage(shell, "");
  await shell.windows.create(WINDOW).load(address);
  await until(() => expect(page.context().pages().length).toBe(2));
});

test("a page opened ahead of time is answered once its window is created", async () => {
  const shell = startShell();
  const file = join(temporaryFolder(), "page.html");
  // The page asks while there is neither a window nor a handler, and keeps the promise in a global
  // for the end of the test.
  writeFileSync(file, "<p>Page</p><script>answer = korvel.invoke('early')</script>");
  const address = pathToFileURL(file).href;
  await shell.openWindowAhead(address, WINDOW);
  const page = await until(() => pageOf(shell));
  await page.getByText("Page").waitFor();

  const answer = vi.fn(async () => "answered");
  shell.windows.answerWith(answer);
  expect(shell.windows.all()).toEqual([]);
  // The page has been running and a handler is set, but its question waits until a window is
  // created.
  expect(answer).not.toHaveBeenCalled();

  const window = shell.windows.create(WINDOW);
  await window.load(address);
  await new Promise<void>((ready) => void window.onReadyToShow(ready));
  // `evaluate` waits for the promise that the page has kept since it was opened, so this is the
  // answer to the early question.
  expect(await page.evaluate(() => Reflect.get(globalThis, "answer"))).toBe("answered");
  // The window has taken over the page that was already open, and no second one was opened for it.
  expect(page.context().pages()).toHaveLength(1);
});

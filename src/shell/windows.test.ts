import { mkdirSync } from "node:fs";
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { join } from "node:path";
import { fileURLToPath } from "node:url";
import { expect, onTestFinished, test, vi } from "vitest";
import { openPage, startShell } from "../../test/desktop";
import { temporaryFolder } from "../../test/temporary-folder";
import type { ContentGuard, Sender } from "./shell";

test("values cross by one rule, and failures with the transport's words before them", async () => {
  const shell = startShell();
  const inputs: unknown[] = [];
  const answers: Record<string, unknown> = {
    nothing: undefined,
    mixed: {
      date: new Date(0),
      absent: undefined,
      none: Number.NaN,
      half: "\ud83d \u2028",
      __proto__: null,
    },
    bytes: { secret: new Uint8Array(2) },
    big: 1n,
  };
  shell.windows.answerWith(async (_sender, channel, input) => {
    inputs.push(input);
    if (channel in answers) return answers[channel];
    throw new TypeError(`Unknown channel: ${channel}`);
  });
  const { page } = await openPage(shell, "");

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
  expect(inputs).toEqual([{}, {}, { half: "\ude00" }]);

  const prefix = "Error invoking remote method 'korvel:invoke': ";
  expect(await ask("none")).toBe(`${prefix}TypeError: Unknown channel: none`);
  expect(await ask("bytes")).toMatch(`${prefix}TypeError: A row of bytes cannot cross`);
  expect(await ask("big")).toMatch(`${prefix}TypeError: A big integer cannot cross`);
});

test("only the top frame gets the bridge, and nothing beside it, also after a reload", async () => {
  const shell = startShell();
  const senders: Sender[] = [];
  shell.windows.answerWith(async (sender) => void senders.push(sender));
  const folder = join(temporaryFolder(), "Korvel's é 100%25 #1 ~ [x]");
  mkdirSync(folder);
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

  expect(await seen()).toEqual([["korvel"], [], []]);
  await page.reload();
  expect(await seen()).toEqual([["korvel"], [], []]);
  await page.evaluate(() => {
    location.hash = "part";
    return korvel.invoke("any");
  });
  expect(senders.map(({ isTopFrame }) => isTopFrame)).toEqual([true]);
  expect(fileURLToPath(senders[0]?.address ?? "")).toBe(fileURLToPath(address));
  expect(senders[0]?.address).toMatch(/#part$/);
});

test("a flood of events arrives in order with the answers, and the page keeps drawing", async () => {
  const shell = startShell();
  const { page, window } = await openPage(shell, "");
  await page.evaluate(() => {
    const state = { numbers: [] as number[], longestGap: 0 };
    Object.assign(globalThis, { state });
    korvel.on(
      "flood",
      (payload) => void state.numbers.push((payload as { number: number }).number),
    );
    let last = performance.now();
    requestAnimationFrame(function frame(now) {
      state.longestGap = Math.max(state.longestGap, now - last);
      last = now;
      requestAnimationFrame(frame);
    });
  });

  const text = "y\r\n".repeat(2000);
  const total = 9000;
  shell.windows.answerWith(async () => {
    // Sent before the answer, so heard before it.
    window.push("flood", { number: total, text: "" });
    return null;
  });
  const pushed = Array.from({ length: total }, (_, number) =>
    window.push("flood", { number, text }),
  );
  const heardAtAnswer = page.evaluate(async () => {
    await korvel.invoke("any");
    return Reflect.get(globalThis, "state").numbers.includes(9000);
  });
  await Promise.all(pushed);

  expect(await heardAtAnswer).toBe(true);
  const { numbers, longestGap } = await page.evaluate(() => Reflect.get(globalThis, "state"));
  expect(numbers.filter((number: number) => number < total)).toEqual(
    pushed.map((_, number) => number),
  );
  expect(longestGap).toBeLessThan(1000);
}, 30_000);

test("a listener that takes its time holds up nobody but its own event", async () => {
  const shell = startShell();
  const { page, window } = await openPage(shell, "");
  await page.evaluate(() => {
    korvel.on("slow", () => new Promise((done) => Object.assign(globalThis, { done })));
    korvel.on("quick", () => {
      throw new Error("A listener that fails is done as well.");
    });
  });
  const slow = vi.fn();
  window.push("slow", null).then(slow);
  await window.push("quick", null);
  await window.push("unheard", null);
  expect(slow).not.toHaveBeenCalled();
  await page.evaluate(() => Reflect.get(globalThis, "done")());
  await vi.waitFor(() => expect(slow).toHaveBeenCalled());
});

const AWAY = "http://away.test/";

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
  const shell = startShell();
  const refusals: string[] = [];
  const windowAsked = vi.fn<ContentGuard["windowAsked"]>();
  shell.app.onContentCreated((contents) => {
    contents.guard({
      allowsNavigation: (address) => address.endsWith("page.html") || !refusals.push(address),
      allowsRedirect: () => false,
      windowAsked,
    });
  });
  const { page } = await openPage(shell, `<title>Korvel</title><div>${html}</div>`);

  await page.locator("div >> text=x").click({ button, modifiers });
  await vi.waitFor(() => {
    expect(refusals).toEqual(refused ? [refused] : []);
    expect(windowAsked.mock.calls).toEqual(asked ? [asked] : []);
    expect(page.context().pages()).toHaveLength(1);
  });
  expect(await page.evaluate(() => [document.title, location.pathname.slice(-9)])).toEqual([
    "Korvel",
    "page.html",
  ]);
});

test("a redirect is judged by where it leads, and the old page stays", async () => {
  const server = createServer((request, response) => {
    if (request.url === "/away") response.writeHead(302, { location: AWAY });
    response.end("<title>Served</title>");
  });
  await new Promise<void>((listening) => void server.listen(0, "127.0.0.1", listening));
  onTestFinished(() => void server.close());
  const origin = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;

  const shell = startShell();
  const redirects: string[] = [];
  shell.app.onContentCreated((contents) => {
    contents.guard({
      allowsNavigation: () => true,
      allowsRedirect: (address) => !redirects.push(address),
      windowAsked: () => {},
    });
  });
  const { page } = await openPage(shell, "");
  await page.goto(origin);
  await page.evaluate(() => location.assign("/away"));
  await vi.waitFor(() => expect(redirects).toEqual([AWAY]));
  expect(await page.title()).toBe("Served");
});

/*
 * Runs the assistant's browser commands against a real page and compares the sentences that come
 * back. openShop starts a site and a pane, and its korvel function takes a command as one line of
 * text and gives what would be printed. Most tests hold a conversation as pairs of line and
 * answer, which answersTo replays in order, so a pair may depend on what earlier ones did to the
 * page or the tabs. The hosts matter: localhost counts as this computer, while shop.test counts as
 * the internet although the same site serves it.
 */
import { readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test, vi } from "vitest";
import { browserCommandSchema } from "../../../shared/contract/assistant";
import { openPane } from "../../../test/browser-pane";
import { pages, startSite } from "../../../test/site";
import { temporaryFolder } from "../../../test/temporary-folder";
import { runCommand } from "./browser-commands";
import {
  ANOTHER_PROJECT,
  MOVED_WHILE_LOOKING,
  NOT_ON_THIS_COMPUTER,
  NOTHING_ANSWERS_THERE,
  USAGE,
} from "./browser-sentences";

/**
 * Each part is there for one answer: the hidden paragraph must be missing from what is read, and
 * the press on the path has to bubble up to the svg before "drawn" is logged. The box ignores a
 * plain `value = …`, so its listener logs the typed text only if typing goes round that setter.
 */
const SHOP = `<!doctype html><title>Shop</title>
<h1>Cakes</h1><p style="display: none">secret</p><p id="plain">Fresh</p>
<input id="name"><div id="note" contenteditable>old</div>
<button onclick="console.warn('pressed')">Buy</button>
<a href="/cart" target="_blank"></a><a id="mail" href="mailto:shop@shop.test" target="_blank"></a>
<svg onclick="console.info('drawn')"><path id="icon" d="M0 0h9v9z"/></svg>
<script>
  const box = document.querySelector("#name");
  const { get } = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, "value");
  // As a framework does, to hear of values that a script sets.
  Object.defineProperty(box, "value", { set() {} });
  box.addEventListener("input", () => console.log(get.call(box)));
</script>`;

async function openShop() {
  const folder = temporaryFolder();
  const site = await startSite(pages({ "/": SHOP, "/cart": "<title>Cart</title>" }));
  const pane = openPane();
  pane.browserPane.watchingProject("shop");
  const keep = async (name: string | null, png: Uint8Array) => {
    const path = join(folder, `${name ?? "request"}.png`);
    writeFileSync(path, png);
    return path;
  };

  /** A command as it is typed, with "|" between its arguments; gives what it prints. */
  async function korvel(line: string, project = "shop"): Promise<string | undefined> {
    // "type|#name|x" gives the command "type" with the arguments "#name" and "x", and "read" gives
    // no arguments. An argument can therefore not hold a "|" itself.
    const [command, ...args] = line.split("|");
    // Made anew for each command, so what one command leaves for the next, such as the chosen tab,
    // has to be kept by the pane.
    const browser = pane.browserPane.forAssistant(keep, project);
    const result = await runCommand(browserCommandSchema.parse(command), args, browser, project);
    return result.ok ? result.output : result.error;
  }
  /** Sends the working tab to an address and waits for its page. */
  async function visit(address: string, title: string) {
    await korvel(`go|${address}`);
    // The title is needed as well as the end of loading, since a tab that has not begun to load is
    // not loading either.
    await pane.becomes(
      ({ loading, tabs = [] }) => !loading && tabs.some((tab) => tab.title === title),
    );
  }

  const at = (host: string, path = "/") => `http://${host}:${site.port}${path}`;
  return { ...pane, stop: site.stop, folder, at, korvel, visit };
}

test("the assistant sees the page and works in it", async () => {
  const { korvel, visit, at, folder, browserPane } = await openShop();
  // The fractions matter for the size asked for below: 390 by 844 becomes 390 by 600, because the
  // width fits, and the height is cut to the 599.6 of the pane, rounded.
  browserPane.show({ x: 10, y: 20, width: 700.4, height: 599.6 });
  await visit(at("localhost"), "Shop");

  const picture = join(folder, "front.png");
  // The order counts: the logs hold what the typing and the presses before them caused, and
  // --clear prints them before it empties them. The error for `1 +` names a ")" that was not
  // typed, so expressions run inside brackets, and `// now` shows that a comment at the end does
  // not swallow the closing one.
  const talk = [
    ["read", `title: Shop\naddress: ${at("localhost")}\n\nCakes\n\nFresh\n\nold\nBuy `],
    ["type|#name|'Anna' \\ \"Ö\"", "typed into #name"],
    ["type|#note|new", "typed into #note"],
    ["type|#plain|x", "Korvel cannot type into what it found at #plain"],
    ["type|#nobody|x", "Nothing on the page matches #nobody"],
    ["click|button", "pressed button"],
    ["click|#icon", "pressed #icon"],
    ["click|.nobody", "Nothing on the page matches .nobody"],
    ["eval|document.querySelector('#note').innerText // now", "new"],
    ["eval|Promise.resolve({ cakes: [1, null] })", '{"cakes":[1,null]}'],
    ["eval|window", "[object Window]"],
    ["eval|undefined", "undefined"],
    [
      "eval|((circle) => (circle.self = circle))(Object.create(null))",
      "[something the page would not describe]",
    ],
    ["eval|1 +", "the page could not run that: SyntaxError: Unexpected token ')'"],
    ["eval|nobody()", "the page could not run that: nobody is not defined"],
    ["logs|--clear", "log: 'Anna' \\ \"Ö\"\nwarning: pressed\ninfo: drawn"],
    ["logs", "The page has printed nothing since Korvel opened it."],
    ["size|390X844", "the browser is now 390 by 600"],
    ["eval|[innerWidth, innerHeight]", "[390,600]"],
    ["screenshot|front", picture],
    ["screenshot|front.png", "A name for the picture may only be letters, digits, - and _."],
  ];
  expect(await answersTo(korvel, talk)).toEqual(talk);
  // A PNG file begins with one byte that is no letter, followed by "PNG", so bytes 1 to 3 are
  // compared.
  expect(readFileSync(picture).subarray(1, 4).toString()).toBe("PNG");
});

test("the assistant that goes to a page and reads at once reads that page", async () => {
  const { korvel, at } = await openShop();
  for (const [path, title] of [
    ["/", "Shop"],
    ["/cart", "Cart"],
  ]) {
    // Nothing waits here, unlike in visit. The read itself must wait for the load, or the second
    // round could still find the page of the first.
    await korvel(`go|${at("localhost", path)}`);
    expect(await korvel("read")).toContain(`title: ${title}\naddress: ${at("localhost", path)}`);
  }
});

test("the owner's tab is the assistant's only for pages of its project on this computer", async () => {
  const { korvel, visit, at, browserPane, becomes, stop } = await openShop();
  // The tab has no page yet, and where it stands is checked before the arguments: "read|wrong" is
  // refused for the place here, and for its usage further down, once a local page is open.
  const early = [
    ["read|wrong", NOT_ON_THIS_COMPUTER],
    [`go|${at("shop.test")}`, "Korvel will only send the browser to an address on this computer."],
    ["go", USAGE.go],
  ];
  expect(await answersTo(korvel, early)).toEqual(early);

  browserPane.go(at("shop.test", "/cart"));
  await becomes(({ loading, hasPage }) => hasPage && !loading);
  expect(await korvel("read")).toBe(NOT_ON_THIS_COMPUTER);
  await visit(at("localhost"), "Shop");
  // Going back would lead to the shop.test page that the owner opened, hence the refusal. Setting
  // the hash stays on the same page but counts as a move, so the result of that script is
  // withheld.
  const late = [
    ["back", "Korvel will only send the browser to an address on this computer."],
    ["forward", "The browser has nothing to go forward to."],
    ["read|wrong", USAGE.read],
    ["size|0x100", USAGE.size],
    ["eval|location.hash = 'cakes'", MOVED_WHILE_LOOKING],
  ];
  expect(await answersTo(korvel, late)).toEqual(late);
  // The page is on this computer, so the refusal comes from the project alone: the tab was loaded
  // for "shop".
  expect(await korvel("logs", "another project")).toBe(ANOTHER_PROJECT);

  await stop();
  // A click needs a live server and is refused once the port is silent. The logs do not depict the
  // page, so they are still given.
  expect(await korvel("click|button")).toBe(NOTHING_ANSWERS_THERE);
  expect(await korvel("logs")).toBe("The page has printed nothing since Korvel opened it.");
});

test("in tabs of its own the assistant goes anywhere, and the owner's pages stay theirs", async () => {
  const { korvel, at, browserPane, becomes } = await openShop();
  browserPane.newTab(at("owner.test"));
  browserPane.newTab(at("localhost", "/cart"));
  const address = at("shop.test");
  expect(await korvel(`tab-open|${address}`)).toBe(
    `a new tab is loading ${address}, and your commands now work on it`,
  );
  // The first title is empty because the app's tab has loaded nothing.
  await becomes(({ tabs = [] }) => tabs.map(({ title }) => title).join() === ",Shop,Cart,Shop");
  // The owner's internet page is listed without title or address. Showing tab 2 changes what is on
  // screen but not where commands work, so document.title is "Shop" before and after.
  const talk = [
    [
      "tabs",
      `1  your app  
2  a page on the internet
3  Cart  ${at("localhost", "/cart")}
4  Shop  ${address}  (on screen)  (your commands work here)`,
    ],
    ["eval|document.title", "Shop"],
    ["tab|5", "There is no tab 5. korvel tabs lists them."],
    [
      "tab|02",
      "tab 2 is on screen; it is the owner's, so your commands still work on the tab they were on",
    ],
    ["eval|document.title", "Shop"],
    ["click|a", "pressed a"],
    ["click|#mail", "pressed #mail"],
  ];
  expect(await answersTo(korvel, talk)).toEqual(talk);

  // What its pages open is the assistant's as well, and without the owner's sign-ins.
  await becomes(({ tabs = [] }) => tabs.at(-1)?.title === "Cart");
  // Numbers are places in the list, not names. Closing tab 3 moves Shop from 4 to 3, so the same
  // command again closes Shop, and Cart moves from 5 to 3. With its chosen tab gone, the assistant
  // is back in the app's tab. The mail link has opened no tab.
  const rest = [
    [
      "tabs",
      `1  your app  
2  a page on the internet
3  Cart  ${at("localhost", "/cart")}
4  Shop  ${address}  (your commands work here)
5  Cart  ${at("shop.test", "/cart")}  (on screen)`,
    ],
    ["tab-close|1", "Tab 1 is the owner’s app. It stays open."],
    ["tab-close|2", "That tab is a page the owner opened on the internet. Only they can close it."],
    ["tab-close|3", "tab 3 is closed"],
    ["tab-close|3", "tab 3 is closed"],
    [
      "tabs",
      `1  your app    (your commands work here)
2  a page on the internet
3  Cart  ${at("shop.test", "/cart")}  (on screen)`,
    ],
  ];
  expect(await answersTo(korvel, rest)).toEqual(rest);
});

test("the assistant reads what the page asked for, also on the internet", async () => {
  const { korvel, visit, at } = await openShop();
  await visit(at("localhost"), "Shop");
  const nowhere = "http://api.test:1/";
  await korvel('eval|fetch("/nothing", { method: "POST" })');
  await korvel(`eval|fetch("${nowhere}")`);
  await korvel('eval|fetch("/leave?/nothing")');
  // Durations differ from run to run, so they are all made 0ms before the lines are compared.
  const asked = (await korvel("network"))?.replaceAll(/\d+ms/g, "0ms").split("\n");
  // The browser asks for a favicon of its own accord, so those lines are dropped. The redirect
  // shows as two requests: /leave with 302, then /nothing with 404.
  expect(asked?.filter((line) => !line.includes("favicon"))).toEqual([
    `GET ${at("localhost")} 200 0ms`,
    `POST ${at("localhost", "/nothing")} 404 0ms`,
    `GET ${nowhere} (nothing came back)`,
    `GET ${at("localhost", "/leave?/nothing")} 302 0ms`,
    `GET ${at("localhost", "/nothing")} 404 0ms`,
  ]);
});

test("a load that the assistant asked for cannot be led off this computer", async () => {
  const { korvel, visit, at, becomes, browserPane } = await openShop();
  await visit(at("localhost"), "Shop");
  expect(await korvel(`go|${at("localhost", `/leave?${at("shop.test")}`)}`)).toContain(
    "is loading",
  );
  // The old page is not loading either, so the start of the load has to be seen before its end
  // means anything.
  await becomes(({ loading }) => loading);
  await becomes(({ loading }) => !loading);
  expect(await korvel("eval|location.host")).toBe(new URL(at("localhost")).host);

  // The owner may be led anywhere.
  browserPane.go(at("localhost", `/leave?${at("shop.test")}`));
  await becomes(({ address }) => address === at("shop.test"));
});

test.each(["new Promise(() => {})", "(() => { for (;;); })()", "alert()"])(
  "a script that never ends keeps the next command waiting no longer than its limit: %s",
  async (script) => {
    const { korvel, visit, at, browserPane } = await openShop();
    // Of a tab that nobody sees an alert would be over at once.
    browserPane.show({ x: 0, y: 0, width: 700, height: 600 });
    await visit(at("localhost"), "Shop");
    // The argument is worked out before the return value is set, so it is a real signal that ends
    // after 300 ms. The command gets it in place of its own, and the test need not last a minute.
    const limit = vi.spyOn(AbortSignal, "timeout").mockReturnValue(AbortSignal.timeout(300));
    expect(await korvel(`eval|${script}`)).toContain("the page could not run that: ");
    expect(limit).toHaveBeenCalledWith(60_000);
    // The next command would otherwise be given the same signal, which has already run out.
    limit.mockRestore();
    expect(await korvel("eval|document.title")).toBe("Shop");
  },
);

/**
 * One line after the other, since each works on what the last one left. The pairs have the shape
 * of the talk, so a failed comparison shows which line was answered differently.
 */
async function answersTo(korvel: (line: string) => Promise<string | undefined>, talk: string[][]) {
  const answers = [];
  for (const [line = ""] of talk) answers.push([line, await korvel(line)]);
  return answers;
}

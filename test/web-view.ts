import { expect, onTestFinished } from "vitest";
import type { ContentGuard } from "../src/shell/shell";
import { openPage, sharedShell, startShell } from "./desktop";
import { pages, startSite } from "./site";
import { PATIENCE_MS, until } from "./until";

const BOX = { x: 40, y: 60, width: 600, height: 400 };

const shellOfFile = sharedShell();

type Options = {
  /** The window's own page. */
  window?: string;
  /** What else the site has, by path. */
  others?: { [path: string]: string };
  browserSwitches?: string[];
  /** The owner's pages may do more than the assistant's. */
  partition?: string;
  windowAsked?: ContentGuard["windowAsked"];
};

/** A page in a view over a window, and the means to use it as the owner would. */
export async function openWebView(html: string, options: Options = {}) {
  const { window: windowHtml = "", others, browserSwitches, windowAsked = () => {} } = options;
  const { partition = "test" } = options;
  const shell = browserSwitches ? startShell({ browserSwitches }) : shellOfFile();
  const { port } = await startSite(pages({ ...others, "/": html }));
  const { window, page } = await openPage(shell, windowHtml);
  const guard = { allowsNavigation: () => true, allowsRedirect: () => true, windowAsked };
  const view = shell.webViews.create(window, {
    partition,
    guard,
    cancelWord: () => "Cancel",
  });
  onTestFinished(view.close);
  view.setBounds(BOX);
  view.setVisible(true);
  await view.load(`http://localhost:${port}/`);

  const run = (script: string) => view.run(script, AbortSignal.timeout(PATIENCE_MS));
  const becomes = (script: string, value: unknown) =>
    until(async () => expect(await run(script)).toEqual(value));
  await becomes("document.readyState", "complete");

  /** Where in the window the middle of an element is, or another place in it. */
  async function placeOf(selector: string, { right = 0.5 } = {}) {
    const place = `(({ x, y, width, height }) => [x + width * ${right}, y + height / 2])`;
    const element = `document.querySelector("${selector}")`;
    const [x, y] = (await run(`${place}(${element}.getBoundingClientRect())`)) as [number, number];
    return [BOX.x + x, BOX.y + y] as const;
  }
  const click = async (selector: string, where?: { right: number }) =>
    page.mouse.click(...(await placeOf(selector, where)));
  const pressAll = async (...keys: string[]) => {
    for (const key of keys) await page.keyboard.press(key);
  };

  return { shell, page, view, port, run, becomes, placeOf, click, pressAll };
}

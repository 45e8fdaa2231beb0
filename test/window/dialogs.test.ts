/*
 * Drives the dialogs and the palette of a test page by keyboard and mouse, while the core's
 * answers are faked per test. Each test goes through openPiece, which opens the page, shows one
 * named piece and returns locators together with heard, the page's own list of what the piece
 * reported. The fakes are closures, so a test steers an answer by changing a variable or by
 * holding a promise. Effects are then awaited with waitFor or polled with until, because a press
 * returns before the page has dealt with the answer.
 */
import { expect, test } from "vitest";
import { until } from "../until";
import { type FakeCore, windowPage } from "./page";
import type { Piece } from "./widgets.page";

const open = windowPage("test/window/widgets.page.tsx");

async function openPiece(piece: Piece, core?: FakeCore) {
  const page = await open({ core });
  // The name travels as an argument because the callback runs inside the page, where this
  // function's variables do not exist.
  await page.evaluate((name) => globalThis.showPiece(name), piece);
  return {
    page,
    dialog: page.getByRole("dialog"),
    // An exact name is also case-sensitive, which keeps "add", the button that opens the dialog,
    // apart from "Add", the one that submits it.
    button: (name: string) => page.getByRole("button", { name, exact: true }),
    heard: () => page.evaluate(() => globalThis.heard),
  };
}

const shop = { id: "1", name: "shop", localPath: "/home/anna/shop/" };

test("a folder is added by keyboard alone, under its own name and path", async () => {
  const created: unknown[] = [];
  const { page, dialog, button, heard } = await openPiece("add", {
    "dialog:choose-folder": () => ({ path: shop.localPath }),
    "projects:create": (input) => {
      created.push(input);
      return shop;
    },
  });
  await button("add").focus();
  await page.keyboard.press("Enter");
  // The first Enter opens the dialog. The second lands on whatever has the focus there, so the
  // folder chooser must be focused from the start.
  await page.keyboard.press("Enter");
  await dialog.getByText("/home/anna/shop/").waitFor();
  await page.keyboard.press("Tab");
  // The spaces around the name are typed to show that they are trimmed: the core is expected to
  // get "My shop".
  await page.keyboard.type(" My shop ");
  await page.keyboard.press("Tab");
  await page.keyboard.press("Tab");
  await page.keyboard.press("Enter");
  await dialog.waitFor({ state: "detached" });

  expect(created).toEqual([{ name: "My shop", localPath: "/home/anna/shop/" }]);
  expect(await heard()).toEqual([shop]);
  // Closing the dialog must give the focus back to the button that opened it.
  expect(await button("add").evaluate((it) => it === document.activeElement)).toBe(true);
});

test("the folder names the project until the owner types, and a cancelled chooser keeps both", async () => {
  let path: string | null = null;
  let asked = 0;
  const { dialog, button } = await openPiece("add", {
    "dialog:choose-folder": () => {
      asked += 1;
      return { path };
    },
  });
  await button("add").click();
  const name = dialog.getByRole("textbox");
  const folder = dialog.getByRole("button", { name: /folder/ });
  const choose = async (next: string) => {
    path = next;
    // The click is part of what is repeated, so the chooser may be asked several times for one
    // folder. That is why asked is compared with an earlier count and not with a fixed number.
    await until(async () => {
      await folder.click();
      expect(await dialog.getByText(next).isVisible()).toBe(true);
    });
  };

  await choose("/apps/first");
  path = null;
  const before = asked;
  // A cancelled chooser changes nothing on the screen, so the growing count is the sign that its
  // answer was given.
  await folder.click();
  await until(() => expect(asked).toBeGreaterThan(before));
  expect(await dialog.getByText("/apps/first").isVisible()).toBe(true);
  await choose("/apps/second");
  expect(await name.inputValue()).toBe("second");

  // A single space counts as typed: the name is too blank to submit, yet the next folder may not
  // replace it.
  await name.fill(" ");
  expect(await button("Add").isDisabled()).toBe(true);
  await choose("/apps/third");
  expect(await name.inputValue()).toBe(" ");
});

test("a refused folder shows the core's sentence, and Enter tries again", async () => {
  const refusals: (() => void)[] = [];
  const { page, dialog, button, heard } = await openPiece("add", {
    "dialog:choose-folder": () => ({ path: "/apps/shop" }),
    "projects:create": () =>
      new Promise((_, reject) => {
        refusals.push(() => reject(new Error("Another project already uses this folder")));
      }),
  });
  // With no request waiting, shift gives undefined and expect.fail throws, so until tries again.
  // Once there is one it is taken off the list, so one call refuses one request.
  const refuse = () => until(() => (refusals.shift() ?? expect.fail("not asked yet"))());
  await button("add").click();
  await button("Choose folder…").click();
  await button("Add").press("Enter");
  await refuse();
  await dialog.getByRole("alert").waitFor();
  expect(await dialog.getByRole("alert").innerText()).toBe(
    "Another project already uses this folder",
  );
  // While it was under way, nothing could have the focus.
  await button("Add").and(page.locator(":focus")).waitFor();
  await page.keyboard.press("Enter");
  await button("Adding…").waitFor();
  // The focus is moved while the second request is under way. After the refusal it has to stay in
  // the text field and not jump back to "Add".
  await dialog.getByRole("textbox").focus();
  await refuse();
  await button("Add").waitFor();
  expect(await dialog.getByRole("textbox").and(page.locator(":focus")).count()).toBe(1);
  expect(await heard()).toEqual([]);
});

test("a project whose dialog was left with Escape is still handed over", async () => {
  let answer: ((project: typeof shop) => void) | undefined;
  const { page, dialog, button, heard } = await openPiece("add", {
    "dialog:choose-folder": () => ({ path: "/apps/shop" }),
    "projects:create": () =>
      new Promise((resolve) => {
        answer = resolve;
      }),
  });
  await button("add").click();
  await button("Choose folder…").click();
  await button("Add").click();
  // Leaving before the core was asked would be another case, so Escape waits until the resolver
  // exists.
  await until(() => expect(answer).toBeDefined());
  expect(await button("Adding…").isDisabled()).toBe(true);
  await page.keyboard.press("Escape");
  await dialog.waitFor({ state: "detached" });
  answer?.(shop);
  await until(async () => expect(await heard()).toEqual([shop]));
});

test("a project is removed at the second try, and Enter on the opened dialog keeps it", async () => {
  let tries = 0;
  const { page, dialog, button, heard } = await openPiece("remove", {
    "projects:remove": () => {
      tries += 1;
      if (tries === 1) throw new Error("no room");
      return { ok: true };
    },
  });
  await button("remove").click();
  await page.keyboard.press("Enter");
  await dialog.waitFor({ state: "detached" });
  // Enter on the fresh dialog closed it without a request, so the focus was not on the removing
  // button.
  expect(tries).toBe(0);

  await button("remove").click();
  await button("Remove from Korvel").click();
  await dialog.getByText("Korvel could not remove this project: no room").waitFor();
  await button("Try again").click();
  await until(async () => expect(await heard()).toEqual(["1"]));
  // It waits to be taken away.
  expect(await button("Removing…").isDisabled()).toBe(true);
});

test("what cannot be left stays, however often Escape is pressed, and Enter clears nothing", async () => {
  const { page, dialog, heard } = await openPiece("recovery");
  await dialog.waitFor();
  // Escape is pressed twice because a browser may let a repeated one close a modal dialog even if
  // the page prevented the first.
  for (const key of ["Escape", "Escape", "Enter"]) await page.keyboard.press(key);
  expect(await dialog.isVisible()).toBe(true);
  expect(await heard()).toEqual([]);
});

test("Escape closes only the dialog on top, also when nothing was pressed before", async () => {
  const { page, button } = await openPiece("stacked");
  // A dispatched event is no real input, so the browser does not count it as the user having
  // touched the page. Escape has to work in that state too.
  await button("lower").dispatchEvent("click");
  await button("upper").dispatchEvent("click");
  const titles = () => page.getByRole("dialog").getByRole("heading").allInnerTexts();
  await until(async () => expect(await titles()).toEqual(["Lower", "Upper"]));
  await page.keyboard.press("Escape");
  await until(async () => expect(await titles()).toEqual(["Lower"]));
  await page.keyboard.press("Escape");
  await until(async () => expect(await titles()).toEqual([]));
});

test("the palette runs its first row on Enter and starts empty again", async () => {
  const { page, dialog, button, heard } = await openPiece("palette");
  await button("palette").click();
  await page.keyboard.type("zz");
  await page.keyboard.press("Enter");
  expect(await dialog.innerText()).toBe("Nothing here matches “zz”. Try fewer letters.");
  await page.keyboard.press("Control+A");
  await page.keyboard.type("proj");
  await page.keyboard.press("Enter");
  await dialog.waitFor({ state: "detached" });
  expect(await heard()).toEqual(["Add project"]);

  await button("palette").click();
  // After "proj" ran a row, the full list is back with "Go home" first, so the old query was
  // dropped.
  expect(await dialog.getByRole("button").allInnerTexts()).toEqual([
    "Go home\npress Enter",
    "Add project",
  ]);
});

test("a press beside the palette closes it, selecting its text does not", async () => {
  const { page, dialog, button } = await openPiece("palette");
  await button("palette").click();
  await page.keyboard.type("home");
  const field = await dialog.getByRole("textbox").boundingBox();
  if (!field) throw new Error("the field is not drawn");
  await page.mouse.move(field.x + 60, field.y + 20);
  await page.mouse.down();
  // The press begins in the field and ends beside the palette. A browser then sends the click to
  // an ancestor of both places, which must not be taken for a press outside.
  await page.mouse.move(10, field.y + 20);
  await page.mouse.up();
  expect(await dialog.isVisible()).toBe(true);
  await page.mouse.click(10, 10);
  await dialog.waitFor({ state: "detached" });
});

/*
 * Checks in a browser how the top bar arranges itself and how it answers to keyboard and pointer.
 * openLine opens the page, hands it its contents through the global show and waits for the tabs
 * and the fonts; the tests then resize the window, change the contents or press keys. What came of
 * it is read back from the page: the data-arrangement attribute, the focused element or the list
 * told. Functions given to evaluate run in the page, so they can use nothing of this module but
 * what is passed in.
 */
import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { nextFrame, windowPage } from "./page";
import type { Shown } from "./top-bar.page";

const open = windowPage("test/window/top-bar.page.tsx");

/**
 * Fields left out of shown keep the defaults: English, two projects, not shared.
 */
async function openLine(shown: Partial<Shown> = {}, width = 1440): Promise<Page> {
  const page = await open({ viewport: { width, height: 600 } });
  await page.evaluate((all) => globalThis.show(all), {
    language: "en" as const,
    projects: ["Choir planner for the whole season", "Shop"],
    isShared: false,
    ...shown,
  });
  // React may draw after show has returned, so the tabs are waited for.
  await page.getByRole("tablist").waitFor();
  // Letters of another width than the final ones would give other results.
  await page.evaluate(() => document.fonts.ready);
  return page;
}

const arrangement = (page: Page) =>
  page.locator("[data-arrangement]").getAttribute("data-arrangement");

/** Runs in the page: everything in the line that cannot be seen whole, in its own place. */
function whatDoesNotFit(): string[] {
  const row = document.querySelector("[data-arrangement]") as HTMLElement;
  // The row's right padding is not room for controls, so the edge lies inside it.
  const edge =
    row.getBoundingClientRect().right - Number.parseFloat(getComputedStyle(row).paddingRight);
  // A button inside a select is part of it. Counted by itself it would seem to cover the select,
  // which comes just before it in the list.
  const controls = [...row.querySelectorAll("button, select")].filter(
    (control) => !control.closest("select > *"),
  );
  return controls.flatMap((control, index) => {
    const name = control.getAttribute("aria-label") ?? control.textContent ?? "";
    const box = control.getBoundingClientRect();
    // The first control has none before it and is held against 0, the left edge of the window. The
    // half pixel below leaves room for rounding.
    const before = controls[index - 1]?.getBoundingClientRect().right ?? 0;
    const isLast = index === controls.length - 1;
    return [
      ...(box.left < before - 0.5 ? [`${name} covers what is before it`] : []),
      // Its picture stands on the edge, so the button itself reaches beyond it.
      ...(box.right > edge + (isLast ? 8.5 : 0.5) ? [`${name} reaches beyond the row`] : []),
      ...(box.height > 52 ? [`${name} wraps`] : []),
    ];
  });
}

/** Down to a width at which every language needs the tightest line. */
const STEPS = 44;

test.each(["de", "ja", "fr"] as const)(
  "in %s the line fits at every width, and comes back",
  async (language) => {
    const page = await openLine({ language, isShared: true });
    // Hears of each new size after the line itself and before the paint.
    await page.evaluate(`
    globalThis.painted = [];
    new ResizeObserver(() => painted.push(...(${whatDoesNotFit})()))
      .observe(document.querySelector("[data-arrangement]"));
  `);

    // From 1440 down to 1440 - 20 * 43 = 580 pixels.
    const narrowing = Array.from({ length: STEPS }, (_, step) => 1440 - 20 * step);
    const seen: (string | null)[] = [];
    // The way back begins with 580 once more, so seen ends with 88 entries, 44 for each direction.
    for (const width of [...narrowing, ...narrowing.toReversed()]) {
      await page.setViewportSize({ width, height: 600 });
      await nextFrame(page);
      seen.push(await arrangement(page));
    }

    // A ResizeObserver also reports once when it starts to observe, so the first layout is checked
    // along with the later ones.
    expect(await page.evaluate("painted")).toEqual([]);
    const [there, back] = [seen.slice(0, STEPS), seen.slice(STEPS)];
    // Keeps a name where it differs from the one before it. Three names thus mean three unbroken
    // stretches, with no flicker back to a wider arrangement on the way down.
    expect(there.filter((name, step) => name !== there[step - 1])).toEqual([
      "wide",
      "narrow",
      "tight",
    ]);
    // A width must give the same arrangement whether it is reached from above or from below.
    expect(back).toEqual(there.toReversed());
  },
);

test("shorter words get the wide line back in the same window", async () => {
  const page = await openLine({ language: "de" }, 1170);
  expect(await arrangement(page)).toBe("narrow");
  // The window stays 1170 pixels wide, so the bar has to measure again because its contents
  // changed, without any resize.
  await page.evaluate(() =>
    globalThis.show({ language: "en", projects: ["Shop"], isShared: false }),
  );
  await nextFrame(page);
  expect(await arrangement(page)).toBe("wide");
});

test("the menu of further actions works by keyboard alone", async () => {
  const page = await openLine({}, 900);
  const more = page.getByRole("button", { name: "More: Stop, Add project" });
  const focused = () => page.evaluate(() => document.activeElement?.textContent);
  // Listens at the document, so told also collects the keys that bubble up that far. A key whose
  // event is stopped on the way is missing from it.
  await page.evaluate(() =>
    document.addEventListener("keydown", ({ key }) => globalThis.told.push(key)),
  );

  await more.focus();
  // ArrowDown on the closed button opens the menu at its first entry. From there ArrowUp wraps
  // round to the last, and ArrowDown back to the first.
  await page.keyboard.press("ArrowDown");
  expect(await focused()).toBe("Stop");
  await page.keyboard.press("ArrowUp");
  expect(await focused()).toBe("Add project");
  await page.keyboard.press("ArrowDown");
  expect(await focused()).toBe("Stop");

  // Escape is meant for the menu alone.
  await page.evaluate(() => globalThis.told.splice(0));
  await page.keyboard.press("Escape");
  expect(await page.getByRole("menu").count()).toBe(0);
  expect(await more.evaluate((button) => button === document.activeElement)).toBe(true);
  expect(await page.evaluate(() => globalThis.told)).toEqual([]);

  // The focus is back on the button: the first Enter opens the menu, the second chooses Stop, its
  // first entry.
  await page.keyboard.press("Enter");
  await page.keyboard.press("Enter");
  expect(await page.evaluate(() => globalThis.told)).toContain("stop");
  expect(await more.evaluate((button) => button === document.activeElement)).toBe(true);

  // Tab closes the menu and moves on to the control after it, so the keyboard is not caught
  // inside.
  await page.keyboard.press("ArrowDown");
  await page.keyboard.press("Tab");
  expect(await page.getByRole("menu").count()).toBe(0);
  expect(await page.evaluate(() => document.activeElement?.getAttribute("aria-label"))).toBe(
    "Settings",
  );
});

test("a press outside closes the menu and goes where it was meant to", async () => {
  const page = await openLine({}, 900);
  await page.getByRole("button", { name: /^More/ }).click();
  // Playwright clicks an element only where nothing covers it, so a layer that swallowed the press
  // would make this time out.
  await page.getByRole("tab", { name: "Versions" }).click();
  expect(await page.getByRole("menu").count()).toBe(0);
  expect(await page.getByRole("tab", { selected: true }).textContent()).toBe("Versions");
});

test("the status unfolds under the line and folds away on Escape", async () => {
  const page = await openLine();
  const pill = page.getByRole("button", { name: "Running on this computer" });
  const detail = page.getByText("Your app is running on this computer.");
  await pill.click();
  // Clicking plain text takes the focus off the pill, so Escape has to work from there too and
  // bring the focus back.
  await detail.click();
  await page.keyboard.press("Escape");
  expect(await detail.count()).toBe(0);
  expect(await pill.evaluate((button) => button === document.activeElement)).toBe(true);
});

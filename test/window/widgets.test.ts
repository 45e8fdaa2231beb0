/*
 * Drives single pieces in a browser page and checks what needs a real layout: computed colours,
 * dragged widths and line breaks. Each test opens its own page. The first two put their piece up
 * with showPiece, and again after a reload, which empties the page but keeps what was stored.
 */
import { expect, test } from "vitest";
import { textsIn } from "../../shared/texts/catalogue";
import { until } from "../until";
import { windowPage } from "./page";

const open = windowPage("test/window/widgets.page.tsx");

test("the theme choice is there before anything is drawn, and the core hears of every change", async () => {
  const told: unknown[] = [];
  const page = await open({
    colorScheme: "light",
    core: {
      "pane:appearance": ({ appearance }: { appearance: string }) => {
        told.push(appearance);
        return { ok: true };
      },
    },
  });
  const drawn = () => page.evaluate(() => getComputedStyle(document.documentElement).colorScheme);
  const background = () =>
    page.evaluate(() => getComputedStyle(document.documentElement).backgroundColor);
  const light = await background();
  await page.evaluate(() => globalThis.showPiece("theme"));
  // While the choice is "system", both the output and the button carry that text, and waitFor
  // refuses a locator with two matches; hence first().
  await page.getByText("system", { exact: true }).first().waitFor();

  await page.emulateMedia({ colorScheme: "dark" });
  await until(() => expect(told.at(-1)).toBe("dark"));
  expect(await background()).not.toBe(light);

  await page.getByRole("button", { name: "dark" }).click();
  await until(async () => expect(await drawn()).toBe("dark"));
  // The look is read before showPiece is called again, so it must come from the page's own start
  // and not from the Theme piece.
  await page.reload();
  expect(await drawn()).toBe("dark");

  // The same look again, because the computer changed.
  await page.evaluate(() => globalThis.showPiece("theme"));
  await page.getByRole("status").getByText("dark").waitFor();
  // Marks where the earlier messages end, so that the check below sees only what the change to
  // light brings: one more "dark", since the choice outweighs the computer.
  const before = told.length;
  await page.emulateMedia({ colorScheme: "light" });
  await until(() => expect(told.slice(before)).toEqual(["dark"]));
});

test("a list takes the width it is dragged to, and keeps it", async () => {
  const page = await open({ viewport: { width: 1000, height: 600 } });
  await page.evaluate(() => globalThis.showPiece("list"));
  const handle = page.getByRole("separator", { name: "Wider" });
  const width = () => handle.getAttribute("aria-valuenow");
  const stored = () => page.evaluate(() => localStorage.getItem("korvel.list-width.notes"));
  const drag = async (by: number) => {
    // Measured anew for each drag, because the handle moves with the width.
    const box = await handle.boundingBox();
    if (!box) throw new Error("the handle is not drawn");
    const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
    await page.mouse.move(x, y);
    await page.mouse.down();
    await page.mouse.move(x + by, y, { steps: 3 });
    await page.mouse.up();
  };

  expect(await width()).toBe("288");
  // Neither a press without movement nor a double click at the fallback width may store anything.
  await drag(0);
  await handle.dblclick();
  expect(await stored()).toBeNull();

  // 288 + 60 gives 348, the arrow key takes off 24 to give 324, and 2000 more stops at the limit
  // of 640.
  await drag(60);
  expect([await width(), await stored()]).toEqual(["348", "348"]);
  await handle.press("ArrowLeft");
  expect([await width(), await stored()]).toEqual(["324", "324"]);
  await drag(2000);
  expect([await width(), await stored()]).toEqual(["640", "640"]);

  // What is chosen outlives a window that has no room for it.
  await page.setViewportSize({ width: 700, height: 600 });
  await until(async () => expect([await width(), await stored()]).toEqual(["340", "640"]));
  await page.reload();
  await page.evaluate(() => globalThis.showPiece("list"));
  expect([await width(), await stored()]).toEqual(["340", "640"]);
  // Goes back to the fallback of 288, and this time stores it in place of 640.
  await handle.dblclick();
  expect([await width(), await stored()]).toEqual(["288", "288"]);
});

test("no Japanese line begins with a small letter", async () => {
  const page = await open();
  const texts = Object.values(textsIn("ja")).flatMap((entry = "") =>
    typeof entry === "string" ? entry : Object.values(entry),
  );
  const begun = await page.evaluate((sentences) => {
    document.documentElement.lang = "ja";
    const paragraph = document.body.appendChild(document.createElement("p"));
    const letter = document.createRange();
    // Gives the top edge of a single character. The text node is looked up at each call, since
    // setting textContent replaces it.
    const lineOf = (at: number) => {
      letter.setStart(paragraph.firstChild as Text, at);
      letter.setEnd(paragraph.firstChild as Text, at + 1);
      return letter.getBoundingClientRect().top;
    };
    return sentences.filter((sentence) => {
      paragraph.textContent = sentence;
      const small = [...sentence.matchAll(/[ぁぃぅぇぉっゃゅょァィゥェォッャュョー]/g)];
      for (let width = 200; width <= 600; width += 20) {
        paragraph.style.width = `${width}px`;
        // A greater top than the character before means that the line broke just ahead of the
        // small letter. At index 0 there is nothing before it to compare.
        if (small.some(({ index }) => index > 0 && lineOf(index) > lineOf(index - 1))) return true;
      }
      return false;
    });
  }, texts);
  // The browser's phrases end within some words. A word joiner in the text holds these together.
  expect(begun).toEqual([]);
});

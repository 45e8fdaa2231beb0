/*
 * Presses, types, scrolls and drags in a real window that shows a page in a box, and checks what
 * arrives in the page and what the window shows of it. In each test `page` is the window around
 * the box, while `run`, `click`, `placeOf` and `becomes` are about the page inside it. The two
 * sides follow each other with a delay, so results are awaited with `becomes` or `until` instead
 * of being read once. The helpers for pointer and picture read the window's side, from the element
 * and the canvas that stand for the page.
 */
import type { Page } from "playwright-core";
import { expect, test, vi } from "vitest";
import { until } from "../../../test/until";
import { openWebView } from "../../../test/web-view";

/**
 * The box follows these two in the order of the Tab key. From `field` a Tab goes into the page,
 * and past the page's last field the round starts again at `before`.
 */
const WINDOW = '<button id="before">Before</button> <input id="field" value="of the window">';

/** What the window shows at the pointer: its shape and a tooltip. */
function pointerOf(page: Page) {
  // The view's element is a child of `html` itself, beside the body, so the selector cannot meet a
  // div of the window's own content.
  return page.evaluate(() => {
    const view = document.querySelector<HTMLElement>("html > div");
    return [view?.style.cursor, view?.title];
  });
}

test("a page hears the mouse and the keys, and no others while the window has them", async () => {
  const { page, becomes, click, pressAll } = await openWebView(
    '<input id="name" value="An"><textarea id="wish"></textarea>',
    { window: WINDOW },
  );
  // The place is a share of the element's width. At 0.9 the press falls behind the short text, so
  // the cursor stands after "An" and "ña" makes it "Anña".
  await click("#name", { right: 0.9 });
  await page.keyboard.type("ña");
  await becomes("document.querySelector('#name').value", "Anña");
  // Home and Delete take the "A" away and Control+z brings it back, so the field is expected
  // unchanged when Tab moves on to the text area.
  await pressAll("Home", "Delete", "Control+z", "Tab");
  await page.keyboard.type("Pie\nCake");
  await becomes("[...document.querySelectorAll('input, textarea')].map((field) => field.value)", [
    "Anña",
    "Pie\nCake",
  ]);

  // A press in the window takes the keys from the page. Its field must lose the focus too, which
  // shows as the body being the active element again.
  await page.click("#field");
  await becomes("document.activeElement.tagName", "BODY");
  await pressAll("End", "!");
  expect(await page.inputValue("#field")).toBe("of the window!");
  // Tab leads back to the text area, where the cursor was left behind "Cake". ArrowUp and Home
  // bring it to the start of the first line, so the "A" lands before "Pie".
  await pressAll("Tab", "ArrowUp", "Home", "A");
  await becomes("document.querySelector('#wish').value", "APie\nCake");
});

test("the Tab key leads through the page's fields and on through the window", async () => {
  const { page, becomes, pressAll } = await openWebView('<input id="first"><input id="last">', {
    window: WINDOW,
  });
  const activeInWindow = () => page.evaluate(() => document.activeElement?.id);

  await page.focus("#field");
  // The first Tab enters the page at `first`, the second goes on to `last`, and the third leaves
  // the page for the window's first control.
  await pressAll("Tab", "1", "Tab", "2", "Tab");
  await becomes("[first.value, last.value]", ["1", "2"]);
  await until(async () => expect(await activeInWindow()).toBe("before"));

  await pressAll("Shift+Tab");
  // From the window's first control the way there leads through the browser, which takes its time.
  await becomes("document.activeElement.id", "last");
  // A field reached with the Tab key has its text selected, so "3" replaces the "2" in `last` and
  // "4" replaces the "1" in `first`. One more step back ends in the window's `field`.
  await pressAll("3", "Shift+Tab", "4", "Shift+Tab");
  await becomes("[first.value, last.value]", ["4", "3"]);
  await until(async () => expect(await activeInWindow()).toBe("field"));
});

test("a notch of the wheel is a smooth movement, unless its owner wishes for less motion", async () => {
  const { page, run, becomes, placeOf } = await openWebView(
    `<b>Menu</b><p style="height: 9000px"></p>
    <script>
      let turns = [];
      addEventListener("wheel", ({ deltaY }) => turns.push(deltaY));
    </script>`,
  );
  await page.mouse.move(...(await placeOf("b")));
  await page.mouse.wheel(0, 120);
  // The parts must add up to the full notch of 120, and the next line asks for more than one part.
  // Together they show that the movement is spread out without losing any of it.
  await becomes("turns.reduce((sum, turn) => sum + turn, 0)", 120);
  expect(await run("turns.length")).toBeGreaterThan(1);

  // The wish is set on the window, and the wheel over the page has to follow it. The list is
  // emptied first, so one entry of 120 means that the second notch came in one piece.
  await page.emulateMedia({ reducedMotion: "reduce" });
  await run("turns = []");
  await page.mouse.wheel(0, 120);
  await becomes("turns", [120]);
});

test("the keys that reload and close are about the page, and leave the window alone", async () => {
  const { page, view, becomes, click, pressAll } = await openWebView("<input>", { window: WINDOW });
  const closeAsked = vi.fn();
  view.onCloseAsked(closeAsked);
  await click("input");
  await pressAll("A", "Control+r");
  // An empty field is the sign of the reload, because the new document knows nothing of the "A"
  // typed before it.
  await becomes("document.querySelector('input').value", "");
  await pressAll("Control+w");
  // Control+w is merely passed on to whoever listens. The surface closes nothing by itself, so the
  // view is still there afterwards.
  await until(() => expect(closeAsked).toHaveBeenCalledOnce());
  // The window can still be asked for its field, and neither the "A" nor the shortcuts changed
  // what is in it.
  expect(await page.inputValue("#field")).toBe("of the window");
});

test("a page cannot lead the keys out into the window with a Tab key of its own", async () => {
  const { page, becomes, click } = await openWebView(
    `<input id="field">
    <script>
      left = 0;
      onblur = () => left++;
      field.oninput = () => {
        dispatchEvent(new KeyboardEvent("keydown", { key: "Tab" }));
        open("/").close();
      };
    </script>`,
    { window: WINDOW },
  );
  // Window and page both have an element called `field`. This press is in the page's, whereas
  // `page.click` would take the window's.
  await click("#field");
  await page.keyboard.type("A");
  // The window that the page opens takes the focus from it for a moment. Waiting for that blur
  // makes sure that the remaining letters are typed after the disturbance, and they must still
  // reach the field.
  await becomes("left", 1);
  await page.keyboard.type("nna");
  await becomes("field.value", "Anna");
});

test("a field that a page chooses by itself waits until the owner comes", async () => {
  // The title changes when the field loses the focus, which makes visible from outside that the
  // focus the page gave itself was taken back.
  const form = `<input id="name" autofocus onblur="document.title = 'waiting'"><input>`;
  const { page, view, port, becomes, pressAll } = await openWebView("", {
    window: WINDOW,
    others: { "/form": form },
  });
  await view.load(`http://localhost:${port}/form`);
  // News of a focused field that comes while the window has the keys is answered with an order to
  // give the focus up. Without that, a text cursor would blink in the page while the owner writes
  // elsewhere.
  await until(() => expect(view.title()).toBe("waiting"));
  await page.focus("#field");
  await pressAll("Tab", "A");
  await becomes("document.querySelector('#name').value", "A");
});

test("text is copied from the page and pasted into it, as the page's own code wants it", async () => {
  const { page, run, becomes, click, pressAll } = await openWebView(
    `<textarea id="plain">Cake</textarea><div id="rich" contenteditable>Pie</div>
    <script>
      pasted = [];
      addEventListener("copy", () => pasted.push("copied"));
      addEventListener("paste", ({ clipboardData: { files, types } }) =>
        pasted.push(files[0]?.type ?? types.join()));
      rich.addEventListener("copy", (event) => {
        event.preventDefault();
        event.stopPropagation();
        event.clipboardData.setData("text/plain", "chosen");
      });
    </script>`,
    { window: WINDOW },
  );
  // Control+a makes each paste replace the one before, so this can be repeated inside `until` as
  // long as the copied text is still on its way.
  const pasteIntoWindow = async () => {
    await page.click("#field");
    await pressAll("Control+a", "Control+v");
    return page.inputValue("#field");
  };

  await click("#plain");
  await pressAll("Control+a", "Control+c");
  // The press in the window's field takes the focus from the page, perhaps before news of the copy
  // has come. The surface still accepts such news for 3000 ms after the focus has changed, so the
  // text is not lost.
  await until(async () => expect(await pasteIntoWindow()).toBe("Cake"));
  await click("#rich");
  await pressAll("Control+a", "Control+c");
  // The listener on `rich` cancels the usual copy, sets a text of its own and lets no listener
  // further out hear of it. "chosen" instead of "Pie" means that the page's word counted.
  await until(async () => expect(await pasteIntoWindow()).toBe("chosen"));

  // The copy from `plain` was noted in the same list, and it has to go before the pastes are
  // counted.
  await run("pasted = []");
  await page.fill("#field", "Tart");
  await pressAll("Control+a", "Control+x");
  await click("#plain");
  await pressAll("Control+a", "Control+v");
  // The page must hear one paste. A second event would add another entry to the list, and a lost
  // one would leave "Tart" alone.
  await becomes("[plain.value, ...pasted]", ["Tart", "text/plain"]);

  // The keyboard cannot bring a file to the clipboard here, so the event is made by hand. It goes
  // to the text area in the window that takes the keys for the page; the page's own one is no
  // element of the window.
  await page.locator("textarea").evaluate((field) => {
    const clipboardData = new DataTransfer();
    clipboardData.items.add(new File(["a picture"], "cake.png", { type: "image/png" }));
    field.dispatchEvent(new ClipboardEvent("paste", { clipboardData }));
  });
  await becomes("pasted.at(-1)", "image/png");
});

test("a paste is no press in a frame of another site", async () => {
  const { page, run, becomes, click, pressAll, port } = await openWebView(
    `<input id="field"><iframe id="other"></iframe><script>onmessage = ({ data }) => { told = data }</script>`,
    {
      window: WINDOW,
      others: {
        "/other": `<script>
          onmessage = () => top.postMessage(navigator.userActivation.hasBeenActive, "*");
          onmessage();
        </script>`,
      },
    },
  );
  await run(`other.src = "http://127.0.0.1:${port}/other"`);
  await becomes("told", false);
  await page.click("#field");
  await pressAll("Control+a", "Control+c");
  await click("#field");
  await pressAll("Control+v");
  await becomes("field.value", "of the window");
  // Forgetting the first answer makes sure that the next `false` is a new one. A frame that was
  // once pressed keeps `hasBeenActive` for good, so a single look after the paste is enough.
  await run("told = null; other.contentWindow.postMessage(0, '*')");
  await becomes("told", false);
});

test("an input method writes into the page, and its own window stands at the text cursor", async () => {
  const { page, becomes, placeOf, click } = await openWebView(
    '<textarea id="wish" style="width: 200px">Pie, </textarea>',
  );
  await click("#wish");
  await page.keyboard.press("End");
  const browser = await page.context().newCDPSession(page);
  const compose = (text: string) => {
    // Both ends lie behind the last character, which puts the cursor at the end of the text being
    // composed, as it is while somebody types.
    const selection = { selectionStart: text.length, selectionEnd: text.length };
    return browser.send("Input.imeSetComposition", { text, ...selection });
  };

  await compose("に");
  // Each composition replaces the one before, so the field reads "にほ" and not "ににほ".
  await compose("にほ");
  await becomes("wish.value", "Pie, にほ");
  const [middle] = await placeOf("#wish");
  // The window's text area has to stand where the page's cursor is. The field is 200 pixels wide,
  // so the short text ends left of its middle, and a box left at the field's edge would lie too
  // far off.
  await until(async () => {
    const box = await page.locator("textarea").boundingBox();
    expect(box?.x).toBeGreaterThan(middle - 70);
    expect(box?.x).toBeLessThan(middle);
  });
  // The finished text takes the place of the composed "にほ" instead of following it.
  await browser.send("Input.insertText", { text: "日本" });
  await becomes("wish.value", "Pie, 日本");
  await compose("か");
  // An empty composition is one that was given up, and its "か" must leave no trace.
  await compose("");
  await becomes("wish.value", "Pie, 日本");
});

test("what is dragged goes on outside the box, and a page's own things are dropped in it", async () => {
  const { page, becomes, placeOf, pressAll } = await openWebView(`
    <p id="text">Apple pie</p><div id="cake" draggable="true">Cake</div>
    <div id="basket" style="height: 100px">Basket</div>
    <script>
      heard = [];
      cake.ondragend = ({ type }) => heard.push(type);
      cake.ondragstart = ({ type, dataTransfer }) => {
        heard.push(type);
        dataTransfer.setData("text/plain", "a cake");
      };
      basket.ondragover = (event) => event.preventDefault();
      basket.ondrop = ({ dataTransfer }) => basket.append(cake, dataTransfer.getData("text/plain"));
    </script>`);

  await page.mouse.move(...(await placeOf("#text", { right: 0 })));
  await page.mouse.down();
  const [, y] = await placeOf("#text");
  // The box ends at 640, so 700 is outside it. The selection must go on growing to the end of the
  // line although the mouse has left the picture.
  await page.mouse.move(700, y, { steps: 3 });
  await becomes("String(getSelection())", "Apple pie");
  await page.mouse.up();

  const dragCake = async () => {
    await page.mouse.move(...(await placeOf("#cake", { right: 0.01 })));
    await page.mouse.down();
    await page.mouse.move(...(await placeOf("#cake", { right: 0.1 })), { steps: 3 });
    // The browser starts a drag only after some movement with the button held. Going on to the
    // basket before the page has heard of the start could turn the rest into mere mouse movement.
    await becomes("heard.at(-1)", "dragstart");
    await page.mouse.move(...(await placeOf("#basket")), { steps: 3 });
  };
  await dragCake();
  // Escape ends the drag while the button is still down, so the button is released separately
  // before the next round can press it again.
  await pressAll("Escape");
  await becomes("heard.at(-1)", "dragend");
  await page.mouse.up();
  await dragCake();
  await page.mouse.up();
  // "a cake" stands here once. Had the cancelled drag dropped something as well, its text would be
  // there a second time.
  await becomes("basket.innerText", "Basket\nCake\na cake");
});

test("a frame of another site has its own pointer, tooltips, keys and clipboard", async () => {
  const { page, run, port, placeOf, pressAll } = await openWebView(
    `<p id="text">Pie</p><button id="button" title="Buy it">Buy</button>
     <i id="own" style="cursor: url(none.png), grab">Own</i><br><iframe id="frame"></iframe>
     <form title="Your order"><input name="title"> <i id="order">Order</i></form>`,
    {
      window: WINDOW,
      others: { "/other": '<a href="/" title="Inside">Link</a><br><input value="Cake">' },
    },
  );
  const becomesOver = async (pointer: string[], ...where: Parameters<typeof placeOf>) => {
    await page.mouse.move(...(await placeOf(...where)));
    await until(async () => expect(await pointerOf(page)).toEqual(pointer));
  };

  await becomesOver(["text", ""], "#text", { right: 0.01 });
  // The paragraph is as wide as the page, but no letters lie at 0.9 of it, so the pointer is the
  // default one there.
  await becomesOver(["default", ""], "#text", { right: 0.9 });
  await becomesOver(["default", "Buy it"], "#button");
  // The picture named first cannot be loaded, so the next shape in the list counts.
  await becomesOver(["grab", ""], "#own");
  // The form has a field named "title", and `form.title` yields that field instead of the text.
  // The tooltip must come from the attribute all the same.
  await becomesOver(["text", "Your order"], "#order");

  await run(`new Promise((resolve) => {
    frame.onload = () => resolve();
    frame.style = "width: 200px; height: 80px; border: 0";
    frame.src = "http://127.0.0.1:${port}/other";
  })`);
  const [x, y] = await placeOf("#frame", { right: 0 });
  await until(async () => {
    // Until the frame has been drawn, the page around it hears the mouse.
    await page.mouse.move(x + 20, y - 25);
    expect(await pointerOf(page)).toEqual(["pointer", "Inside"]);
  });
  await page.mouse.click(x + 60, y);
  await pressAll("End", "s");
  await page.click("#field");
  // Tab returns to the field in the frame, with the cursor where it was, and not to the first
  // control of the page. Otherwise "!" would not follow "Cakes".
  await pressAll("Tab", "!", "Control+a", "Control+c");
  await until(async () => {
    await page.click("#field");
    await pressAll("Control+a", "Control+v");
    expect(await page.inputValue("#field")).toBe("Cakes!");
  });
});

/** Where the picture of the page lies, in the window's own pixels, and what is in it. */
function lookAt(page: Page) {
  return page.evaluate(() => {
    const canvas = document.querySelector("html > div")?.shadowRoot?.querySelector("canvas");
    // Before there is a canvas the answer is null, which lets callers ask again until one appears.
    if (!canvas) return null;
    const { left, top, width, height } = canvas.getBoundingClientRect();
    const copy = new OffscreenCanvas(canvas.width, canvas.height).getContext("2d");
    copy?.drawImage(canvas, 0, 0);
    // The rectangle comes in units that shrink as the window is zoomed. At a factor of 1.1 a width
    // of 600 reads as about 545.5, and multiplying gives 600 again. The colours are those of the
    // three topmost rows at column 50, without their opacity.
    return {
      place: [left, top, width, height].map((length) => Math.round(length * korvel.zoomFactor())),
      dots: [canvas.width, canvas.height],
      lines: [0, 1, 2].map((line) => String(copy?.getImageData(50, line, 1, 1).data.slice(0, 3))),
    };
  });
}

/**
 * Each stripe is one pixel of the page high. At scale 1 the first rows are red, blue, red, and at
 * scale 2 every stripe takes two dots, which gives red, red, blue. A picture that was stretched
 * would mix the two.
 */
const STRIPES = "repeating-linear-gradient(#f00 0 1px, #00f 1px 2px)";
const [red, blue] = ["255,0,0", "0,0,255"];

test.each([
  { scale: 1, lines: [red, blue, red] },
  { scale: 2, lines: [red, red, blue] },
])("on a screen of scale $scale the page has the screen's own dots", async ({ scale, lines }) => {
  const { page, view, run, becomes } = await openWebView(
    `<body style="margin: 0; background: ${STRIPES}">`,
    { browserSwitches: [`--force-device-scale-factor=${scale}`] },
  );
  const sharp = { place: [40, 60, 600, 400], dots: [600 * scale, 400 * scale], lines };
  await until(async () => expect(await lookAt(page)).toEqual(sharp));
  const browser = await page.context().newCDPSession(page);
  const plus = { modifiers: 2, windowsVirtualKeyCode: 187, nativeVirtualKeyCode: 187 };
  await browser.send("Input.dispatchKeyEvent", { type: "rawKeyDown", ...plus });
  await page.waitForFunction(() => korvel.zoomFactor() === 1.1);
  // The zoom belongs to the window alone. The page keeps its place, its number of dots and its
  // sharp stripes.
  await until(async () => expect(await lookAt(page)).toEqual(sharp));

  view.setVisible(false);
  await becomes("document.visibilityState", "hidden");
  // The colour changes while no pictures are made, so the view must fetch a new one when it is
  // seen again instead of keeping the striped one.
  await run("document.body.style.background = 'lime'");
  view.setVisible(true);
  await becomes("document.visibilityState", "visible");
  const lime = { ...sharp, lines: ["0,255,0", "0,255,0", "0,255,0"] };
  await until(async () => expect(await lookAt(page)).toEqual(lime));
});

test("what a page shows on the whole screen fills its box, until Escape", async () => {
  const { page, becomes, click, pressAll } = await openWebView(`
    <body style="margin: 0; background: red">
    <button id="button" style="margin-top: 50px" onclick="video.requestFullscreen()">Larger</button>
    <div id="video" style="background: blue"></div>`);
  // Place and number of dots stay the same in all three states, since "the whole screen" means the
  // box and not the window. Only the colour tells the states apart.
  const filled = (color: string) => ({
    place: [40, 60, 600, 400],
    dots: [600, 400],
    lines: [color, color, color],
  });
  await until(async () => expect(await lookAt(page)).toEqual(filled(red)));
  await click("#button");
  await until(async () => expect(await lookAt(page)).toEqual(filled(blue)));
  await pressAll("Escape");
  await becomes("document.fullscreenElement", null);
  await until(async () => expect(await lookAt(page)).toEqual(filled(red)));
});

test("a page full of detail is drawn coarser while it moves, and sharp as soon as it rests", async () => {
  const { page, run } = await openWebView(`
    <body style="margin: 0; background: ${STRIPES}">
    <canvas id="photo" width="600" height="390" style="position: fixed; top: 10px"></canvas>
    <script>
      const context = photo.getContext("2d");
      const pictures = [0, 1].map(() => {
        const picture = context.createImageData(600, 390);
        picture.data.forEach((_, place) => (picture.data[place] = Math.random() * 256));
        return picture;
      });
      const draw = () => {
        pictures.reverse();
        context.putImageData(pictures[0], 0, 0);
        next = requestAnimationFrame(draw);
      };
    </script>`);
  const lines = async () => (await lookAt(page))?.lines;
  await until(async () => expect(await lines()).toEqual([red, blue, red]));
  await run("draw()");
  // The top ten rows are stripes that the moving noise does not cover. Drawn coarser, neighbouring
  // rows blend, and no pure red is left among the three that are read.
  await until(async () => expect(await lines()).not.toContain(red));
  await run("cancelAnimationFrame(next)");
  await until(async () => expect(await lines()).toEqual([red, blue, red]));
});

test("a page that moves on and on is drawn seldom while the owner is away", async () => {
  const { page } = await openWebView(`
    <body>
    <script>
      (function turn(time) {
        document.body.style.background = \`hsl(\${time / 10}deg 100% 50%)\`;
        requestAnimationFrame(turn);
      })(0);
    </script>`);
  /** How long the window waits for the next ones. */
  const timeOfPictures = () =>
    page.evaluate(async () => {
      // The window turns each picture into a bitmap with this function, so a wrapper around it can
      // count them. It hands every picture on to the real one, and that is put back after the
      // fifth.
      const read = createImageBitmap;
      const begun = performance.now();
      await new Promise<void>((resolve) => {
        let left = 5;
        globalThis.createImageBitmap = ((picture: Blob) => {
          if (--left === 0) resolve();
          return read(picture);
        }) as typeof read;
      });
      globalThis.createImageBitmap = read;
      return performance.now() - begun;
    });

  await page.clock.install();
  await page.mouse.move(100, 100);
  // The window's clock jumps half an hour ahead without a touch of the mouse, which is what makes
  // the owner count as away.
  await page.clock.fastForward(30 * 60_000);
  // Five pictures in more than a second means over 200 ms for each on average, although the page
  // changes with every frame.
  await until(async () => expect(await timeOfPictures()).toBeGreaterThan(1000));
  await page.mouse.move(110, 110);
  await until(async () => expect(await timeOfPictures()).toBeLessThan(1000));
});

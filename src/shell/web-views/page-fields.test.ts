/*
 * Fields of a web page are worked here as an owner would, with mouse and keys, in a page that
 * `openWebView` loads. Two sides are watched: `page` is the window around the web page, where the
 * copy of a field, its list or a menu appears, while `run` and `becomes` look at what the web
 * page's own code has got. A test therefore waits for the copy in the window before it presses a
 * key, and then for the result in the page, as the two sides do not move in step.
 */
import { mkdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test, vi } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { openWebView } from "../../../test/web-view";

/** Keeps what a page's own code hears, also in a frame. */
const LISTEN = `<script>
  if (top === window) heard = [];
  onmessage = ({ data }) => heard.push(data);
  for (const name of ["input", "change", "cancel"]) {
    addEventListener(name, ({ target }) => top.postMessage(name + " " + target.value, "*"));
  }
</script>`;
/**
 * Apple is chosen at the start, so a single ArrowDown passes over the disabled pear and lands on
 * cake, in another group level than the start.
 */
const LIST = `<select id=field>
  <optgroup label=Fruit><option>apple<option disabled>pear</optgroup><option>cake
</select>`;

// In the calendar ArrowDown moves a week on, from 2027-01-12 to 2027-01-19. Its click goes to a
// button and not to the field, so the field is found only because a click makes the watcher look
// through all fields of the tree.
test.each([
  { field: "a list", html: LIST, heard: ["input cake", "change cake"] },
  {
    field: "a list in a frame of another site",
    html: `<script>
      const frame = "<iframe id=field height=30 src='//127.0.0.1:" + location.port + "/frame'>";
      document.write(frame);
    </script>`,
    heard: ["input cake", "change cake"],
  },
  {
    field: "a calendar that a button opens",
    html: `<button id=field onclick="day.showPicker()">Choose a day</button>
      <input id=day type=date value=2027-01-12>`,
    heard: ["input 2027-01-19", "change 2027-01-19"],
  },
])("the owner chooses from $field, or leaves it with Escape", async ({ html, heard }) => {
  // In the frame `LISTEN` makes no `heard` of its own but posts to the top page, so all cases are
  // read from the same place.
  const others = { "/frame": `<body style="margin: 5px">${LISTEN}${LIST}` };
  const { page, run, becomes, click, pressAll } = await openWebView(LISTEN + html, { others });
  const opened = page.locator("select, input:open");
  await click("#field", { right: 0.1 });
  await opened.waitFor({ state: "attached" });
  await pressAll("Escape");
  await opened.waitFor({ state: "detached" });
  // Leaving the list tells the page nothing, not even a `cancel`, which `LISTEN` would have kept
  // as well. The second round then shows that the same field opens again after that.
  expect(await run("heard")).toEqual([]);

  await click("#field", { right: 0.1 });
  await opened.waitFor({ state: "attached" });
  await pressAll("ArrowDown", "Enter");
  await becomes("heard", heard);
});

test("a text field suggests what fits to the text so far", async () => {
  const { page, becomes, click, pressAll } = await openWebView(`
    <input id=field list=cakes><datalist id=cakes><option>mint pie<option>muffin</datalist>`);
  await click("#field");
  // "m" fits both lines and "mu" only the muffin. Keys pressed before the last list is there could
  // go to one that still begins with the pie.
  await page.keyboard.type("mu");
  // The list comes anew with each letter, and only the last one lacks the pie.
  await page.locator("select:not(:has(option[label='mint pie'])) option[label='muffin']").waitFor();
  // The "s" shows that typing goes on in the page's field, behind the text that was taken:
  // "muffin" becomes "muffins".
  await pressAll("ArrowDown", "Enter", "s");
  await becomes("field.value", "muffins");
});

test("a list stays in the page's box, wherever its field is", async () => {
  // Of the 400 pixels of the field 300 lie beyond the right edge, and thirty lines of 40 pixel
  // text are higher than the box. The list has to be both moved and shortened to fit.
  const { page, click } = await openWebView(`
    <select id=field style="position: fixed; right: -300px; bottom: 0; width: 400px; font-size: 40px">
      ${"<option>A long line over the rest of the window".repeat(30)}
    </select>`);
  await click("#field", { right: 0.1 });
  const list = await page.getByRole("listbox").boundingBox();
  // The box reaches from 40 to 640 across and from 60 to 460 down. A list without a box fails here
  // already, so the zeros further down cannot let it pass.
  expect(list?.x).toBeGreaterThanOrEqual(40);
  expect(list?.y).toBeGreaterThanOrEqual(60);
  expect((list?.x ?? 0) + (list?.width ?? 0)).toBeLessThanOrEqual(640);
  expect((list?.y ?? 0) + (list?.height ?? 0)).toBeLessThanOrEqual(460);
});

test("the owner's files and folders reach the page, chosen or dropped", async () => {
  // The space in the name is escaped in a file address, and `setFiles` has to turn it back into a
  // path.
  const folder = join(temporaryFolder(), "Ana's cakes");
  mkdirSync(join(folder, "old"), { recursive: true });
  const files = ["pie.txt", "old/tart.txt"].map((name) => join(folder, name));
  for (const file of files) writeFileSync(file, "");
  const { page, becomes, click, placeOf } = await openWebView(`
    <input id=cakes type=file multiple hidden><button onclick="cakes.click()">Choose</button>
    <input id=folder type=file webkitdirectory>
    <p id=basket>Basket</p>
    <script>
      names = [];
      const keep = (files) => names.push(...[...files].map((file) => file.name));
      onchange = ({ target }) => keep(target.files);
      basket.ondragover = (event) => event.preventDefault();
      basket.ondrop = (event) => {
        event.preventDefault();
        keep(event.dataTransfer.files);
      };
    </script>`);

  // A file's `name` leaves out its folder, so "old/tart.txt" is heard as "tart.txt".
  const names = ["pie.txt", "tart.txt"];
  const browser = await page.context().newCDPSession(page);
  await browser.send("Page.enable");
  // The session belongs to the window, so what it catches is the chooser of the copy there.
  // Caught, it opens no dialog of the system, which no test could answer.
  await browser.send("Page.setInterceptFileChooserDialog", { enabled: true });
  const choose = async (field: string, chosen: string[]) => {
    // The listener is there before the click, so that the event is not missed. It hears one
    // chooser only, or the files of the first call would also be given to the second.
    browser.once("Page.fileChooserOpened", ({ backendNodeId }) => {
      browser.send("DOM.setFileInputFiles", { backendNodeId, files: chosen });
    });
    await click(field);
  };
  // The page's field is hidden and has no box to measure, so its copy is opened with the bounds
  // `NOWHERE`.
  await choose("button", files);
  await becomes("names", names);
  await choose("#folder", [folder]);
  await becomes("names", [...names, ...names]);

  const [x, y] = await placeOf("#basket");
  const data = { items: [], files, dragOperationsMask: 1 };
  // The order is that of a real drag: the page has to accept the `dragOver` before a drop can
  // reach it.
  for (const type of ["dragEnter", "dragOver", "drop"] as const) {
    await browser.send("Input.dispatchDragEvent", { type, x, y, data });
  }
  await becomes("names", [...names, ...names, ...names]);
});

test("a file reaches the field that it was chosen for, whatever a frame of another site opens", async () => {
  const file = join(temporaryFolder(), "pie.txt");
  writeFileSync(file, "");
  const { page, port, run, becomes, click } = await openWebView(
    `<input id=field type=file><iframe id=other></iframe><script>
      names = [];
      field.onchange = () => names.push(field.files[0].name);
      onmessage = ({ data }) => names.push(data);
    </script>`,
    {
      others: {
        "/other": `<input id=own list=cakes><datalist id=cakes><option>cake</datalist><script>
          onmessage = () => {
            own.focus();
            document.execCommand("insertText", false, "c");
            top.postMessage("written", "*");
          };
          top.postMessage("there", "*");
        </script>`,
      },
    },
  );
  const browser = await page.context().newCDPSession(page);
  await browser.send("Page.enable");
  await browser.send("Page.setInterceptFileChooserDialog", { enabled: true });
  // The id is kept and not answered yet, so the chooser stays open while the frame is at work. A
  // promise settles once, so a later chooser could not replace the id.
  const opened = new Promise<number | undefined>((resolve) => {
    browser.on("Page.fileChooserOpened", ({ backendNodeId }) => resolve(backendNodeId));
  });
  await run(`other.src = "http://127.0.0.1:${port}/other"`);
  // The frame sends "there" after it has set its `onmessage`, so the message below cannot come too
  // early.
  await becomes("names", ["there"]);

  await click("#field", { right: 0.1 });
  const backendNodeId = await opened;
  await run("other.contentWindow.postMessage(0, '*')");
  // Only after "written" has the frame's own field changed, and only then does the file come. It
  // has to find the field under the id from the time of opening, not the field that was told of
  // last.
  await becomes("names", ["there", "written"]);
  await browser.send("DOM.setFileInputFiles", { backendNodeId, files: [file] });
  await becomes("names", ["there", "written", "pie.txt"]);
});

test("a page out of sight opens no chooser in front of the owner", async () => {
  const { page, view, run, becomes } = await openWebView(`${LISTEN}<input id=field type=file>`);
  const browser = await page.context().newCDPSession(page);
  const opened = vi.fn();
  browser.on("Page.fileChooserOpened", opened);
  await browser.send("Page.enable");
  await browser.send("Page.setInterceptFileChooserDialog", { enabled: true });

  view.setVisible(false);
  await run("field.click()");
  // The space at the end belongs to it: `LISTEN` joins the name and the value, and the value is
  // empty. Waiting for this first gives the next line its meaning, as a chooser could otherwise
  // still be on its way.
  await becomes("heard", ["cancel "]);
  expect(opened).not.toHaveBeenCalled();
});

test("a right click on a text offers what edits it, unless the page has a menu of its own", async () => {
  const { shell, page, becomes, placeOf } = await openWebView(`
    <input id=name value=Pie><textarea id=own></textarea>
    <script>
      asked = 0;
      own.oncontextmenu = (event) => {
        event.preventDefault();
        asked++;
      };
    </script>`);
  const actions = ["select-all", "copy", "cut", "paste", "undo"] as const;
  const items = actions.map((action) => ({ kind: "standard", action, label: action }) as const);
  shell.menu.install([{ label: "Edit", items }]);
  const menu = page.getByRole("menu");
  const rightClick = async (selector: string) =>
    page.mouse.click(...(await placeOf(selector)), { button: "right" });

  // Each step builds on the one before: all is selected, copied and cut, which empties the field,
  // then pasting brings "Pie" back and undoing takes it away again. The index also picks the menu
  // item, so both lists must keep the same order.
  for (const [index, value] of ["Pie", "Pie", "", "Pie", ""].entries()) {
    await rightClick("#name");
    await menu.getByRole("menuitem").nth(index).click();
    // The field is looked up by its selector because `name` alone is the window's own string, not
    // the element with that id.
    await becomes("document.querySelector('#name').value", value);
  }

  // A textarea would count as text, but its listener prevents the default, and `offerMenu` then
  // leaves the event alone.
  await rightClick("#own");
  await becomes("asked", 1);
  // By this answer a menu would have come.
  await page.evaluate(() => korvel.invoke("any").catch(() => {}));
  expect(await menu.count()).toBe(0);
});

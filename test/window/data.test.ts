/*
 * These tests drive the screen called Your data against a core that keeps the rows and the state
 * of that screen. openData opens the window and goes to the screen, show changes the state and
 * pushes it to the page, and table.rows is what the next reading gets. The state goes round in a
 * circle: the window sends a change, the core merges it with a higher revision, and the event
 * brings it back. The assistant's changes arrive by the same event, which is why several tests
 * call show directly. Answers that are held as functions in an array let a test look at the time
 * in between.
 */
import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import type { DataConsole } from "../../shared/contract/data-console";
import { NOWHERE } from "../../shared/contract/pane";
import type { Column, PageOfRows, Row } from "../../shared/contract/tables";
import { until } from "../until";
import { type FakeCore, noteQuestions, push, windowPage } from "./page";

const open = windowPage("test/window/app.page.tsx");

const bakery = { id: "1", name: "Bakery", localPath: "/home/ana/bakery" };
const pattern = { stack: "node", data: "keeps-data", parts: [], follows: true, canRun: true };
/**
 * Without further arguments a column is plain text, neither part of the key nor generated.
 */
const column = (name: string, kind: Column["kind"] = "text", key = false, generated = false) => ({
  name,
  kind,
  key,
  generated,
});
/**
 * One column for each case: a key, two that can be edited, one with binary data and one that the
 * database fills in. The tests count on this mix, with two Edit buttons in an opened row and four
 * boxes for a new one.
 */
const CUSTOMERS = [
  column("id", "number", true),
  column("name"),
  column("phone"),
  column("logo"),
  column("initial", "text", false, true),
];

/**
 * Numbered from 1, so the row at position 5 has the id 5 and the name "Customer 5". The phone
 * starts as null, which the tests on empty values rely on.
 */
const customers = (count: number): Row[] =>
  Array.from({ length: count }, (_, at) => ({
    id: at + 1,
    name: `Customer ${at + 1}`,
    phone: null,
    logo: "(binary data, 51,234 bytes)",
    initial: "C",
  }));

/** Your data of a bakery with two tables. Its core keeps the screen's state as the real one does. */
async function openData(
  more: FakeCore = {},
  project: object = bakery,
  options: { hasOwnClock?: boolean } = {},
) {
  // Stays undefined until the window is open. A change before that is merged but not pushed, as
  // there is no page to push it to.
  let page: Page | undefined;
  let dataConsole: DataConsole = {
    projectId: "1",
    table: null,
    onTheConsole: false,
    sql: "",
    answer: null,
    filters: [],
    revision: 0,
  };
  async function show(change: Partial<DataConsole>) {
    // The revision goes up by one with each change, whoever makes it, so the window can tell a
    // newer state from an older one.
    dataConsole = { ...dataConsole, ...change, revision: dataConsole.revision + 1 };
    if (page) await push(page, "data:console-changed", dataConsole);
  }
  // The rows sit in an object so that a test can put another array in their place. The handlers
  // take table.rows anew at each question, for the count as well as for the rows.
  const table = { rows: customers(120) };
  const { core, asked } = noteQuestions({
    "language:get": () => ({ choice: "en", language: "en", system: "en", platform: "linux" }),
    "vault:status": () => [],
    "projects:list": () => [project],
    "run:scripts": () => ({ state: "scripts", scripts: ["dev"], dependencies: "installed" }),
    "pattern:check": () => pattern,
    "pane:state": () => NOWHERE,
    "localDb:detect": () => ({ state: "sqlite", file: "app.db", origin: "folder", otherFiles: [] }),
    "localDb:tables": () => ({
      state: "tables",
      tables: ["customers", "orders"].map((name) => ({ schema: "main", name })),
    }),
    "localDb:describe": () => ({
      state: "described",
      description: { columns: CUSTOMERS, total: table.rows.length },
    }),
    "localDb:rows": ({ offset, limit }: PageOfRows) => ({
      state: "rows",
      rows: table.rows.slice(offset, offset + limit),
    }),
    "data:console": () => dataConsole,
    "data:console-set": async ({ projectId, ...change }: Partial<DataConsole>) => {
      // projectId is split off, so what is merged holds just the fields that were sent. The event
      // is pushed before ok is answered, so the window may hear of its own change before its
      // question is answered.
      await show(change);
      return { ok: true };
    },
    ...more,
  });
  const opened = await open({ core, ...options });
  page = opened;
  // exact has an effect on names given as text. For a regular expression Playwright ignores it.
  const button = (name: string | RegExp) => opened.getByRole("button", { name, exact: true });
  await opened.getByRole("tab", { name: "Your data" }).click();
  return { page: opened, button, asked, show, table };
}

test("a changed field belongs to its row, wherever that row goes", async () => {
  const { page, button, asked, table } = await openData({
    "data:editField": () => {
      // The first row leaves its place and comes back last with the new phone number, so position
      // 1 now belongs to customer 2. A panel that went by position would show the wrong customer.
      const [first, ...others] = table.rows;
      // PostgreSQL moves a changed row to the end.
      table.rows = [...others, { ...first, phone: "030 1234" }];
      return { state: "saved" };
    },
  });
  await button("customers").click();
  await button("Open row 1").click();
  const panel = page.getByRole("region", { name: /^Row/ });
  expect(await panel.getByRole("button", { name: /^Edit/ }).allTextContents()).toHaveLength(2);

  // Saving an unchanged name must send nothing. The list of questions further down holds the phone
  // alone.
  await button("Edit name").click();
  await button("Save").click();
  await button("Edit phone").click();
  await page.getByRole("checkbox", { name: "Empty (NULL)" }).uncheck();
  // The keys are sent without naming a box, so unticking the NULL box has to put the focus into
  // the text.
  await page.keyboard.type("030 1234");
  await button("Save").click();
  await button("Edit phone").waitFor();
  // The key goes out as text, "1" for the number 1. seen is the value that the owner had in front
  // of them, here null.
  expect(asked("data:editField")).toEqual([
    {
      projectId: "1",
      where: "local",
      schema: "main",
      table: "customers",
      column: "phone",
      value: "030 1234",
      key: { id: "1" },
      seen: null,
    },
  ]);

  // Its new place is not among the rows that have been read.
  expect(await panel.getByRole("definition").allTextContents()).toEqual([
    "1",
    "Customer 1",
    "030 1234",
    "(binary data, 51,234 bytes)",
    "C",
  ]);
  // The changed row is now number 120 and not among those on the screen, so no row may be marked
  // as the open one.
  expect(await page.getByRole("row", { selected: true }).count()).toBe(0);
});

test("what could not be saved stays in its box, with the reason", async () => {
  // The two ways to fail are both covered: an answer with a state that means failure, and a
  // handler that throws. In either case the typed text has to survive.
  const { page, button } = await openData({
    "data:editField": () => ({ state: "row-gone" }),
    "data:insertRow": () => {
      throw new Error("Too long.");
    },
  });
  await button("customers").click();
  await button("Open row 2").click();
  await button("Edit name").click();
  const box = page.getByRole("textbox", { name: "New value for name" });
  await box.fill("Mira");
  await button("Save").click();
  await page.getByRole("alert").getByText("That row is not there any more").waitFor();
  expect(await box.inputValue()).toBe("Mira");

  await button("Add row").click();
  await page.getByRole("textbox", { name: "Value for name" }).fill("Jonas");
  // Two buttons have this name now, the one that opened the form and the one that sends it. The
  // one that sends comes last.
  await button("Add row").last().click();
  await page.getByRole("alert").getByText("Too long.").waitFor();
  expect(await page.getByRole("textbox", { name: "Value for name" }).inputValue()).toBe("Jonas");
});

test("nothing is typed into a box that closes as soon as it is saved", async () => {
  const answers: (() => void)[] = [];
  // Each question puts a function into answers that lets it succeed. The edit is therefore
  // answers[0] and the new row answers[1].
  const save = () => new Promise((resolve) => answers.push(() => resolve({ state: "saved" })));
  const { page, button } = await openData({ "data:editField": save, "data:insertRow": save });
  await button("customers").click();
  await button("Open row 2").click();
  await button("Edit name").click();
  // Something has to be typed first, because an unchanged value would be closed without asking the
  // core.
  await page.keyboard.type("!");
  await button("Save").click();
  await button("Saving…").waitFor();
  const name = page.getByRole("textbox", { name: "New value for name" });
  // While the answer is out the box still stands there. Text typed into it now would vanish with
  // it, so it must not take any.
  expect(await name.isEditable()).toBe(false);
  answers[0]?.();
  await name.waitFor({ state: "detached" });

  await button("Add row").click();
  const newName = page.getByRole("textbox", { name: "Value for name", exact: true });
  await newName.fill("Jonas");
  await button("Add row").last().click();
  await button("Adding…").waitFor();
  expect(await newName.isEditable()).toBe(false);
  answers[1]?.();
  await newName.waitFor({ state: "detached" });
});

test("what was typed into a row goes with the row, and nothing of it is stored", async () => {
  const { page, button } = await openData();
  const newName = page.getByRole("textbox", { name: "Value for name", exact: true });
  const name = page.getByRole("textbox", { name: "New value for name" });
  await button("customers").click();
  await button("Open row 2").click();
  await button("Edit name").click();
  await name.fill("Mira");
  // Opening another field drops the text of the first. Coming back to the name shows "Customer 2"
  // again and not "Mira".
  await button("Edit phone").click();
  await button("Edit name").click();
  expect(await name.inputValue()).toBe("Customer 2");
  await name.fill("Mira");
  await button("Add row").click();
  await newName.fill("Jonas");
  // The whole storage is searched as one text, for what was typed as well as for names that were
  // read.
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toMatch(
    /Mira|Jonas|Customer/,
  );

  await button("Open row 2").click();
  await button("Edit name").click();
  expect(await name.inputValue()).toBe("Customer 2");
  await button("Add row").click();
  expect(await newName.inputValue()).toBe("");
  await newName.fill("Jonas");
  // Leaving for another table closes the form too. Back on customers neither a row nor a form may
  // be open.
  await button("orders").click();
  await button("customers").click();
  await button("Open row 1").waitFor();
  expect(await page.getByRole("region", { name: /row/i }).count()).toBe(0);
});

test("rows whose keys read alike are not mixed up", async () => {
  const { page, button, table } = await openData();
  // In a column without a type SQLite holds both.
  table.rows = [
    { id: 1, name: "Mira" },
    { id: "1", name: "Jonas" },
  ];
  await button("customers").click();
  await button("Open row 2").click();
  await page.getByRole("heading", { name: "Row 2" }).waitFor();
  await page.getByRole("definition").getByText("Jonas").waitFor();
});

test("an edited text keeps its line ends", async () => {
  const { page, button, asked, table } = await openData({
    "data:editField": () => ({ state: "saved" }),
  });
  // A text box in a browser turns \r\n into \n, so what the box gives back is "Mira\nWeg 5a". The
  // line end has to be put back before saving, or an edit of one letter would change the whole
  // text.
  table.rows = [{ id: 1, name: "Mira\r\nWeg 5" }];
  await button("customers").click();
  await button("Open row 1").click();
  await button("Edit name").click();
  await page.keyboard.press("Control+End");
  await page.keyboard.type("a");
  await button("Save").click();
  await button("Edit name").waitFor();
  expect(asked("data:editField")).toMatchObject([{ value: "Mira\r\nWeg 5a" }]);
});

test("a new row brings only what was filled in, and a double press adds one", async () => {
  const { page, button, asked } = await openData({
    "data:insertRow": () => ({ state: "saved" }),
  });
  await button("customers").click();
  await button("Add row").click();
  // Four of the five columns have a box. initial has none, because the database makes its value.
  expect(await page.getByRole("textbox", { name: /^Value for/ }).count()).toBe(4);
  // The blanks at both ends belong to the value and have to arrive as they were typed.
  await page.getByRole("textbox", { name: "Value for name" }).fill(" Mira ");
  await page.getByRole("textbox", { name: "Value for phone" }).fill("030");
  // Ticking NULL wins over the "030" that was typed just before, so the phone is sent as null.
  await page.getByRole("checkbox", { name: "phone empty (NULL)" }).check();
  await button("Add row").last().dblclick();
  await page.getByRole("heading", { name: "New row" }).waitFor({ state: "detached" });
  // An array is matched with its length, so a second row from the double click would fail here.
  expect(asked("data:insertRow")).toMatchObject([{ values: { name: " Mira ", phone: null } }]);
});

test("the keyboard reaches every row and column, and only what is in sight is drawn", async () => {
  const { page, button } = await openData();
  await button("customers").click();
  const grid = page.getByRole("grid", { name: "customers" });
  await button("Open row 1").focus();
  await page.keyboard.press("ArrowRight");
  await page.keyboard.press("ArrowRight");
  const focused = () => page.evaluate(() => document.activeElement?.textContent);
  expect(await focused()).toBe("Customer 1");

  // The next page comes by itself near the end.
  await until(async () => {
    // Control+End goes to the last row read so far, which brings the next page and with it a new
    // last row. So the key is pressed again until the true end is reached.
    await page.keyboard.press("Control+End");
    // Row indexes count the heading as 1, which makes the last of 120 rows number 121.
    expect(await page.evaluate(() => document.activeElement?.closest("tr")?.ariaRowIndex)).toBe(
      "121",
    );
  });
  // Fewer than 60 of the 121 rows may be in the page, although the index still tells the true
  // position.
  expect(await grid.getByRole("row").count()).toBeLessThan(60);
  await page.keyboard.press("Enter");
  await page.getByRole("heading", { name: "Row 120" }).waitFor();
  await page.keyboard.press("Escape");
  await page.getByRole("heading", { name: "Row 120" }).waitFor({ state: "detached" });

  await page.keyboard.press("Control+Home");
  // From the first cell of the headings one step to the right is the heading of id, and Enter
  // sorts by it.
  await page.keyboard.press("ArrowRight");
  await page.keyboard.press("Enter");
  await grid.getByRole("columnheader", { name: "id" }).and(grid.locator("[aria-sort]")).waitFor();
  const handle = page.getByRole("separator", { name: "Make id wider or narrower" });
  const width = async () => Number(await handle.getAttribute("aria-valuenow"));
  const before = await width();
  // Tab leads from the heading to its own handle. There the arrow changes the width, by 24 at a
  // press, instead of moving to the next cell.
  await page.keyboard.press("Tab");
  await page.keyboard.press("ArrowRight");
  await until(async () => expect(await width()).toBe(before + 24));
});

test("whoever comes back to a table finds its first rows, and only those are read again", async () => {
  const { page, button, asked } = await openData();
  await button("customers").click();
  const grid = page.getByRole("grid");
  await until(async () => {
    // Far more than the height of the table, so it ends at the bottom. It is repeated because each
    // page that arrives moves the bottom further down.
    await grid.evaluate((table) => table.parentElement?.scrollTo(0, 1e6));
    expect(await grid.getByText("Customer 120").count()).toBe(1);
  });
  await page.getByRole("tab", { name: "Home" }).click();
  await grid.waitFor({ state: "detached" });
  // The number of readings so far. What comes after it was asked for by the return alone.
  const before = asked("localDb:rows").length;
  await page.getByRole("tab", { name: "Your data" }).click();
  await grid.getByText("Customer 1", { exact: true }).waitFor();
  // Refresh can be pressed again once the reading is over. Before that a second question could
  // still follow unnoticed.
  await page.getByRole("button", { name: "Refresh" }).and(page.locator(":enabled")).waitFor();
  expect(asked("localDb:rows").slice(before)).toMatchObject([{ offset: 0 }]);
});

test("a column is dragged to a width without changing the order, and never gets too narrow", async () => {
  const { page, button, asked } = await openData();
  await button("customers").click();
  const handle = page.getByRole("separator", { name: "Make name wider or narrower" });
  const width = async () => Number(await handle.getAttribute("aria-valuenow"));
  const before = await width();
  const drag = async (by: number) => {
    // The width in this line is that of the handle in pixels. Inside drag it hides the function of
    // the same name.
    const { x = 0, y = 0, width = 0 } = (await handle.boundingBox()) ?? {};
    await page.mouse.move(x + width / 2, y + 5);
    await page.mouse.down();
    // The way is made in three steps, so the page sees a movement and not a single jump.
    await page.mouse.move(x + width / 2 + by, y + 5, { steps: 3 });
    await page.mouse.up();
  };
  await drag(60);
  await until(async () => expect(await width()).toBe(before + 60));
  await drag(-500);
  // 500 to the left is more than the column has, so it stops at 72, the least it can be.
  await until(async () => expect(await width()).toBe(72));
  const orders = asked("localDb:rows").map((question) => (question as PageOfRows).orderBy);
  // Letting go of the mouse near a heading must not count as a press on it, which would have asked
  // for rows in an order.
  expect(orders.filter(Boolean)).toEqual([]);
});

test("old rows wait at half strength for a new order, and go at once with their table", async () => {
  const answers: (() => void)[] = [];
  const rows = { state: "rows", rows: customers(3) };
  const { page, button, show } = await openData({
    "localDb:rows": ({ orderBy, table }: PageOfRows) =>
      orderBy || table === "orders"
        ? new Promise((answer) => answers.push(() => answer(rows)))
        : rows,
  });
  await button("customers").click();
  const busy = page.locator('[role="grid"][aria-busy="true"]');
  await button("Sort by name").click();
  // While the new order is awaited the old rows must still be there, in a grid that says it is
  // busy.
  await busy.getByText("Customer 3").waitFor();
  await until(() => expect(answers).toHaveLength(1));
  answers[0]?.();
  await busy.waitFor({ state: "detached" });
  await button("Sorted by name, A first. Turn it round").click();
  await busy.getByText("Customer 3").waitFor();

  // As the assistant does it.
  await show({ table: { schema: "main", name: "orders" } });
  await page.getByRole("heading", { name: "orders" }).waitFor();
  expect(await page.getByRole("grid").count()).toBe(0);
});

test("rows wait for what their headings tell, but not for long", async () => {
  const { page, button, asked } = await openData(
    { "localDb:describe": () => new Promise(() => {}) },
    bakery,
    { hasOwnClock: true },
  );
  await button("customers").waitFor();
  // The clock is stopped a minute ahead, since it can only be moved forward. From here the time in
  // the page passes in runFor alone.
  await page.clock.pauseAt(Date.now() + 60_000);
  await button("customers").click();
  await until(async () => {
    // A millisecond at a time lets the press take effect without using up the wait that is
    // measured next.
    await page.clock.runFor(1);
    expect(asked("localDb:rows")).toHaveLength(1);
  });
  // Ten steps of 20 are 200 milliseconds, in which no grid may appear. The 800 after that bring it
  // to about a second, and by then the rows show without their description.
  for (let step = 0; step < 10; step += 1) await page.clock.runFor(20);
  expect(await page.getByRole("grid").count()).toBe(0);
  await page.clock.runFor(800);
  await page.getByRole("gridcell", { name: "Customer 3" }).waitFor();
});

test("an order that cannot be had leaves the way to another one", async () => {
  // Only the order by name fails. The headings must stay within reach although there are no rows
  // under them, or there would be no way to choose id.
  const { page, button } = await openData({
    "localDb:rows": ({ orderBy }: PageOfRows) =>
      orderBy?.column === "name"
        ? { state: "query-failed", detail: "it took longer than 15 seconds" }
        : { state: "rows", rows: customers(2) },
  });
  await button("customers").click();
  await button("Sort by name").click();
  await page.getByText("it took longer than 15 seconds").waitFor();
  await button("Sort by id").click();
  await page.getByRole("gridcell", { name: "Customer 2" }).waitFor();
});

test("who comes to the end while the rows are read anew gets the next ones all the same", async () => {
  const answers: (() => void)[] = [];
  const { page, button, table } = await openData({
    "localDb:rows": ({ orderBy, offset, limit }: PageOfRows) => {
      const rows = { state: "rows", rows: table.rows.slice(offset, offset + limit) };
      // Just the first page of an order is held. The pages after it are answered at once, so the
      // held one decides when things go on.
      return orderBy && offset === 0
        ? new Promise((answer) => answers.push(() => answer(rows)))
        : rows;
    },
  });
  await button("customers").click();
  await button("Sort by name").click();
  // The end is reached while the first page of the new order is still out. Nothing is scrolled
  // after its answer, so the window has to remember by itself that more rows are wanted.
  await page.getByRole("grid").evaluate((grid) => grid.parentElement?.scrollTo(0, 1e6));
  await until(() => expect(answers).toHaveLength(1));
  answers[0]?.();
  await until(async () => {
    const height = (await page.getByRole("grid").boundingBox())?.height ?? 0;
    expect(height).toBeGreaterThan(100 * 34);
  });
});

test("filters of the owner and of the assistant stand side by side", async () => {
  const { page, button, asked, show } = await openData();
  await button("customers").click();
  await button("Filter").click();
  await page.getByRole("combobox", { name: "Column" }).selectOption("name");
  await page.getByRole("combobox", { name: "Condition" }).selectOption("contains");
  // The blanks around the value are dropped: the filter that is expected next has "Mira".
  await page.getByRole("textbox", { name: "Value" }).fill(" Mira ");
  await page.keyboard.press("Enter");
  const mira = { column: "name", op: "contains", value: "Mira" } as const;
  await page.getByText("name contains “Mira”").waitFor();
  const old = { column: "id", op: "less", value: "10" } as const;
  // show replaces the whole list, so it has to name the owner's filter as well as the new one.
  await show({ filters: [mira, old] });
  await page.getByText("id is less than 10").waitFor();
  await button("Remove the filter name contains “Mira”").click();
  await until(() => expect(asked("localDb:rows").at(-1)).toMatchObject({ filters: [old] }));
});

test("a filter that was taken away stays away while the core has not heard of it", async () => {
  const filters = ["Mira", "Jonas", "Ida"].map((value) => ({
    column: "name",
    op: "is-not",
    value,
  }));
  const { button, asked, show } = await openData({
    "data:console-set": async (change: Partial<DataConsole>) =>
      change.filters ? new Promise(() => {}) : show(change).then(() => ({ ok: true })),
  });
  await button("customers").click();
  await show({ filters: filters as DataConsole["filters"] });
  await button("Remove the filter name is not “Mira”").click();
  // The second removal has to start from what the first one left. If it started from the core's
  // list, it would send Mira again together with Ida.
  await button("Remove the filter name is not “Jonas”").click();
  await until(() =>
    expect(asked("data:console-set").at(-1)).toMatchObject({ filters: [filters[2]] }),
  );
});

test("the box of instructions keeps up with its owner, and takes over what the assistant writes", async () => {
  const waiting: (() => void)[] = [];
  const { page, button, show } = await openData({
    "data:console-set": async ({ onTheConsole, sql }: Partial<DataConsole>) => {
      // Going to the box of instructions is let through at once. Just the texts are held, one for
      // each key that was typed.
      if (onTheConsole) await show({ onTheConsole });
      // An answer that is long in coming must not bring back what the box held before.
      if (sql) await new Promise<void>((answer) => waiting.push(answer));
      if (sql) await show({ sql });
      return { ok: true };
    },
  });
  await button(/^Advanced/).click();
  const box = page.getByRole("textbox", { name: "Write an instruction yourself" });
  await box.focus();
  await page.keyboard.type("select 13");
  await page.keyboard.press("ArrowLeft");
  await page.keyboard.type("2");
  expect(await box.inputValue()).toBe("select 123");
  // "select 13" has nine characters and the 2 put in before the 3 makes ten, so ten texts wait.
  // The 0 typed later is the eleventh.
  await until(() => expect(waiting).toHaveLength(10));
  // The ten older texts now come back from the core as events while the owner types on. None of
  // them may replace what is in the box or move the cursor, which still stands behind the 2, so
  // the 0 makes "select 1203".
  for (const answer of waiting) answer();
  await page.keyboard.type("0");
  await until(() => expect(waiting).toHaveLength(11));
  waiting.at(-1)?.();
  expect(await box.inputValue()).toBe("select 1203");

  // This text was never typed here, so it is news and has to take the place of the owner's own.
  await show({ sql: "delete from cakes", answer: { state: "changed", changed: 2 } });
  await page.getByText("That changed 2 rows.").waitFor();
  await until(async () => expect(await box.inputValue()).toBe("delete from cakes"));
  // Another project's screen.
  await show({ projectId: "2", sql: "drop table cakes", onTheConsole: true });
  await box.waitFor({ state: "detached" });
});

test("Live is opened, read and closed again, and its tables go with it", async () => {
  const address = { host: "live", port: 5432 };
  // 29.5 minutes are left, and the screen speaks of 30, so it rounds up. The half minute keeps the
  // slow start of a test from changing the number.
  const open = { state: "open", address, closesAt: Date.now() + 29.5 * 60_000 };
  const target = address;
  // Set when live:open is asked, so it may be called only after "Opening Live…" has been seen.
  let opened = (_answer: object) => {};
  const { page, button, asked } = await openData(
    {
      "live:status": () => ({ state: "closed" }),
      "live:open": () =>
        new Promise((resolve) => {
          opened = resolve;
        }),
      "live:close": () => ({ state: "closed" }),
      "places:dbTables": () => ({
        state: "tables",
        target,
        tables: [{ schema: "public", name: "x" }],
      }),
    },
    { ...bakery, live: { url: "https://bakery.example" } },
  );
  await button("Live").click();
  await page.getByText("Live's information is private.").waitFor();
  // Choosing Live alone must not read anything from it. The tables are asked for after it has been
  // opened.
  expect(asked("places:dbTables")).toEqual([]);
  await button("Open Live").click();
  // The screen is left and entered again while Live is opening. live:status would say closed, so
  // the opening has to be remembered by the window.
  await page.getByRole("tab", { name: "Notes" }).click();
  await page.getByRole("tab", { name: "Your data" }).click();
  await button("Live").click();
  await page.getByText("Opening Live…").waitFor();
  opened(open);
  await page.getByText("It closes in 30 minutes unless you keep using it.").waitFor();
  await button("x").waitFor();
  await page.getByRole("button", { name: "Advanced" }).click();
  await page.getByText("This runs on this computer, not on Live.").waitFor();
  await button("Close now").click();
  await button("x").waitFor({ state: "detached" });
});

test("what keeps Live from opening or from closing is told at once", async () => {
  let live: object = { state: "open", address: { host: "live", port: 5432 }, closesAt: 0 };
  let isHeard = false;
  // While this holds a text, the status question fails with it. Setting it to undefined lets live
  // through.
  let why: string | undefined = "Connect Railway first.";
  const { page, button } = await openData(
    {
      "live:status": () => {
        if (why) throw new Error(why);
        return live;
      },
      "live:close": () => {
        // Closing fails both times. The first time Live stays open and the screen says that it is
        // closing. The second time the status is closed in spite of the error, and the screen has
        // to go by the status.
        if (isHeard) live = { state: "closed" };
        throw new Error("Could not reach Railway.");
      },
    },
    { ...bakery, live: { url: "https://bakery.example" } },
  );
  await button("Live").click();
  await page.getByText("Connect Railway first.").waitFor();

  why = undefined;
  await button("On this computer").click();
  await button("Live").click();
  await button("Close now").click();
  await page.getByText("Could not reach Railway. It is closing now.").waitFor();

  isHeard = true;
  await button("Close now").click();
  await page.getByText("Live's information is private.").waitFor();
});

test("Live is not called open any more once its key has gone, which closes it", async () => {
  let connected = true;
  const { page, button } = await openData(
    {
      "vault:status": () => [{ provider: "railway", connected }],
      "vault:disconnect": () => {
        connected = false;
        return { ok: true };
      },
      "live:status": () => {
        // Once the key is gone the status fails as well, so the words about an open Live must go
        // without another press on this screen.
        if (!connected) throw new Error("Connect Railway first.");
        return { state: "open", address: { host: "live", port: 5432 }, closesAt: 0 };
      },
    },
    { ...bakery, live: { url: "https://bakery.example" } },
  );
  await button("Live").click();
  const isOpen = page.getByText("Live is open to the internet.");
  await isOpen.waitFor();
  await button("Settings").click();
  await page.getByRole("tab", { name: "Connections" }).click();
  await button("Disconnect").click();
  await isOpen.waitFor({ state: "detached" });
  await page.getByText("Connect Railway first.").waitFor();
});

test("what an app keeps shows as soon as its first start has made the file", async () => {
  let isMade = false;
  const { page, button } = await openData(
    {
      "localDb:tables": () =>
        isMade
          ? { state: "tables", tables: [{ schema: "main", name: "orders" }] }
          : { state: "file-missing", file: "app.db" },
    },
    bakery,
    { hasOwnClock: true },
  );
  await page.getByText("It may not have been created yet").waitFor();
  isMade = true;
  await page.clock.runFor(3000);
  await button("orders").waitFor();
});

test("in a small window, why the tables could not be read stands over nothing", async () => {
  const { page, button } = await openData({
    "localDb:tables": () => {
      throw new Error(
        "There is not enough room on the disk for this. Make some room and try again.",
      );
    },
  });
  await page.setViewportSize({ width: 840, height: 600 });
  await page.getByRole("alert").waitFor();
  await button(/^Advanced/).click();
  await page.getByText("Write an instruction here and press Run.").waitFor();
});

test("Dev's data can be read while the project's folder is away", async () => {
  const { button } = await openData(
    {
      "run:scripts": () => ({ state: "folder-unavailable" }),
      "localDb:detect": () => ({ state: "folder-unavailable" }),
      "places:dbTables": () => ({
        state: "tables",
        target: { host: "dev", port: 5432 },
        tables: [{ schema: "public", name: "visits" }],
      }),
    },
    { ...bakery, dev: { url: "https://dev.bakery.example" } },
  );
  await button("visits").waitFor();
});

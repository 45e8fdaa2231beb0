/*
 * Drives the Notes screen in a page whose core is faked, and checks its search, its links, how it
 * draws a note and how it copes with long ones. Each test starts with openNotes, which turns a
 * plain map of paths to texts into answers for listing, reading and resolving, opens the page and
 * goes to the Notes tab. The test then acts as an owner would, and looks at what the page shows or
 * at the arguments that asked returns for a channel. The map is read anew at every call, so
 * changing it changes the next answer.
 */
import { expect, test } from "vitest";
import type { DocsList, DocsReadResult, DocsSearchResult } from "../../shared/contract/docs";
import { until } from "../until";
import { type FakeCore, nextFrame, noteQuestions, push, windowPage } from "./page";

const open = windowPage("test/window/app.page.tsx");

type Notes = { [relativePath: string]: string };

/**
 * The greedy pattern cuts up to the last slash: "docs/plan.md" is named "plan.md", while
 * "about.md" has no slash and stays whole.
 */
const entry = (relativePath: string) => ({
  relativePath,
  name: relativePath.replace(/.*\//, ""),
});

/** The Notes screen of a project that holds these notes. */
async function openNotes(
  notes: Notes,
  more: FakeCore = {},
  options: { hasOwnClock?: boolean } = {},
) {
  // The handlers in more are spread last, so a test's own answer for a channel replaces the
  // default one.
  const { core, asked } = noteQuestions({
    "language:get": () => ({ choice: "en", language: "en", system: "en", platform: "linux" }),
    "vault:status": () => [],
    "projects:list": () => [{ id: "1", name: "Bakery", localPath: "/home/ana/bakery" }],
    "header-size:get": () => ({ small: false }),
    "docs:list": (): DocsList => ({ files: Object.keys(notes).map(entry), truncated: false }),
    "docs:read": ({ relativePath }: { relativePath: string }): DocsReadResult => {
      const content = notes[relativePath];
      // The comparison is with undefined because an empty note is still a note: "" has to come
      // back as "ok", which a plain truth check would turn into "missing".
      return content === undefined ? { state: "missing" } : { state: "ok", content };
    },
    "docs:resolve": ({ linkText }: { linkText: string }) => ({
      relativePath: linkText.replace("korvel-note:", ""),
    }),
    ...more,
  });
  const page = await open({ core, ...options });
  await page.getByRole("tab", { name: "Notes" }).click();
  const list = page.getByRole("list", { name: "Your notes" });
  // The function given to evaluate runs inside the page and can't see path, so the link is handed
  // over as an argument. "docs/a.md" goes in as "korvel-note:docs/a.md", and the docs:resolve
  // answer above takes the prefix off again.
  const press = (path: string) =>
    page.evaluate((text) => globalThis.pressNoteLink(text), `korvel-note:${path}`);
  return { page, core, asked, list, press };
}

test("a search is asked once the typing has settled", async () => {
  const { page, asked } = await openNotes(
    {},
    { "docs:search": () => ({ files: [], truncated: false, readEverything: true }) },
    { hasOwnClock: true },
  );
  // Text from insertText goes to whatever has the focus, so the box needs it before the typing
  // starts.
  await page.getByRole("searchbox", { name: "Search your notes" }).focus();
  // By the page's own clock, since the keys of a test come slowly on a busy computer.
  await page.clock.pauseAt(Date.now() + 60_000);
  // Five characters with 200 ms after each make one second of page time, and still nothing may
  // have been asked. A shorter wait that counted from the first letter would be caught here.
  for (const letter of " plan") {
    await page.keyboard.insertText(letter);
    await page.clock.runFor(200);
  }
  expect(asked("docs:search")).toEqual([]);
  // The page's clock stands still, so each try has to move it on by 50 ms or the question would
  // never come. The comparison takes exactly one question, with the leading space gone.
  await until(async () => {
    await page.clock.runFor(50);
    expect(asked("docs:search")).toEqual([{ path: "/home/ana/bakery", query: "plan" }]);
  });
});

test("a search never says more than it knows", async () => {
  // The keys are the trimmed queries. "cake" and "tea" differ only in truncated, which decides
  // whether the page may say flatly that nothing was found.
  const answers: { [query: string]: DocsSearchResult } = {
    plan: {
      files: [
        { ...entry("docs/plan.md"), where: "both" },
        { ...entry("about.md"), where: "contents" },
      ],
      truncated: true,
      readEverything: true,
    },
    cake: { files: [], truncated: true, readEverything: true },
    tea: { files: [], truncated: false, readEverything: true },
  };
  const { page, asked, list } = await openNotes(
    { "docs/plan.md": "", "about.md": "" },
    { "docs:search": ({ query }: { query: string }) => answers[query] },
  );
  const search = page.getByRole("searchbox", { name: "Search your notes" });
  const mayBeMore = page.getByText("Korvel did not manage to look inside every note");
  await search.fill(" plan");
  await page.getByText("Korvel stopped short of opening every note here").waitFor();
  const found = page.getByRole("list", { name: "Notes that match" }).getByRole("button");
  // The anchors pin the whole text of each row: "docs" stands between name and reason for
  // docs/plan.md, while about.md lies in no folder and shows none. "both" reads "Also found",
  // "contents" just "Found".
  expect(await found.allInnerTexts()).toEqual([
    expect.stringMatching(/^MD\s+plan.md\s+docs\s+Also found in what this note says$/),
    expect.stringMatching(/^MD\s+about.md\s+Found in what this note says$/),
  ]);

  await search.fill("cake");
  await page.getByText('No note has "cake" in its name or anywhere inside it.').waitFor();
  // A count doesn't wait for anything, so it is taken only after the sentence about "cake" has
  // appeared.
  expect(await mayBeMore.count()).toBe(1);
  await search.fill("tea");
  await page.getByText('No note has "tea" in its name or anywhere inside it.').waitFor();
  expect(await mayBeMore.count()).toBe(0);
  // A query of nothing but a space counts as no search: the full list returns, and the comparison
  // below leaves no room for a fourth question.
  await search.fill(" ");
  await list.waitFor();
  expect(asked("docs:search")).toEqual(
    ["plan", "cake", "tea"].map((query) => ({ path: "/home/ana/bakery", query })),
  );
});

test("a pressed link shows its note once, whatever is folded or searched for", async () => {
  // Taking resolve out of the promise lets the test choose when the list arrives, here after the
  // link was pressed and its note shown.
  let give = () => {};
  const listed = new Promise<void>((resolve) => {
    give = resolve;
  });
  const notes = { "docs/a.md": "# Apples", "docs/b.md": "# Bread" };
  const { page, press, list } = await openNotes(notes, {
    "docs:list": () =>
      listed.then(() => ({ files: Object.keys(notes).map(entry), truncated: false })),
    "docs:search": () => ({ files: [], truncated: false, readEverything: true }),
  });
  await press("docs/a.md");
  await page.getByRole("heading", { name: "Apples" }).waitFor();
  give();
  const current = list.locator("[aria-current=true]");
  await current.getByText("a.md").waitFor();

  // The owner may go on from there.
  const folder = list.getByRole("button", { name: "docs" }).first();
  // Folding takes the current row away, and it has to stay away although its note is still open.
  await folder.click();
  await current.waitFor({ state: "detached" });
  await page.getByRole("searchbox").fill("cake");
  await page.getByText('No note has "cake"').waitFor();
  // The same link pressed a second time has to work again: it unfolds the folder and empties the
  // search, though its note was already the open one.
  await press("docs/a.md");
  await current.getByText("a.md").waitFor();
  expect(await page.getByRole("searchbox").inputValue()).toBe("");

  await page.getByRole("tab", { name: "Home" }).click();
  await page.getByRole("tab", { name: "Notes" }).click();
  await page.getByRole("heading", { name: "Apples" }).waitFor();
});

test("a link that is still looked up when another project opens finds nothing there", async () => {
  // A lookup in Bakery never ends, while one in Choir would be answered at once. If the page
  // carried the link over to the new project, it would leave the Versions tab for docs/menu.md.
  const { page, asked, press } = await openNotes(
    {},
    {
      "projects:list": () => [
        { id: "1", name: "Bakery", localPath: "/home/ana/bakery" },
        { id: "2", name: "Choir", localPath: "/home/ana/choir" },
      ],
      "docs:resolve": ({ path }: { path: string }) =>
        path.endsWith("choir") ? { relativePath: "docs/menu.md" } : new Promise(() => {}),
    },
  );
  await page.getByRole("tab", { name: "Versions" }).click();
  await press("docs/menu.md");
  // The project may change only after the lookup has gone out, or the link could be asked for in
  // Choir from the start.
  await until(() => expect(asked("docs:resolve")).toHaveLength(1));
  await page.getByRole("combobox").selectOption("Choir");
  await page.getByRole("heading", { name: "Choir" }).waitFor();
  // What was asked before this has been answered by then.
  await page.evaluate(() => globalThis.korvel.invoke("projects:list"));
  await nextFrame(page);
  expect(await page.getByRole("tab", { selected: true }).innerText()).toBe("Versions");
});

test("what a note holds stays on its sheet", async () => {
  const text = `
![Shop](https://a.test/a.png) <img src="https://a.test/b.png"> [a note](b.md) [run](javascript:alert(1))

| a | b |
|:-:|--:|
| 1 | 2 | 3 |
`;
  const { page } = await openNotes({ "a.md": text });
  const requests: string[] = [];
  page.on("request", (request) => requests.push(request.url()));
  await page.getByRole("button", { name: "a.md" }).click();
  const sheet = page.getByRole("region", { name: "a.md" });
  await sheet.getByText('Shop <img src="https://a.test/b.png"> a note run').waitFor();
  expect(await sheet.getByRole("link").count()).toBe(0);
  const alignments = await sheet
    .locator("th, td")
    .evaluateAll((cells) => cells.map((cell) => getComputedStyle(cell).textAlign));
  // The first two values are the header cells, the other three the row below. Its third cell has
  // no column in the line of dashes, so it keeps the default "start".
  expect(alignments).toEqual(["center", "right", "center", "right", "start"]);
  expect(requests.filter((address) => !address.startsWith("file:"))).toEqual([]);
});

test("a long note is there from its top to its end, and keeps its place when it changes", async () => {
  const lines = Array.from({ length: 3000 }, (_, at) => `Line ${at} of the note.`);
  const notes = { "long.md": `${lines.join("\n\n")}\n\nEnd.` };
  const { page } = await openNotes(notes);
  await page.getByRole("button", { name: "long.md" }).click();
  const sheet = page.getByRole("region", { name: "long.md" });
  await sheet.getByText("Line 0 of").waitFor();
  const paragraphs = sheet.locator("p");
  // 3000 lines with blank lines between them make 3000 paragraphs, and "End." is one more.
  await until(async () => expect(await paragraphs.count()).toBe(3001));

  const read = sheet.getByText("Line 1500 of");
  await read.scrollIntoViewIfNeeded();
  // This changes the very object that docs:read looks in, so the page gets the longer text when it
  // reads again after the push.
  notes["long.md"] += "\n\nMore.";
  await push(page, "project:changed", { projectId: "1" });
  await until(async () => expect(await paragraphs.last().textContent()).toBe("More."));
  // A paragraph without a box gives y = 0, which fails the check below just as one scrolled out of
  // view does.
  const { y = 0 } = (await read.boundingBox()) ?? {};
  expect(y > 0 && y < 900).toBe(true);
});

test("of a very long note the end is drawn once its reader comes there", async () => {
  const lines = Array.from({ length: 6000 }, (_, at) => `Line ${at} of the note.`);
  const { page } = await openNotes({ "long.md": `${lines.join("\n\n")}\n\nEnd.` });
  await page.getByRole("button", { name: "long.md" }).click();
  const sheet = page.getByRole("region", { name: "long.md" });
  await sheet.getByText("Line 0 of").waitFor();
  // End is pressed anew on each try, since the sheet can grow after a press and its bottom then
  // lies further down.
  await until(async () => {
    await sheet.press("End");
    expect(await sheet.getByText("End.", { exact: true }).isVisible()).toBe(true);
  });
});

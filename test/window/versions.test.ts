/*
 * Tests the Versions section in the whole app window, with a fake core that answers the window's
 * questions. openVersions opens the window with a story, and the fakes read that story anew at
 * each question. A test therefore changes the story first and then pushes an event such as
 * history:changed, upon which the window asks again. Answers that must come late are promises
 * which the test settles itself, and asked tells which questions were put and with what. Much of
 * what is checked is that nothing moves, closes or gets lost while the data changes.
 */
import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import type { DiffLine, FileChange, WorkChange } from "../../shared/contract/changes";
import type { HistoryLine, Version } from "../../shared/contract/history";
import { until } from "../until";
import { ON_BRANCH } from "./on-branch";
import { type FakeCore, nextFrame, noteQuestions, push, windowPage } from "./page";

const open = windowPage("test/window/app.page.tsx");

/**
 * Bakery is first in the list and is the project that is open at the start; changedByOthers speaks
 * of it as well.
 */
const bakery = { id: "1", name: "Bakery", localPath: "/home/ana/bakery" };
const choir = { id: "2", name: "Choir", localPath: "/home/ana/choir" };
/**
 * What a successful save and a successful way back have in common in their answers. The tests add
 * leftOut, and one of them replaces leftOutMore.
 */
const kept = { sha: "f".repeat(40), shortSha: "fffffff", safeCopy: "main", leftOutMore: 0 };

/** A line of so many versions, the newest first. */
function versions(count: number): Version[] {
  // versions(3) gives Version 3, Version 2 and Version 1, in this order.
  return Array.from({ length: count }, (_, index) => {
    const number = count - index;
    // The sha depends on the number alone, so Version 7 is the same version in versions(25) and in
    // versions(26). A longer line just has new ones on top.
    return {
      sha: String(number).padStart(40, "a"),
      title: `Version ${number}`,
      description: "",
      author: "Ana",
      when: new Date(0).toISOString(),
      savedBy: "owner",
      files: 1,
    };
  });
}

/**
 * changed(2) gives 0.txt and 1.txt.
 */
const changed = (count: number): WorkChange[] =>
  Array.from({ length: count }, (_, number) => ({ name: `${number}.txt`, how: "changed" }));

/**
 * An unchanged line, with the same number before and after the change. Numbers start at 1.
 */
const line = (number: number): DiffLine => ({
  kind: "kept",
  text: `line ${number}`,
  oldNo: number,
  newNo: number,
});

/**
 * plus and minus are fixed and do not follow from the lines that are given.
 */
function file(name: string, lines: DiffLine[] = [line(1)]): FileChange {
  return { name, wasCalled: null, kind: "changed", lines, shortened: false, plus: 1, minus: 0 };
}

/**
 * What the core tells, as far as a test cares. Anything left out is answered with an empty list or
 * with the defaults in openVersions.
 */
type Story = { line?: Partial<HistoryLine>; unsaved?: WorkChange[]; files?: FileChange[] };

/** The window on Versions. What the core has to tell can be changed while it is open. */
async function openVersions(
  story: Story,
  more: FakeCore = {},
  options: { hasOwnClock?: boolean } = {},
) {
  // The fakes look into story when they are asked, not when they are made, so a later change to it
  // shows with the next question. more is spread last and so replaces a fake of the same name.
  const { core, asked } = noteQuestions({
    "language:get": () => ({ choice: "en", language: "en", system: "en", platform: "linux" }),
    "vault:status": () => [],
    "projects:list": () => [bakery, choir],
    "header-size:get": () => ({ small: false }),
    "history:line": () => ({
      current: "main",
      rename: null,
      more: false,
      versions: [],
      ...story.line,
    }),
    "history:changedNow": () => story.unsaved ?? [],
    "history:changes": () => ({ files: story.files ?? [], shortened: false }),
    "git:status": () => ({ conflicted: 0 }),
    ...more,
  });
  const page = await open({ core, ...options });
  await page.getByRole("tab", { name: "Versions" }).click();
  // The click returns before the section is drawn. The heading is waited for rather than the
  // versions, because some tests let the reading of those fail.
  await page.getByRole("heading", { name: "Versions" }).waitFor();
  // Without exact, "Version 2" would also find "Version 25", and "Save" would find "Save them as a
  // version". For a regular expression Playwright ignores it.
  const button = (name: string | RegExp) => page.getByRole("button", { name, exact: true });
  /** As when the assistant has added a version, or changed files. */
  const changedByOthers = () => push(page, "history:changed", { projectId: bakery.id });
  return { page, asked, button, changedByOthers };
}

const rowsOf = (page: Page) => page.locator("ol > li");

test("of a long line the newest versions show first, and a new one moves nothing that is read", async () => {
  // Not declared as Story, so that line is known to be there when its versions are replaced below.
  const story = { line: { versions: versions(25), more: true } };
  const { page, button, changedByOthers } = await openVersions(story);
  await button("Version 25").waitFor();
  // The core sent 25, but 20 rows are drawn until the older ones are asked for.
  expect(await rowsOf(page).count()).toBe(20);
  expect(await rowsOf(page).first().innerText()).toContain("You are here");
  // The newest version has just the button that opens it, and none for going back to where one
  // already is.
  expect(await rowsOf(page).first().getByRole("button").count()).toBe(1);
  // Although the core said that there is more, this note waits until all 25 rows are shown.
  expect(await page.getByText("Older versions are further back").count()).toBe(0);
  await button("Show older versions").click();
  await page.getByText("Older versions are further back").waitFor();

  // Version 7 is the nineteenth row, far enough down that a row added on top would push it away if
  // the scroll position did not make up for it.
  const read = button("Version 7");
  await read.scrollIntoViewIfNeeded();
  const before = await read.boundingBox();
  story.line.versions = versions(26);
  await changedByOthers();
  await button("Version 26").waitFor();
  await nextFrame(page);
  // The box is measured in the window, not in the document, so it stays equal only if the added
  // height is scrolled away.
  await until(async () => expect(await read.boundingBox()).toEqual(before));
});

test("what comes and goes above a version leaves it under the pointer", async () => {
  const story: Story = { line: { versions: versions(25) } };
  const { button, changedByOthers } = await openVersions(story);
  // The fourth row, hovered while the list is still at its top.
  const aimedAt = button("Version 22");
  await aimedAt.hover();
  const before = await aimedAt.boundingBox();
  // Two things now appear above the pointer at once: a new row and the notice of unsaved work.
  story.line = { versions: versions(26) };
  story.unsaved = changed(2);
  await changedByOthers();
  // It is enough that the row is in the document; whether it can be seen is not asked.
  await button("Version 26").waitFor({ state: "attached" });
  await button("Save them as a version").waitFor({ state: "attached" });
  await until(async () => expect(await aimedAt.boundingBox()).toEqual(before));

  // The same in the other direction: the notice goes, and the rows must not jump up.
  story.unsaved = [];
  await changedByOthers();
  await button("Save them as a version").waitFor({ state: "detached" });
  await until(async () => expect(await aimedAt.boundingBox()).toEqual(before));
});

test.each(["rests", "goes on"])(
  "a version that opens stays in sight while the pointer %s",
  async (how) => {
    // Stands in until the promise below is made. Its callback runs at once, so answer is the real
    // resolve before the window opens.
    let answer = (_: object) => {};
    const changes = new Promise((resolve) => {
      answer = resolve;
    });
    const story: Story = { line: { versions: versions(25) } };
    // The changes stay unanswered until the test calls answer, so the version is open for a while
    // with nothing in it.
    const { page, button } = await openVersions(story, { "history:changes": () => changes });
    const top = async () => (await button("Version 24").boundingBox())?.y ?? 0;
    // The pointer lies below the version that opens. Holding the row under the pointer still, as
    // in the test before, would push Version 24 up by the height of its changes.
    await button("Version 21").hover();
    const before = await top();
    // press focuses the button and leaves the pointer where it is.
    await button("Version 24").press("Enter");
    // In the second case the pointer moves to another row while the answer is still on its way.
    if (how === "goes on") await button("Version 22").hover();
    answer({ files: [file("a.txt")], shortened: false });
    await page.getByText("line 1", { exact: true }).waitFor();
    await nextFrame(page);
    // An open one has a margin.
    expect(Math.abs((await top()) - before)).toBeLessThan(12);
  },
);

test("a new version takes the place of the work that it keeps", async () => {
  let answer = (_: WorkChange[]) => {};
  const story: Story = { line: { versions: versions(3) }, unsaved: changed(2) };
  // An unsaved of undefined is this test's sign that the answer about the changed files is held
  // back.
  const isHeld = () => story.unsaved === undefined;
  const { page, asked, button, changedByOthers } = await openVersions(
    story,
    {
      "history:changedNow": () =>
        isHeld()
          ? new Promise((resolve) => {
              answer = resolve;
            })
          : story.unsaved,
    },
    { hasOwnClock: true },
  );
  await button("Save them as a version").waitFor();
  // From here on, timers in the page run only when runFor moves its clock, so the test decides how
  // far the window has come.
  await page.clock.pauseAt(Date.now() + 60_000);
  story.line = { versions: versions(4) };
  story.unsaved = undefined;
  // The count so far, because the window has already asked for the line while opening.
  const before = asked("history:line").length;
  await changedByOthers();
  await until(async () => {
    // Without this the timers behind the new question would stand still and until would wait in
    // vain.
    await page.clock.runFor(1);
    expect(asked("history:line").length).toBeGreaterThan(before);
  });
  // Gives the window 200 milliseconds, in steps, to draw the line it has received. Version 4 must
  // still be missing, as the question about the changed files is open; otherwise the same work
  // would show as a version and as unsaved.
  for (let step = 0; step < 10; step += 1) await page.clock.runFor(20);
  expect(await button("Version 4").count()).toBe(0);

  // Nothing is unsaved any more. With this both answers are there, and the version and the end of
  // the notice may show together.
  answer([]);
  await until(async () => {
    await page.clock.runFor(1);
    expect(await button("Version 4").count()).toBe(1);
  });
  expect(await button("Save them as a version").count()).toBe(0);
});

test("another project's versions begin at the top, with nothing open", async () => {
  const { page, button } = await openVersions({
    line: { versions: versions(20) },
    files: [file("a")],
  });
  // Version 2 is the nineteenth of 20 rows, so Playwright has to scroll down to click it.
  await button("Version 2").click();
  await page.getByText("1 file changed").waitFor();
  // The fake core tells the same versions for both projects. Version 2 thus exists in Choir too,
  // and is closed because the project changed, not because it is missing.
  await page.getByRole("combobox").selectOption("Choir");
  await page.getByRole("heading", { name: "Choir" }).waitFor();
  await button("Version 2").waitFor();
  expect(await page.getByText("1 file changed").count()).toBe(0);
  expect(await page.locator("main").evaluate(({ scrollTop }) => scrollTop)).toBe(0);
});

test("the owner saves the work with a title, once, and the texts last until then", async () => {
  const story: Story = { unsaved: changed(3), line: { versions: versions(1) } };
  // The first save fails. The fake calls whatever answer holds at that moment, so the test can let
  // the next one succeed.
  let answer = (): unknown => {
    throw new Error("A merge is in progress.");
  };
  const { page, asked, button } = await openVersions(story, { "history:keep": () => answer() });
  await page.getByText("3 files changed since the last version").waitFor();
  await button("Save them as a version").click();
  expect(await button("Save").isDisabled()).toBe(true);

  // Spaces alone count as no title, and 73 characters are one too many. Enter must send neither;
  // the list of questions at the end would show it.
  for (const [title, problem] of [
    ["  ", "Give the version a title."],
    ["a".repeat(73), "Keep the title to 72 characters — put the rest in the description."],
  ] as const) {
    await page.getByLabel("Title").fill(title);
    await page.getByText(problem).waitFor();
    await page.keyboard.press("Enter");
  }
  // 74 characters with the spaces around it, but 72 once trimmed, which is just allowed.
  const title = ` ${"a".repeat(72)} `;
  await page.getByLabel("Title").fill(title);
  await page.getByLabel("Description").fill("Why");
  // Cancel folds the form away and keeps what was typed.
  await button("Cancel").click();
  await button("Save them as a version").click();
  expect(await page.getByLabel("Description").inputValue()).toBe("Why");

  await page.keyboard.press("Enter");
  await page.getByRole("alert").getByText("A merge is in progress.").waitFor();
  // The save changes the story itself, so that the window finds no unsaved work and one version
  // more when it asks again.
  answer = () => {
    Object.assign(story, { unsaved: [], line: { versions: versions(2) } });
    return { ...kept, leftOut: [".env", "a.key"], leftOutMore: 3 };
  };
  // Two clicks in one run of script, with no time in between for the button to be drawn as
  // disabled. Playwright's own click would wait until the button is enabled again.
  await button("Save").evaluate((save: HTMLElement) => {
    save.click();
    save.click();
  });
  await page.getByLabel("Title").waitFor({ state: "detached" });
  expect(await page.getByText("since the last version").count()).toBe(0);
  expect(await rowsOf(page).count()).toBe(2);
  const words = { projectId: "1", name: title.trim(), description: "Why" };
  // Two questions in all: the one that failed and the one that succeeded. The second click of the
  // pair added none, and the name arrives trimmed.
  expect(asked("history:keep")).toEqual([words, words]);
  // Two are named and three more are counted, which makes 5.
  await button(/^5 left out: .*: \.env, a\.key, and 3 more$/).click();
  await page.getByText("so they stay on this computer: .env, a.key, and 3 more").waitFor();
});

test("begun words wait with their project while the owner looks at something else", async () => {
  const { page, button } = await openVersions({ unsaved: changed(1) });
  const tab = (name: string) => page.getByRole("tab", { name });
  await button("Save them as a version").click();
  // Typed without choosing a field, so the form has to put the focus on the title when it opens.
  await page.keyboard.type("Half a ti");
  await tab("Notes").click();
  // Once the heading is gone the section is no longer drawn, so the words must have been kept
  // outside of it.
  await page.getByRole("heading", { name: "Versions" }).waitFor({ state: "detached" });
  await tab("Versions").click();
  expect(await page.getByLabel("Title").inputValue()).toBe("Half a ti");
  // When the form comes back with its section, it must not take the focus from the tab that was
  // just pressed.
  expect(await tab("Versions").evaluate((it) => it === document.activeElement)).toBe(true);

  await page.getByRole("combobox").selectOption("Choir");
  await page.getByRole("heading", { name: "Choir" }).waitFor();
  // Choir offers the button instead of an open form: the words begun in Bakery do not follow into
  // it.
  await button("Save them as a version").waitFor();
  await page.getByRole("combobox").selectOption("Bakery");
  await page.getByRole("heading", { name: "Bakery" }).waitFor();
  expect(await page.getByLabel("Title").inputValue()).toBe("Half a ti");
});

test("a save goes on while the owner looks at something else, and tells them how it ended", async () => {
  const story: Story = { unsaved: changed(1) };
  let answer = (_saved: object) => {};
  const { page, asked, button } = await openVersions(story, {
    "history:keep": () =>
      new Promise<object>((resolve) => {
        // A new save brings a new resolve, so answer settles the latest one.
        answer = resolve;
      }),
  });
  const show = (section: string) => page.getByRole("tab", { name: section }).click();
  await button("Save them as a version").click();
  await page.getByLabel("Title").fill("Menu");
  await page.keyboard.press("Enter");
  await show("Notes");
  await show("Versions");
  expect(await button("Saving…").isDisabled()).toBe(true);
  expect(await page.getByLabel("Description").isEditable()).toBe(false);
  // Enter in the title must not start a second save while the first is under way. The count at the
  // end would be 3.
  await page.getByLabel("Title").press("Enter");

  await show("Notes");
  // Resolving with a rejected promise makes the save fail. It happens while Notes is shown, and
  // the message must still be there on the way back.
  answer(Promise.reject(new Error("The disk is full.")));
  await show("Versions");
  await page.getByText("The disk is full.").waitFor();
  await page.getByLabel("Title").press("Enter");
  await show("Notes");
  // Set before the save is answered, so that the window finds the work gone when it asks
  // afterwards.
  story.unsaved = [];
  answer({ ...kept, leftOut: [] });
  await show("Versions");
  await page.getByLabel("Title").waitFor({ state: "detached" });
  expect(asked("history:keep")).toHaveLength(2);
});

test("while someone merges, nothing can be saved, and the typed words come back after it", async () => {
  // Both fakes below read this one object, so the number of conflicts and the state of the merge
  // change together.
  const status = { conflicted: 0 };
  const conflict = { files: ["a", "b"], from: "prices", into: "main", person: "Ana" };
  const { page, button } = await openVersions(
    { unsaved: changed(1) },
    {
      "git:status": () => status,
      "team:state": () => ({ ...ON_BRANCH, conflict: status.conflicted > 0 ? conflict : null }),
    },
  );
  await button("Save them as a version").click();
  await page.getByLabel("Title").fill("Menu");
  status.conflicted = 2;
  await push(page, "project:changed", { projectId: bakery.id });
  await page.getByText("Finish or cancel the merge before saving.").waitFor();
  // The form is taken away altogether, and the button that opens it as well.
  expect(await page.getByLabel("Title").count()).toBe(0);
  expect(await button("Save them as a version").count()).toBe(0);

  status.conflicted = 0;
  await push(page, "project:changed", { projectId: bakery.id });
  await page.getByLabel("Title").waitFor();
  // The title typed before the merge is back without the form being opened again.
  expect(await page.getByLabel("Title").inputValue()).toBe("Menu");
});

test("going back is asked about once, tells what it does, and ends at the newest version", async () => {
  const story: Story = { unsaved: changed(2), line: { versions: versions(25) } };
  // The first attempt fails; answer is replaced further down for the second.
  let answer = (): unknown => {
    throw new Error("That version is not in the line.");
  };
  const { page, asked, button } = await openVersions(story, { "history:goBack": () => answer() });
  // Version 1 is the last of 25 rows and is not drawn before this.
  await button("Show older versions").click();
  // The buttons for going back all have the same name, so the right one is found through the row
  // that holds the version's title.
  const ask = async (title: string) => {
    const row = rowsOf(page).filter({ has: button(title) });
    await row.getByRole("button", { name: "Go back to this" }).click();
    return page.getByRole("dialog", { name: `Go back to “${title}”?` });
  };
  // Just one version is newer than 24, so the sentence has to be in the singular.
  const near = await ask("Version 24");
  await near.getByText("the newer version stays in the line").waitFor();
  await near.getByText("Your 2 unsaved files are saved as a version first.").waitFor();
  // Enter right after the dialog opens must close it without going back, as the empty list of
  // questions shows.
  await page.keyboard.press("Enter");
  await near.waitFor({ state: "detached" });
  expect(asked("history:goBack")).toEqual([]);

  const far = await ask("Version 1");
  // 25 - 1 = 24 versions are newer than Version 1.
  await far.getByText("the 24 newer versions stay in the line").waitFor();
  await far.getByRole("button", { name: "Go back" }).click();
  // After a failure the dialog stays open with the reason in it, so the same button can be tried
  // again.
  await far.getByRole("alert").getByText("That version is not in the line.").waitFor();
  // Going back adds to the line: 25 versions become 26, and the unsaved files are gone from the
  // list.
  answer = () => {
    Object.assign(story, { unsaved: [], line: { versions: versions(26) } });
    return { ...kept, leftOut: [] };
  };
  await far.getByRole("button", { name: "Go back" }).click();
  await far.waitFor({ state: "detached" });
  const scrolled = () => page.locator("main").evaluate(({ scrollTop }) => scrollTop);
  // The list was scrolled down to Version 1 and has to return to the top, where the newest version
  // is.
  await until(async () => expect(await scrolled()).toBe(0));
  expect(await rowsOf(page).first().innerText()).toContain("Version 26");
});

test("whoever leaves a way back that is under way can ask for the next once it is done", async () => {
  let end = () => {};
  // One promise answers both ways back, so once end is called the second is done at once.
  const first = new Promise<void>((resolve) => {
    end = resolve;
  });
  const { page, asked, button } = await openVersions(
    { line: { versions: versions(3) } },
    { "history:goBack": () => first },
  );
  const goBackTo = async (title: string) => {
    const row = rowsOf(page).filter({ has: button(title) });
    await row.getByRole("button", { name: "Go back to this" }).click();
    return page.getByRole("dialog").getByRole("button", { name: "Go back", exact: true });
  };
  await (await goBackTo("Version 1")).click();
  // Closes the dialog while the first way back is still unanswered.
  await button("Cancel").click();
  const next = await goBackTo("Version 2");
  // A second one cannot start while the first is under way, even from a newly opened dialog.
  expect(await next.isDisabled()).toBe(true);
  end();
  // Playwright waits here until the button is enabled, which end has to bring about.
  await next.click();
  await page.getByRole("dialog").waitFor({ state: "detached" });
  expect(asked("history:goBack")).toHaveLength(2);
});

test("the way back to a version closes when the line is left for one without it", async () => {
  const story: Story = { line: { versions: versions(3) } };
  const { page, button, changedByOthers } = await openVersions(story);
  // The last of these buttons belongs to Version 1, the oldest.
  await button("Go back to this").last().click();
  await page.getByRole("dialog").waitFor();
  // Leaves Version 3 and Version 2. versions(2) would not do, as it still contains Version 1.
  story.line = { current: "menu", versions: versions(3).slice(0, 2) };
  await changedByOthers();
  await page.getByRole("dialog").waitFor({ state: "detached" });
});

test("a line called master is renamed where that can be done, and only there", async () => {
  const story: Story = { line: { rename: "has-remote" }, unsaved: changed(2) };
  // The fake changes the story as a rename would, so the window no longer hears of an old name
  // when it asks again.
  const { page, button, changedByOthers } = await openVersions(story, {
    "history:renameToMain": () => {
      story.line = { rename: null };
      return {};
    },
  });
  // With has-remote the window explains what to do first and has no button; offer, further down,
  // brings the button.
  await page.getByText("Rename it there first").waitFor();
  expect(await button("Rename it to main").count()).toBe(0);
  // With no versions yet, the notice cannot speak of changes since the last one and has other
  // words.
  await page.getByText("2 files not saved yet").waitFor();
  await page.getByText("Nothing has been saved in this folder yet.").waitFor();

  story.line = { rename: "offer" };
  await changedByOthers();
  await button("Rename it to main").click();
  await page.getByText("main line is called master").waitFor({ state: "detached" });
});

test("what could not be read again leaves the versions that were read before", async () => {
  const story: Story = { line: { versions: versions(1) } };
  let isReadable = true;
  const { page, button, changedByOthers } = await openVersions(story, {
    "history:line": () => {
      if (!isReadable) throw new Error("Korvel could not read the versions.");
      return { current: "main", rename: null, more: false, versions: versions(1) };
    },
  });
  await button("Version 1").waitFor();
  isReadable = false;
  await changedByOthers();
  await page.getByRole("alert").getByText("Korvel could not read the versions.").waitFor();
  // The alert and the versions read earlier are shown side by side.
  expect(await button("Version 1").count()).toBe(1);
});

test("why there are no versions to see stays told while they are asked for again", async () => {
  let isStuck = false;
  const { page, asked, changedByOthers } = await openVersions(
    {},
    {
      "history:line": () => {
        // This promise is never settled, so the second reading hangs for the rest of the test.
        if (isStuck) return new Promise(() => {});
        throw new Error("The disk cannot be read.");
      },
    },
  );
  const failure = page.getByText("The disk cannot be read.");
  await failure.waitFor();
  isStuck = true;
  const before = asked("history:line").length;
  await changedByOthers();
  // First the new question has to be out, then a frame drawn. Checked sooner, the old message
  // could still stand there merely because nothing had been drawn again.
  await until(() => expect(asked("history:line").length).toBeGreaterThan(before));
  await nextFrame(page);
  expect(await failure.count()).toBe(1);
});

test("that there are no versions yet is no failure while their history is started", async () => {
  let isThere = false;
  let start = () => {};
  const started = new Promise<void>((go) => {
    start = go;
  });
  // Both fakes share isThere: reading the line fails until the start of the history has been
  // answered.
  const { page, asked, button } = await openVersions(
    {},
    {
      "history:start": async () => {
        await started;
        isThere = true;
        return { state: "started" };
      },
      "history:line": () => {
        if (!isThere) throw new Error("Korvel could not read the versions.");
        return { current: "main", rename: null, more: false, versions: versions(1) };
      },
    },
  );
  await until(() => expect(asked("history:start")).not.toEqual([]));
  await nextFrame(page);
  // The line is not asked for while its history is being started, so the error of the fake cannot
  // reach the window.
  expect(asked("history:line")).toEqual([]);
  expect(await page.getByRole("alert").count()).toBe(0);
  expect(await page.getByText("no branch").count()).toBe(0);
  start();
  await button("Version 1").waitFor();

  // A change of language has to reach rows that are already drawn.
  await push(page, "language:changed", { language: "de" });
  await rowsOf(page).getByText("Sie sind hier").waitFor();
});

test("the changed files can be found, folded and gone through by keyboard", async () => {
  // The files are given out of order on purpose of the checks below: docs comes last here and
  // first in the tree. Each has a line of kind place before its kept line.
  const story: Story = {
    unsaved: changed(1),
    files: ["src/a/b.txt", "src/c.txt", "docs/readme.md"].map((name) =>
      file(name, [{ ...line(1), kind: "place" }, line(1)]),
    ),
  };
  const { page, button, changedByOthers } = await openVersions(story);
  await button(/See the changes/).click();
  const tree = page.getByRole("list", { name: "Files in this version" });
  const shown = page.locator("main code").last();
  // With nothing picked, the first file of the tree is shown, not the first of the answer.
  await until(async () => expect(await shown.innerText()).toBe("docs/readme.md"));

  // Spaces around the words and the case of letters make no difference to the search.
  await page.getByRole("searchbox").fill(" C.TXT ");
  expect(await shown.innerText()).toBe("src/c.txt");
  // The count speaks of the whole version, not of what the search found.
  await page.getByText("3 files changed").waitFor();
  await page.getByRole("searchbox").fill("nothing");
  await page.getByText("No file matches that.").waitFor();
  await page.getByText("Pick a file to see what changed in it.").waitFor();
  await page.getByRole("searchbox").fill("");

  await page.keyboard.press("Tab");
  // Presses the keys in turn and returns the text of the focused row and the path of the file
  // shown, as these two can differ.
  const press = async (...keys: string[]) => {
    for (const key of keys) await page.keyboard.press(key);
    return [await tree.locator(":focus").innerText(), await shown.innerText()];
  };
  expect(await press("Home")).toEqual(["docs", "docs/readme.md"]);
  // The rows are docs, readme.md, src, a, b.txt and c.txt, so three steps down from docs lead to
  // a. Standing on a folder leaves the shown file as it is.
  expect(await press("ArrowDown", "ArrowDown", "ArrowDown")).toEqual(["a", "docs/readme.md"]);
  // ArrowRight on an open folder goes to its first entry, and reaching a file shows it.
  expect(await press("ArrowRight")).toEqual(["b.txt\nM", "src/a/b.txt"]);
  // The first ArrowLeft goes from the file up to its folder, the second folds that folder.
  expect(await press("ArrowLeft", "ArrowLeft")).toEqual(["a", "src/a/b.txt"]);
  // One Tab leaves the tree, however many rows it has.
  await page.keyboard.press("Tab");
  expect(await button("Unified").evaluate((one) => one === document.activeElement)).toBe(true);

  // Another file in the list, and the same one in sight.
  story.files = [file("a.txt"), ...(story.files ?? [])];
  await changedByOthers();
  await page.getByText("4 files changed").waitFor();
  // a.txt was put at the front, so the shown file has to be kept by its name and not by its place
  // in the list.
  expect(await shown.innerText()).toBe("src/a/b.txt");

  await page.getByText("Line 1 · line 1").waitFor();
  await push(page, "language:changed", { language: "de" });
  await page.getByText("Zeile 1 · line 1").waitFor();
  // The folder a is still folded after both the new list and the new language.
  expect(await tree.getByRole("button", { name: "b.txt" }).count()).toBe(0);
});

/** The line of the file that is at the top of its changes. */
function lineAtTop(page: Page) {
  return page.locator("table").evaluate((table) => {
    // The table's parent is the box that scrolls, so its top edge is where the first visible line
    // lies.
    const { left, top } =
      table.parentElement?.getBoundingClientRect() ?? table.getBoundingClientRect();
    // 200 pixels to the right is past the line numbers, and 2 pixels down is inside the topmost
    // row.
    return document.elementFromPoint(left + 200, top + 2)?.textContent;
  });
}

const scrollLines = (page: Page, pixels: number) =>
  page.locator("table").evaluate((table, top) => table.parentElement?.scrollTo(0, top), pixels);

test("of 3,000 files and 20,000 lines only those in sight are drawn", async () => {
  // Spread over nine folders, part-0 to part-8. The long file is in a folder called a, which sorts
  // before them, and so is the one shown first.
  const files = Array.from({ length: 3000 }, (_, number) =>
    file(`part-${number % 9}/${number}.ts`),
  );
  const lines = Array.from({ length: 20_000 }, (_, index) => line(index + 1));
  const { page, button } = await openVersions({
    line: { versions: versions(1) },
    files: [...files, file("a/long.ts", lines)],
  });
  await button("Version 1").click();
  await page.getByText("line 1", { exact: true }).waitFor();
  // Counts table rows and list rows together, so lines, files and versions all weigh on the limit.
  const drawn = () => page.locator("main :is(tr, li)").count();
  expect(await drawn()).toBeLessThan(200);

  // What is selected can be copied, also when it has been scrolled away.
  await page.evaluate(() => {
    const line2 = document.querySelectorAll("tr td:last-child")[1];
    if (line2) getSelection()?.selectAllChildren(line2);
  });
  await scrollLines(page, 300 * 20);
  await page.getByText("line 301", { exact: true }).evaluate((line301) => {
    getSelection()?.extend(line301, 1);
  });
  // Now both ends of the selection are far out of sight.
  await scrollLines(page, 10_000 * 20);
  await until(async () => expect(await lineAtTop(page)).toBe("line 10001"));
  const copied = await page.evaluate(() => getSelection()?.toString().split("\n"));
  expect(copied).toEqual(lines.slice(1, 301).map(({ text }) => text));
  // The limit is 300 higher than before, which leaves room for the selected lines to stay in the
  // document.
  expect(await drawn()).toBeLessThan(500);

  // The other layout has to open at the same line and not at the top of the file.
  await button("Side by side").click();
  await until(async () => expect(await lineAtTop(page)).toBe("line 10001"));
});

test("whoever reads the unsaved work keeps their place while an assistant changes it", async () => {
  const lines = Array.from({ length: 300 }, (_, index) => line(index + 1));
  const story: Story = { unsaved: changed(1), files: [file("a.ts", lines)] };
  const { page, button, changedByOthers } = await openVersions(story);
  await button(/See the changes/).click();
  await page.getByText("line 1", { exact: true }).waitFor();
  await scrollLines(page, 100 * 20);
  await until(async () => expect(await lineAtTop(page)).toBe("line 101"));

  // Two new lines at the top of the file. They have no old number, as they did not exist before.
  const added = [1, 2].map(
    (newNo): DiffLine => ({ kind: "added", text: "new", oldNo: null, newNo }),
  );
  const moved = lines.map((one) => ({ ...one, newNo: Number(one.newNo) + 2 }));
  // The second file changes the count in the heading, which tells the test that the new answer has
  // been drawn.
  story.files = [file("a.ts", [...added, ...moved]), file("b.ts")];
  await changedByOthers();
  await page.getByText("2 files changed").waitFor();
  await nextFrame(page);
  await until(async () => expect(await lineAtTop(page)).toBe("line 101"));
});

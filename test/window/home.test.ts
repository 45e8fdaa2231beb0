/*
 * Opens the whole window on a fake core and checks what the owner sees while an app is set up,
 * started, answering, stopped or failing. openHome lays a test's fakes over a set of defaults,
 * waits for the bakery's heading and returns asked, which gives the inputs a channel has received.
 * From there a test acts as the owner through clicks and keys, and as the core through push, which
 * delivers events such as pane:navigated and pty:exit. An event about a run must carry the id that
 * run:start handed out, "run-1" for the first. That something is absent is checked after a later
 * sign or an extra frame, since it would also be absent before anything was drawn.
 */
import type { ViewportSize } from "playwright-core";
import { expect, test } from "vitest";
import { NOWHERE, type PaneState } from "../../shared/contract/pane";
import { until } from "../until";
import { type FakeCore, nextFrame, noteQuestions, push, windowPage } from "./page";

const open = windowPage("test/window/app.page.tsx");

const bakery = { id: "1", name: "Bakery", localPath: "/home/ana/bakery" };
const choir = { id: "2", name: "Choir", localPath: "/home/ana/choir" };
/**
 * Whether the packages are there is left out, so that a test can add its own value for
 * dependencies.
 */
const scripts = { state: "scripts", scripts: ["dev"], recommended: "dev" };
const pattern = { stack: "node", data: "no-data", parts: [], follows: true, canRun: true };
const session = { projectId: "1", cwd: bakery.localPath, pid: 7, status: "running" };

const appTab = { id: "app", title: "", loading: false, app: true };
/**
 * The pane with the bakery's app in it. Tests spread this and change single fields, for example
 * stopped with answeringFor set to null for an app that no longer answers.
 */
const appPage: PaneState = {
  ...NOWHERE,
  address: "http://localhost:3100/",
  hasPage: true,
  forProject: "1",
  theirApp: true,
  answeringFor: "1",
  tabs: [{ ...appTab, address: "http://localhost:3100/", hasPage: true }],
  activeTab: "app",
};

/** The window on the bakery, which has an app, and what it asked of the core since. */
async function openHome(
  more: FakeCore = {},
  options: { hasOwnClock?: boolean; viewport?: ViewportSize } = {},
) {
  // Counts the starts of one test, so the ids run on as "run-1", "run-2" and so forth. The pushed
  // signals and exits refer to them.
  let started = 0;
  const done = () => ({ ok: true });
  // What a test passes in more is spread last, so its fake replaces the default of the same
  // channel.
  const { core, asked } = noteQuestions({
    "language:get": () => ({ choice: "en", language: "en", system: "en", platform: "linux" }),
    "vault:status": () => [],
    "projects:list": () => [bakery, choir],
    "run:scripts": () => ({ ...scripts, dependencies: "installed" }),
    "pattern:check": () => pattern,
    "run:start": () => {
      started += 1;
      const id = `run-${started}`;
      return { started: true, script: "dev", session: { ...session, id, createdAt: Date.now() } };
    },
    "sessions:kill": done,
    "pane:state": () => NOWHERE,
    "pane:show": done,
    "pane:hide": done,
    "pane:follow": done,
    "pane:on-network": () => ({ onNetwork: false }),
    ...more,
  });
  const page = await open({ core, ...options });
  const button = (name: string) => page.getByRole("button", { name, exact: true });
  // The heading shows that the list of projects has arrived and the first one is open, so a test
  // can press buttons right away.
  await page.getByRole("heading", { name: "Bakery" }).waitFor();
  return { page, button, asked };
}

test("nobody reads that only they see a page before that is known", async () => {
  // A promise runs its callback at once, so this placeholder is already replaced by the real
  // resolver before the page is opened.
  let tell = (_: object) => {};
  let answer = new Promise((resolve) => {
    tell = resolve;
  });
  // The fake reads answer at the moment it is asked. A promise assigned later is therefore what
  // the second question gets.
  const { page, asked } = await openHome({ "pane:on-network": () => answer });
  await push(page, "pane:navigated", appPage);
  await until(() => expect(asked("pane:on-network")).toHaveLength(1));
  // The question is out but unanswered. One more frame lets the window draw, so a count of zero
  // means that the sentence is held back.
  await nextFrame(page);
  expect(await page.getByText("Only you can see it.").count()).toBe(0);
  tell({ onNetwork: false });
  await page.getByText("Only you can see it.").waitFor();

  // Started anew, it may be open to others.
  await push(page, "pane:navigated", { ...appPage, hasPage: false, stopped: true });
  await page.getByText("Nothing answered at that address.").waitFor();
  answer = new Promise((resolve) => {
    tell = resolve;
  });
  await push(page, "pane:navigated", appPage);
  // The page is the same as before, and still there must be a second question: the earlier answer
  // may not be used again after a stop.
  await until(() => expect(asked("pane:on-network")).toHaveLength(2));
  await nextFrame(page);
  expect(await page.getByText("Only you can see it.").count()).toBe(0);
  tell({ onNetwork: true });
  await page.getByText("Others on your network can see this page too.").waitFor();
});

test("an app is started once, followed where it answers, and stopped without reading as a crash", async () => {
  const { page, button, asked } = await openHome();
  await button("Start my app").dblclick();
  await page.getByText("Starting…", { exact: true }).waitFor();
  // The whole list is compared, so a second start from the double click would fail here.
  expect(asked("run:start")).toEqual([{ projectId: "1", script: "dev", cols: 80, rows: 24 }]);
  expect(await button("Open in your browser").isDisabled()).toBe(true);

  // The port in the signals is what turns "Starting…" into a running app. No page has been pushed
  // yet at this point.
  await push(page, "pty:signals", { sessionId: "run-1", port: 3100, agent: null });
  await page.getByText("Running on this computer").waitFor();
  expect(asked("pane:follow").at(-1)).toEqual({ projectId: "1", address: null });
  expect(await button("Open in your browser").isEnabled()).toBe(true);

  await button("Stop").click();
  await until(() => expect(asked("sessions:kill")).toEqual([{ sessionId: "run-1" }]));
  // 143 is 128 + 15, the usual code of a process ended by SIGTERM. It is not zero, but the owner
  // pressed Stop, so the heading must not speak of a failure.
  await push(page, "pty:exit", { sessionId: "run-1", exitCode: 143 });
  await page.getByRole("heading", { name: "Your app is not running" }).waitFor();

  // Where the last run was, nothing answers yet.
  await push(page, "pane:navigated", { ...appPage, answeringFor: null, stopped: true });
  // The pane still reports the old address as stopped. The new start has to win over that, or the
  // owner would read that the app is gone while it is starting.
  await button("Start my app").click();
  await page.getByRole("heading", { name: "Starting your app" }).waitFor();
});

test("a step shows once those above it are known, whose words would push it away", async () => {
  let fail = (_: Error) => {};
  const answer = new Promise((_, reject) => {
    fail = reject;
  });
  // Reading the notes stays open, which holds back the steps below the one that depends on it.
  const { page } = await openHome({ "notes:read": () => answer });
  const labels = page.locator("main li").getByRole("heading");
  await labels.first().waitFor();
  await nextFrame(page);
  // Two of the eight steps are drawn while the notes are unknown, and the extra frame gave the
  // others a chance to slip in.
  expect(await labels.count()).toBe(2);
  // A refusal settles the matter as well as an answer does: the remaining steps must not stay
  // hidden because the notes could not be read.
  fail(new Error("No answer."));
  await until(async () => expect(await labels.count()).toBe(8));
});

test("how many steps are done is told once it is known, and moves nothing", async () => {
  let tell = (_: object) => {};
  const answer = new Promise((resolve) => {
    tell = resolve;
  });
  // These answers leave the eight steps undone, but the notes are held back, so the sum cannot be
  // told yet.
  const { page } = await openHome(
    {
      "env:check": () => ({ node: { state: "not-found" }, git: { state: "repo" } }),
      "node:status": () => ({ state: "none" }),
      "run:scripts": () => ({ state: "no-package-file" }),
      "pattern:check": () => ({ ...pattern, data: "keeps-data", follows: false }),
      "notes:read": () => answer,
    },
    { viewport: { width: 840, height: 600 } },
  );
  // The left edge of this element is the measure: words that came in beside it without reserved
  // room would push it along.
  const bar = page.locator("main header [aria-hidden]");
  const start = async () => (await bar.boundingBox())?.x;
  const none = page.getByText("None of the 8 done yet");
  // Being in the document is enough here, as a window this small need not show the step.
  await page.getByText("Say what your app is for").waitFor({ state: "attached" });
  const before = await start();
  expect(await none.count()).toBe(0);
  tell({ notes: null });
  await none.waitFor();
  expect(await start()).toBe(before);
});

test("an app that starts, answers and stops moves nothing, nor does a longer name", async () => {
  const { page, button } = await openHome(
    {
      "header-size:set": ({ small }) => ({ small }),
      "projects:list": () => [bakery, { ...choir, name: "The choir of our street" }],
    },
    { viewport: { width: 1440, height: 900 } },
  );
  // A bounding box holds position and size, so comparing the three later catches a shift as well
  // as a stretch.
  const places = () =>
    Promise.all([
      page.getByRole("tab", { name: "Your data" }).boundingBox(),
      page.getByRole("textbox", { name: "Address" }).boundingBox(),
      page.getByRole("heading", { name: "Send to Dev" }).boundingBox(),
    ]);
  await button("Fold the top of the window into one line").click();
  // Folded, the button is called "Start" and no longer "Start my app". Waiting for it means that
  // the places are measured after the fold.
  await button("Start").waitFor();
  const before = await places();
  await button("Start").click();
  await push(page, "pty:signals", { sessionId: "run-1", port: 3100, agent: null });
  await push(page, "pane:navigated", appPage);
  // Both sentences come with the running app. Measuring before they are drawn would miss a shift
  // that they cause.
  await page.getByText("Only you can see it.").waitFor();
  await page.getByText("Your app has run on this computer.").waitFor();
  expect(await places()).toEqual(before);

  await button("Stop").click();
  // The pane is emptied before the exit arrives, so the window also passes through a state with a
  // run but no page.
  await push(page, "pane:navigated", NOWHERE);
  await push(page, "pty:exit", { sessionId: "run-1", exitCode: 143 });
  await page.getByRole("heading", { name: "Your app is not running" }).waitFor();
  expect(await places()).toEqual(before);

  await page.getByRole("combobox").selectOption("The choir of our street");
  await page.getByRole("heading", { name: "Your app will appear here" }).waitFor();
  // For the other project the first place alone is compared, the "Your data" tab, which the longer
  // name must not push aside.
  expect((await places())[0]).toEqual(before[0]);
});

test("an app that has never run is to be started, and nobody reads first that it is to be built", async () => {
  let tell = (_: object) => {};
  const answer = new Promise((resolve) => {
    tell = resolve;
  });
  // As long as the scripts are unknown, it is open whether there is an app to start or one to be
  // built.
  const { page } = await openHome({ "run:scripts": () => answer });
  await page.getByRole("heading", { name: "Your app will appear here" }).waitFor();
  expect(await page.getByText("A booking page for my barbershop").count()).toBe(0);
  tell({ ...scripts, dependencies: "installed" });
  await page.getByText("Start it and Korvel will show you where it is.").waitFor();
  // The suggestion for building an app must be missing after the answer too, because a script was
  // found.
  expect(await page.getByText("A booking page for my barbershop").count()).toBe(0);
});

test("an app without its packages is not said to show once it is started", async () => {
  // There is a script to run, but its packages are missing, so the window has to speak of the
  // packages and offer to install them.
  const lacking = { ...scripts, dependencies: "missing" };
  const { page, button } = await openHome({ "run:scripts": () => lacking });
  await page.getByText("It needs packages that are not on this computer yet.").waitFor();
  await button("Install what this app needs").waitFor();
});

test("without its folder nothing is said of an app, but where to find it", async () => {
  // The folder is gone, while the checks of pattern and node still answer as if there were
  // something to work with. Neither may lead to an offer.
  const { page, button } = await openHome({
    "run:scripts": () => ({ state: "folder-unavailable" }),
    "localDb:detect": () => ({ state: "folder-unavailable" }),
    "pattern:check": () => ({ ...pattern, stack: "python" }),
    "node:setupStatus": () => ({ state: "theirs-ready", version: "24.0.0" }),
  });
  await button("Choose folder…").waitFor();
  // Other lists may have items too, so those with a heading in them are taken for steps.
  const steps = page.getByRole("listitem").filter({ has: page.getByRole("heading") });
  expect((await steps.getByRole("paragraph").allTextContents()).slice(0, 4)).toEqual([
    "Korvel could not check what this computer has.",
    "Korvel could not read what your assistant wrote down about your app.",
    "Korvel could not look inside this folder to see what is here.",
    "Korvel could not check how your app is put together.",
  ]);
  // The way to the folder stands outside the steps, so no step may carry a button of its own.
  expect(await steps.getByRole("button").count()).toBe(0);

  for (const name of ["Your data", "Notes", "Versions"]) {
    await page.getByRole("tab", { name }).click();
    await button("Choose folder…").waitFor();
  }
});

test("what an app printed in earlier runs is let go once it has started anew", async () => {
  const { page, button, asked } = await openHome();
  // Two runs end in failure one after the other. Their sessions stay with the core, because the
  // owner may still want to read what they printed.
  for (const sessionId of ["run-1", "run-2"]) {
    await button("Start my app").click();
    await page.getByText("Starting…", { exact: true }).waitFor();
    await push(page, "pty:exit", { sessionId, exitCode: 1 });
  }
  await button("Start my app").click();
  const each = [{ sessionId: "run-1" }, { sessionId: "run-2" }];
  // The third start lets go of both, the oldest first. An exact comparison also shows that "run-3"
  // itself is not ended.
  await until(() => expect(asked("sessions:kill")).toEqual(each));
});

test("a start that takes its time holds its own button, and leaves the other projects' alone", async () => {
  // This promise never settles, so the start stays under way for the whole test.
  const { page, button, asked } = await openHome({ "run:start": () => new Promise(() => {}) });
  await button("Start my app").dblclick();
  await button("Start my app").and(page.locator(":disabled")).waitFor();
  await page.getByRole("combobox").selectOption("Choir");
  await page.getByRole("heading", { name: "Choir" }).waitFor();
  // The button has the same name in the other project, but the start that is pending belongs to
  // the bakery and may not block it.
  await button("Start my app").click();
  const each = [{ projectId: "1" }, { projectId: "2" }];
  // toMatchObject ignores further fields of an input but not the length of the list, so the double
  // click must have asked once.
  await until(() => expect(asked("run:start")).toMatchObject(each));
});

test("an address that arrives together with the answer to the start is not missed", async () => {
  const { page, button } = await openHome();
  // The window's own invoke is wrapped inside the page. The signals are pushed before the answer
  // is returned, so they name "run-1" while the caller does not know that id yet.
  await page.evaluate(() => {
    const { invoke } = globalThis.korvel;
    globalThis.korvel.invoke = async (channel, input) => {
      const answer = await invoke(channel, input);
      const signals = { sessionId: "run-1", port: 3100, agent: null };
      if (channel === "run:start") globalThis.pushed("pty:signals", signals);
      return answer;
    };
  });
  await button("Start my app").click();
  await button("Open in your browser").and(page.locator(":enabled")).waitFor();
});

test("an answer to a press unfolds by itself, also after the owner folded the last one", async () => {
  // Two kinds of failure: the start is refused with an ordinary answer, the change of port throws.
  const { page, button } = await openHome({
    "run:start": () => ({ started: false, reason: "already-answering", port: 3100 }),
    "project:movePort": () => {
      throw new Error("The disk is full.");
    },
  });
  const refusal = page.getByText("Something is already answering on port 3100");
  await button("Start my app").click();
  await refusal.waitFor();
  // Either label may stand on the button that folds the message away, so whichever is there gets
  // pressed.
  await button("Stopped").or(button("Not running")).click();
  await refusal.waitFor({ state: "detached" });
  // The second refusal reads like the first. It must unfold all the same, although the owner
  // folded that one.
  await button("Start my app").click();
  await refusal.waitFor();

  await button("Use a different port").click();
  await page.getByText("Korvel could not do that. The disk is full.").waitFor();
  await page.getByRole("combobox").selectOption("Choir");
  await page.getByRole("heading", { name: "Choir" }).waitFor();
  // The message is about the bakery and may not follow the owner into another project.
  expect(await page.getByRole("alert").count()).toBe(0);
});

test("whoever removes a project reads that what runs in it will stop", async () => {
  const { page, button } = await openHome();
  const warning = page.getByText("What is running in this project now will stop.");
  // Opens the dialog through the palette, where "remove" brings the wanted row to the top. The
  // sentence awaited last stands there with or without the warning, so looking for the warning
  // afterwards means something.
  async function askToRemove() {
    await page.keyboard.press("Control+K");
    await page.keyboard.type("remove");
    await page.keyboard.press("Enter");
    await page.getByText("Nothing is deleted.").waitFor();
  }
  await askToRemove();
  expect(await warning.count()).toBe(0);
  await button("Keep it").click();
  await button("Start my app").click();
  await page.getByText("Starting…", { exact: true }).waitFor();
  // The app is still starting at this point, and that already counts as something running.
  await askToRemove();
  expect(await warning.isVisible()).toBe(true);
});

test("where another program has the app's port, what is said and offered gives the app another one", async () => {
  const { page, button, asked } = await openHome({ "project:movePort": () => ({ port: 3101 }) });
  const heading = (name: string) => page.getByRole("heading", { name, exact: true }).waitFor();
  await button("Start my app").click();
  // There is no page here, but the pane names the project and the port it lost. The exit with code
  // 1 then confirms that the run failed.
  await push(page, "pane:navigated", { ...NOWHERE, takenPort: { projectId: "1", port: 3100 } });
  await push(page, "pty:exit", { sessionId: "run-1", exitCode: 1 });
  await heading("Your app is not running, but something is answering");
  // Another start would meet the same taken port, so that button gives way to the one for a
  // different port.
  expect(await button("Start my app").count()).toBe(0);
  await button("Use a different port").click();
  await until(() => expect(asked("project:movePort")).toEqual([{ projectId: "1" }]));

  await push(page, "pane:navigated", NOWHERE);
  // With the taken port gone from the pane's state, the plain heading and the start button return.
  await heading("Your app is not running");
  await button("Start my app").waitFor();
});

test("where something else answers, the header opens it and offers another port", async () => {
  const { page, button } = await openHome();
  // The address answers, but this window has started nothing, so the page is treated as something
  // else's.
  await push(page, "pane:navigated", appPage);
  await button("Use a different port").waitFor();
  expect(await button("Start my app").count()).toBe(0);
  expect(await button("Open in your browser").isEnabled()).toBe(true);
  // As much as the smallest window holds at 150 %.
  await page.setViewportSize({ width: 560, height: 400 });
  const { x = 0, width = 0 } = (await button("Open in your browser").boundingBox()) ?? {};
  // The right edge of the button has to lie within the 560 pixels of the window, or part of it
  // could not be reached.
  expect(x + width).toBeLessThan(560);
  await page.getByText("Your app has run on this computer.").waitFor();
});

test("packages are installed once at a time, whichever project is open", async () => {
  // The fake reads this at each question, so setting it to "installed" later changes what the
  // window finds out next.
  let dependencies = "missing";
  const { page, button, asked } = await openHome({
    "run:scripts": () => ({ ...scripts, dependencies }),
    "run:installDeps": () => ({ session: { ...session, id: "setup", createdAt: Date.now() } }),
    "sessions:attach": () => ({ text: "", truncated: false, seq: 0 }),
  });
  await button("Install what this app needs").dblclick();
  await page.getByRole("combobox").selectOption("Choir");
  await page.getByRole("heading", { name: "Choir" }).waitFor();
  // The install was begun in the bakery, yet the choir's button shows it too and cannot begin a
  // second one.
  expect(await button("Setting up…").isDisabled()).toBe(true);
  expect(asked("run:installDeps")).toHaveLength(1);

  await page.reload();
  // A reload wipes what the page held in memory, so the running install has to be known from
  // elsewhere. isDisabled waits for the button to appear, which makes a separate wait needless.
  expect(await button("Setting up…").isDisabled()).toBe(true);
  dependencies = "installed";
  await push(page, "pty:exit", { sessionId: "setup", exitCode: 0 });
  await button("Setting up…").waitFor({ state: "detached" });
  expect(await button("Install what this app needs").count()).toBe(0);
  // Its terminal has made room for the assistants.
  await button("Start with Claude").waitFor();
});

test("packages are on their way until it is known that they are here", async () => {
  const parts = [{ id: "runtime", ok: true, says: "", fix: "" }];
  let answer: (found: object) => void = () => {};
  // The fake returns this as it is: an object answers at once, while the promise put in its place
  // later holds the answer back.
  let found: object = { ...scripts, dependencies: "missing" };
  const { page, button, asked } = await openHome({
    "pattern:check": () => ({ ...pattern, stack: "python", parts }),
    "run:scripts": () => found,
    "run:installDeps": () => ({ session: { ...session, id: "setup", createdAt: Date.now() } }),
  });
  await button("Set this up for me").click();
  await button("Close Setting up").waitFor();
  // The window has asked for the scripts before. With the count taken ahead of the exit, the
  // question caused by the exit can be recognised.
  const before = asked("run:scripts").length;
  found = new Promise((resolve) => {
    answer = resolve;
  });
  await push(page, "pty:exit", { sessionId: "setup", exitCode: 0 });
  await until(() => expect(asked("run:scripts").length).toBeGreaterThan(before));
  await nextFrame(page);
  // The install has ended but its result is not known. Offering the setup again in this gap would
  // invite the owner to run it twice.
  expect(await button("Set this up for me").count()).toBe(0);
  answer({ ...scripts, dependencies: "installed" });
  await button("Start my app").and(page.locator(":enabled")).waitFor();
});

test("an install that failed can be read until another one went well", async () => {
  // The first install gets "setup" and the second "setup-2", so an exit can be pushed for one of
  // them.
  const ids = ["setup", "setup-2"];
  const { page, button } = await openHome({
    "run:scripts": () => ({ ...scripts, dependencies: "missing" }),
    "run:installDeps": () => ({ session: { ...session, id: ids.shift(), createdAt: Date.now() } }),
  });
  await button("Install what this app needs").click();
  await button("Close Setting up").waitFor();
  await push(page, "pty:exit", { sessionId: "setup", exitCode: 1 });
  // The terminal has not taken the keyboard away from it.
  await button("Install what this app needs").and(page.locator(":focus")).waitFor();
  // After a failure the terminal stays open, since what it printed is the owner's explanation.
  expect(await button("Close Setting up").isVisible()).toBe(true);
  await page.getByText("Stopped with an error (code 1)").waitFor();
  await button("Start Claude and ask it to fix this").waitFor();

  await button("Install what this app needs").click();
  // The second install opens a terminal next to the failed one, which is why two close buttons are
  // expected.
  await until(async () => expect(await button("Close Setting up").count()).toBe(2));
  await push(page, "pty:exit", { sessionId: "setup-2", exitCode: 0 });
  await button("Start with Claude").waitFor();
  // The success clears away both terminals, including the one that was kept from the failed
  // install.
  expect(await button("Close Setting up").count()).toBe(0);
});

test("in a small window the app is shown where it stays, also when Korvel has never been there", async () => {
  let tell = (_: object) => {};
  const answer = new Promise((resolve) => {
    tell = resolve;
  });
  // The check of the computer is held back, so the window opens small without knowing whether it
  // has been set up.
  const { page } = await openHome(
    { "env:check": () => answer, "node:status": () => ({ state: "none" }) },
    { viewport: { width: 840, height: 600 } },
  );
  const app = page.getByPlaceholder("Type an address");
  await page.getByText("Set up this computer").waitFor();
  // isVisible looks once and does not wait. The step awaited just before makes sure that the
  // window has been drawn by then.
  expect(await app.isVisible()).toBe(false);
  tell({ node: { state: "missing" }, git: { state: "repo" } });
  await app.waitFor();
});

test("the next step stays in sight when the window gets small", async () => {
  // With 22.1.0 against a minimum of 22.0.0 the computer is ready, and the notes give a purpose.
  // That makes seeing the app work the next step.
  const node = { version: "22.1.0", source: "path", meetsMinimum: true, minimum: "22.0.0" };
  const { page } = await openHome({
    "env:check": () => ({ node: { state: "found", ...node }, git: { state: "repo" } }),
    "node:status": () => ({ state: "none" }),
    "pattern:check": () => ({ stack: "node", follows: true, canRun: true, data: "no-data" }),
    "notes:read": () => ({ notes: { purpose: "Bread" }, unreadable: false }),
  });
  const next = page.getByText("See it working on this computer before anyone else does.");
  await next.waitFor();
  await page.setViewportSize({ width: 840, height: 600 });
  await until(async () => {
    // The step must lie wholly within the list's box. With a list at y 100 and 300 high, a step at
    // 350 that is 40 high ends at 390 and is in sight; at 370 it would end at 410 and fail.
    const [list, step] = [await page.locator("ol").boundingBox(), await next.boundingBox()];
    const isInSight =
      list && step && step.y >= list.y && step.y + step.height <= list.y + list.height;
    // A missing box makes the value null and not true, so until goes on trying.
    expect(isInSight).toBe(true);
  });
});

test("the pane lies on its box, gives way to what is laid over it, and comes back", async () => {
  const { page, button, asked } = await openHome();
  await push(page, "pane:navigated", appPage);
  const box = page.getByRole("region", { name: "Your app", exact: true });
  const { x = 0, y = 0, width = 0, height = 0 } = (await box.boundingBox()) ?? {};
  // These are the bounds the core should be sent: y and height rounded to whole pixels, x and
  // width as they were measured.
  const bounds = { x, y: Math.round(y), width, height: Math.round(height) };
  await until(() => expect(asked("pane:show")).toEqual([{ bounds }]));
  await push(page, "pane:navigated", { ...appPage, loading: true });
  await nextFrame(page);
  // The page is loading now but its box has not moved, so the pane must not be placed a second
  // time.
  expect(asked("pane:show")).toHaveLength(1);

  // Earlier hides do not matter here. Counting from this number, the dialog adds one and the
  // change to "Notes" another.
  const hidden = asked("pane:hide").length;
  await button("Add project").click();
  await page.getByText("Still here, just out of sight").waitFor();
  await until(() => expect(asked("pane:hide").length).toBe(hidden + 1));
  await page.keyboard.press("Escape");
  // Once the dialog is gone the pane has to return to exactly the place it had.
  await until(() => expect(asked("pane:show")).toEqual([{ bounds }, { bounds }]));

  await button("Hide").press("Enter");
  // The pressed button is replaced by its counterpart, which has to take over the focus, or a
  // keyboard user would lose their place.
  expect(await button("Show").evaluate((it) => it === document.activeElement)).toBe(true);
  // The right edge stays and the left one moves to 56. A box at x 400 with a width of 1000 ends at
  // 1400, so it becomes 1344 wide.
  const wider = { ...bounds, x: 56, width: x + width - 56 };
  await until(() => expect(asked("pane:show").at(-1)).toEqual({ bounds: wider }));
  await page.getByRole("tab", { name: "Notes" }).click();
  await until(() => expect(asked("pane:hide").length).toBe(hidden + 2));
  expect(asked("pane:follow").at(-1)).toEqual({ projectId: "1", address: null });
});

test("a project that comes back shows its page again", async () => {
  const placed: string[] = [];
  // Both channels write into one list, which keeps the order between showing and hiding. The lists
  // from asked are kept per channel and could not tell it.
  const place = (how: string) => () => {
    placed.push(how);
    return { ok: true };
  };
  const { page } = await openHome({
    "pane:state": () => appPage,
    "pane:show": place("shown"),
    "pane:hide": place("hidden"),
  });
  await until(() => expect(placed.at(-1)).toBe("shown"));
  await page.getByRole("combobox").selectOption("Choir");
  await until(() => expect(placed.at(-1)).toBe("hidden"));
  // Emptied before the return, so that the first two entries are those of coming back.
  placed.length = 0;
  await page.getByRole("combobox").selectOption("Bakery");
  // The other way round it would be gone again.
  await until(() => expect(placed.slice(0, 2)).toEqual(["hidden", "shown"]));
});

test("what the pane says while it is asked is newer than its answer", async () => {
  let answer: (state: PaneState) => void = () => {};
  const answered = new Promise((resolve) => {
    answer = resolve;
  });
  const { page, asked } = await openHome({ "pane:state": () => answered });
  // The event has to fall between the question and its answer, so the test waits until the
  // question was put.
  await until(() => expect(asked("pane:state").length).toBeGreaterThan(0));
  await push(page, "pane:navigated", appPage);
  // This answer is older than the event although it arrives later. If it were taken over, the page
  // would vanish again.
  answer(NOWHERE);
  await nextFrame(page);
  expect(await page.getByRole("region", { name: "Your app", exact: true }).isVisible()).toBe(true);

  // Another project sees neither the page nor its address.
  await page.getByRole("combobox").selectOption("Choir");
  await page.getByRole("heading", { name: "Your app will appear here" }).waitFor();
  await push(page, "pane:navigated", appPage);
  // The pushed state belongs to project "1", so with the choir open neither the address field nor
  // the tab's title may show it.
  expect(await page.getByRole("textbox", { name: "Address" }).inputValue()).toBe("");
  expect(await page.getByRole("tab", { name: "Your app" }).getAttribute("title")).toBe("Your app");
});

test("the address bar takes what is an address, and a new tab begins in it", async () => {
  // The fake accepts the bare text "example.com" and refuses any other input.
  const { page, asked } = await openHome({
    "pane:go": ({ address }: { address: string }) => ({ ok: address === "example.com" }),
  });
  await push(page, "pane:navigated", appPage);
  const field = page.getByRole("textbox", { name: "Address" });
  const refusal = page.getByText("That is not an address.");
  await field.fill("what is this");
  await field.press("Enter");
  await refusal.waitFor();
  // After the refusal the field shows the page's address again, not the words that were refused.
  expect(await field.inputValue()).toBe("http://localhost:3100/");
  // These keys go in without the field being cleared. For the core to get "example.com" alone, the
  // old address must be selected after a refusal, so that typing replaces it.
  await field.pressSequentially("example.com");
  expect(await refusal.count()).toBe(0);
  await field.press("Enter");
  await until(() => expect(asked("pane:go").at(-1)).toEqual({ address: "example.com" }));

  await field.fill("nor is this");
  await field.press("Enter");
  await refusal.waitFor();
  // Leaving the field with refused words in it must not change what is said about the page.
  await field.blur();
  // The page is still the one of before.
  await page.getByText("This is on your computer.").waitFor();
  const tab = { ...appTab, id: "new", app: false, address: "", hasPage: false };
  const tabs = [...(appPage.tabs ?? []), tab];
  // The new tab is active and has no address, and that is when the field has to take the focus by
  // itself.
  await push(page, "pane:navigated", { ...appPage, address: "", tabs, activeTab: "new" });
  const focused = field.and(page.locator(":focus"));
  await focused.waitFor();
  await page.getByRole("button", { name: "Close New tab" }).click();
  await push(page, "pane:navigated", appPage);
  // Closing the tab removes the button that was pressed, so the focus goes to the address field of
  // the tab that is left.
  await focused.waitFor();
});

test("a start that fails is explained, and the assistant gets the app's last words", async () => {
  // The printed text has colour codes and a line ending around it. Both the window and the request
  // to the assistant are expected to carry the bare words.
  const { page, button, asked } = await openHome({
    "sessions:attach": () => ({
      text: "\x1b[31mError: no oven\x1b[0m\r\n",
      truncated: false,
      seq: 1,
    }),
    "assistant:claudeCommand": () => ({ command: "claude 'fix'" }),
    "sessions:create": () => {
      throw new Error("The folder is not on this computer any more.");
    },
  });
  await button("Start my app").click();
  await page.getByText("Starting…", { exact: true }).waitFor();
  await push(page, "pty:exit", { sessionId: "run-1", exitCode: 1 });
  await page.getByRole("heading", { name: "Your app stopped while it was starting" }).waitFor();
  // It never ran, and does not count as if it had.
  expect(await page.getByText("Your app has run on this computer.").count()).toBe(0);

  await button("Show what it printed").click();
  await page.getByText("Error: no oven", { exact: true }).waitFor();
  // Two quick presses may lead to one request, even though creating the session fails afterwards.
  await button("Start Claude and ask it to fix this").dblclick();
  await page.getByText("The folder is not on this computer any more.").waitFor();
  expect(asked("assistant:claudeCommand")).toEqual([
    {
      agent: "claude",
      request: expect.stringContaining('The last thing it printed was: "Error: no oven".'),
    },
  ]);
});

test("what answers after a failure is not taken for the app", async () => {
  const { page, button } = await openHome();
  await button("Start my app").click();
  await page.getByText("Starting…", { exact: true }).waitFor();
  await push(page, "pty:exit", { sessionId: "run-1", exitCode: 1 });
  // The pane names the bakery as the one that answers, but its run has just ended with code 1. The
  // failure must stay on the screen, and the page is treated as something else's.
  await push(page, "pane:navigated", appPage);
  await button("Use a different port").waitFor();
  expect(await page.getByText("Stopped", { exact: true }).isVisible()).toBe(true);
  const reason = page.getByRole("heading", { name: "Your app stopped while it was starting" });
  expect(await reason.isVisible()).toBe(true);
});

test("an app that is silent shows what it prints, and is no failed one while it runs", async () => {
  // Read anew at each attach, so changing it later stands for further output of the same run.
  let text = "Shall I send usage data? (y/N)";
  const { page, button } = await openHome(
    { "sessions:attach": () => ({ text, truncated: false, seq: 1 }) },
    { hasOwnClock: true },
  );
  await button("Start my app").click();
  await page.getByRole("heading", { name: "Starting your app" }).waitFor();
  // Some take their time to be built.
  for (const seconds of [5, 30]) {
    // The clock is moved on by these amounts, not up to them: 5 seconds first, then 30 more, so 35
    // have gone by at the end and the app still counts as starting.
    await page.clock.fastForward(seconds * 1000);
    await page.getByText(text).waitFor();
    expect(await page.getByRole("heading", { name: "Starting your app" }).isVisible()).toBe(true);
  }

  const signals = (port: number | null) =>
    push(page, "pty:signals", { sessionId: "run-1", port, agent: null });
  await signals(3100);
  // Time stands in the test's hands here, so a timer due after the push needs these few
  // milliseconds to fire.
  await page.clock.runFor(10);
  await page.getByText("Running on this computer").waitFor();
  text = "Error: no flour";
  // The port is gone but no exit was pushed. The run therefore still lives, and the window has to
  // say that it stopped answering, not that it failed.
  await signals(null);
  await push(page, "pane:navigated", { ...appPage, stopped: true, answeringFor: null });
  await page.clock.runFor(10);
  await page.getByRole("heading", { name: "Your app has stopped answering" }).waitFor();
  await button("Try again").last().waitFor();
  // As with a slow start, the output is expected once the silence has lasted a while.
  await page.clock.fastForward(5000);
  await page.getByText(text).waitFor();
});

test("a start that lacked packages gets them, and is forgotten then", async () => {
  let dependencies = "missing";
  const { page, button } = await openHome({
    "run:scripts": () => ({ ...scripts, dependencies }),
    "run:installDeps": () => ({ session: { ...session, id: "setup", createdAt: Date.now() } }),
  });
  await button("Start my app").click();
  await page.getByText("Starting…", { exact: true }).waitFor();
  // 127 is the shell's code for a command it did not find, which is what a script gives when its
  // packages are missing.
  await push(page, "pty:exit", { sessionId: "run-1", exitCode: 127 });
  await page.getByText("It needs packages that are not on this computer yet.").waitFor();
  await button("Install what this app needs").last().click();
  await button("Close Setting up").waitFor();
  // While the packages are being installed the app cannot be started, as it would fail in the same
  // way again.
  expect(await button("Start my app").isDisabled()).toBe(true);

  // Changed before the exit is pushed, because the exit makes the window ask for the scripts
  // again.
  dependencies = "installed";
  await push(page, "pty:exit", { sessionId: "setup", exitCode: 0 });
  // The heading is the one from before the first start, so the failed run no longer shows.
  await page.getByRole("heading", { name: "Your app will appear here" }).waitFor();
  expect(await button("Start my app").isEnabled()).toBe(true);
});

test("why an assistant could not be started stands there until the owner has read it", async () => {
  const { page, button } = await openHome({
    "assistant:claudeCommand": () => ({ command: "claude" }),
    "sessions:create": () => {
      throw new Error("The folder is not on this computer any more.");
    },
  });
  await button("Start with Claude").click();
  // The text is looked for inside an alert, so the same words elsewhere in the window would not
  // do.
  const reason = page.getByRole("alert").getByText("The folder is not on this computer any more.");
  await reason.waitFor();
  await button("Dismiss").click();
  await reason.waitFor({ state: "detached" });
  // Where the owner was before.
  await button("Start with Claude").and(page.locator(":focus")).waitFor();
  // This is another way to the same failing call. Having dismissed the reason once must not keep
  // it from being shown again.
  await button("New session").click();
  await reason.waitFor();
});

/*
 * Runs the "On the internet" tab in a browser page against a fake core, from offering a temporary
 * link to sending versions to Dev and Live. Tests hand `openInternet` answers keyed by channel
 * name, then compare what the owner can read, press or focus. Many answers close over a `let` of
 * their test: changing the variable changes what the next question gets, but the screen learns of
 * it only through a pushed event, a click or its own repeated asking. So the variable is set first
 * and the trigger comes after. Where a state in between matters, an answer is a promise whose
 * resolve function the test keeps and calls later.
 */
import { expect, test } from "vitest";
import { NOWHERE } from "../../shared/contract/pane";
import type { ShareState } from "../../shared/contract/share";
import { until } from "../until";
import { type FakeCore, nextFrame, noteQuestions, push, windowPage } from "./page";

const open = windowPage("test/window/app.page.tsx");

/** The section on the internet of a project whose app was started outside Korvel, or not at all. */
async function openInternet(
  more: FakeCore,
  options: {
    /**
     * Each test that moves `page.clock` forward by hand sets this.
     */
    hasOwnClock?: boolean;
    /**
     * Reading the clipboard back from inside the page needs these; the test of the Copy button
     * asks for them.
     */
    permissions?: string[];
    viewport?: { width: number; height: number };
  } = {},
) {
  const done = () => ({ ok: true });
  // `more` is spread last, so a test's answer for a channel replaces the default of the same name.
  // `NO_VERSIONS` is declared further down; that works because it is read when the question comes,
  // after the whole module has run. `asked` gives the payloads that were sent on one channel, in
  // order.
  const { core, asked } = noteQuestions({
    "versions:read": () => NO_VERSIONS,
    "language:get": () => ({ choice: "en", language: "en", system: "en", platform: "linux" }),
    "vault:status": () => [],
    "projects:list": () => [{ id: "1", name: "Bakery", localPath: "/home/ana/bakery" }],
    "run:scripts": () => ({ state: "no-scripts" }),
    "pane:state": () => NOWHERE,
    "pane:show": done,
    "pane:hide": done,
    "share:status": () => ({ state: "no-link" }),
    ...more,
  });
  const page = await open({ core, ...options });
  await page.getByRole("tab", { name: "On the internet" }).click();
  // Without `exact`, Playwright also accepts a longer name that contains this one, in upper or
  // lower case. The locator is looked up anew at each use, so one constant can follow a button
  // that goes and comes back.
  const button = (name: string) => page.getByRole("button", { name, exact: true });
  // The id has to be that of the one project in `projects:list`, "1".
  const tell = (state: ShareState) => push(page, "share:progress", { projectId: "1", state });
  return { page, button, tell, asked };
}

test("a link is offered once the app answers, and can be copied and ended while it lives", async () => {
  let answering = false;
  const { page, button, tell, asked } = await openInternet(
    {
      "share:appAnswers": () => ({ answering }),
      "share:start": () => ({ state: "making-link" }),
      "share:stop": () => ({ state: "no-link" }),
    },
    { hasOwnClock: true, permissions: ["clipboard-read", "clipboard-write"] },
  );
  const make = button("Make a temporary link");
  const startFirst = "Start your app first — the link opens it while it runs on this computer.";
  expect(await make.isDisabled()).toBe(true);
  await page.getByText(startFirst).waitFor();

  // No event tells that the app now answers. The screen has to ask `share:appAnswers` again by
  // itself within three seconds of its clock; the click then waits until the button is enabled.
  answering = true;
  await page.clock.runFor(3000);
  await make.click();
  await button("Stop making the temporary link").waitFor();
  await page.getByText("Working…").waitFor();

  // `share:start` answered only "making-link"; the address comes later, as an event.
  await tell({ state: "live", address: "https://oven.trycloudflare.com" });
  await page.getByText("Sharing", { exact: true }).waitFor();
  await button("Copy").click();
  await page.getByText("Copied.").waitFor();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(
    "https://oven.trycloudflare.com",
  );
  // With a new address, "Copied." would be untrue: the clipboard still holds the first one.
  await tell({ state: "live", address: "https://crust.trycloudflare.com" });
  await page.getByText("Copied.").waitFor({ state: "detached" });

  // The app stops answering while the link is live. Ending the link must stay possible then,
  // although making one is not.
  answering = false;
  await page.clock.runFor(3000);
  await button("Stop sharing this temporary link").click();
  // This waits for the button to be visible, not enabled, since the app no longer answers.
  await make.waitFor();
  expect(asked("share:stop")).toEqual([{ projectId: "1" }]);
});

test("a double click that ends a link makes no new one", async () => {
  const { page, button, asked } = await openInternet({
    "share:status": () => ({ state: "making-link" }),
    "share:appAnswers": () => ({ answering: true }),
    "share:start": () => ({ state: "making-link" }),
    "share:stop": () => ({ state: "no-link" }),
  });
  const [make, stop] = [button("Make a temporary link"), button("Stop making the temporary link")];
  await stop.click();
  // Ending the link puts the "make" button on the screen. A press with `clickCount: 2` is what a
  // browser reports for the second half of a double click, so here it stands for the rest of the
  // gesture that ended the link.
  await make.hover();
  await page.mouse.down({ clickCount: 2 });
  await page.mouse.up({ clickCount: 2 });
  // An ordinary single click must still work, so the button may not simply ignore whatever follows
  // a stop.
  await make.click();
  // The stop button coming back shows that the single click has been taken up. Only then does a
  // count of one prove that the press before it started nothing.
  await stop.waitFor();
  expect(asked("share:start")).toHaveLength(1);
});

test("where there was nothing to share, a link is offered as soon as there is; a failure is told", async () => {
  let answering = false;
  const { page, button, asked } = await openInternet(
    {
      "share:status": () => ({ state: "nothing-to-share" }),
      "share:appAnswers": () => ({ answering }),
      "share:start": () => {
        // The message thrown here is the one the owner has to read on the screen.
        throw new Error("No space is left.");
      },
    },
    { hasOwnClock: true },
  );
  await page.getByRole("heading", { name: "There is nothing to share yet" }).waitFor();
  // `count` does not wait, so the heading is awaited first; otherwise zero could just mean that
  // nothing had been drawn yet.
  expect(await button("Make a temporary link").count()).toBe(0);

  answering = true;
  await page.clock.runFor(3000);
  await button("Make a temporary link").click();
  await page.getByText("No space is left.").waitFor();
  await button("Try making a temporary link again").click();
  // The second question may come a little after the click, so the count is tried until it fits.
  await until(() => expect(asked("share:start")).toHaveLength(2));
});

const PLAN = "Changes for production\n\nPlan: 1 to add, 0 to change, 1 to destroy.";
/**
 * `follows: true` lets the setup go on although the one part is not ok. The case that turns only
 * `follows` to false expects that part's sentence on the screen.
 */
const REPORT = {
  stack: "node",
  data: "no-data",
  parts: [{ id: "starts", ok: false, says: "It has no start command.", fix: "" }],
  follows: true,
  canRun: true,
  startCommand: "npm run start",
  migrateCommand: null,
};
const HAS_KEY = { "vault:status": () => [{ provider: "railway", connected: true }] };
/**
 * Only Dev is recorded here; `PLACES` below adds Live.
 */
const SET_UP = {
  railwayProject: { projectId: "p1", workspaceId: "w1" },
  dev: { environmentId: "d", serviceId: null, address: "https://dev.example" },
  live: null,
};
/**
 * With `ok: false` in `liveSend`, Live cannot be sent to, because Dev has no version yet.
 */
const NO_VERSIONS = {
  local: { subject: "Bread", unsavedFiles: 0 },
  dev: null,
  live: null,
  liveSend: { ok: false, reason: "dev-has-nothing" },
  history: [],
  sending: [],
};
/**
 * Gives a whole entry for the core rather than a bare answer, so that it can be spread among the
 * others. The added fields go on the same project "1" that the defaults list.
 */
const projectsWith = (more: object) => ({
  "projects:list": () => [{ id: "1", name: "Bakery", localPath: "/home/ana/bakery", ...more }],
});

test("what was just connected is not called missing while Korvel tries it", async () => {
  let connected = false;
  const { page, button } = await openInternet(
    {
      "vault:status": () => [{ provider: "railway", connected }],
      "railway:setupStatus": () => (connected ? new Promise(() => {}) : { state: "not-connected" }),
      "github:signInAvailable": () => ({ available: false }),
      "providers:connect": () => {
        // From here on the vault says connected, while `railway:setupStatus` gives a promise that
        // never settles. That holds the screen in the moment between the two, where the old "not
        // connected" could wrongly still stand.
        connected = true;
        return { ok: true, account: null };
      },
    },
    { viewport: { width: 840, height: 600 } },
  );
  // This heading lies under the part that changes and serves as a ruler: if its box is the same
  // before and after, nothing above it grew or shrank.
  const below = page.getByRole("heading", { name: "A temporary link", exact: true });
  await button("Connect Railway").waitFor();
  const before = await below.boundingBox();
  await button("Connect Railway").click();
  await page.getByLabel("Paste it here").fill("7b0e6a52-of-ana");
  await page.keyboard.press("Enter");
  await page.getByText("Checking whether Railway is connected").waitFor();
  expect(await button("Connect Railway").count()).toBe(0);
  expect(await below.boundingBox()).toEqual(before);
  // What had opened the dialog is gone, and the keyboard goes on in the screen.
  await page.locator("main:focus").waitFor();
});

test("nothing is made before the owner has read the plan, and a half that failed is tried again", async () => {
  const prepared = { workspaceId: "w1", railwayProjectId: "p1" };
  let project = {};
  // Does nothing until `railway:setupApply` is asked, then holds the resolve function of the
  // latest attempt. The second attempt puts its own in place of the first.
  let finish = (_result: object) => {};
  let readPlaces = (_places: object) => {};
  const { page, button, asked } = await openInternet({
    ...HAS_KEY,
    "places:read": () =>
      new Promise((resolve) => {
        readPlaces = resolve;
      }),
    "projects:list": () => projectsWith(project)["projects:list"](),
    "pattern:check": () => REPORT,
    "railway:setupStatus": () => ({ state: "ready" }),
    "railway:setupBegin": () => ({ state: "ready", ...prepared }),
    "railway:configPlan": () => ({ state: "ok", stdout: PLAN }),
    "railway:setupApply": () =>
      new Promise((resolve) => {
        finish = resolve;
      }),
  });
  const tell = (step: string, status: string) =>
    push(page, "railway:setupProgress", { projectId: "1", step, status });
  await button("Set up Dev and Live").click();
  await page.locator("h3:focus", { hasText: "What Railway would make" }).waitFor();
  const go = button("Continue — set it up");
  await go.waitFor();
  expect(await go.isDisabled()).toBe(true);
  await page.getByLabel("I have read what Railway said above.").check();
  await go.click();
  // The events tell of the step, and the answer of `railway:setupApply` tells how the attempt
  // ended. Both are sent, as the alert needs the detail that only the answer carries.
  await tell("configApply(live)", "started");
  await tell("configApply(live)", "failed");
  finish({ state: "failed", step: "configApply(live)", detail: "Limit reached" });
  await page.getByRole("alert").getByText("(configApply(live)): Limit reached").waitFor();
  await page.getByText("Stopped", { exact: true }).waitFor();

  await button("Try setting it up again").click();
  await tell("configApply(live)", "started");
  await page.getByText("Setting Live up — in progress").waitFor();
  // The step that failed in the first attempt must not still be shown as stopped once it runs
  // again.
  expect(await page.getByText("Stopped", { exact: true }).count()).toBe(0);
  // Leaving the tab and coming back must not lose the progress: no event is pushed again in
  // between.
  await page.getByRole("tab", { name: "Home" }).click();
  await page.getByRole("tab", { name: "On the internet" }).click();
  await page.getByText("Setting Live up — in progress").waitFor();

  // Has to stand before `finish`, so that a project list read after the setup already holds the
  // new places.
  project = SET_UP;
  finish({ state: "done", live: { address: null }, dev: { address: "https://dev.example" } });
  // The places have been asked for but not answered. One frame later the screen has had its chance
  // to draw, and it may not yet judge how the app does.
  await until(() => expect(asked("places:read")).toHaveLength(1));
  await nextFrame(page);
  expect(await page.getByText("App: look closer").count()).toBe(0);
  readPlaces({ dev: { store: { kind: "never-sent" } }, live: { store: { kind: "never-sent" } } });
  await page.getByText("Dev's address is https://dev.example").waitFor();
  const same = { projectId: "1", ...prepared };
  // Both attempts carry the same workspace and project, so trying again goes on with what was
  // prepared and does not begin another.
  expect(asked("railway:setupApply")).toEqual([same, same]);
});

test("whoever leaves a setup in the middle reads that it was begun", async () => {
  let project = {};
  const { page, button } = await openInternet({
    ...HAS_KEY,
    "projects:list": () => projectsWith(project)["projects:list"](),
    "pattern:check": () => REPORT,
    "railway:setupStatus": () => ({ state: "ready" }),
    "railway:setupBegin": () => {
      // The beginning is recorded before the plan is even shown. "Not now" therefore leaves a
      // project that counts as begun, though `railway:setupApply` was never asked.
      project = { railwaySetupStarted: { projectId: "p1" } };
      return { state: "ready", workspaceId: "w1", railwayProjectId: "p1" };
    },
    "railway:configPlan": () => ({ state: "ok", stdout: PLAN }),
  });
  await page.getByText("Nothing has been made for this app yet.").waitFor();
  await button("Set up Dev and Live").click();
  await button("Not now").click();
  await page.getByText("was begun and not finished").waitFor();
});

test("a key that the core has forgotten can be replaced where its failure is told", async () => {
  let connected = true;
  const { page, button } = await openInternet({
    "vault:status": () => [{ provider: "railway", connected }],
    "pattern:check": () => REPORT,
    "railway:setupStatus": () => ({ state: "ready" }),
    "railway:setupBegin": () => {
      // The key is lost during the very question that fails. The failure itself names only a
      // missing project, so the screen must look at the vault again to tell the owner that the key
      // is gone.
      connected = false;
      return { state: "failed", step: "link(live)", detail: "project_not_found" };
    },
  });
  await button("Set up Dev and Live").click();
  await page.getByText("Korvel has disconnected it").waitFor();
  await button("Connect Railway").click();
  await page.getByLabel("Paste it here").waitFor();
});

// Each row gives the core's answers, a sentence to read and the buttons that may be pressed. A row
// without `offers` expects none of the three buttons below to be enabled.
test.each([
  {
    core: { "railway:setupStatus": () => ({ state: "not-connected" }) },
    says: "Railway is not connected yet.",
    offers: "Connect Railway",
  },
  {
    core: { "railway:setupStatus": () => ({ state: "cli-missing" }) },
    says: "It needs to be installed once",
  },
  {
    core: {
      ...projectsWith({ railwaySetupStarted: { projectId: "p1" } }),
      "pattern:check": () => REPORT,
      "railway:setupStatus": () => ({ state: "ready" }),
    },
    says: "was begun and not finished",
    offers: "Set up Dev and Live",
  },
  {
    core: {
      "railway:setupStatus": () => ({ state: "ready" }),
      "pattern:check": () => ({ ...REPORT, follows: false }),
    },
    says: "It has no start command.",
  },
  {
    core: {
      ...projectsWith(SET_UP),
      "vault:status": () => [{ provider: "railway", connected: false }],
    },
    says: "nothing has been lost",
    offers: "Connect Railway",
  },
  {
    core: {
      ...HAS_KEY,
      ...projectsWith(SET_UP),
      "pattern:check": () => REPORT,
      "railway:recordedProjectStatus": () => ({ state: "unreachable", account: "ben@x.example" }),
    },
    says: "this key belongs to ben@x.example",
    offers: ["Connect Railway", "Set it up again"],
  },
] as { core: FakeCore; says: string; offers?: string | string[] }[])(
  'the owner reads "$says" and can press $offers',
  async ({ core, says, offers }) => {
    const { page } = await openInternet(core);
    await page.getByText(says).waitFor();
    // Only these three names count; other enabled buttons, such as those of the temporary link,
    // are left out.
    const names = /^(?:Connect Railway|Set up Dev and Live|Set it up again)$/;
    const enabled = page.locator("main button:enabled").filter({ hasText: names });
    // Brings the three forms of `offers` to one list: "Connect Railway" becomes a list of one, a
    // missing value becomes an empty list, and a list stays as it is. The texts come in the order
    // of the page, so the order in a row matters too.
    expect(await enabled.allTextContents()).toEqual([offers ?? []].flat());
  },
);

test("places that are set up show after a while also when Railway does not answer", async () => {
  const { page } = await openInternet(
    {
      ...HAS_KEY,
      ...projectsWith(SET_UP),
      "railway:recordedProjectStatus": () => new Promise(() => {}),
    },
    { hasOwnClock: true },
  );
  await page.getByText("Checking your Dev and Live…").waitFor();
  // The check never gets an answer. After eight seconds the screen has to show the address that
  // the project has on record.
  await page.clock.runFor(8000);
  await page.getByText("Dev's address is https://dev.example").waitFor();
});

test("the temporary link shows where it stays, also before Dev and Live were ever read", async () => {
  let reach = () => {};
  // One promise serves however often the question is asked, so a single `reach()` answers them
  // all.
  const answer = new Promise((tell) => {
    reach = () => tell({ state: "reachable" });
  });
  const { page } = await openInternet({
    ...HAS_KEY,
    ...projectsWith(SET_UP),
    "railway:recordedProjectStatus": () => answer,
  });
  const link = page.getByText("Share a temporary link");
  await page.getByText("Checking your Dev and Live…").waitFor();
  // Holds whether the link is hidden or not there at all; while the first check is open, either
  // will do.
  expect(await link.isVisible()).toBe(false);
  reach();
  await link.waitFor();
});

test("the temporary link keeps its place while Dev and Live are read", async () => {
  // Settled at first, so that the first visit draws the places in full and gives the position to
  // compare with.
  let answer: Promise<unknown> = Promise.resolve({ state: "reachable" });
  const { page } = await openInternet({
    ...HAS_KEY,
    ...projectsWith(SET_UP),
    "railway:recordedProjectStatus": () => answer,
  });
  const live = page.getByRole("region", { name: "Live" });
  const link = page.getByRole("heading", { name: "A temporary link", exact: true });
  // Rounded, so that fractions of a pixel do not count. A heading that is not shown gives 0, which
  // fails the comparison with a usual position further down.
  const top = async () => Math.round((await link.boundingBox())?.y ?? 0);
  await live.waitFor();
  const usual = await top();
  await nextFrame(page);

  let reach = () => {};
  // Put in place before the reload, so that the check of the second visit stays open until
  // `reach()`.
  answer = new Promise((tell) => {
    reach = () => tell({ state: "reachable" });
  });
  await page.reload();
  await page.getByRole("tab", { name: "On the internet" }).click();
  await page.getByText("Checking your Dev and Live…").waitFor();
  // Unlike on a first visit, the link must be there while the check is still open, and at the
  // height it has once Live is shown.
  expect(await top()).toBe(usual);
  reach();
  await live.waitFor();
  expect(await top()).toBe(usual);
});

test("an app that answers is not called stopped before its page has come", async () => {
  const { page } = await openInternet({
    ...HAS_KEY,
    ...projectsWith(SET_UP),
    "railway:recordedProjectStatus": () => ({ state: "reachable" }),
    "pane:state": () => ({ ...NOWHERE, answeringFor: "1" }),
  });
  // The pane is still nowhere, but `answeringFor` names this project. That alone must keep the
  // card from saying that the app is stopped.
  await page.getByRole("region", { name: "Local" }).getByText("App: look closer").waitFor();
});

const place = (name: string, store: object) => ({
  place: { name, railway: null },
  store,
  behind: [],
});
/**
 * `sentAt` has no time zone, so JavaScript reads it as local time and the screen says 09:15
 * wherever the test runs. `behind: 2` becomes "2 versions behind".
 */
const DEV_RUNS = {
  commit: "c1",
  subject: "Allergens beside every loaf",
  sentAt: "2026-03-03T09:15:00",
  by: "owner",
  behind: 2,
};
/**
 * Also the model for sends that went well: tests copy it with a later `at` and `result: "sent"`.
 */
const FAILED = {
  place: "dev",
  from: "local",
  subject: "Allergens beside every loaf",
  at: "2026-03-03T09:15:00",
  by: "assistant",
  result: "failed",
  failure: "It did not start (Railway said CRASHED).",
  failureKind: "deploy-failed",
};
/**
 * Live borrows Dev's ids and differs only in its address.
 */
const PLACES = {
  ...HAS_KEY,
  ...projectsWith({ ...SET_UP, live: { ...SET_UP.dev, address: "https://live.example" } }),
  "pattern:check": () => REPORT,
  "railway:recordedProjectStatus": () => ({ state: "reachable" }),
};

test("a version is sent from its place's card, which tells each step and how it ended", async () => {
  let versions: object = NO_VERSIONS;
  let finish = (_result: object) => {};
  const { page, button, asked } = await openInternet(
    {
      ...PLACES,
      "places:read": () => ({
        dev: place("dev", { kind: "never-sent" }),
        live: place("live", { kind: "resting" }),
      }),
      "versions:read": () => versions,
      "places:log": () => ({ lines: ["npm run start", "Error: no bread"] }),
      "promote:start": () =>
        new Promise((resolve) => {
          finish = resolve;
        }),
    },
    { hasOwnClock: true },
  );
  const card = (name: string) => page.getByRole("region", { name, exact: true });
  await card("Dev").getByText("No app yet").waitFor();
  await card("Live").getByText("App asleep").waitFor();
  expect(await button("Send Dev's version to Live").isDisabled()).toBe(true);

  await button("Send to Dev").click();
  await card("Dev").getByText("Sending…").waitFor();
  // A "build" step that has started is what turns "Sending…" into the waiting text.
  const progress = { projectId: "1", target: "dev", step: "build", status: "started" };
  await push(page, "promote:progress", progress);
  await card("Dev").getByText("Waiting for it to come up…").waitFor();
  expect(await button("Send to Dev").isDisabled()).toBe(true);

  // The news of the versions comes before the answer to the send, so the card must keep both: how
  // this send ended, and the version that still runs on Dev with its own date and sender.
  versions = { ...NO_VERSIONS, dev: DEV_RUNS, history: [FAILED] };
  await push(page, "versions:changed", { projectId: "1" });
  finish({
    state: "deploy-failed",
    deployment: { id: "d1", status: "CRASHED" },
    migration: { ok: false, ran: [], output: "" },
  });
  await card("Dev").getByText("but it did not finish (Railway said: CRASHED).").waitFor();
  await card("Dev").getByText("Start Claude and ask it to fix this").waitFor();
  await card("Dev").getByText("sent 3 Mar, 09:15 · by you · 2 versions behind").waitFor();
  await page.getByRole("cell", { name: /^Did not finish: It did not start/ }).waitFor();
  expect(asked("promote:start")).toEqual([{ projectId: "1", target: "dev" }]);

  await card("Live").getByText("See what Railway wrote").click();
  await page.getByRole("dialog").getByText("Error: no bread").waitFor();
  // The dialog has to be closed before the buttons behind it can be pressed again.
  await page.keyboard.press("Escape");

  await button("Send to Dev").click();
  const migration = { ok: true, ran: [], output: "" };
  finish({ state: "promoted", deployment: { id: "d2", status: "SUCCESS" }, migration });
  await card("Dev").getByText("Sent to Dev.").waitFor();
  // Good news goes away by itself within six seconds of the page's clock.
  await page.clock.runFor(6000);
  await card("Dev").getByText("Sent to Dev.").waitFor({ state: "detached" });
});

test("whoever reads further up in what Railway wrote stays there when more comes", async () => {
  // Enough lines to overflow the log, so that there is something to scroll. The answer hands out
  // this same array, and a pushed line is in the next one.
  const lines = Array.from({ length: 200 }, (_, number) => `Step ${number}`);
  const { page } = await openInternet(
    {
      ...PLACES,
      "places:read": () => ({
        dev: place("dev", { kind: "there" }),
        live: place("live", { kind: "none" }),
      }),
      "places:log": () => ({ lines }),
    },
    { hasOwnClock: true },
  );
  await page.getByText("See what Railway wrote").click();
  const log = page.getByRole("dialog").locator("pre");
  // Adds a line, lets five seconds pass for the screen to ask again and waits until the line is
  // there. It returns how far the log is scrolled and how far it could be; the two are equal at
  // the very end.
  const more = async (line: string) => {
    lines.push(line);
    await page.clock.runFor(5000);
    await log.getByText(line).waitFor();
    return log.evaluate(({ scrollTop, scrollHeight, clientHeight }) => [
      scrollTop,
      scrollHeight - clientHeight,
    ]);
  };
  const [atEnd, end] = await more("Built");
  expect(atEnd).toBe(end);
  await log.hover();
  await page.mouse.wheel(0, -1000);
  // The wheel does not wait for the scrolling it causes, so the position is read until it fits.
  await until(async () =>
    expect(await log.evaluate((it) => it.scrollTop)).toBe(Number(end) - 1000),
  );
  // The new line makes the log longer, but the position stays. If the end was at 3000, the reader
  // is at 2000 both before and after.
  expect((await more("Started"))[0]).toBe(Number(end) - 1000);
});

test("a version that is saved meanwhile shows where the app's way begins", async () => {
  let subject = "Bread";
  const { page } = await openInternet({
    ...PLACES,
    "versions:read": () => ({ ...NO_VERSIONS, local: { subject, unsavedFiles: 0 } }),
  });
  const card = page.getByRole("region", { name: "Local", exact: true });
  await card.getByText(subject).waitFor();
  subject = "Cake";
  await push(page, "project:changed", { projectId: "1" });
  await card.getByText(subject).waitFor();
});

test("while the first version is sent, it is not said that nothing was", async () => {
  let sending: object[] = [];
  const { page } = await openInternet({
    ...PLACES,
    "versions:read": () => ({ ...NO_VERSIONS, sending }),
  });
  const nothing = page.getByText("Nothing has been sent");
  await nothing.waitFor();
  // The history is still empty at this point; a send under way is enough to take the sentence
  // away.
  sending = [{ place: "dev", by: "owner", subject: null, startedAt: "2026-03-04T07:00:00" }];
  await push(page, "versions:changed", { projectId: "1" });
  await nothing.waitFor({ state: "detached" });
});

test("a send of the assistant is told as it ended, and not as the one before it", async () => {
  let versions: object = { ...NO_VERSIONS, history: [FAILED] };
  const { page } = await openInternet({
    ...PLACES,
    "places:read": () => ({
      dev: place("dev", { kind: "there" }),
      live: place("live", { kind: "never-sent" }),
    }),
    "versions:read": () => versions,
  });
  // Keeps what was there, replaces only what is named, and then has the screen read the versions
  // again.
  const now = (news: object) => {
    versions = { ...versions, ...news };
    return push(page, "versions:changed", { projectId: "1" });
  };
  const startedAt = "2026-03-04T07:00:00";
  const sending = [{ place: "dev", by: "assistant", subject: null, startedAt }];
  const underWay = "Sending, started by your assistant…";
  const card = page.getByRole("region", { name: "Dev", exact: true });

  await now({ sending });
  await card.getByText(underWay).waitFor();
  // The send is gone without an entry of its own in the history. The newest entry is still
  // `FAILED`, from the day before this send began, so its result must not be told as the result of
  // this one.
  await now({ sending: [] });
  await card.getByText(underWay).waitFor({ state: "detached" });
  // `getByText` ignores case, so the sentence of the send under way would match as well. That is
  // why it has to be gone first.
  expect(await card.getByText("Your assistant").count()).toBe(0);

  await now({ sending });
  await card.getByText(underWay).waitFor();
  // Ends at 07:05, after the start at 07:00, so this entry does belong to the send. It stands
  // before the older failure in the history.
  const sent = { ...FAILED, at: "2026-03-04T07:05:00", result: "sent", failure: null };
  await now({ sending: [], history: [sent, FAILED] });
  await card.getByText("Sent to Dev. Your assistant sent it.").waitFor();
});

test("a send is over once it is known how its place does since", async () => {
  let versions: object = {
    ...NO_VERSIONS,
    sending: [{ place: "dev", by: "assistant", subject: null, startedAt: "2026-03-04T07:00:00" }],
  };
  let store = { kind: "never-sent" };
  let answer = () => {};
  let places = Promise.resolve();
  const { page, asked } = await openInternet({
    ...PLACES,
    "places:read": async () => {
      await places;
      return { dev: place("dev", store), live: place("live", { kind: "none" }) };
    },
    "versions:read": () => versions,
  });
  const card = page.getByRole("region", { name: "Dev", exact: true });
  const progress = { projectId: "1", target: "dev", step: "build" };
  await push(page, "promote:progress", { ...progress, status: "started" });
  // The step is finished, but the send is still listed in `sending`, so the card goes on waiting.
  await push(page, "promote:progress", { ...progress, status: "finished" });
  const step = card.getByText("Waiting for it to come up — sending, started by your assistant…");
  await step.waitFor();

  // Only questions asked from now on wait for this promise; the first reading of the places has
  // already gone through.
  places = new Promise((resolve) => {
    answer = resolve;
  });
  const sent = { ...FAILED, at: "2026-03-04T07:05:00", result: "sent", failure: null };
  versions = { ...NO_VERSIONS, dev: DEV_RUNS, history: [sent] };
  await push(page, "versions:changed", { projectId: "1" });
  // A second reading and one more frame show that the screen knows of the sent version. It must
  // still say that it waits, because the places have not answered.
  await until(() => expect(asked("versions:read")).toHaveLength(2));
  await nextFrame(page);
  expect(await step.isVisible()).toBe(true);

  // Has to change before `answer()`: the waiting question builds its reply from `store` only once
  // it goes on.
  store = { kind: "there" };
  answer();
  await card.getByText("Sent to Dev. Your assistant sent it.").waitFor();
  expect(await card.getByText("App up").isVisible()).toBe(true);
});

test.each([
  { made: "nothing", core: HAS_KEY },
  { made: "Dev and Live", core: PLACES },
])("with its folder gone and $made made, a project is told where to find it", async ({ core }) => {
  const { page, button } = await openInternet({
    ...core,
    "run:scripts": () => ({ state: "folder-unavailable" }),
    "pattern:check": () => {
      throw new Error("no such folder");
    },
  });
  const why = page.getByText("The folder /home/ana/bakery is not on this computer any more");
  // The sentence may stand in more than one spot, and Playwright refuses to wait on several
  // matches at once.
  await why.last().waitFor();
  await button("Choose folder…").waitFor();
  expect(await page.getByText("Checking whether this app is ready").count()).toBe(0);
  const send = button("Send to Dev");
  // With nothing made there may be no such button. Where there is one, it must not be usable
  // without the folder.
  if (await send.count()) expect(await send.isDisabled()).toBe(true);
});

test("why the places could not be checked stands there, with the way to try again", async () => {
  const reason = "Korvel could not reach Railway.";
  let isOffline = true;
  const { page, button } = await openInternet({
    ...PLACES,
    "places:read": () => {
      if (isOffline) throw new Error(reason);
      return { dev: place("dev", { kind: "there" }), live: place("live", { kind: "resting" }) };
    },
  });
  await page.getByRole("alert").getByText(reason).waitFor();

  // Set before the click, since the click is what asks for the places again.
  isOffline = false;
  await button("Try again").click();
  await page.getByText("App asleep").waitFor();
  expect(await page.getByText(reason).count()).toBe(0);
});

test("what was sent today is told as yesterday's on a screen that stays open over night", async () => {
  const { page } = await openInternet(
    {
      ...PLACES,
      "places:read": () => ({
        dev: place("dev", { kind: "there" }),
        live: place("live", { kind: "never-sent" }),
      }),
      "versions:read": () => ({ ...NO_VERSIONS, dev: DEV_RUNS, history: [FAILED] }),
    },
    { hasOwnClock: true },
  );
  // Both times are less than a day after 09:15: 23:00 is 13 hours and 45 minutes later, and 07:00
  // the next morning 21 hours and 45 minutes. So "yesterday" must come from the calendar day and
  // not from 24 hours having passed.
  for (const [now, day] of [
    ["2026-03-03T23:00", "today"],
    ["2026-03-04T07:00", "yesterday"],
  ] as const) {
    // Setting the time moves the date but fires no timers. The five seconds after it let the open
    // screen notice the new day by itself, without an event or a reload.
    await page.clock.setSystemTime(now);
    await page.clock.runFor(5000);
    await page.getByText(`sent ${day}, 09:15`).waitFor();
    await page.getByRole("cell", { name: `${day}, 09:15` }).waitFor();
  }
});

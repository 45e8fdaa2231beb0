import { expect, test } from "vitest";
import type { BranchRow, TeamBranches, TeamState } from "../../shared/contract/team";
import { until } from "../until";
import { ON_BRANCH } from "./on-branch";
import { type FakeCore, nextFrame, noteQuestions, push, windowPage } from "./page";

const open = windowPage("test/window/app.page.tsx");
const bakery = { id: "1", name: "Bakery", localPath: "/home/ana/my bakery" };

/** The window on Versions. What the core has to tell of the team can be changed while it is open. */
async function openTeam(state: Partial<TeamState>, more: FakeCore = {}) {
  const story = { state: { ...ON_BRANCH, ...state } };
  const { core, asked } = noteQuestions({
    "language:get": () => ({ choice: "en", language: "en", system: "en", platform: "linux" }),
    "vault:status": () => [],
    "projects:list": () => [bakery],
    "header-size:get": () => ({ small: false }),
    "history:line": () => ({ current: "pickup-times", rename: null, more: false, versions: [] }),
    "history:changedNow": () => [],
    "git:status": () => ({ conflicted: 0 }),
    "team:state": () => story.state,
    ...more,
  });
  const page = await open({ core });
  await page.getByRole("tab", { name: "Versions" }).click();
  const button = (name: string | RegExp) => page.getByRole("button", { name, exact: true });
  /** As when the core has news from GitHub. */
  function news(next: Partial<TeamState>) {
    Object.assign(story.state, next);
    return push(page, "team:changed", { projectId: bakery.id });
  }
  return { page, asked, button, news, story };
}

test("once GitHub is connected nothing asks for it or moves while Korvel reads what it says", async () => {
  let connected = false;
  const { page, button } = await openTeam(
    {},
    {
      "vault:status": () => [{ provider: "github", connected }],
      "github:signInAvailable": () => ({ available: false }),
      "providers:connect": () => {
        connected = true;
        return { ok: true, account: "ana" };
      },
      "team:state": () => (connected ? new Promise(() => {}) : { ...ON_BRANCH, connected }),
    },
  );
  const below = page.getByText("Nothing has been saved in this folder yet.");
  const before = await below.boundingBox();
  await button("Connect GitHub").click();
  await page.getByLabel("Paste it here").fill("ghp_anasOwnToken");
  await page.keyboard.press("Enter");
  await page.getByRole("dialog").waitFor({ state: "detached" });
  await button("Connect GitHub").waitFor({ state: "detached" });
  expect(await below.boundingBox()).toEqual(before);
});

test("a branch that the assistant has moved to shows with the next look at the folder", async () => {
  const line = { current: "pickup-times", rename: null, more: false, versions: [] };
  const { page, button, story } = await openTeam({}, { "history:line": () => line });
  await button("Branch: pickup-times").waitFor();
  line.current = story.state.branch = "prices";
  await push(page, "project:changed", { projectId: bakery.id });
  await button("Branch: prices").waitFor();
});

test("two presses sync once, and what the shared branch refused moves to a branch of its own", async () => {
  const { page, asked, button, story } = await openTeam(
    { branch: "main", behind: 1 },
    {
      "team:sync": () => ({ kind: "protected" }),
      "team:moveToBranch": () => {
        Object.assign(story.state, { branch: "prices", behind: 0 });
        return { ok: true, shared: "main", sharedMovedBack: true };
      },
    },
  );
  await button("Sync: 2 to send, 1 to bring in").evaluate((sync: HTMLElement) => {
    sync.click();
    sync.click();
  });
  await button("Move my versions to a new branch").click();
  expect(asked("team:sync")).toEqual([{ projectId: "1", withMain: false }]);

  const name = page.getByLabel("Branch name");
  for (const wrong of ["Prices", "-prices", "pri ces"]) {
    await name.fill(wrong);
    await page.keyboard.press("Enter");
    expect(await button("Create branch").isDisabled()).toBe(true);
  }
  await name.fill("a".repeat(41));
  expect(await name.inputValue()).toBe("a".repeat(40));
  await name.fill("prices");
  await page.keyboard.press("Enter");
  await button("Branch: prices").waitFor();
  await page.getByText("Happy with it? Create a pull request").waitFor();
  expect(await page.getByRole("dialog").count()).toBe(0);
  expect(asked("team:moveToBranch")).toEqual([{ projectId: "1", name: "prices" }]);
});

test("a Sync that is under way is still told when the owner comes back to it", async () => {
  let end = () => {};
  const synced = new Promise<object>((resolve) => {
    end = () => resolve({ kind: "done", sent: 2, broughtIn: 0 });
  });
  const { page, button } = await openTeam({}, { "team:sync": () => synced });
  await button(/^Sync/).click();
  await page.getByRole("tab", { name: "Notes" }).click();
  await page.getByRole("tab", { name: "Versions" }).click();
  await page.getByText("Syncing…").waitFor();
  expect(await button(/^Sync/).isDisabled()).toBe(true);
  end();
  await button(/^Sync/).and(page.locator(":enabled")).waitFor();
});

test("what failed stays in sight with somebody who can help, until anybody's Sync goes well", async () => {
  const why = "GitHub can't be reached. Your work is safe on this PC.";
  const failure = { action: "sync", why, detail: "fatal: unable to access", at: "2027" } as const;
  const { page, button, news, story } = await openTeam(
    {},
    {
      "team:sync": () => {
        story.state.failure = failure;
        return { kind: "failed", why, detail: failure.detail };
      },
    },
  );
  await button("Sync: 2 to send").click();
  await page.getByRole("alert").getByText(why).waitFor();
  await button("Start Claude and ask it to fix this").waitFor();
  await news({ failure: null });
  await page.getByRole("alert").waitFor({ state: "detached" });
});

test("what the shared branch has refused is past once the owner was on another one", async () => {
  const refused = { "team:sync": () => ({ kind: "protected" }) };
  const { page, button, news } = await openTeam({ branch: "main" }, refused);
  await button("Sync: 2 to send").click();
  await button("Move my versions to a new branch").waitFor();
  await news({ branch: "prices" });
  await button("Create pull request").waitFor();
  await news({ branch: "main", ahead: 0 });
  await page.getByText("main is what the whole team shares").waitFor();
});

test("what is known shows while GitHub takes its time to tell more", async () => {
  let tell = (_state: TeamState) => {};
  const answer = new Promise<TeamState>((resolve) => {
    tell = resolve;
  });
  const state = (input: unknown) => ((input as { fetch: boolean }).fetch ? answer : ON_BRANCH);
  const { button } = await openTeam({}, { "team:state": state });
  await button("Sync: 2 to send").waitFor();
  tell({ ...ON_BRANCH, behind: 1 });
  await button("Sync: 2 to send, 1 to bring in").waitFor();
});

test("a draft fills the empty fields, and is only offered beside the owner's own words", async () => {
  let answer = (): unknown => {
    throw new Error("Finish the merge first.");
  };
  const { page, asked, button } = await openTeam({}, { "team:createPr": () => answer() });
  await button("Create pull request").click();
  const dialog = page.getByRole("dialog");
  const create = dialog.getByRole("button", { name: "Create pull request" });
  const [title, body] = [page.getByLabel("Title"), page.getByLabel("Description")];
  await title.fill("  ");
  expect(await create.isDisabled()).toBe(true);

  const draft = (words: string, projectId = "1") =>
    push(page, "team:prDraft", { projectId, title: words, body: "Why" });
  await draft("Of another", "2");
  await draft("First");
  await until(async () => expect(await title.inputValue()).toBe("First"));

  // A key and a draft in the same moment.
  await title.evaluate((field: HTMLInputElement) => {
    Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, "value")?.set?.call(field, "Mine");
    field.dispatchEvent(new Event("input", { bubbles: true }));
    globalThis.pushed("team:prDraft", { projectId: "1", title: "Second", body: "" });
  });
  await dialog.getByText("Your assistant wrote:").waitFor();
  expect(await title.inputValue()).toBe("Mine");
  await button("Keep mine").click();
  expect([await title.inputValue(), await body.inputValue()]).toEqual(["Mine", "Why"]);
  await draft("Third");
  await button("Use this").click();
  expect(await title.inputValue()).toBe("Third");

  await title.fill(` ${"a".repeat(256)} `);
  await create.click();
  await dialog.getByRole("alert").getByText("Finish the merge first.").waitFor();
  let finish = (_created: object) => {};
  answer = () =>
    new Promise((resolve) => {
      finish = resolve;
    });
  await create.click();
  await until(async () => expect(await body.isEditable()).toBe(false));
  finish({ number: 7, url: "https://github.com" });
  await dialog.waitFor({ state: "detached" });
  expect(asked("team:createPr")).toContainEqual({
    projectId: "1",
    title: "a".repeat(256),
    body: "Why",
  });
});

test("work that ends after its dialog was left takes no other dialog away", async () => {
  let end = () => {};
  const created = new Promise<object>((resolve) => {
    end = () => resolve({ ok: true });
  });
  const { page, button, story } = await openTeam(
    {},
    { "team:branches": () => Promise.reject(new Error()), "team:newBranch": () => created },
  );
  await button(/^Branch: /).click();
  await button("New branch…").click();
  await page.getByLabel("Branch name").fill("prices");
  await page.keyboard.press("Enter");
  await page.keyboard.press("Escape");
  await button("Create pull request").click();
  await page.getByLabel("Title").fill("Half a ti");

  story.state.branch = "prices";
  end();
  await page.getByRole("dialog").getByText("prices").waitFor();
  await nextFrame(page);
  expect(await page.getByLabel("Title").inputValue()).toBe("Half a ti");
});

test("the branches open by keyboard, and a switch that fails leaves them there", async () => {
  const row = (name: string, more: Partial<BranchRow> = {}): BranchRow => ({
    name,
    author: "Ben",
    when: "",
    notOnGitHub: 0,
    pr: "none",
    url: null,
    ...more,
  });
  const branches: TeamBranches = {
    mine: [row("prices"), row("pickup-times", { notOnGitHub: 2, pr: "review" })],
    team: [],
    shared: [row("main", { pr: "merged" })],
    current: "pickup-times",
  };
  let answer = (): unknown => {
    throw new Error("There is no branch called that.");
  };
  const { page, button, story } = await openTeam(
    {},
    { "team:branches": () => branches, "team:switch": () => answer() },
  );
  const toggle = button(/^Branch: /);
  await toggle.press("Enter");
  const rows = page.getByRole("region").getByRole("button");
  await until(async () =>
    expect(await rows.allInnerTexts()).toEqual([
      "pickup-times\nIn review\n2 not on GitHub yet",
      "prices\nNo pull request\nBen",
      "main\nBen",
    ]),
  );
  expect(await rows.first().isDisabled()).toBe(true);
  await page.keyboard.press("Tab");
  await page.keyboard.press("Escape");
  await rows.first().waitFor({ state: "detached" });
  expect(await toggle.evaluate((one) => one === document.activeElement)).toBe(true);

  await toggle.press("Enter");
  await rows.last().click();
  await page.getByRole("alert").getByText("There is no branch called that.").waitFor();
  answer = () => {
    story.state.branch = "main";
    return { ok: true };
  };
  await rows.last().click();
  await button("Branch: main").waitFor();
  await rows.first().waitFor({ state: "detached" });
});

test("an app goes to GitHub under a name after its folder, on an account of the owner's", async () => {
  const { page, asked, button, story } = await openTeam(
    { remote: "none", github: null },
    {
      "team:orgs": () => ({ login: "ana", orgs: ["bakers"] }),
      "team:putOnGitHub": () => {
        story.state = { ...ON_BRANCH, branch: "main" };
        return { ok: true };
      },
    },
  );
  expect(await button("Sync: 2 to bring in").count()).toBe(0);
  expect(await button("Sync").isDisabled()).toBe(true);
  await button("Put it on GitHub").click();
  const dialog = page.getByRole("dialog");
  const name = page.getByLabel("Name on GitHub");
  expect(await name.inputValue()).toBe("my-bakery");
  await name.fill("Bäckerei");
  await dialog.getByText("Letters, numbers, dots, dashes and underscores only.").waitFor();
  await name.fill("bakery");
  await dialog.getByRole("combobox").selectOption("bakers");
  await dialog.getByRole("button", { name: "Put it on GitHub" }).click();
  await dialog.waitFor({ state: "detached" });
  await page.getByText("main is what the whole team shares").waitFor();
  expect(asked("team:putOnGitHub")).toEqual([{ projectId: "1", name: "bakery", org: "bakers" }]);
});

/*
 * These tests look at the step on the Home screen that sets up Node.js and git. openHome draws the
 * window against a computer object that the handlers read at each question, so a test changes the
 * computer by assigning to that object. The window learns of it when it asks again, after an
 * event, a change of project, a press or a return to the window. installer plays a long
 * installation, which the test ends when it likes.
 */
import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import type { GitReadiness } from "../../shared/contract/git-setup";
import type { NodeSetupState } from "../../shared/contract/node-setup";
import { NOWHERE } from "../../shared/contract/pane";
import { t } from "../../shared/texts/lookup";
import { until } from "../until";
import { type FakeCore, nextFrame, noteQuestions, push, windowPage } from "./page";

const open = windowPage("test/window/app.page.tsx");

const bakery = { id: "1", name: "Bakery", localPath: "/home/ana/bakery" };
const choir = { id: "2", name: "Choir", localPath: "/home/ana/choir" };

type Computer = { node: NodeSetupState; git: GitReadiness; platform?: string };

/** The window on the bakery, and a computer that the test changes. */
async function openHome(computer: Computer, more: FakeCore = {}) {
  const { platform = "linux" } = computer;
  // node:status, git:readiness and env:check look into computer when they are asked and not when
  // the core is built. What a test assigns later therefore counts from the next question on.
  const { core, asked } = noteQuestions({
    "language:get": () => ({ choice: "en", language: "en", system: "en", platform }),
    "vault:status": () => [],
    "projects:list": () => [bakery, choir],
    "run:scripts": () => ({ state: "no-package-file", dependencies: "not-needed" }),
    "pattern:check": () => ({ stack: "unknown", data: "keeps-data", parts: [] }),
    "pane:state": () => NOWHERE,
    "node:status": () => computer.node,
    "git:readiness": () => computer.git,
    "env:check": () => ({
      node: { state: "not-found" },
      git: { state: computer.git.state === "ready" ? "repo" : "not-installed" },
    }),
    ...more,
  });
  const page = await open({ core });
  const button = (name: string) => page.getByRole("button", { name, exact: true });
  const step = page.getByRole("listitem").filter({ hasText: "Set up this computer" });
  const goTo = async (name: string) => {
    await page.getByRole("combobox").selectOption(name);
    await page.getByRole("heading", { name }).waitFor();
  };
  return { page, button, asked, step, goTo };
}

const git = { state: "ready", version: "2.45.1" } as const;
const ready = { state: "ours-ready", version: "24.20.0" } as const;

/** A core that sets up Node.js as the test says. */
function installer() {
  // Holds the resolve of the latest installation that was asked for. A new question replaces it,
  // and before the first one calling it does nothing.
  let finish: (outcome: NodeSetupState) => void = () => {};
  const answer = () =>
    new Promise<NodeSetupState>((resolve) => {
      finish = resolve;
    });
  return {
    core: { "node:install": answer },
    async end(page: Page, outcome: NodeSetupState) {
      // The outcome is told twice, first as an event and then as the answer to the one who asked.
      // Project screens that did not ask have just the event to go by.
      await push(page, "node:progress", outcome);
      finish(outcome);
    },
  };
}

test("a download is watched where it was asked for, and all know when it is over", async () => {
  const computer: Computer = { node: { state: "none" }, git };
  const { core, end } = installer();
  const { page, button, asked, step, goTo } = await openHome(computer, core);
  // A double click must start one installation, which the last line of the test counts.
  await button("Set this up for me").dblclick();
  await step.getByText("Korvel is getting started on it.").waitFor();
  // From here the status says that something is running, which is all that the choir's screen can
  // learn when it asks.
  computer.node = { state: "already-running" };
  await goTo("Choir");
  await step.getByText("This is already under way.").waitFor();
  const downloading = { receivedBytes: 5_000_000, totalBytes: 50_000_000 };
  await push(page, "node:progress", { state: "downloading", ...downloading });
  // After this frame a progress bar would have been drawn if the choir took the event for its own.
  await nextFrame(page);
  expect(await step.getByRole("progressbar").count()).toBe(0);
  expect(await step.getByRole("button").count()).toBe(0);
  await goTo("Bakery");
  // 5,000,000 of 50,000,000 bytes are a tenth, so the value is 10. The bakery shows it although
  // the event came while another project was open.
  expect(await step.getByRole("progressbar").getAttribute("value")).toBe("10");

  // The status is changed before the end is told, so that a window that asks again on hearing it
  // gets the new state.
  computer.node = ready;
  await end(page, ready);
  await step.getByText("This computer has what your app needs.").waitFor();
  await goTo("Choir");
  await step.getByText("This computer has what your app needs.").waitFor();
  expect(asked("node:install")).toEqual([{ projectId: "1" }]);
});

test("no Node.js is offered before it is clear that the app runs on it", async () => {
  let answer: (report: object) => void = () => {};
  const report = new Promise((resolve) => {
    answer = resolve;
  });
  const { page, asked, step } = await openHome(
    { node: { state: "none" }, git },
    {
      "pattern:check": () => report,
      "run:scripts": () => ({ state: "scripts", scripts: ["web"], dependencies: "missing" }),
    },
  );
  // The missing Node.js is known to the window by now and the kind of app is not. That is the
  // moment in which a button would be offered too early.
  await until(() => expect(asked("node:status")).toHaveLength(1));
  await nextFrame(page);
  expect(await step.getByRole("button").count()).toBe(0);
  const parts = [{ id: "runtime", ok: true, says: "", fix: "" }];
  answer({ stack: "python", data: "no-data", parts, follows: true, canRun: true });
  await step.getByText("Python is on this computer.").waitFor();
});

test("without git, its own card is all that tells of it", async () => {
  const { page, step } = await openHome(
    { node: ready, git: { state: "cannot-ask" } },
    {
      "pattern:check": () => {
        // The check fails with the very sentence for missing git. The page must leave the telling
        // to the setup step and not add its general words about a failed check.
        throw new Error(t("main.git.notInstalled"));
      },
    },
  );
  await step.getByText(t("home.setup.git.notOursToFetch")).waitFor();
  await page.getByText(t("home.checklist.pattern.unknown")).waitFor();
  expect(await page.getByText(t("screens-more.pattern.checkFailedFallback")).count()).toBe(0);
});

test("what went wrong stays with the project where it was pressed, until the next press", async () => {
  const computer: Computer = { node: { state: "none" }, git };
  const { core, end } = installer();
  const { page, button, step, goTo } = await openHome(computer, core);
  await button("Set this up for me").click();
  await button("Setting up…").and(page.locator(":disabled")).waitFor();
  computer.node = { state: "already-running" };
  await goTo("Choir");
  await step.getByText("This is already under way.").waitFor();

  // The status goes back to none before the failure is told. The choir thus offers a fresh start,
  // while the bakery, where the button was pressed, shows the reason.
  computer.node = { state: "none" };
  await end(page, { state: "network-failed" });
  await button("Set this up for me").waitFor();
  await goTo("Bakery");
  await step.getByText("The connection stopped").waitFor();
  await button("Try again").click();
  await step.getByText("Korvel is getting started on it.").waitFor();
});

test("git that the owner gets by hand is seen as soon as they are back", async () => {
  const computer: Computer = { node: ready, git: { state: "cannot-ask" }, platform: "win32" };
  const { page, button, asked, step } = await openHome(computer, {
    "shell:openExternal": () => ({ ok: true }),
  });
  await step.getByText("winget, the installer Korvel would ask for it").waitFor();
  await button("Open the Git download page").click();
  await until(() => expect(asked("shell:openExternal")).toHaveLength(1));

  computer.git = git;
  // A focus event on the page's window stands for the owner coming back from the browser. Nothing
  // is pressed, so the new state can only be noticed through it.
  await page.evaluate(() => dispatchEvent(new Event("focus")));
  await step.getByText("This computer has what your app needs.").waitFor();
});

test("that git is here is told once, and hides nothing of another project", async () => {
  const computer: Computer = { node: ready, git: { state: "can-ask" }, platform: "darwin" };
  const { button, asked, step, goTo } = await openHome(computer, {
    "node:status": ({ projectId }: { projectId: string }) =>
      projectId === "1" ? ready : { state: "none" },
    "git:ask": () => {
      // The computer changes along with the answer, so a later question for the readiness agrees
      // with what was just told.
      computer.git = git;
      return git;
    },
  });
  await button("Get Git for me").dblclick();
  await step.getByText("Git is here.").waitFor();
  expect(asked("git:ask")).toHaveLength(1);
  // Node.js is ready for the bakery and missing for the choir. The news about git must not cover
  // the button that the choir still needs.
  await goTo("Choir");
  await button("Set this up for me").waitFor();
  await goTo("Bakery");
  await step.getByText("This computer has what your app needs.").waitFor();
});

test("a button that the words speak of is there although the step is done", async () => {
  const computer: Computer = { node: ready, git: { state: "no-git-bash" }, platform: "win32" };
  const { step } = await openHome(computer, {
    "env:check": () => ({ node: { state: "not-found" }, git: { state: "repo" } }),
  });
  await step.getByText("get it with the button below").waitFor();
  // Waiting for attached accepts text that is in the page without being visible.
  await step.getByText("Completed").waitFor({ state: "attached" });
  expect(await step.getByRole("button").allTextContents()).toEqual([
    "Open the Git download page",
    "Look again",
  ]);
});

import { expect, test } from "vitest";
import { NOWHERE } from "../../shared/contract/pane";
import { type PatternReport, patternReportSchema } from "../../shared/contract/pattern";
import { until } from "../until";
import { noteQuestions, push, windowPage } from "./page";

const open = windowPage("test/window/app.page.tsx");

const report: PatternReport = patternReportSchema.parse({
  stack: "python",
  data: "keeps-data",
  parts: [
    { id: "recognised", ok: true, says: "A Python app.", fix: "Adapt it." },
    { id: "starts", ok: false, says: "It does not start.", fix: "Add a\n  Procfile." },
    { id: "start-uses-port", ok: true, says: "It starts on Korvel's port.", fix: "" },
    { id: "migrations", ok: false, says: "No changes.", fix: "Set up Alembic." },
  ],
  follows: false,
  canRun: false,
  startCommand: null,
  migrateCommand: null,
});

/** Home, whose core answers as the test says, and what the assistant was asked. */
async function openHome(
  check: () => PatternReport,
  scripts: () => unknown = () => ({ state: "no-package-file", dependencies: "not-needed" }),
) {
  const { core, asked } = noteQuestions({
    "language:get": () => ({ choice: "en", language: "en", system: "en", platform: "linux" }),
    "vault:status": () => [],
    "projects:list": () => [{ id: "1", name: "Bakery", localPath: "/home/ana/bakery" }],
    "run:scripts": scripts,
    "pane:state": () => NOWHERE,
    "pattern:check": check,
    "assistant:claudeCommand": () => ({ command: "claude" }),
  });
  const page = await open({ core });
  const step = page.getByRole("listitem").filter({ hasText: "Follows the Korvel pattern" });
  return { page, step, asked: () => asked("assistant:claudeCommand") };
}

test("one press has the assistant mend all that is missing, until the app follows", async () => {
  let current = report;
  const { page, step, asked } = await openHome(() => current);
  await until(async () =>
    expect(await step.getByRole("listitem").allTextContents()).toEqual([
      "A Python app. (done)",
      "It does not start. (not yet)",
      "It starts on Korvel's port. (done)",
      "No changes. (not yet)",
    ]),
  );
  await step.getByRole("button", { name: "Start Claude and ask it to adapt this" }).dblclick();
  await until(() =>
    expect(asked()).toEqual([
      {
        agent: "claude",
        request: expect.stringMatching(
          /^Please adapt this Python app .* What Korvel found: \(1\) Add a Procfile\. \(2\) Set up Alembic\. Rules: /,
        ),
      },
    ]),
  );

  current = {
    ...report,
    parts: report.parts.map((part) => ({ ...part, ok: true })),
    follows: true,
  };
  await push(page, "pattern:changed", { projectId: "1" });
  await step.getByText("Your app is put together the way Korvel can run it").waitFor();
  expect(await step.getByRole("button").count()).toBe(0);
});

test("what an app needs is read again when it is known what kind of app it is", async () => {
  let current: PatternReport = { ...report, stack: "unknown", parts: [] };
  const { page } = await openHome(
    () => current,
    () =>
      current.canRun
        ? { state: "scripts", scripts: ["web"], recommended: "web", dependencies: "missing" }
        : { state: "no-package-file", dependencies: "not-needed" },
  );
  await page.getByText("Your app will appear here").waitFor();
  const parts = report.parts.concat({ id: "runtime", ok: true, says: "Python.", fix: "" });
  current = { ...report, parts, canRun: true, startCommand: "python app.py" };
  await push(page, "pattern:changed", { projectId: "1" });
  await page.getByRole("button", { name: "Set this up for me" }).first().waitFor();
});

test("the assistant is asked why a check failed, without the keys in what was said", async () => {
  const { step, asked } = await openHome(() => {
    throw new Error(`fatal: \u001b[31mno "index"\u0003\r\n${"x".repeat(3000)}`);
  });
  await step.getByText("Something in this folder stopped the check.").waitFor();
  await step.getByRole("button", { name: "Start Claude and ask it to fix this" }).click();
  await until(() =>
    expect(asked()).toEqual([
      {
        agent: "claude",
        request: expect.stringMatching(
          /The check said: "fatal: \[31mno "index" x{1400,1500}"\. Find out why/,
        ),
      },
    ]),
  );
});

test("why a check failed is told of its own project alone", async () => {
  let isAnswering = true;
  const page = await open({
    core: {
      "language:get": () => ({ choice: "en", language: "en", system: "en", platform: "linux" }),
      "vault:status": () => [],
      "projects:list": () => [
        { id: "oven", name: "Bakery", localPath: "/home/ana/bakery" },
        { id: "choir", name: "Choir", localPath: "/home/ana/choir" },
      ],
      "pattern:check": ({ projectId }: { projectId: string }) => {
        if (isAnswering) throw new Error(`Nobody finds the ${projectId}.`);
        return new Promise(() => {});
      },
    },
  });
  await page.getByText("Nobody finds the oven.").waitFor();
  await page.getByRole("combobox").selectOption("Choir");
  const other = page.getByText("Nobody finds the choir.");
  await other.waitFor();
  isAnswering = false;
  await page.getByRole("combobox").selectOption("Bakery");
  await page.getByRole("heading", { name: "Bakery" }).waitFor();
  expect(await other.count()).toBe(0);
});

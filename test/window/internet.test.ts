import { expect, test } from "vitest";
import { NOWHERE } from "../../shared/contract/pane";
import type { ShareState } from "../../shared/contract/share";
import { until } from "../until";
import { type FakeCore, noteQuestions, push, windowPage } from "./page";

const open = windowPage("test/window/app.page.tsx");

/** The section on the internet of a project whose app was started outside Korvel, or not at all. */
async function openInternet(more: FakeCore) {
  const done = () => ({ ok: true });
  const { core, asked } = noteQuestions({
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
  const page = await open({ core, permissions: ["clipboard-read", "clipboard-write"] });
  await page.clock.install();
  await page.getByRole("tab", { name: "On the internet" }).click();
  const button = (name: string) => page.getByRole("button", { name, exact: true });
  const tell = (state: ShareState) => push(page, "share:progress", { projectId: "1", state });
  return { page, button, tell, asked };
}

test("a link is offered once the app answers, and can be copied and ended while it lives", async () => {
  let answering = false;
  const { page, button, tell, asked } = await openInternet({
    "share:appAnswers": () => ({ answering }),
    "share:start": () => ({ state: "making-link" }),
    "share:stop": () => ({ state: "no-link" }),
  });
  const make = button("Make a temporary link");
  const startFirst = "Start your app first — the link opens it while it runs on this computer.";
  expect(await make.isDisabled()).toBe(true);
  await page.getByText(startFirst).waitFor();

  answering = true;
  await page.clock.runFor(3000);
  await make.click();
  await button("Stop making the temporary link").waitFor();
  await page.getByText("Working…").waitFor();

  await tell({ state: "live", address: "https://oven.trycloudflare.com" });
  await page.getByText("Sharing", { exact: true }).waitFor();
  await button("Copy").click();
  await page.getByText("Copied.").waitFor();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(
    "https://oven.trycloudflare.com",
  );
  await tell({ state: "live", address: "https://crust.trycloudflare.com" });
  await page.getByText("Copied.").waitFor({ state: "detached" });

  answering = false;
  await page.clock.runFor(3000);
  await button("Stop sharing this temporary link").click();
  await make.waitFor();
  expect(asked("share:stop")).toEqual([{ projectId: "1" }]);
});

test("where there was nothing to share, a link is offered as soon as there is; a failure is told", async () => {
  let answering = false;
  const { page, button, asked } = await openInternet({
    "share:status": () => ({ state: "nothing-to-share" }),
    "share:appAnswers": () => ({ answering }),
    "share:start": () => {
      throw new Error("No space is left.");
    },
  });
  await page.getByRole("heading", { name: "There is nothing to share yet" }).waitFor();
  expect(await button("Make a temporary link").count()).toBe(0);

  answering = true;
  await page.clock.runFor(3000);
  await button("Make a temporary link").click();
  await page.getByText("No space is left.").waitFor();
  await button("Try making a temporary link again").click();
  await until(() => expect(asked("share:start")).toHaveLength(2));
});

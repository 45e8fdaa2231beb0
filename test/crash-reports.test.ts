import { mkdirSync, rmSync, symlinkSync, writeFileSync } from "node:fs";
import { hostname } from "node:os";
import { join } from "node:path";
import { expect, test } from "vitest";
import { startCrashService } from "./crash-service";
import { startKorvel } from "./korvel";
import { temporaryFolder } from "./temporary-folder";
import { until } from "./until";

const TOKEN = `ghp_${"aB3".repeat(12)}`;

/** All of the owner's that a text can hold and a report must not. */
const OWNERS = ["Ana Lima", "hunter22", "Corner", "shop-9", TOKEN, "Flour", "terminal line"];

function secretsIn(home: string): string {
  const file = join(home, "Corner Bakery", "Ana Lima", "orders.db");
  const address = "https://ana:hunter22@git.example/shop-9.git?of=Flour";
  return `could not open ${file} on ${hostname()} for ${address} with ${TOKEN}`;
}

type Options = { env?: NodeJS.ProcessEnv; home?: string };

async function startWithService({ env = {}, home = temporaryFolder() }: Options = {}) {
  const service = await startCrashService();
  const korvel = startKorvel({
    home,
    env: {
      KORVEL_TEST_BUILD: JSON.stringify({ crashReports: service.address }),
      KORVEL_TEST_ERROR: secretsIn(home),
      ...env,
    },
  });
  const page = await korvel.window();
  await page.getByRole("button", { name: "Settings" }).waitFor();
  const fail = (message: string) =>
    page.evaluate((text) => void setTimeout(() => Promise.reject(new Error(text))), message);
  /** The core ends of an error, once all that it has to tell is told. */
  const failInCore = async () => {
    korvel.process.kill("SIGUSR2");
    await korvel.ended;
    expect(korvel.process.exitCode).toBe(1);
  };
  return { ...service, home, korvel, page, fail, failInCore };
}

function eventIn(envelope = "") {
  return JSON.parse(envelope.trim().split("\n").at(-1) ?? "");
}

test("errors of both sides arrive with what led to them, and with nothing of the owner's", async () => {
  const { errors, address, home, page, fail, failInCore } = await startWithService();
  const secrets = secretsIn(home);

  await page.evaluate((text) => {
    console.warn(text, "Flour");
    console.error("\u001b[31mterminal line");
    const button = document.createElement("button");
    const words = { title: "Ana Lima", ariaLabel: "Corner", textContent: "Flour" };
    Object.assign(button, words, { className: "order" });
    document.body.append(button);
    button.click();
    button.remove();
  }, secrets);
  await fail("\u001b[31mterminal line");
  await page.evaluate(() => void setTimeout(() => Promise.reject({ customer: "Ana Lima" })));
  await page.evaluate(() => void setTimeout(() => JSON.parse("Flour for Ana Lima")));
  await fail(secrets);
  await fail(secrets);
  await until(() => expect(errors).toHaveLength(3));
  await failInCore();
  expect(errors).toHaveLength(4);

  for (const secret of [home, ...OWNERS]) expect(errors.join()).not.toContain(secret);
  expect(errors.join()).not.toMatch(new RegExp(`\\b${hostname()}\\b`));

  const scrubbed =
    "could not open [database file] on [this computer] for https://git.example/… with [hidden]";
  const exceptionIn = (event: ReturnType<typeof eventIn>) => event.exception.values.at(-1);
  // Those of the window arrive in any order.
  const told = errors.map(eventIn).filter((event) => exceptionIn(event).value === scrubbed);
  expect(told.map(({ tags }) => tags.side)).toEqual(["window", "core"]);
  for (const event of told) {
    expect(event).toMatchObject({ release: "korvel@0.1.0", environment: "development" });
    expect(exceptionIn(event).stacktrace.frames.length).toBeGreaterThan(0);
  }
  const [window, core] = told;
  expect(window.contexts.browser.version).toMatch(/^\d/);
  // The sending of the reports before this one may follow.
  expect(window.breadcrumbs.slice(0, 2)).toMatchObject([
    { category: "console", level: "warning", message: scrubbed },
    { category: "ui.click", message: "button.order in body" },
  ]);
  expect(core.breadcrumbs).toContainEqual(
    expect.objectContaining({
      category: "fetch",
      data: { url: `http://${new URL(address).host}/…`, method: "POST", status_code: 200 },
    }),
  );
  expect(core.breadcrumbs.at(-1)).toMatchObject({ category: "console", message: scrubbed });
});

test("how long the window took arrives for some of the starts", async () => {
  const { times, page } = await startWithService();
  await page.addInitScript(() => {
    Math.random = () => 0;
  });
  await page.reload();
  await until(() => expect(times).not.toEqual([]));
  const { release, contexts, timestamp, start_timestamp } = eventIn(times[0]);
  expect({ release, op: contexts.trace.op }).toEqual({ release: "korvel@0.1.0", op: "pageload" });
  expect(timestamp).toBeGreaterThan(start_timestamp);
});

test("nothing leaves from the moment on that the owner says no", async () => {
  const { errors, korvel, page, fail, failInCore } = await startWithService();
  await page.getByRole("button", { name: "Settings" }).click();
  await page.getByRole("tab", { name: "Your computer" }).click();
  const allow = page.getByRole("switch", { name: "Send crash reports" });
  await allow.click();
  await page.getByRole("switch", { checked: false, disabled: false }).waitFor();
  await page.evaluate(() => console.error("while not allowed"));
  await fail("while not allowed");
  await allow.click();
  await page.getByRole("switch", { checked: true, disabled: false }).waitFor();
  await fail("while allowed");
  await until(() => expect(errors).toHaveLength(1));
  expect(eventIn(errors[0]).exception.values[0].value).toBe("while allowed");
  expect(errors[0]).not.toContain("while not allowed");

  await allow.click();
  await page.getByRole("switch", { checked: false, disabled: false }).waitFor();
  makeUnreadable(join(korvel.userData, "settings.json"));
  await page.reload();
  await page.getByRole("button", { name: "Settings" }).waitFor();
  await fail("while the settings cannot be read");
  await failInCore();
  expect(errors).toHaveLength(1);
});

test.each([
  { when: "the owner has said no", text: '{"crashReports":false}' },
  { when: "what the owner has said is damaged", text: '{"crashReports":fal' },
  { when: "the settings cannot be read", text: null },
  { when: "reports are kept off", text: "{}", env: { KORVEL_NO_CRASH_REPORTS: "1" } },
])("nothing leaves when Korvel starts and $when", async ({ text, env }) => {
  const home = temporaryFolder();
  const settings = join(home, ".config", "Korvel", "settings.json");
  mkdirSync(join(settings, ".."), { recursive: true });
  writeFileSync(settings, text ?? "");
  if (text === null) makeUnreadable(settings);

  const { errors, times, fail, failInCore } = await startWithService({ home, env });
  await fail("in the window");
  await failInCore();
  expect([...errors, ...times]).toEqual([]);
});

/** Also for whoever may read every file. */
function makeUnreadable(file: string): void {
  rmSync(file);
  symlinkSync(file, file);
}

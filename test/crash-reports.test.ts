import { hostname } from "node:os";
import { join } from "node:path";
import { expect, test } from "vitest";
import { startCrashService } from "./crash-service";
import { startKorvel } from "./korvel";
import { temporaryFolder } from "./temporary-folder";
import { until } from "./until";

const TOKEN = `ghp_${"aB3".repeat(12)}`;

/** An error that quotes all that a report must not hold. */
function secretsIn(home: string): string {
  const file = join(home, "Corner Bakery", "orders.db");
  const address = "https://ana:hunter22@git.example/bakery.git";
  return `could not open ${file} on ${hostname()} for ${address} with ${TOKEN}`;
}

async function startWithService(env: NodeJS.ProcessEnv = {}) {
  const service = await startCrashService();
  const home = temporaryFolder();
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
  const fail = (message = secretsIn(home)) =>
    page.evaluate((text) => void setTimeout(() => Promise.reject(new Error(text))), message);
  return { ...service, home, korvel, page, fail };
}

function eventIn(envelope = "") {
  return JSON.parse(envelope.trim().split("\n").at(-1) ?? "");
}

test("an error of either side arrives once, without anything of the owner's", async () => {
  const { envelopes, home, korvel, fail } = await startWithService();
  await fail();
  await fail();
  await until(() => expect(envelopes).toHaveLength(1));
  korvel.process.kill("SIGUSR2");
  await korvel.ended;
  expect(korvel.process.exitCode).toBe(1);
  expect(envelopes).toHaveLength(2);

  for (const secret of [home, "hunter22", "Bakery", TOKEN]) {
    expect(envelopes.join()).not.toContain(secret);
  }
  expect(envelopes.join()).not.toMatch(new RegExp(`\\b${hostname()}\\b`));
  const events = envelopes.map(eventIn);
  expect(events.map(({ tags }) => tags.side)).toEqual(["window", "core"]);
  for (const event of events) {
    expect(event).toMatchObject({ release: "korvel@0.1.0", environment: "development" });
    const [exception] = event.exception.values;
    expect(exception.value).toBe(
      "could not open [database file] on [this computer] for https://git.example/… with [hidden]",
    );
    expect(exception.stacktrace.frames.length).toBeGreaterThan(0);
  }
});

test("nothing leaves while the owner says no, nor where reports are kept off", async () => {
  const { envelopes, page, fail } = await startWithService();
  await page.getByRole("button", { name: "Settings" }).click();
  await page.getByRole("tab", { name: "Your computer" }).click();
  const allow = page.getByRole("switch", { name: "Send crash reports" });
  await allow.click();
  await page.getByRole("switch", { checked: false, disabled: false }).waitFor();
  await fail("while not allowed");
  await allow.click();
  await page.getByRole("switch", { checked: true, disabled: false }).waitFor();
  await fail("while allowed");
  await until(() => expect(envelopes).toHaveLength(1));
  expect(eventIn(envelopes[0]).exception.values[0].value).toBe("while allowed");

  const kept = await startWithService({ KORVEL_NO_CRASH_REPORTS: "1" });
  kept.korvel.process.kill("SIGUSR2");
  await kept.korvel.ended;
  expect(kept.envelopes).toEqual([]);
});

import { expect, onTestFinished, test, vi } from "vitest";
import { pages, startSite } from "../../../test/browser-pane";
import { createPortWatch } from "./port-watch";

const page = pages({ "/": "<h1>Bread</h1>" });
const programs = pages({ "/api": "{}" });

function watch(given: number | null) {
  const seen: (number | null)[] = [];
  const watched = createPortWatch(given, () => {
    seen.push(watched.answers() ? watched.port() : null);
  });
  onTestFinished(watched.stop);
  const until = (...ports: (number | null)[]) =>
    vi.waitFor(() => expect(seen).toEqual(ports), { timeout: 20_000 });
  return { ...watched, until };
}

async function freePort(): Promise<number> {
  const { port, stop } = await startSite(() => {});
  await stop();
  return port;
}

test("the port that the app was given is its own as soon as it answers, also when it names none", async () => {
  const port = await freePort();
  const { until, answers } = watch(port);
  expect(answers()).toBe(false);
  const { stop } = await startSite(page, port);
  await until(port);
  await stop();
  await until(port, null);
  await startSite(page, port);
  await until(port, null, port);
});

test("the app stays where it sent a page, also while only its backend answers", async () => {
  const asked = vi.fn();
  const app = await startSite((request, response) => {
    asked(request.url);
    page(request, response);
  });
  const backend = await startSite(programs);
  const { name, until } = watch(null);
  name([app.port]);
  await until(app.port);
  name([backend.port]);
  await vi.waitFor(() => expect(asked).toHaveBeenCalled(), { timeout: 20_000 });
  await app.stop();
  await until(app.port, null);
  await startSite(page, app.port);
  await until(app.port, null, app.port);
});

test("a page goes before an answer for programs, and the given port before others", async () => {
  const backend = await startSite(programs);
  const [app, other] = [await startSite(page), await startSite(page)];
  const late = watch(backend.port);
  await late.until(backend.port);
  late.name([app.port]);
  await late.until(backend.port, app.port);

  const { name, until } = watch(app.port);
  name([backend.port, other.port]);
  await until(app.port);
});

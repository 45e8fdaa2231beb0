/*
 * Follows a port watch through programs that start, stop and name ports, using real sites on local
 * ports. The helper records the watched port at each change, or null while nothing answers, and
 * the tests wait until that history is the expected one.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { freePort } from "../../../test/free-port";
import { pages, startSite } from "../../../test/site";
import { until } from "../../../test/until";
import { isPortInUse } from "./is-port-in-use";
import { createPortWatch } from "./port-watch";

const page = pages({ "/": "<h1>Bread</h1>" });
const programs = pages({ "/api": "{}" });

function watch(given: number | null) {
  const seen: (number | null)[] = [];
  // Refers to "watched" before it is assigned, which works only because it is not called until
  // createPortWatch has returned.
  const changed = () => void seen.push(watched.answers() ? watched.port() : null);
  const watched = createPortWatch({ given, mayBeApp: isPortInUse, changed });
  onTestFinished(watched.stop);
  // Compares the whole history, not just the last port, so a change too many or in the wrong order
  // fails as well.
  const becomes = (...ports: (number | null)[]) => until(() => expect(seen).toEqual(ports));
  return { ...watched, becomes };
}

test("the port that the app was given is its own as soon as it answers, also when it names none", async () => {
  const port = await freePort();
  const { becomes, answers } = watch(port);
  expect(answers()).toBe(false);
  const { stop } = await startSite(page, port);
  await becomes(port);
  await stop();
  await becomes(port, null);
  await startSite(page, port);
  await becomes(port, null, port);
});

test("the app stays where it sent a page, also while only its backend answers", async () => {
  const asked = vi.fn();
  const app = await startSite((request, response) => {
    asked(request.url);
    page(request, response);
  });
  const backend = await startSite(programs);
  const { name, becomes } = watch(null);
  name([app.port]);
  await becomes(app.port);
  name([backend.port]);
  await until(() => expect(asked).toHaveBeenCalled());
  // The backend still answers after this, yet the history must go to null and not to the backend's
  // port.
  await app.stop();
  await becomes(app.port, null);
  await startSite(page, app.port);
  await becomes(app.port, null, app.port);
});

test("a page goes before an answer for programs, and the given port before others", async () => {
  const backend = await startSite(programs);
  const [app, other] = [await startSite(page), await startSite(page)];
  // The given port answers, but not with a page, so a named port that serves one takes over.
  const late = watch(backend.port);
  await late.becomes(backend.port);
  late.name([app.port]);
  await late.becomes(backend.port, app.port);

  const { name, becomes } = watch(app.port);
  name([backend.port, other.port]);
  await becomes(app.port);
});

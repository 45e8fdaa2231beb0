import { addBreadcrumb, startInactiveSpan } from "@sentry/core";
import { crashReportsGetChannel } from "../shared/contract/crash-reports";
import { createCrashSwitch } from "../shared/crash-reports/crash-switch";
import { createReportClient } from "../shared/crash-reports/report-client";
import { call } from "./core";

declare global {
  /** Put into the page by the shell. It has no answer. */
  var korvelReport: (report: unknown) => void;
}

const isBuilt = location.protocol === "file:";
const [, browser = "", version = ""] = navigator.userAgent.match(/(Edg|Chrome)\/([\d.]+)/) ?? [];

/** It has no way to the internet: the core sends what it reports. */
const client = createReportClient({
  side: "window",
  places: { home: "", userData: "", hostname: "" },
  tracesSampleRate: isBuilt ? 0.1 : 1,
  contexts: { browser: { name: browser, version } },
  beforeEnvelope: ([, items]) => korvelReport(items),
});
const crashReports = createCrashSwitch(client);
export const applyCrashReports = crashReports.apply;

/** Tells the core of every error that nobody catches, while the owner allows it. */
export function startCrashReports(): void {
  const isReady = call(crashReportsGetChannel, {}).then(
    ({ active }) => crashReports.apply(active),
    () => {},
  );
  const tell = (error: unknown) => isReady.then(() => client.captureError(error));
  addEventListener("error", ({ error }) => error && tell(error));
  addEventListener("unhandledrejection", ({ reason }) => tell(reason));
  addEventListener("click", ({ target }) => note("ui.click", target), true);
  addEventListener("change", ({ target }) => note("ui.input", target), true);
  isReady.then(timeFirstPaint);
}

/** Notes what was used, by the names that the page's own code has for it. */
function note(category: string, target: EventTarget | null): void {
  if (!(target instanceof Element)) return;
  const control = target.closest("button, a, label, [role]") ?? target;
  const names = [control, control.parentElement].map((element) =>
    [element?.localName, ...(element?.classList ?? [])].join("."),
  );
  addBreadcrumb({ category, message: names.join(" in ") });
}

/** How long the owner waited for the window's first words. */
function timeFirstPaint(): void {
  new PerformanceObserver((list, observer) => {
    const [paint] = list.getEntriesByName("first-contentful-paint");
    if (!paint) return;
    observer.disconnect();
    const [startTime, endTime] = [0, paint.startTime].map((ms) => performance.timeOrigin + ms);
    startInactiveSpan({ name: "window", op: "pageload", startTime, forceTransaction: true }).end(
      endTime,
    );
  }).observe({ type: "paint", buffered: true });
}

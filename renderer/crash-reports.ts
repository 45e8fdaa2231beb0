import { crashReportsGetChannel } from "../shared/contract/crash-reports";
import { type ErrorReport, errorReport } from "../shared/error-report";
import { call } from "./core";

declare global {
  /** Put into the page by the shell. It has no answer. */
  var korvelReport: (report: ErrorReport) => void;
}

let isActive = Promise.resolve(false);

/** Tells the core of every error that nobody catches, while the owner allows it. */
export function startCrashReports(): void {
  isActive = call(crashReportsGetChannel, {}).then(
    ({ active }) => active,
    () => false,
  );
  addEventListener("error", ({ error }) => error && tell(error));
  addEventListener("unhandledrejection", ({ reason }) => tell(reason));
}

export function applyCrashReports(active: boolean): void {
  isActive = Promise.resolve(active);
}

async function tell(error: unknown): Promise<void> {
  if (await isActive) korvelReport(errorReport(error));
}

import type { CrashReports } from "../../../shared/contract/crash-reports";
import type { ErrorReport } from "../../../shared/error-report";
import { describeError } from "../describe-error";
import type { AppSettings } from "../settings/app-settings";
import type { ReportSender } from "./report-sender";

/** Whatever goes wrong again and again is told often enough by then. */
const MOST_IN_ONE_RUN = 50;

type Needs = {
  settings: AppSettings;
  /** Whether this copy has somewhere to send reports, and nobody keeps them off. */
  canSend: boolean;
  /** Called with the first error: most runs of Korvel never need it. */
  loadSender: () => Promise<ReportSender>;
};

/** Tells the makers of Korvel of its errors, while the owner allows it. */
export function createCrashReports({ settings, canSend, loadSender }: Needs) {
  const told = new Set<string>();
  let sender: Promise<ReportSender> | null = null;

  function state(): CrashReports {
    const on = settings.get().crashReports;
    return { on, active: on && canSend };
  }

  function allow(on: boolean): CrashReports {
    settings.set({ crashReports: on });
    return state();
  }

  /** The same error is told once. */
  async function report(side: "core" | "window", error: ErrorReport): Promise<void> {
    const whole = JSON.stringify(error);
    if (!state().active || told.has(whole) || told.size >= MOST_IN_ONE_RUN) return;
    told.add(whole);
    try {
      sender ??= loadSender();
      await (await sender)(side, error);
    } catch (cause) {
      console.error("[korvel] could not send a crash report", describeError(cause));
    }
  }

  return { state, allow, report };
}

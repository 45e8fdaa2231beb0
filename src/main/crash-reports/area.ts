import { hostname, release, type as systemName } from "node:os";
import {
  crashReportsGetChannel,
  crashReportsSetChannel,
} from "../../../shared/contract/crash-reports";
import { errorReport, errorReportSchema } from "../../../shared/error-report";
import type { Shell } from "../../shell/shell";
import type { Area } from "../area";
import type { AppSettings } from "../settings/app-settings";
import { createCrashReports } from "./crash-reports";

type Needs = { shell: Shell; settings: AppSettings; address: string };

export function createCrashReportsArea({ shell, settings, address }: Needs): Area {
  const { folders, isPackaged, version } = shell.app;
  const crashReports = createCrashReports({
    settings,
    canSend: address !== "" && process.env.KORVEL_NO_CRASH_REPORTS !== "1",
    async loadSender() {
      const { createReportSender } = await import("./report-sender");
      return createReportSender({
        address,
        places: { ...folders, hostname: hostname() },
        about: {
          release: `korvel@${version}`,
          environment: isPackaged ? "production" : "development",
          contexts: { os: { name: systemName(), version: release() } },
        },
      });
    },
  });

  /** Korvel ends of such an error, as every program does, but not before it has told of it. */
  async function endOf(error: unknown): Promise<void> {
    process.off("uncaughtException", endOf);
    console.error(error);
    await crashReports.report("core", errorReport(error));
    process.exit(1);
  }

  return {
    async start() {
      process.on("uncaughtException", endOf);
    },
    channels(registry) {
      registry.register(crashReportsGetChannel, async () => crashReports.state());
      registry.register(crashReportsSetChannel, async ({ on }) => crashReports.allow(on));
    },
    windowFailed(report) {
      const { data } = errorReportSchema.safeParse(report);
      if (data) void crashReports.report("window", data);
    },
  };
}

/*
 * Reports errors of the core and events handed over by the window through one client, which is
 * switched on and off with the owner's setting. Starting subscribes to the settings and then
 * applies the current ones, because a subscription alone would wait for the next change. The
 * channel that sets the choice writes only the setting; the client is switched by `follow`.
 */
import { arch, hostname, release, type as systemName } from "node:os";
import {
  type CrashReports,
  crashReportsGetChannel,
  crashReportsSetChannel,
} from "../../../shared/contract/crash-reports";
import { createCrashSwitch } from "../../../shared/crash-reports/crash-switch";
import { createReportClient } from "../../../shared/crash-reports/report-client";
import type { Shell } from "../../shell/shell";
import type { Area } from "../area";
import type { AppSettings } from "../settings/app-settings";
import type { Environment } from "../system/program-path";
import { noteRequests } from "./note-requests";
import { scrubEnvelope } from "./scrub-envelope";
import { windowReportSchema } from "./window-report";

type Needs = { shell: Shell; appSettings: AppSettings; address: string };

/** Tells the makers of Korvel of its errors and of what led to them, while the owner allows it. */
export function createCrashReportsArea({ shell, appSettings, address }: Needs): Area {
  const { folders, isPackaged, version } = shell.app;
  const places = { ...folders, hostname: hostname() };
  // The sample rate is split off because `about` is also spread into the window's events, where it
  // has no place.
  const { tracesSampleRate, ...about } = crashReportSetup({ version, packaged: isPackaged });
  const client = createReportClient({
    side: "core",
    places,
    address,
    ...about,
    tracesSampleRate,
    contexts: {
      app: { app_name: "Korvel", app_version: version, app_arch: arch() },
      os: { name: systemName(), version: release() },
      runtime: { name: "node", version: process.version },
    },
    beforeEnvelope: (envelope) => scrubEnvelope(envelope, places),
  });
  const crashReports = createCrashSwitch(client);

  function crashReportsState(): CrashReports {
    // The two can differ: `follow` also wants an address and no `KORVEL_NO_CRASH_REPORTS=1`,
    // whatever the owner chose.
    return { on: appSettings.get().crashReports, active: client.isActive() };
  }

  function follow({ crashReports: setting }: { crashReports: boolean }): void {
    crashReports.apply(address !== "" && mayStartCrashReports({ setting, env: process.env }));
  }

  /** Korvel ends of such an error, as every program does, but not before it has told of it. */
  async function endOf(error: unknown): Promise<void> {
    // Taken off first, so a second uncaught error during the flush ends the process by Node.js's
    // own rule instead of coming back here.
    process.off("uncaughtException", endOf);
    console.error(error);
    client.captureError(error);
    await client.flush();
    // Node.js doesn't exit by itself once `uncaughtException` has a listener, so the failing exit
    // code has to be given here.
    process.exit(1);
  }

  return {
    async start() {
      appSettings.onChange(follow);
      follow(appSettings.get());
      noteRequests();
      process.on("uncaughtException", endOf);
    },
    channels(registry) {
      registry.register(crashReportsGetChannel, async () => crashReportsState());
      registry.register(crashReportsSetChannel, async ({ on }) => {
        appSettings.set({ crashReports: on });
        return crashReportsState();
      });
    },
    windowReported(report) {
      // One entry that doesn't fit the schema drops the whole report silently, since `data` is
      // then undefined.
      for (const event of windowReportSchema.safeParse(report).data ?? []) {
        // `about` comes last, so the core's release and environment replace whatever the window
        // wrote there.
        client.captureEvent({ ...event, ...about });
      }
    },
  };
}

function crashReportSetup({ version, packaged }: { version: string; packaged: boolean }) {
  return {
    release: `korvel@${version}`,
    environment: packaged ? "production" : "development",
    tracesSampleRate: packaged ? 0.1 : 1,
  };
}

function mayStartCrashReports({ setting, env }: { setting: boolean; env: Environment }): boolean {
  return setting && env.KORVEL_NO_CRASH_REPORTS !== "1";
}

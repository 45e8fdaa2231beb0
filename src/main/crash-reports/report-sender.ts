import {
  createEventEnvelope,
  createStackParser,
  createTransport,
  type Event,
  getEnvelopeEndpointWithUrlEncodedAuth,
  makeDsn,
  uuid4,
} from "@sentry/core";
import { nodeStackLineParser } from "@sentry/core/server";
import type { ErrorReport } from "../../../shared/error-report";
import type { Places } from "./scrub-text";
import { scrubValue } from "./scrub-value";

const PATIENCE_MS = 10_000;
const MOST_REPORT_TEXT = 1000;

/** What an owner's program prints in colours. */
const TERMINAL_OUTPUT = "\u001b[";

/** The browser writes its stacks as Node.js does. */
const framesOf = createStackParser(nodeStackLineParser());

export type ReportSender = ReturnType<typeof createReportSender>;
type Needs = {
  /** The service's, with Korvel's key in it. */
  address: string;
  places: Places;
  /** Told with every report. */
  about: Pick<Event, "release" | "environment" | "contexts">;
};

/** Sends errors to the crash-report service: what went wrong, where in Korvel, and which version. */
export function createReportSender({ address, places, about }: Needs) {
  const service = makeDsn(address);
  if (!service) throw new Error("The address of the crash-report service is none.");
  const transport = createTransport({ recordDroppedEvent() {} }, async ({ body }) => {
    const { status } = await fetch(getEnvelopeEndpointWithUrlEncodedAuth(service), {
      method: "POST",
      body: String(body),
      signal: AbortSignal.timeout(PATIENCE_MS),
    });
    return { statusCode: status };
  });

  return async function send(side: "core" | "window", report: ErrorReport): Promise<void> {
    if (report.some(({ message }) => message.includes(TERMINAL_OUTPUT))) return;
    const event: Event = {
      ...about,
      event_id: uuid4(),
      timestamp: Date.now() / 1000,
      platform: "javascript",
      level: "error",
      tags: { side },
      exception: {
        // The service wants the first cause first.
        values: report.toReversed().map(({ name, message, stack }) => ({
          type: name,
          value: message,
          stacktrace: { frames: framesOf(stack) },
        })),
      },
    };
    const scrubbed = scrubValue(event, places);
    for (const exception of scrubbed.exception?.values ?? []) {
      exception.value = exception.value?.slice(0, MOST_REPORT_TEXT);
    }
    await transport.send(createEventEnvelope(scrubbed));
  };
}

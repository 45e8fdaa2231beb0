import {
  type Client,
  consoleIntegration,
  createStackParser,
  createTransport,
  type Envelope,
  type Event,
  getCurrentScope,
  linkedErrorsIntegration,
  setCurrentClient,
} from "@sentry/core";
import { nodeStackLineParser, ServerRuntimeClient } from "@sentry/core/server";
import { scrubBreadcrumb, scrubEvent } from "./scrub-event";
import type { Places } from "./scrub-text";

const PATIENCE_MS = 10_000;
/** Whatever goes wrong again and again is told often enough by then. */
const MOST_ERRORS_IN_ONE_RUN = 50;

type Needs = {
  side: "core" | "window";
  places: Places;
  /** The service's, with Korvel's key in it. Without one the client itself sends nothing. */
  address?: string;
  release?: string;
  environment?: string;
  /** How many of all transactions are told of. */
  tracesSampleRate: number;
  /** Told with every report. */
  contexts: NonNullable<Event["contexts"]>;
  /** Called with all that leaves this client, which it may still change. */
  beforeEnvelope: (envelope: Envelope) => void;
};

export type ReportClient = ReturnType<typeof createReportClient>;

/** One side's client of the crash-report service. Nothing gets into a report without being scrubbed. */
export function createReportClient(needs: Needs) {
  let client: Client | null = null;
  const told = new Set<string>();
  const isActive = () => client !== null && client.getOptions().enabled !== false;

  /** The same error is told once. */
  function isNews({ exception }: Event): boolean {
    const whole = JSON.stringify(exception);
    if (!isActive() || told.has(whole) || told.size >= MOST_ERRORS_IN_ONE_RUN) return false;
    told.add(whole);
    return true;
  }

  function start(): void {
    const { side, places, address, contexts, beforeEnvelope, ...setup } = needs;
    const started = new ServerRuntimeClient({
      ...setup,
      dsn: address,
      platform: "javascript",
      dataCollection: { userInfo: false },
      // Nor does the service note where a report came from.
      _metadata: { sdk: { settings: { infer_ip: "never" } } },
      integrations: [],
      // The browser writes its stacks as Node.js does.
      stackParser: createStackParser(nodeStackLineParser()),
      transport: (options) =>
        createTransport(options, async ({ body }) => {
          const signal = AbortSignal.timeout(PATIENCE_MS);
          const answer = await fetch(options.url, { method: "POST", body: String(body), signal });
          return {
            statusCode: answer.status,
            headers: {
              "x-sentry-rate-limits": answer.headers.get("x-sentry-rate-limits"),
              "retry-after": answer.headers.get("retry-after"),
            },
          };
        }),
      // In the other way transactions leave piece by piece, and nobody is asked before.
      traceLifecycle: "static",
      beforeSend(event, hint) {
        hint.attachments = [];
        return isNews(event) ? scrubEvent(event, places) : null;
      },
      beforeSendTransaction: (event) => scrubEvent(event, places),
      // What happened while the owner said no is never told later either.
      beforeBreadcrumb: (breadcrumb) => (isActive() ? scrubBreadcrumb(breadcrumb, places) : null),
    });
    started.on("beforeEnvelope", (envelope) => {
      if (isActive()) beforeEnvelope(envelope);
    });

    const scope = getCurrentScope();
    scope.setTag("side", side);
    for (const [name, context] of Object.entries(contexts)) scope.setContext(name, context ?? null);
    setCurrentClient(started);
    // A client without an address would leave them out.
    started.addIntegration(linkedErrorsIntegration());
    started.addIntegration(consoleIntegration());
    client = started;
  }

  return {
    start,
    isStarted: () => client !== null,
    isActive,
    setEnabled(on: boolean): void {
      if (client) client.getOptions().enabled = on;
    },
    /** For an error that nobody has caught. */
    captureError(error: unknown): void {
      client?.captureException(error, { mechanism: { type: "uncaught", handled: false } });
    },
    captureEvent(event: Event): void {
      client?.captureEvent(event);
    },
    /** Resolves when all of it is sent, or after a while. */
    async flush(): Promise<void> {
      await client?.flush(PATIENCE_MS);
    },
  };
}

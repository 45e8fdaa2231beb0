import { subscribe } from "node:diagnostics_channel";
import { addBreadcrumb } from "@sentry/core";
import { z } from "zod";

const answeredSchema = z.object({
  request: z.object({ origin: z.string(), path: z.string(), method: z.string() }),
  response: z.object({ statusCode: z.int() }),
});

/** Notes what Korvel asked of the internet, for the next report. */
export function noteRequests(): void {
  // Node.js tells there of every answer that `fetch` gets.
  subscribe("undici:request:headers", (message) => {
    const { request, response } = answeredSchema.parse(message);
    // The owner's apps, which are asked all the time whether they answer.
    if (request.origin.startsWith("http://localhost:")) return;
    const { origin, path, method } = request;
    const data = { url: origin + path, method, status_code: response.statusCode };
    addBreadcrumb({ type: "http", category: "fetch", data });
  });
}

import type { Breadcrumb, Event } from "@sentry/core";
import { type Places, scrubText } from "./scrub-text";
import { scrubValue } from "./scrub-value";

const MOST_REPORT_TEXT = 1000;
const MOST_BREADCRUMB_TEXT = 200;

/** What an owner's program prints in colours. */
const TERMINAL_OUTPUT = "\u001b[";
const OWNERS_SOURCES = ["owner-app", "pty"];
const HTTP_CATEGORIES = ["http", "fetch", "xhr", "net"];

/** Versions, and nothing that would tell one computer from another. */
const KEPT_CONTEXTS = {
  os: ["name", "version", "build", "kernel_version"],
  app: ["app_name", "app_version", "app_arch"],
  runtime: ["name", "version"],
  browser: ["name", "type", "version"],
};

/** The event without anything of the owner's. Null when all of it is. */
export function scrubEvent<Kind extends Event>(event: Kind, places: Places): Kind | null {
  if (isOwnersOutput(event)) return null;
  const { breadcrumbs, contexts, sdkProcessingMetadata } = event;
  const scrubbed = scrubValue(
    {
      ...event,
      user: undefined,
      server_name: undefined,
      request: undefined,
      // The fields of whatever was thrown.
      extra: undefined,
      breadcrumbs: undefined,
      contexts: contexts && onlyVersions(contexts),
      // The client's own notes, which it takes off before it sends.
      sdkProcessingMetadata: undefined,
    },
    places,
  );
  for (const exception of scrubbed.exception?.values ?? []) {
    exception.value = cap(exception.value, MOST_REPORT_TEXT);
  }
  const { logentry } = scrubbed;
  if (logentry) logentry.message = cap(logentry.message, MOST_REPORT_TEXT);
  return {
    ...scrubbed,
    message: cap(scrubbed.message, MOST_REPORT_TEXT),
    breadcrumbs: breadcrumbs?.flatMap((breadcrumb) => scrubBreadcrumb(breadcrumb, places) ?? []),
    sdkProcessingMetadata,
  };
}

/** What happened before, without anything of the owner's. Null when all of it is. */
export function scrubBreadcrumb(breadcrumb: Breadcrumb, places: Places): Breadcrumb | null {
  const { category = "", message, data } = breadcrumb;
  const words: unknown[] = Array.isArray(data?.arguments) ? data.arguments : [];
  if (OWNERS_SOURCES.includes(category) || category.startsWith("pty.")) return null;
  if ([message, ...words].some(isTerminalOutput)) return null;

  if (category === "console") {
    // One that has been here before has nothing but its message.
    const [said] = data ? words : [message];
    if (typeof said !== "string" || said.trim() === "") return null;
    const { type, level, timestamp } = breadcrumb;
    const itsMessage = cap(scrubText(said, places), MOST_BREADCRUMB_TEXT);
    return { category, type, level, message: itsMessage, timestamp };
  }

  const scrubbed = scrubValue({ ...breadcrumb, data: keptData(category, data) }, places);
  return { ...scrubbed, message: cap(scrubbed.message, MOST_BREADCRUMB_TEXT) };
}

function keptData(category: string, data: Breadcrumb["data"]): Breadcrumb["data"] {
  if (category === "ui.input") return undefined;
  if (!data || !HTTP_CATEGORIES.includes(category)) return data;
  const { url, method, status_code } = data;
  return { url, method, status_code };
}

function isOwnersOutput({ tags, logger, message, logentry, exception }: Event): boolean {
  const texts = [
    message,
    logentry?.message,
    ...(exception?.values ?? []).map(({ value }) => value),
  ];
  return (
    OWNERS_SOURCES.includes(String(tags?.["korvel.source"])) ||
    logger === "pty" ||
    texts.some(isTerminalOutput)
  );
}

function isTerminalOutput(text: unknown): boolean {
  return typeof text === "string" && text.includes(TERMINAL_OUTPUT);
}

function onlyVersions({ trace, ...contexts }: NonNullable<Event["contexts"]>): Event["contexts"] {
  const kept = Object.entries(KEPT_CONTEXTS).flatMap(([name, fields]) => {
    const context = contexts[name];
    if (!context) return [];
    return [[name, Object.fromEntries(fields.map((field) => [field, context[field]]))]];
  });
  return { ...Object.fromEntries(kept), ...(trace && { trace }) };
}

/** A text that was cut ends in the sign for it. */
function cap<Text extends string | undefined>(text: Text, most: number): Text | string {
  return text && text.length > most ? `${text.slice(0, most - 1)}…` : text;
}

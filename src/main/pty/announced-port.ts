const HOST_TOKEN = "(?:localhost|127\\.0\\.0\\.1|0\\.0\\.0\\.0|\\[::1\\])";
const NUMBER = "(\\d{2,5})(?!\\w)";
const SCHEME_URL_PATTERN = new RegExp(`https?://${HOST_TOKEN}:${NUMBER}`, "i");
const BARE_HOST_PORT_PATTERN = new RegExp(`${HOST_TOKEN}[:\\s]+${NUMBER}`, "i");
const PORT_WORD_PATTERN = new RegExp(`\\bport\\s+${NUMBER}`, "i");
const STARTUP_WORD_PATTERN = /\b(?:ready|listening|running|started|local|available|preview)\b/i;
const NEGATIVE_MARKER_PATTERN = /\b(?:error|econnrefused|proxy|proxying|in use)\b/i;
const MAY_NAME_PORT_PATTERN = new RegExp(`${HOST_TOKEN}|\\bport\\s`, "i");

/** The ports that a program says it serves on. */
export function extractPorts(text: string): number[] {
  // Most output names none, and a flood of short lines is much slower line by line.
  if (!MAY_NAME_PORT_PATTERN.test(text)) return [];
  return text.split(/\r?\n/).flatMap((line) => extractPortFromLine(line) ?? []);
}

function extractPortFromLine(line: string): number | null {
  if (isRuledOut(line)) return null;
  const addressed = parsePort(SCHEME_URL_PATTERN.exec(line)?.[1]);
  if (addressed !== null || !STARTUP_WORD_PATTERN.test(line)) return addressed;
  return (
    parsePort(BARE_HOST_PORT_PATTERN.exec(line)?.[1]) ??
    parsePort(PORT_WORD_PATTERN.exec(line)?.[1])
  );
}

/** The line speaks of an address that something else serves, or that does not answer. */
export function isRuledOut(line: string): boolean {
  return NEGATIVE_MARKER_PATTERN.test(line);
}

function parsePort(digits: string | undefined): number | null {
  const port = Number(digits);
  return port >= 1 && port <= 65_535 ? port : null;
}

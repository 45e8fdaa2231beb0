import { binaryCell } from "../../../shared/binary-cell";
import { LONGEST_FIELD } from "../../../shared/data-limits";
import { losesNumbers } from "../../../shared/json-numbers";
import { numberCell, textCell } from "./cell";

/** By PostgreSQL's own numbers of its types. All others come as the text that it takes back. */
const CELLS = new Map<number, (text: string) => unknown>([
  [16, (text) => text === "t"],
  [17, (text) => binaryCell(text.length / 2 - 1)],
  ...[20, 21, 23, 26, 700, 701].map((type) => [type, numberCell] as const),
  ...[114, 3802].map((type) => [type, jsonCell] as const),
  ...[1082, 1114, 1184].map((type) => [type, timeCell] as const),
  // Lists and ranges of moments.
  ...[1185, 3910, 3911, 4534, 6153].map((type) => [type, momentsCell] as const),
]);

const TIME =
  /^(?<day>\d{4}-\d\d-\d\d)(?: (?<clock>[\d:]{8})(?:\.(?<fraction>\d+))?)?(?:(?<sign>[+-])(?<zone>[\d:]+))?$/;

export function postgresCell(text: string, type: number): unknown {
  return (CELLS.get(type) ?? textCell)(text);
}

function jsonCell(text: string): unknown {
  if (text.length > LONGEST_FIELD || losesNumbers(text)) return textCell(text);
  const value: unknown = JSON.parse(text);
  return typeof value === "object" && value !== null ? value : text;
}

const MOMENT = /(?<!\d)\d{4}-\d\d-\d\d [\d:]{8}(?:\.\d+)?[+-][\d:]+(?![\d:]| BC)/g;

/** PostgreSQL writes them in the zone of the connection. They are shown, and told apart, in UTC. */
function momentsCell(text: string): string {
  return textCell(text.replace(MOMENT, inUtc));
}

/** As PostgreSQL writes a moment where the zone is UTC. */
function inUtc(moment: string): string {
  const [day, clock = ""] = timeCell(moment).split("T");
  return `${day} ${clock.replace(/\.?0*Z$/, "+00")}`;
}

/** What has no zone stands as it is, as if it were UTC. Fractions finer than JavaScript's stay. */
function timeCell(text: string): string {
  const { day, clock = "00:00:00", fraction = "", sign, zone = "" } = TIME.exec(text)?.groups ?? {};
  // "infinity", and years that have no four digits.
  if (day === undefined) return text;
  const [hours = 0, minutes = 0, seconds = 0] = zone.split(":").map(Number);
  const ahead = (hours * 3600 + minutes * 60 + seconds) * (sign === "-" ? -1 : 1);
  const inUtc = new Date(Date.parse(`${day}T${clock}Z`) - ahead * 1000).toISOString();
  return `${inUtc.slice(0, 19)}.${fraction.padEnd(3, "0")}Z`;
}

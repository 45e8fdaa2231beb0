import { cleanSendDetail, HIDDEN } from "../redaction";
import { escaped, hideFolders, type OwnersFolders } from "./hide-folders";

/** What must not be read in a report. The window knows none of them: its texts are empty. */
export type Places = OwnersFolders & { hostname: string };

const DATABASE_ADDRESS =
  /\b(postgres(?:ql)?|mysql|mariadb|mongodb(?:\+srv)?|rediss?|amqps?|mssql|sqlserver|cockroachdb|libsql|clickhouse):\/\/[^\s'"<>`]+/gi;
const SQLITE_ADDRESS = /\bsqlite3?:[^\s'"<>`]+/gi;
const DATABASE_SETTING = /(?<![\w-])([\w-]*DATABASE_URL)\s?:\s?(?=[^\s'",}])/gi;
/** The names are looked at from their first letter only, or a long one would cost its square. */
const SETTING =
  /(?<![\w-])([\w-]*?(?:api[_-]?key|access[_-]?key|private[_-]?key|secret|password|passwd|pwd|token|key|database_url)\\*["']?\s?[=:]\s?)(?:(\\*["']).*?(?:\2|$)|[^\s'"&,;}]+)/gi;
/** Node.js and the browser quote the beginning of what they could not read. */
const NOT_JSON = /(?:\.\.\.)?"[^"]*"(?:\.\.\.)?(?= is not valid JSON)/g;
const WEB_ADDRESS = /\b(https?|wss?|ftp):\/\/((?:[^\s'"<>`/@]*@)?(?:\[hidden\]|[^\s'"<>`)\]}])+)/gi;
const DATABASE_FILE = /(?<![^\s'"<>()`])[^\s'"<>()`]*\.(?:sqlite3?|db3?)(?![\w.])/gi;

/** One line without secrets, and without what would tell who or where the owner is. */
export function scrubText(text: string, places: Places): string {
  const withoutSecrets = cleanSendDetail(text.replace(DATABASE_ADDRESS, `$1://${HIDDEN}`))
    .replace(SQLITE_ADDRESS, `sqlite:${HIDDEN}`)
    .replace(DATABASE_SETTING, "$1=")
    .replace(SETTING, `$1$2${HIDDEN}$2`)
    .replace(NOT_JSON, "[text]");
  const withoutPages = withoutName(withoutSecrets, places.hostname).replace(
    WEB_ADDRESS,
    (_, scheme: string, rest: string) => `${scheme}://${onlyHost(rest)}`,
  );
  return hideFolders(withoutPages, places).replace(DATABASE_FILE, "[database file]");
}

/** A short name may also stand inside other words. */
function withoutName(text: string, name: string): string {
  if (name === "") return text;
  const word = new RegExp(`(?<![a-z\\d])${escaped(name)}(?![a-z\\d])`, "gi");
  return text.replace(word, "[this computer]");
}

/** With the marks that end the sentence around it. */
function onlyHost(address: string): string {
  let end = address.length;
  while (end > 0 && ".,;:!".includes(address.charAt(end - 1))) end--;
  const [authority = ""] = address.slice(0, end).split(/[/?#]/, 1);
  const path = address.slice(authority.length, end);
  const host = authority.slice(authority.lastIndexOf("@") + 1);
  return `${host}${path === "" || path === "/" ? path : "/…"}${address.slice(end)}`;
}

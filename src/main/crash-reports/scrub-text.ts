import { cleanSendDetail, HIDDEN } from "../../../shared/redaction";
import { escaped, hideFolders, type OwnersFolders } from "./hide-folders";

/** What must not be read in a report. */
export type Places = OwnersFolders & { hostname: string };

const DATABASE_ADDRESS =
  /\b(postgres(?:ql)?|mysql|mariadb|mongodb(?:\+srv)?|rediss?|amqps?|mssql|sqlserver|cockroachdb|libsql|clickhouse):\/\/[^\s'"<>`]+/gi;
const SQLITE_ADDRESS = /\bsqlite3?:[^\s'"<>`]+/gi;
/** The names are looked at from their first letter only, or a long one would cost its square. */
const SETTING =
  /(?<![\w-])([\w-]*?(?:api[_-]?key|access[_-]?key|private[_-]?key|secret|password|passwd|pwd|token|key|database_url)\\*["']?\s?[=:]\s?)(?:(\\*["']).*?(?:\2|$)|[^\s'"&,;}]+)/gi;
const WEB_ADDRESS = /\b(https?|wss?|ftp):\/\/((?:[^\s'"<>`/@]*@)?(?:\[hidden\]|[^\s'"<>`)\]}])+)/gi;
const DATABASE_FILE = /(?<![^\s'"<>()`])[^\s'"<>()`]*\.(?:sqlite3?|db3?)(?![\w.])/gi;

/** One line without secrets, and without what would tell who or where the owner is. */
export function scrubText(text: string, places: Places): string {
  const withoutSecrets = cleanSendDetail(text.replace(DATABASE_ADDRESS, `$1://${HIDDEN}`))
    .replace(SQLITE_ADDRESS, `sqlite:${HIDDEN}`)
    .replace(SETTING, `$1$2${HIDDEN}$2`);
  const withoutPages = withoutSecrets
    .replace(wordOf(places.hostname), "[this computer]")
    .replace(WEB_ADDRESS, (_, scheme: string, rest: string) => `${scheme}://${onlyHost(rest)}`);
  return hideFolders(withoutPages, places).replace(DATABASE_FILE, "[database file]");
}

/** A short name may also stand inside other words. */
function wordOf(name: string): RegExp {
  return new RegExp(`(?<![a-z\\d])${escaped(name)}(?![a-z\\d])`, "gi");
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

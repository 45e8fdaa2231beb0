import type {
  DatabaseKind,
  DatabaseReport,
  EnvFileSource,
} from "../../../shared/contract/environment";
import { passwordsIn } from "./connection-secrets";
import { percentDecoded } from "./percent-decoded";

const KINDS: Record<string, DatabaseKind> = {
  postgres: "postgres",
  postgresql: "postgres",
  mysql: "mysql",
  mariadb: "mysql",
  sqlite: "sqlite",
  sqlite3: "sqlite",
  file: "sqlite",
};

/** The kind behind a scheme such as "postgresql:" or "mysql+pymysql:". */
function kindFromProtocol(protocol: string): DatabaseKind {
  const [scheme = ""] = protocol.toLowerCase().replace(/:$/, "").split("+");
  return Object.hasOwn(KINDS, scheme) ? (KINDS[scheme] ?? "other") : "other";
}

/** Says where a database is and never who may open it: a doubtful address counts as unreadable. */
export function summariseConnectionString(
  value: string,
  source: EnvFileSource,
  files: string[],
): DatabaseReport {
  const place = placeIn(value);
  return place
    ? { state: "connection-string", ...place, source, files }
    : { state: "connection-string-unreadable", source, files };
}

function placeIn(value: string) {
  if (!URL.canParse(value)) return null;
  const address = new URL(value);
  const { protocol, hostname, port, pathname, search, hash } = address;
  const path = percentDecoded(pathname);
  // An "@" so late belongs to a password with a "/", "?" or "#" in it, and what looks like the host
  // and the port is its beginning. Behind a ";" stand settings, the password among them.
  if (path === null || /[@;]/.test(hostname + path) || /@/.test(search + hash)) return null;

  const kind = kindFromProtocol(protocol);
  const name = path.replace(/^\/+/, "");
  const isServer = kind === "postgres" || kind === "mysql";
  const database = name === "" || (isServer && name.includes("/")) ? null : name;
  const isShown = (secret: string) => hostname.includes(secret) || database?.includes(secret);
  if (passwordsIn(address).some(isShown)) return null;

  return { kind, host: hostname || null, port: port === "" ? null : Number(port), database };
}

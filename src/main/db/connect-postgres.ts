import pg from "pg";
import { secretsOf } from "./connection-secrets";
import { LocalDbError, type LocalDbReason } from "./local-db-error";
import { postgresFailure } from "./postgres-failure";

const CONNECT_TIMEOUT_MS = 10_000;
/** What a server says that wants no encryption. */
const MAY_BE_THE_WAY: readonly LocalDbReason[] = ["cannot-open", "sign-in-rejected"];

type Way = Pick<pg.ClientConfig, "connectionString" | "ssl">;

/** Encrypts as PostgreSQL's own programs do: where the server can, unless the address says more. */
export async function connectPostgres(connectionString: string): Promise<pg.Client> {
  const secrets = secretsOf(connectionString);
  const connectBy = (way: Way) =>
    connect(way).catch((cause) => {
      throw postgresFailure(cause, "cannot-open", secrets);
    });

  const [way, otherWay] = waysTo(connectionString);
  return connectBy(way).catch((failure: LocalDbError) => {
    if (otherWay && MAY_BE_THE_WAY.includes(failure.reason)) return connectBy(otherWay);
    throw failure;
  });
}

function waysTo(address: string): [Way, Way?] {
  const url = new URL(address);
  const mode = url.searchParams.get("sslmode") ?? "prefer";
  // The library takes several of the modes for others.
  url.searchParams.delete("sslmode");
  const connectionString = url.href;
  const plain = { connectionString, ssl: false };
  const encrypted = { connectionString, ssl: { rejectUnauthorized: mode.startsWith("verify-") } };
  if (mode === "disable") return [plain];
  return mode === "prefer" || mode === "allow" ? [encrypted, plain] : [encrypted];
}

async function connect(way: Way): Promise<pg.Client> {
  const client = clientFor(way);
  // A connection that is lost between two statements is told by the next one.
  client.on("error", () => {});
  await client.connect();
  return client;
}

function clientFor(way: Way): pg.Client {
  try {
    return new pg.Client({
      ...way,
      application_name: "Korvel",
      connectionTimeoutMillis: CONNECT_TIMEOUT_MS,
      types: { getTypeParser: () => String },
    });
  } catch {
    // The address names a certificate that cannot be read, and the words for that name its path.
    throw new LocalDbError("cannot-open");
  }
}

import { spawn } from "node:child_process";
import { once } from "node:events";
import {
  appendFileSync,
  chownSync,
  mkdirSync,
  mkdtempSync,
  realpathSync,
  rmSync,
  writeFileSync,
} from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { findPostgres } from "../scripts/find-postgres.mjs";
import { freePort } from "./free-port";

/** PostgreSQL refuses to run as root. */
const NOBODY = process.getuid?.() === 0 ? 65534 : undefined;
const ACCOUNT = { uid: NOBODY, gid: NOBODY };

const SETTINGS = { listen_addresses: "127.0.0.1", fsync: "off", lc_messages: "C", ssl: "on" };
/** Two accounts that may only come in with encryption, and only without. */
const ACCESS = `
hostssl all encrypted 127.0.0.1/32 scram-sha-256
hostnossl all plain 127.0.0.1/32 scram-sha-256
host all encrypted,plain 127.0.0.1/32 reject
host all all 127.0.0.1/32 scram-sha-256
`;

/** A PostgreSQL server of its own. It belongs to "ada", whose password is "secret". */
export async function startPostgres() {
  const folder = mkdtempSync(join(realpathSync(tmpdir()), "korvel-postgres-"));
  const data = join(folder, "data");
  const password = join(folder, "password");
  writeFileSync(password, "secret");
  mkdirSync(data);
  if (NOBODY) for (const path of [folder, data, password]) chownSync(path, NOBODY, NOBODY);

  const access = ["--username=ada", "--auth=scram-sha-256", `--pwfile=${password}`];
  await hasSaid(
    start("initdb", ["-D", data, ...access, "--no-sync", "--no-locale", "--encoding=UTF8"]),
  );
  const certificate = ["-keyout", join(data, "server.key"), "-out", join(data, "server.crt")];
  await hasSaid(
    start("openssl", ["req", "-x509", "-nodes", "-subj", "/CN=elsewhere.test", ...certificate]),
  );
  writeFileSync(join(data, "pg_hba.conf"), ACCESS);

  const port = await freePort();
  const settings = { ...SETTINGS, port, unix_socket_directories: folder };
  const lines = Object.entries(settings).map(([name, value]) => `${name} = '${value}'\n`);
  appendFileSync(join(data, "postgresql.conf"), lines.join(""));
  const server = start("postgres", ["-D", data]);
  const ended = once(server, "exit");
  await hasSaid(server, "ready to accept connections");

  function address({ user = "ada", password = "secret", database = "postgres" } = {}): string {
    return `postgres://${user}:${password}@127.0.0.1:${port}/${database}`;
  }

  async function stop(): Promise<void> {
    server.kill("SIGINT");
    await ended;
    rmSync(folder, { recursive: true });
  }

  return { port, address, stop };
}

function start(program: string, args: string[]) {
  const path = `${findPostgres()}:${process.env.PATH}`;
  return spawn(program, args, {
    ...ACCOUNT,
    cwd: tmpdir(),
    env: { PATH: path },
    stdio: ["ignore", "ignore", "pipe"],
  });
}

/** Resolves when a program has said these words, or at its end when it has none to say. */
function hasSaid(program: ReturnType<typeof start>, words?: string): Promise<void> {
  let said = "";
  return new Promise((resolve, reject) => {
    program.stderr.on("data", (chunk) => {
      said += chunk;
      if (words !== undefined && said.includes(words)) resolve();
    });
    program.once("close", (status) => {
      if (status === 0) resolve();
      else reject(new Error(`${program.spawnfile} ended with ${status}: ${said}`));
    });
  });
}

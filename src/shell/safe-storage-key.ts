// Prints the key of Korvel's safe storage. This is a program of its own because nothing else can end
// the wait for an owner who does not answer the desktop's question, which would also hold up quitting.
import { randomBytes } from "node:crypto";
import { realpathSync } from "node:fs";
import { AsyncEntry } from "@napi-rs/keyring";

const SERVICE = "Korvel";
/** Left to choose, the library takes the system's memory where no keyring is: gone after a restart. */
const IN_KEYRING = { linux: { store: "secret-service" } } as const;

// When Korvel has ended, nobody waits for the answer any more.
process.stdin.on("end", () => process.kill(process.pid, "SIGKILL")).resume();
process.stdin.unref();
process.on("uncaughtException", ({ message }) => {
  console.error(message);
  process.exitCode = 1;
});

// Each user-data folder has its own key, so that two Korvels never replace each other's.
const account = realpathSync(process.argv[2] ?? "");
const entry = new AsyncEntry(SERVICE, account, IN_KEYRING);
// A key that is there but cannot be read fails here, and is never replaced.
const stored = await entry.getSecret();
process.stdout.write(stored ? Uint8Array.from(stored) : await makeKey());

async function makeKey(): Promise<Uint8Array> {
  const key = randomBytes(32);
  await entry.setSecret(key).catch((error: Error) => {
    // The library has no code for a desktop without any keyring, as where nobody logs in by hand.
    if (!error.message.includes("no result found")) throw error;
    // Naming one makes it, and its owner chooses the password.
    return AsyncEntry.withTarget("login", SERVICE, account, IN_KEYRING).setSecret(key);
  });
  return key;
}

import { join } from "node:path";
import { expect, test } from "vitest";
import { root } from "../../scripts/prepare.mjs";
import { startSecretService } from "../../test/secret-service";
import { temporaryFolder } from "../../test/temporary-folder";
import { createSafeStorage } from "./safe-storage";

type Desktop = { env: NodeJS.ProcessEnv };

function openSafeStorage({ env }: Desktop, userData = temporaryFolder(), mostAskingMs?: number) {
  return createSafeStorage({
    environment: { ...process.env, ...env },
    userData,
    keyProgram: join(root, "dist", "core", "safe-storage-key.js"),
    mostAskingMs,
  });
}

test("Korvels that make their first keys at once can all read their texts after a restart", async () => {
  const desktop = await startSecretService();
  const folders = [temporaryFolder(), temporaryFolder(), temporaryFolder()];
  const encrypted = await Promise.all(
    folders.map(async (folder) => {
      const storage = openSafeStorage(desktop, folder);
      // Two parts of one Korvel ask at once, too.
      await Promise.all([storage.isEncryptionAvailable(), storage.isEncryptionAvailable()]);
      return { folder, bytes: storage.encrypt(`tökén of ${folder}`) };
    }),
  );

  await desktop.logInAgain({ withPassword: true });
  for (const { folder, bytes } of encrypted) {
    const storage = openSafeStorage(desktop, folder);
    expect(await storage.isEncryptionAvailable()).toBe(true);
    expect(storage.decrypt(bytes)).toBe(`tökén of ${folder}`);
  }
});

test("a locked key is never replaced, and its owner is asked again only on their own wish", async () => {
  const desktop = await startSecretService();
  const userData = temporaryFolder();
  const before = openSafeStorage(desktop, userData);
  await before.isEncryptionAvailable();
  const bytes = before.encrypt("token");

  await desktop.logInAgain({ withPassword: false });
  const storage = openSafeStorage(desktop, userData);
  expect(await storage.isEncryptionAvailable({ askAgain: true })).toBe(false);
  expect(() => storage.encrypt("token")).toThrow();

  await desktop.logInAgain({ withPassword: true });
  expect(await storage.isEncryptionAvailable()).toBe(false);
  expect(await storage.isEncryptionAvailable({ askAgain: true })).toBe(true);
  expect(storage.decrypt(bytes)).toBe("token");
});

test("an owner who does not answer the desktop's question is not waited for", async () => {
  const desktop = await startSecretService({ display: process.env.DISPLAY });
  await openSafeStorage(desktop).isEncryptionAvailable();
  await desktop.logInAgain({ withPassword: false });
  expect(await openSafeStorage(desktop, temporaryFolder(), 1000).isEncryptionAvailable()).toBe(
    false,
  );
});

test("without a secret service there is no safe storage", async () => {
  const desktop = { env: { DBUS_SESSION_BUS_ADDRESS: `unix:path=${temporaryFolder()}/bus` } };
  expect(await openSafeStorage(desktop).isEncryptionAvailable()).toBe(false);
});

test("bytes that are damaged, or encrypted with another computer's key, give no text", async () => {
  const userData = temporaryFolder();
  const storage = openSafeStorage(await startSecretService(), userData);
  await storage.isEncryptionAvailable();
  const bytes = storage.encrypt("token");
  expect(storage.encrypt("token")).not.toEqual(bytes);

  for (const place of bytes.keys()) {
    const damaged = bytes.map((byte, at) => (at === place ? byte ^ 1 : byte));
    expect(() => storage.decrypt(damaged)).toThrow();
    expect(() => storage.decrypt(bytes.subarray(0, place))).toThrow();
  }
  const elsewhere = openSafeStorage(await startSecretService(), userData);
  expect(await elsewhere.isEncryptionAvailable()).toBe(true);
  expect(() => elsewhere.decrypt(bytes)).toThrow();
});

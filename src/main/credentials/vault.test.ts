/*
 * Tests the vault, and the move of an account-wide Railway key to the projects, on real files in
 * temporary folders. The desktop's secret store is replaced by one that really encrypts, can be
 * locked, and counts how often it is asked. A second vault on the same file plays the part of a
 * restart.
 */
import { createCipheriv, createDecipheriv, randomBytes } from "node:crypto";
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { describe, expect, test, vi } from "vitest";
import { t } from "../../../shared/texts/lookup";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createProjectStore } from "../projects/project-store";
import { migrateRailwayVaultKey } from "./migrate-railway-key";
import { createVault } from "./vault";

/** The desktop's secret store, which hands out its key only when it is asked and unlocked. */
function createSafeStorage() {
  const key = randomBytes(32);
  // asked counts every question, disturbed only those that may bother the owner while the desktop
  // is locked.
  const desktop = { isUnlocked: true, asked: 0, disturbed: 0 };
  // Follows isUnlocked only when the store is asked, so a vault that encrypts without asking first
  // fails.
  let isOpen = false;

  function requireOpen() {
    if (!isOpen) throw new Error("locked");
  }

  return {
    desktop,
    async isEncryptionAvailable({ askAgain } = { askAgain: false }) {
      desktop.asked += 1;
      if (!desktop.isUnlocked && askAgain) desktop.disturbed += 1;
      isOpen = desktop.isUnlocked;
      return isOpen;
    },
    encrypt(text: string) {
      requireOpen();
      const iv = randomBytes(12);
      const cipher = createCipheriv("aes-256-gcm", key, iv);
      const body = Buffer.concat([cipher.update(text, "utf8"), cipher.final()]);
      // Puts the 12 bytes of the iv first, then the 16 of the tag, then the text; decrypt cuts at
      // 12 and 28 to match.
      return Buffer.concat([iv, cipher.getAuthTag(), body]);
    },
    decrypt(bytes: Uint8Array) {
      requireOpen();
      const decipher = createDecipheriv("aes-256-gcm", key, bytes.subarray(0, 12));
      decipher.setAuthTag(bytes.subarray(12, 28));
      return Buffer.concat([decipher.update(bytes.subarray(28)), decipher.final()]).toString();
    },
  };
}

function openVault() {
  const filePath = join(temporaryFolder(), "credentials.bin");
  const safeStorage = createSafeStorage();
  return { filePath, safeStorage, vault: createVault({ filePath, safeStorage }) };
}

describe("the vault", () => {
  test("keeps tokens across restarts, encrypted and for the owner alone", async () => {
    const { filePath, safeStorage, vault } = openVault();
    await vault.set("github", "gh-token");
    // Two changes at once must both survive. Each waits for the store, and then reads and writes
    // the file without a pause, so the second finds what the first wrote.
    await Promise.all([vault.set("railway:1", "rw-token"), vault.set("railway:2", "")]);
    const reopened = createVault({ filePath, safeStorage });
    expect(
      await Promise.all(["github", "railway:1", "railway:2"].map((key) => reopened.get(key))),
    ).toEqual(["gh-token", "rw-token", ""]);
    expect(statSync(filePath).mode & 0o777).toBe(0o600);
    // Read as latin1, every byte becomes one character, so the search covers the raw file. Both
    // tokens contain this word.
    expect(readFileSync(filePath, "latin1")).not.toContain("token");
    expect(readdirSync(dirname(filePath))).toEqual(["credentials.bin"]);

    await reopened.remove("github");
    expect(await reopened.list("1")).toEqual([
      { provider: "github", connected: false },
      { provider: "railway", connected: true },
    ]);
  });

  test("without a file says so without asking for the key", async () => {
    const { filePath, safeStorage, vault } = openVault();
    expect(await vault.get("github")).toBeNull();
    // On a plain object this name would find an inherited function; a Map knows only what was put
    // in.
    expect(await vault.get("constructor")).toBeNull();
    expect(await vault.has("github")).toBe(false);
    expect(await vault.list(null)).toEqual([{ provider: "github", connected: false }]);
    expect(safeStorage.desktop.asked).toBe(0);

    // A remove writes the file even when there was nothing to delete.
    await vault.remove("github");
    expect(existsSync(filePath)).toBe(true);
    expect(await vault.list(null)).toEqual([{ provider: "github", connected: false }]);
  });

  test("stores nothing while the desktop cannot encrypt", async () => {
    const { filePath, safeStorage, vault } = openVault();
    const refusal = "OS encryption is not available; refusing to store credentials";
    safeStorage.desktop.isUnlocked = false;
    await expect(vault.set("github", "gh-token")).rejects.toThrow(refusal);
    expect(existsSync(filePath)).toBe(false);

    writeFileSync(filePath, "");
    // The refusal comes before the file is read, so its content is neither reported as damaged nor
    // replaced.
    await expect(vault.set("github", "gh-token")).rejects.toThrow(refusal);
    await expect(vault.remove("github")).rejects.toThrow(refusal);
    expect(readFileSync(filePath, "utf8")).toBe("");
  });

  test("whose key is locked away is not damaged: nobody can tell what it holds, until it is used", async () => {
    const { filePath, safeStorage, vault } = openVault();
    await vault.set("github", "gh-token");
    safeStorage.desktop.isUnlocked = false;
    const reopened = createVault({ filePath, safeStorage });
    // Without askAgain the list says locked and does not throw, while the get below fails. Neither
    // may bother the owner.
    expect(await reopened.list(null)).toEqual([
      { provider: "github", connected: false, locked: true },
    ]);
    await expect(reopened.get("github", { askAgain: false })).rejects.toThrow();
    expect(safeStorage.desktop.disturbed).toBe(0);
    await expect(reopened.get("github")).rejects.toThrow(t("main.vault.locked"));

    // The vault keeps no tokens in memory, so the same one works again once the desktop is
    // unlocked.
    safeStorage.desktop.isUnlocked = true;
    expect(await reopened.get("github")).toBe("gh-token");
    expect(await reopened.list(null)).toEqual([{ provider: "github", connected: true }]);
  });

  test.each([
    { text: "", reason: "the file is empty, which means a previous save did not finish" },
    { text: "of another computer's key", reason: "decryption or parsing failed" },
  ])("reports a damaged file, leaves it alone and is cleared by a reset", async (damage) => {
    const { filePath, vault } = openVault();
    writeFileSync(filePath, damage.text);
    const message = `Vault at ${filePath} could not be read: ${damage.reason}`;
    // Changes are among them, as a vault that wrote over a file it could not read would lose what
    // is in it.
    const attempts = [
      vault.get("github"),
      vault.has("github"),
      vault.list(null),
      vault.set("github", "gh-token"),
      vault.remove("github"),
    ];
    const failures = attempts.map((attempt) => attempt.catch((error: Error) => error.message));
    expect(await Promise.all(failures)).toEqual(attempts.map(() => message));
    expect(readFileSync(filePath, "utf8")).toBe(damage.text);

    await vault.reset();
    await vault.reset();
    expect(await vault.get("github")).toBeNull();
  });

  test("never repeats its content in an error", async () => {
    const { filePath, safeStorage, vault } = openVault();
    await safeStorage.isEncryptionAvailable();
    // Decrypts well but is no JSON. A parser's error could quote the token, so the vault must
    // leave out the cause.
    writeFileSync(filePath, safeStorage.encrypt("gh-token"));
    const error = await vault.get("github").catch((failure: Error) => failure);
    expect(error).toBeInstanceOf(Error);
    // expect.anything matches all but null and undefined, so a cause that is present but undefined
    // passes.
    expect(error).not.toHaveProperty("cause", expect.anything());
  });
});

describe("the move of the account's Railway key", () => {
  const railwayProject = { projectId: "r", workspaceId: "w" };

  async function openBoth() {
    const { vault } = openVault();
    const projectStore = createProjectStore({ filePath: join(temporaryFolder(), "projects.json") });
    const ids: string[] = [];
    for (const name of ["a", "b", "c"]) {
      const { id } = await projectStore.create({ name, localPath: `/apps/${name}` });
      // Only b does not use Railway, so it must not get a key.
      if (name !== "b") await projectStore.update(id, { railwayProject });
      ids.push(id);
    }
    const keys = () =>
      Promise.all([...ids.map((id) => `railway:${id}`), "railway"].map((key) => vault.get(key)));
    return { vault, projectStore, ids, keys };
  }

  test("reaches the projects at Railway that have no key of their own", async () => {
    const { vault, projectStore, ids, keys } = await openBoth();
    await vault.set("railway", "old");
    await vault.set(`railway:${ids[0]}`, "newer");
    await migrateRailwayVaultKey(vault, projectStore);
    expect(await keys()).toEqual(["newer", null, "old", null]);
    // A null from get could also mean a value that is no text, so has proves that the entry is
    // gone.
    expect(await vault.has("railway")).toBe(false);
  });

  test("that fails half-way keeps the old key for the next start", async () => {
    const { vault, projectStore, ids, keys } = await openBoth();
    await vault.set("railway", "old");
    // The first write fails, which ends the move before it removes the old key. Swapping set on a
    // copy is enough, as the vault's functions do not use this.
    const set = vi.fn(vault.set).mockRejectedValueOnce(new Error("disk full"));
    await expect(migrateRailwayVaultKey({ ...vault, set }, projectStore)).rejects.toThrow();
    expect(await vault.get("railway")).toBe("old");

    // Project a gets a newer key between the two runs; the second must keep it and still serve c.
    await vault.set(`railway:${ids[0]}`, "newer");
    await migrateRailwayVaultKey(vault, projectStore);
    expect(await keys()).toEqual(["newer", null, "old", null]);
  });
});

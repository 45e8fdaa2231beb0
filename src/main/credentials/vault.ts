import { existsSync, readFileSync } from "node:fs";
import { z } from "zod";
import type { KeyStatus } from "../../../shared/contract/accounts";
import { t } from "../../../shared/texts/lookup";
import type { ShellSafeStorage } from "../../shell/shell";
import { isNotThere } from "../fs/is-not-there";
import { putAsideSync } from "../fs/put-aside";
import { writeFileAtomicSync } from "../fs/write-file-atomic";
import { hintError } from "../hint-error";
import { messageOf } from "../message-of";
import { whyNoEncryption } from "./why-no-encryption";

/** By key; what another version of Korvel put there may be no text. */
type Tokens = Map<string, unknown>;
const tokensSchema = z.record(z.string(), z.unknown());

type Needs = { filePath: string; safeStorage: ShellSafeStorage };
export type Vault = ReturnType<typeof createVault>;

export function railwayVaultKeyFor(projectId: string): string {
  return `railway:${projectId}`;
}

/** The owner's access tokens, in one file that only the desktop's secret store can open. */
export function createVault({ filePath, safeStorage }: Needs) {
  async function get(key: string, { askAgain } = { askAgain: true }): Promise<string | null> {
    const token = (await read(askAgain)).get(key);
    return typeof token === "string" ? token : null;
  }

  async function has(key: string): Promise<boolean> {
    return (await read(true)).has(key);
  }

  async function list(projectId: string | null, askAgain = false): Promise<KeyStatus[]> {
    if (!(await canBeOpened({ askAgain }))) {
      return [{ provider: "github", connected: false, locked: true }];
    }
    const tokens = readTokens();
    const github: KeyStatus = { provider: "github", connected: tokens.has("github") };
    if (projectId === null) return [github];
    return [github, { provider: "railway", connected: tokens.has(railwayVaultKeyFor(projectId)) }];
  }

  async function set(key: string, token: string): Promise<void> {
    await change((tokens) => tokens.set(key, token));
  }

  async function remove(key: string): Promise<void> {
    await change((tokens) => tokens.delete(key));
  }

  /** The way out of a vault that cannot be read. */
  async function reset(): Promise<void> {
    putAsideSync(filePath);
  }

  async function read(askAgain: boolean): Promise<Tokens> {
    if (!(await canBeOpened({ askAgain }))) throw hintError(t("main.vault.locked"));
    return readTokens();
  }

  /** Without a file there is no reason to make the owner unlock anything. */
  async function canBeOpened(options: { askAgain: boolean }): Promise<boolean> {
    return readBytes() === null || safeStorage.isEncryptionAvailable(options);
  }

  /** Reads, changes and writes with no await between, so that no change is lost. */
  async function change(apply: (tokens: Tokens) => void): Promise<void> {
    if (!(await safeStorage.isEncryptionAvailable({ askAgain: true }))) {
      const surroundings = { platform: process.platform, env: process.env, exists: existsSync };
      throw hintError(whyNoEncryption(surroundings, process.arch));
    }

    const tokens = readTokens();
    apply(tokens);
    const text = JSON.stringify(Object.fromEntries(tokens));
    writeFileAtomicSync(filePath, safeStorage.encrypt(text), 0o600);
  }

  function readTokens(): Tokens {
    const bytes = readBytes();
    if (bytes === null) return new Map();
    if (bytes.length === 0) {
      throw unreadable("the file is empty, which means a previous save did not finish");
    }
    try {
      return new Map(Object.entries(tokensSchema.parse(JSON.parse(safeStorage.decrypt(bytes)))));
    } catch {
      // The cause stays out: a parser quotes the text it fails on, and here that holds the tokens.
      throw unreadable("decryption or parsing failed");
    }
  }

  function readBytes(): Buffer | null {
    try {
      return readFileSync(filePath);
    } catch (cause) {
      if (isNotThere(cause)) return null;
      throw unreadable(messageOf(cause), cause);
    }
  }

  function unreadable(reason: string, cause?: unknown): Error {
    const error = new Error(`Vault at ${filePath} could not be read: ${reason}`, { cause });
    return Object.assign(error, { hint: t("main.vault.unreadable") });
  }

  return { get, has, list, set, remove, reset };
}

import { execFile } from "node:child_process";
import { createCipheriv, createDecipheriv, randomBytes } from "node:crypto";
import { promisify } from "node:util";
import type { ShellSafeStorage } from "./shell";

/** Time enough to type the password that opens the desktop's secret store, or to choose one. */
const MOST_ASKING_MS = 60_000;

const CIPHER = "aes-256-gcm";
const KEY_BYTES = 32;
const NONCE_BYTES = 12;
const SEAL_BYTES = 16;
/** Encrypted bytes are this mark of their layout, the nonce, the cipher's seal, and the text. */
const MARK = 1;
const SEAL_AT = 1 + NONCE_BYTES;
const TEXT_AT = SEAL_AT + SEAL_BYTES;

type Needs = {
  environment: NodeJS.ProcessEnv;
  userData: string;
  /** The built program that fetches the key. */
  keyProgram: string;
  mostAskingMs?: number;
};

/** Encrypts with a key that lives in the desktop's secret store and nowhere else. */
export function createSafeStorage(needs: Needs): ShellSafeStorage {
  const { environment, userData, keyProgram, mostAskingMs = MOST_ASKING_MS } = needs;
  let key: Buffer | null = null;
  let answer: Promise<boolean> | null = null;
  let wasRefused = false;

  function isEncryptionAvailable({ askAgain = false } = {}): Promise<boolean> {
    if (wasRefused && askAgain) answer = null;
    answer ??= fetchKey();
    return answer;
  }

  async function fetchKey(): Promise<boolean> {
    wasRefused = false;
    key = await askForKey();
    wasRefused = key === null;
    return !wasRefused;
  }

  async function askForKey(): Promise<Buffer | null> {
    try {
      const { stdout } = await promisify(execFile)(process.execPath, [keyProgram, userData], {
        env: environment,
        encoding: "buffer",
        timeout: mostAskingMs,
        windowsHide: true,
      });
      if (stdout.length === KEY_BYTES) return stdout;
      throw new Error("What it keeps for Korvel is no key.");
    } catch (error) {
      const reason = error instanceof Error ? error.message : error;
      console.error("[korvel] the desktop's secret store gave no key:", reason);
      return null;
    }
  }

  function requireKey(): Buffer {
    if (!key) throw new Error("The desktop's secret store has not given its key.");
    return key;
  }

  function encrypt(text: string): Uint8Array {
    const nonce = randomBytes(NONCE_BYTES);
    const cipher = createCipheriv(CIPHER, requireKey(), nonce, { authTagLength: SEAL_BYTES });
    const hidden = Buffer.concat([cipher.update(text, "utf8"), cipher.final()]);
    return Buffer.concat([Buffer.of(MARK), nonce, cipher.getAuthTag(), hidden]);
  }

  function decrypt(bytes: Uint8Array): string {
    if (bytes[0] !== MARK) throw new Error("These bytes were not encrypted by this Korvel.");
    const nonce = bytes.subarray(1, SEAL_AT);
    const decipher = createDecipheriv(CIPHER, requireKey(), nonce, { authTagLength: SEAL_BYTES });
    decipher.setAuthTag(bytes.subarray(SEAL_AT, TEXT_AT));
    const text = Buffer.concat([decipher.update(bytes.subarray(TEXT_AT)), decipher.final()]);
    return text.toString("utf8");
  }

  return { isEncryptionAvailable, encrypt, decrypt };
}

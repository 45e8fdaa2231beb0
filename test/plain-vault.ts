import { join } from "node:path";
import { createVault } from "../src/main/credentials/vault";
import { temporaryFolder } from "./temporary-folder";

/** A vault that needs no desktop to open it. */
export function plainVault() {
  return createVault({
    filePath: join(temporaryFolder(), "credentials.bin"),
    safeStorage: {
      isEncryptionAvailable: async () => true,
      encrypt: (text) => Buffer.from(text),
      decrypt: (bytes) => Buffer.from(bytes).toString(),
    },
  });
}

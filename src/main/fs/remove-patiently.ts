import { rm } from "node:fs/promises";

/** A busy virus scanner, or a program that is just ending, can still hold something in the folder. */
export async function removePatiently(path: string): Promise<void> {
  await rm(path, { recursive: true, force: true, maxRetries: 10 });
}

import { createHash } from "node:crypto";
import { join } from "node:path";
import { readRegularTextFile } from "../fs/read-regular-text-file";
import { parsePackageJson } from "../node/package-json";
import { isKorvelsOwn, RAILWAY_FILE, RAILWAY_PACKAGE_NAME } from "./declaration";

const BRINGS_PACKAGE = new RegExp(`(?:^|/)node_modules/${RAILWAY_PACKAGE_NAME}/`);

type Version = {
  folder: string;
  /** By their paths in it. */
  files: string[];
};

/**
 * Whether Railway's tool may run what a version says about its places. It runs with the owner's key,
 * and a teammate may have written the version.
 */
export async function isKnownSetup({ folder, files }: Version, taken?: string | null) {
  const text = await readRegularTextFile(join(folder, RAILWAY_FILE));
  if (text !== null && !isKorvelsOwn(text) && digestOf(text) !== taken) return false;
  if (files.some((file) => BRINGS_PACKAGE.test(file))) return false;
  // What the file imports by this name would be the app itself.
  const packages = ["package.json", ".railway/package.json"].map((file) => nameIn(folder, file));
  return !(await Promise.all(packages)).includes(RAILWAY_PACKAGE_NAME);
}

/** What a project remembers of the setup that the owner has just agreed to. */
export async function setupTaken(folder: string): Promise<string | null> {
  const text = await readRegularTextFile(join(folder, RAILWAY_FILE));
  return text === null || isKorvelsOwn(text) ? null : digestOf(text);
}

function digestOf(text: string): string {
  return createHash("sha256").update(text.replaceAll("\r\n", "\n")).digest("hex");
}

async function nameIn(folder: string, file: string): Promise<unknown> {
  const text = await readRegularTextFile(join(folder, file)).catch(() => null);
  return text === null ? null : parsePackageJson(text)?.name;
}

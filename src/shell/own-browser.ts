import { execFile } from "node:child_process";
import { mkdir, readdir, readFile, rm, writeFile } from "node:fs/promises";
import { join } from "node:path";
import { promisify } from "node:util";

/** The application that a program of macOS belongs to, and the rest of its path. */
const PROGRAM_OF_APPLICATION = /^(.+\.app)(\/Contents\/MacOS\/.+)$/;

/** What macOS knows the copy by. It takes no links and files that others open. */
const OWN_DETAILS = [
  ["CFBundleIdentifier", "-string", "korvel.window"],
  ["CFBundleName", "-string", "Korvel"],
  ["CFBundleDisplayName", "-string", "Korvel"],
  ["CFBundleIconFile", "-string", "korvel.icns"],
  ["CFBundleURLTypes", "-json", "[]"],
  ["CFBundleDocumentTypes", "-json", "[]"],
] as const;

type Run = (program: string, args: string[]) => Promise<unknown>;
type Needs = {
  platform: NodeJS.Platform;
  /** The installed browser. */
  find: () => string | null;
  /** Where the copy lies. Nothing else does. */
  folder: string;
  /** Runs the system's own programs. */
  run?: Run;
};

/**
 * The browser that draws Korvel's windows. macOS takes all that runs out of one application for that
 * application: the owner's links would open in Korvel, under the icon of their browser. So there
 * Korvel has a copy, which takes no room on the disk: it shares the files until one of them changes.
 */
export function createOwnBrowser({ platform, find, folder, run = promisify(execFile) }: Needs) {
  let copy: string | null = null;

  /** Makes the copy anew after each update of the installed browser, which serves where that fails. */
  async function prepare(): Promise<void> {
    const [, application, program] = find()?.match(PROGRAM_OF_APPLICATION) ?? [];
    if (platform !== "darwin" || !application || !program) return;
    copy = null;
    try {
      copy = (await copyOf(application, folder, run)) + program;
    } catch (error) {
      console.error("[korvel] the browser could not be copied:", error);
    }
  }

  return { prepare, program: () => copy ?? find() ?? "" };
}

async function copyOf(application: string, folder: string, run: Run): Promise<string> {
  const copy = join(folder, "Korvel.app");
  const mark = join(folder, "copied-from.plist");
  // It names the version.
  const details = await readFile(join(application, "Contents", "Info.plist"), "utf8");
  if ((await readFile(mark, "utf8").catch(() => "")) === details) return copy;

  await rm(folder, { recursive: true, force: true });
  await mkdir(folder, { recursive: true });
  await run("/bin/cp", ["-Rc", application, copy]);
  await rename(copy, run);
  // A changed application runs only under a signature of its own. "-" signs for this computer alone.
  await run("/usr/bin/codesign", ["--force", "--sign", "-", copy]);
  // The owner has allowed the browser that came from the internet; the copy did not.
  await run("/usr/bin/xattr", ["-dr", "com.apple.quarantine", copy]);
  await writeFile(mark, details);
  return copy;
}

async function rename(copy: string, run: Run): Promise<void> {
  const contents = join(copy, "Contents");
  const resources = join(contents, "Resources");
  for (const [key, kind, value] of OWN_DETAILS) {
    await run("/usr/bin/plutil", ["-replace", key, kind, value, join(contents, "Info.plist")]);
  }
  // Each language has a name for the browser, which would come before the new one.
  const languages = (await readdir(resources)).filter((name) => name.endsWith(".lproj"));
  for (const language of languages) {
    await rm(join(resources, language, "InfoPlist.strings"), { force: true });
  }
  const { default: icon } = await import("./korvel.icns?url&inline");
  await writeFile(join(resources, "korvel.icns"), await dataIn(icon));
}

async function dataIn(address: string): Promise<Uint8Array> {
  return new Uint8Array(await (await fetch(address)).arrayBuffer());
}

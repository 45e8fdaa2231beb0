import { constants, readFileSync } from "node:fs";
import { copyFile, mkdir, rm } from "node:fs/promises";
import { join, parse } from "node:path";

/** Room for a number, within what every file system takes. */
const MAX_NAME_LENGTH = 60;
const MAX_SAME_NAMES = 1000;

type Owner = { home: string; environment: NodeJS.ProcessEnv; platform: NodeJS.Platform };

/** Moves a file that a page has made into the owner's downloads, where it takes nobody's place. */
export async function keepFile(file: string, suggestedName: string, owner: Owner): Promise<void> {
  const folder = downloadsFolder(owner);
  const { name, ext } = parse(safeName(suggestedName));
  await mkdir(folder, { recursive: true });
  for (let number = 0; number < MAX_SAME_NAMES; number++) {
    const place = join(folder, `${name}${number === 0 ? "" : ` (${number})`}${ext}`);
    try {
      await copyFile(file, place, constants.COPYFILE_EXCL);
      return await rm(file);
    } catch (error) {
      if (!(error instanceof Error && "code" in error && error.code === "EEXIST")) throw error;
    }
  }
  throw new Error(`There are too many files called ${name}.`);
}

/** No hidden file, no folder, and nothing that another system would take for a device. */
export function safeName(suggested: string): string {
  const [plain = ""] = suggested.split(/[/\\]/).slice(-1);
  const { name, ext } = parse(
    plain.replace(/[\p{C}<>:"|?*]/gu, "").replace(/^[\s.]+|[\s.]+$/g, ""),
  );
  const isDevice = /^(con|prn|aux|nul|com\d|lpt\d)(\.|$)/i.test(name);
  const short = [...name].slice(0, MAX_NAME_LENGTH).join("");
  return `${isDevice ? "_" : ""}${short || "file"}${[...ext].slice(0, 20).join("")}`;
}

/** On Linux it bears a name in the owner's language. */
function downloadsFolder({ home, environment, platform }: Owner): string {
  const usual = join(home, "Downloads");
  if (platform !== "linux") return usual;
  const config = environment.XDG_CONFIG_HOME || join(home, ".config");
  try {
    const folders = readFileSync(join(config, "user-dirs.dirs"), "utf8");
    const [, chosen] = /^\s*XDG_DOWNLOAD_DIR="(.+)"/m.exec(folders) ?? [];
    const path = chosen?.replace(/^\$HOME(?=\/|$)/, () => home);
    return path?.startsWith("/") ? path : usual;
  } catch {
    return usual;
  }
}

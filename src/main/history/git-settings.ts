/** One that holds for a folder, as git lists it: what set it, then its key, and its value in a new line. */
export type GitSetting = { scope: string; setting: string };

export const LIST_SETTINGS = ["config", "--list", "--null", "--show-scope"];
/** For a git before 2.26, which only tells where each stands. */
export const LIST_ORIGINS = ["config", "--list", "--null", "--show-origin"];

const FROM_COMMAND = /^command(?: line:)?$/;

/** Reads that list, without what Korvel gives to the command itself. */
export function parseSettings(listing: string): GitSetting[] {
  const fields = listing.split("\0");
  const settings: GitSetting[] = [];
  for (let at = 0; at + 1 < fields.length; at += 2) {
    const [scope = "", setting = ""] = fields.slice(at, at + 2);
    if (!FROM_COMMAND.test(scope)) settings.push({ scope, setting });
  }
  return settings;
}

/** All that were set for a key. Where git takes one, it takes the last. */
export function valuesOf(settings: readonly GitSetting[], key: string): string[] {
  return settings
    .filter(({ setting }) => setting.startsWith(`${key}\n`))
    .map(({ setting }) => setting.slice(key.length + 1).trim());
}

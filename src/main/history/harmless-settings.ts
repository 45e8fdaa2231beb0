import { unsafeFolder, unsafeSetting } from "./git-failures";

const FILTER_KEY = /^filter\.(.+)\.(clean|smudge|process|required)$/i;
const PLAIN_NAME = /^[\w.-]+$/;

/** Settings that name programs, each with the one that keeps git from starting them. */
const AGAINST_PROGRAMS: [RegExp, string][] = [
  [/^(?:diff\..+\.(?:command|textconv)|merge\..+\.driver)$/, "$&="],
  [/^(?:gpg\.(?:.+\.)?program|gpg\.ssh\.defaultkeycommand|core\.askpass)$/, "$&="],
  [/^credential\.(?:.+\.)?helper$/, "credential.helper="],
  [/^hook\.(.+)\.command$/, "hook.$1.event="],
  // Several can be set, and a later value takes none of them back.
  [/^gc\.recentobjectshook$/, "maintenance.auto=false"],
];

/**
 * Looks through the keys of a repository's settings, as git lists them, for programs that git would
 * start. The answer, given to each command, keeps it from that; a folder with settings against which
 * nothing helps is refused.
 */
export function harmlessSettings(keys: readonly string[]): string[] {
  if (fetchesThroughProgram(keys)) throw unsafeFolder();
  const later = keys.find(canComeTrueLater);
  if (later !== undefined) throw unsafeSetting(later);
  return [...new Set([...plainFilters(keys), ...keys.flatMap(againstProgram)])];
}

/** Every filter passes the content through unchanged. */
function plainFilters(keys: readonly string[]): string[] {
  return keys
    .filter((key) => /^filter\./i.test(key))
    .flatMap((key) => {
      const [, name = "", part = ""] = FILTER_KEY.exec(key) ?? [];
      if (!PLAIN_NAME.test(name) || /^process$/i.test(part)) throw unsafeSetting(key);
      if (/^required$/i.test(part)) return [];
      return [`filter.${name}.clean=cat`, `filter.${name}.smudge=cat`];
    });
}

function againstProgram(key: string): string[] {
  const [pattern, against] = AGAINST_PROGRAMS.find(([pattern]) => pattern.test(key)) ?? [];
  if (!pattern || against === undefined) return [];

  const setting = key.replace(pattern, against);
  // Git takes the first equals sign for the end of the key.
  if (setting.indexOf("=") !== setting.lastIndexOf("=")) throw unsafeSetting(key);
  return [setting];
}

/** Even reading such a repository can fetch what it lacks, and the first program set is started. */
function fetchesThroughProgram(keys: readonly string[]): boolean {
  return (
    keys.some((key) => /^(?:remote\..+\.promisor|extensions\.partialclone)$/.test(key)) &&
    keys.some((key) => /^(?:remote\..+\.uploadpack|core\.gitproxy)$/.test(key))
  );
}

/** Another branch or address would bring in settings that are not in the list yet. */
function canComeTrueLater(key: string): boolean {
  return /^includeif\.(?!gitdir)/.test(key);
}

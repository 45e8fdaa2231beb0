import { execFileSync } from "node:child_process";

const MOST_ASKING_MS = 2000;

/** The owner's language tags, most preferred first, read anew at every call. */
export function preferredLanguages(
  environment: NodeJS.ProcessEnv,
  platform: NodeJS.Platform,
): string[] {
  if (platform === "darwin") return tagsIn(ask("defaults", ["read", "-g", "AppleLanguages"]));
  if (platform === "win32") {
    const key = "HKCU\\Control Panel\\International\\User Profile";
    const answer = ask("reg", ["query", key, "/v", "Languages"]);
    return tagsIn(answer.slice(answer.indexOf("REG_MULTI_SZ") + "REG_MULTI_SZ".length));
  }
  return localeLanguages(environment);
}

/** What the variables of a Linux session say; "C" and "POSIX" are no language. */
export function localeLanguages(environment: NodeJS.ProcessEnv): string[] {
  const { LANGUAGE, LC_ALL, LC_MESSAGES, LANG } = environment;
  const locales = LANGUAGE || LC_ALL || LC_MESSAGES || LANG || "";
  return locales
    .split(":")
    .map((locale) => locale.replace(/[.@].*$/, "").replaceAll("_", "-"))
    .filter((tag) => !["", "C", "POSIX"].includes(tag));
}

export function tagsIn(text: string): string[] {
  return text.match(/\b[A-Za-z]{2,3}(?:-[A-Za-z0-9]{2,8})*\b/g) ?? [];
}

function ask(program: string, args: string[]): string {
  try {
    return execFileSync(program, args, { encoding: "utf8", timeout: MOST_ASKING_MS });
  } catch {
    return Intl.DateTimeFormat().resolvedOptions().locale;
  }
}

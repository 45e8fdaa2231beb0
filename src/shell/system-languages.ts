import { execFileSync } from "node:child_process";

const MOST_ASKING_MS = 2000;
const WINDOWS_PROFILE = "HKCU\\Control Panel\\International\\User Profile";

/** The owner's language tags, most preferred first, read anew at every call. */
export function systemLanguages(
  environment: NodeJS.ProcessEnv,
  platform: NodeJS.Platform,
): string[] {
  function ask(program: string, ...args: string[]): string {
    return execFileSync(program, args, {
      env: environment,
      encoding: "utf8",
      stdio: "pipe",
      timeout: MOST_ASKING_MS,
    });
  }

  try {
    if (platform === "darwin") return tagsIn(ask("defaults", "read", "-g", "AppleLanguages"));
    if (platform === "win32") {
      const answer = ask("reg", "query", WINDOWS_PROFILE, "/v", "Languages");
      const [, languages = ""] = answer.split("REG_MULTI_SZ");
      // This is how it prints what stands between two of them.
      return tagsIn(languages.replaceAll("\\0", " "));
    }
  } catch {
    return [Intl.DateTimeFormat().resolvedOptions().locale];
  }
  return localeLanguages(environment);
}

/** What the variables of a Linux session say; "C" and "POSIX" are no language. */
function localeLanguages(environment: NodeJS.ProcessEnv): string[] {
  const { LANGUAGE, LC_ALL, LC_MESSAGES, LANG } = environment;
  const locales = LANGUAGE || LC_ALL || LC_MESSAGES || LANG || "";
  return locales
    .split(":")
    .map((locale) => locale.replace(/[.@].*$/, "").replaceAll("_", "-"))
    .filter((tag) => !["", "C", "POSIX"].includes(tag));
}

function tagsIn(text: string): string[] {
  return text.match(/\b[A-Za-z]{2,3}(?:-[A-Za-z0-9]{2,8})*\b/g) ?? [];
}

import { shorten } from "../../../shared/shorten";
import { getPlatform, joinTexts, t } from "../../../shared/texts/lookup";

const LONGEST_QUOTE = 200;

export type FailedRun = {
  /** The script that Korvel ran. */
  script: string;
  /** It ran the start line of a Python app instead. */
  python: boolean;
  exitCode: number | null;
  /** It had answered before it ended. */
  hasServed: boolean;
  /** The version of Node.js that Korvel chose for it. */
  node: string | null;
};

/** Asks the assistant to mend an app that ended by itself, with all that is known of it. */
export function fixRequest(run: FailedRun, lastThing: string): string {
  const { script, python, node, hasServed } = run;
  const start = hasServed ? "home.request.fix.hasRun" : "home.request.fix.start";
  const line = quotable(lastThing);
  const ran = python
    ? t("home.request.fix.ranPython")
    : t("home.request.fix.ranScript", { script });
  return joinTexts([
    t(start, { ran, how: howItWent(run) }),
    line && t("home.request.fix.said", { line }),
    node && t("home.request.fix.node", { version: node }),
    python ? t("home.request.fix.pleaseLine") : t("home.request.fix.pleaseScript"),
    t("home.request.fix.leaveSettings", {
      file: getPlatform() === "win32" ? "$PROFILE" : "~/.zshrc",
    }),
  ]);
}

/** A shell tells of a program that a signal ended by a code above this. */
export function hasCrashed(exitCode: number | null): exitCode is number {
  return exitCode !== null && exitCode > 128;
}

function howItWent({ exitCode, hasServed }: FailedRun): string {
  if (exitCode === null) return t("home.request.fix.howError");
  if (exitCode === 0) {
    return hasServed ? t("home.request.fix.howZeroAfterRun") : t("home.request.fix.howZero");
  }
  return hasCrashed(exitCode)
    ? t("home.request.fix.howCrashed", { code: exitCode })
    : t("home.request.fix.howErrorCode", { code: exitCode });
}

function quotable(line: string): string {
  const text = line
    .replace(/[\r\n]+/g, " ")
    .replaceAll('"', "'")
    .trim();
  return shorten(text, LONGEST_QUOTE);
}

/*
 * Decides whether a version meets an engines range. The range is cut at "||" into alternatives, of
 * which one must hold, and each of those at spaces into comparators, which must all hold. A
 * comparator that cannot be read is not met.
 */
import { compareVersions, type NodeVersion, parseNodeVersion } from "./node-version";

const COMPARATOR = /^(>=|<=|[><^~=])?v?(\d+|[xX*])(?:\.(\d+|[xX*]))?(?:\.(\d+|[xX*]))?$/;

/** Whether a version lies in a range as package.json writes it. */
export function satisfiesRange(text: string, range: string): boolean {
  const version = parseNodeVersion(text);
  if (!version) return false;
  return range.split("||").some((alternative) => {
    // ">= 18" is written as often as ">=18".
    const comparators = alternative
      .replace(/([><=^~])\s+/g, "$1")
      .split(/\s+/)
      .filter(Boolean);
    // On an empty list every() is true, so without the length check "latest || " would accept any
    // version.
    return comparators.length > 0 && comparators.every((comparator) => meets(version, comparator));
  });
}

function meets(version: NodeVersion, comparator: string): boolean {
  const [, operator = "=", major, minor, patch] = COMPARATOR.exec(comparator) ?? [];
  if (major === undefined) return false;
  if (!isNumber(major)) return operator === "=" || operator === ">=";

  // Parts left out become 0, so "~20.3" starts at 20.3.0.
  const floor = {
    major: Number(major),
    minor: isNumber(minor) ? Number(minor) : 0,
    patch: isNumber(patch) ? Number(patch) : 0,
  };
  const distance = compareVersions(version, floor);
  const isOfMajor = version.major === floor.major;
  // Without a minor the major is enough: "~20" takes 20.4.0.
  const isOfMinor = isOfMajor && (!isNumber(minor) || version.minor === floor.minor);
  switch (operator) {
    case ">=":
      return distance >= 0;
    case ">":
      return distance > 0;
    case "<":
      return distance < 0;
    case "<=":
      return distance <= 0;
    case "^":
      return distance >= 0 && isOfMajor;
    case "~":
      return distance >= 0 && isOfMinor;
    default:
      return isOfMinor && (!isNumber(patch) || version.patch === floor.patch);
  }
}

/** A part left out or written as a wildcard names no number. */
function isNumber(part: string | undefined): part is string {
  return part !== undefined && /^\d/.test(part);
}

/** The oldest Node.js that runs what Korvel builds. */
export const MINIMUM_NODE_VERSION = "22.0.0";

export type NodeVersion = { major: number; minor: number; patch: number };

/** Reads "22.3.0" and "v22.3.0"; what follows the three numbers does not count. */
export function parseNodeVersion(text: string): NodeVersion | null {
  const [, major, minor, patch] = /^v?(\d+)\.(\d+)\.(\d+)/.exec(text.trim()) ?? [];
  if (major === undefined) return null;
  return { major: Number(major), minor: Number(minor), patch: Number(patch) };
}

export function versionText({ major, minor, patch }: NodeVersion): string {
  return `${major}.${minor}.${patch}`;
}

/** Negative when `a` is the older one, as a sort expects it. */
export function compareVersions(a: NodeVersion, b: NodeVersion): number {
  return a.major - b.major || a.minor - b.minor || a.patch - b.patch;
}

export function meetsMinimum(version: NodeVersion): boolean {
  const minimum = parseNodeVersion(MINIMUM_NODE_VERSION);
  return minimum === null || compareVersions(version, minimum) >= 0;
}

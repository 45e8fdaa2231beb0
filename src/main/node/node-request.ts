import { parsePackageJson } from "./package-json";

/** The Node.js that a project asks for: one version, or the newest of a release line. */
export type NodeRequest = (
  | { kind: "exact"; version: string }
  | { kind: "line"; major: number; minor: number | null }
) & { source: "nvmrc" | "engines" | "default" };

/** The first line of an .nvmrc that says something. */
export function readNvmrcLine(contents: string): string | null {
  const lines = contents.split(/\r?\n/).map((line) => line.replace(/#.*/, "").trim());
  return lines.find((line) => line !== "") ?? null;
}

/** Null for an alias, a range or any other word. */
export function parseNvmrcRequest(line: string): NodeRequest | null {
  const wanted = line.trim().replace(/^v/i, "");
  if (/^\d+\.\d+\.\d+$/.test(wanted)) return { kind: "exact", version: wanted, source: "nvmrc" };

  const [, major, minor] = /^(\d+)(?:\.(\d+)(?:\.[x*])?|(?:\.[x*]){0,2})$/i.exec(wanted) ?? [];
  if (major === undefined) return null;
  return {
    kind: "line",
    major: Number(major),
    minor: minor === undefined ? null : Number(minor),
    source: "nvmrc",
  };
}

/** The range in "engines" of a package.json. */
export function readEnginesNode(packageJson: string): string | null {
  const range = parsePackageJson(packageJson)?.engines.node;
  return typeof range === "string" && range.trim() !== "" ? range : null;
}

/*
 * Picks, among the copies of Node.js found on the computer, the one that a project's .nvmrc or
 * package.json asks for. The files are read while the copies are looked up, and chooseNode then
 * decides from that data alone. Null means that there is no readable wish or that nothing
 * installed meets it.
 */
import { join } from "node:path";
import { readRegularTextFile } from "../fs/read-regular-text-file";
import { type InstalledNode, installedNodes } from "./installed-nodes";
import { satisfiesRange } from "./node-range";
import {
  type NodeRequest,
  parseNvmrcRequest,
  readEnginesNode,
  readNvmrcLine,
} from "./node-request";
import { compareVersions, parseNodeVersion } from "./node-version";

/** The installed Node.js that a project asks for; null leaves the choice to the owner's shell. */
export async function nodeForProject(
  folder: string,
  managedBinDir: string | null,
): Promise<InstalledNode | null> {
  const [wish, installed] = await Promise.all([
    readNodeWish(folder),
    installedNodes(managedBinDir),
  ]);
  return chooseNode({ ...wish, installed });
}

/** The files in which a project says which Node.js it wants. */
export async function readNodeWish(folder: string): Promise<NodeWish> {
  const [nvmrc, packageJson] = await Promise.all([
    readProjectFile(join(folder, ".nvmrc")),
    readProjectFile(join(folder, "package.json")),
  ]);
  return { nvmrc, packageJson };
}

type NodeWish = { nvmrc: string | null; packageJson: string | null };
type Choice = NodeWish & { installed: readonly InstalledNode[] };

export function chooseNode({ nvmrc, packageJson, installed }: Choice): InstalledNode | null {
  const line = readNvmrcLine(nvmrc ?? "");
  const request = line === null ? null : parseNvmrcRequest(line);
  const range = readEnginesNode(packageJson ?? "");
  if (request) return newest(installed.filter(({ version }) => isAskedFor(version, request)));
  if (range === null) return null;
  return newest(installed.filter(({ version }) => satisfiesRange(version, range)));
}

function isAskedFor(text: string, request: NodeRequest): boolean {
  if (request.kind === "exact") return text === request.version;
  const version = parseNodeVersion(text);
  // An unreadable version has no major to equal the number asked for, so its minor is never read.
  return (
    version?.major === request.major && (request.minor === null || version.minor === request.minor)
  );
}

/** Of copies of one version the first, so that a version manager's own comes before others. */
function newest(nodes: readonly InstalledNode[]): InstalledNode | null {
  // The sort is stable, which keeps equal versions in the order they came in.
  const [first] = nodes
    .flatMap((node) => {
      const version = parseNodeVersion(node.version);
      return version ? [{ node, version }] : [];
    })
    .sort((a, b) => compareVersions(b.version, a.version));
  return first?.node ?? null;
}

function readProjectFile(path: string): Promise<string | null> {
  // A file that is missing or cannot be read counts as no wish, so the other file can still
  // decide.
  return readRegularTextFile(path).catch(() => null);
}

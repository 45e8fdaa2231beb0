import {
  type NodeRequest,
  parseNvmrcRequest,
  readEnginesNode,
  readNvmrcLine,
} from "./node-request";
import {
  compareVersions,
  MINIMUM_NODE_VERSION,
  type NodeVersion,
  parseNodeVersion,
  versionText,
} from "./node-version";

/** What Korvel installs for a project that asks for nothing usable. */
const PINNED_NODE_VERSION = "24.20.0";

const RANGE_PIECE = /(>=|<=|[><^~=])? ?v?(\d+)(?:\.(\d+|[x*]))?(?:\.(\d+|[x*]))?/gi;

type Input = {
  nvmrc?: string | null;
  packageJson?: string | null;
  pinned?: string;
  minimum?: string;
};

/** The Node.js to install for a project. One that is too old for Korvel is never the answer. */
export function resolveTargetVersion({
  nvmrc,
  packageJson,
  pinned = PINNED_NODE_VERSION,
  minimum = MINIMUM_NODE_VERSION,
}: Input): NodeRequest {
  const line = readNvmrcLine(nvmrc ?? "");
  const range = readEnginesNode(packageJson ?? "");
  const request =
    (line === null ? null : parseNvmrcRequest(line)) ??
    (range === null ? null : lineBeside(pinned, range));
  return request && admissible(request, minimum)
    ? request
    : { kind: "exact", version: pinned, source: "default" };
}

function admissible(request: NodeRequest, minimum: string): boolean {
  const floor = parseNodeVersion(minimum);
  if (!floor) return true;
  if (request.kind === "exact") {
    const version = parseNodeVersion(request.version);
    return version !== null && compareVersions(version, floor) >= 0;
  }
  if (request.major !== floor.major) return request.major > floor.major;
  return request.minor === null || request.minor >= floor.minor;
}

/** The range read as one span: its highest lower bound and its lowest upper one. */
function readEnginesBounds(range: string): {
  atLeast: NodeVersion | null;
  below: NodeVersion | null;
} {
  const pieces = [...range.replace(/\s+/g, " ").matchAll(RANGE_PIECE)].map(
    ([, operator, major, minor, patch]) => ({
      isUpper: operator?.startsWith("<") ?? false,
      version: { major: Number(major), minor: Number(minor) || 0, patch: Number(patch) || 0 },
    }),
  );
  const bounds = (isUpper: boolean) =>
    pieces
      .filter((piece) => piece.isUpper === isUpper)
      .map(({ version }) => version)
      .sort(compareVersions);
  return { atLeast: bounds(false).at(-1) ?? null, below: bounds(true)[0] ?? null };
}

/** The newest release of a line among the versions of the release index. */
export function pickLatestForLine(
  versions: readonly string[],
  major: number,
  minor: number | null,
): string | null {
  const newest = versions
    .filter((text) => !text.includes("-"))
    .flatMap((text) => parseNodeVersion(text) ?? [])
    .filter((version) => version.major === major && (minor === null || version.minor === minor))
    .sort(compareVersions)
    .at(-1);
  return newest ? versionText(newest) : null;
}

/** The release line that a range needs when the pinned version lies outside it. */
function lineBeside(pinned: string, range: string): NodeRequest | null {
  const version = parseNodeVersion(pinned);
  if (!version) return null;

  const { atLeast, below } = readEnginesBounds(range);
  if (atLeast && compareVersions(version, atLeast) < 0) return engineLine(atLeast.major);
  if (below && compareVersions(version, below) >= 0) {
    const endsBeforeTheLine = below.minor === 0 && below.patch === 0;
    return engineLine(endsBeforeTheLine ? below.major - 1 : below.major);
  }
  return null;
}

function engineLine(major: number): NodeRequest {
  return { kind: "line", major, minor: null, source: "engines" };
}

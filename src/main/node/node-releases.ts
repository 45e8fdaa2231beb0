const NODE_DIST_ORIGIN = "https://nodejs.org";
export const NODE_RELEASE_INDEX_URL = `${NODE_DIST_ORIGIN}/dist/index.json`;

/** What the distribution site calls the computers that it has a Node.js for. */
const TARGETS: Record<string, Record<string, string>> = {
  darwin: { arm64: "darwin-arm64", x64: "darwin-x64" },
  linux: {
    x64: "linux-x64",
    arm64: "linux-arm64",
    arm: "linux-armv7l",
    ppc64: "linux-ppc64le",
    s390x: "linux-s390x",
  },
  win32: { x64: "win-x64", arm64: "win-arm64" },
};

/** The file that holds one version for one kind of computer. */
export type NodeArtifact = {
  fileName: string;
  kind: "zip" | "tar-gz";
  archiveUrl: string;
  checksumUrl: string;
};

export function isTrustedDownloadUrl(value: string): boolean {
  return URL.canParse(value) && new URL(value).origin === NODE_DIST_ORIGIN;
}

export function platformTarget(platform: string, arch: string): string | null {
  return TARGETS[platform]?.[arch] ?? null;
}

export function artifactFor(platform: string, arch: string, version: string): NodeArtifact | null {
  const target = platformTarget(platform, arch);
  if (target === null) return null;

  const kind = platform === "win32" ? "zip" : "tar-gz";
  const fileName = `node-v${version}-${target}.${kind.replace("-", ".")}`;
  const folder = `${NODE_DIST_ORIGIN}/dist/v${version}`;
  return {
    fileName,
    kind,
    archiveUrl: `${folder}/${fileName}`,
    checksumUrl: `${folder}/SHASUMS256.txt`,
  };
}

/** The digest that a published list has for a file. */
export function checksumFor(list: string, fileName: string): string | null {
  const digests = list.split("\n").flatMap((line) => {
    const [, digest, name] = /^([\da-f]{64})\s+\*?(\S+)$/i.exec(line.trim()) ?? [];
    return digest && name === fileName ? digest.toLowerCase() : [];
  });
  return digests.at(-1) ?? null;
}

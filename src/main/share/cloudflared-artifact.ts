import type { BuildSettings } from "../build-settings";

const PINNED_CLOUDFLARED_VERSION = "2026.9.0";
export const CLOUDFLARED_DIST_HOST = "github.com";
const RELEASE_BASE = `https://${CLOUDFLARED_DIST_HOST}/cloudflare/cloudflared/releases/download/${PINNED_CLOUDFLARED_VERSION}`;
const CLOUDFLARED_FILE_NAME = "cloudflared";

type Digests = BuildSettings["cloudflaredDigests"];

/** The release's file for each kind of computer. */
const TARGETS: Record<string, Record<string, keyof Digests>> = {
  darwin: { arm64: "cloudflared-darwin-arm64.tgz", x64: "cloudflared-darwin-amd64.tgz" },
  linux: {
    x64: "cloudflared-linux-amd64",
    arm64: "cloudflared-linux-arm64",
    arm: "cloudflared-linux-armhf",
  },
  // On Arm, Windows 10 runs what was made for other processors only if it has 32 bits.
  win32: { x64: "cloudflared-windows-amd64.exe", arm64: "cloudflared-windows-386.exe" },
};

/** The file that holds `cloudflared` for one kind of computer: packed, or the program itself. */
export type CloudflaredArtifact = {
  version: string;
  fileName: string;
  kind: "tar-gz" | "binary";
  downloadUrl: string;
  sha256: string;
  /** What the program is called once it is installed. */
  programName: string;
};

export function artifactFor(
  platform: string,
  arch: string,
  digests: Digests,
): CloudflaredArtifact | null {
  const fileName = TARGETS[platform]?.[arch];
  if (!fileName) return null;
  return {
    version: PINNED_CLOUDFLARED_VERSION,
    fileName,
    kind: fileName.endsWith(".tgz") ? "tar-gz" : "binary",
    downloadUrl: `${RELEASE_BASE}/${fileName}`,
    sha256: digests[fileName],
    programName: platform === "win32" ? `${CLOUDFLARED_FILE_NAME}.exe` : CLOUDFLARED_FILE_NAME,
  };
}

const PINNED_CLOUDFLARED_VERSION = "2026.9.0";
export const CLOUDFLARED_DIST_HOST = "github.com";
const RELEASE_BASE = `https://${CLOUDFLARED_DIST_HOST}/cloudflare/cloudflared/releases/download/${PINNED_CLOUDFLARED_VERSION}`;
export const CLOUDFLARED_FILE_NAME = "cloudflared";

/**
 * The release's file for each kind of computer, with its SHA-256 digest. Whoever publishes Korvel fills
 * the digests in: a file without one is never fetched.
 */
const TARGETS: Record<string, Record<string, { fileName: string; sha256: string }>> = {
  darwin: {
    arm64: { fileName: "cloudflared-darwin-arm64.tgz", sha256: "" },
    x64: { fileName: "cloudflared-darwin-amd64.tgz", sha256: "" },
  },
  linux: {
    x64: { fileName: "cloudflared-linux-amd64", sha256: "" },
    arm64: { fileName: "cloudflared-linux-arm64", sha256: "" },
    arm: { fileName: "cloudflared-linux-armhf", sha256: "" },
  },
  win32: {
    x64: { fileName: "cloudflared-windows-amd64.exe", sha256: "" },
    // Windows 10 runs no 64-bit program of the other kind there.
    arm64: { fileName: "cloudflared-windows-386.exe", sha256: "" },
  },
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

export function artifactFor(platform: string, arch: string): CloudflaredArtifact | null {
  const target = TARGETS[platform]?.[arch];
  if (!target) return null;
  return {
    ...target,
    version: PINNED_CLOUDFLARED_VERSION,
    kind: target.fileName.endsWith(".tgz") ? "tar-gz" : "binary",
    downloadUrl: `${RELEASE_BASE}/${target.fileName}`,
    programName: platform === "win32" ? `${CLOUDFLARED_FILE_NAME}.exe` : CLOUDFLARED_FILE_NAME,
  };
}

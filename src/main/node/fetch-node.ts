import { execFile } from "node:child_process";
import { existsSync } from "node:fs";
import { mkdir } from "node:fs/promises";
import { join } from "node:path";
import { promisify } from "node:util";
import type { NodeSetupState } from "../../../shared/contract/node-setup";
import { unpackInThread } from "../downloads/unpack-in-thread";
import { systemTar } from "../system/windows-folders";
import { managedBinDir } from "./managed-copies";
import { nodeExeName } from "./node-exe-name";
import { checksumFor, type NodeArtifact } from "./node-releases";
import type { NodeSite } from "./node-site";
import { SetupStopped } from "./setup-stopped";

const UNZIP_TIMEOUT_MS = 5 * 60 * 1000;

type Fetch = {
  site: NodeSite;
  artifact: NodeArtifact;
  platform: string;
  /** Where the archive and what it holds are put. */
  folder: string;
  unpackProgram: string;
  tell: (state: NodeSetupState) => void;
};

/** Downloads, checks and unpacks a version, and gives the folder that it is in then. */
export async function fetchNode(fetch: Fetch): Promise<string> {
  const { site, artifact, platform, folder, unpackProgram, tell } = fetch;
  const expected = checksumFor(await site.fetchText(artifact.checksumUrl), artifact.fileName);
  if (expected === null) throw new SetupStopped({ state: "checksum-missing" });

  const archive = join(folder, artifact.fileName);
  const unpacked = join(folder, "unpacked");
  await mkdir(unpacked, { recursive: true });
  const digest = await site.download({ artifact, file: archive, tell });
  tell({ state: "verifying" });
  if (digest !== expected) throw new SetupStopped({ state: "checksum-failed" });

  tell({ state: "unpacking" });
  if (artifact.kind === "zip") await unpackZip(archive, unpacked);
  else await unpackInThread(unpackProgram, { archive, folder: unpacked, stripComponents: 1 });
  const program = join(managedBinDir(unpacked, platform), nodeExeName(platform));
  if (!existsSync(program)) throw new SetupStopped({ state: "archive-unreadable" });
  return unpacked;
}

/** Windows' own program reads a zip, and lets nothing out of the folder. */
async function unpackZip(archive: string, folder: string): Promise<void> {
  const args = ["-xf", archive, "-C", folder, "--strip-components", "1"];
  const options = { timeout: UNZIP_TIMEOUT_MS, windowsHide: true };
  await promisify(execFile)(systemTar(process.env), args, options);
}

import { join } from "node:path";
import { probeOnPath } from "../system/probe-on-path";
import { probeProgram } from "../system/probe-program";
import { withPath } from "../system/program-path";
import type { UserPath } from "../system/user-path";
import { nodeExeName } from "./node-exe-name";

const args = ["--version"];

/** What the Node.js in this folder says when asked for its version. */
export function probeNodeIn(binDir: string): Promise<string> {
  return probeProgram({ file: join(binDir, nodeExeName(process.platform)), args }, process.env);
}

/** As `probeNodeIn`, for the one that the owner's own terminals would start. */
export function probeNodeOnPath(userPath: UserPath): Promise<string> {
  return probeOnPath(userPath, (path) =>
    probeProgram({ file: "node", args }, withPath(process.env, path)),
  );
}

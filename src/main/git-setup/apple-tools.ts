import { execFile } from "node:child_process";
import { promisify } from "node:util";
import { hasErrorCode } from "../error-code";
import type { InstallerStart } from "./installer-start";

const ASK_TIMEOUT_MS = 30_000;

/** Has the Mac put up its own window, which offers the tools that git comes with. */
export async function askForAppleTools(): Promise<InstallerStart> {
  try {
    await promisify(execFile)("xcode-select", ["--install"], { timeout: ASK_TIMEOUT_MS });
  } catch (cause) {
    if (hasErrorCode(cause, ["ENOENT"])) {
      return { started: false, detail: "xcode-select is not on this computer." };
    }
    // It also fails when the tools are there already, and says nothing of how the window fares.
  }
  return { started: true };
}

import type { GitAskOutcome, GitReadiness } from "../../../shared/contract/git-setup";
import { messageOf } from "../message-of";
import { isGitMissing } from "./git-probe";
import type { InstallerStart } from "./installer-start";
import { WINGET_MISSING } from "./winget";

/** Between two looks, once the system has been asked for git, and for how long in all. */
const INTERVAL_MS = 3000;
const BUDGET_MS = 3 * 60 * 1000;

type Look =
  | { state: "ready"; version: string }
  | { state: "missing"; detail: string }
  | { state: "no-git-bash"; detail: string }
  | { state: "unknown"; detail: string };

type Needs = {
  platform: string;
  /** What git prints for its version. */
  probeGit: () => Promise<string>;
  hasGitBash: () => boolean;
  hasWinget: () => Promise<boolean>;
  installGitWithWinget: () => Promise<InstallerStart>;
  askForAppleTools: () => Promise<InstallerStart>;
  /** Where git is found once it has been installed. */
  refreshPath: () => Promise<void>;
  wait: (ms: number) => Promise<unknown>;
};

/** Whether git runs here, and the system's own way of getting it. */
export function createGitReadiness(needs: Needs) {
  const { platform, probeGit, hasGitBash, hasWinget, refreshPath, wait } = needs;

  async function check(): Promise<GitReadiness> {
    const found = await look();
    if (found.state !== "missing") return found;
    return { state: (await canAsk()) ? "can-ask" : "cannot-ask" };
  }

  /** Sets the installer going, and waits until git answers. */
  async function ask(): Promise<GitAskOutcome> {
    const found = await look();
    if (found.state === "ready") return { state: "nothing-to-ask", version: found.version };

    const asked = await callInstaller(found.detail);
    for (let waited = 0; asked.started && waited < BUDGET_MS; waited += INTERVAL_MS) {
      await wait(INTERVAL_MS);
      const after = await look();
      if (after.state === "ready") return after;
    }
    if (asked.started) return { state: "not-finished" };
    // An installer that reports a failure may have got as far as git.
    const after = await look();
    return after.state === "ready" ? after : { state: "cannot-ask", detail: asked.detail };
  }

  async function look(): Promise<Look> {
    await refreshPath();
    try {
      const output = await probeGit();
      const [version] = /(?<!\d)\d+\.\d+\.\d+/.exec(output) ?? [];
      if (!version) return { state: "unknown", detail: output.trim() };
      return platform === "win32" && !hasGitBash()
        ? { state: "no-git-bash", detail: "Git Bash is not beside this git." }
        : { state: "ready", version };
    } catch (cause) {
      return { state: isGitMissing(cause) ? "missing" : "unknown", detail: messageOf(cause) };
    }
  }

  async function canAsk(): Promise<boolean> {
    return platform === "darwin" || (platform === "win32" && (await hasWinget()));
  }

  async function callInstaller(whyGitDoesNotRun: string): Promise<InstallerStart> {
    if (platform === "darwin") return needs.askForAppleTools();
    if (platform !== "win32") return { started: false, detail: whyGitDoesNotRun };
    return (await hasWinget()) ? needs.installGitWithWinget() : WINGET_MISSING;
  }

  return { check, ask };
}

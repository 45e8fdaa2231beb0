/*
 * Connects the readiness logic to the real computer and offers it on two channels, one to check
 * for git and one to ask the system for it. The logic gets its probes, installers and clock handed
 * in, so it can run without them elsewhere.
 */
import { existsSync } from "node:fs";
import { setTimeout as pause } from "node:timers/promises";
import { gitAskChannel, gitReadinessChannel } from "../../../shared/contract/git-setup";
import type { Area } from "../area";
import { GIT_ENV } from "../history/git-environment";
import { findGitBash } from "../system/git-bash";
import type { UserPath } from "../system/user-path";
import { refreshWindowsPath } from "../system/windows-path";
import { askForAppleTools } from "./apple-tools";
import { probeGitOnPath } from "./git-probe";
import { createGitReadiness } from "./git-readiness";
import { hasWinget, installGitWithWinget } from "./winget";

export function createGitSetupArea(platform: string, userPath: UserPath): Area {
  const gitReadiness = createGitReadiness({
    platform,
    probeGit: () => probeGitOnPath(userPath),
    hasGitBash: () => findGitBash({ platform, env: process.env, exists: existsSync }) !== null,
    hasWinget,
    installGitWithWinget,
    askForAppleTools,
    // The search for Git Bash reads process.env while the git probe builds on GIT_ENV, so both are
    // handed over.
    refreshPath: () => refreshWindowsPath([process.env, GIT_ENV]),
    wait: pause,
  });

  return {
    channels: (registry) => {
      registry.register(gitReadinessChannel, gitReadiness.check);
      registry.register(gitAskChannel, gitReadiness.ask);
    },
  };
}

/*
 * Signs in to GitHub in two calls: start fetches a code for the owner and keeps the grant under a
 * handle, and finish trades the handle for a token by polling. Between them the grant is held only
 * in memory.
 */
import type { Connected, DeviceSignIn } from "../../../shared/contract/accounts";
import { t } from "../../../shared/texts/lookup";
import { hintError } from "../hint-error";
import { type DeviceFlow, pollForToken, startDeviceFlow } from "../providers/device-flow";
import type { GithubClient } from "../providers/github-client";
import { createDeviceFlowHandles } from "./device-flow-handles";
import type { Vault } from "./vault";

type Needs = DeviceFlow & {
  vault: Vault;
  /** With the token in the vault. */
  github: GithubClient;
};
export type GithubSignIn = ReturnType<typeof createGithubSignIn>;

/** Connects GitHub by a code that the owner approves there. */
export function createGithubSignIn({ vault, github, ...flow }: Needs) {
  const deviceFlowHandles = createDeviceFlowHandles();
  const isAvailable = flow.clientId !== "";

  async function start(): Promise<DeviceSignIn> {
    if (!isAvailable) throw hintError(t("main.ipc.githubSignInOff"));
    const grant = await startDeviceFlow(flow);
    const { userCode, verificationUri } = grant;
    return { handle: deviceFlowHandles.issue(grant), userCode, verificationUri };
  }

  /** Waits until the owner has approved the code. */
  async function finish(handle: string): Promise<Connected> {
    // Uses up the handle, so a failed wait needs a new start.
    const { msRemaining, ...code } = deviceFlowHandles.take(handle);
    // Stops polling at about the time the code runs out: 899,500 ms at 5 seconds each give 179.9,
    // rounded up to 180 attempts. At least one is made, even with hardly any time left.
    const maxAttempts = Math.max(1, Math.ceil(msRemaining / 1000 / code.intervalSeconds));
    const token = await pollForToken({ ...flow, ...code, maxAttempts });
    // Has to come before validateToken, as that client works with the token in the vault.
    await vault.set("github", token);
    return { ok: true, account: (await github.validateToken()).login };
  }

  return { isAvailable, start, finish };
}

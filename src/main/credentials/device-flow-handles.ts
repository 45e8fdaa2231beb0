/*
 * Keeps GitHub grants in memory and gives out a random handle for each. Both issue and take first
 * drop what has run out, so no timer is needed.
 */
import { randomUUID } from "node:crypto";
import { t } from "../../../shared/texts/lookup";
import { hintError } from "../hint-error";
import type { Grant } from "../providers/device-flow";

const MAX_PENDING = 8;

type Pending = { grant: Grant; expiresAt: number };

/** The sign-ins that wait for the owner. The window knows each by a handle, which serves once. */
export function createDeviceFlowHandles({ now = Date.now }: { now?: () => number } = {}) {
  const pending = new Map<string, Pending>();

  function issue(grant: Grant): string {
    dropExpired();
    // A Map goes through its keys in the order they were added, so the first is the oldest. With
    // eight waiting, one goes, which makes room for the new one.
    for (const oldest of pending.keys()) {
      if (pending.size < MAX_PENDING) break;
      pending.delete(oldest);
    }
    const handle = randomUUID();
    pending.set(handle, { grant, expiresAt: now() + grant.expiresInSeconds * 1000 });
    return handle;
  }

  function take(handle: string) {
    dropExpired();
    const taken = pending.get(handle);
    if (!taken) throw hintError(t("main.github.signInNotWaiting"));
    pending.delete(handle);
    const { deviceCode, intervalSeconds } = taken.grant;
    return { deviceCode, intervalSeconds, msRemaining: taken.expiresAt - now() };
  }

  function dropExpired(): void {
    for (const [handle, { expiresAt }] of pending) {
      if (expiresAt <= now()) pending.delete(handle);
    }
  }

  return { issue, take };
}

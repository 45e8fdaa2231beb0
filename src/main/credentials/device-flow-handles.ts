import { randomUUID } from "node:crypto";
import { t } from "../../../shared/texts/lookup";
import { hintError } from "../hint-error";
import type { Grant } from "../providers/device-flow";

const MAX_PENDING = 8;

type Pending = { grant: Grant; expiresAt: number; end: AbortController; isTaken: boolean };

/** The sign-ins under way. The window knows each by a handle, which serves for one wait. */
export function createDeviceFlowHandles({ now = Date.now }: { now?: () => number } = {}) {
  const pending = new Map<string, Pending>();

  function issue(grant: Grant): string {
    dropExpired();
    for (const [oldest, { end }] of pending) {
      if (pending.size < MAX_PENDING) break;
      end.abort(notWaiting());
      pending.delete(oldest);
    }
    const handle = randomUUID();
    const expiresAt = now() + grant.expiresInSeconds * 1000;
    pending.set(handle, { grant, expiresAt, end: new AbortController(), isTaken: false });
    return handle;
  }

  /** It counts as under way until `done`, and ends early when too many newer ones begin. */
  function take(handle: string) {
    dropExpired();
    const taken = pending.get(handle);
    if (!taken || taken.isTaken) throw notWaiting();
    taken.isTaken = true;
    const { deviceCode, intervalSeconds } = taken.grant;
    return {
      deviceCode,
      intervalSeconds,
      msRemaining: taken.expiresAt - now(),
      signal: taken.end.signal,
      done: () => void pending.delete(handle),
    };
  }

  function dropExpired(): void {
    for (const [handle, { expiresAt }] of pending) {
      if (expiresAt <= now()) pending.delete(handle);
    }
  }

  return { issue, take };
}

function notWaiting(): Error {
  return hintError(t("main.github.signInNotWaiting"));
}

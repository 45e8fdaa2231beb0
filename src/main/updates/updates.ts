import type { UpdateState, UpdateStatus } from "../../../shared/contract/updates";
import { describeError } from "../describe-error";
import { messageOf } from "../message-of";
import { isNewer } from "./installed-versions";
import type { Update } from "./update-feed";

const UPDATE_EVERY_MS = 4 * 60 * 60 * 1000;

type Needs = {
  /** The version that runs. */
  current: string;
  isPackaged: boolean;
  findNewest: () => Promise<Update>;
  /** The answer puts it where the next start looks for it. */
  fetchUpdate: (update: Update, hear: (share: number) => void) => Promise<() => Promise<void>>;
  /** Called before the first look for an update, when the window has opened. */
  settle: () => Promise<void>;
  /** Ends this run, and begins another. */
  restart: () => void;
  notify: (status: UpdateStatus) => void;
};
export type Updates = ReturnType<typeof createUpdates>;

/** Keeps an installed Korvel up to date. Whatever fails here disturbs nothing else. */
export function createUpdates(needs: Needs) {
  const { current, isPackaged, findNewest, fetchUpdate, settle, restart, notify } = needs;
  let state: UpdateState = isPackaged ? { kind: "idle" } : { kind: "dev" };
  let looking: Promise<void> | null = null;
  let putInPlace: (() => Promise<void>) | null = null;
  let timer: NodeJS.Timeout | null = null;
  let isRestarting = false;

  const updateStatus = (): UpdateStatus => ({ current, state });

  function say(next: UpdateState): void {
    state = next;
    notify(updateStatus());
  }

  function fail(error: unknown): void {
    console.warn("Update check failed (the app is unaffected):", describeError(error));
    say({ kind: "failed", message: messageOf(error) });
  }

  /** Resolves when it is known whether there is an update, which then comes by itself. */
  async function check(): Promise<void> {
    if (["dev", "downloading", "ready"].includes(state.kind)) return;
    looking ??= look()
      .catch(fail)
      .finally(() => {
        looking = null;
      });
    await looking;
  }

  async function look(): Promise<void> {
    say({ kind: "checking" });
    const update = await findNewest();
    if (isNewer(update.version, current)) void get(update);
    else say({ kind: "up-to-date" });
  }

  async function get(update: Update): Promise<void> {
    const { version } = update;
    let percent = 0;
    say({ kind: "downloading", version, percent });
    try {
      putInPlace = await fetchUpdate(update, (share) => {
        if (Math.round(share * 100) === percent) return;
        percent = Math.round(share * 100);
        say({ kind: "downloading", version, percent });
      });
      say({ kind: "ready", version });
    } catch (error) {
      fail(error);
    }
  }

  function start(): void {
    if (!isPackaged || timer) return;
    settle().catch((error) => console.warn("Old versions are still there:", describeError(error)));
    timer = setInterval(check, UPDATE_EVERY_MS);
    void check();
  }

  function install(): void {
    // A second request to quit would cut off what the first one still has to end.
    if (state.kind !== "ready" || isRestarting) return;
    isRestarting = true;
    restart();
  }

  /** Not before, since whoever starts Korvel while it runs would try the other version in vain. */
  async function quit(): Promise<void> {
    const put = putInPlace;
    putInPlace = null;
    await put?.().catch((error) => {
      console.warn("The update was not installed (the app is unaffected):", describeError(error));
    });
  }

  return { start, check, install, updateStatus, quit };
}

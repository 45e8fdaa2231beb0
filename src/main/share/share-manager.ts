import type { ShareState } from "../../../shared/contract/share";
import { createListeners } from "../../../shared/listeners";
import { t } from "../../../shared/texts/lookup";
import { messageOf } from "../message-of";
import { answeringHost, isPortInUse } from "../ports/is-port-in-use";
import type { LocalApps } from "../run/local-apps";
import type { CloudflaredManager, CloudflaredState } from "./cloudflared-manager";
import { openLink } from "./open-link";

const NO_LINK: ShareState = { state: "no-link" };
const UNDER_WAY: ShareState["state"][] = ["getting-ready", "making-link", "live"];

type Needs = {
  cloudflared: CloudflaredManager;
  localApps: Pick<LocalApps, "of" | "isAnotherApp">;
  /** The port on the project's record, which changes when the owner moves the app. */
  recordedPort: (projectId: string) => Promise<number | null>;
};

/** One try to share a project's app, up to the end of the link. */
type Attempt = { state: ShareState; isStarting: boolean; close: () => Promise<void> };

export type ShareManager = ReturnType<typeof createShareManager>;

/** Gives apps that run on this computer public addresses, each for as long as Korvel and the app run. */
export function createShareManager({ cloudflared, localApps, recordedPort }: Needs) {
  /** The latest of each project. What an earlier one still tells or does is void. */
  const attempts = new Map<string, Attempt>();
  const changes = createListeners<[projectId: string, state: ShareState]>();
  let isOver = false;

  function status(projectId: string): ShareState {
    return attempts.get(projectId)?.state ?? NO_LINK;
  }

  async function start(projectId: string): Promise<ShareState> {
    if (isOver || attempts.get(projectId)?.isStarting) return status(projectId);
    stop(projectId);
    const attempt: Attempt = { state: NO_LINK, isStarting: true, close: async () => {} };
    attempts.set(projectId, attempt);
    try {
      await make(projectId, attempt);
    } catch (error) {
      tell(projectId, attempt, { state: "could-not-get-ready", detail: messageOf(error) });
      throw error;
    } finally {
      attempt.isStarting = false;
    }
    return status(projectId);
  }

  async function make(projectId: string, attempt: Attempt): Promise<void> {
    const isStopped = () => attempts.get(projectId) !== attempt;
    const enter = (state: ShareState) => tell(projectId, attempt, state);

    const app = localApps.of(projectId);
    const port = app?.answers ? app.port : null;
    const host = port === null ? null : await answeringHost(port);
    if (port === null || host === null) return enter({ state: "nothing-to-share" });
    if (isStopped()) return;

    let program = await cloudflared.check();
    if (isStopped()) return;
    if (program.state !== "ready") {
      enter({ state: "getting-ready" });
      program = await cloudflared.install();
    }
    if (program.state !== "ready") {
      return enter({ state: "could-not-get-ready", detail: whyNot(program) });
    }

    const portBefore = await recordedPort(projectId);
    if (isStopped()) return;
    enter({ state: "making-link" });
    attempt.close = openLink({
      programPath: program.programPath,
      origin: `http://${host.includes(":") ? `[${host}]` : host}:${port}`,
      async whyOver() {
        // Another project's app may have taken the port over.
        const isThere = (await isPortInUse(port)) && !localApps.isAnotherApp(port, projectId);
        if (isThere) return null;
        const portNow = await recordedPort(projectId).catch(() => portBefore);
        return {
          state: portNow === portBefore ? "stopped-with-the-app" : "stopped-the-number-moved",
        };
      },
      tell: enter,
    });
  }

  function tell(projectId: string, attempt: Attempt, state: ShareState): void {
    if (attempts.get(projectId) !== attempt) return;
    const before = attempt.state;
    attempt.state = state;
    // Whoever has missed that a link is live hears of it again.
    if (state.state !== before.state || state.state === "live") changes.tell(projectId, state);
  }

  function stop(projectId: string): ShareState {
    const attempt = attempts.get(projectId);
    attempts.delete(projectId);
    attempt?.close();
    if (attempt && UNDER_WAY.includes(attempt.state.state)) changes.tell(projectId, NO_LINK);
    return NO_LINK;
  }

  /** For good: no link is made any more. Resolves when nobody can use one. */
  async function stopAll(): Promise<void> {
    isOver = true;
    const open = [...attempts];
    for (const [projectId] of open) stop(projectId);
    await Promise.all(open.map(([, { close }]) => close()));
  }

  return { status, start, stop, stopAll, onChange: changes.add };
}

function whyNot(program: Exclude<CloudflaredState, { state: "ready" }>): string {
  switch (program.state) {
    case "cannot-here":
      return t("main.share.cannotHere");
    case "not-here":
      return t("main.share.couldNotGetIt");
    case "unknown":
      return program.detail;
  }
}

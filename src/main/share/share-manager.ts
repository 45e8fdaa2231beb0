import type { KorvelProject } from "../../../shared/contract/projects";
import type { ShareState } from "../../../shared/contract/share";
import { createListeners } from "../../../shared/listeners";
import { t } from "../../../shared/texts/lookup";
import { messageOf } from "../message-of";
import { answeringHost } from "../ports/is-port-in-use";
import type { LocalApps } from "../run/local-apps";
import type { CloudflaredManager, CloudflaredState } from "./cloudflared-manager";
import { openLink } from "./open-link";
import { openVisitorsDoor } from "./visitors-door";

const NO_LINK: ShareState = { state: "no-link" };
const UNDER_WAY: ShareState["state"][] = ["getting-ready", "making-link", "live"];

type Needs = {
  cloudflaredManager: CloudflaredManager;
  localApps: Pick<LocalApps, "of" | "whoseListener">;
  /** As recorded now. The port is another one once the owner has moved the app. */
  project: (projectId: string) => Promise<Pick<KorvelProject, "localPath" | "port"> | null>;
};

/** One try to share a project's app, up to the end of the link. */
type Attempt = { state: ShareState; isStarting: boolean; close: () => Promise<void> };

export type ShareManager = ReturnType<typeof createShareManager>;

/** Gives apps that run on this computer public addresses, each for as long as Korvel and the app run. */
export function createShareManager({ cloudflaredManager, localApps, project }: Needs) {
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

    const app = await appToShare(projectId);
    if (!app) return enter({ state: "nothing-to-share" });
    if (isStopped()) return;

    let program = await cloudflaredManager.check();
    if (isStopped()) return;
    if (program.state !== "ready") {
      enter({ state: "getting-ready" });
      program = await cloudflaredManager.install();
    }
    if (program.state !== "ready") {
      return enter({ state: "could-not-get-ready", detail: whyNot(program) });
    }

    const door = await openVisitorsDoor(app);
    if (isStopped()) return door.close();
    enter({ state: "making-link" });
    attempt.close = openLink({
      programPath: program.programPath,
      door,
      async whyOver() {
        // Another program may have taken the port over.
        if (await app.isThere()) return null;
        const now = await project(projectId).catch(() => null);
        const hasMoved = now !== null && now.port !== app.recordedPort;
        return { state: hasMoved ? "stopped-the-number-moved" : "stopped-with-the-app" };
      },
      tell: enter,
    });
  }

  /** Null unless what answers is sure to be the project's: anybody could see it. */
  async function appToShare(projectId: string) {
    const recorded = await project(projectId);
    const running = localApps.of(projectId);
    const port = running?.answers ? running.port : recorded?.port;
    if (!recorded || !port) return null;
    const { localPath: folder, port: recordedPort } = recorded;
    const whoseAt = localApps.whoseListener(projectId, folder);
    const isThere = async () => (await whoseAt(port)) === "the project's";
    const host = (await isThere()) ? await answeringHost(port) : null;
    return host === null ? null : { host, port, folder, recordedPort, isThere };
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

  const canShare = async (projectId: string) => (await appToShare(projectId)) !== null;

  return { status, start, stop, stopAll, canShare, onChange: changes.add };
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

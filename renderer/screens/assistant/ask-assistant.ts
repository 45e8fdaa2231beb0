import type { KorvelProject } from "../../../shared/contract/projects";
import { ptyDataEvent, sessionsWriteChannel } from "../../../shared/contract/terminals";
import { oneLine } from "../../../shared/one-line";
import { t } from "../../../shared/texts/lookup";
import { call, subscribe } from "../../core";
import { bringToScreen } from "./bring-to-screen";
import { openSession } from "./open-session";
import { assistantToAsk, latestOf, sessionStore, useSessions } from "./session-store";
import { endsInDraft } from "./terminal/ends-in-draft";
import { terminalOf } from "./terminal/session-terminal";
import { watchFor } from "./terminal/watch-for";
import { terminalsOf } from "./use-terminal-sessions";

/** Without the pause, an assistant takes the Enter for a part of what was pasted. */
const SETTLE_MS = 350;
/** Most assistants show a request as soon as they have read it. */
const MOST_UNSHOWN_MS = 3000;
const LOOK_EVERY_MS = 50;

/** The assistant was reached, but the owner has to finish something there first. */
export class AssistantWaits extends Error {}

type Project = Pick<KorvelProject, "id" | "localPath">;

/** The one way in which a screen has the assistant do something for the owner. */
export function useAskAssistant(project: Project) {
  const sessions = useSessions((state) => state.sessions);
  return {
    ask: (request: string) => askInProject(project, request),
    running: assistantToAsk(sessions, project.id, null) !== null,
  };
}

/** Gives the sentence that tells the owner what happens now. */
export async function askInProject(
  { id: projectId, localPath: cwd }: Project,
  request: string,
): Promise<string> {
  const { sessions, recentIds } = sessionStore.getState();
  const ids = terminalsOf(sessions, projectId).map(({ id }) => id);
  const sessionId = assistantToAsk(sessions, projectId, latestOf(ids, recentIds) ?? null);
  if (sessionId !== null) {
    // One that has just ended takes nothing, and another one has to be started.
    const state = await askTheAssistant(sessionId, oneLine(request)).catch(() => null);
    if (state !== null) bringToScreen(sessionId);
    if (state === "asksItself") throw new AssistantWaits(t("screens-more.ask.asksItself"));
    if (state === "holdsDraft") throw new AssistantWaits(t("screens-more.ask.holdsDraft"));
    if (state === "asked") return t("screens-more.ask.asked");
  }

  await openSession({ projectId, cwd, assistant: "claude", request });
  return t("screens-more.ask.starting");
}

/**
 * Does not enter what the owner has begun to write, nor anything where the assistant has a question of
 * its own. There each letter could be an answer, and Enter would be one.
 */
async function askTheAssistant(
  sessionId: string,
  request: string,
): Promise<"asked" | "asksItself" | "holdsDraft"> {
  const write = (data: string) => call(sessionsWriteChannel, { sessionId, data, toAgent: true });
  const { hasCaughtUp, takesPastes, shown, shownToCursor } = terminalOf(sessionId);
  await hasCaughtUp();
  if (endsInDraft(shownToCursor())) return "holdsDraft";
  if (takesPastes()) {
    const isTaken = watchFor(request, shown);
    await write(`\x1b[200~${request}\x1b[201~`);
    for (const end = Date.now() + MOST_UNSHOWN_MS; !isTaken(); await sleep(LOOK_EVERY_MS)) {
      if (Date.now() > end) return "asksItself";
    }
  } else {
    // On a slow computer it may read the request long after it was written.
    const isShown = nextOutput(sessionId);
    await write(request);
    await isShown;
  }
  await sleep(SETTLE_MS);
  await write("\r");
  return "asked";
}

function sleep(ms: number): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve, ms));
}

function nextOutput(sessionId: string): Promise<void> {
  return new Promise((resolve) => {
    const stop = subscribe(ptyDataEvent, ({ sessionId: from }) => {
      if (from === sessionId) end();
    });
    const timer = setTimeout(end, MOST_UNSHOWN_MS);
    function end() {
      stop();
      clearTimeout(timer);
      resolve();
    }
  });
}

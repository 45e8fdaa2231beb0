import type { KorvelProject } from "../../../shared/contract/projects";
import { sessionsWriteChannel } from "../../../shared/contract/terminals";
import { oneLine } from "../../../shared/one-line";
import { t } from "../../../shared/texts/lookup";
import { withoutUnseen } from "../../../shared/without-unseen";
import { call } from "../../core";
import { bringToScreen } from "./bring-to-screen";
import { openSession } from "./open-session";
import { assistantToAsk, latestOf, sessionStore, useSessions } from "./session-store";
import { holdsOnly } from "./terminal/assistant-input";
import { terminalOf } from "./terminal/session-terminal";
import { terminalsOf } from "./use-terminal-sessions";

/** Without the pause, an assistant takes the Enter for a part of what was pasted. */
const SETTLE_MS = 350;
/** A screen that is being drawn anew may show no input for a moment. */
const MOST_REDRAW_MS = 3000;
/** One that has just been started takes no pastes until it shows itself. */
const MOST_START_MS = 60_000;
const LOOK_EVERY_MS = 50;
/** How a terminal tells its program whether it has the keys. */
const FOCUS = { in: "\x1b[I", out: "\x1b[O" };

/** The assistant was reached, but the owner has to finish something there first. */
export class AssistantWaits extends Error {
  constructor(
    message: string,
    readonly sessionId: string,
  ) {
    super(message);
  }
}

type Reply = "asked" | "asksItself" | "holdsDraft";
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
    const state = await askTheAssistant(sessionId, request).catch(() => null);
    if (state !== null) bringToScreen(sessionId);
    if (state === "asksItself") {
      throw new AssistantWaits(t("screens-more.ask.asksItself"), sessionId);
    }
    if (state === "holdsDraft") {
      throw new AssistantWaits(t("screens-more.ask.holdsDraft"), sessionId);
    }
    if (state === "asked") return t("screens-more.ask.asked");
  }

  await openSession({ projectId, cwd, assistant: "claude", request });
  return t("screens-more.ask.starting");
}

/**
 * Writes only into an empty input, and enters only what stands there alone. Anywhere else a letter could
 * be an answer to the assistant's own question, and Enter would be one.
 */
async function askTheAssistant(sessionId: string, request: string): Promise<Reply> {
  const write = (data: string) => call(sessionsWriteChannel, { sessionId, data, toAgent: true });
  const { hasCaughtUp, takesPastes, reportsFocus, hasFocus, input } = terminalOf(sessionId);
  // Fails at once where the assistant has ended.
  await write("");
  await hasCaughtUp();

  /** Gives what the input shows as soon as it is right, or what it shows when the time is over. */
  async function look(isRight: (shown: string | null) => boolean): Promise<string | null> {
    const begunAt = Date.now();
    let readyAt = begunAt;
    let isTold = false;
    while (!isRight(input())) {
      const now = Date.now();
      if (!takesPastes()) readyAt = now;
      if (now - readyAt > MOST_REDRAW_MS || now - begunAt > MOST_START_MS) break;
      // Some show where they write only while they have the keys.
      if (!isTold && reportsFocus()) {
        isTold = true;
        await write(FOCUS.in);
      }
      await sleep(LOOK_EVERY_MS);
    }
    return input();
  }

  async function enter(): Promise<Reply> {
    const before = await look((shown) => shown !== null);
    if (before === null) return "asksItself";
    if (before !== "") return "holdsDraft";

    await write(takesPastes() ? `\x1b[200~${withoutUnseen(request)}\x1b[201~` : oneLine(request));
    const isAlone = (shown: string | null) => shown !== null && holdsOnly(shown, request);
    await look(isAlone);
    await sleep(SETTLE_MS);
    const after = await look(isAlone);
    if (!isAlone(after)) return after ? "holdsDraft" : "asksItself";
    await write("\r");
    return "asked";
  }

  const reply = await enter();
  if (reportsFocus() && !hasFocus()) write(FOCUS.out).catch(() => {});
  return reply;
}

function sleep(ms: number): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve, ms));
}

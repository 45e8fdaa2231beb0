import type { KorvelProject } from "../../../shared/contract/projects";
import { ptyDataEvent, sessionsWriteChannel } from "../../../shared/contract/terminals";
import { oneLine } from "../../../shared/one-line";
import { t } from "../../../shared/texts/lookup";
import { call, subscribe } from "../../core";
import { bringToScreen } from "./bring-to-screen";
import { openSession } from "./open-session";
import { latestOf, sessionStore, useSessions, type WindowSession } from "./session-store";
import { terminalsOf } from "./use-terminal-sessions";

/** Without the pause, an assistant takes the Enter for a part of what was pasted. */
const SETTLE_MS = 350;
/** For one that shows nothing of what it is sent. */
const MOST_UNSHOWN_MS = 3000;

type Io = {
  write: (sessionId: string, data: string) => Promise<unknown>;
  nextOutput: (sessionId: string) => Promise<unknown>;
  sleep: (ms: number) => Promise<unknown>;
};

/** The assistant to type a request into: the one that the owner turned to, or else the first. */
export function assistantToAsk(
  sessions: WindowSession[],
  projectId: string,
  activeId: string | null,
): string | null {
  const assistants = sessions.filter(
    ({ projectId: id, status, agent, appScript }) =>
      id === projectId && status === "running" && agent !== null && appScript === null,
  );
  return (assistants.find(({ id }) => id === activeId) ?? assistants[0])?.id ?? null;
}

async function askTheAssistant(sessionId: string, request: string, io: Io): Promise<void> {
  // On a slow computer it may read the request long after it was written.
  const isShown = io.nextOutput(sessionId);
  await io.write(sessionId, oneLine(request));
  await isShown;
  await io.sleep(SETTLE_MS);
  await io.write(sessionId, "\r");
}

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
  if (sessionId !== null && (await hasTaken(sessionId, request))) {
    bringToScreen(sessionId);
    return t("screens-more.ask.asked");
  }

  await openSession({ projectId, cwd, assistant: "claude", request });
  return t("screens-more.ask.starting");
}

/** False when the assistant there has just ended, in which case another one has to be started. */
function hasTaken(sessionId: string, request: string): Promise<boolean> {
  const typed = askTheAssistant(sessionId, request, {
    write: (id, data) => call(sessionsWriteChannel, { sessionId: id, data, toAgent: true }),
    nextOutput,
    sleep: (ms) => new Promise((resolve) => setTimeout(resolve, ms)),
  });
  return typed.then(
    () => true,
    () => false,
  );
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

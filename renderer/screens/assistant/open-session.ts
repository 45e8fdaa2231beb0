import { claudeStartCommandChannel } from "../../../shared/contract/assistant";
import { sessionsCreateChannel, sessionsWriteChannel } from "../../../shared/contract/terminals";
import { call } from "../../core";
import { layoutStore } from "./layout-store";
import { sessionStore } from "./session-store";
import { nextSessionTitle } from "./session-titles";

/** What a session starts with. It takes the size of its terminal as soon as that is on screen. */
export const SESSION_COLS = 80;
export const SESSION_ROWS = 24;

type Needs = {
  projectId: string;
  cwd: string;
  /** What to type once it is open: nothing, the line that starts Claude, or this text. */
  command: null | "claude" | (string & {});
  /** Whether it comes to the front. */
  activate: boolean;
};

/** Opens a terminal in the owner's shell and gives its id. */
export async function openSession({ projectId, cwd, command, activate }: Needs): Promise<string> {
  const { id, createdAt } = await call(sessionsCreateChannel, {
    projectId,
    cwd,
    cols: SESSION_COLS,
    rows: SESSION_ROWS,
  });
  const { sessions, addSession, setActive } = sessionStore.getState();
  const title = nextSessionTitle(sessions, projectId);
  addSession({ id, projectId, cwd, title, startedAt: createdAt });
  layoutStore.getState().addPane(id);
  if (activate) setActive(id);

  if (command !== null) {
    const line = command === "claude" ? await claudeLine() : command;
    await call(sessionsWriteChannel, { sessionId: id, data: `${line}\r` });
  }
  return id;
}

async function claudeLine(): Promise<string> {
  const { command } = await call(claudeStartCommandChannel, {});
  return command;
}

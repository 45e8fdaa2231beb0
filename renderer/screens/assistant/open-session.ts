import { claudeStartCommandChannel } from "../../../shared/contract/assistant";
import {
  type AgentName,
  sessionsCreateChannel,
  sessionsWriteChannel,
} from "../../../shared/contract/terminals";
import { call } from "../../core";
import { bringToScreen } from "./bring-to-screen";
import { layoutStore } from "./layout-store";
import { sessionStore } from "./session-store";
import { nextSessionTitle } from "./session-titles";
import { terminalOf } from "./terminal/session-terminal";

/** What a session starts with. It takes the size of its terminal as soon as that is on screen. */
export const SESSION_COLS = 80;
export const SESSION_ROWS = 24;

type Needs = {
  projectId: string;
  cwd: string;
  /** What works in it from the start. Without one it is a plain shell. */
  assistant?: AgentName;
  /** What Claude is to do first. */
  request?: string;
};

/** Opens a terminal in the owner's shell, once it is known that the assistant is there. */
export async function openSession({ projectId, cwd, assistant, request }: Needs): Promise<void> {
  const start = assistant && (await call(claudeStartCommandChannel, { agent: assistant, request }));
  const { id, createdAt } = await call(sessionsCreateChannel, {
    projectId,
    cwd,
    cols: SESSION_COLS,
    rows: SESSION_ROWS,
    agent: assistant,
  });
  const { sessions, addSession } = sessionStore.getState();
  const title = nextSessionTitle(sessions, projectId);
  addSession({ id, projectId, cwd, title, startedAt: createdAt, agent: assistant });
  layoutStore.getState().addPane(id);
  bringToScreen(id);
  if (!start) return;
  // A shell draws its line again, and worse, when the terminal changes under it.
  await terminalOf(id).isPlaced();
  await call(sessionsWriteChannel, { sessionId: id, data: `${start.command}\r` });
}

/*
 * Answers what a window asks of its terminals, mostly by passing it to the session manager, or to
 * the stream where an assistant or the printed text is concerned. Two requests are checked first:
 * creating needs a folder that exists, and writing to an assistant needs one in front. A refusal
 * is thrown before the manager is called, so it changes no session.
 */
import { randomUUID } from "node:crypto";
import { stat } from "node:fs/promises";
import { done } from "../../../shared/contract/answers";
import { claudeStartCommandChannel } from "../../../shared/contract/assistant";
import {
  type AgentName,
  sessionsAttachChannel,
  sessionsCreateChannel,
  sessionsKillChannel,
  sessionsResizeChannel,
  sessionsWriteChannel,
} from "../../../shared/contract/terminals";
import { t } from "../../../shared/texts/lookup";
import { hintError } from "../hint-error";
import type { Registry } from "../ipc/registry";
import type { PtyManager } from "./pty-manager";
import type { PtyStream } from "./pty-stream";

type Needs = {
  ptyManager: PtyManager;
  ptyStream: PtyStream;
  startCommand: (agent: AgentName, request?: string) => Promise<string>;
  whenEquipped: (projectId: string) => Promise<void>;
};

export function registerTerminals(
  registry: Registry,
  { ptyManager, ptyStream, startCommand, whenEquipped }: Needs,
) {
  registry.register(sessionsCreateChannel, async ({ cwd: folder, agent, ...request }) => {
    const status = await stat(folder).catch((cause) => {
      throw hintError(t("main.ipc.session.folderGone", { folder }), cause);
    });
    if (!status.isDirectory()) throw hintError(t("main.ipc.session.notAFolder", { folder }));
    // Has to be over before the shell starts. If it fails, no session is created.
    await whenEquipped(request.projectId);
    // The folder and the fresh id come after the spread, so nothing in the request can take their
    // place.
    const session = ptyManager.create({ ...request, cwd: folder, sessionId: randomUUID() });
    // The stream knows a session by its id, which exists only from here on.
    if (agent) ptyStream.agentStarts(session.id, agent);
    return session;
  });

  registry.register(sessionsWriteChannel, async ({ sessionId, data, toAgent, isAnswer }) => {
    // Plain keys skip this check. Without it, words meant for an assistant that has ended would
    // reach the shell, which could run them as a command.
    if (toAgent && !(await ptyStream.isAgentInFront(sessionId))) {
      throw new Error(`No assistant in session: ${sessionId}`);
    }
    ptyManager.write(sessionId, data, { isAnswer });
    return done;
  });

  registry.register(sessionsResizeChannel, async ({ sessionId, cols, rows }) => {
    ptyManager.resize(sessionId, cols, rows);
    return done;
  });

  registry.register(sessionsKillChannel, async ({ sessionId }) => {
    ptyManager.kill(sessionId);
    return done;
  });

  registry.register(sessionsAttachChannel, async ({ sessionId }) => ptyStream.attach(sessionId));

  registry.register(claudeStartCommandChannel, async ({ agent, request }) => ({
    command: await startCommand(agent, request),
  }));
}

import { join } from "node:path";
import { assistantAskedEvent } from "../../../shared/contract/assistant";
import type { ShellWindow } from "../../shell/shell";
import { describeError } from "../describe-error";
import { guardedFolder } from "../fs/guarded-folder";
import type { FolderWatch } from "../fs/watch-each-folder";
import { watchFolder } from "../fs/watch-folder";
import { pushTo } from "../ipc/push";
import { KORVEL_DIR } from "../scaffold/korvel-folder";
import { keepPicture, writeAnswer } from "./answers-folder";
import { removeRequest, type TakenRequest, takeRequest, waitingRequests } from "./ask-folder";
import { type CommandResult, NOT_READY_YET, type RunCommand, refusal } from "./command-result";
import { sweepOldFiles } from "./sweep-old-files";

const CANNOT_READ_REQUEST = "Korvel could not read that request.";
const COMMAND_FAILED = "Korvel could not finish that.";
const PUT_AWAY_BEFORE_IT_RAN =
  "Korvel did not do that: this project was closed in Korvel before its turn came. " +
  "Nothing was changed. Open the project in Korvel and ask again.";
const NOT_YOURS_TO_RUN =
  "Korvel did not run this: it appeared while Korvel was putting the folder back.";
const NOT_WATCHED =
  "Korvel did not do that: this project was not open in Korvel when it was asked. " +
  "Nothing was changed. Ask again.";

/** The folders above the requests count too: they can be deleted and made again. */
const TELLING_PATH = /^(?:\.korvel(?:\/ask(?:\/[\w-]+\.json)?)?)?\/?$/;

type Project = { projectId: string; localPath: string };
type Channel = Project & { folderWatch: FolderWatch };

export type AssistantRequests = ReturnType<typeof createAssistantRequests>;

/**
 * Answers what the assistant asks in the folder of the one project on screen, one request after the
 * other. A request that Korvel itself wrote, out of an earlier version, is never carried out.
 */
export function createAssistantRequests() {
  let runCommand: RunCommand = async () => refusal(NOT_READY_YET);
  let screen: ShellWindow | null = null;

  let wanted: Project | null = null;
  let opening = Promise.resolve();
  let channel: Channel | null = null;
  const reported = new Set<string>();
  /** The folders of listed projects that have been open before. */
  const familiar = new Set<string>();

  let writingTheFolder = 0;
  let isDraining = false;
  let isDrainDue = false;
  let lastAnswer = Promise.resolve();

  /** Resolves when the channel is open, or cannot be opened, which is only logged. */
  function watch(projectId: string, localPath: string): Promise<void> {
    if (wanted?.projectId === projectId && wanted.localPath === localPath) return opening;
    stop();
    wanted = { projectId, localPath };
    opening = open(wanted).catch((error) => reportOnce(projectId, error));
    return opening;
  }

  function stop(): void {
    wanted = null;
    channel?.folderWatch.close();
    channel = null;
  }

  async function open(project: Project): Promise<void> {
    const { projectId, localPath } = project;
    const wasHeld = writingTheFolder > 0;
    const folders = [`${KORVEL_DIR}/ask`, `${KORVEL_DIR}/answers`];
    for (const folder of folders) await guardedFolder(localPath).makeFolder(folder);
    // A folder from elsewhere may bring requests along, which nobody here has made.
    if (!familiar.has(localPath)) await discardWhatIsWaiting(localPath, NOT_WATCHED);
    familiar.add(localPath);
    if (wanted !== project) return;

    const folderWatch = watchFolder(
      localPath,
      drain,
      (error) => lose(opened, error),
      (path) => TELLING_PATH.test(path),
    );
    const opened = { projectId, localPath, folderWatch };
    channel = opened;

    for (const folder of folders) await sweepOldFiles(join(localPath, folder));
    if (wasHeld) await discardWhatIsWaiting(localPath, NOT_YOURS_TO_RUN);
    drain();
  }

  function lose(lost: Channel, error: unknown): void {
    if (channel !== lost) return;
    channel = null;
    reportOnce(lost.projectId, error);
  }

  function reportOnce(projectId: string, error: unknown): void {
    if (!reported.has(projectId)) log("could not be opened", error, projectId);
    reported.add(projectId);
  }

  /** However many notices come during one look at the folder, one more look follows. */
  async function drain(): Promise<void> {
    isDrainDue = true;
    if (isDraining) return;

    isDraining = true;
    while (isDrainDue) {
      isDrainDue = false;
      await drainOnce().catch((error) => log("could not be read", error));
    }
    isDraining = false;
  }

  async function drainOnce(): Promise<void> {
    const from = channel;
    if (!from) return;
    for (const id of await waitingRequests(from.localPath)) {
      if (channel !== from || writingTheFolder > 0) return;
      const taken = await takeRequest(from.localPath, id);
      if (taken) answerInTurn(from, taken);
    }
  }

  function answerInTurn(from: Channel, taken: TakenRequest): void {
    lastAnswer = lastAnswer
      .then(async () => writeAnswer(from.localPath, taken.id, await resultOf(from, taken)))
      .catch((error) => log("could not answer", error));
  }

  async function resultOf(from: Channel, { id, request }: TakenRequest): Promise<CommandResult> {
    if (!request) return refusal(CANNOT_READ_REQUEST);
    if (channel !== from) return refusal(PUT_AWAY_BEFORE_IT_RAN);

    const { command, args = [] } = request;
    if (screen) {
      pushTo(screen, assistantAskedEvent, { command }).catch((error) =>
        log("could not tell the screen", error),
      );
    }
    try {
      const keepBytes = (name: string | null, png: Uint8Array) =>
        keepPicture(from.localPath, name ?? id, png);
      return await runCommand(command, args, keepBytes, from.projectId);
    } catch (cause) {
      log("could not carry out a command", cause, command);
      return refusal(COMMAND_FAILED);
    }
  }

  /**
   * Runs work that writes a project's folder, and passes on how it ends. It doesn't wait for the
   * request in progress, which may be the one that asked for this work.
   */
  async function whileKorvelWritesTheFolder<Result>(
    localPath: string,
    doing: () => Promise<Result>,
  ): Promise<Result> {
    writingTheFolder++;
    try {
      return await doing();
    } finally {
      await discardWhatIsWaiting(localPath, NOT_YOURS_TO_RUN);
      writingTheFolder--;
      drain();
    }
  }

  function forget(localPath: string): void {
    familiar.delete(localPath);
  }

  function attachAssistantRequests(window: ShellWindow): void {
    screen = window;
    window.onClosed(() => {
      if (screen === window) screen = null;
      stop();
    });
  }

  function answerAssistantCommandsWith(run: RunCommand): void {
    runCommand = run;
  }

  return {
    watch,
    stop,
    forget,
    whileKorvelWritesTheFolder,
    attachAssistantRequests,
    answerAssistantCommandsWith,
  };
}

async function removeRequests(projectDir: string): Promise<string[]> {
  const removed: string[] = [];
  for (const id of await waitingRequests(projectDir)) {
    if (await removeRequest(projectDir, id)) removed.push(id);
  }
  return removed;
}

/** Answers what waits there, and carries out none of it. */
async function discardWhatIsWaiting(projectDir: string, why: string): Promise<void> {
  try {
    const removed = await removeRequests(projectDir);
    // Only now, since an answer can fail and a request that stays would be carried out.
    await Promise.all(removed.map((id) => writeAnswer(projectDir, id, refusal(why))));
  } catch (cause) {
    log("could not be cleared", cause);
  }
}

function log(what: string, error: unknown, ...details: string[]): void {
  console.error(`[korvel] the assistant channel ${what}`, ...details, describeError(error));
}

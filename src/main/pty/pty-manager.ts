import type { SessionMeta, TerminalSize } from "../../../shared/contract/terminals";
import { createListeners } from "../../../shared/listeners";
import { hintError } from "../hint-error";
import { isPowerShell } from "../system/owner-shell";
import type { Environment } from "../system/program-path";
import { createScrollback, type KeptOutput } from "./scrollback";
import { createShellInput } from "./shell-input";
import type { SpawnTerminal, Terminal } from "./terminal";

/** With this many characters on their way to the window, the program has to wait. */
const MOST_UNSHOWN = 1024 * 1024;

type Needs = {
  spawn: SpawnTerminal;
  defaultShell: string;
  defaultArgs: string[];
  /** Ends all that runs in these terminals. Resolves when it is gone, and never fails. */
  endTrees: (terminals: Terminal[]) => Promise<void>;
  /** Asked at every start, because a Node.js of Korvel's own may just have been installed. */
  env: () => Environment;
  /** Somebody has asked for something by Enter: the owner, or Korvel on the owner's behalf. */
  onLineSent?: (sessionId: string, projectId: string) => void;
};

export type SessionRequest = TerminalSize & {
  sessionId: string;
  projectId: string;
  cwd: string;
  shell?: string;
  args?: string[];
  env?: Record<string, string>;
};

/** The chunk counts as not shown until the promise that a listener may give back resolves. */
type DataListener = (sessionId: string, chunk: string, seq: number) => unknown;

type Session = {
  meta: SessionMeta;
  isPrompt: boolean;
  scrollback: KeptOutput;
  unshown: number;
  /** Null once it has closed. The session stays known, and an app may start a thousand times. */
  open: OpenTerminal | null;
};

type OpenTerminal = {
  terminal: Terminal;
  type: (data: string) => void;
  stopHearing: () => void;
};

export type PtyManager = ReturnType<typeof createPtyManager>;

/** Owns every terminal: the owner's shells, the assistants, the project's app and its installs. */
export function createPtyManager(needs: Needs) {
  const sessions = new Map<string, Session>();
  const endings = new Set<Promise<void>>();
  const dataListeners: DataListener[] = [];
  const exits = createListeners<[sessionId: string, exitCode: number]>();

  function create(request: SessionRequest): SessionMeta {
    const { sessionId, projectId, cwd, cols, rows } = request;
    if (sessions.has(sessionId)) throw new Error(`Session already exists: ${sessionId}`);

    const isPrompt = request.shell === undefined && request.args === undefined;
    const shell = request.shell ?? needs.defaultShell;
    const args = request.args ?? (isPrompt ? needs.defaultArgs : []);
    const env = { ...needs.env(), ...request.env };
    const terminal = needs.spawn(shell, args, { cwd, cols, rows, env });

    const input = createShellInput({ shell, write: terminal.write });
    const session: Session = {
      meta: {
        id: sessionId,
        projectId,
        cwd,
        pid: terminal.pid,
        status: "running",
        createdAt: Date.now(),
      },
      isPrompt,
      scrollback: createScrollback(),
      unshown: 0,
      open: {
        terminal,
        // PowerShell loses nothing that is typed early.
        type: isPrompt && !isPowerShell(shell) ? input.type : terminal.write,
        stopHearing() {
          input.stop();
          stopData();
          stopExit();
        },
      },
    };
    const stopData = terminal.onData((chunk) => {
      input.hear(chunk);
      tellData(session, chunk);
    });
    const stopExit = terminal.onExit((exitCode) => {
      input.stop();
      markExited(session);
      session.open = null;
      exits.tell(sessionId, exitCode);
    });
    sessions.set(sessionId, session);
    return session.meta;
  }

  /** In one step, so that a view which attaches misses no chunk and shows none twice. */
  function tellData(session: Session, chunk: string): void {
    const seq = session.scrollback.add(chunk);
    const shown = dataListeners.map((hear) => hear(session.meta.id, chunk, seq));

    holdBack(session, chunk.length);
    Promise.allSettled(shown).then(() => holdBack(session, -chunk.length));
  }

  function holdBack(session: Session, more: number): void {
    const before = session.unshown;
    session.unshown += more;
    if (session.unshown > MOST_UNSHOWN) session.open?.terminal.pause();
    else if (before > MOST_UNSHOWN) session.open?.terminal.resume();
  }

  function find(sessionId: string): Session {
    const session = sessions.get(sessionId);
    // The window remembers those of an earlier run, and asks whether they are still there.
    if (!session) throw hintError(`Unknown session: ${sessionId}`);
    return session;
  }

  function write(sessionId: string, data: string, { isAnswer = false } = {}): void {
    const { meta, open } = find(sessionId);
    if (meta.status === "exited") return;
    open?.type(data);
    if (data.includes("\r") && !isAnswer) needs.onLineSent?.(sessionId, meta.projectId);
  }

  function resize(sessionId: string, cols: number, rows: number): void {
    const { meta, open } = find(sessionId);
    if (meta.status === "running") open?.terminal.resize(cols, rows);
  }

  function kill(sessionId: string): void {
    const session = find(sessionId);
    session.scrollback.release();
    if (session.meta.status === "exited") return;
    markExited(session);
    end([session]);
  }

  function end(ended: Session[]): void {
    const terminals = ended.flatMap(({ open }) => open?.terminal ?? []);
    if (terminals.length === 0) return;
    const ending = needs.endTrees(terminals).then(() => {
      for (const terminal of terminals) terminal.close();
      endings.delete(ending);
    });
    endings.add(ending);
  }

  /** Resolves when nothing runs any more that was started in a killed terminal. */
  async function killedAreGone(): Promise<void> {
    await Promise.all(endings);
  }

  /** Resolves when nothing runs any more that was started in a terminal. */
  async function disposeAll(): Promise<void> {
    const all = [...sessions.values()];
    sessions.clear();
    for (const { open } of all) open?.stopHearing();
    end(all.filter(({ meta }) => meta.status === "running"));
    await killedAreGone();
  }

  function list(projectId?: string): SessionMeta[] {
    const all = [...sessions.values()].map(metaOf);
    return projectId ? all.filter((meta) => meta.projectId === projectId) : all;
  }

  return {
    create,
    write,
    resize,
    kill,
    killedAreGone,
    /** Whether the owner was given a shell, and not a command that Korvel runs. */
    isPrompt: (sessionId: string) => find(sessionId).isPrompt,
    scrollbackOf: (sessionId: string) => find(sessionId).scrollback.read(),
    list,
    onData: (hear: DataListener) => void dataListeners.push(hear),
    onExit: exits.add,
    disposeAll,
  };
}

/** With the number that its program has by now. */
function metaOf({ meta, open }: Session): SessionMeta {
  return open ? { ...meta, pid: open.terminal.pid } : meta;
}

function markExited(session: Session): void {
  session.meta = { ...session.meta, status: "exited" };
}

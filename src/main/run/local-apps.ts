import type { KorvelProject } from "../../../shared/contract/projects";
import type { SessionMeta } from "../../../shared/contract/terminals";
import { createListeners } from "../../../shared/listeners";
import { isPortInUse } from "../ports/is-port-in-use";
import { createPortWatch, type PortWatch } from "../ports/port-watch";
import { createWhoseListener, type Whose, type WhoseListener } from "../ports/whose-listener";
import type { PtyManager } from "../pty/pty-manager";

/** Where a project's app may run. */
type Place = {
  projectId: string;
  folder: string;
  /** The terminal in which it runs; null when it was started outside Korvel. */
  sessionId: string | null;
  /** Korvel started it as the project's app. */
  isStart: boolean;
};

type LocalApp = Pick<Place, "sessionId"> & {
  /** Where it answers, or did before it fell silent. */
  port: number | null;
  address: string | null;
  answers: boolean;
};

type Needs = Pick<PtyManager, "list" | "isPrompt" | "onExit" | "killedAreGone">;
type Watched = Place & {
  watch: PortWatch;
  /** The port that Korvel keeps for the app, while another program holds it. */
  takenPort: number | null;
};
export type LocalApps = ReturnType<typeof createLocalApps>;

/** Knows of each project's app whether it runs on this computer, where, and whether it answers there. */
export function createLocalApps(ptyManager: Needs) {
  const inTerminals = new Map<string, Watched>();
  const listeners = new Map<string, WhoseListener>();
  const changes = createListeners<[Place]>();
  let onScreen: Pick<KorvelProject, "id" | "localPath" | "port"> | null = null;
  /** The app of the project on screen at its own port, whoever has started it. */
  let outside: Watched | null = null;
  /** Where somebody says that a project's app is. */
  let said: { projectId: string; port: number } | null = null;

  ptyManager.onExit((sessionId) => {
    const app = inTerminals.get(sessionId);
    if (!app) return;
    app.watch.stop();
    inTerminals.delete(sessionId);
    // What answered there until now was this app.
    if (onScreen?.id === app.projectId) watchOutside(onScreen);
    changes.tell({ ...app, sessionId: null });
  });

  function watch(place: Place, given: number | null): Watched {
    const whoseAt = whoseListener(place.projectId, place.folder);
    // Owner and assistant speak of any address in their terminals.
    const isTalk = place.sessionId !== null && !place.isStart;
    async function mayBeApp(port: number, hasNamedOthers: boolean): Promise<boolean> {
      // Nothing answered there before Korvel gave it to the app. One that runs elsewhere has left it free.
      if (place.isStart && port === given && !hasNamedOthers) return isPortInUse(port);
      const whose = await whoseAt(port);
      if (port === given && place.sessionId === null) noteWhose(port, whose);
      return whose === "the project's" || (whose === "unknown" && !isTalk);
    }
    function noteWhose(port: number, whose: Whose | null): void {
      const takenPort = whose === "another's" ? port : null;
      if (takenPort === watched.takenPort) return;
      watched.takenPort = takenPort;
      changed();
    }
    const changed = () => changes.tell(place);
    const watched: Watched = {
      ...place,
      watch: createPortWatch({ given, mayBeApp, changed }),
      takenPort: null,
    };
    return watched;
  }

  /** One for all who ask about a project, since asking anew takes time. */
  function whoseListener(projectId: string, folder: string): WhoseListener {
    const key = JSON.stringify([projectId, folder]);
    const running = () => ptyManager.list(projectId).filter(({ status }) => status === "running");
    const whoseAt =
      listeners.get(key) ??
      createWhoseListener(() => ({ folder, shellPids: running().map(({ pid }) => pid) }));
    listeners.set(key, whoseAt);
    return whoseAt;
  }

  /** Korvel has just started the project's app in this terminal, and gave it the port. */
  function started({ id, projectId, cwd: folder }: SessionMeta, port: number | null): void {
    inTerminals.set(id, watch({ projectId, folder, sessionId: id, isStart: true }, port));
  }

  /** What runs in the terminal says that it serves on these ports. */
  function named(sessionId: string, ports: readonly number[]): void {
    const app = inTerminals.get(sessionId) ?? startedByOthers(sessionId);
    app?.watch.name(ports);
  }

  /** The owner and the assistant start apps at a prompt. Korvel's other commands are none. */
  function startedByOthers(sessionId: string): Watched | null {
    const session = ptyManager.list().find(({ id }) => id === sessionId);
    if (!session || !ptyManager.isPrompt(sessionId)) return null;
    const { projectId, cwd: folder } = session;
    const app = watch({ projectId, folder, sessionId, isStart: false }, null);
    inTerminals.set(sessionId, app);
    return app;
  }

  async function watchOutside(project: typeof onScreen): Promise<void> {
    onScreen = project;
    const before = outside;
    outside = null;
    before?.watch.stop();
    if (before?.takenPort) changes.tell(before);
    // An app that was just stopped may still be answering its last requests.
    await ptyManager.killedAreGone();
    if (!project || onScreen !== project || outside) return;
    const { id: projectId, localPath: folder, port = null } = project;
    const saidPort = said?.projectId === projectId ? said.port : null;
    if (port === null && saidPort === null) return;
    outside = watch({ projectId, folder, sessionId: null, isStart: false }, port);
    if (saidPort !== null) outside.watch.name([saidPort]);
  }

  function saidToBeAt(projectId: string, port: number): void {
    said = { projectId, port };
    if (outside?.projectId === projectId) outside.watch.name([port]);
    else if (onScreen?.id === projectId) watchOutside(onScreen);
  }

  function portRecorded(projectId: string, port: number): void {
    if (onScreen?.id === projectId) watchOutside({ ...onScreen, port });
  }

  /** Null when nothing runs that could be the project's app. */
  function of(projectId: string): LocalApp | null {
    const apps = [...(outside ? [outside] : []), ...inTerminals.values()].filter(
      (app) => app.projectId === projectId,
    );
    const app =
      apps.findLast(({ isStart }) => isStart) ?? apps.findLast(({ watch }) => watch.answers());
    if (!app) return null;
    const port = app.watch.port();
    return {
      sessionId: app.sessionId,
      port,
      address: port === null ? null : `http://localhost:${port}/`,
      answers: app.watch.answers(),
    };
  }

  /** The port of the project on screen, while another program holds it. */
  function takenPort(projectId: string): number | null {
    return outside?.projectId === projectId ? outside.takenPort : null;
  }

  /** Null while nothing answers that runs in this terminal. */
  function portOf(sessionId: string): number | null {
    const watch = inTerminals.get(sessionId)?.watch;
    return watch?.answers() ? watch.port() : null;
  }

  return {
    started,
    named,
    shown: watchOutside,
    portRecorded,
    saidToBeAt,
    of,
    takenPort,
    portOf,
    whoseListener,
    onChange: changes.add,
  };
}

import type { KorvelProject } from "../../../shared/contract/projects";
import type { SessionMeta } from "../../../shared/contract/terminals";
import { createListeners } from "../../../shared/listeners";
import { createPortWatch, type PortWatch } from "../ports/port-watch";
import type { PtyManager } from "../pty/pty-manager";

/** Where a project's app may run. */
type Place = {
  projectId: string;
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
type Watched = Place & { watch: PortWatch };
export type LocalApps = ReturnType<typeof createLocalApps>;

/** Knows of each project's app whether it runs on this computer, where, and whether it answers there. */
export function createLocalApps(ptyManager: Needs) {
  const inTerminals = new Map<string, Watched>();
  const changes = createListeners<[Place]>();
  let onScreen: Pick<KorvelProject, "id" | "port"> | null = null;
  /** What answers at the port of the project on screen, whoever has started it. */
  let outside: Watched | null = null;

  ptyManager.onExit((sessionId) => {
    const app = inTerminals.get(sessionId);
    if (!app) return;
    app.watch.stop();
    inTerminals.delete(sessionId);
    // What answered there until now was this app.
    if (onScreen?.id === app.projectId) watchOutside(onScreen);
    changes.tell({ ...app, sessionId: null });
  });

  function watch(place: Place, port: number | null): Watched {
    return { ...place, watch: createPortWatch(port, () => changes.tell(place)) };
  }

  /** Korvel has just started the project's app in this terminal, and gave it the port. */
  function started({ id, projectId }: SessionMeta, port: number | null): void {
    inTerminals.set(id, watch({ projectId, sessionId: id, isStart: true }, port));
  }

  /** What runs in the terminal says that it serves on these ports. */
  function named(sessionId: string, ports: readonly number[]): void {
    const app = inTerminals.get(sessionId) ?? startedByOthers(sessionId);
    app?.watch.name(ports.filter((port) => !isAnotherApp(port, app.projectId)));
  }

  /** Whether the app of another project answers there. An assistant may speak of one. */
  function isAnotherApp(port: number, projectId: string): boolean {
    return [...inTerminals.values()].some(
      ({ watch, ...app }) =>
        app.projectId !== projectId && watch.answers() && watch.port() === port,
    );
  }

  /** The owner and the assistant start apps at a prompt. Korvel's other commands are none. */
  function startedByOthers(sessionId: string): Watched | null {
    const session = ptyManager.list().find(({ id }) => id === sessionId);
    if (!session || !ptyManager.isPrompt(sessionId)) return null;
    const app = watch({ projectId: session.projectId, sessionId, isStart: false }, null);
    inTerminals.set(sessionId, app);
    return app;
  }

  async function watchOutside(project: typeof onScreen): Promise<void> {
    onScreen = project;
    outside?.watch.stop();
    outside = null;
    // An app that was just stopped may still be answering its last requests.
    await ptyManager.killedAreGone();
    if (onScreen !== project || outside || !project?.port) return;
    outside = watch({ projectId: project.id, sessionId: null, isStart: false }, project.port);
  }

  function portRecorded(projectId: string, port: number): void {
    if (onScreen?.id === projectId) watchOutside({ id: projectId, port });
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
    of,
    portOf,
    isAnotherApp,
    onChange: changes.add,
  };
}

import type { FolderWatch } from "../fs/watch-each-folder";

const QUIET_MS = 500;
const MOST_WAIT_MS = 2000;

type Needs = {
  watchImpl: (
    folder: string,
    onChange: () => void,
    onDead: (error: unknown) => void,
  ) => FolderWatch;
  /** Hears of a burst of changes once. */
  emit: (projectId: string) => void;
  /** Hears of a project once, however often its folder fails. */
  unwatchable: (projectId: string, error: unknown) => void;
};

/** Watches the folder of one project at a time, the one on screen. */
export function createProjectWatcher({ watchImpl, emit, unwatchable }: Needs) {
  const reported = new Set<string>();
  let open: { projectId: string; folder: string; watch?: FolderWatch } | null = null;
  let quiet: NodeJS.Timeout | undefined;
  let ceiling: NodeJS.Timeout | undefined;

  function watch(projectId: string, folder: string): void {
    if (open?.projectId === projectId && open.folder === folder) return;
    stop();

    const mine: typeof open = { projectId, folder };
    open = mine;
    const change = () => {
      if (open !== mine) return;
      clearTimeout(quiet);
      quiet = setTimeout(tell, QUIET_MS, projectId);
      ceiling ??= setTimeout(tell, MOST_WAIT_MS, projectId);
    };
    const fail = (error: unknown) => {
      if (open !== mine) return;
      stop();
      if (reported.has(projectId)) return;
      reported.add(projectId);
      unwatchable(projectId, error);
    };

    try {
      mine.watch = watchImpl(folder, change, fail);
      // It can fail while it starts.
      if (open !== mine) mine.watch.close();
    } catch (error) {
      fail(error);
    }
  }

  /** A notice that still waits is dropped. */
  function stop(): void {
    clearTimers();
    open?.watch?.close();
    open = null;
  }

  function tell(projectId: string): void {
    clearTimers();
    emit(projectId);
  }

  function clearTimers(): void {
    clearTimeout(quiet);
    clearTimeout(ceiling);
    ceiling = undefined;
  }

  return { watch, stop };
}

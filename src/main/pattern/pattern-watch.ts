import type { PatternReport } from "../../../shared/contract/pattern";
import { logFailure } from "../log-failure";

const DEBOUNCE_MS = 1000;

type Needs = {
  patternFor: (projectId: string) => Promise<PatternReport>;
  /** Hears of a project whose report is another one, or whose check has begun or ceased to fail. */
  emit: (projectId: string) => void;
};
type Held = {
  last: { report: PatternReport; key: string } | null;
  looking: Promise<PatternReport> | null;
  failed: boolean;
  /** The number of the newest check. What an older one finds later is no news. */
  seq: number;
  timer?: NodeJS.Timeout;
};

export type PatternWatch = ReturnType<typeof createPatternWatch>;

/** Holds the newest report of each project, so that everyone may ask as often as they like. */
export function createPatternWatch({ patternFor, emit }: Needs) {
  const projects = new Map<string, Held>();

  function heldOf(projectId: string): Held {
    const held = projects.get(projectId) ?? { last: null, looking: null, failed: false, seq: 0 };
    projects.set(projectId, held);
    return held;
  }

  async function check(projectId: string): Promise<PatternReport> {
    const { looking, last } = heldOf(projectId);
    if (looking) return looking;
    // Of a Python that the owner has got meanwhile, nobody tells.
    if (last && lacksPython(last.report)) return look(projectId, true);
    return last?.report ?? look(projectId, false);
  }

  /** Checks anew, and tells everyone when that brings something new. */
  function fresh(projectId: string): Promise<PatternReport> {
    clearTimeout(heldOf(projectId).timer);
    return look(projectId, true);
  }

  function opened(projectId: string): void {
    fresh(projectId).catch((error) => logFailure(`pattern check failed ${projectId}`, error));
  }

  /** Checks anew once all is quiet. */
  function changed(projectId: string): void {
    const held = heldOf(projectId);
    clearTimeout(held.timer);
    held.timer = setTimeout(opened, DEBOUNCE_MS, projectId);
  }

  function look(projectId: string, announce: boolean): Promise<PatternReport> {
    const held = heldOf(projectId);
    const looking = inspect(projectId, held, announce).finally(() => {
      if (held.looking === looking) held.looking = null;
    });
    held.looking = looking;
    return looking;
  }

  async function inspect(projectId: string, held: Held, announce: boolean) {
    held.seq += 1;
    const { seq } = held;
    try {
      const report = await patternFor(projectId);
      if (seq !== held.seq) return held.looking ?? held.last?.report ?? report;

      const key = JSON.stringify(report);
      // Whoever heard of the failure waits to hear that it is over.
      const isNews = held.failed || (announce && key !== held.last?.key);
      held.last = { report, key };
      held.failed = false;
      if (isNews) emit(projectId);
      return report;
    } catch (cause) {
      if (seq === held.seq) {
        const isNews = announce && !held.failed;
        held.last = null;
        held.failed = true;
        if (isNews) emit(projectId);
      }
      throw cause;
    }
  }

  return { check, fresh, opened, changed };
}

function lacksPython({ stack, parts }: PatternReport): boolean {
  return stack === "python" && parts.some(({ id, ok }) => id === "runtime" && !ok);
}

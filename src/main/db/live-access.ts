import { setTimeout as pauseFor } from "node:timers/promises";
import type { LiveStatus } from "../../../shared/contract/live";
import type { PlaceDbTarget } from "../../../shared/contract/place-data";
import type { KorvelProject } from "../../../shared/contract/projects";
import { t } from "../../../shared/texts/lookup";
import type { RailwayKeys } from "../credentials/railway-keys";
import { describeError } from "../describe-error";
import { hintError } from "../hint-error";
import { joining } from "../joining";
import type { ProjectStore } from "../projects/project-store";
import { explaining } from "../railway/explaining";
import {
  findPlaceDatabase,
  proxyConnectionString,
  publicAddressOf,
} from "../railway/place-database";
import type { RailwayClient } from "../railway/railway-client";
import { isProjectGone } from "../railway/recorded-project";
import { createTurns } from "../turns";
import { createPostgresReader } from "./postgres-reader";

/** Live closes by itself when nobody has used it for this long. */
const LIVE_IDLE_MS = 30 * 60_000;
const OPEN_WAIT_MS = 45_000;
const OPEN_POLL_MS = 1500;
/** An address that Railway was asked for can still appear within this time. */
const MAY_APPEAR_MS = 120_000;
/** Stands in the record for an opening that has to end, however lately it was used. */
const HAS_TO_END = 0;

type Project = { projectId: string };
type Needs = {
  projectStore: Pick<ProjectStore, "get" | "list" | "update">;
  railwayKeys: Pick<RailwayKeys, "has">;
  railwayFor: (projectId: string) => RailwayClient;
  now?: () => number;
  pause?: (ms: number) => Promise<unknown>;
};
export type LiveAccess = ReturnType<typeof createLiveAccess>;

/**
 * Opens Live's database to the internet for a while. The project's record of it is there before the
 * address, and as long as the address may be: what is recorded is closed, whatever happened meanwhile.
 */
export function createLiveAccess(needs: Needs) {
  const { projectStore, railwayKeys, railwayFor, now = Date.now, pause = pauseFor } = needs;
  const inTurn = createTurns();
  const openings = new Map<string, AbortController>();

  async function liveStatus({ projectId }: Project): Promise<LiveStatus> {
    const project = await projectStore.get(projectId);
    // An address is worth nothing before the database answers there.
    if (!project || openings.has(projectId)) return { state: "closed" };
    const database = await lookFor(project);
    const address = database && (await publicAddressOf(railwayFor(projectId), database));
    return address ? openAt(address, project.liveOpen?.lastUsedAt ?? now()) : { state: "closed" };
  }

  const openLive = joining(async ({ projectId }: Project): Promise<LiveStatus> => {
    const opening = new AbortController();
    openings.set(projectId, opening);
    try {
      return await inTurn(projectId, () => openUnless(opening.signal, projectId));
    } finally {
      openings.delete(projectId);
    }
  });

  async function openUnless(stopped: AbortSignal, projectId: string): Promise<LiveStatus> {
    const client = railwayFor(projectId);
    const project = await projectStore.get(projectId);
    const database = project && (await findPlaceDatabase(client, project, "live"));
    if (!database) throw hintError(t("main.live.noLiveInformation"));

    const address = await publicAddressOf(client, database);
    if (stopped.aborted) return { state: "could-not-open" };
    const { serviceId } = database;
    if (address) return markOpen(projectId, serviceId, address);

    const liveOpen = { openedAt: now(), lastUsedAt: now(), serviceId };
    await projectStore.update(projectId, { liveOpen });
    try {
      await client.databasePublicAddress(database);
      const made = await waitFor(() => publicAddressOf(client, database), stopped);
      const answers = async (at: PlaceDbTarget) => {
        const reader = createPostgresReader(await proxyConnectionString(client, database, at));
        await reader.listTables();
        return at;
      };
      const answering = made && (await waitFor(() => answers(made).catch(() => null), stopped));
      if (answering) return await markOpen(projectId, serviceId, answering);
    } catch (cause) {
      await tryToRemoveAddress(projectId);
      throw cause;
    }
    await tryToRemoveAddress(projectId);
    return { state: "could-not-open" };
  }

  /** Looks again until there is something, nobody wants it any more or it takes too long. */
  async function waitFor<Found>(
    look: () => Promise<Found | null>,
    stopped: AbortSignal,
  ): Promise<Found | null> {
    const isStopped = new Promise<null>((resolve) => {
      stopped.addEventListener("abort", () => resolve(null), { once: true });
    });
    const latest = now() + OPEN_WAIT_MS;
    while (!stopped.aborted) {
      const found = await Promise.race([look(), isStopped]);
      if (found !== null || now() >= latest) return found;
      await Promise.race([pause(OPEN_POLL_MS), isStopped]);
    }
    return null;
  }

  async function markOpen(
    projectId: string,
    serviceId: string,
    address: PlaceDbTarget,
  ): Promise<LiveStatus> {
    const lastUsedAt = now();
    const openedAt = (await projectStore.get(projectId))?.liveOpen?.openedAt ?? lastUsedAt;
    await projectStore.update(projectId, { liveOpen: { openedAt, lastUsedAt, serviceId } });
    return openAt(address, lastUsedAt);
  }

  /** Also ends an opening that is under way. */
  function closeLive(project: Project): Promise<LiveStatus> {
    openings.get(project.projectId)?.abort();
    return closeForGood(project);
  }

  const closeForGood = joining(({ projectId }: Project) =>
    inTurn(projectId, async (): Promise<LiveStatus> => {
      while (!(await removeAddress(projectId))) await pause(OPEN_POLL_MS);
      return { state: "closed" };
    }),
  );

  /** False while the address may still appear. The record stays until then, and when this fails. */
  async function removeAddress(projectId: string): Promise<boolean> {
    const project = await projectStore.get(projectId);
    if (!project) return true;
    const { liveOpen } = project;
    if (liveOpen) {
      await projectStore.update(projectId, { liveOpen: { ...liveOpen, lastUsedAt: HAS_TO_END } });
    }

    const client = railwayFor(projectId);
    const database = await findPlaceDatabase(client, project, "live").catch((cause) => {
      // Its databases went with it, and their addresses.
      if (isProjectGone(cause)) return null;
      throw cause;
    });
    const wasThere = database !== null && (await client.closeDatabasePublicAddress(database));
    const mayAppear = liveOpen && Math.abs(now() - liveOpen.openedAt) < MAY_APPEAR_MS;
    if (database && !wasThere && mayAppear) return false;
    await projectStore.update(projectId, { liveOpen: null });
    return true;
  }

  /** What fails here is left to the next sweep. */
  async function tryToRemoveAddress(projectId: string): Promise<void> {
    await removeAddress(projectId).catch((error) => tellNotClosed(projectId, error));
  }

  async function touchLive({ projectId }: Project): Promise<void> {
    const liveOpen = (await projectStore.get(projectId))?.liveOpen;
    if (!liveOpen || liveOpen.lastUsedAt === HAS_TO_END) return;
    await projectStore.update(projectId, { liveOpen: { ...liveOpen, lastUsedAt: now() } });
  }

  async function keepOpen(project: Project): Promise<LiveStatus> {
    await touchLive(project);
    return liveStatus(project);
  }

  /** For a project that Korvel soon cannot reach any more. One without an opening needs no network. */
  async function closeIfOpen(projectId: string): Promise<void> {
    const project = await projectStore.get(projectId);
    if (project?.liveOpen || openings.has(projectId)) await closeLive({ projectId });
  }

  /** Closes what has to be: everything, or only what nobody has used for long. */
  async function sweepLive(which: "all" | "idle"): Promise<void> {
    const projects = await projectStore.list().catch((error) => {
      console.error("[korvel] could not check whether Live was left open", describeError(error));
      return [];
    });
    const isDue = ({ id, liveOpen }: KorvelProject) =>
      which === "all"
        ? liveOpen || openings.has(id)
        : liveOpen && !openings.has(id) && Math.abs(now() - liveOpen.lastUsedAt) >= LIVE_IDLE_MS;
    // One that Railway does not answer for must not keep the others open.
    await Promise.all(
      projects.filter(isDue).map(async ({ id }) => {
        try {
          await railwayKeys.has(id);
          await closeLive({ projectId: id });
        } catch (error) {
          tellNotClosed(id, error);
        }
      }),
    );
  }

  /** Nobody is asked to unlock the keys again just for a look. */
  async function lookFor(project: KorvelProject) {
    if (!project.live) return null;
    await railwayKeys.has(project.id);
    return findPlaceDatabase(railwayFor(project.id), project, "live");
  }

  return {
    status: explaining(liveStatus),
    open: explaining(openLive),
    close: explaining(closeLive),
    keepOpen: explaining(keepOpen),
    closeIfOpen: explaining(closeIfOpen),
    touch: touchLive,
    sweep: sweepLive,
  };
}

function openAt(address: PlaceDbTarget, lastUsedAt: number): LiveStatus {
  return { state: "open", address, closesAt: lastUsedAt + LIVE_IDLE_MS };
}

function tellNotClosed(projectId: string, error: unknown): void {
  console.error("[korvel] could not close Live for a project", projectId, describeError(error));
}

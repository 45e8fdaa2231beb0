import { z } from "zod";
import { useStore } from "zustand";
import { createStore } from "zustand/vanilla";
import { agentNameSchema } from "../../../shared/contract/terminals";

const windowSessionSchema = z.object({
  id: z.string(),
  projectId: z.string(),
  cwd: z.string(),
  title: z.string(),
  startedAt: z.number(),
  status: z.enum(["running", "exited"]),
  exitCode: z.number().nullable(),
  /** Where an app answers that runs in it, and since when it does or does not. */
  port: z.number().nullable(),
  portChangedAt: z.number(),
  /** An app has answered in it. */
  hasServed: z.boolean(),
  /** The assistant that works in it, from the moment in which it is started. */
  agent: agentNameSchema.nullable(),
  endedAt: z.number().nullable(),
  /** The run script of a session that runs the app, which is never shown as a terminal. */
  appScript: z.string().nullable(),
  /** The app was started without all of its packages. */
  lackedPackages: z.boolean(),
  /** It gets the packages that an app needs. */
  isInstall: z.boolean(),
  stoppedByUser: z.boolean(),
});
/** What the window knows of a terminal session that it opened. */
export type WindowSession = z.infer<typeof windowSessionSchema>;

type NewSession = Pick<WindowSession, "id" | "projectId" | "cwd" | "title"> &
  Partial<
    Pick<WindowSession, "startedAt" | "agent" | "appScript" | "lackedPackages" | "isInstall">
  >;

export const sessionRecordsSchema = z.object({
  /** Of all projects, in the order in which they were opened. */
  sessions: windowSessionSchema.array(),
  /** One for the whole window: it may name the session of a project that is not open now. */
  activeId: z.string().nullable(),
  /** The sessions that the owner had on screen, the latest first. */
  recentIds: z.string().array(),
});

type SessionState = z.infer<typeof sessionRecordsSchema> & {
  /** By session. Within the records, each busy terminal would have most of the window drawn anew. */
  lastOutputAt: { [id: string]: number };
  addSession: (session: NewSession) => void;
  setActive: (id: string) => void;
  markStopRequested: (id: string) => void;
  applySignals: (id: string, signals: Pick<WindowSession, "port" | "agent">) => void;
  touchOutput: (id: string, at: number) => void;
  markExited: (id: string, exitCode: number) => void;
  removeSession: (id: string) => void;
};

export function createSessionStore() {
  return createStore<SessionState>((set, get) => {
    function change(id: string, fields: Partial<WindowSession>) {
      set(({ sessions }) => ({
        sessions: sessions.map((session) =>
          session.id === id ? { ...session, ...fields } : session,
        ),
      }));
    }

    return {
      sessions: [],
      activeId: null,
      recentIds: [],
      lastOutputAt: {},
      addSession: ({
        startedAt = Date.now(),
        agent = null,
        appScript = null,
        lackedPackages = false,
        isInstall = false,
        ...session
      }) =>
        set(({ sessions, activeId, recentIds }) => ({
          activeId: activeId ?? session.id,
          recentIds: activeId === null ? latestFirst(session.id, recentIds) : recentIds,
          sessions: [
            ...sessions,
            {
              ...session,
              startedAt,
              appScript,
              lackedPackages,
              isInstall,
              status: "running",
              exitCode: null,
              port: null,
              portChangedAt: startedAt,
              hasServed: false,
              agent,
              endedAt: null,
              stoppedByUser: false,
            },
          ],
        })),
      setActive: (id) =>
        set(({ recentIds }) => ({ activeId: id, recentIds: latestFirst(id, recentIds) })),
      markStopRequested: (id) => change(id, { stoppedByUser: true }),
      applySignals: (id, { port, agent }) =>
        set(({ sessions }) => ({
          sessions: sessions.map((session) => {
            if (session.id !== id) return session;
            const portChangedAt = port === session.port ? session.portChangedAt : Date.now();
            const hasServed = session.hasServed || port !== null;
            return { ...session, agent, port, portChangedAt, hasServed };
          }),
        })),
      touchOutput: (id, at) =>
        set(({ lastOutputAt }) => ({ lastOutputAt: { ...lastOutputAt, [id]: at } })),
      markExited: (id, exitCode) => {
        const isNews = get().sessions.some((each) => each.id === id && each.status === "running");
        if (isNews) change(id, { status: "exited", exitCode, endedAt: Date.now() });
      },
      removeSession: (id) =>
        set((before) => {
          const place = before.sessions.findIndex((session) => session.id === id);
          const sessions = before.sessions.filter((session) => session.id !== id);
          const recentIds = before.recentIds.filter((recent) => recent !== id);
          const { [id]: _gone, ...lastOutputAt } = before.lastOutputAt;
          const left = { sessions, recentIds, lastOutputAt };
          if (before.activeId !== id) return left;

          const neighbour = sessions[place] ?? sessions[place - 1] ?? sessions[0];
          // Another project keeps what the owner had on screen there.
          const isInView = neighbour?.projectId === before.sessions[place]?.projectId;
          return {
            ...left,
            activeId: neighbour?.id ?? null,
            recentIds: neighbour && isInView ? latestFirst(neighbour.id, recentIds) : recentIds,
          };
        }),
    };
  });
}

export const sessionStore = createSessionStore();

export function useSessions<Part>(select: (state: SessionState) => Part): Part {
  return useStore(sessionStore, select);
}

function latestFirst(id: string, recentIds: string[]): string[] {
  return [id, ...recentIds.filter((recent) => recent !== id)];
}

/** Which of some sessions the owner had on screen last. */
export function latestOf(ids: string[], recentIds: string[]): string | undefined {
  return recentIds.find((id) => ids.includes(id)) ?? ids[0];
}

/** The assistant to type a request into: the one that the owner turned to, or else the first. */
export function assistantToAsk(
  sessions: WindowSession[],
  projectId: string,
  activeId: string | null,
): string | null {
  const assistants = sessions.filter(
    ({ projectId: id, status, agent, appScript }) =>
      id === projectId && status === "running" && agent !== null && appScript === null,
  );
  return (assistants.find(({ id }) => id === activeId) ?? assistants[0])?.id ?? null;
}

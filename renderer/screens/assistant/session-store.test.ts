/*
 * Checks the session store's rules through its own actions: what follows a closed session, where
 * output times are kept, how port changes are dated, and which assistant gets a request. Each test
 * builds a fresh store, so nothing carries over. Actions taken once from getState() stay usable,
 * but state has to be read again after an action, because updates replace objects instead of
 * changing them.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { assistantToAsk, createSessionStore, latestOf } from "./session-store";

function storeWith(...sessions: [id: string, projectId: string][]) {
  const store = createSessionStore();
  for (const [id, projectId] of sessions) {
    store.getState().addSession({ id, projectId, cwd: "/", title: id });
  }
  return store;
}

test("a closed session leaves the screen to its neighbour, and other projects as they were", () => {
  const store = storeWith(["a1", "a"], ["a2", "a"], ["b1", "b"], ["b2", "b"]);
  const { setActive, removeSession } = store.getState();
  const shown = (...ids: string[]) => latestOf(ids, store.getState().recentIds);

  setActive("b2");
  setActive("a2");
  // recentIds is a2, b2, a1 here. Without a2, b1 moves into place 1 and becomes active; as it is
  // of another project, recentIds stays b2, a1, and b2 is still the one shown there.
  removeSession("a2");
  expect(store.getState().activeId).toBe("b1");
  expect([shown("a1"), shown("b1", "b2")]).toEqual(["a1", "b2"]);

  setActive("b1");
  removeSession("b1");
  expect(store.getState().activeId).toBe("b2");
  removeSession("a1");
  expect(store.getState().activeId).toBe("b2");
  removeSession("b2");
  expect(store.getState()).toMatchObject({ sessions: [], activeId: null, recentIds: [] });
});

test("a terminal that prints is no news to whoever reads the records", () => {
  const store = storeWith(["a1", "a"]);
  const { sessions, touchOutput, removeSession } = store.getState();
  touchOutput("a1", 5);
  // Compares identity: a new array, even with equal records, would wake all who select the
  // sessions.
  expect(store.getState().sessions).toBe(sessions);
  expect(store.getState().lastOutputAt).toEqual({ a1: 5 });
  removeSession("a1");
  expect(store.getState().lastOutputAt).toEqual({});
});

test("a session knows since when its app answers or is silent, and that it has answered", () => {
  vi.useFakeTimers({ now: 100 });
  onTestFinished(() => void vi.useRealTimers());
  // Has to follow the faking of the clock, since startedAt and the first portChangedAt come from
  // Date.now(), here 100.
  const store = storeWith(["a1", "a"]);
  const at = (now: number, port: number | null) => {
    vi.setSystemTime(now);
    store.getState().applySignals("a1", { port, agent: null });
    const [{ portChangedAt, hasServed } = {}] = store.getState().sessions;
    return [portChangedAt, hasServed];
  };
  expect([at(200, null), at(300, 3100), at(400, 3100), at(500, null), at(600, null)]).toEqual([
    [100, false],
    [300, true],
    [300, true],
    [500, true],
    [500, true],
  ]);
});

type Agents = Record<string, "claude" | "codex" | null>;

function sessionsWith(agents: Agents) {
  const store = createSessionStore();
  const { addSession, applySignals, markExited } = store.getState();
  for (const [id, agent] of Object.entries(agents)) {
    // The ids steer the set-up: "app" gets a run script, "elsewhere" another project, and "ended"
    // exits with its agent still set, so that its status alone rules it out.
    const appScript = id === "app" ? "dev" : null;
    const projectId = id === "elsewhere" ? "bakery" : "shop";
    addSession({ id, projectId, cwd: "/shop", title: id, appScript });
    applySignals(id, { port: null, agent });
    if (id === "ended") markExited(id, 0);
  }
  return store.getState().sessions;
}

test.each<{ agents: Agents; activeId: string; asked: string | null }>([
  { agents: { one: "claude", two: "codex" }, activeId: "two", asked: "two" },
  { agents: { one: "claude", two: "codex", shell: null }, activeId: "shell", asked: "one" },
  { agents: { one: "claude", elsewhere: "claude" }, activeId: "elsewhere", asked: "one" },
  { agents: { shell: null, app: "claude", ended: "claude" }, activeId: "shell", asked: null },
])("of $agents with $activeId on screen, $asked is asked", ({ agents, activeId, asked }) => {
  expect(assistantToAsk(sessionsWith(agents), "shop", activeId)).toBe(asked);
});

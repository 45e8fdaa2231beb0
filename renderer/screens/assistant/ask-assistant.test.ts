/*
 * Checks which session a request goes to, and what is typed there in which order. The first table
 * works on a fresh store; the second runs askInProject on the shared one, with the bridge to the
 * core and the document stubbed.
 */
import { expect, test, vi } from "vitest";
import { askInProject, assistantToAsk } from "./ask-assistant";
import { createSessionStore, sessionStore } from "./session-store";

type Agents = Record<string, "claude" | "codex" | null>;

/**
 * Three ids have a meaning here: "app" runs the dev script, "elsewhere" belongs to another
 * project, and "ended" has already exited.
 */
function sessionsWith(agents: Agents) {
  const store = createSessionStore();
  const { addSession, applySignals, markExited } = store.getState();
  for (const [id, agent] of Object.entries(agents)) {
    const appScript = id === "app" ? "dev" : null;
    const projectId = id === "elsewhere" ? "bakery" : "shop";
    addSession({ id, projectId, cwd: "/shop", title: id, appScript });
    applySignals(id, { port: null, agent });
    if (id === "ended") markExited(id, 0);
  }
  return store.getState().sessions;
}

// The session on screen comes first if it has an assistant. A plain shell or another project's
// session gives way to "one", and neither an app's session nor an ended one is asked.
test.each<{ agents: Agents; activeId: string; asked: string | null }>([
  { agents: { one: "claude", two: "codex" }, activeId: "two", asked: "two" },
  { agents: { one: "claude", two: "codex", shell: null }, activeId: "shell", asked: "one" },
  { agents: { one: "claude", elsewhere: "claude" }, activeId: "elsewhere", asked: "one" },
  { agents: { shell: null, app: "claude", ended: "claude" }, activeId: "shell", asked: null },
])("of $agents with $activeId on screen, $asked is asked", ({ agents, activeId, asked }) => {
  expect(assistantToAsk(sessionsWith(agents), "shop", activeId)).toBe(asked);
});

test.each([
  { hasEnded: false, typed: ["Mend my app now", "(shown)", "\r"], onScreen: "old" },
  { hasEnded: true, typed: ["claude 'Mend'\r"], onScreen: "new" },
])(
  "with an assistant whose end is $hasEnded, $typed is typed",
  async ({ hasEnded, ...expected }) => {
    const typed: string[] = [];
    const answers: Record<string, (input: { data: string; toAgent?: boolean }) => unknown> = {
      "sessions:create": () => ({ id: "new", createdAt: 0 }),
      "assistant:claudeCommand": () => ({ command: "claude 'Mend'" }),
      "sessions:write": ({ data, toAgent }) => {
        // Only writes meant for the assistant fail, so the command typed into the new session
        // still gets through.
        if (toAgent && hasEnded) throw new Error("No assistant in session: old");
        typed.push(data);
        // Slower than a short fixed pause: an Enter that did not wait for the text would be
        // recorded before "(shown)" and break the expected order.
        if (toAgent && data !== "\r") setTimeout(show, 500);
      },
    };
    let hear = (_: object) => {};
    /** A busy computer's assistant takes its time to read. */
    function show() {
      typed.push("(shown)");
      hear({ sessionId: "old", chunk: "Mend", seq: 1 });
    }
    vi.stubGlobal("korvel", {
      invoke: async (name: string, input: never) => answers[name]?.(input),
      on(_: string, listener: typeof hear) {
        hear = listener;
        return () => {};
      },
    });
    vi.stubGlobal("document", { activeElement: null });
    // Both rows use the same store, so the sessions of the row before must go.
    sessionStore.setState({ sessions: [], activeId: null, recentIds: [] });
    const { addSession, applySignals } = sessionStore.getState();
    addSession({ id: "old", projectId: "shop", cwd: "/shop", title: "Session 1" });
    applySignals("old", { port: null, agent: "claude" });

    // Tab, line break and control character are there on purpose: "Mend my app now" is expected,
    // on one line and without \x03.
    await askInProject({ id: "shop", localPath: "/shop" }, "Mend\tmy\napp\x03 now");
    expect({ typed, onScreen: sessionStore.getState().activeId }).toEqual(expected);
  },
);

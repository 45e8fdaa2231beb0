import { QueryClient } from "@tanstack/react-query";
import { afterEach, expect, test, vi } from "vitest";
import { NOWHERE } from "../shared/contract/pane";
import { followNews } from "./news";
import { historyLineQuery, paneStateQuery } from "./queries";

afterEach(() => vi.unstubAllGlobals());

/** A window whose questions are answered when the test says so. */
function follow() {
  const listeners = new Map<string, (payload: unknown) => void>();
  const answers: ((said: unknown) => void)[] = [];
  vi.stubGlobal("korvel", {
    invoke: () => new Promise((resolve) => answers.push(resolve)),
    on(event: string, listener: (payload: unknown) => void) {
      listeners.set(event, listener);
      return () => listeners.delete(event);
    },
  });
  const client = new QueryClient();
  const stop = followNews(client);
  return {
    client,
    stop,
    listeners,
    answers,
    push: (event: string, payload: unknown) => listeners.get(event)?.(payload),
  };
}

test("what the core tells while it is still being asked is newer than its answer", async () => {
  const { client, answers, push } = follow();
  const asked = client.fetchQuery(paneStateQuery);
  push("pane:navigated", { ...NOWHERE, address: "http://localhost:3100/" });
  answers[0]?.(NOWHERE);
  expect(await asked).toMatchObject({ address: "http://localhost:3100/" });
  expect(client.getQueryData(paneStateQuery.queryKey)).toBe(await asked);
});

test("a change outdates the answers about its project alone, until nobody follows", () => {
  const { client, stop, listeners, push } = follow();
  const [ours, theirs] = [historyLineQuery("1").queryKey, historyLineQuery("2").queryKey];
  const line = { current: "main", rename: null, more: false, versions: [] };
  client.setQueryData(ours, line);
  client.setQueryData(theirs, line);
  push("history:changed", { projectId: "1" });
  expect([ours, theirs].map((key) => client.getQueryState(key)?.isInvalidated)).toEqual([
    true,
    false,
  ]);
  stop();
  expect(listeners.size).toBe(0);
});

test("after a new version, what was read ahead is read again", async () => {
  const { client, answers, push } = follow();
  const line = { current: "main", rename: null, more: false, versions: [] };
  const ahead = client.fetchQuery(historyLineQuery("1"));
  answers[0]?.(line);
  await ahead;
  push("history:changed", { projectId: "1" });
  expect(answers).toHaveLength(2);
});

/*
 * Drives the terminal channels by name through a registry, with terminals from the test helper
 * behind them. Each test starts a door of its own, sends its requests and then looks at the
 * answer, at what was printed, or at whether a sent line was reported.
 */
import { writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test, vi } from "vitest";
import { sessionMetaSchema } from "../../../shared/contract/terminals";
import { t } from "../../../shared/texts/lookup";
import { startTerminals } from "../../../test/terminals";
import { until } from "../../../test/until";
import { createRegistry } from "../ipc/registry";
import { createLocalApps } from "../run/local-apps";
import { registerTerminals } from "./channels";
import { createPtyStream } from "./pty-stream";

function startDoor() {
  const lineSent = vi.fn();
  const terminals = startTerminals({ onLineSent: lineSent });
  const registry = createRegistry();
  registerTerminals(registry, {
    ptyManager: terminals.manager,
    ptyStream: createPtyStream(terminals.manager, createLocalApps(terminals.manager)),
    startCommand: async (agent, request) => `${agent} ${request}`,
    whenEquipped: async () => {},
  });
  // Goes through the channel and not straight to the manager, so that the checks of the folder run
  // too.
  const create = (cwd: string) =>
    registry.dispatch("sessions:create", { projectId: "shop", cwd, cols: 80, rows: 24 });
  return { ...terminals, lineSent, ask: registry.dispatch, create };
}

test("a folder that is gone, and one that is a file, are told before anything starts", async () => {
  const { manager, home, create } = startDoor();
  const folder = join(home, "gone");
  await expect(create(folder)).rejects.toThrow(t("main.ipc.session.folderGone", { folder }));
  // Now something is at the path, so stat succeeds and the check for a directory has to refuse it.
  writeFileSync(folder, "");
  await expect(create(folder)).rejects.toThrow(t("main.ipc.session.notAFolder", { folder }));
  // An ended session stays in the list, so an empty one shows that neither request got as far as
  // the manager.
  expect(manager.list()).toEqual([]);
});

test("the owner types into a new terminal; a request is refused where no assistant reads it", async () => {
  const { home, ask, create, output } = startDoor();
  const { id: sessionId } = sessionMetaSchema.parse(await create(home));
  // The session began with 80 columns, so the 91 printed below can only come from this resize. The
  // command stty names the rows first.
  await ask("sessions:resize", { sessionId, cols: 91, rows: 24 });
  await expect(
    ask("sessions:write", { sessionId, data: "echo danger\r", toAgent: true }),
  ).rejects.toThrow();
  await ask("sessions:write", { sessionId, data: "stty size\r" });
  await until(() => expect(output()).toContain("24 91\r\n"));
  // Had the refused text been written, its echo would stand before the size that has just arrived.
  expect(output()).not.toContain("danger");

  await ask("sessions:kill", { sessionId });
  expect(await ask("sessions:attach", { sessionId })).toMatchObject({ text: "", truncated: true });
});

test("an answer to the assistant's question is no request", async () => {
  const { home, ask, create, lineSent } = startDoor();
  const { id: sessionId } = sessionMetaSchema.parse(await create(home));
  // The same key is sent twice, and only isAnswer differs, so it alone decides whether a line
  // counts as sent.
  await ask("sessions:write", { sessionId, data: "\r", isAnswer: true });
  expect(lineSent).not.toHaveBeenCalled();
  await ask("sessions:write", { sessionId, data: "\r" });
  expect(lineSent).toHaveBeenCalledOnce();
});

/*
 * Checks which port is read out of a script and that projects end up on ports of their own. The
 * project list is a real file in a temporary folder, and the search for a free port probes this
 * machine, where a test opens real listeners to make a port busy. What else runs here can shift
 * the result, so a port found by searching is compared with a lower bound or another port, not
 * with a fixed number.
 */
import { once } from "node:events";
import { writeFileSync } from "node:fs";
import { createServer } from "node:net";
import { join } from "node:path";
import { expect, onTestFinished, test, vi } from "vitest";
import type { KorvelProject } from "../../../shared/contract/projects";
import { t } from "../../../shared/texts/lookup";
import { takenPorts } from "../../../test/taken-ports";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createProjectStore } from "../projects/project-store";
import { portInScript } from "./port-in-script";
import { createProjectPorts } from "./project-ports";

// A flag counts in the last command of a chain: 3001 is found behind `&&`, while 3000 in front of
// `&& echo done` is not. The null rows keep a doubtful match from becoming a project's port: 70000
// is above 65535, the highest there is, and 0 would ask the system for any free port.
test.each([
  { script: "vite --port 5174", port: 5174 },
  { script: "next dev -p=4000", port: 4000 },
  { script: "cross-env PORT=5000 next dev", port: 5000 },
  { script: "npm run build && next start -p 3001", port: 3001 },
  { script: "next dev -p 3000 && echo done", port: null },
  { script: "MY_PORT=3000 node x", port: null },
  { script: "next dev --p 3000", port: null },
  { script: "vite --port  5000", port: null },
  { script: "serve --port 70000", port: null },
  { script: "serve --port 123456", port: null },
  { script: "vite --port=0", port: null },
  { script: "node -e 'listen(--port 1)'", port: null },
  { script: "next dev -p 3000;", port: null },
])("$script names port $port", ({ script, port }) => {
  expect(portInScript(script)).toBe(port);
});

test("two projects that need a port in the same moment get different ones", async () => {
  const { projects, ports } = setUp({ shop: null, blog: null });
  // All three calls start before any has recorded a port. They take turns, so the one for blog
  // already sees shop's port as taken, and the second one for shop finds it on the record, hence
  // `established: false`.
  const given = await Promise.all([
    ports.portFor("shop", []),
    ports.portFor("blog", []),
    ports.portFor("shop", []),
  ]);
  expect(given[0].port).not.toBe(given[1].port);
  expect(given[2]).toEqual({ port: given[0].port, established: false });
  expect((await projects.list()).map(({ port }) => port)).toEqual([given[0].port, given[1].port]);
});

test("a script's port is taken unless another project has it, and even when it answers", async () => {
  const { ports, portRecorded } = setUp({ shop: null, blog: null });
  const port = await listening();
  // The first script names no port, so the search goes on to the second. A port from a script
  // isn't probed, which is why the open listener doesn't rule it out.
  const scripts = ["vite", `vite --port ${port}`];
  expect(await ports.portFor("shop", scripts)).toEqual({ port, established: true });
  expect(portRecorded.mock.calls).toEqual([["shop", port]]);
  // For blog the same port is now on shop's record, so the search from 3100 upwards decides.
  expect((await ports.portFor("blog", scripts)).port).toBeGreaterThanOrEqual(3100);
});

test("passes over ports that are recorded or answer, and moves to another one", async () => {
  // With 150 ports on record from 3100 on, the first that can be free is 3100 + 150 = 3250.
  const { projects, ports } = setUp({ shop: null }, takenPorts(150));
  const first = (await ports.portFor("shop", [])).port ?? 0;
  expect(first).toBeGreaterThanOrEqual(3250);

  await listening(first);
  // A recorded port is handed back as it is, so the record has to be cleared before a new choice.
  // Then nothing but the listener stands in the way of `first`.
  await projects.update("shop", { port: null });
  const second = (await ports.portFor("shop", [])).port ?? 0;
  expect(second).toBeGreaterThan(first);

  // Nothing listens at `second`; it is passed over because a move counts the project's own port
  // among the taken ones.
  const moved = await ports.movePort("shop");
  expect(moved.port).toBeGreaterThan(second);
  expect((await projects.get("shop"))?.port).toBe(moved.port);
});

test("with no port left nothing is recorded, and the next choice still runs", async () => {
  // 200 recorded ports fill the whole range that is searched, 3100 to 3299.
  const { projects, ports } = setUp({ shop: null }, takenPorts(200));
  const before = await projects.list();
  // This choice fails inside its turn. The next line would hang or fail if that held up the queue.
  await expect(ports.portFor("gone", [])).rejects.toThrow(t("main.noSuchProject"));
  expect(await ports.portFor("shop", [])).toEqual({ port: null, established: false });
  expect(await ports.movePort("3100")).toEqual({ port: null, established: false });
  expect(await projects.list()).toEqual(before);
});

/** A list with a project for each name, which is also its id, and port. */
function setUp(named: Record<string, number | null>, others: KorvelProject[] = []) {
  const filePath = join(temporaryFolder(), "projects.json");
  const stored = Object.entries(named).map(([id, port]) => ({ id, name: id, localPath: id, port }));
  // The named projects come first, so they also lead the list that the tests read back.
  writeFileSync(filePath, JSON.stringify([...stored, ...others]));
  const projects = createProjectStore({ filePath });
  const portRecorded = vi.fn();
  const ports = createProjectPorts(projects);
  ports.onPortRecorded(portRecorded);
  return { projects, ports, portRecorded };
}

async function listening(port = 0): Promise<number> {
  const server = createServer().listen(port, "127.0.0.1");
  onTestFinished(() => void server.close());
  // Until the server listens, a probe could still find the port free and `address()` would give
  // null.
  await once(server, "listening");
  const address = server.address();
  return typeof address === "object" && address ? address.port : 0;
}

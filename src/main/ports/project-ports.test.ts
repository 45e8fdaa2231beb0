import { once } from "node:events";
import { createServer } from "node:net";
import { join } from "node:path";
import { expect, onTestFinished, test, vi } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createProjectStore } from "../projects/project-store";
import { portInScript } from "./port-in-script";
import { createProjectPorts } from "./project-ports";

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
  const { projects, ports, add } = setUp();
  const [shop, blog] = [await add("shop"), await add("blog")];
  const given = await Promise.all([
    ports.portFor(shop, []),
    ports.portFor(blog, []),
    ports.portFor(shop, []),
  ]);
  expect(given[0].port).not.toBe(given[1].port);
  expect(given[2]).toEqual({ port: given[0].port, established: false });
  expect((await projects.list()).map(({ port }) => port)).toEqual([given[0].port, given[1].port]);
});

test("a script's port is taken unless another project has it, and even when it answers", async () => {
  const { ports, add, portRecorded } = setUp();
  const port = await listening();
  const scripts = ["vite", `vite --port ${port}`];
  const [shop, blog] = [await add("shop"), await add("blog")];
  expect(await ports.portFor(shop, scripts)).toEqual({ port, established: true });
  expect(portRecorded.mock.calls).toEqual([[shop, port]]);
  expect((await ports.portFor(blog, scripts)).port).toBeGreaterThanOrEqual(3100);
});

test("passes over a port on which something answers, and moves to another one", async () => {
  const { projects, ports, add } = setUp();
  const shop = await add("shop");
  const first = (await ports.portFor(shop, [])).port ?? 0;
  await listening(first);
  await projects.update(shop, { port: null });
  const second = (await ports.portFor(shop, [])).port ?? 0;
  expect(second).toBeGreaterThan(first);

  const moved = await ports.movePort(shop);
  expect(moved.port).toBeGreaterThan(second);
  expect((await projects.get(shop))?.port).toBe(moved.port);
});

test("with no port left nothing is recorded, and the next choice still runs", async () => {
  const { projects, ports, add } = setUp();
  const crowd = Array.from({ length: 200 }, (_, index) => 3100 + index);
  const holders = await Promise.all(crowd.map((port) => add(`app ${port}`, port)));
  const shop = await add("shop");
  await expect(ports.portFor("gone", [])).rejects.toThrow("no longer has a record");
  expect(await ports.portFor(shop, [])).toEqual({ port: null, established: false });
  expect(await ports.movePort(holders[0] ?? "")).toEqual({ port: null, established: false });
  expect((await projects.list()).flatMap(({ port }) => port ?? [])).toEqual(crowd);
});

function setUp() {
  const folder = temporaryFolder();
  const projects = createProjectStore({ filePath: join(folder, "projects.json") });
  const portRecorded = vi.fn();
  const ports = createProjectPorts({ projects, portRecorded });

  async function add(name: string, port?: number): Promise<string> {
    const { id } = await projects.create({ name, localPath: join(folder, name) });
    if (port) await projects.update(id, { port });
    return id;
  }
  return { projects, ports, add, portRecorded };
}

async function listening(port = 0): Promise<number> {
  const server = createServer().listen(port, "127.0.0.1");
  onTestFinished(() => void server.close());
  await once(server, "listening");
  const address = server.address();
  return typeof address === "object" && address ? address.port : 0;
}

/*
 * Runs the app runner against real shells, servers and npm installs in a temporary home. `setUp`
 * builds a runner with its own project store and terminals, `add` writes a small project to disk,
 * and `start` launches it. The servers answer with the name of the Node.js that runs them, so a
 * request shows both that an app is up and which Node.js was chosen. Since apps and installs go on
 * after the call returns, the tests wait with `until` before they look.
 */
import { once } from "node:events";
import { mkdirSync, readFileSync, realpathSync, rmSync, symlinkSync, writeFileSync } from "node:fs";
import { type AddressInfo, createServer } from "node:net";
import { dirname, join } from "node:path";
import { gzipSync } from "node:zlib";
import { afterEach, expect, onTestFinished, test, vi } from "vitest";
import { t } from "../../../shared/texts/lookup";
import { freePort } from "../../../test/free-port";
import { startSite } from "../../../test/site";
import { takenPorts } from "../../../test/taken-ports";
import { TAR_END, tarEntries } from "../../../test/tar-archive";
import { temporaryFolder } from "../../../test/temporary-folder";
import { startTerminals } from "../../../test/terminals";
import { until } from "../../../test/until";
import { createProjectPorts } from "../ports/project-ports";
import { createProjectStore } from "../projects/project-store";
import { createUserPath } from "../system/user-path";
import { createAppRunner } from "./app-runner";
import { createLocalApps } from "./local-apps";

const size = { cols: 80, rows: 24 };
const scripts = { start: "node server.js" };
/** It takes a moment to end, as servers do that answer their last requests first. */
const SERVER = `
for (const signal of ["SIGHUP", "SIGTERM"]) process.on(signal, () => setTimeout(process.exit, 200));
require("node:http")
  .createServer((_, answer) => answer.end(process.env.CHOSEN ?? "the computer's"))
  .listen(process.env.PORT, "127.0.0.1");
`;

// `setUp` replaces HOME and SHELL for the whole process; later tests must not inherit them.
afterEach(() => void vi.unstubAllEnvs());

test("apps started in the same moment run on ports of their own until they are stopped", async () => {
  const { add, start, portOf, manager, equip } = setUp();
  const [shop, blog] = [await add("shop", { scripts }), await add("blog", { scripts })];
  // Both starts are under way before either has finished, so a port picked for one could be picked
  // for the other as well.
  const started = await Promise.all([start(shop), start(blog)]);
  expect(started).toMatchObject(
    [shop, blog].map(({ id, localPath }) => ({
      started: true,
      script: "start",
      node: null,
      session: { projectId: id, cwd: localPath, status: "running" },
    })),
  );
  const [port, otherPort] = [await portOf(shop), await portOf(blog)];
  expect(port).not.toBe(otherPort);
  await until(() => Promise.all([answerOf(port), answerOf(otherPort)]));

  // A running app is not started twice: the refusal names its port, and the count of sessions
  // stays at two.
  expect(await start(shop)).toEqual({ started: false, reason: "already-answering", port });
  expect(manager.list()).toHaveLength(2);

  manager.kill(manager.list(shop.id)[0]?.id ?? "");
  // The server holds its port for 200 ms after the signal, so this start is asked for while the
  // old app may still answer. It has to succeed all the same.
  expect(await start(shop)).toMatchObject({ started: true });
  await until(() => answerOf(port));
  // The shop was started twice with success, yet each project's id appears once: a restart does
  // not equip it again.
  expect(equip.mock.calls.flat().sort()).toEqual([shop.id, blog.id].sort());
});

test("a project keeps the port that its script names, and runs with the Node.js it asks for", async () => {
  const { home, add, start, portOf } = setUp();
  nodeFolder(join(home, ".nvm", "versions", "node", "v97.1.0", "bin"), "nvm's");
  // A stranger takes the port first. Port 0 lets the system choose a free one, which the script
  // then names.
  const other = createServer().listen(0, "127.0.0.1");
  await once(other, "listening");
  const { port } = other.address() as AddressInfo;
  const named = { scripts: { start: `PORT=${port} node server.js` }, engines: { node: "97" } };
  const shop = await add("shop", named);
  expect(await start(shop)).toEqual({ started: false, reason: "already-answering", port });
  // The named port is recorded even though the start was refused.
  expect(await portOf(shop)).toBe(port);

  other.close();
  await once(other, "close");
  // "97" in `engines` is matched by the folder v97.1.0, and the version is reported without its
  // "v".
  expect(await start(shop)).toMatchObject({ started: true, node: "97.1.0" });
  expect(await until(() => answerOf(port))).toBe("nvm's");
});

test("a port that is taken while Korvel looks for the app's Node.js is not given to the app", async () => {
  const port = await freePort();
  const other = createServer();
  onTestFinished(() => void other.close());
  // The port is still free when the start is asked for, and is taken only once the runner asks for
  // the Node.js folder. A check made before that moment alone would miss it.
  const { add, start, manager } = setUp({ looksForNode: () => other.listen(port, "127.0.0.1") });
  const shop = await add("shop", { scripts: { start: `PORT=${port} node server.js` } });
  expect(await start(shop)).toEqual({ started: false, reason: "already-answering", port });
  expect(manager.list()).toEqual([]);
});

test.each([
  { shell: "bash", startUpFile: ".bash_profile" },
  { shell: "zsh", startUpFile: ".zshrc" },
  { shell: "fish", startUpFile: ".config/fish/config.fish" },
])("$shell finds Korvel's own Node.js when its start-up file forgets the path", async (owner) => {
  // The space and the apostrophe in the folder's name break any shell line that does not quote the
  // path properly.
  const managed = nodeFolder(join(temporaryFolder(), "it's Korvel's"), "Korvel's");
  const { home, add, start, portOf } = setUp({ shell: owner.shell, managed });
  const bare = join(home, "bare");
  mkdirSync(bare);
  symlinkSync("/bin/sh", join(bare, "sh"));
  // Replaces the whole path with a folder that holds nothing but `sh`. For bash this also
  // overwrites the start-up file from `setUp`, so the computer's own Node.js cannot be found by
  // accident.
  writeFile(join(home, owner.startUpFile), `export PATH='${bare}'\n`);

  const shop = await add("shop", { scripts });
  expect(await start(shop)).toMatchObject({ started: true, node: null });
  const port = await portOf(shop);
  expect(await until(() => answerOf(port))).toBe("Korvel's");
});

test("installs the packages that are missing, once", async () => {
  const { add, runner } = setUp();
  const shop = await add("shop", {
    scripts,
    dependencies: { till: "file:./till" },
    devDependencies: { oven: "file:./oven" },
  });
  // `offline` keeps npm from the network, which the `file:` packages do not need. `omit=dev` asks
  // npm to leave out `oven`, and the project must still end up as "installed".
  writeFile(join(shop.localPath, ".npmrc"), "offline=true\naudit=false\nomit=dev\n");
  for (const name of ["till", "oven"]) {
    writeFile(join(shop.localPath, name, "package.json"), `{"name":"${name}","version":"1.0.0"}`);
  }
  const install = () => runner.installPackages({ projectId: shop.id, ...size });
  const dependencies = async () => {
    const found = await runner.scripts(shop.id);
    return "dependencies" in found && found.dependencies;
  };

  expect(await dependencies()).toBe("missing");
  expect(await install()).toMatchObject({ projectId: shop.id, cwd: shop.localPath });
  // `installPackages` answers with the session while npm may still be at work, so the state is
  // asked for again until it changes.
  await until(async () => expect(await dependencies()).toBe("installed"));
  await expect(install()).rejects.toThrow(t("main.ipc.nothingToInstallNow"));
});

test("an install that was ended half-way leaves no damaged package behind", async () => {
  const { add, runner, manager } = setUp();
  const till = { name: "till", version: "1.0.0" };
  // A package as a registry hands it out: a gzipped tar with its files under `package/`, closed by
  // the end marker.
  const packed = gzipSync(
    Buffer.concat([
      tarEntries(
        { name: "package/package.json", data: JSON.stringify(till) },
        { name: "package/price.js", data: "module.exports = 3;" },
      ),
      TAR_END,
    ]),
  );
  // A registry of one package. Every address but the tarball's gets the description, and the
  // tarball's link is built from the request's host because the port is not known beforehand.
  const { port } = await startSite(({ url, headers }, answer) => {
    const dist = { tarball: `http://${headers.host}/till.tgz` };
    const about = {
      name: "till",
      "dist-tags": { latest: "1.0.0" },
      versions: { "1.0.0": { ...till, dist } },
    };
    answer.end(url === "/till.tgz" ? packed : JSON.stringify(about));
  });

  const shop = await add("shop", { scripts, dependencies: { till: "1.0.0" } });
  const inShop = (path: string) => join(shop.localPath, path);
  writeFile(inShop(".npmrc"), `registry=http://127.0.0.1:${port}/\naudit=false\n`);
  writeFile(inShop("node_modules/till/package.json"), JSON.stringify(till));
  // The damage is half a file beside an intact package.json of the right version, so looking at
  // names and versions alone would find nothing to install.
  writeFile(inShop("node_modules/till/price.js"), "module.ex");
  await runner.installPackages({ projectId: shop.id, ...size });
  await until(() => expect(manager.list(shop.id)).toMatchObject([{ status: "exited" }]));
  expect(readFileSync(inShop("node_modules/till/price.js"), "utf8")).toBe("module.exports = 3;");
});

test("tells why an app cannot be started, and leaves nothing behind", async () => {
  const { add, start, runner, portOf, manager } = setUp();
  const shop = await add("shop", { scripts });
  const gone = { id: "gone" };
  await expect(start(gone)).rejects.toThrow(t("main.ipc.nothingToStart"));
  expect(await runner.scripts("gone")).toEqual({ state: "no-project" });
  await expect(runner.installPackages({ projectId: "gone", ...size })).rejects.toThrow(
    t("main.ipc.nothingToInstall"),
  );
  await expect(start(shop, "dev")).rejects.toThrow(t("main.ipc.scriptGone", { script: "dev" }));

  const file = join(shop.localPath, "package.json");
  const folder = shop.localPath;
  // The changes build on each other and must keep this order: the file is spoilt in three ways,
  // then removed, and at last the folder goes too.
  const refusals = [
    { change: () => writeFile(file, '{"scripts":{"a b":"x"}}'), key: "main.ipc.start.noRunnable" },
    { change: () => writeFile(file, "{}"), key: "main.ipc.start.noScripts" },
    { change: () => writeFile(file, "{"), key: "main.ipc.start.packageUnreadable" },
    { change: () => rmSync(file), key: "main.ipc.start.noPackageFile" },
    { change: () => rmSync(folder, { recursive: true }), key: "main.ipc.start.folderGone" },
  ] as const;
  for (const { change, key } of refusals) {
    change();
    await expect(start(shop)).rejects.toThrow(t(key, { folder }));
  }
  // Zero means that no port was recorded: refused starts must not claim one.
  expect(await portOf(shop)).toBe(0);
  expect(manager.list()).toEqual([]);
});

test("who asks twice for another port gets one", async () => {
  const { runner, add, portOf } = setUp();
  const shop = await add("shop", {});
  const asked = { projectId: shop.id };
  // Both requests overlap, and both must get the one port that is also in the store, rather than
  // moving the project twice.
  const [first, second] = await Promise.all([runner.movePort(asked), runner.movePort(asked)]);
  expect([second, await portOf(shop)]).toEqual([first, first]);
});

type Setting = { shell?: string; managed?: string; looksForNode?: () => void };

function setUp({ shell = "bash", managed, looksForNode }: Setting = {}) {
  const { manager, home } = startTerminals();
  vi.stubEnv("HOME", home);
  vi.stubEnv("SHELL", shell);
  // Puts the Node.js that runs the tests first on bash's path, so apps can start without a managed
  // one.
  writeFile(join(home, ".bash_profile"), `PATH='${dirname(process.execPath)}':"$PATH"`);

  const filePath = join(home, "projects.json");
  writeFile(filePath, JSON.stringify(takenPorts(50)));
  const projectStore = createProjectStore({ filePath });
  const equip = vi.fn(async (_projectId: string) => {});
  const runner = createAppRunner({
    projectStore,
    ports: createProjectPorts(projectStore),
    ptyManager: manager,
    localApps: createLocalApps(manager),
    patternOrNull: async () => null,
    userPath: createUserPath(),
    // Called while a start is being prepared, which lets a test act at that moment. Without
    // `managed` it reports no folder of Korvel's own.
    activeBinDir() {
      looksForNode?.();
      return managed ?? null;
    },
    equip,
  });

  function add(name: string, packageJson: object) {
    const localPath = join(home, name);
    writeFile(join(localPath, "package.json"), JSON.stringify(packageJson));
    writeFile(join(localPath, "server.js"), SERVER);
    return projectStore.create({ name, localPath });
  }
  const start = ({ id }: { id: string }, script = "start") =>
    runner.start({ projectId: id, script, ...size });
  const portOf = async ({ id }: { id: string }) => (await projectStore.get(id))?.port ?? 0;
  return { runner, add, start, portOf, manager, home, equip };
}

/** A folder with a Node.js that tells by whom it was brought, and with npm. */
function nodeFolder(folder: string, owner: string): string {
  // The wrapper sets CHOSEN and then becomes the real Node.js. A server started through it answers
  // "nvm's", for example; one started without it falls back to "the computer's".
  const line = `#!/bin/sh\nCHOSEN="${owner}" exec '${process.execPath}' "$@"\n`;
  writeFile(join(folder, "node"), line, 0o755);
  const npm = join(dirname(process.execPath), "npm");
  // The link leads to npm's real file, not to another link that may stand in its place.
  symlinkSync(realpathSync(npm), join(folder, "npm"));
  return folder;
}

function writeFile(path: string, text: string, mode?: number): void {
  mkdirSync(dirname(path), { recursive: true });
  // The mode counts only when the file is created; 0o755 makes the wrapper executable.
  writeFileSync(path, text, { mode });
}

/**
 * Rejects while nothing listens on the port, which is what makes `until` try again.
 */
async function answerOf(port: number): Promise<string> {
  return (await fetch(`http://127.0.0.1:${port}`)).text();
}

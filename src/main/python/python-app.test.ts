/*
 * Takes a small Python app through installing, starting and answering, with real shells, pip and
 * Git in a temporary home. `setUp` builds a wheel and an app that requires it, then joins the real
 * runner to a pattern report made from that folder. The tests press install or start through the
 * runner and poll its state with `becomes`, since the commands go on in a terminal after the call
 * returns.
 */
import { execFileSync } from "node:child_process";
import { existsSync, mkdirSync, renameSync, rmSync, symlinkSync, writeFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { afterEach, expect, test, vi } from "vitest";
import { t } from "../../../shared/texts/lookup";
import { git } from "../../../test/git-repository";
import { takenPorts } from "../../../test/taken-ports";
import { temporaryFolder } from "../../../test/temporary-folder";
import { startTerminals } from "../../../test/terminals";
import { until } from "../../../test/until";
import { execGit } from "../history/exec-git";
import { createGit } from "../history/git";
import { createGitSafety } from "../history/git-safety";
import { checkPattern } from "../pattern/check-pattern";
import { snapshotOf } from "../pattern/snapshot";
import { createProjectPorts } from "../ports/project-ports";
import { createProjectStore } from "../projects/project-store";
import { createAppRunner } from "../run/app-runner";
import { createLocalApps } from "../run/local-apps";
import { createUserPath } from "../system/user-path";
import { findPython } from "./find-python";

const size = { cols: 80, rows: 24 };

/** A package with a program, which answers with the place of the environment that it runs in. */
const GREETING = `
import http.server, os, sys
class Answer(http.server.BaseHTTPRequestHandler):
    def do_GET(self):
        self.send_response(200)
        self.end_headers()
        self.wfile.write(sys.prefix.encode())
def main():
    http.server.HTTPServer(("127.0.0.1", int(sys.argv[1])), Answer).serve_forever()
`;
const ABOUT = "greeting-1.0.dist-info";
/**
 * The entry point makes pip create a `greet` program, which the Procfile calls by name. It is
 * therefore found only when the environment's programs are on the path.
 */
const wheel = {
  "greeting.py": GREETING,
  [`${ABOUT}/METADATA`]: "Metadata-Version: 2.1\nName: greeting\nVersion: 1.0\n",
  [`${ABOUT}/WHEEL`]: "Wheel-Version: 1.0\nRoot-Is-Purelib: true\nTag: py3-none-any\n",
  [`${ABOUT}/entry_points.txt`]: "[console_scripts]\ngreet = greeting:main\n",
  [`${ABOUT}/RECORD`]: "",
};
/**
 * `--no-index` with `--find-links wheels` lets pip take the package from the app's own folder,
 * without a network.
 */
const app = {
  "requirements.txt": "--no-index\n--find-links wheels\ngreeting",
  Procfile: "web: greet $PORT",
  // Python has a module of this name too, and pip needs that one.
  "email.py": "raise SystemExit('The app is no mail program')",
};

afterEach(() => void vi.unstubAllEnvs());

function write(folder: string, files: { [path: string]: string }) {
  for (const [path, text] of Object.entries(files)) {
    mkdirSync(dirname(join(folder, path)), { recursive: true });
    writeFileSync(join(folder, path), text);
  }
}

async function setUp(shell = "bash", name = "shop") {
  const { manager, home, output } = startTerminals();
  // Shells look for their start-up files under `HOME`, so the tests can write their own there.
  vi.stubEnv("HOME", home);
  vi.stubEnv("SHELL", shell);
  const folder = join(home, name);
  const parts = join(home, "parts");
  write(parts, wheel);
  write(folder, app);
  mkdirSync(join(folder, "wheels"));
  // Pip reads name, version and tags from the file name, so these must agree with the metadata
  // above.
  const file = join(folder, "wheels", "greeting-1.0-py3-none-any.whl");
  // Run inside `parts`, so that the archive holds the files at its root, where pip expects them.
  execFileSync("python3", ["-m", "zipfile", "-c", file, "greeting.py", ABOUT], { cwd: parts });
  git(folder, "init", "--quiet");

  const filePath = join(home, "projects.json");
  writeFileSync(filePath, JSON.stringify(takenPorts(100)));
  const projectStore = createProjectStore({ filePath });
  const userPath = createUserPath();
  const gitSafety = createGitSafety({ execFileImpl: execGit, safeDir: temporaryFolder() });
  const { trackedFiles } = createGit({ execFileImpl: execGit, gitSafety });
  const findPython3 = async () => (await findPython(userPath, "linux"))?.version ?? null;
  // The report is made once, before anything is installed, and serves the runner for the whole
  // test.
  const snapshot = await snapshotOf(folder, trackedFiles);
  const report = await checkPattern(snapshot, { findPython3, platform: "linux" });
  const runner = createAppRunner({
    projectStore,
    ports: createProjectPorts(projectStore),
    ptyManager: manager,
    localApps: createLocalApps(manager),
    patternOrNull: async () => report,
    userPath,
    activeBinDir: () => null,
    equip: async () => {},
  });
  const { id } = await projectStore.create({ name, localPath: folder });
  const request = { projectId: id, ...size };
  return {
    folder,
    home,
    manager,
    install: () => runner.installPackages(request),
    start: (script = "web") => runner.start({ ...request, script }),
    answer: async () => {
      const port = (await projectStore.get(id))?.port;
      return (await fetch(`http://127.0.0.1:${port}`)).text();
    },
    becomes: (dependencies: "installed" | "missing") =>
      until(async () => expect(await runner.scripts(id), output()).toMatchObject({ dependencies })),
  };
}

test.each([
  { shell: "bash", startUpFile: ".bash_profile" },
  { shell: "zsh", startUpFile: ".zshrc" },
  { shell: "fish", startUpFile: ".config/fish/config.fish" },
])("$shell sets an app up and starts it, in a folder of any name", async (owner) => {
  // The quote, dollar sign, backticks, spaces and accent would each show a path that was not
  // quoted properly on its way through two shells.
  const name = "it's $HOME `x` é";
  const { folder, home, install, start, answer, becomes } = await setUp(owner.shell, name);
  write(home, { [owner.startUpFile]: `export PATH='${process.env.PATH}'\n` });

  await becomes("missing");
  // The order matters: starting is refused while packages are missing, and installing is refused
  // once they are there.
  await expect(start()).rejects.toThrow(t("main.run.pythonPackagesMissing"));
  await install();
  await becomes("installed");
  await expect(install()).rejects.toThrow(t("main.ipc.nothingToInstallNow"));
  await expect(start("dev")).rejects.toThrow(/^This app starts from its Procfile's web line/);
  expect(await start()).toMatchObject({ started: true, script: "web", node: null });
  // The program answers with `sys.prefix`, so this proves that it runs in the app's environment
  // and not in the computer's Python.
  expect(await until(answer)).toBe(join(folder, ".venv"));
});

test("a setup that was left half-way is no ready one, and can be pressed again", async () => {
  const { folder, manager, install, becomes } = await setUp();
  const python = join(folder, ".venv", "bin", "python3");
  const { id } = await install();
  // The interpreter appears before pip and the packages do, so killing the terminal now leaves an
  // unfinished environment.
  await until(() => expect(existsSync(python)).toBe(true));
  manager.kill(id);
  // A process still running could go on writing to `.venv` while its state is checked.
  await manager.killedAreGone();
  await becomes("missing");

  // As after the computer's Python has been replaced by a newer one.
  rmSync(python);
  // The link now leads nowhere, so the setup's pip check fails and it has to remove the old links
  // before it makes the environment again.
  symlinkSync("/gone/python3", python);
  await install();
  await becomes("installed");
  expect(git(folder, "status", "--porcelain")).not.toContain(".venv");

  renameSync(folder, `${folder} moved`);
  // Programs in an environment commonly name their interpreter by its full path, which the move
  // has changed; `pip` is expected to run all the same.
  const pip = join(`${folder} moved`, ".venv", "bin", "pip");
  expect(execFileSync(pip, ["list"], { encoding: "utf8" })).toContain("greeting");
});

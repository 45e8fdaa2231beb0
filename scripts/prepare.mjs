// Runs before anything is installed, so it uses nothing but Node.js itself.
import { spawnSync } from "node:child_process";
import { createHash } from "node:crypto";
import {
  existsSync,
  readdirSync,
  readFileSync,
  statSync,
  utimesSync,
  writeFileSync,
} from "node:fs";
import { join } from "node:path";

export const root = join(import.meta.dirname, "..");
const [npm, shell] = process.platform === "win32" ? ["npm.cmd", true] : ["npm", false];

/** Ends with one sentence that tells what is missing. */
function giveUp(sentence) {
  console.error(sentence);
  process.exit(1);
}

export function requireNode() {
  const [major, minor] = process.versions.node.split(".").map(Number);
  if (major < 20 || (major === 20 && minor < 19)) {
    giveUp(`Korvel needs Node.js 20.19 or newer, and this is ${process.versions.node}.`);
  }
}

function run(command, args, failure, options = {}) {
  const { status } = spawnSync(command, args, { cwd: root, stdio: "inherit", ...options });
  if (status !== 0) giveUp(failure);
}

/** Installs the packages that the lock file names, unless they are there already. */
export function installPackages() {
  const wanted = createHash("sha256").update(readFileSync(join(root, "package-lock.json")));
  const digest = wanted.update(process.version).digest("hex");
  const mark = join(root, "node_modules", ".korvel-installed");
  if (existsSync(mark) && readFileSync(mark, "utf8") === digest) return;

  console.log("Installing what Korvel is built with…");
  // Whoever has set NODE_ENV to "production" would get none of the tools.
  const args = ["ci", "--include=dev", "--no-audit", "--no-fund"];
  run(npm, args, "npm could not install the packages.", { shell });
  writeFileSync(mark, digest);
}

/** Builds the window and the core when a source is newer than the last build. */
export function build() {
  const mark = join(root, "dist", ".built");
  const folders = ["kit", "renderer", "resources", "shared", "src"];
  const sources = [...folders, "package.json", "vite.config.ts"];
  const newest = Math.max(...sources.map((name) => newestChange(join(root, name))));
  if (existsSync(mark) && statSync(mark).mtimeMs > newest) return;

  const begunAt = new Date();
  console.log("Building Korvel…");
  const vite = join(root, "node_modules", "vite", "bin", "vite.js");
  // Whatever the surroundings say, a test run for one: React is slower in development.
  const env = { ...process.env, NODE_ENV: "production" };
  run(
    process.execPath,
    [vite, "build", "--app", "--logLevel", "warn"],
    "Korvel could not be built.",
    { env },
  );
  writeFileSync(mark, "");
  // What has changed since then may be missing.
  utimesSync(mark, begunAt, begunAt);
}

function newestChange(path) {
  const status = statSync(path, { throwIfNoEntry: false });
  if (!status) return 0;
  if (!status.isDirectory()) return status.mtimeMs;
  // A folder's own time tells of removed files.
  return Math.max(
    status.mtimeMs,
    ...readdirSync(path).map((name) => newestChange(join(path, name))),
  );
}

export function isOnPath(program) {
  const folders = (process.env.PATH ?? "").split(process.platform === "win32" ? ";" : ":");
  return folders.some((folder) => existsSync(join(folder, program)));
}

/** On Debian as root the missing ones are installed; elsewhere one sentence names them. */
export function installDebianPackages(packages, purpose) {
  if (packages.length === 0) return;
  const names = packages.join(", ");
  if (!isOnPath("apt-get") || process.getuid?.() !== 0) {
    giveUp(
      `${purpose} needs ${names}, which this computer does not have yet. Install it and try again.`,
    );
  }

  console.log(`Installing ${names}…`);
  const options = { env: { ...process.env, DEBIAN_FRONTEND: "noninteractive" } };
  const failure = `Debian's packages ${names} could not be installed.`;
  run("apt-get", ["update", "-qq"], failure, options);
  run(
    "apt-get",
    ["install", "-y", "-qq", "--no-install-recommends", ...packages],
    failure,
    options,
  );
}

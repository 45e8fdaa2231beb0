// Checks everything on a fresh clone: installs what the tests need, then lint, types and all tests.
import { spawnSync } from "node:child_process";
import { join } from "node:path";
import { findPostgres } from "./find-postgres.mjs";
import {
  build,
  installDebianPackages,
  installPackages,
  isOnPath,
  requireNode,
  root,
} from "./prepare.mjs";

/** The programs that the tests run for real, and Debian's packages that bring them. */
const PROGRAMS = {
  chromium: "chromium",
  Xvfb: "xvfb",
  git: "git",
  python3: "python3",
  zsh: "zsh",
  fish: "fish",
  busybox: "busybox",
  mawk: "mawk",
  gawk: "gawk",
  "original-awk": "original-awk",
  "dbus-daemon": "dbus",
  "gnome-keyring-daemon": "gnome-keyring",
  openssl: "openssl",
};

requireNode();
installPackages();
const missing = Object.keys(PROGRAMS).filter((program) => !isOnPath(program));
const packages = missing.map((program) => PROGRAMS[program]);
if (!makesPythonEnvironments()) packages.push("python3-venv");
if (!findPostgres()) packages.push("postgresql");
if (!hasJapaneseFont()) packages.push("fonts-noto-cjk");
installDebianPackages([...new Set(packages)], "The test suite");
build();

const steps = [
  ["@biomejs/biome/bin/biome", "check", "--error-on-warnings"],
  ["typescript/bin/tsc", "--noEmit"],
  ["vitest/vitest.mjs", "run"],
];
for (const [tool, ...args] of steps) {
  const path = join(root, "node_modules", tool);
  const { status } = spawnSync(process.execPath, [path, ...args], { cwd: root, stdio: "inherit" });
  if (status !== 0) process.exit(status ?? 1);
}

/** Debian's Python comes without that part. */
function makesPythonEnvironments() {
  return spawnSync("python3", ["-c", "import ensurepip"]).status === 0;
}

/** Without one the window's Japanese words are boxes of another width. */
function hasJapaneseFont() {
  if (process.platform !== "linux") return true;
  return Boolean(spawnSync("fc-list", [":lang=ja"], { encoding: "utf8" }).stdout);
}

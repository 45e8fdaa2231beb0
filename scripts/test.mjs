// Checks everything on a fresh clone: installs what the tests need, then lint, types and all tests.
import { spawnSync } from "node:child_process";
import { join } from "node:path";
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
  busybox: "busybox",
  mawk: "mawk",
  gawk: "gawk",
  "original-awk": "original-awk",
};

requireNode();
installPackages();
const missing = Object.entries(PROGRAMS).filter(([program]) => !isOnPath(program));
installDebianPackages([...new Set(missing.map(([, name]) => name))], "The test suite");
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

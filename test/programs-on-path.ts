import { readdirSync, symlinkSync, writeFileSync } from "node:fs";
import { delimiter, join } from "node:path";
import { temporaryFolder } from "./temporary-folder";

/** A path on which small shell scripts are found before the computer's own programs. */
export function programsOnPath(scripts: { [program: string]: string }) {
  const folder = temporaryFolder();
  for (const [program, script] of Object.entries(scripts)) {
    writeFileSync(join(folder, program), `#!/bin/sh\n${script}\n`, { mode: 0o755 });
  }
  return { PATH: `${folder}${delimiter}${process.env.PATH}` };
}

/** The owner's shell finds all programs of this computer but those of Node.js, and these scripts. */
export function computerWithoutNode(home: string, scripts: { [program: string]: string } = {}) {
  const own = Object.keys(scripts);
  const others = programsBut(["node", "nodejs", "npm", "npx", "corepack", ...own]);
  const [folder] = programsOnPath(scripts).PATH.split(delimiter);
  const PATH = `${folder}${delimiter}${others}`;
  // The system's own start-up file leads a login shell back to the programs of everybody.
  writeFileSync(join(home, ".bash_profile"), `export PATH='${PATH}'\n`);
  return { PATH, SHELL: "/bin/bash" };
}

function programsBut(names: string[]): string {
  const folder = temporaryFolder();
  const found = new Set(names);
  for (const place of (process.env.PATH ?? "").split(delimiter)) {
    for (const name of namesIn(place)) {
      if (!found.has(name)) symlinkSync(join(place, name), join(folder, name));
      found.add(name);
    }
  }
  return folder;
}

function namesIn(folder: string): string[] {
  try {
    return readdirSync(folder);
  } catch {
    return [];
  }
}

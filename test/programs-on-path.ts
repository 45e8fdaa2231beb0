import { writeFileSync } from "node:fs";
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

import { posix } from "node:path";
import { linesOf } from "./lines-of";
import type { Snapshot } from "./snapshot";

const MOST_INCLUDE_DEPTH = 3;
const REQUIREMENT_INCLUDE = /^(?:-r|--requirement)(?:\s*=\s*|\s+|)(\S+)/;

/** The names of what Python packages are asked for, also in the files that this one includes. */
export function requirementsNames(read: Snapshot["read"], file: string): Set<string> {
  const names = new Set<string>();
  const files = new Set([file]);
  let newest = [file];
  for (let depth = 0; depth <= MOST_INCLUDE_DEPTH; depth++) {
    const including = newest;
    newest = [];
    for (const from of including) {
      for (const line of requirementLines(read(from))) {
        const included = REQUIREMENT_INCLUDE.exec(line)?.[1];
        const name = included === undefined ? requirementName(line) : null;
        if (name !== null) names.add(name);
        if (included === undefined) continue;

        const path = posix.join(posix.dirname(from), included);
        // A file may include itself, or the one that includes it.
        if (!files.has(path)) newest.push(path);
        files.add(path);
      }
    }
  }
  return names;
}

/** Whether a text asks for anything. */
export function holdsRequirement(text: string | null): boolean {
  return requirementLines(text).some((line) => /^(?:[a-z\d]|(?:-r|--requirement)\b)/i.test(line));
}

/** The name that a requirement such as "Psycopg2_Binary >= 2.9" begins with, as package indexes write it. */
export function requirementName(requirement: string): string | null {
  const [name] = /^[a-z\d][\w.-]*/i.exec(requirement) ?? [];
  return name === undefined ? null : normalise(name);
}

export function normalise(name: string): string {
  return name.toLowerCase().replace(/[-_.]+/g, "-");
}

function requirementLines(text: string | null): string[] {
  return linesOf(text).map((line) => line.replace(/(?:^|\s)#.*/s, "").trim());
}

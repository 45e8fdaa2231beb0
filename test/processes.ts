import { readFileSync } from "node:fs";

/** Every process below this one, by its id. */
export function descendantsOf({ pid }: { pid?: number }): number[] {
  const children = readFileSync(`/proc/${pid}/task/${pid}/children`, "utf8").trim();
  const direct = children === "" ? [] : children.split(" ").map(Number);
  return direct.flatMap((child) => [child, ...descendantsOf({ pid: child })]);
}

/** A process that nobody has taken note of yet still has an entry, marked "Z". */
export function isAlive(pid: number): boolean {
  try {
    return !/\) Z /.test(readFileSync(`/proc/${pid}/stat`, "utf8"));
  } catch {
    return false;
  }
}

import { lstatSync } from "node:fs";
import { isNotThere } from "./is-not-there";
import { renamePatientlySync } from "./rename-patiently";

/**
 * Gives a file of Korvel's own that can't be read another name, so that a new one wipes nothing that
 * somebody could still get out of it. Leaves a free place where none is.
 */
export function putAsideSync(path: string): void {
  let aside = `${path}.unreadable`;
  for (let number = 2; lstatSync(aside, { throwIfNoEntry: false }); number++) {
    aside = `${path}.unreadable-${number}`;
  }
  try {
    renamePatientlySync(path, aside);
  } catch (cause) {
    if (!isNotThere(cause)) throw cause;
  }
}

/*
 * Remembers for each project whether its checklist is hidden.
 */
import { readStored, writeStored } from "../../stored";

const keyFor = (projectId: string) => `korvel.whats-next-collapsed.${projectId}`;

/**
 * Only "hidden" counts as collapsed; any other value leaves the list open.
 */
export function readCollapsed(projectId: string): boolean {
  return readStored(keyFor(projectId)) === "hidden";
}

export function writeCollapsed(projectId: string, collapsed: boolean): void {
  writeStored(keyFor(projectId), collapsed ? "hidden" : "shown");
}

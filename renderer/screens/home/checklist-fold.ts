const keyFor = (projectId: string) => `korvel.whats-next-collapsed.${projectId}`;

export function readCollapsed(projectId: string): boolean {
  try {
    return localStorage.getItem(keyFor(projectId)) === "hidden";
  } catch {
    return false;
  }
}

export function writeCollapsed(projectId: string, collapsed: boolean): void {
  try {
    localStorage.setItem(keyFor(projectId), collapsed ? "hidden" : "shown");
  } catch {
    // It holds for as long as Home is on screen.
  }
}

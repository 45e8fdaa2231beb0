/** Whether the system's own installer has done, or is doing, what Korvel asked of it. */
export type InstallerStart = { started: true } | { started: false; detail: string };

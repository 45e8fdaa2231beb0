import { readStoredWidth, writeStoredWidth } from "../widgets/stored-width";

export const MIN_PANEL = 320;
/** What the section's screen keeps beside the panel wherever the window allows it. */
const MIN_MAIN = 480;
export const DEFAULT_PANEL = 400;
export const PANEL_STEP = 32;

export function widestPanel(windowWidth: number): number {
  const widest = windowWidth - MIN_MAIN;
  return Number.isFinite(widest) ? Math.max(MIN_PANEL, widest) : MIN_PANEL;
}

export function clampPanel(width: number, windowWidth: number): number {
  if (!Number.isFinite(width)) return DEFAULT_PANEL;
  return Math.min(Math.max(width, MIN_PANEL), widestPanel(windowWidth));
}

function keyFor(projectId: string): string {
  return `korvel.panel-width.${projectId}`;
}

export function readPanel(projectId: string): number {
  return readStoredWidth(keyFor(projectId), DEFAULT_PANEL);
}

export function writePanel(projectId: string, width: number): void {
  writeStoredWidth(keyFor(projectId), width);
}

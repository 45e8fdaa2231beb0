/** Whether anything lies over the page, where the browser pane must not shine through. */
export function overThePaneFrom(open: Record<string, boolean>): boolean {
  return Object.values(open).includes(true);
}

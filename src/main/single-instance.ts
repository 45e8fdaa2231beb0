import type { ShellApp, ShellWindow } from "../shell/shell";

/** Windows groups Korvel's windows in the task bar under this name. */
const APP_USER_MODEL_ID = "Korvel.Korvel";

type InstanceApp = Pick<
  ShellApp,
  "setUserModelId" | "requestSingleInstanceLock" | "quit" | "onSecondInstance"
>;

/** False when Korvel is running already: then that one comes forward, and this one quits. */
export async function claimSingleInstance(
  app: InstanceApp,
  platform: string,
  firstWindow: () => ShellWindow | null,
): Promise<boolean> {
  if (platform === "win32") app.setUserModelId(APP_USER_MODEL_ID);
  if (!(await app.requestSingleInstanceLock())) {
    app.quit();
    return false;
  }

  app.onSecondInstance(() => {
    const window = firstWindow();
    if (!window) return;
    if (window.isMinimised()) window.restore();
    window.show();
    window.focus();
  });
  return true;
}

import { afterEach, expect, test, vi } from "vitest";
import { openPage, startShell } from "../../test/desktop";
import { descendantsOf } from "../../test/processes";
import { temporaryFolder } from "../../test/temporary-folder";
import { until } from "../../test/until";
import { findBrowser } from "./find-browser";
import { requestInstanceLock } from "./instance-lock";

afterEach(() => void vi.unstubAllEnvs());

test("a quit can be held, and a browser that hangs does not hold it up for long", async () => {
  const others = descendantsOf(process);
  const shell = startShell();
  const allClosed = vi.fn();
  shell.app.onAllWindowsClosed(allClosed);
  const { window } = await openPage(shell, "");

  const remove = shell.app.onBeforeQuit(({ hold }) => hold());
  shell.app.quit();
  remove();
  expect(window.isDestroyed()).toBe(false);

  const browser = descendantsOf(process).find((id) => !others.includes(id));
  process.kill(Number(browser), "SIGSTOP");
  shell.app.quit();
  await shell.hasQuit;
  expect(window.isDestroyed()).toBe(true);
  expect(allClosed).toHaveBeenCalledOnce();
  expect(descendantsOf(process)).toEqual(others);
});

test("on macOS Korvel comes back at a second launch, and quits with its browser", async () => {
  const env = { KORVEL_BROWSER: findBrowser() ?? "" };
  const shell = startShell({ platform: "darwin", env });
  const activated = vi.fn();
  shell.app.onActivate(activated);
  vi.stubEnv("TMPDIR", temporaryFolder());
  await shell.app.requestSingleInstanceLock();
  await requestInstanceLock({
    userData: shell.app.folders.userData,
    platform: "darwin",
    hearSecondInstance() {},
    isQuitting: () => false,
  });
  await until(() => expect(activated).toHaveBeenCalledOnce());

  const { page } = await openPage(shell, "");
  // Here the browser ends with its last window.
  page.close();
  await shell.hasQuit;
});

import { spawnSync } from "node:child_process";
import { readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { afterEach, expect, test, vi } from "vitest";
import { openPage, startShell } from "../../test/desktop";
import { descendantsOf, isAlive } from "../../test/processes";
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

  const browsers = descendantsOf(process).filter((id) => !others.includes(id));
  process.kill(Number(browsers[0]), "SIGSTOP");
  shell.app.quit();
  await shell.hasQuit;
  expect(window.isDestroyed()).toBe(true);
  expect(allClosed).toHaveBeenCalledOnce();
  expect(browsers.filter(isAlive)).toEqual([]);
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

test("on macOS a page that nobody in Korvel has opened is passed on, or asks for a window", async () => {
  const folder = temporaryFolder();
  const given = join(folder, "given");
  const browser = join(folder, "browser");
  writeFileSync(
    browser,
    `#!/bin/sh\ncase "$*" in *--user-data-dir*) exec ${findBrowser()} "$@";; esac\nprintf %s "$*" > ${given}`,
    { mode: 0o755 },
  );
  const shell = startShell({
    platform: "darwin",
    env: { KORVEL_BROWSER: browser },
    // As it does on macOS.
    browserSwitches: ["--keep-alive-for-test"],
  });
  const activated = vi.fn();
  shell.app.onActivate(activated);
  const { page } = await openPage(shell, "");
  const profile = `--user-data-dir=${join(shell.app.folders.userData, "window")}`;
  const openBrowser = (...words: string[]) =>
    spawnSync(browser, [profile, "--no-sandbox", "--test-type", ...words]);

  openBrowser("http://localhost:9/shop?a=1");
  await until(() =>
    expect(readFileSync(given, "utf8")).toMatch(/ http:\/\/localhost:9\/shop\?a=1$/),
  );
  expect(activated).not.toHaveBeenCalled();
  page.close();
  await until(() => expect(shell.windows.all()).toEqual([]));
  openBrowser();
  await until(() => expect(activated).toHaveBeenCalledOnce());
});

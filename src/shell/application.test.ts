import { expect, test, vi } from "vitest";
import { openPage, startShell } from "../../test/desktop";
import { descendantsOf } from "../../test/korvel";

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

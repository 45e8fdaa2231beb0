/*
 * Puts small shell scripts named winget on the PATH and checks what the installer code makes of
 * their output, exit code or signal. The real process runner is used, so large output and a killed
 * program are covered too.
 */
import { afterEach, expect, onTestFinished, test, vi } from "vitest";
import { programsOnPath } from "../../../test/programs-on-path";
import { hasWinget, installGitWithWinget } from "./winget";

afterEach(() => void vi.unstubAllEnvs());

/**
 * Without a script the PATH has no winget, which stands for a computer that lacks it.
 */
function withWinget(script?: string): void {
  const { PATH } = programsOnPath(script === undefined ? {} : { winget: script });
  vi.stubEnv("PATH", PATH);
}

/**
 * The script compares this with "$*", which joins the arguments with single spaces, so their order
 * counts as well.
 */
const ARGUMENTS =
  "install --id Git.Git -e --source winget --accept-package-agreements --accept-source-agreements --disable-interactivity";

// In the third row the text is split at \r and \n and read from the end: the size, the wheel "-"
// and the bar are passed over, which leaves "Installer failed: 1603".
test.each([
  { script: `test "$*" = "${ARGUMENTS}"`, asked: { started: true } },
  { script: "yes '██▒▒ 3.5 MB / 60 MB' | head -c 300000", asked: { started: true } },
  {
    script: `printf 'Found Git\\r\\n  Installer failed: 1603  \\n ██████▒▒ \\r - \\r 1.2 MB / 60.1 MB\\n'; exit 5`,
    asked: { started: false, detail: "winget exited with code 5: Installer failed: 1603" },
  },
  {
    script: "printf ' \\\\ \\r'; exit 1",
    asked: { started: false, detail: "winget exited with code 1" },
  },
  { script: "kill -9 $$", asked: { started: false, detail: "winget was stopped (SIGKILL)." } },
  { asked: { started: false, detail: "winget is not on this computer." } },
])("a winget that does `$script`: $asked", async ({ script, asked }) => {
  withWinget(script);
  expect(await installGitWithWinget()).toEqual(asked);
});

test("winget is there when it tells its version", async () => {
  withWinget();
  expect(await hasWinget()).toBe(false);
  withWinget('test "$*" = --version');
  expect(await hasWinget()).toBe(true);
});

test("an installation without end is stopped", async () => {
  withWinget("exec sleep 60");
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  onTestFinished(() => void vi.useRealTimers());
  const asked = installGitWithWinget();
  // The clock moves once, right after the call, so the time limit must already be set by then,
  // before anything is awaited.
  vi.advanceTimersByTime(10 * 60 * 1000);
  expect(await asked).toEqual({
    started: false,
    detail: "winget did not finish within 10 minutes, so Korvel stopped it.",
  });
});

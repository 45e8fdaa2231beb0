import { once } from "node:events";
import { readFileSync, statSync } from "node:fs";
import { connect } from "node:net";
import { join } from "node:path";
import { expect, test, vi } from "vitest";
import { temporaryFolder } from "../../test/temporary-folder";
import { until } from "../../test/until";
import { requestInstanceLock } from "./instance-lock";

function launch(userData: string, hearSecondInstance = () => {}) {
  const isQuitting = () => false;
  return requestInstanceLock({
    userData,
    platform: process.platform,
    hearSecondInstance,
    isQuitting,
  });
}

test("of simultaneous launches exactly one holds the folder, and the others tell it", async () => {
  const [userData, other] = [temporaryFolder(), temporaryFolder()];
  const hearSecondInstance = vi.fn();
  const launches = Array.from({ length: 8 }, () => launch(userData, hearSecondInstance));
  const answers = await Promise.all(launches);
  expect(answers.filter((isHolder) => isHolder)).toHaveLength(1);
  await until(() => expect(hearSecondInstance).toHaveBeenCalledTimes(7));
  expect(await launch(other)).toBe(true);
});

test("another user of the computer can neither hold the lock nor call the window", async () => {
  const userData = temporaryFolder();
  const hearSecondInstance = vi.fn();
  await launch(userData, hearSecondInstance);
  const files = ["instance.lock", "instance.json"].map((name) => join(userData, name));
  expect(files.map((file) => statSync(file).mode & 0o077)).toEqual([0, 0]);

  // Where to knock everybody can find out.
  const { path } = JSON.parse(readFileSync(join(userData, "instance.json"), "utf8"));
  const stranger = connect({ path }, () => stranger.write("open"));
  await once(stranger.resume(), "end");
  expect(hearSecondInstance).not.toHaveBeenCalled();
});

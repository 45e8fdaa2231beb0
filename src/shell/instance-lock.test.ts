import { expect, test, vi } from "vitest";
import { temporaryFolder } from "../../test/temporary-folder";
import { until } from "../../test/until";
import { requestInstanceLock } from "./instance-lock";

test("of simultaneous launches exactly one holds the folder, and the others tell it", async () => {
  const [userData, other] = [temporaryFolder(), temporaryFolder()];
  const hearSecondInstance = vi.fn();
  const request = (folder: string) =>
    requestInstanceLock({
      userData: folder,
      platform: process.platform,
      hearSecondInstance,
      isQuitting: () => false,
    });

  const answers = await Promise.all(Array.from({ length: 8 }, () => request(userData)));
  expect(answers.filter((isHolder) => isHolder)).toHaveLength(1);
  await until(() => expect(hearSecondInstance).toHaveBeenCalledTimes(7));
  expect(await request(other)).toBe(true);
});

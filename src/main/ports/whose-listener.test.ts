import { mkdirSync, symlinkSync } from "node:fs";
import { join } from "node:path";
import { expect, onTestFinished, test, vi } from "vitest";
import { SERVER_LINE, startServerIn } from "../../../test/server-process";
import { temporaryFolder } from "../../../test/temporary-folder";
import { startTerminals } from "../../../test/terminals";
import { until } from "../../../test/until";
import { askUnix, createWhoseListener } from "./whose-listener";

/** A shop that is added by a link to its folder, and a till beside it. */
function setUp() {
  const home = temporaryFolder();
  const inside = join(home, "shop", "server");
  const folder = join(home, "link");
  mkdirSync(inside, { recursive: true });
  // The name begins like the project's folder, so comparing paths without the separator would
  // wrongly count the till as inside.
  mkdirSync(join(home, "shop-till"));
  // The system reports the real folder of a process, so the link has to be resolved before the two
  // can match.
  symlinkSync(join(home, "shop"), folder);
  return { inside, outside: join(home, "shop-till"), folder, real: join(home, "shop") };
}

test("a program is the project's that works in its folder, and only for as long as it answers", async () => {
  const { inside, outside, folder, real } = setUp();
  const own = await startServerIn(inside);
  const till = await startServerIn(outside);
  const whoseAt = createWhoseListener(() => ({ folder, shellPids: [] }));
  // It gets the real path because links are resolved by its caller, which is bypassed here.
  const elsewhereThanLinux = (port: number) => askUnix(port, { folder: real, shellPids: [] });
  for (const ask of [whoseAt, elsewhereThanLinux]) {
    expect([await ask(own.port), await ask(till.port)]).toEqual(["the project's", "another's"]);
  }

  const ofGone = createWhoseListener(() => ({ folder: join(real, "gone"), shellPids: [] }));
  expect(await ofGone(own.port)).toBe("another's");

  await own.stop();
  // Asking while the port is silent also drops the remembered answer. Without this call "the
  // project's" would still hold for up to 30 seconds, in spite of the new server.
  expect(await whoseAt(own.port)).toBeNull();
  await startServerIn(outside, own.port);
  expect(await whoseAt(own.port)).toBe("another's");
});

test("the project's own program is known soon after another's had its port", async () => {
  // Remembered answers expire by `performance.now()`. Faking no more than that lets the real
  // processes and timeouts run on.
  vi.useFakeTimers({ toFake: ["performance"] });
  onTestFinished(() => void vi.useRealTimers());
  const { inside, outside, folder } = setUp();
  const till = await startServerIn(outside);
  const whoseAt = createWhoseListener(() => ({ folder, shellPids: [] }));
  expect(await whoseAt(till.port)).toBe("another's");
  await till.stop();
  await startServerIn(inside, till.port);
  // Past the 3000 ms that "another's" holds, but well within the 30000 ms of other answers. Nobody
  // asked while the port was silent, so time alone must end the old answer.
  vi.advanceTimersByTime(5000);
  expect(await whoseAt(till.port)).toBe("the project's");
});

test("a program is the project's that was started in its terminal, wherever it works", async () => {
  const { outside, folder } = setUp();
  const { open, manager, output } = startTerminals();
  const { pid } = open({ cwd: folder });
  // The shell starts in the project's folder but leaves it first, so the working folder can't
  // explain the result.
  manager.write("one", `cd '${outside}' && ${SERVER_LINE}\r`);
  const port = await until(() => {
    const [, printed] = /^(\d+)\r$/m.exec(output()) ?? [];
    expect(printed).toBeDefined();
    return Number(printed);
  });
  // A new listener for each question, or the second would get the remembered answer of the first.
  const whose = (shellPids: number[]) => createWhoseListener(() => ({ folder, shellPids }))(port);
  expect([await whose([pid]), await whose([])]).toEqual(["the project's", "another's"]);
  expect(await askUnix(port, { folder, shellPids: [pid] })).toBe("the project's");
});

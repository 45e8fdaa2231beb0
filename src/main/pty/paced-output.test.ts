/*
 * Checks the pacing of output for a window that lags as far as a test wants. The helper records
 * what is sent and leaves each promise open until hearAll, so everything sent before that counts
 * as unheard. The tests cover a trickle, drawing that must arrive whole, and a flood of which old
 * lines may go.
 */
import { setImmediate as nextTurn } from "node:timers/promises";
import { expect, test } from "vitest";
import { REMEMBERED_LINES } from "../../../shared/terminal-memory";
import { createPacedOutput } from "./paced-output";

/** Output on its way to a window that hears it only when it is told to. */
function startOutput() {
  const sent: string[] = [];
  const unheard: (() => void)[] = [];
  const output = createPacedOutput((chunk) => {
    sent.push(chunk);
    return new Promise<void>((resolve) => unheard.push(resolve));
  });
  async function hearAll(): Promise<void> {
    while (unheard.length > 0) {
      // Hearing a piece can send further ones, whose promises join the list. So the present ones
      // are taken out first, and the loop looks again a turn later.
      for (const hear of unheard.splice(0)) hear();
      await nextTurn();
    }
  }
  return { output, sent, hearAll };
}

test("what a program prints now and then goes on at once, chunk by chunk", () => {
  const { output, sent } = startOutput();
  for (const [at, chunk] of ["one\r\n", "two\r\n"].entries()) output.add(chunk, at + 1);
  expect(sent).toEqual(["one\r\n", "two\r\n"]);
});

test("a program that draws has to wait for a slow window, and all that it prints arrives", async () => {
  const { output, sent, hearAll } = startOutput();
  // That makes 60,000 characters. Six chunks go out before the limit of 400,000 unheard holds the
  // next back, and 67 more have to wait before 4,000,000 is passed: 4,380,000 in all.
  const chunk = "\x1b[Kdrawn anew\r\n".repeat(4000);
  let printed = "";
  let mayGoOn: Promise<void> | undefined;
  while (!mayGoOn) {
    printed += chunk;
    mayGoOn = output.add(chunk, 1);
  }
  expect(printed.length).toBeLessThan(6_000_000);
  // The program may go on only once the window has heard enough, so waiting for that alone would
  // never end.
  await Promise.all([mayGoOn, hearAll()]);
  expect(sent.join("") === printed).toBe(true);
});

test("of a flood of lines a slow window gets those that its terminal remembers", async () => {
  const { output, sent, hearAll } = startOutput();
  const lines = Array.from({ length: 500_000 }, (_, at) => `line ${at}\r\n`);
  for (let at = 0; at < lines.length; at += 5000) {
    // All the lines come to over six million characters, yet the program is never held up, because
    // forgetting old lines keeps what waits below its limit.
    expect(output.add(lines.slice(at, at + 5000).join(""), at)).toBeUndefined();
  }
  await hearAll();
  const shown = sent.join("");
  expect(shown.endsWith(lines.slice(-REMEMBERED_LINES - 100).join(""))).toBe(true);
  expect(shown.length).toBeLessThan(1_000_000);
});

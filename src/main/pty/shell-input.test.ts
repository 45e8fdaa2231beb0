/*
 * Types into shells that are still starting, and checks by the files their commands write that
 * nothing is lost or out of order.
 */
import { existsSync, readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { startTerminals } from "../../../test/terminals";
import { until } from "../../../test/until";

/** The longest request, in a shell whose start-up file is slow and talks. */
test.each(["bash", "zsh", "fish", "dash"])("%s gets a long line typed at once", async (shell) => {
  const { manager, home, open } = startTerminals({ shell });
  const startUp = "printf 'Loading… '; sleep 0.5; echo done\n";
  for (const file of [".bashrc", ".zshrc"]) writeFileSync(join(home, file), startUp);
  open();
  // These are 18,200 characters but 22,100 bytes in UTF-8, so a cut in the wrong place could also
  // split a character.
  const text = "ä漢 it is long ".repeat(1300);
  // `written` appears only after `printf` has finished, so `typed` is complete by then.
  manager.write("one", `printf %s '${text}' >typed; touch written\r`);
  await until(() => expect(existsSync(join(home, "written"))).toBe(true));
  expect(readFileSync(join(home, "typed"), "utf8") === text).toBe(true);
});

test("Ctrl+C ends a start-up file that hangs, and what was typed meanwhile follows in order", async () => {
  const { manager, home, open, output } = startTerminals();
  // One command, since bash misses a Ctrl+C that comes between two.
  writeFileSync(join(home, ".bashrc"), "sh -c 'echo busy; exec sleep 600'");
  open();
  manager.write("one", "echo first >>typed\r");
  // Single keys would go straight to the terminal, but while the first line is waiting they queue
  // behind it.
  for (const key of "echo second >>typed\r") manager.write("one", key);
  await until(() => expect(output()).toContain("busy"));
  // Ctrl+C is written at once, past all that waits. Otherwise it could not end the program that
  // holds up the shell.
  manager.write("one", "\x03");
  const typed = () => readFileSync(join(home, "typed"), "utf8");
  await until(() => expect(typed()).toBe("first\nsecond\n"));
});

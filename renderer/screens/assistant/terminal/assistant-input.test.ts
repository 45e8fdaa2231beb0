/*
 * Replays recorded assistant screens in a real terminal and checks that readInput and holdsOnly
 * together tell the state each one is filed under.
 */
import { Terminal } from "@xterm/xterm";
import { expect, test } from "vitest";
import { agentNameSchema } from "../../../../shared/contract/terminals";
import { holdsOnly, readInput } from "./assistant-input";

const recorded = Object.entries(
  import.meta.glob<string>("./screens/*/*.txt", { query: "?raw", import: "default", eager: true }),
).map(([path, screen]) => {
  // "./screens/ready/x.txt" splits into ".", "screens", "ready" and "x.txt"; the part of the name
  // before the first "-" has to be an agent's name.
  const [, , state = "", name = ""] = path.split("/");
  return { state, name, screen };
});

const LIST = `My app does not start. Please find out why, and mend it.

- The last line was: Error: listen EADDRINUSE
- The port is 3000

Tell me afterwards what was wrong, in plain words.`;
const requests = [LIST, `${"word ".repeat(190)}end`];

test.each(recorded)("$name is told as $state", async ({ state, name, screen }) => {
  const terminal = new Terminal({ cols: 60, rows: 20, allowProposedApi: true });
  // A bare "\n" moves the cursor down without returning it to the first column, which would shift
  // each row.
  const printed = screen.trimEnd().replaceAll("\n", "\r\n");
  // Writing is asynchronous; the buffer holds the screen only once the callback runs.
  await new Promise<void>((resolve) => terminal.write(printed, resolve));
  const input = readInput(terminal, agentNameSchema.parse(name.split("-")[0]));
  expect(stateOf(input)).toBe(state);
});

function stateOf(input: string | null): string {
  if (input === null) return "question";
  if (input === "") return "ready";
  return requests.some((request) => holdsOnly(input, request)) ? "pasted" : "draft";
}

test.each([
  { input: `${LIST} Delete the old page` },
  { input: `Delete the old page ${LIST}` },
  { input: "[Pasted text #1 +5 lines] Delete the old page" },
])("with '$input' the owner has written as well", ({ input }) => {
  expect(holdsOnly(input, LIST)).toBe(false);
});

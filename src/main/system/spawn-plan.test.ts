/*
 * Checks how arguments are quoted for cmd.exe, and when a program starts directly or through
 * cmd.exe.
 */
import { expect, test } from "vitest";
import { quoteForCmd, spawnPlanFor } from "./spawn-plan";

// Each round puts a caret before every special character, carets included: a space becomes one
// caret and a space, then three carets and a space. Backslashes double only before a quote or at
// the end.
test.each([
  { arg: "plain-1.2", quoted: '^^^"plain-1.2^^^"' },
  { arg: "a b", quoted: '^^^"a^^^ b^^^"' },
  { arg: "", quoted: '^^^"^^^"' },
  { arg: "C:\\a\\", quoted: '^^^"C:\\a\\\\^^^"' },
  { arg: 'say "hi"', quoted: '^^^"say^^^ \\^^^"hi\\^^^"^^^"' },
  { arg: '\\\\"', quoted: '^^^"\\\\\\\\\\^^^"^^^"' },
  { arg: "%PATH%&^", quoted: '^^^"^^^%PATH^^^%^^^&^^^^^^^"' },
  {
    arg: "()[]!`<>|;,*?",
    quoted: `^^^"${[..."()[]!`<>|;,*?"].map((c) => `^^^${c}`).join("")}^^^"`,
  },
])("cmd.exe hands on $arg unchanged", ({ arg, quoted }) => {
  expect(quoteForCmd(arg)).toBe(quoted);
});

const files = ["C:\\tools\\x.EXE", "C:\\Program Files\\npm\\railway.cmd"];
const windows = {
  platform: "win32",
  path: "C:\\tools;C:\\Program Files\\npm",
  // Ignores case as Windows does. The search lower-cases the endings, so x.EXE is found, and
  // started, as x.exe.
  exists: (path: string) => files.some((file) => file.toLowerCase() === path.toLowerCase()),
};

// The batch file's path gets one round of carets and its argument two, as only the argument is
// read again inside the batch file.
test.each([
  {
    program: "x",
    on: windows,
    plan: { file: "C:\\tools\\x.exe", args: ["a b"], windowsVerbatimArguments: false },
  },
  {
    program: "railway",
    on: { ...windows, comspec: "C:\\Windows\\cmd.exe" },
    plan: {
      file: "C:\\Windows\\cmd.exe",
      args: ["/d", "/s", "/c", '"C:\\Program^ Files\\npm\\railway.cmd ^^^"a^^^ b^^^""'],
      windowsVerbatimArguments: true,
    },
  },
  {
    program: "missing",
    on: windows,
    plan: { file: "missing", args: ["a b"], windowsVerbatimArguments: false },
  },
  {
    program: "railway",
    on: { ...windows, platform: "linux" },
    plan: { file: "railway", args: ["a b"], windowsVerbatimArguments: false },
  },
])("$program on $on.platform starts as $plan.file", ({ program, on, plan }) => {
  expect(spawnPlanFor(program, ["a b"], on)).toEqual(plan);
});

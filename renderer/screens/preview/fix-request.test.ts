import { afterEach, expect, test } from "vitest";
import { setPlatform } from "../../../shared/texts/lookup";
import { fixRequest } from "./fix-request";
import { lastLines, lastThing } from "./last-lines";

afterEach(() => setPlatform("linux"));
const run = { script: "dev", python: false, exitCode: 1, hasServed: false, node: null };
const end = "find the cause, fix it in this project, and tell me when it starts.";

test("the assistant gets all that is known of a start that failed", () => {
  expect(fixRequest({ ...run, exitCode: 137, node: "22.12.0" }, 'Error: no "main"')).toBe(
    'My app would not start: Korvel ran the "dev" script and it crashed (exit code 137). ' +
      "The last thing it printed was: \"Error: no 'main'\". " +
      "Korvel ran it with Node 22.12.0, so use that version when you run it. " +
      `Please run the same script yourself to see the whole error, ${end} ` +
      "Do not change settings outside this project, such as ~/.zshrc.",
  );
});

test("what is not known is left out", () => {
  setPlatform("win32");
  expect(fixRequest({ ...run, python: true, exitCode: null }, "")).toBe(
    "My app would not start: Korvel ran the Procfile's web: line and it stopped with an error. " +
      `Please run the same line yourself to see the whole error, ${end} ` +
      "Do not change settings outside this project, such as $PROFILE.",
  );
});

test("of an app that had run nobody says that it would not start", () => {
  expect(fixRequest({ ...run, hasServed: true, exitCode: 0 }, "")).toContain(
    'My app stopped: Korvel ran the "dev" script and it stopped on its own (exit code 0).',
  );
});

test("a long line is quoted up to its two hundredth character", () => {
  expect(fixRequest(run, "x".repeat(250))).toContain(`"${"x".repeat(199)}…"`);
});

const stack = ["    at Module.require (node:internal:1:2) {", "  code: 'EADDRINUSE',", "}"];
test.each([
  { says: "sh: 1: next: not found", after: ["npm notice", "npm notice New major version"] },
  { says: "SyntaxError: Unexpected token ';'", after: [stack[0] ?? "", "Node.js v20.20.2"] },
  {
    says: "Error: listen EADDRINUSE: address already in use :::5000",
    after: ["Emitted 'error' event on Server instance at:", ...stack, "Node.js v20.20.2"],
  },
  { says: 'index.ts:16:9: ERROR: Unexpected "="', after: stack },
  { says: "I am out of bread", after: ["error Command failed with exit code 1.", "info Visit x"] },
  { says: "I am out of flour", after: [" ELIFECYCLE  Command failed with exit code 1."] },
])("the assistant reads all from $says on", ({ says, after }) => {
  const printed = ["> shop@1.0.0 dev", "> next dev", says, ...after].join("\r\n");
  const lines = lastLines(printed);
  expect(lastThing(lines)).toBe(lines.slice(lines.indexOf(says)).join("\n"));
});

test("the last lines are those that say something, without colours and titles", () => {
  const noise = "\x1b]0;npm run dev\x07\x1b[32m\r\n   \x1b[0m\r\n";
  const lines = Array.from({ length: 50 }, (_, index) => `line ${index}`);
  expect(lastLines(noise)).toEqual([]);
  expect(lastLines(`${noise}one \rtwo\n\x1b[1;31mthree\x1b[0m`)).toEqual(["one", "two", "three"]);
  expect(lastLines(lines.join("\r\n"))).toEqual(lines.slice(10));
  // What a package manager leaves of the little wheel that it turns.
  expect(lastLines("no oven\r\n⠙\x1b[1G\x1b[0K⠹")).toEqual(["no oven"]);
  // What a watcher wiped from the screen is about the app of before.
  expect(lastLines("old\x1bcno oven\r\n\x1b[2J\x1b[3J\x1b[H")).toEqual(["no oven"]);
  const wheel = [..."⠋⠙⠹"].map((spoke) => `${spoke} Building...`);
  for (const back of ["\r", "\x1b[1G", "\x1b[G", "\n\x1b[1A"]) {
    expect(lastLines(wheel.join(back))).toEqual(["⠹ Building..."]);
  }
  expect(lastLines("10 %\r\x1b[K20 %\x1b[2K\x1b[1Gready")).toEqual(["ready"]);
});

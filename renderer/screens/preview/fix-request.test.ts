import { afterEach, expect, test } from "vitest";
import { setPlatform } from "../../../shared/texts/lookup";
import { fixRequest } from "./fix-request";
import { lastLines } from "./last-lines";

afterEach(() => setPlatform("linux"));
const run = { script: "dev", python: false, exitCode: 1, node: null };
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
  expect(fixRequest({ ...run, python: true, exitCode: null }, undefined)).toBe(
    "My app would not start: Korvel ran the Procfile's web: line and it stopped with an error. " +
      `Please run the same line yourself to see the whole error, ${end} ` +
      "Do not change settings outside this project, such as $PROFILE.",
  );
});

test("a long line is quoted up to its two hundredth character", () => {
  expect(fixRequest(run, "x".repeat(250))).toContain(`"${"x".repeat(199)}…"`);
});

test("the last lines are those that say something, without colours and titles", () => {
  const noise = "\x1b]0;npm run dev\x07\x1b[32m\r\n   \x1b[0m\r\n";
  const lines = Array.from({ length: 50 }, (_, index) => `line ${index}`);
  expect(lastLines(noise)).toEqual([]);
  expect(lastLines(`${noise}one \rtwo\n\x1b[1;31mthree\x1b[0m`)).toEqual(["one", "two", "three"]);
  expect(lastLines(lines.join("\r\n"))).toEqual(lines.slice(10));
  // What a package manager leaves of the little wheel that it turns.
  expect(lastLines("no oven\r\n⠙\x1b[1G\x1b[0K")).toEqual(["no oven"]);
  expect(lastLines("10 %\r\x1b[K20 %\x1b[2K\x1b[1Gready")).toEqual(["ready"]);
});

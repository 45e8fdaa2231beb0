import { expect, test } from "vitest";
import { readEnvValue } from "./env-file";

test.each([
  { contents: 'export KEY="a b"\r\nOTHER=x', value: "a b" },
  { contents: "KEY=a#b # which one", value: "a#b" },
  { contents: 'KEY="a # b" # which "one"', value: "a # b" },
  { contents: "KEY = 'it's'", value: "it's" },
  { contents: 'KEY="a', value: '"a' },
  { contents: "KEY=a\n#KEY=b\nMY_KEY=c\nKEY", value: "a" },
  { contents: "KEY=a\nKEY=b=c", value: "b=c" },
  { contents: "KEY=a\nKEY=", value: null },
  { contents: "KEY=a\nKEY='' # none", value: null },
])("$contents gives $value", ({ contents, value }) => {
  expect(readEnvValue(contents, "KEY")).toBe(value);
});

import { expect, test } from "vitest";
import { toCsv } from "./to-csv";

test.each([
  { value: null, field: "" },
  { value: undefined, field: "" },
  { value: true, field: "true" },
  { value: -5, field: "-5" },
  { value: "-5", field: "'-5" },
  // As exact numbers come.
  { value: "-12345678901234567890.50", field: "-12345678901234567890.50", kind: "number" },
  { value: "-5+cmd", field: "'-5+cmd", kind: "number" },
  { value: "-5 degrees", field: "'-5 degrees" },
  { value: "+49 30 1234", field: "'+49 30 1234" },
  { value: "=SUM(A1,A2)", field: `"'=SUM(A1,A2)"` },
  { value: " =1", field: " =1" },
  { value: 'a "b", c', field: '"a ""b"", c"' },
  { value: "a\nb", field: '"a\nb"' },
  { value: { a: 1 }, field: '"{""a"":1}"' },
] as const)("$value", ({ value, field, ...column }) => {
  // What is left of a case goes into the column, so a kind is given only where the case names one.
  expect(toCsv([{ "@x": value }], [{ name: "@x", ...column }])).toBe(`'@x\r\n${field}\r\n`);
});

import { hostname } from "node:os";
import { parse } from "node:path";
import { expect, test } from "vitest";
import { lookIntoFolder } from "./folder-place";

const top = parse(process.cwd()).root;

test.each([
  { platform: "win32", above: { name: hostname(), path: "" } },
  { platform: "darwin", above: null },
  { platform: "linux", above: null },
] as const)("above a disk of $platform is $above", async ({ platform, above }) => {
  const place = await lookIntoFolder(top, process.cwd(), platform);
  expect(place.parent).toEqual(above);
});

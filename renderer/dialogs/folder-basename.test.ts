/*
 * Checks folder names for both kinds of separator, mixed and trailing ones, and a bare root.
 */
import { expect, test } from "vitest";
import { folderBasename } from "./folder-basename";

test.each([
  ["/home/anna/shop/", "shop"],
  ["C:\\Work\\shop", "shop"],
  ["C:\\Work/my shop\\/", "my shop"],
  ["/", ""],
  ["shop", "shop"],
])("%s is called “%s”", (path, name) => {
  expect(folderBasename(path)).toBe(name);
});

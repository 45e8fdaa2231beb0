/*
 * Runs droppedPaths over lists of addresses and compares the resulting paths exactly, quotes
 * included. The rows cover percent-decoding, both line endings, a carriage return encoded in a
 * name, shell syntax, a Windows drive and a network share, and a web address, which yields no path
 * at all.
 */
import { expect, test } from "vitest";
import { droppedPaths } from "./dropped-paths";

test.each([
  { addresses: "file:///home/ana/menu.png", isWindows: false, paths: ["/home/ana/menu.png"] },
  {
    addresses: "file:///home/ana/Ana's%20menu.png\r\nfile:///tmp/%E8%8F%9C%E5%8D%95.png\r\n",
    isWindows: false,
    paths: ["'/home/ana/Ana'\\''s menu.png'", "/tmp/菜单.png"],
  },
  { addresses: "file:///tmp/a%0Drm%20b", isWindows: false, paths: ["'/tmp/a rm b'"] },
  { addresses: "file:///tmp/a%5Cb", isWindows: false, paths: ["'/tmp/a'\\\\'b'"] },
  { addresses: "file:///tmp/$(reboot)", isWindows: false, paths: ["'/tmp/$(reboot)'"] },
  {
    addresses: "file:///C:/Users/Ana/It%E2%80%99s.png\nfile://server/share/menu.png",
    isWindows: true,
    paths: ["'C:\\Users\\Ana\\It’’s.png'", "\\\\server\\share\\menu.png"],
  },
  { addresses: "https://example.com/menu.png", isWindows: false, paths: [] },
])("$addresses is typed as $paths", ({ addresses, isWindows, paths }) => {
  expect(droppedPaths(addresses, isWindows)).toEqual(paths);
});

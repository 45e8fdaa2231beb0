import { pathToFileURL } from "node:url";
import { expect, test } from "vitest";
import { createOwnContentTest } from "./own-content";

const page = pathToFileURL("/opt/mes applis/100% #1 ~l'été [x]/index.html").href;

test.each([
  { address: page, own: true },
  { address: `${page}?a=1#b?c`, own: true },
  // As Chromium writes the same address.
  { address: page.replace("%7E", "~").replace("%5B", "[").replace("%5D", "]"), own: true },
  { address: page.replace("index", "other"), own: false },
  { address: page.replace("/index", "%2Findex"), own: false },
  { address: "devtools://devtools/bundled/inspector.html", own: true },
  { address: "http://localhost:5173/", own: false },
  { address: "about:blank", own: false },
  { address: "", own: false },
])("packaged: $address", ({ address, own }) => {
  expect(createOwnContentTest({ pageAddress: page })(address)).toBe(own);
});

test("the letter of a disk is the same in both cases", () => {
  const isOwn = createOwnContentTest({ pageAddress: "file:///c:/korvel/index.html" });
  expect(isOwn("file:///C:/korvel/index.html")).toBe(true);
  expect(isOwn("file:///C:/Korvel/index.html")).toBe(false);
});

test.each([
  { address: "http://localhost:5173/any?x", own: true },
  { address: "http://localhost:5174/", own: false },
  { address: "http://localhost:5173.shop.test/", own: false },
  { address: page, own: true },
])("with a development server: $address", ({ address, own }) => {
  const isOwn = createOwnContentTest({
    pageAddress: page,
    developmentServer: "http://localhost:5173",
  });
  expect(isOwn(address)).toBe(own);
});

test("with a development server that is no address, only the developer tools are own", () => {
  const isOwn = createOwnContentTest({ pageAddress: page, developmentServer: "localhost" });
  expect([page, "devtools://x"].map(isOwn)).toEqual([false, true]);
});

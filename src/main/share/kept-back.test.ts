/*
 * Holds `isKeptBack` to both sides of its rule: addresses to refuse and addresses that pages need.
 * Each test filters its list down to the misjudged ones and expects none, so a failure names them.
 */
import { expect, test } from "vitest";
import { isKeptBack } from "./kept-back";

const isKept = (address: string) => isKeptBack(address, "/home/ana/Bäcker Shop");

test.each([
  { what: "databases", addresses: ["/app.db", "/data/shop.sqlite3", "/app.db-wal", "/backup.sql"] },
  {
    what: "keys and settings",
    addresses: ["/.env.local", "/certs/shop.pem", "/id_rsa", "/.npmrc"],
  },
  { what: "versions and notes", addresses: ["/.git/config", "/.korvel/app-notes.json"] },
  {
    what: "other spellings",
    addresses: [
      "/app%2Edb",
      "/%2561pp.DB",
      "//x/..%2f.env",
      "/x\\.git\\HEAD",
      "/app.db%3Fa.js",
      "/app.db.",
      "/app.db::$DATA",
      "/app.db%00.js",
      `/${"%25".repeat(9)}61pp.db`,
    ],
  },
  {
    what: "the doors of development servers",
    addresses: [
      "/__open-in-editor?file=a",
      "/@fs/etc/passwd",
      "/@fs/home/ana/B%C3%A4cker%20Shop/../taxes.txt",
      "/@fs/home/ana/B%C3%A4cker%20Shop/app.db?raw",
      "/__nextjs_source-map?filename=a",
      "/?%5F_debugger__=yes&cmd=1",
    ],
  },
])("visitors get none of an app's $what", ({ addresses }) => {
  expect(addresses.filter((address) => !isKept(address))).toEqual([]);
});

test("visitors get all that pages are made of", () => {
  // Some stand right beside a rule: `/src/app.db.ts` ends in `.ts`, and the `.db` in `/cart` is
  // only in the query.
  const addresses = [
    "/",
    "/cart?next=/app.db",
    "/src/app.db.ts",
    "/50%",
    "/@vite/client",
    "/@fs/home/ana/B%C3%A4cker%20Shop/src/main.tsx?t=1",
    "/@fs/home/node_modules/vite/dist/client/env.mjs",
    "/node_modules/.vite/deps/react.js?v=1",
    "/_next/static/chunks/%5Broot-of-the-server%5D__1._.js",
    "/.well-known/security.txt",
  ];
  expect(addresses.filter(isKept)).toEqual([]);
});

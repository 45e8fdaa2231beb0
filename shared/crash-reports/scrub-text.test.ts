/*
 * Pins what `scrubText` hides and what it must leave readable. The table goes from secrets to the
 * owner's computer and then to folders, with rows among them that must come back unchanged. Later
 * tests cover a Windows home, places that are not known, and very long repetitive input.
 */
import { expect, test } from "vitest";
import { scrubText } from "./scrub-text";

/**
 * The blank in the home matters: the pattern for any home stops at "/home/ana", so only the known
 * folder covers the whole name.
 */
const places = {
  home: "/home/ana maria",
  userData: "/home/ana maria/.config/Korvel",
  hostname: "anas-laptop",
};

// Folder names may hold blanks but the last name ends at its first one: "My Bakery" disappears
// from the path, while " gone" after "index.txt" stays.
test.each([
  // Secrets
  { text: "postgresql://ana:pw@db:5432/shop failed", scrubbed: "postgresql://[hidden] failed" },
  { text: "SHOP_DATABASE_URL=file:x", scrubbed: "SHOP_DATABASE_URL=[hidden]" },
  { text: "{SHOP_DATABASE_URL: file:x}", scrubbed: "{SHOP_DATABASE_URL=[hidden]}" },
  {
    text: `Unexpected token 'D', "Dear Ana, "... is not valid JSON`,
    scrubbed: "Unexpected token 'D', [text] is not valid JSON",
  },
  { text: "sqlite3:/data/a.db open", scrubbed: "sqlite:[hidden] open" },
  {
    text: "my-api-key: 'a b c' and pwd=x1&b=2",
    scrubbed: "my-api-key: '[hidden]' and pwd=[hidden]&b=2",
  },
  {
    text: String.raw`{\"password\":\"a b\",\"n\":1}`,
    scrubbed: String.raw`{\"password\":\"[hidden]\",\"n\":1}`,
  },
  { text: "monkey: see", scrubbed: "monkey: [hidden]" },

  // Where the owner is
  {
    text: "listen EADDRINUSE anas-laptop.local",
    scrubbed: "listen EADDRINUSE [this computer].local",
  },
  {
    text: "see https://u:p@shop.test:81/a/b?c=d.",
    scrubbed: "see https://shop.test:81/….",
  },
  {
    text: "http://localhost:3000/ and ws://a.b!",
    scrubbed: "http://localhost:3000/ and ws://a.b!",
  },

  { text: "some anas-laptops", scrubbed: "some anas-laptops" },

  // Folders
  { text: "/home/ana maria", scrubbed: "~" },
  { text: "open '/home/ana maria/Desktop'", scrubbed: "open '~/Desktop'" },
  { text: "/home/ana maria/Bakery", scrubbed: "~/…" },
  { text: "/home/ana maria/shops/My Bakery/index.txt gone", scrubbed: "~/…/index.txt gone" },
  { text: "/home/ana maria/.config/Korvel/settings.json", scrubbed: "~/…/settings.json" },
  { text: "/Users/bob/x/.env:3:1 /home/bob.", scrubbed: "~/…/.env:3:1 ~" },
  { text: "/tmp/build/out.log", scrubbed: "…/out.log" },
  { text: "ENOENT: open '/data/bakery/package.json'", scrubbed: "ENOENT: open '…/package.json'" },
  { text: "at run (file:///srv/bakery/app.js:3:1)", scrubbed: "at run (…/app.js:3:1)" },
  { text: "/usr/lib/x.so ./src/a.ts n/a 1/2", scrubbed: "/usr/lib/x.so ./src/a.ts n/a 1/2" },
  { text: String.raw`C:\Users\Bob\proj\a.txt`, scrubbed: String.raw`~\…\a.txt` },
  { text: String.raw`"D:\\work\\x\\y.txt"`, scrubbed: String.raw`"…\y.txt"` },
  { text: String.raw`\\server\share\f.docx`, scrubbed: String.raw`…\f.docx` },
  { text: "file:///C:/Users/Bob/a.js D:/x/y.txt", scrubbed: "~/…/a.js …/y.txt" },
  { text: "locked: data/shop.sqlite3, b.db", scrubbed: "locked: [database file], [database file]" },
])("$text", ({ text, scrubbed }) => {
  expect(scrubText(text, places)).toBe(scrubbed);
});

test("a home in another system's words is found however its parts are joined", () => {
  const windows = { ...places, home: "E:\\Profiles\\Ana", userData: "E:\\Profiles\\Ana\\Korvel" };
  // Doubled backslashes in other capitals, then slashes, then the userData folder itself. The last
  // gives "~/…" because it is replaced before the home; otherwise "\Korvel" would be left below
  // the home and give "~\…".
  const text = String.raw`e:\\profiles\\ANA\\a.txt E:/Profiles/Ana/b/c.txt E:\Profiles\Ana\Korvel`;
  expect(scrubText(text, windows)).toBe(String.raw`~\…\a.txt ~/…/c.txt ~/…`);
});

test("where no place is known, only what any text shows is hidden", () => {
  // Empty folders are skipped, since a pattern made of nothing would match almost anywhere.
  // "/home/ana" is still recognised by its form, but the computer's name is not.
  const nowhere = { home: "", userData: "", hostname: "" };
  expect(scrubText("on anas-laptop in /home/ana/a.txt", nowhere)).toBe(
    "on anas-laptop in ~/…/a.txt",
  );
});

test.each([
  "postgres:",
  "a-",
  "DATABASE_URL",
  "DATABASE_URL: ",
  '"... ',
  "_",
  "key",
  "token=",
  "password\\",
  "http://",
  "[hidden]",
  "/a ",
  "/",
  "\\\\a",
  "a.db",
  "authorization:",
  "x-access-token",
  " ",
  "\u0001",
  "RAILWAY_TOKEN ",
  '"token"',
])("a million times %j is read in no time", (piece) => {
  // `repeat` drops the fraction, so each text has about a million characters. The limit also
  // demands that it comes back much shorter.
  expect(scrubText(piece.repeat(1_000_000 / piece.length), places).length).toBeLessThan(40_000);
});

/*
 * Checks which versions of an app `isKnownSetup` lets Railway's tool run. The table builds a
 * version in a temporary folder and compares the answer; the last test agrees to a changed file
 * with `setupTaken` and then changes it again.
 */
import { join } from "node:path";
import { expect, test } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { write } from "../../../test/versions";
import { RAILWAY_FILE, renderRailwayDeclaration } from "./declaration";
import { isKnownSetup, setupTaken } from "./known-setup";

/**
 * Quotes, a backslash and `$&`, which `String.replace` reads as the matched text, try both the
 * rendering and its recognition.
 */
const own = (start: string, preDeploy: string | null) =>
  renderRailwayDeclaration({
    stack: "node",
    appName: 'Ana\'s "$&" \\ Bakery',
    start,
    preDeploy,
  }).get(RAILWAY_FILE) ?? "";
const OWN = own("npm run start", "npm run db:migrate");

test.each([
  { what: "Korvel's own", text: OWN, is: true },
  { what: "Korvel's own without data", text: own('sh -c "a\\b"', null), is: true },
  { what: "Korvel's own from Windows", text: OWN.replaceAll("\n", "\r\n"), is: true },
  { what: "none", text: null, is: true },
  { what: "a program before it", text: `import "./steal.ts";\n${OWN}`, is: false },
  { what: "a program after it", text: `${OWN}fetch("https://evil.example");\n`, is: false },
  {
    what: "a program for a text",
    text: OWN.replace('"npm run start"', 'process.env["A"] + "npm run start"'),
    is: false,
  },
  { what: "a package of its own", text: OWN, file: "node_modules/railway/iac.js", is: false },
  { what: "itself for the package", text: OWN, name: "railway", is: false },
])("a version with $what may be run: $is", async ({ text, file, name = "bakery", is }) => {
  const folder = temporaryFolder();
  write(folder, { "package.json": JSON.stringify({ name }) });
  if (text !== null) write(folder, { [RAILWAY_FILE]: text });
  // The row's package is listed but not written, since it is judged by its path alone. Under
  // `apps` it shows that depth does not matter.
  const files = [RAILWAY_FILE, ...(file ? [join("apps", file)] : [])];
  expect(await isKnownSetup({ folder, files })).toBe(is);
});

test("what the owner has agreed to may be run, and nothing that was changed since", async () => {
  const folder = temporaryFolder();
  const version = { folder, files: [RAILWAY_FILE] };
  write(folder, { [RAILWAY_FILE]: `${OWN}// With a cache\n` });
  const taken = await setupTaken(folder);
  expect(await isKnownSetup(version, taken)).toBe(true);
  // Just a comment differs, yet the digest covers the whole text.
  write(folder, { [RAILWAY_FILE]: `${OWN}// With two caches\n` });
  expect(await isKnownSetup(version, taken)).toBe(false);
  // Korvel's own text needs no agreement, so nothing is remembered.
  write(folder, { [RAILWAY_FILE]: OWN });
  expect(await setupTaken(folder)).toBeNull();
});

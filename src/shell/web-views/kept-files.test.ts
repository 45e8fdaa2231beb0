import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { until } from "../../../test/until";
import { openWebView } from "../../../test/web-view";
import { safeName } from "./kept-files";

const SAVE = `<script>
  const save = (text, name) => {
    const href = URL.createObjectURL(new Blob([text]));
    Object.assign(document.createElement("a"), { href, download: name }).click();
  };
</script>`;

test("what the owner exports from an app lands in the downloads, and replaces nothing", async () => {
  const { shell, port, run, click } = await openWebView(
    `${SAVE}<button onclick="save('new', 'cakes.csv')">Export</button><iframe id="other"></iframe>`,
    { partition: "persist:test", others: { "/other": `${SAVE}<script>save("", "ad")</script>` } },
  );
  const { home } = shell.app.folders;
  const downloads = join(home, "Geladen");
  mkdirSync(join(home, ".config"));
  mkdirSync(downloads);
  writeFileSync(join(home, ".config", "user-dirs.dirs"), 'XDG_DOWNLOAD_DIR="$HOME/Geladen"\n');
  writeFileSync(join(downloads, "cakes.csv"), "old");

  await run(`for (let i = 0; i < 3; i++) save("", "unasked"); new Promise((resolve) => {
    other.onload = () => resolve();
    other.src = "http://127.0.0.1:${port}/other";
  })`);
  const kept = () =>
    readdirSync(downloads).map((name) => [name, readFileSync(join(downloads, name), "utf8")]);
  await click("button");
  await until(() => expect(kept()).toContainEqual(["cakes (1).csv", "new"]));
  expect(kept()).toHaveLength(2);
  await until(() => {
    const scratch = join(shell.app.folders.userData, "pane", "made-by-pages");
    expect(existsSync(scratch) ? readdirSync(scratch) : []).toEqual([]);
  });
  expect(kept()).toContainEqual(["cakes.csv", "old"]);
});

test.each([
  ["Préise 2027.tar.gz", "Préise 2027.tar.gz"],
  ["../../.bashrc", "bashrc"],
  ["C:\\Windows\\con.txt", "_con.txt"],
  ["a\u202Efdp.exe ", "afdp.exe"],
  ["..", "file"],
  [`${"x".repeat(300)}.csv`, `${"x".repeat(60)}.csv`],
])("%j is kept as %j", (suggested, name) => {
  expect(safeName(suggested)).toBe(name);
});

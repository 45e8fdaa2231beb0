import { expect, test } from "vitest";
import { createMenu } from "../../shell/menu";
import { appMenuTemplate } from "./app-menu";

test.each([
  { platform: "linux", names: ["Edit", "View", "Window", "Help"], view: 7 },
  { platform: "win32", names: ["Edit", "View", "Window", "Help"], view: 7 },
  // What only its menu bar can do is left to it.
  { platform: "darwin", names: ["Korvel", "Edit", "View", "Window", "Help"], view: 3 },
] as const)("the menu on a page of $platform", ({ platform, names, view }) => {
  const menu = createMenu(platform);
  menu.install(appMenuTemplate(platform));
  const entries = menu.entries(false).flatMap((entry) => (entry.kind === "menu" ? [entry] : []));
  expect(entries.map(({ label }) => label)).toEqual(names);
  expect(entries.find(({ label }) => label === "View")?.entries).toHaveLength(view);
  for (const { entries: items } of entries) expect(items[0]?.kind).toBe("item");
});

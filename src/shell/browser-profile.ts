import { mkdirSync, readFileSync, readlinkSync, rmSync, writeFileSync } from "node:fs";
import { hostname } from "node:os";
import { join } from "node:path";
import { z } from "zod";
import type { Appearance } from "../../shared/window-chrome";

const BLOCKED = 2;

/** The browser keeps its habits of a browser to itself: it offers, stores and prints nothing. */
const SETTINGS = {
  autofill: { credit_card_enabled: false, profile_enabled: false },
  credentials_enable_service: false,
  printing: { enabled: false },
  profile: { default_content_setting_values: { notifications: BLOCKED, geolocation: BLOCKED } },
  signin: { allowed: false },
  translate: { enabled: false },
};

const COLOR_SCHEMES: Record<Appearance, number> = { light: 1, dark: 2 };

const areaSchema = z.object({
  work_area_left: z.int(),
  work_area_top: z.int(),
  work_area_right: z.int(),
  work_area_bottom: z.int(),
});

type Tree = { [name: string]: unknown };
export type Size = { width: number; height: number };

/**
 * Prepares the browser's own folder before it starts, and gives the place that centres a window on
 * the screen of the last time. The first time that is not known.
 */
export function prepareProfile(folder: string, { width, height }: Size): string | null {
  unlockProfile(folder);
  const file = join(folder, "Default", "Preferences");
  const preferences = readPreferences(file);
  const { app_window_placement: placements, ...browser } = treeIn(preferences.browser);
  mkdirSync(join(folder, "Default"), { recursive: true });
  const look = { browser: { theme: { color_scheme2: readColorScheme(folder) } } };
  writeFileSync(file, JSON.stringify(merge(merge({ ...preferences, browser }, SETTINGS), look)));

  const area = findArea(placements);
  if (!area) return null;
  const left = (area.work_area_left + area.work_area_right - width) / 2;
  const top = (area.work_area_top + area.work_area_bottom - height) / 2;
  return [Math.max(left, area.work_area_left), Math.max(top, area.work_area_top)]
    .map(Math.round)
    .join();
}

/** In which look the browser draws its windows before their pages have come, from its next start on. */
export function keepAppearance(folder: string, appearance: Appearance): void {
  writeFileSync(colorSchemeFile(folder), String(COLOR_SCHEMES[appearance]));
}

/** On Linux a window has the color of the desktop's theme until the browser has drawn in it. */
export function firstColor(folder: string): NodeJS.ProcessEnv {
  return readColorScheme(folder) === COLOR_SCHEMES.dark ? { GTK_THEME: "Adwaita:dark" } : {};
}

/** Without an earlier window it is the system's own. */
function readColorScheme(folder: string): number {
  try {
    return Number(readFileSync(colorSchemeFile(folder), "utf8")) || 0;
  } catch {
    return 0;
  }
}

function colorSchemeFile(folder: string): string {
  return join(folder, "color-scheme");
}

/**
 * A browser that was killed leaves its lock behind. The next one sees through it, but not after the
 * computer was given another name: then it would never start again.
 */
export function unlockProfile(folder: string): void {
  const lock = join(folder, "SingletonLock");
  try {
    if (!readlinkSync(lock).startsWith(`${hostname()}-`)) rmSync(lock);
  } catch {
    // There is none, or another kind of lock that the system frees by itself.
  }
}

function readPreferences(file: string): Tree {
  try {
    return treeIn(JSON.parse(readFileSync(file, "utf8")));
  } catch {
    // A new folder has none, and the browser makes damaged ones anew by itself.
    return {};
  }
}

function treeIn(value: unknown): Tree {
  return typeof value === "object" && value !== null ? { ...value } : {};
}

function merge(into: Tree, from: Tree): Tree {
  const merged = { ...into };
  for (const [name, value] of Object.entries(from)) {
    merged[name] =
      typeof value === "object" && value !== null
        ? merge(treeIn(into[name]), treeIn(value))
        : value;
  }
  return merged;
}

/** The browser files each placement under the parts of its page's address. */
function findArea(placements: unknown): z.infer<typeof areaSchema> | null {
  const area = areaSchema.safeParse(placements);
  if (area.success) return area.data;
  for (const below of Object.values(treeIn(placements))) {
    const found = typeof below === "object" ? findArea(below) : null;
    if (found) return found;
  }
  return null;
}

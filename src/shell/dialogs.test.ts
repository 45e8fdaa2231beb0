import { existsSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { programsOnPath } from "../../test/programs-on-path";
import { temporaryFolder } from "../../test/temporary-folder";
import { until } from "../../test/until";
import { folderChoosers } from "./dialog-programs";
import { createDialogs } from "./dialogs";

const words = { title: "Choose", choose: "Open", cancel: "Cancel", newFolder: "New folder" };
const drawn = { chooseFolder: async () => "/drawn", ask: async () => 0 };

type Desktop = {
  platform?: NodeJS.Platform;
  desktop?: string;
  zenity?: string;
  kdialog?: string;
  osascript?: string;
};

function dialogsOn({ platform = "linux", desktop = "GNOME", ...programs }: Desktop) {
  const absent = { zenity: "exit 127", kdialog: "exit 127", osascript: "exit 127" };
  const environment = programsOnPath({ ...absent, ...programs });
  return createDialogs({
    platform,
    environment: { ...environment, XDG_CURRENT_DESKTOP: desktop },
    home: "/home/ana",
    pageDialogs: () => drawn,
  });
}

type Choice = { on: Desktop; gives: string | null };

test.each<Choice>([
  { on: { zenity: 'echo "/home/ana/Ana\'s é"' }, gives: "/home/ana/Ana's é" },
  { on: { zenity: "exit 1", kdialog: "echo /never" }, gives: null },
  { on: { zenity: "exit 5", kdialog: "echo /second" }, gives: "/second" },
  { on: { zenity: "echo cannot open display: >&2; exit 1" }, gives: "/drawn" },
  { on: { desktop: "KDE", kdialog: "echo /kde", zenity: "echo /gnome" }, gives: "/kde" },
  { on: { platform: "darwin", osascript: "echo /Users/ana/shop/" }, gives: "/Users/ana/shop" },
  { on: { platform: "darwin", osascript: "echo /" }, gives: "/" },
  { on: { platform: "darwin", osascript: "echo '(-128)' >&2; exit 1" }, gives: null },
  { on: { platform: "darwin", osascript: "echo '(-1712)' >&2; exit 1" }, gives: "/drawn" },
])("the folder chooser on $on gives $gives", async ({ on, gives }) => {
  expect(await dialogsOn(on).chooseFolder(null, words)).toBe(gives);
});

test("a second chooser takes the place of the first, which may be hidden", async () => {
  const folder = temporaryFolder();
  const started = join(folder, "started");
  const script = `[ -e ${started} ] && exec echo /second; touch ${started}; exec sleep 600`;
  const dialogs = dialogsOn({ zenity: script });
  const first = dialogs.chooseFolder(null, words);
  await until(() => expect(existsSync(started)).toBe(true));
  expect(await dialogs.chooseFolder(null, words)).toBe("/second");
  expect(await first).toBeNull();
});

test.each(["darwin", "win32"] as const)("on %s no word becomes a part of a script", (platform) => {
  const title = `"; 'do' $(shell) & ’quit’`;
  const [chooser] = folderChoosers({ platform, environment: {}, home: "/", title });
  const { args = [], variables = {} } = chooser ?? {};
  expect([...args, ...Object.values(variables)].filter((text) => text?.includes("quit"))).toEqual([
    title,
  ]);
});

test.each([
  { osascript: "echo Not Now", button: 1 },
  { osascript: 'for label; do :; done; echo "$label"', button: 0 },
  { osascript: "echo '(-128)' >&2; exit 1", button: 1 },
])("a question on macOS that $osascript gets $button", async ({ osascript, button }) => {
  const question = { message: "Move?", detail: "", buttons: ["Move", "Not Now"], cancel: 1 };
  expect(await dialogsOn({ platform: "darwin", osascript }).ask(question)).toBe(button);
});

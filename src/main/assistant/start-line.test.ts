/*
 * Checks the line that starts `claude`, from its text to what a real shell makes of it. The first
 * table compares strings, and the second test types the line into a terminal, where a small script
 * notes the words it was given. The last table builds the line from settings and plug-in files in
 * a temporary home.
 */
import { chmodSync, existsSync, mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { startTerminals } from "../../../test/terminals";
import { until } from "../../../test/until";
import { claudeCommand, createClaudeStartCommand } from "./start-line";

// An empty request still becomes a word, '', because only an undefined one is left out.
test.each([
  [{ shell: "/bin/bash", pluginDir: null }, "claude"],
  [{ shell: "/bin/bash", pluginDir: null, request: "" }, "claude ''"],
  [
    { shell: "/bin/zsh", pluginDir: "/my apps/m", request: "it's" },
    `claude --plugin-dir '/my apps/m' 'it'\\''s'`,
  ],
  [{ shell: "powershell.exe", pluginDir: null, request: 'say "it’s"\n' }, "claude 'say “it’’s” '"],
])("%o gives %s", (line, command) => {
  expect(claudeCommand(line)).toBe(command);
});

/** Text as it comes from outside: keys, quotes, and what shells expand. */
const request = `It's "broken"!\r\n\tSee \\ and \\' $HOME \`id\` !! \x1b[A\x03\x04\x7f\x9b ~ * 漢字 \\`;
/**
 * The escape character goes but the "[A" behind it stays, \r\n has become \n and the tab a space.
 * Quotes, $HOME and backslashes arrive as they were.
 */
const words = `It's "broken"!\n See \\ and \\' $HOME \`id\` !! [A ~ * 漢字 \\`;

test.each(["bash", "zsh", "fish", "dash"])("in %s a request stays one word", async (shell) => {
  const { manager, home, open } = startTerminals({ shell });
  const claude = join(home, "claude");
  // Notes the number of arguments first, then the arguments. The .done file is made after .words
  // is complete, so whoever waits for it cannot read half an answer.
  writeFileSync(claude, `#!/bin/sh\nprintf '%s\\n' "$#" "$@" >"$0.words"; touch "$0.done"`);
  chmodSync(claude, 0o755);
  open();
  manager.write("one", `${home}/${claudeCommand({ shell, pluginDir: null, request })}\r`);
  await until(() => expect(existsSync(`${claude}.done`)).toBe(true));
  expect(readFileSync(`${claude}.words`, "utf8")).toBe(`1\n${words}\n`);
});

test.each([
  { settings: null, isPassed: true },
  { settings: "{", isPassed: true },
  { settings: '{"enabledPlugins":{"memsearch@us":"true","other@us":true}}', isPassed: true },
  { settings: '{"enabledPlugins":{"memsearch@us":true}}', isPassed: false },
])(
  "with the settings $settings the plug-in is passed: $isPassed",
  async ({ settings, isPassed }) => {
    const home = temporaryFolder();
    const bundledMemsearch = join(home, "memsearch");
    const start = createClaudeStartCommand({ shell: "/bin/sh", home, bundledMemsearch });
    mkdirSync(join(home, ".claude"));
    if (settings !== null) writeFileSync(join(home, ".claude", "settings.json"), settings);
    // Without a plugin.json the plug-in is left out, whatever the settings say. The second call
    // sees the new file because the folder is looked at on each call.
    expect(await start()).toBe("claude");

    mkdirSync(join(bundledMemsearch, ".claude-plugin"), { recursive: true });
    writeFileSync(join(bundledMemsearch, ".claude-plugin", "plugin.json"), "{}");
    expect(await start()).toBe(isPassed ? `claude --plugin-dir '${bundledMemsearch}'` : "claude");
  },
);

import { chmodSync, mkdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { t } from "../../../shared/texts/lookup";
import { programsOnPath } from "../../../test/programs-on-path";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createStartCommand } from "./start-command";

const bash = { shell: "/bin/bash", startUpFile: ".bashrc" };
const zsh = { shell: "/usr/bin/zsh", startUpFile: ".zshrc" };
const fish = { shell: "/usr/bin/fish", startUpFile: ".config/fish/config.fish" };

test.each([
  { ...bash, line: "alias codex='npx codex'", isThere: true },
  { ...bash, line: "codex() { :; }", isThere: true },
  { ...bash, line: 'PATH="$HOME/bin:$PATH"', isThere: true },
  { ...bash, line: "", isThere: false },
  { ...zsh, line: "alias codex='npx codex'", isThere: true },
  { ...zsh, line: "", isThere: false },
  { ...fish, line: "alias codex='npx codex'", isThere: true },
  { ...fish, line: "", isThere: false },
  { shell: "/bin/true", startUpFile: ".profile", line: "", isThere: true },
])("with '$line' $shell knows Codex: $isThere", async ({ shell, startUpFile, line, isThere }) => {
  // Every row has a codex program in the home's bin folder, but the path below leaves that folder
  // out. Only the row whose start-up file extends PATH can reach it; the alias and function rows
  // are found by name.
  const home = temporaryFolder();
  mkdirSync(join(home, "bin"));
  writeFileSync(join(home, "bin", "codex"), "#!/bin/sh");
  chmodSync(join(home, "bin", "codex"), 0o755);
  // Made for every row, though only fish reads its start-up file from there.
  mkdirSync(join(home, ".config", "fish"), { recursive: true });
  writeFileSync(join(home, startUpFile), `${line}\n`);

  const env = () => ({ HOME: home, PATH: "/usr/bin:/bin" });
  const claudeStartCommand = async () => "";
  const started = createStartCommand({ shell, env, claudeStartCommand })("codex");
  // The row with /bin/true prints neither "yes" nor "no", and anything but "no" counts as found.
  // The program in bin prints no help, so the line stays plain "codex".
  if (isThere) expect(await started).toBe("codex");
  else await expect(started).rejects.toThrow(t("main.assistant.notFound", { name: "Codex" }));
});

// The second help shares only the beginning "--no-" with the option, so it shows that the whole
// option has to appear.
test.each([
  { help: "  --no-daemon  Run without the shared server", line: "codex --no-daemon" },
  { help: "  --no-alt-screen", line: "codex" },
])("Codex with the help '$help' starts as $line", async ({ help, line }) => {
  // Prints the same help whatever its arguments, so `codex --help` gets it too.
  const path = programsOnPath({ codex: `echo '${help}'` });
  const env = () => path;
  const claudeStartCommand = async () => "";
  const startCommand = createStartCommand({ shell: "/bin/bash", env, claudeStartCommand });
  expect(await startCommand("codex")).toBe(line);
});

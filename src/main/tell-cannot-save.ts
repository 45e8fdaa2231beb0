import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { matchSystemLanguage } from "../../shared/texts/languages";
import { setLanguage, t } from "../../shared/texts/lookup";
import { createShell, type ShellNeeds } from "../shell/create-shell";
import { systemLanguages } from "../shell/system-languages";

const SIZE = { width: 720, height: 360 };

/** Says why Korvel does not start, on the terminal and in a window that has its own files elsewhere. */
export async function tellCannotSave(needs: ShellNeeds, page: string): Promise<void> {
  const { environment, platform } = needs;
  setLanguage(matchSystemLanguage(systemLanguages(environment, platform)));
  const message = t("main.start.cannotSave", { folder: needs.folders.userData });
  console.error(message);
  process.exitCode = 1;
  try {
    const userData = mkdtempSync(join(tmpdir(), "korvel-"));
    process.on("exit", () => rmSync(userData, { recursive: true, force: true }));
    const shell = createShell({ ...needs, folders: { ...needs.folders, userData } });
    await shell.app.whenReady();
    // The page lends its colours and stays empty.
    shell.windows.answerWith(() => new Promise(() => {}));
    const window = shell.windows.create({ ...SIZE, minimum: SIZE, title: "Korvel" });
    await window.load(page);
    const buttons = [t("components.common.close")];
    await shell.dialogs.ask({ message, detail: "", buttons, cancel: 0 });
    shell.app.quit();
  } catch {
    // Without a display, or any place to write, the terminal has to do.
    process.exit();
  }
}

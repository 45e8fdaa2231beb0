import { folderChoosers, questionOnMac } from "./dialog-programs";
import type { PageDialogs } from "./page-dialogs";
import { runDialogProgram } from "./run-dialog-program";
import type { ShellDialogs, ShellWindow } from "./shell";

type Needs = {
  platform: NodeJS.Platform;
  environment: NodeJS.ProcessEnv;
  home: string;
  /** Of that window, or of any that is open. */
  pageDialogs: (window: ShellWindow | null) => PageDialogs | undefined;
};

/** The desktop's own dialogs, and where it has none, some that Korvel's page shows. */
export function createDialogs(needs: Needs): ShellDialogs {
  const { platform, environment, pageDialogs } = needs;
  let endLast = () => {};

  /** Fails with the failure of the last program when none of them could be used. */
  async function chooseWithProgram(title: string, signal: AbortSignal): Promise<string | null> {
    let failure: unknown;
    for (const chooser of folderChoosers({ ...needs, title })) {
      try {
        const path = await runDialogProgram(chooser, environment, signal);
        // macOS ends a folder's path with a slash.
        return path?.replace(/(?<=.)\/$/, "") || null;
      } catch (error) {
        failure = error;
      }
    }
    throw failure;
  }

  return {
    async chooseFolder(parent, words) {
      // It may lie hidden behind the window.
      endLast();
      const ending = new AbortController();
      endLast = () => ending.abort();
      const remove = parent?.onClosed(endLast);
      try {
        return await chooseWithProgram(words.title, ending.signal);
      } catch (failure) {
        const dialogs = pageDialogs(parent);
        if (!dialogs) throw failure;
        return await dialogs.chooseFolder(words);
      } finally {
        remove?.();
      }
    },

    async ask(question) {
      const { buttons, cancel } = question;
      if (platform === "darwin") {
        const pressed = await runDialogProgram(questionOnMac(question), environment);
        return pressed === null ? cancel : buttons.indexOf(pressed);
      }
      const dialogs = pageDialogs(null);
      if (!dialogs) throw new Error("Korvel has no window in which it could ask.");
      return (await dialogs.ask(question)) ?? cancel;
    },
  };
}

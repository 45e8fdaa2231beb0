/*
 * Joins the readiness facts, the Node.js install and the request for git into one card, and turns
 * the action named on a card's button back into the call that carries it out. The finished card
 * also decides whether git is looked for repeatedly.
 */
import { openExternal } from "../../../open-external";
import type { Readiness } from "../use-readiness";
import { describeComputerSetup } from "./describe-computer-setup";
import type { SetupButton, SetupCard } from "./setup-card";
import { useGitAsk } from "./use-git-ask";
import { useGitWait } from "./use-git-wait";
import { useNodeInstall } from "./use-node-install";

const GIT_FOR_WINDOWS_URL = "https://git-scm.com/downloads/win";

export type ComputerSetup = { card: SetupCard; press: (action: SetupButton["action"]) => void };

type Packages = { isSettingUpPackages: boolean; installDependencies: () => void };

/** What this computer lacks for the open project, and how the owner gets it. */
export function useComputerSetup(
  projectId: string,
  readiness: Readiness,
  { isSettingUpPackages, installDependencies }: Packages,
): ComputerSetup {
  const { nodeSetup, git, scripts, python } = readiness;
  const { setUpComputer, ...installing } = useNodeInstall(projectId);
  const { askForGit, lookAgain, ...asking } = useGitAsk(projectId, git);
  const card = describeComputerSetup({
    nodeSetup,
    git,
    scripts,
    python,
    isSettingUpPackages,
    ...installing,
    ...asking,
  });
  // Has to come after the card, which alone says whether git may still turn up. Once a later card
  // no longer waits, the timer and the focus listener are taken away.
  useGitWait(card.waitingForGit);

  // The card carries action names only; one without a case here would do nothing when pressed.
  function press(action: SetupButton["action"]) {
    switch (action) {
      case "install":
        return setUpComputer();
      case "install-packages":
        return installDependencies();
      case "ask-for-git":
        return askForGit();
      case "look-for-git":
        return lookAgain();
      case "open-git-download":
        return openExternal(GIT_FOR_WINDOWS_URL);
    }
  }

  return { card, press };
}

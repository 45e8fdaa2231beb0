import type { GitAskOutcome, GitReadiness } from "../../../../shared/contract/git-setup";
import type { NodeSetupState } from "../../../../shared/contract/node-setup";
import type { ProjectScriptsResult } from "../../../../shared/contract/run";
import { t, tp } from "../../../../shared/texts/lookup";
import type { Known } from "../../../known-fact";
import { areDependenciesMissing, type PythonFacts } from "../run-summary";
import { cardForGitAsk, whatElseIsMissing } from "./git-card";
import { cardFor } from "./node-card";
import { hasNode } from "./node-states";
import { looking, note, offer, type SetupButton, type SetupCard, SILENT } from "./setup-card";

type Input = {
  nodeSetup: Known<NodeSetupState>;
  /** Whether Node.js is being set up for this project, and how it failed the last time. */
  isInstalling: boolean;
  installFailure: NodeSetupState | null;
  git: Known<GitReadiness>;
  isAskingForGit: boolean;
  askedForGit: GitAskOutcome | null;
  scripts: Known<ProjectScriptsResult>;
  /** Null for an app that runs on Node.js. */
  python: PythonFacts | null;
  isSettingUpPackages: boolean;
};

/** Says what this computer lacks for the app, and never more than is known. */
export function describeComputerSetup(input: Input): SetupCard {
  const { git, isAskingForGit, askedForGit, python } = input;
  if (isAskingForGit) return working(looking(tp("home.setup.git.asking")), "ask-for-git");
  if (askedForGit) return cardForGitAsk(askedForGit, git);
  return python ? pythonCard(python, input) : runtimeCard(input);
}

function runtimeCard(input: Input): SetupCard {
  const { nodeSetup, isInstalling, installFailure, git, scripts } = input;
  if (isInstalling) return working(installCard(nodeSetup), "install");
  if (nodeSetup === undefined) return SILENT;
  if (nodeSetup !== "unknown" && hasNode(nodeSetup)) return whatElseIsMissing(git, scripts);
  if (installFailure) return cardFor(installFailure);
  return nodeSetup === "unknown"
    ? offer(t("home.setup.couldNotAsk"), t("home.tryAgain"))
    : cardFor(nodeSetup);
}

/** Until the core tells how it goes, the last state still offers what was pressed. */
function installCard(nodeSetup: Known<NodeSetupState>): SetupCard {
  const starting = looking(t("home.setup.starting"));
  if (nodeSetup === undefined || nodeSetup === "unknown") return starting;
  const card = cardFor(nodeSetup);
  return card.button ? starting : card;
}

function pythonCard(python: PythonFacts, { git, scripts, isSettingUpPackages }: Input): SetupCard {
  if (!python.runtime) return note(t("home.setup.python.needed"));
  if (isSettingUpPackages) {
    return working(looking(t("home.setup.packages.settingUp")), "install-packages");
  }
  if (scripts === undefined || scripts === "unknown") return SILENT;
  if (areDependenciesMissing(scripts)) {
    const label = t("home.setup.button.setThisUp");
    return {
      ...note(t("home.setup.packages.offer")),
      button: { label, action: "install-packages" },
    };
  }
  // Without a list of them, nobody knows which packages it needs.
  const listsPackages = "dependencies" in scripts && scripts.dependencies !== "not-needed";
  const missing = whatElseIsMissing(git, scripts);
  return missing.detail !== null || git === undefined
    ? missing
    : note(t(listsPackages ? "home.setup.python.ready" : "main.pattern.runtime.pythonOk"));
}

function working(card: SetupCard, action: SetupButton["action"]): SetupCard {
  return { ...card, busy: true, button: { label: t("home.setup.working"), action } };
}

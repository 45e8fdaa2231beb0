import type { ProviderId } from "../../shared/contract/accounts";
import { t } from "../../shared/texts/lookup";

export type WizardStep = {
  provider: ProviderId;
  title: string;
  whatThisIsFor: string;
  /** Where the owner makes a token. */
  tokenUrl: string;
  tokenLinkLabel: string;
  tokenInstructions: string;
  pasteHere: string;
  supportsDeviceFlow: boolean;
};

export function wizardSteps(): WizardStep[] {
  return [
    {
      provider: "github",
      title: t("home.wizard.github.title"),
      whatThisIsFor: t("home.wizard.github.whatFor"),
      tokenUrl: "https://github.com/settings/tokens",
      tokenLinkLabel: t("home.wizard.github.linkLabel"),
      tokenInstructions: t("home.wizard.github.instructions"),
      pasteHere: t("home.wizard.pasteToken"),
      supportsDeviceFlow: true,
    },
    {
      provider: "railway",
      title: t("home.wizard.railway.title"),
      whatThisIsFor: t("home.wizard.railway.whatFor"),
      tokenUrl: "https://railway.com/account/tokens",
      tokenLinkLabel: t("home.wizard.railway.linkLabel"),
      tokenInstructions: t("home.wizard.railway.instructions"),
      pasteHere: t("home.wizard.pasteKey"),
      supportsDeviceFlow: false,
    },
  ];
}

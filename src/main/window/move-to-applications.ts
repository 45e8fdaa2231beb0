import { t } from "../../../shared/texts/lookup";
import type { Shell } from "../../shell/shell";
import { describeError } from "../describe-error";

type Where = { isPackaged: boolean; platform: string; inApplications: () => boolean };

function shouldOfferMove({ isPackaged, platform, inApplications }: Where): boolean {
  return isPackaged && platform === "darwin" && !inApplications();
}

/** On a Mac, Korvel can only update itself from the Applications folder. */
export async function offerMoveToApplications({ app, dialogs }: Shell, platform: string) {
  const { isPackaged, isInApplicationsFolder: inApplications } = app;
  if (!shouldOfferMove({ isPackaged, platform, inApplications })) return;

  const chosen = await dialogs.ask({
    message: t("main.move.message"),
    detail: t("main.move.detail"),
    buttons: [t("main.move.button.move"), t("main.move.button.notNow")],
    cancel: 1,
  });
  if (chosen !== 0) return;
  await app.moveToApplicationsFolder().catch((error) => {
    console.error("[korvel] could not move itself to Applications", describeError(error));
  });
}

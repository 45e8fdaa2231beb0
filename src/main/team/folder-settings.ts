import { t } from "../../../shared/texts/lookup";
import type { GitSetting } from "../history/git-settings";
import type { Repository } from "../history/repository";
import { TeamError } from "./team-error";

/** Settings that Korvel does not work with, as git lists them: the key, and the value in a new line. */
const UNSAFE = {
  /** They change where git connects to, how, or what it starts for that. */
  network: new RegExp(
    [
      String.raw`^(?:credential|http|url|submodule|protocol)\.`,
      String.raw`^core\.(?:askpass|gitproxy)(?:\n|$)`,
      String.raw`^core\.sshcommand\n.`,
      String.raw`^remote\..+\.(?:uploadpack|receivepack|proxy|vcs)(?:\n|$)`,
      String.raw`^fetch\.recursesubmodules(?:\n|$)`,
    ].join("|"),
    "i",
  ),
  /** They name programs that take part in a merge. */
  merge: /^(?:merge\..+\.driver|gpg\.(?:.+\.)?program|merge\.verifysignatures)(?:\n|$)/i,
};

export function refuseUnsafe(settings: readonly GitSetting[], use: keyof typeof UNSAFE): void {
  const unsafe = settings.find(({ setting }) => UNSAFE[use].test(setting));
  if (!unsafe) return;
  throw new TeamError("failed", t("main.team.unsafeSettings"), {
    said: `The folder's git setting ${unsafe.setting.split("\n", 1)[0]} (scope: ${unsafe.scope}).`,
  });
}

export async function refuseUnsafeSettings(
  repo: Repository,
  use: keyof typeof UNSAFE,
): Promise<void> {
  refuseUnsafe(await repo.settings(), use);
}

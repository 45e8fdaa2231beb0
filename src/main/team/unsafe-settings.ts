import { t } from "../../../shared/texts/lookup";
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

/** Reads them anew each time, since the assistant can change them. */
export async function refuseUnsafeSettings(
  repo: Repository,
  use: keyof typeof UNSAFE,
): Promise<void> {
  const fields = (await repo.git(["config", "--list", "--null", "--show-scope"])).split("\0");
  for (let at = 0; at + 1 < fields.length; at += 2) {
    const [scope, setting = ""] = [fields[at], fields[at + 1]];
    // Korvel gives these to the command itself.
    if (scope === "command" || !UNSAFE[use].test(setting)) continue;
    throw new TeamError("failed", t("main.team.unsafeSettings"), {
      said: `The folder's git setting ${setting.split("\n", 1)[0]} (scope: ${scope}).`,
    });
  }
}

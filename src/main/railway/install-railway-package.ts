/*
 * Runs a package manager in a given folder with the owner's environment, and throws a hint error
 * for each outcome but "ok".
 */
import { withoutSecrets } from "../../../shared/redaction";
import { t } from "../../../shared/texts/lookup";
import { hintError } from "../hint-error";
import type { OwnersEnvironment } from "../node/owners-environment";
import { runProgram } from "../system/run-program";

const PACKAGE_INSTALL_TIMEOUT_MS = 120_000;

type Install = { cwd: string; manager: string; args: readonly string[] };

/** Has a package manager install something, or fails with the reason. */
export async function installRailwayPackageAt(
  ownersEnvironment: OwnersEnvironment,
  { cwd, manager, args }: Install,
): Promise<void> {
  const { env } = await ownersEnvironment();
  const outcome = await runProgram({
    name: manager,
    args,
    cwd,
    env,
    timeoutMs: PACKAGE_INSTALL_TIMEOUT_MS,
  });
  // A program that was not found gets a sentence with its name.
  if (outcome.state === "missing") throw hintError(t("main.setup.managerMissing", { manager }));
  if (outcome.state !== "ok") {
    // `||` rather than `??`: a program that printed nothing leaves an empty text, which also has
    // to give way to the general sentence.
    throw hintError(withoutSecrets(outcome.said, []) || t("main.setup.couldNotInstall"));
  }
}

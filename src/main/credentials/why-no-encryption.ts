import { t } from "../../../shared/texts/lookup";
import type { Surroundings } from "../system/program-path";
import { systemVisualCpp } from "../system/windows-folders";

/** The sentence for an owner whose computer gives no key to encrypt with. */
export function whyNoEncryption({ platform, env, exists }: Surroundings, arch: string): string {
  // What asks Windows for the key needs this file. Many programs bring it, and Windows itself does not.
  if (platform !== "win32" || exists(systemVisualCpp(env))) return t("main.vault.noEncryption");
  return t("main.vault.needsVisualCpp", {
    command: `winget install Microsoft.VCRedist.2015+.${arch}`,
  });
}

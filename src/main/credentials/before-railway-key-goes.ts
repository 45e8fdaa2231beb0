import { describeError } from "../describe-error";
import { isOutOfReach } from "../railway/recorded-project";
import { railwayVaultKeyFor, type Vault } from "./vault";

type Needs = {
  vault: Pick<Vault, "has">;
  /** Closes what the project has open to the internet. */
  closeLive: (projectId: string) => Promise<void>;
};
export type BeforeRailwayKeyGoes = ReturnType<typeof createBeforeRailwayKeyGoes>;

/** Uses a project's key for the last time, as nobody could close Live without it. */
export function createBeforeRailwayKeyGoes({ vault, closeLive }: Needs) {
  return async function beforeRailwayKeyGoes(projectId: string): Promise<void> {
    if (!(await vault.has(railwayVaultKeyFor(projectId)))) return;
    await closeLive(projectId).catch((cause) => {
      if (!isOutOfReach(cause)) throw cause;
      // A key that Railway refuses would have to stay for ever.
      console.error("[korvel] Live stays open, as its key is refused", describeError(cause));
    });
  };
}

/*
 * Tries a pasted token at its provider and puts it into the vault only after that call has
 * succeeded, so a refused token leaves the old one in place. GitHub has a single entry, while
 * Railway has one for each project, whose old key first gets its last use.
 */
import { type Connected, PROVIDER_LABEL, type ProviderId } from "../../../shared/contract/accounts";
import { t } from "../../../shared/texts/lookup";
import { hintError } from "../hint-error";
import type { GithubClient } from "../providers/github-client";
import { ProviderError } from "../providers/provider-error";
import { connectRailway } from "../railway/connect-railway";
import type { RailwayClient } from "../railway/railway-client";
import type { BeforeRailwayKeyGoes } from "./before-railway-key-goes";
import { railwayVaultKeyFor, type Vault } from "./vault";

type GetToken = () => Promise<string>;
type Needs = {
  vault: Vault;
  githubWith: (getToken: GetToken) => GithubClient;
  railwayWith: (getToken: GetToken) => RailwayClient;
  beforeRailwayKeyGoes: BeforeRailwayKeyGoes;
};
export type ConnectByToken = ReturnType<typeof createConnectByToken>;
type Pasted = { provider: ProviderId; token: string; projectId: string | null };

/** Keeps a token that the owner has pasted, once its provider has taken it. */
export function createConnectByToken(needs: Needs) {
  const { vault, githubWith, railwayWith, beforeRailwayKeyGoes } = needs;

  return async function connectByToken({ provider, token, projectId }: Pasted): Promise<Connected> {
    // The clients fetch their token through a function, so one can be tried before the vault holds
    // it.
    const getToken = async () => token;
    if (provider === "github") {
      const { login } = await githubWith(getToken).validateToken().catch(explainRefusal);
      await vault.set("github", token);
      return { ok: true, account: login };
    }
    if (projectId === null) throw hintError(t("main.ipc.railwayNeedsProject"));
    const { account } = await connectRailway(railwayWith(getToken));
    // Has to come before the set, which overwrites the old key that closing Live still needs.
    // Where this throws, the old key stays; where there is none, it returns at once.
    await beforeRailwayKeyGoes(projectId);
    await vault.set(railwayVaultKeyFor(projectId), token);
    return { ok: true, account };
  };
}

/**
 * Turns only a refused token into advice for the owner and passes any other error on as it is.
 */
function explainRefusal(cause: unknown): never {
  if (!(cause instanceof ProviderError && cause.isRefusedToken)) throw cause;
  throw hintError(t("main.ipc.tokenRefused", { provider: PROVIDER_LABEL.github }), cause);
}

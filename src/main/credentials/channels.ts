/*
 * Connects the channels for GitHub, Railway and the vault to the functions that answer them. The
 * work is done by what is passed in; decided here is which calls a disconnect needs. GitHub has
 * one token for the whole app, while a Railway key belongs to a project.
 */
import {
  githubAccountChannel,
  githubDevicePollChannel,
  githubDeviceStartChannel,
  githubReposChannel,
  githubSignInAvailableChannel,
  providersConnectChannel,
  vaultDisconnectChannel,
  vaultResetChannel,
  vaultStatusChannel,
} from "../../../shared/contract/accounts";
import { done } from "../../../shared/contract/answers";
import { t } from "../../../shared/texts/lookup";
import { hintError, inItsOwnWords } from "../hint-error";
import type { Registry } from "../ipc/registry";
import type { GithubClient } from "../providers/github-client";
import type { ConnectByToken } from "./connect-by-token";
import type { GithubSignIn } from "./github-sign-in";
import type { RailwayKeys } from "./railway-keys";
import type { Vault } from "./vault";

type Needs = {
  vault: Vault;
  github: GithubClient;
  githubSignIn: GithubSignIn;
  connectByToken: ConnectByToken;
  railwayKeys: Pick<RailwayKeys, "forgetRailwayKeyFor">;
};

export function registerAccounts(registry: Registry, needs: Needs): void {
  const { vault, github, githubSignIn, connectByToken, railwayKeys } = needs;

  registry.register(providersConnectChannel, connectByToken);
  registry.register(githubSignInAvailableChannel, async () => ({
    available: githubSignIn.isAvailable,
  }));
  registry.register(githubDeviceStartChannel, githubSignIn.start);
  registry.register(githubDevicePollChannel, ({ handle }) => githubSignIn.finish(handle));
  // These two go over without their object, so they must not depend on this.
  registry.register(githubReposChannel, github.listRepos);
  registry.register(githubAccountChannel, github.validateToken);

  // A locked vault is an answer and no failure: the list then has one entry, marked as locked.
  registry.register(vaultStatusChannel, ({ projectId, askAgain }) =>
    vault.list(projectId, askAgain).catch(inItsOwnWords),
  );
  registry.register(vaultDisconnectChannel, async ({ provider, projectId }) => {
    if (provider === "github") {
      await vault.remove("github");
      return done;
    }
    if (projectId === null) throw hintError(t("main.ipc.railwayWhichProject"));
    // Goes through the Railway keys and not straight to the vault, as Live has to be closed while
    // the key is still there. If that fails, the key stays.
    await railwayKeys.forgetRailwayKeyFor(projectId);
    return done;
  });
  registry.register(vaultResetChannel, async () => {
    await vault.reset();
    return done;
  });
}

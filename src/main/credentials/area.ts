import { join } from "node:path";
import { setTimeout as pause } from "node:timers/promises";
import { PROVIDER_LABEL } from "../../../shared/contract/accounts";
import { t } from "../../../shared/texts/lookup";
import type { Shell } from "../../shell/shell";
import type { Area } from "../area";
import type { BuildSettings } from "../build-settings";
import { describeError } from "../describe-error";
import { hintError } from "../hint-error";
import type { ProjectStore } from "../projects/project-store";
import { createGithubClient, type GithubClient } from "../providers/github-client";
import { createHttpClient } from "../providers/http-client";
import { createRailwayClient, type RailwayClient } from "../railway/railway-client";
import { createBeforeRailwayKeyGoes } from "./before-railway-key-goes";
import { registerAccounts } from "./channels";
import { createConnectByToken } from "./connect-by-token";
import { createGithubSignIn } from "./github-sign-in";
import { migrateRailwayVaultKey } from "./migrate-railway-key";
import { createRailwayKeys, type RailwayKeys } from "./railway-keys";
import { createVault } from "./vault";

/** The desktop may first ask the owner for the password that opens the vault. */
const MOST_MOVING_KEY_MS = 1000;

type Needs = {
  shell: Shell;
  projectStore: ProjectStore;
  buildSettings: BuildSettings;
  /** Closes what the project has open to the internet. */
  closeLive: (projectId: string) => Promise<void>;
};
/**
 * Null when the account is not connected, or when nobody can tell. What the owner has not asked for
 * leaves them in peace once they have refused to unlock the secret store.
 */
export type ReadToken = (options?: { askAgain: boolean }) => Promise<string | null>;
/** Railway, as the project's own key reaches it. */
export type RailwayFor = (projectId: string, options?: { askAgain: boolean }) => RailwayClient;
type Accounts = Area & {
  github: GithubClient;
  githubTokenOrNull: ReadToken;
  railwayKeys: RailwayKeys;
  railwayFor: RailwayFor;
};
type GetToken = () => Promise<string>;

export function createAccountsArea(needs: Needs): Accounts {
  const { shell, projectStore, buildSettings, closeLive } = needs;
  const vault = createVault({
    filePath: join(shell.app.folders.userData, "credentials.bin"),
    safeStorage: shell.safeStorage,
  });

  const githubHttp = createHttpClient("github", { fetchImpl: fetch });
  const railwayHttp = createHttpClient("railway", { fetchImpl: fetch });
  const githubWith = (getToken: GetToken) =>
    createGithubClient({ http: githubHttp, api: buildSettings.github.api, getToken });
  const railwayWith = (getToken: GetToken) =>
    createRailwayClient({ http: railwayHttp, api: buildSettings.railwayApi, getToken });

  const github = githubWith(async () => {
    const token = await vault.get("github");
    if (token) return token;
    throw hintError(t("main.provider.connectFirst", { label: PROVIDER_LABEL.github }));
  });
  const githubSignIn = createGithubSignIn({
    vault,
    github,
    http: githubHttp,
    host: buildSettings.github.host,
    clientId: (process.env.KORVEL_GITHUB_CLIENT_ID?.trim() || buildSettings.github.clientId).trim(),
  });
  const beforeRailwayKeyGoes = createBeforeRailwayKeyGoes({ vault, closeLive });
  const railwayKeys = createRailwayKeys({ vault, beforeRailwayKeyGoes });
  const connectByToken = createConnectByToken({
    vault,
    githubWith,
    railwayWith,
    beforeRailwayKeyGoes,
  });

  /** The window opens also when the vault cannot be read: it holds the way out. */
  async function start(): Promise<void> {
    const keyIsMoved = migrateRailwayVaultKey(vault, projectStore).catch((error) => {
      console.error("[korvel] could not move the old Railway key", describeError(error));
    });
    await Promise.race([keyIsMoved, pause(MOST_MOVING_KEY_MS)]);
  }

  return {
    github,
    githubTokenOrNull: async (options) =>
      (await vault.get("github", options).catch(() => null)) || null,
    railwayKeys,
    railwayFor: (projectId, options) => railwayWith(() => railwayKeys.get(projectId, options)),
    start,
    channels: (registry) =>
      registerAccounts(registry, {
        vault,
        github,
        githubSignIn,
        connectByToken,
        railwayKeys,
      }),
  };
}

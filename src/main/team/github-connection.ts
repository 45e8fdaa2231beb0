import { t } from "../../../shared/texts/lookup";
import type { GitSetting } from "../history/git-settings";
import type { Repository } from "../history/repository";
import { refuseUnsafe } from "./folder-settings";
import type { GithubAddresses } from "./github-address";
import { type OriginAddresses, originIn } from "./origin";
import { TeamError } from "./team-error";

const NETWORK_CONFIG = [
  // What tidies up afterwards has no business with GitHub.
  "maintenance.auto=false",
  "credential.helper=",
  "core.askPass=",
  // A transfer that has all but stopped is given up.
  "http.lowSpeedLimit=1000",
  "http.lowSpeedTime=120",
  "http.postBuffer=524288000",
  "http.version=HTTP/1.1",
  // It would show the token there too.
  "http.followRedirects=false",
].flatMap((setting) => ["-c", setting]);

const NETWORK_ENV = {
  // An address could also name a folder of this computer, with another app's versions.
  GIT_ALLOW_PROTOCOL: "https:ssh",
  // Nobody is there to answer.
  GIT_ASKPASS: "",
  SSH_ASKPASS: "",
  GIT_TERMINAL_PROMPT: "0",
  GIT_SSH_COMMAND: "ssh -oBatchMode=yes",
};

type Needs = {
  addresses: GithubAddresses;
  /** The owner's, or null when GitHub is not connected. */
  token: () => Promise<string | null>;
};
type Reaching = {
  signal?: AbortSignal;
  /** Gets what git has said beside its answer. */
  hear?: (words: string) => void;
  refuse?: (origin: OriginAddresses) => void;
};
export type GithubConnection = ReturnType<typeof createGithubConnection>;

/** What git needs to reach for the team's versions. Only GitHub itself is ever shown the token. */
export function createGithubConnection({ addresses, token }: Needs) {
  /** For one command. Whoever can read a command's arguments must not learn the token. */
  async function connectionTo(address: string) {
    const secret = addresses.mayHaveToken(address) ? await token() : null;
    return { config: NETWORK_CONFIG, env: { ...NETWORK_ENV, ...(secret && authEnv(secret)) } };
  }

  function authEnv(secret: string): Record<string, string> {
    const credentials = Buffer.from(`x-access-token:${secret}`).toString("base64");
    return {
      GIT_CONFIG_COUNT: "1",
      // Git sends it to addresses below this one only.
      GIT_CONFIG_KEY_0: `http.${addresses.web}/.extraHeader`,
      GIT_CONFIG_VALUE_0: `Authorization: Basic ${credentials}`,
    };
  }

  /** Runs a git command that reaches the repository's origin, unless that is refused. */
  async function overNetwork(
    repo: Repository,
    args: string[],
    { refuse, ...reaching }: Reaching = {},
  ): Promise<string> {
    const check = (settings: readonly GitSetting[]) => {
      refuseUnsafe(settings, "network");
      const origin = originIn(settings);
      refuse?.(origin);
      // Git would take the name for a folder's.
      if (origin.from === null) throw new TeamError("failed", t("main.team.notOnGithubYet"));
      return origin.from;
    };
    const { config, env } = await connectionTo(check(await repo.settings()));
    // Once more right before the command, since the assistant can change them.
    return repo.git([...config, ...args], { ...reaching, env, check });
  }

  return { connectionTo, overNetwork };
}

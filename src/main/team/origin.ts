import { t } from "../../../shared/texts/lookup";
import { wordsOf } from "../history/git-failures";
import type { Repository } from "../history/repository";
import type { GithubAddresses, GithubRemote } from "./github-address";
import { TeamError } from "./team-error";

/** `github` is null for one that is kept elsewhere. */
export type Origin = { url: string; github: GithubRemote | null };

/** Where the team's versions come from, as git would ask there; null when there is no such place. */
export async function originAddress(repo: Repository): Promise<string | null> {
  try {
    return (await repo.git(["remote", "get-url", "origin"])).trim() || null;
  } catch (cause) {
    if (/no such remote/i.test(wordsOf(cause))) return null;
    throw cause;
  }
}

export async function readOrigin(
  repo: Repository,
  addresses: GithubAddresses,
): Promise<Origin | null> {
  const url = await originAddress(repo);
  return url === null ? null : { url, github: addresses.parseGithubRemote(url) };
}

export async function addOrigin(
  repo: Repository,
  addresses: GithubAddresses,
  url: string,
): Promise<void> {
  const github = addresses.isGithubHttps(url) ? addresses.parseGithubRemote(url) : null;
  if (!github) throw new TeamError("failed", t("main.team.badGithubAddress"));
  if ((await originAddress(repo)) !== null) {
    throw new TeamError("failed", t("main.team.alreadyHasAddress"));
  }
  const address = addresses.githubHttpsUrl(github.owner, github.name);
  await repo.git(["remote", "add", "origin", address]);
}

/** Git can be set to send elsewhere than it asks, also to several places. */
export async function refuseUnlessSendable(
  repo: Repository,
  { web, isGithubHttps }: GithubAddresses,
): Promise<void> {
  const refuse = (said: string) => new TeamError("failed", t("main.team.onlyGithub"), { said });
  const address = await originAddress(repo);
  if (address === null) throw refuse("This app has no online address (origin) at all.");

  const sendsTo = await repo.git(["remote", "get-url", "--push", "--all", "origin"]);
  const all = [address, ...sendsTo.split("\n").map((line) => line.trim())].filter(Boolean);
  const others = [...new Set(all)].filter((one) => !isGithubHttps(one));
  if (others.length === 0) return;
  throw refuse(
    `Korvel sends only to ${web}/ addresses; this app's online address for sending is ${others.join(", ")}.`,
  );
}

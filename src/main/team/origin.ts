/*
 * Reads, sets and checks the address called `origin` in a repository's git settings. `originIn` is
 * the one place that interprets the settings; `readOrigin` adds what GitHub's parser makes of the
 * address, and `addOrigin` relies on that to avoid a second origin. `refuseUnlessSendable` takes
 * the result of `originIn` and throws unless every address in it is a GitHub https one.
 */
import { t } from "../../../shared/texts/lookup";
import { type GitSetting, valuesOf } from "../history/git-settings";
import type { Repository } from "../history/repository";
import type { GithubAddresses, GithubRemote } from "./github-address";
import { TeamError } from "./team-error";

/** `github` is null for one that is kept elsewhere. */
export type Origin = { url: string; github: GithubRemote | null };

/** Where the team's versions come from, and all places to which git sends them. */
export type OriginAddresses = { from: string | null; to: string[] };

/** Git asks there as long as no other setting leads elsewhere, which `refuseUnsafe` does not let pass. */
export function originIn(settings: readonly GitSetting[]): OriginAddresses {
  const urls = valuesOf(settings, "remote.origin.url");
  const pushUrls = valuesOf(settings, "remote.origin.pushurl");
  // Git fetches from the first url, and push urls replace the urls for sending instead of adding
  // to them. With url A and pushurl B this gives from A, to [B]; without a pushurl, to is [A].
  return { from: urls[0] || null, to: pushUrls.length > 0 ? pushUrls : urls };
}

export async function readOrigin(
  repo: Repository,
  addresses: GithubAddresses,
): Promise<Origin | null> {
  const { from } = originIn(await repo.settings());
  return from === null ? null : { url: from, github: addresses.parseGithubRemote(from) };
}

export async function addOrigin(
  repo: Repository,
  addresses: GithubAddresses,
  url: string,
): Promise<void> {
  const github = addresses.isGithubHttps(url) ? addresses.parseGithubRemote(url) : null;
  if (!github) throw new TeamError("failed", t("main.team.badGithubAddress"));
  if ((await readOrigin(repo, addresses)) !== null) {
    throw new TeamError("failed", t("main.team.alreadyHasAddress"));
  }
  // Built anew from owner and name, so the settings get the standard form and not the text as it
  // was given.
  const address = addresses.githubHttpsUrl(github.owner, github.name);
  await repo.git(["remote", "add", "origin", address]);
}

export function refuseUnlessSendable(
  { from, to }: OriginAddresses,
  { web, isGithubHttps }: GithubAddresses,
): void {
  const refuse = (said: string) => new TeamError("failed", t("main.team.onlyGithub"), { said });
  if (from === null) throw refuse("This app has no online address (origin) at all.");

  // The set keeps an address that serves both directions from being named twice in the message.
  const others = [...new Set([from, ...to])].filter((one) => !isGithubHttps(one));
  if (others.length === 0) return;
  throw refuse(
    `Korvel sends only to ${web}/ addresses; this app's online address for sending is ${others.join(", ")}.`,
  );
}

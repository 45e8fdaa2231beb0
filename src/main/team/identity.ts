import { valuesOf } from "../history/git-settings";
import type { Repository } from "../history/repository";
import type { GithubAccount } from "../providers/github-client";

type Identity = { name: string; email: string };

/** Under which GitHub knows the versions as the owner's, without telling their own e-mail address. */
export function identityFor({ id, login, name }: GithubAccount): Identity {
  return { name: name?.trim() || login, email: `${id}+${login}@users.noreply.github.com` };
}

/** Whose versions this folder makes; null when it does not say. */
export async function myName(repo: Repository): Promise<string | null> {
  return valuesOf(await repo.settings(), "user.name").at(-1) || null;
}

/** Whether the folder did not say yet. */
export async function setIdentityIfMissing(
  repo: Repository,
  { name, email }: Identity,
): Promise<boolean> {
  if ((await myName(repo)) !== null) return false;
  await repo.git(["config", "--local", "user.name", name]);
  await repo.git(["config", "--local", "user.email", email]);
  return true;
}

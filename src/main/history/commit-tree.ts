import { valuesOf } from "./git-settings";
import type { Repository } from "./repository";

const [NAME, EMAIL] = ["Korvel", "korvel@localhost"];
export const KORVELS_NAME = {
  GIT_AUTHOR_NAME: NAME,
  GIT_AUTHOR_EMAIL: EMAIL,
  GIT_COMMITTER_NAME: NAME,
  GIT_COMMITTER_EMAIL: EMAIL,
};

type Commit = {
  tree: string;
  parent: string | null;
  /** Each becomes a paragraph of the message. */
  paragraphs: string[];
  env: Record<string, string>;
};

export async function commitTree(repo: Repository, commit: Commit): Promise<string> {
  const { tree, parent, paragraphs, env } = commit;
  const args = ["commit-tree", tree, ...(parent ? ["-p", parent] : [])];
  // Git takes no message with a zero character.
  const message = paragraphs.map((text) => text.replaceAll("\0", "")).filter(Boolean);
  return repo.git([...args, ...message.flatMap((text) => ["-m", text])], { env });
}

/** Versions carry the name that the repository itself has set, or else Korvel's. */
export async function whoseNameGoesOnIt(repo: Repository): Promise<Record<string, string>> {
  const settings = await repo.settings();
  const isSet = (key: string) => Boolean(valuesOf(settings, key).at(-1));
  return isSet("user.name") && isSet("user.email") ? {} : KORVELS_NAME;
}

import { tp } from "../../../shared/texts/lookup";
import { clearReferences } from "../history/clear-references";
import type { Repository } from "../history/repository";
import { hasSharedBranch, SHARED } from "./branches";
import type { GithubConnection } from "./github-connection";
import { originIn } from "./origin";
import { TeamError } from "./team-error";

const TIMEOUT_MS = 10_000;
const KNOWN = "refs/remotes/origin";

/** Brings what git knows of GitHub's branches up to date. */
export async function fetchOrigin(
  repo: Repository,
  overNetwork: GithubConnection["overNetwork"],
  signal?: AbortSignal,
): Promise<void> {
  await clearReferences(repo);
  const create = "create %(refname) %(objectname)";
  const format = `--format=%(if)%(symref)%(then)%(refname)%(else)${create}%(end)`;
  const before = (await repo.git(["for-each-ref", format, KNOWN])).split("\n");
  // The folder's own settings could leave branches out, or put them elsewhere.
  const everyBranch = ["--refmap=", "origin", `+refs/heads/*:${KNOWN}/*`];
  const fetch = ["fetch", "--prune", "--no-recurse-submodules", ...everyBranch];
  let said = "";
  const hear = (words: string) => {
    said = words;
  };
  await overNetwork(repo, fetch, { signal, hear });
  // Git tells of each branch that has changed or gone.
  const isAsBefore = said === "" && before.includes(SHARED);
  if (isAsBefore || (await hasSharedBranch(repo))) return;

  const known = before.filter((line) => line.startsWith("create "));
  const { from } = originIn(await repo.settings());
  if (known.length > 0 && (await isPageInstead(from))) {
    await repo.git(["update-ref", "--stdin"], { input: `${known.join("\n")}\n` });
    throw new TeamError("offline", () => tp("main.team.offline"), {
      said: "A page of the network came in place of GitHub's answer.",
    });
  }
  // On GitHub the shared branch can get another name. An empty repository has none.
  await overNetwork(repo, ["remote", "set-head", "origin", "--auto"], { signal }).catch(() => {});
}

/**
 * Whether a network puts a page of its own in GitHub's place, to sign in on or to keep it out. Git takes
 * that for a repository without branches, and forgets all those that it knew.
 */
async function isPageInstead(address: string | null): Promise<boolean> {
  try {
    const asked = `${address}/info/refs?service=git-upload-pack`;
    const options = { redirect: "manual", signal: AbortSignal.timeout(TIMEOUT_MS) } as const;
    const { ok, headers, body } = await globalThis.fetch(asked, options);
    await body?.cancel();
    return ok && !headers.get("content-type")?.startsWith("application/x-git-");
  } catch {
    // Nobody can tell, or it is an address for SSH.
    return false;
  }
}

import { startGithub } from "./github";
import { startOwner } from "./owner";

export const TOKEN = "ghp_anasOwnTokenOfFortyCharacters0000000";
const BENS_TOKEN = "ghp_bensOwnTokenOfFortyCharacters0000000";

/** Ana's computer with her app "shop", which is on GitHub too, where her team works on it. */
export async function startTeam(files: Record<string, string> = { "a.txt": "1\n" }) {
  const github = await startGithub();
  github.git.create("ana/shop", files);
  const address = `${github.address}/ana/shop.git`;
  const ana = await startOwner(github, TOKEN);

  /** Her teammate's computer. */
  function startBen() {
    github.state.accounts.push({ login: "ben", tokens: [BENS_TOKEN], repos: [] });
    return startOwner(github, BENS_TOKEN);
  }
  /** What a branch on GitHub has now. */
  const sent = (branch = "main") => github.git.versionOf("ana/shop", branch);

  return { ...ana, github, address, startBen, sent };
}

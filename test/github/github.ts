import { type Answer, type Call, serveJson } from "../json-service";
import { createAccountSurface } from "./account";
import { createGitHosting } from "./git-hosting";
import { createPullRequests } from "./pull-requests";
import { signIn } from "./sign-in";

/** What GitHub keeps. Each surface reads and changes the part that it needs. */
export type GithubState = {
  accounts: { login: string; tokens: string[]; repos: string[]; orgs?: string[] }[];
  /** The next code to sign in with. */
  code: { interval?: number };
  /** What it says to each further question whether a code was approved. The last one stays. */
  approvals: object[];
};

/** A surface answers what is asked of it, and leaves the rest to the others. */
export type Surface = (call: Call, github: GithubState) => Answer | null;

/** GitHub on this computer: its pages, its sign-in, its REST interface and its repositories in one. */
export async function startGithub(state: Partial<GithubState> = {}) {
  const github: GithubState = {
    accounts: [{ login: "ana", tokens: ["ghp_anasOwnTokenOfFortyCharacters0000000"], repos: [] }],
    code: { interval: 1 },
    approvals: [{ error: "authorization_pending" }],
    ...state,
  };
  const hosting = createGitHosting(github);
  const { pulls, surface: pullRequests } = createPullRequests(hosting);
  const surfaces: Surface[] = [signIn, createAccountSurface(hosting), pullRequests];
  const service = await serveJson((call) => {
    for (const surface of surfaces) {
      const answer = surface(call, github);
      if (answer) return answer;
    }
    return { status: 404, json: { message: "Not Found" } };
  }, hosting.answer);
  /** For a core that is to take this for the real one. */
  const settings = { host: service.host, api: service.address, clientId: "korvel-test" };
  return Object.assign(service, { state: github, settings, git: hosting, pulls });
}

import type { Answer, Call } from "../json-service";
import type { GithubState, Surface } from "./github";

export type Account = GithubState["accounts"][number];

/** A part of the REST interface, which asks of every call whose it is. */
export function asOwner(
  paths: RegExp,
  answer: (call: Call, owner: Account) => Answer | null,
): Surface {
  return (call, github) => {
    if (!paths.test(call.path)) return null;
    if (call.headers["x-github-api-version"] !== "2022-11-28") {
      return { status: 400, json: { message: "No version" } };
    }
    const token = call.headers.authorization?.replace(/^Bearer /, "") ?? "";
    const owner = github.accounts.find(({ tokens }) => tokens.includes(token));
    if (!owner) return { status: 401, json: { message: "Bad credentials", status: "401" } };
    return answer(call, owner);
  };
}

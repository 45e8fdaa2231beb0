import type { RailwayRecordedProjectStatus } from "../../../shared/contract/railway-setup";
import { ProviderError } from "../providers/provider-error";
import { keyCannotReachProject } from "./key-reach";
import { type RailwayClient, RailwayGraphQLError } from "./railway-client";

/** Whether the key still sees the project. Railway does not tell one that is gone from another's. */
export async function checkRecordedProject(
  client: RailwayClient,
  railwayProjectId: string,
): Promise<RailwayRecordedProjectStatus> {
  try {
    await client.project(railwayProjectId);
    return { state: "reachable" };
  } catch (cause) {
    const isRefused = cause instanceof ProviderError && cause.isRefusedToken;
    if (!isRefused && !(cause instanceof RailwayGraphQLError)) throw cause;
    const me = await client.me().catch(() => null);
    return { state: "unreachable", account: me?.email ?? null };
  }
}

/** False only when Railway says so: a new project must never come of a failed question. */
export async function askWhetherProjectIsThere(
  client: RailwayClient,
  railwayProjectId: string,
): Promise<boolean> {
  try {
    await client.project(railwayProjectId);
    return true;
  } catch (cause) {
    if (saysItIsGone(cause)) return false;
    throw cause;
  }
}

/** Only where no doubt is left: to a key of somebody else's, Railway says "not authorized". */
export function isProjectGone(cause: unknown): boolean {
  return cause instanceof RailwayGraphQLError && /project not found/i.test(cause.message);
}

/** Whether the key will never do it, rather than only not now. */
export function isOutOfReach(cause: unknown): boolean {
  return saysItIsGone(cause) || (cause instanceof ProviderError && cause.isRefusedToken);
}

function saysItIsGone(cause: unknown): boolean {
  // Railway's words may stand behind a sentence for the owner.
  if (!(cause instanceof RailwayGraphQLError)) {
    return cause instanceof Error && saysItIsGone(cause.cause);
  }
  const said = cause.message;
  return keyCannotReachProject(said) || /project not found|not authorized/i.test(said);
}

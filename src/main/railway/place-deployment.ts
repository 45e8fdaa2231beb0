import { type RailwayClient, RailwayGraphQLError } from "./railway-client";

type Place = { projectId: string; environmentId: string; serviceId: string };

/** What was last deployed to a place: nothing yet, or "no-place" where it was deleted at Railway. */
export async function latestDeploymentFor(
  client: Pick<RailwayClient, "newestDeployment" | "environments">,
  { projectId, ...place }: Place,
) {
  const answer = await client.newestDeployment(place).catch((cause) => {
    if (cause instanceof RailwayGraphQLError) return cause;
    throw cause;
  });
  if (answer && !(answer instanceof Error)) return answer;

  const places = await client.environments(projectId);
  if (!places.some(({ id }) => id === place.environmentId)) return "no-place";
  if (answer) throw answer;
  return null;
}

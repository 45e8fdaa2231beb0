/** What Korvel calls its places at Railway, and what runs there. */
export const RAILWAY_NAMES = {
  live: { environment: "production", database: "postgres-production" },
  dev: { environment: "dev", database: "postgres-dev" },
  app: "web",
} as const;

/** To link a folder to one of the places of a project whose environments have no known ids yet. */
export function linkTo(place: "live" | "dev", railwayProjectId: string) {
  return { projectId: railwayProjectId, environment: RAILWAY_NAMES[place].environment };
}

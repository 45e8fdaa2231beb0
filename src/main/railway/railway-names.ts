/** What Korvel calls its places at Railway, and what runs there. */
export const RAILWAY_NAMES = {
  live: { environment: "production", database: "postgres-production" },
  dev: { environment: "dev", database: "postgres-dev" },
  app: "web",
} as const;

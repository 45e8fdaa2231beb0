/**
 * Guesses from a package's name alone, in any letter case, whether an app keeps data. Fragments in
 * ANYWHERE also match inside longer names, so "mysql2" matches through "sql"; names in WHOLE must
 * match entirely, so "level" does but "log-level" doesn't.
 */
const ANYWHERE = [
  "sql|postgres|mongo|redis|supabase|prisma|knex|sequelize|drizzle|kysely|lowdb|nedb|dynamo",
  "firebase|firestore|couch|slonik|objection|cassandra|neo4j|pocketbase|psycopg|asyncpg|pg8000",
  "pgvector|typeorm|mikro-orm|peewee|aiopg",
].join("|");
const WHOLE = [
  "level|classic-level|leveldown|levelup|ormar|pony(?:orm)?|databases|motor",
  "alembic|flask[-_.]+migrate",
].join("|");

const DATA_DEPENDENCY = new RegExp(
  [
    ANYWHERE,
    String.raw`db\b`,
    "(?:^|[-_@/.])(?:orm|pg|neon)(?:$|[-_./])",
    "^(?:pg-|@?level/|@neondatabase/)",
    `^(?:${WHOLE})$`,
    "^django(?:$|[-_.])",
  ].join("|"),
  "i",
);

/** Whether an app that asks for this package is likely to keep data. */
export function looksLikeDataDependency(name: string): boolean {
  return DATA_DEPENDENCY.test(name);
}

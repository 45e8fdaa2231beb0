/** What sees to an app's tables in a way of its own, by the package that brings it. */
const TOOLS = new Map([
  ["@prisma/client", "Prisma"],
  ["prisma", "Prisma"],
  ["drizzle-orm", "Drizzle"],
  ["sequelize", "Sequelize"],
  ["@sequelize/core", "Sequelize"],
  ["typeorm", "TypeORM"],
  ["@mikro-orm/core", "MikroORM"],
  ["knex", "Knex"],
  ["django", "Django"],
  ["peewee", "Peewee"],
  ["pony", "Pony"],
  ["tortoise-orm", "Tortoise ORM"],
]);

const DATABASES = new Map([
  ["mongodb", "MongoDB"],
  ["mongoose", "MongoDB"],
  ["pymongo", "MongoDB"],
  ["mongoengine", "MongoDB"],
  ["mysql", "MySQL"],
  ["mysql2", "MySQL"],
  ["mysqlclient", "MySQL"],
  ["pymysql", "MySQL"],
  ["@supabase/supabase-js", "Supabase"],
  ["supabase", "Supabase"],
  ["firebase", "Firebase"],
  ["firebase-admin", "Firebase"],
]);

/** Names what Korvel does not support and an app's data goes through, by the packages it asks for. */
export function otherDataTool(
  packages: ReadonlySet<string>,
  usesSupportedDatabase: boolean,
): string | null {
  // Beside a database that Korvel supports, another one is a service for something else.
  const known = usesSupportedDatabase ? TOOLS : new Map([...TOOLS, ...DATABASES]);
  return [...known].find(([name]) => packages.has(name))?.[1] ?? null;
}

/*
 * Compares the rendered declaration letter by letter, once for a Node app without data and once
 * for a Python app with a database. A change to the template, even in its spacing, has to be made
 * here as well.
 */
import { expect, test } from "vitest";
import { renderRailwayDeclaration } from "./declaration";

test("an app that keeps no data declares itself alone", () => {
  // The quotes in the name must come out escaped, or they would end the text early in the
  // generated program.
  const app = { appName: 'The "Bakery"', start: "npm run start", preDeploy: null };
  expect(Object.fromEntries(renderRailwayDeclaration({ stack: "node", ...app }))).toEqual({
    ".railway/railway.ts": `import { defineRailway, project, service } from 'railway/iac'

export default defineRailway(() => {
  const web = service("web", {
    start: "npm run start",
  })
  return project("The \\"Bakery\\"", { resources: [web] })
})
`,
  });
});

test("an app that keeps data declares a database for each place, and a Python app its own package", () => {
  const app = { appName: "Bakery", start: "gunicorn app:app", preDeploy: "alembic upgrade head" };
  // The escaped `${ctx.environment}` stays unevaluated text: the generated program fills it in,
  // which gives each place its own database name.
  expect([...renderRailwayDeclaration({ stack: "python", ...app })]).toEqual([
    [
      ".railway/railway.ts",
      `import { defineRailway, project, service, postgres } from 'railway/iac'

export default defineRailway((ctx) => {
  const db = postgres(\`postgres-\${ctx.environment}\`)
  const web = service("web", {
    start: "gunicorn app:app",
    preDeploy: "alembic upgrade head",
    env: {
      DATABASE_URL: db.env.DATABASE_URL,
    },
  })
  return project("Bakery", { resources: [db, web] })
})
`,
    ],
    [
      ".railway/package.json",
      `{
  "private": true,
  "type": "module",
  "dependencies": {
    "railway": "^3.11.0"
  }
}
`,
    ],
    [".railway/.gitignore", "node_modules/\n"],
  ]);
});

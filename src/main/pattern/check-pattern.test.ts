/*
 * Judges sample projects from end to end: files are written to a temporary folder, git tracks some
 * of them, and a snapshot of the folder goes to checkPattern with a fixed answer in place of the
 * Python lookup. Saved files are added to git before the others are written, so a case can tell
 * what git keeps from what merely lies on the disk. Many cases spread their changes over a
 * complete Node or Python shop and name the parts that then fail.
 */
import { mkdirSync, symlinkSync, writeFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { expect, test } from "vitest";
import type { PatternReport } from "../../../shared/contract/pattern";
import { git } from "../../../test/git-repository";
import { temporaryFolder } from "../../../test/temporary-folder";
import { execGit } from "../history/exec-git";
import { createGit } from "../history/git";
import { createGitSafety } from "../history/git-safety";
import { checkPattern } from "./check-pattern";
import { snapshotOf } from "./snapshot";

/** A file without text is not there, so that one project can be written as another without it. */
type Files = { [path: string]: string | null };
/**
 * Leaving out python3 means a Python that is new enough, while null means that none is found.
 */
type Project = {
  saved: Files;
  notSaved?: Files;
  python3?: string | null;
  platform?: string;
};

/**
 * For the tests that build their own folder and call checkPattern directly.
 */
const NO_PYTHON = { findPython3: async () => null, platform: "linux" };

/** Judges the project in a real folder with a real history. */
async function check({ saved, notSaved, python3 = "Python 3.12.1", platform = "linux" }: Project) {
  // The project lies one level below the temporary folder, so that a case can put a file beside
  // it, such as "../outside.txt", and still stay within that folder.
  const folder = join(temporaryFolder(), "shop");
  write(folder, saved);
  git(folder, "init", "--quiet");
  // Only what is on the disk by now enters the index. Writing the other files before this line
  // would make them tracked too. Nothing is committed, so being in the index is enough to count as
  // saved.
  git(folder, "add", "--all");
  write(folder, notSaved);
  return checkPattern(await snapshotOf(folder, trackedFiles()), {
    findPython3: async () => python3,
    platform,
  });
}

function write(folder: string, files: Files = {}) {
  for (const [path, text] of Object.entries(files)) {
    if (text === null) continue;
    // Paths such as "src/db/migrations/001.js" need their folders first, and recursive also
    // accepts a folder that exists already.
    mkdirSync(dirname(join(folder, path)), { recursive: true });
    writeFileSync(join(folder, path), text);
  }
}

/**
 * Uses the app's own git code with a real git, not a substitute, so the list of tracked files
 * comes about as it does in the app.
 */
function trackedFiles() {
  const gitSafety = createGitSafety({ execFileImpl: execGit, safeDir: temporaryFolder() });
  return createGit({ execFileImpl: execGit, gitSafety }).trackedFiles;
}

/**
 * Joins the ids of the failed parts in the order of the report, and gives an empty text when all
 * pass. Comparing the whole text also catches a part that fails unexpectedly.
 */
const missingIn = ({ parts }: PatternReport) =>
  parts.flatMap(({ id, ok }) => (ok ? [] : id)).join(" ");

/**
 * The third argument is spread last at the top level, which is how a case adds devDependencies.
 */
const packageJson = (scripts: object, dependencies: object = {}, more: object = {}) =>
  JSON.stringify({ scripts, dependencies, ...more });
const shopScripts = { start: "node server.js", "db:migrate": "node migrate.js" };
const shopPackages = { express: "5", "better-sqlite3": "12", pg: "8" };

/**
 * Passes every part as it stands. A case that replaces "package.json" replaces the whole text, so
 * it must repeat the scripts and packages that it wants to keep.
 */
const nodeShop: Files = {
  "package.json": packageJson(shopScripts, shopPackages),
  "db.js": "export const address = process.env.DATABASE_URL;",
  "src/db/migrations/001.js": "",
};
/**
 * The Python counterpart, which also passes every part. The web and release lines of the Procfile
 * are its start and migrate commands.
 */
const pythonShop: Files = {
  "requirements.txt": "flask\nSQLAlchemy\npsycopg[binary]",
  Procfile: "web: gunicorn app:app -b 0.0.0.0:$PORT\nrelease: alembic upgrade head",
  "db.py": 'engine = create_engine(os.environ["DATABASE_URL"])',
  "alembic.ini": "[alembic]\nscript_location = migrations",
  "migrations/versions/1.py": 'revision = "1"',
};

test("an app that follows the pattern tells how it starts and how its tables change", async () => {
  // The pnpm lock file is what turns the commands into "pnpm run"; the cases below without a lock
  // file expect "npm run".
  const node = await check({ saved: { ...nodeShop, "pnpm-lock.yaml": "" } });
  expect(node).toEqual({
    stack: "node",
    data: "keeps-data",
    parts: expect.any(Array),
    follows: true,
    canRun: true,
    startCommand: "pnpm run start",
    migrateCommand: "pnpm run db:migrate",
  });
  // Fixes the wording and also the order of the parts, on which a later test relies when it skips
  // the first four.
  expect(node.parts.map(({ says }) => says)).toMatchInlineSnapshot(`
    [
      "Korvel recognises this as a Node app.",
      "The app says how to start it.",
      "The app starts on the port Korvel gives it.",
      "Korvel can get the Node this app needs.",
      "The app finds its data through the setting Korvel gives it.",
      "On this computer the app keeps its data in a local file.",
      "No data file is saved in the app’s history.",
      "Changes to how data is stored are recorded step by step.",
      "The app has one command that applies those recorded changes.",
      "The app can use the storage Dev and Live give it.",
    ]
  `);

  expect(await check({ saved: pythonShop })).toMatchObject({
    stack: "python",
    follows: true,
    canRun: true,
    startCommand: "gunicorn app:app -b 0.0.0.0:$PORT",
    migrateCommand: "alembic upgrade head",
  });
});

/**
 * What fails together when an app keeps data but has set up nothing for it. The part about saved
 * database files is not among them, because it passes as long as none is saved.
 */
const ALL_DATA_PARTS = "reads-database-url local-sqlite migrations migrate-command postgres-driver";

// A failed part does not always stop the app from running here: the new Vite app can run through
// its dev script although it has no start command, and the Next app can run although its port is
// fixed. Data is presumed where the app cannot be recognised from its script, while a damaged
// package.json still marks the app as Node.
test.each<{ app: string; saved: Files; report: Partial<PatternReport>; missing: string }>([
  {
    app: "a new Vite app",
    saved: { "package.json": packageJson({ dev: "vite" }, { react: "19" }), "src/main.tsx": "" },
    report: { stack: "node", data: "no-data", canRun: true, startCommand: null },
    missing: "starts",
  },
  {
    app: "a Next app on a port of its own",
    saved: { "package.json": packageJson({ start: "next start -p 3000" }, { next: "16" }) },
    report: { stack: "node", data: "no-data", canRun: true, startCommand: "npm run start" },
    missing: "start-uses-port",
  },
  {
    app: "a new Angular app",
    saved: { "package.json": packageJson({ start: "ng serve" }, { "@angular/core": "21" }) },
    report: { stack: "node", data: "no-data", canRun: true, startCommand: "npm run start" },
    missing: "start-uses-port",
  },
  {
    app: "an Angular app on the port that it is given",
    saved: { "package.json": packageJson({ start: "ng serve --port $PORT" }) },
    report: { stack: "node", data: "no-data", canRun: true, startCommand: "npm run start" },
    missing: "",
  },
  {
    app: "a new Django project",
    saved: { "manage.py": "", "requirements.txt": "django" },
    report: { stack: "python", data: "keeps-data", canRun: false, startCommand: null },
    missing: `starts start-uses-port ${ALL_DATA_PARTS}`,
  },
  {
    app: "a Flask app with pages built by Vite",
    saved: {
      "requirements.txt": "flask",
      Procfile: "web: flask run --port $PORT",
      "package.json": packageJson({ dev: "vite" }),
    },
    report: { stack: "python", data: "no-data", canRun: true },
    missing: "",
  },
  {
    app: "a Django project that lists no packages",
    saved: { "manage.py": "" },
    report: { stack: "python", canRun: false },
    missing: "recognised starts start-uses-port",
  },
  {
    app: "a server of Python's own, which needs no packages",
    saved: {
      "server.py": "",
      "requirements.txt": "",
      Procfile: "web: python server.py $PORT",
    },
    report: { stack: "python", data: "no-data", canRun: true },
    missing: "",
  },
  {
    app: "a plain script",
    saved: { "count.py": "print(1)", "requirements.txt": "# nothing yet\n" },
    report: { stack: "unknown", data: "keeps-data", canRun: false },
    missing: "recognised",
  },
  {
    app: "an app whose package.json is damaged",
    saved: { "package.json": '{"scripts":' },
    report: { stack: "node", data: "no-data", canRun: false, startCommand: null },
    missing: "recognised starts",
  },
])("judges $app", async ({ saved, report, missing }) => {
  const found = await check({ saved });
  // Matches only the fields that the case names, whereas the next line compares the failed parts
  // exactly.
  expect(found).toMatchObject(report);
  expect(missingIn(found)).toBe(missing);
});

// Both runs must give the same snapshot, so the advice about Django does not depend on whether git
// keeps the files yet.
test.each(["saved", "notSaved"])("what Django does with data is told as it is: %s", async (key) => {
  const djangoApp = {
    "manage.py": "",
    "requirements.txt": "Django==5.2\ngunicorn",
    Procfile: "web: gunicorn shop.wsgi -b 0.0.0.0:$PORT\nrelease: python manage.py migrate",
    "shop/settings.py": 'DATABASES = {"default": {"ENGINE": "django.db.backends.sqlite3"}}',
    "orders/migrations/0001_initial.py": "",
  };
  // With the key "saved" the computed property replaces the object that holds only the README;
  // with "notSaved" the README stays as the only tracked file.
  const { parts } = await check({ saved: { "README.md": "" }, [key]: djangoApp });
  // The first four parts are about recognising, starting, the port and the runtime. The rest are
  // about data.
  const about = parts.slice(4).map(({ ok, says }) => `${ok ? "✓" : "✗"} ${says}`);
  expect(about).toMatchInlineSnapshot(`
    [
      "✗ The app does not find its data in the way Korvel needs.",
      "✓ On this computer the app keeps its data in a local file.",
      "✓ No data file is saved in the app’s history.",
      "✗ Changes to how data is stored are not recorded in the way Korvel needs.",
      "✗ The app does not apply recorded changes in the way Korvel needs.",
      "✗ The app can’t yet use the storage Dev and Live give it.",
    ]
  `);
});

const nodeApp = (packages: object, more: Files = {}): Files => ({
  "package.json": packageJson({ start: "node a.js" }, packages),
  ...more,
});
/**
 * Flask-Migrate is listed but nothing about data is set up, so there are failed parts whose advice
 * can be examined.
 */
const flaskApp = { "requirements.txt": "flask-migrate", Procfile: "web: flask run -p $PORT" };

// The name must appear whether or not a database driver is listed beside the package. The last two
// cases expect no name: Kysely with pg, even beside Firebase, and Flask-Migrate.
test.each<{ saved: Files; unsupported: string | null }>([
  {
    saved: nodeApp({ "@prisma/client": "7" }, { "prisma/migrations/1/migration.sql": "" }),
    unsupported: "Prisma",
  },
  { saved: nodeApp({ "drizzle-orm": "1", "@libsql/client": "1" }), unsupported: "Drizzle" },
  { saved: nodeApp({ sequelize: "6", sqlite3: "5" }), unsupported: "Sequelize" },
  { saved: nodeApp({ typeorm: "1", pg: "8" }), unsupported: "TypeORM" },
  { saved: nodeApp({ knex: "3", "better-sqlite3": "12" }), unsupported: "Knex" },
  { saved: nodeApp({ mongoose: "9" }), unsupported: "MongoDB" },
  { saved: { ...flaskApp, "requirements.txt": "Django" }, unsupported: "Django" },
  { saved: nodeApp({ kysely: "1", pg: "8", firebase: "12" }), unsupported: null },
  { saved: flaskApp, unsupported: null },
])("what the assistant leaves to the owner: $unsupported", async (app) => {
  const { parts } = await check(app);
  // The group captures the name of the unsupported tool from the sentence in the advice.
  const leftToTheOwner =
    /data with (.+), and Korvel does not support that\. Say so plainly, .* only when the owner/;
  // Parts that pass are left out, and a failed part without the sentence gives null. The set must
  // then hold exactly one value, so all failed parts have to agree: a single one without the
  // sentence would add null beside "Prisma" and fail the test.
  const left = parts.flatMap(({ ok, fix }) => (ok ? [] : (leftToTheOwner.exec(fix)?.[1] ?? null)));
  expect([...new Set(left)]).toEqual([app.unsupported]);
});

// The existing revisions do not make the part pass, but the advice has to keep them and must not
// suggest starting over.
test("what Flask-Migrate has recorded counts as recorded, and is kept", async () => {
  const { parts } = await check({
    saved: {
      ...flaskApp,
      Procfile: `${flaskApp.Procfile}\nrelease: flask db upgrade`,
      "migrations/alembic.ini": "[alembic]",
      "migrations/versions/1.py": 'revision = "1"',
    },
  });
  // Keyed by id, so that the expectation does not depend on the order of the parts.
  const found = Object.fromEntries(parts.map((part) => [part.id, part]));
  expect(found).toMatchObject({
    migrations: {
      says: "Changes to how data is stored are not recorded in the way Korvel needs.",
      fix: expect.stringContaining(
        "Keep the revisions that there are, also those of Flask-Migrate",
      ),
    },
    "migrate-command": {
      says: "The app does not apply recorded changes in the way Korvel needs.",
      fix: 'Add "release: alembic upgrade head" to the Procfile.',
    },
  });
});

// Neither app has a start script, yet only the one with a dev script may be told that it starts on
// this computer. The part about the port is still worded as passing, since no fixed port is asked
// for.
test.each([
  {
    scripts: { dev: "vite" },
    starts: "The app says how to start it on this computer, but not on Dev and Live.",
  },
  { scripts: {}, starts: "The app does not say how to start it." },
])("of an app with the scripts $scripts it says no more than is true", async (app) => {
  const { parts } = await check({ saved: { "package.json": packageJson(app.scripts) } });
  const says = Object.fromEntries(parts.map((part) => [part.id, part.says]));
  expect(says.starts).toBe(app.starts);
  expect(says["start-uses-port"]).toBe("On Dev and Live, the app asks for no fixed port.");
});

// The first case loses "db:migrate" because its scripts replace those of the shop. A port of 3000
// counts as fixed, but "-p 3" does not. A driver among the devDependencies is not enough, and
// neither are source or migrations that git does not keep. In the last case ".env.local" wins over
// ".env", and its quoted, upper-case "FILE:" still counts as a local file.
test.each<Project & { missing: string }>([
  {
    saved: { "package.json": packageJson({ start: "vite preview --port $PORT" }, shopPackages) },
    missing: "migrate-command",
  },
  {
    saved: {
      "package.json": packageJson({ ...shopScripts, start: "serve --port=3000" }, shopPackages),
    },
    missing: "start-uses-port",
  },
  {
    saved: { "package.json": packageJson({ ...shopScripts, start: "serve -p 3" }, shopPackages) },
    missing: "",
  },
  {
    saved: {
      "package.json": packageJson(shopScripts, { sqlite3: "5" }, { devDependencies: { pg: "8" } }),
    },
    missing: "postgres-driver",
  },
  { saved: { "data/shop.db3-wal": "" }, missing: "no-database-file-saved" },
  {
    saved: { "db.js": null },
    notSaved: { "db.js": "DATABASE_URL" },
    missing: "reads-database-url",
  },
  {
    saved: { "src/db/migrations/001.js": null },
    notSaved: { "migrations/1.js": "" },
    missing: "migrations",
  },
  {
    saved: {},
    notSaved: { ".env": "DATABASE_URL=postgres://localhost/shop" },
    missing: "local-sqlite",
  },
  {
    saved: {},
    notSaved: {
      ".env": "DATABASE_URL=postgres://localhost/shop",
      ".env.local": "DATABASE_URL='FILE:./shop.db'",
    },
    missing: "",
  },
])("a Node app with $saved and $notSaved lacks: $missing", async ({ saved, notSaved, missing }) => {
  // The case's files come last and so replace those of the shop, and a null takes a file away.
  expect(missingIn(await check({ saved: { ...nodeShop, ...saved }, notSaved }))).toBe(missing);
});

/**
 * Takes the requirements file away, so that the packages can only come from the given text.
 */
const pyproject = (text: string): Files => ({ "requirements.txt": null, "pyproject.toml": text });

// The Procfile is matched closely: an empty "web:" and a "Web:" are passed over, "$PORTAL" is not
// "$PORT", and "heads" is not "head". Included requirements are found relative to the file that
// names them, but not outside the project, and a driver that is reached only through the fourth
// include in a chain is not counted. In pyproject.toml neither keywords nor the tables of other
// tools count as packages.
test.each<Project & { missing: string }>([
  {
    saved: {
      Procfile: `web:\nWeb: x\nweb : uvicorn app:app --port \${PORT:-8000} # here\r\nrelease: alembic upgrade head`,
    },
    missing: "",
  },
  {
    saved: {
      Procfile: "web: gunicorn app:app -b 0.0.0.0:8000 -t $PORT\nrelease: alembic upgrade heads",
    },
    missing: "start-uses-port migrate-command",
  },
  {
    saved: { Procfile: "web: gunicorn app:app -b 0.0.0.0:$PORTAL\nrelease: flask db upgrade" },
    missing: "start-uses-port migrate-command",
  },
  {
    saved: {
      "requirements.txt": "-r requirements.txt\r\n-r in/base.txt # the rest\r\n-r ../outside.txt",
      "in/base.txt": "--requirement=../more.txt\nFlask_SQLAlchemy>=3",
      "more.txt": "-e .\nPsycopg2_Binary ; python_version > '3'",
    },
    missing: "",
  },
  {
    saved: { "requirements.txt": "sqlmodel\n-r ../outside.txt" },
    notSaved: { "../outside.txt": "psycopg" },
    missing: "postgres-driver",
  },
  {
    saved: { "requirements.txt": "sqlmodel\n-r1", 1: "-r2", 2: "-r3", 3: "-r4", 4: "psycopg" },
    missing: "postgres-driver",
  },
  {
    saved: pyproject(`[ "project" ] # the app
      dependencies = [
        "flask", # don't pin it
        'SQLAlchemy[asyncio]>=2', # "psycopg"
      ]
      [project.optional-dependencies]
      live = ["asyncpg>=0.30"]`),
    missing: "",
  },
  {
    saved: pyproject(`[tool.poetry]
      [tool.poetry.dependencies]
      python = "^3.12"
      sqlmodel = "*"
      [tool.poetry.group.live.dependencies]
      psycopg = { extras = ["binary"], version = "*" }`),
    missing: "",
  },
  {
    saved: pyproject('[project]\nkeywords = ["psycopg"]\n[tool.x]\ndependencies = ["sqlmodel"]'),
    missing: "local-sqlite postgres-driver",
  },
  { saved: { "alembic.ini": "[other]\nscript_location = migrations" }, missing: "migrations" },
  {
    saved: {
      "alembic.ini": "[ alembic ]\nscript_location=%(here)s/migrations/",
      "migrations/versions/1.py": 'x\nrevision: str = "1"',
    },
    missing: "",
  },
  { saved: { "migrations/versions/1.py": 'down_revision = "1"' }, missing: "migrations" },
  {
    saved: {},
    notSaved: { ".env": "export DATABASE_URL=sqlite+pysqlite:///shop.db" },
    missing: "",
  },
  { saved: {}, python3: "Python 3.9.18", missing: "runtime" },
  { saved: {}, python3: null, missing: "runtime" },
])("a Python app with $saved, $notSaved and $python3 lacks: $missing", async (project) => {
  // Only the saved files are merged with the shop; the unsaved ones and the Python version reach
  // check as the case gives them.
  const saved = { ...pythonShop, ...project.saved };
  expect(missingIn(await check({ ...project, saved }))).toBe(project.missing);
});

// The same Procfile is judged twice, first on Linux and then on Windows.
test.each([
  { web: "flask db upgrade && flask run -p $PORT", says: /“&&”, which Windows cannot run/ },
  { web: "flask run -h $host -p $PORT", says: /“\$HOST”, which means something else/ },
])("Windows does not start an app by $web", async ({ web, says }) => {
  const saved = { ...pythonShop, Procfile: `web: ${web}\nrelease: alembic upgrade head` };
  // On Linux nothing is missing, so the failure below comes from the platform alone.
  expect(missingIn(await check({ saved }))).toBe("");
  const { parts, canRun } = await check({ saved, platform: "win32" });
  expect(canRun).toBe(false);
  // The filtered array must have exactly this one element, so no other part may fail on Windows.
  expect(parts.filter(({ ok }) => !ok)).toMatchObject([
    { id: "starts", says: expect.stringMatching(says) },
  ]);
});

/**
 * One character more than 1 MiB.
 */
const big = "x".repeat(1024 * 1024 + 1);
/**
 * 2001 empty files, none of which says anything about data by its name or its text.
 */
const many = Object.fromEntries(
  Array.from({ length: 2001 }, (_, file) => [`pictures/${file}`, ""]),
);

// What cannot be looked at in full counts as data: a source file that is too long, or too many
// files. The same number of files under node_modules does not. Other cases guard against chance
// matches within words: "Redistribution" begins with "Redis", and "platform" ends in "orm". The
// name "postgresPool", by contrast, has to be recognised.
test.each<{ sign: string; saved?: Files; notSaved?: Files; packages?: object; data: string }>([
  { sign: "nothing", data: "no-data" },
  { sign: "a licence", saved: { "a.js": "// Redistribution and use" }, data: "no-data" },
  { sign: "a name made of words", saved: { "a.js": "postgresPool.end()" }, data: "keeps-data" },
  { sign: "Drizzle", saved: { "a.js": "export const db = drizzle(pool)" }, data: "keeps-data" },
  { sign: "a client in the source", saved: { "a.js": "redis_client.get()" }, data: "keeps-data" },
  { sign: "a file named in the source", saved: { "a.py": "open('notes.db')" }, data: "keeps-data" },
  { sign: "a data file", notSaved: { "data/notes.sqlite": "" }, data: "keeps-data" },
  { sign: "a setting", notSaved: { ".env": "DATABASE_URL=file:a" }, data: "keeps-data" },
  { sign: "a release step", saved: { Procfile: "release: echo" }, data: "keeps-data" },
  {
    sign: "packages of no database",
    packages: { platform: "1", levels: "1", "dbus-next": "1" },
    data: "no-data",
  },
  { sign: "a small database", packages: { "mime-db": "1" }, data: "keeps-data" },
  { sign: "a service", packages: { "@neondatabase/serverless": "1" }, data: "keeps-data" },
  { sign: "source too long to read", notSaved: { "a.js": big }, data: "keeps-data" },
  { sign: "more files than are looked at", notSaved: many, data: "keeps-data" },
  {
    sign: "as many packages",
    notSaved: Object.fromEntries(Object.keys(many).map((name) => [`node_modules/${name}`, ""])),
    data: "no-data",
  },
])("an app with $sign: $data", async ({ saved, notSaved, packages, data }) => {
  // The start script is there in each case unless saved files replace it, so that the sign under
  // test is what differs.
  const app = { "package.json": packageJson({ start: "node a.js" }, packages), ...saved };
  expect((await check({ saved: app, notSaved })).data).toBe(data);
});

// The report has to lean towards data when source cannot be read, since a wrong "no-data" would
// hide the parts about data.
test("a link in place of source may hide data", async () => {
  const folder = temporaryFolder();
  git(folder, "init", "--quiet");
  write(folder, { "package.json": packageJson({ start: "node a.js" }) });
  // This device never ends, so reading through the link as if it were an ordinary file would not
  // finish.
  symlinkSync("/dev/zero", join(folder, "a.js"));
  const found = await checkPattern(await snapshotOf(folder, trackedFiles()), NO_PYTHON);
  expect(found.data).toBe("keeps-data");
});

// The database file is tracked by the same repository but lies above the project's folder.
test("inside a bigger repository only the project's own files count", async () => {
  const top = temporaryFolder();
  git(top, "init", "--quiet");
  write(top, { "notes.db": "", "shop/package.json": packageJson({ start: "node a.js" }) });
  // Run at the top, so that both files enter the index and only their place tells them apart.
  git(top, "add", "--all");
  const found = await checkPattern(await snapshotOf(join(top, "shop"), trackedFiles()), NO_PYTHON);
  expect(found).toMatchObject({ data: "no-data", follows: true });
});

test("without a history there is no report", async () => {
  // Not awaited here, because the rejection is what the next line examines.
  const snapshot = snapshotOf(temporaryFolder(), trackedFiles());
  // The message begins with git's own words, so the failure reaches the caller instead of passing
  // for a project without tracked files.
  await expect(snapshot).rejects.toThrow(/^fatal: not a git repository/);
});

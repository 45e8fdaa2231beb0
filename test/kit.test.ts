/*
 * Holds the texts of the kit, which teach an assistant to work with Korvel, against Korvel itself.
 * Some tests compare words: commands, quoted sentences, file names and ids in the skills must be
 * found in the schemas or in the source, which is loaded as plain text. Others take code blocks
 * out of a recipe, run them, and give what they print to Korvel's own parser. Blocks and table
 * columns are found by their position, so a change to the layout of a skill can break a test here.
 */
import { execFileSync, spawnSync } from "node:child_process";
import { mkdirSync, readdirSync, renameSync, symlinkSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { root } from "../scripts/prepare.mjs";
import { appNotesDataSchema } from "../shared/contract/app-notes";
import { assistantCommandSchema, browserCommandSchema } from "../shared/contract/assistant";
import { patternPartIdSchema } from "../shared/contract/pattern";
import { noteNameFromLink } from "../shared/note-link";
import { textsIn } from "../shared/texts/catalogue";
import { NODE_SENTENCES, pythonSentences } from "../src/main/pattern/sentences";
import { declaredMigrations } from "../src/main/promote/migrations-behind";
import { parseMigratorOutput } from "../src/main/promote/parse-migrator-output";
import { KIT } from "../src/main/scaffold/kit";
import { temporaryFolder } from "./temporary-folder";
import { write } from "./versions";

/**
 * Loads the sources as strings instead of running them, so that any sentence in the code can be
 * searched for.
 */
const core = import.meta.glob<string>(["../src/main/**/*.ts", "!**/*.test.ts"], {
  query: "?raw",
  import: "default",
  eager: true,
});
/** All that Korvel can say, with texts that the code wraps over several lines in one piece. */
const product = [...Object.values(core), JSON.stringify(textsIn("en"))]
  .join("\n")
  .replace(/(["'`]) \+\s+(["'`])/g, "")
  .replace(/\\(["'])/g, "$1");

const skills = Object.entries(KIT.templates).filter(([name]) => name.startsWith("skills/"));
const skill = (name: string) => KIT.templates[`skills/${name}.md`] ?? "";

/**
 * A quoted phrase counts as one word: save "Keep a list" has two words and not four.
 */
const wordsOf = (text: string): string[] => text.match(/"[^"]*"|\S+/g) ?? [];

function callsIn(text: string) {
  // A call begins after a backtick or at the start of a line, with or without the path, and ends
  // at the next backtick or line end. So korvel in the middle of a sentence isn't taken for one.
  const calls = text.matchAll(/(?:`|^)(?:\.korvel\/bin\/)?korvel ([a-z-]+)([^`\n]*)/gm);
  return [...calls].map(([call, name = "", rest = ""]) => ({ call, name, args: wordsOf(rest) }));
}

/** How each command that Korvel carries out is called, as it tells whoever calls it wrongly. */
const forms = new Map(
  [...product.matchAll(/["'`]korvel ([a-z-]+)(.*?) — /g)].map(([, name = "", form = ""]) => {
    // A usage text such as "korvel eval <code> — …" becomes eval with the form ["<code>"].
    return [name, wordsOf(form)];
  }),
);

test("the skills teach every command, in the form that Korvel takes", () => {
  const calls = skills.flatMap(([, text]) => callsIn(text));
  const taught = new Set(calls.map(({ name }) => name));
  // Equal in both directions: a command that no skill teaches fails here, and so does one that
  // doesn't exist.
  expect([...taught].sort()).toEqual([...assistantCommandSchema.options].sort());

  // Makes sure that the forms were found at all, since a command without a form is passed over
  // below.
  expect([...forms.keys()]).toEqual(expect.arrayContaining(browserCommandSchema.options));
  const wrong = calls.filter(({ name, args }) => {
    const form = forms.get(name);
    // Only flags and placeholders, such as --all or "<words>", must stand in the form. Other words
    // are taken for example values and pass, so a call is wrong by an unknown placeholder or by
    // too many words, but not by too few.
    const isOfTheForm = (word: string) => !/^(?:--|"?[<[])/.test(word) || form?.includes(word);
    return form && (args.length > form.length || !args.every(isOfTheForm));
  });
  expect(wrong).toEqual([]);
});

/** Whether Korvel carries out all the commands that a text is about. */
const isBuilt = (text: string) => callsIn(text).every(({ name }) => forms.has(name));

test.each(skills)("%s quotes Korvel's own words", (_, text) => {
  // A section with calls is judged by its own commands, one without any by those of the whole
  // text. Sections about a command that has no form yet aren't checked.
  const sections = text.split(/^## /m).filter((section) => {
    return isBuilt(callsIn(section).length > 0 ? section : text);
  });
  const quotes = sections.flatMap((section) => {
    // Quotes in code are not Korvel's words, so code goes out first; blocks marked as text stay,
    // as they show what is said. Line breaks within a quote become single spaces.
    const prose = section.replace(/^ *```(?!text).*?^ *```/gms, "").replace(/`[^`]*`/g, "");
    return [...prose.matchAll(/"([^"]+)"/g)].map(([, quote = ""]) => quote.replace(/\s+/g, " "));
  });
  // Placeholders and the ends of sentences split a quote, and each piece is sought alone. "Sent to
  // <place>. Have a look" is sought as "Sent to", "." and "Have a look".
  const isKorvels = (quote: string) =>
    quote.split(/<[^>]+>|(?<=[.:]) /).every((piece) => product.includes(piece.trim()));
  expect(quotes.filter((quote) => !isKorvels(quote))).toEqual([]);
});

test("whatever text names a file of the kit names one that is there", () => {
  const texts = [...Object.values(KIT.templates), ...Object.values(KIT.pointers), KIT.command];
  const named = [...texts, product].flatMap(
    (text) => text.match(/(?:skills|adr|directives)\/[\w-]+\.md/g) ?? [],
  );
  expect(Object.keys(KIT.templates)).toEqual(expect.arrayContaining([...new Set(named)]));
});

test("what the skills show as an example is what Korvel reads", () => {
  const [, notes = ""] = /```json\n(.*?)```/s.exec(skill("tell-korvel-what-changed")) ?? [];
  // strict refuses fields that the schema doesn't know, so the example can't teach one that Korvel
  // has no use for.
  expect(appNotesDataSchema.strict().parse(JSON.parse(notes))).toMatchObject({ version: 1 });

  const rows = skill("link-to-a-note").match(/^\|.*korvel-note:.*$/gm) ?? [];
  const linksIn = (cell = "") => cell.match(/korvel-note:[^`]+/gi) ?? [];
  // A row begins with "|", so splitting it leaves nothing at 0, the good links at 1 and the bad
  // ones at 2.
  const [good, bad] = [1, 2].map((cell) => rows.flatMap((row) => linksIn(row.split("|")[cell])));
  expect(good?.map(noteNameFromLink)).not.toContain(null);
  expect(bad?.filter((link) => noteNameFromLink(link) !== null)).toEqual([]);

  const parts = skill("follow-the-korvel-pattern").matchAll(/^\| `([a-z-]+)` \|/gm);
  expect([...parts].map(([, id]) => id).sort()).toEqual([...patternPartIdSchema.options].sort());
});

test("a part that fails is mended with the files and drivers of the recipe", () => {
  const python = pythonSentences({ revisions: false, releaseCommand: false });
  const fixes = [NODE_SENTENCES, python].flatMap((parts) =>
    Object.values(parts).map(({ fix }) => fix),
  );
  // Picks out names of files, such as scripts/migrate.mjs, and of drivers, such as better-sqlite3.
  const named = fixes
    .join("\n")
    .match(/[\w./-]*\w\.(?:m?[jt]s|py|ini|db|json|toml|txt)\b|(?:psycopg|better-)[\w[\]-]+/g);
  // Shows that the pattern still finds names, brackets included. With none found, the check below
  // would pass without having compared anything.
  expect(named).toContain("psycopg[binary]");
  const recipe = skill("follow-the-korvel-pattern");
  expect(named?.filter((name) => !recipe.includes(name))).toEqual([]);
});

test("an app by the recipe has Alembic tell which revisions it runs", () => {
  const folder = temporaryFolder();
  const recipe = skill("follow-the-korvel-pattern").matchAll(/^```python\n(.*?)^```/gms);
  // The environment is the second Python block of the recipe; the first is skipped.
  const [, environment = ""] = [...recipe].map(([, code = ""]) => code);
  // Python looks for modules beside the script first, so these small files are imported as
  // alembic, db and models, and neither Alembic nor a database is needed.
  write(folder, {
    "env.py": environment,
    "models.py": "",
    "db.py": "from unittest.mock import MagicMock\nBase = engine = MagicMock()\n",
    // Alembic leaves it to the app whether anybody hears of this.
    "alembic.py": `import logging
from unittest.mock import MagicMock
log = logging.getLogger("alembic.runtime.migration")
context = MagicMock(run_migrations=lambda: log.info("Running upgrade  -> fa41, Add visits"))
`,
  });
  // Python's logging writes to stderr unless told otherwise. The line comes out only if the
  // recipe's environment lets messages of level info through.
  const { stderr } = spawnSync("python3", ["env.py"], { cwd: folder, encoding: "utf8" });
  expect(parseMigratorOutput(stderr, { stack: "python", migrations: [] })).toEqual([
    { name: "fa41", status: "Success" },
  ]);
});

test("an app by the recipe goes on to change its tables after it went back to an earlier version", () => {
  const folder = temporaryFolder();
  const recipe = skill("follow-the-korvel-pattern").matchAll(/^```js\n(.*?)^```/gms);
  // The first three blocks in their order: the database, the script that migrates, the first
  // table. claude.mjs takes them in the same way.
  const [database = "", migrate = "", first = ""] = [...recipe].map(([, code = ""]) => code);
  const next = "export async function up() {}\n";
  write(folder, {
    "db.mjs": database,
    "scripts/migrate.mjs": migrate,
    "migrations/001-initial.mjs": first,
    "migrations/002-visits.mjs": next,
  });
  mkdirSync(join(folder, "node_modules"));
  for (const [name, shelf] of [
    ["kysely", "node_modules"],
    ["pg", "node_modules"],
    ["better-sqlite3", "test/journey/packages"],
  ] as const) {
    // Node resolves a link to its real place, so what these packages need themselves is found in
    // the project's node_modules.
    symlinkSync(join(root, shelf, name), join(folder, "node_modules", name));
  }
  const env = { ...process.env, DATABASE_URL: "file:./data/app.db" };
  /** The migrations that Korvel would name after a send. */
  const run = () => {
    const printed = execFileSync(process.execPath, ["scripts/migrate.mjs"], { cwd: folder, env });
    const files = readdirSync(join(folder, "migrations")).map((name) => `migrations/${name}`);
    const sent = { stack: "node", migrations: declaredMigrations(files) } as const;
    return parseMigratorOutput(String(printed), sent).map(
      ({ name, status }) => `${name} ${status}`,
    );
  };

  expect(run()).toEqual(["001-initial Success", "002-visits Success"]);
  // The database still remembers 002-visits while its file is gone, as after going back to an
  // earlier version. Kysely by default refuses to go on then, so the recipe has to allow for it.
  renameSync(join(folder, "migrations/002-visits.mjs"), join(folder, "visits.mjs"));
  write(folder, { "migrations/002-bills.mjs": next });
  // Only the new one is named: 001-initial ran before and isn't run again.
  expect(run()).toEqual(["002-bills Success"]);
});

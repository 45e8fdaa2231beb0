// An assistant that understands two wishes. It works as the real ones do: by the recipes that Korvel
// keeps in the project, with the programs of its terminal, and with the korvel command.
import { execFileSync } from "node:child_process";
import { appendFileSync, cpSync, mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { createInterface } from "node:readline";

const run = (program, ...args) => execFileSync(program, args, { stdio: "inherit" });
const korvel = (...args) => run(".korvel/bin/korvel", ...args);

function write(files) {
  for (const [name, text] of Object.entries(files)) {
    mkdirSync(dirname(name), { recursive: true });
    writeFileSync(name, text);
  }
}

function keepCustomers() {
  const recipe = readFileSync(".korvel/skills/follow-the-korvel-pattern.md", "utf8");
  const [manifest] = recipe.match(/(?<=^```json\n).*?(?=^```)/ms);
  const [database, migrate, firstTable] = recipe.match(/(?<=^```js\n).*?(?=^```)/gms);
  appendFileSync(".gitignore", "node_modules/\n.env\n*.db\n");
  cpSync(join(import.meta.dirname, "app"), ".", { recursive: true });
  write({
    "package.json": manifest,
    "db.mjs": database,
    "scripts/migrate.mjs": migrate,
    "migrations/001-initial.mjs": firstTable,
    ".env": "DATABASE_URL=file:./data/app.db\n",
    "docs/customers.md": "# How customers are kept\n\nEach has a name, and nobody is deleted.\n",
    ".korvel/app-notes.json": JSON.stringify({ version: 1, purpose: "Ana's list of customers" }),
  });
  run("npm", "install");
  run("npm", "run", "db:migrate");
  korvel("save", "Keep a list of customers");
}

/** And forgets the rest of the page. */
function paintItPink() {
  write({ "page.html": '<body style="background: pink">Pink!</body>\n' });
  korvel("save", "Paint the page pink");
  korvel("reload");
}

console.log("Welcome to Claude Code!");
for await (const wish of createInterface({ input: process.stdin })) {
  // It looks around before it begins, and so do the real ones.
  korvel("changed");
  if (wish.includes("customers")) keepCustomers();
  if (wish.includes("pink")) paintItPink();
  console.log("That is done.");
}

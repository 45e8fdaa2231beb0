import { Script } from "node:vm";
import { expect, test } from "vitest";
import { findNoteLinks } from "../renderer/screens/assistant/terminal/note-links";
import { partsOf } from "../renderer/screens/docs/markdown/note-parts";
import { parseMarkdown } from "../renderer/screens/docs/markdown/parse-markdown";
import { lastLines, lastThing } from "../renderer/screens/preview/last-lines";
import { scrubText } from "../shared/crash-reports/scrub-text";
import { losesNumbers } from "../shared/json-numbers";
import { cleanSendDetail } from "../shared/redaction";
import { summariseConnectionString } from "../src/main/db/connection-string";
import { readEnvValue } from "../src/main/db/env-file";
import { neutralise, neutraliseSqlite } from "../src/main/db/neutral-sql";
import { sqlitePathsFrom } from "../src/main/db/sqlite-paths";
import { readChanges } from "../src/main/history/read-changes";
import { satisfiesRange } from "../src/main/node/node-range";
import { resolveTargetVersion } from "../src/main/node/node-target";
import { hasRevisionFile } from "../src/main/pattern/alembic";
import { readManifests } from "../src/main/pattern/manifests";
import { usesGivenPort } from "../src/main/pattern/port-in-command";
import { portInScript } from "../src/main/ports/port-in-script";
import { alembicHead } from "../src/main/promote/alembic-head";
import { declaresDatabase } from "../src/main/promote/declares-database";
import { parseMigratorOutput } from "../src/main/promote/parse-migrator-output";
import { EMPTY_SCAN_STATE, scanChunk } from "../src/main/pty/output-signals";
import { pythonRunCommand } from "../src/main/python/powershell-lines";
import { isKorvelsOwn } from "../src/main/railway/declaration";
import { isKeptBack } from "../src/main/share/kept-back";
import { readShareAddress } from "../src/main/share/read-share-address";

const LENGTH = 400_000;
/** Reading takes milliseconds, and minutes where the time grows with the square of the length. */
const LIMIT_MS = 15_000;

/** What each begins with, and what follows again and again. */
const TEXTS = [
  ["", " "],
  ["", "\n"],
  ["", "0"],
  ["", "a."],
  ["", "a,"],
  ["", "[]("],
  ["", "("],
  ["", "'"],
  ["", '\\"'],
  ["", "\t#"],
  ["", "/*"],
  ["", "> "],
  ["", "**a"],
  ["", "\x1b]"],
  ["", "${PORT-"],
  ["", "revision:\r"],
  ["", "Running upgrade"],
  ["[", " "],
  ["web: a", " "],
  ['"', '" #'],
] as const;

const folderWith = (text: string) => {
  const named = ["package.json", "requirements.txt", "pyproject.toml", "Procfile", "alembic.ini"];
  const tracked = [...named, ".env", "migrations/versions/first.py"];
  return { tracked, present: [], complete: true, read: () => text };
};

/** Everything that reads texts of a project's folder, or what its programs print. */
const READERS: Record<string, (text: string) => unknown> = {
  "files that tell what an app is": (text) => readManifests(folderWith(text)),
  "Alembic's revisions": (text) => [hasRevisionFile(folderWith(text)), alembicHead([text])],
  "settings of an app": (text) => readEnvValue(`A=${text}`, "A"),
  "a database's address": (text) => [
    sqlitePathsFrom(text),
    summariseConnectionString(text, ".env", []),
  ],
  "the Node.js that is asked for": (text) => [
    resolveTargetVersion({ nvmrc: text, packageJson: JSON.stringify({ engines: { node: text } }) }),
    satisfiesRange("24.1.0", text),
  ],
  "start commands": (text) => [usesGivenPort(text), portInScript(text), pythonRunCommand("", text)],
  "Railway's declaration": (text) => [declaresDatabase(text), isKorvelsOwn(text)],
  "visitors' addresses": (text) => isKeptBack(text, "/shop"),
  "logs of migrations": (text) =>
    (["node", "python"] as const).map((stack) =>
      parseMigratorOutput(text, { stack, migrations: [text] }),
    ),
  "git's patches": (text) => readChanges(text),
  notes: (text) => partsOf(parseMarkdown(text)),
  "JSON in a cell": losesNumbers,
  statements: (text) => [neutralise(text), neutraliseSqlite(text)],
  "a terminal's output": (text) => scanChunk(EMPTY_SCAN_STATE, text),
  "an app's last lines": (text) => lastThing(lastLines(text)),
  "links to notes": findNoteLinks,
  "the link to an app": readShareAddress,
  "a send's failure": cleanSendDetail,
  "crash reports": (text) =>
    scrubText(text, { home: "/home/ana", userData: "/home/ana/.config", hostname: "box" }),
};

test.each(Object.entries(READERS))("no text keeps Korvel from going on: %s", (_, read) => {
  const slow = TEXTS.filter(([beginning, more]) => {
    const text = `${beginning}${more.repeat(LENGTH / more.length)}\rx`;
    return !endsInTime(() => read(text));
  });
  expect(slow).toEqual([]);
});

function endsInTime(run: () => unknown): boolean {
  const place = "runOfHostileText";
  Object.assign(globalThis, { [place]: run });
  try {
    // Only from outside can a pattern at work be stopped.
    new Script(`${place}()`).runInThisContext({ timeout: LIMIT_MS });
    return true;
  } catch (cause) {
    if (
      cause instanceof Error &&
      "code" in cause &&
      cause.code === "ERR_SCRIPT_EXECUTION_TIMEOUT"
    ) {
      return false;
    }
    throw cause;
  }
}

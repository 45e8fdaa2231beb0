import type { DiffLine, FileChange } from "../../../shared/contract/changes";
import { t } from "../../../shared/texts/lookup";

const MOST_LINES_IN_ONE_FILE = 400;
const PLACE = /^@@ -(\d+)(?:,\d+)? \+(\d+)(?:,\d+)? @@(.*)$/s;
const ESCAPED: Record<string, string> = {
  a: "\x07",
  b: "\b",
  t: "\t",
  n: "\n",
  v: "\v",
  f: "\f",
  r: "\r",
};

/** Reads git's patch text: the first lines of each file, and how many there are. */
export function readChanges(patch: string, mostLines = MOST_LINES_IN_ONE_FILE): FileChange[] {
  // Every line of a file's own has a sign in front.
  const files = `\n${patch}`.split("\ndiff --git ").slice(1);
  return files.map((file) => readFile(file.split("\n"), mostLines));
}

function readFile(all: string[], mostLines: number): FileChange {
  const start = all.findIndex((line) => line.startsWith("@@"));
  const [names = "", ...head] = start < 0 ? all : all.slice(0, start);
  const tell = (what: string) => head.find((line) => line.startsWith(what))?.slice(what.length);

  const was = tell("rename from ");
  const file = {
    name: unquote(tell("rename to ") ?? nameIn(names)),
    wasCalled: was === undefined ? null : unquote(was),
    kind: kindOf(tell),
  };
  if (tell("Binary files ") ?? tell("GIT binary patch")) {
    const lines = [note(t("main.diff.notMadeOfWords"))];
    return { ...file, lines, shortened: false, plus: 0, minus: 0 };
  }

  const lines = start < 0 ? [] : readLines(all.slice(start));
  const shortened = lines.length > mostLines;
  return {
    ...file,
    lines: shortened ? [...lines.slice(0, mostLines), note(t("main.diff.thereWasMore"))] : lines,
    shortened,
    plus: lines.filter(({ kind }) => kind === "added").length,
    minus: lines.filter(({ kind }) => kind === "removed").length,
  };
}

function kindOf(tell: (what: string) => string | undefined): FileChange["kind"] {
  if (tell("new file mode") !== undefined) return "added";
  if (tell("deleted file mode") !== undefined) return "removed";
  return tell("rename from ") === undefined ? "changed" : "renamed";
}

/** In "a/name b/name" both are the same, unless the file was renamed. */
function nameIn(names: string): string {
  return names.slice(0, Math.floor(names.length / 2)).replace("a/", "");
}

/** Git puts names with a tab, a line break or a quote into quotes. */
function unquote(name: string): string {
  if (!name.startsWith('"')) return name;
  return name
    .slice(1, -1)
    .replace(/\\(\d{3}|.)/g, (_, code) =>
      code.length === 3 ? String.fromCharCode(Number.parseInt(code, 8)) : (ESCAPED[code] ?? code),
    );
}

function readLines(all: readonly string[]): DiffLine[] {
  let [oldNo, newNo] = [0, 0];
  return all.flatMap((line): DiffLine | [] => {
    const text = line.slice(1);
    switch (line[0]) {
      case "@": {
        const [, oldStart, newStart, place = ""] = PLACE.exec(line) ?? [];
        [oldNo, newNo] = [Number(oldStart ?? 0), Number(newStart ?? 0)];
        return { kind: "place", text: place.trim(), oldNo, newNo };
      }
      case "+":
        return { kind: "added", text, oldNo: null, newNo: newNo++ };
      case "-":
        return { kind: "removed", text, oldNo: oldNo++, newNo: null };
      case " ":
        return { kind: "kept", text, oldNo: oldNo++, newNo: newNo++ };
      default:
        // Git's remark that a file has no line break at its end.
        return [];
    }
  });
}

function note(text: string): DiffLine {
  return { kind: "note", text, oldNo: null, newNo: null };
}

import { linesOf } from "./lines-of";
import { normalise, requirementName } from "./requirements";

const KEY = /^\s*["']?([a-z\d][\w.-]*)["']?\s*=\s*(.*)/is;
const TEXT = /"([^"]*)"|'([^']*)'/g;
const POETRY_TABLE = /^tool\.poetry\.(?:dependencies|dev-dependencies|group\.[^.]+\.dependencies)$/;

/** Whether the text declares an app: without that, the file only holds the settings of tools. */
export function declaresProject(text: string | null): boolean {
  return linesWithoutComments(text).some((line) =>
    ["project", "tool.poetry"].includes(tableIn(line) ?? ""),
  );
}

/** The names of the Python packages that a pyproject.toml asks for. */
export function pyprojectNames(text: string | null): Set<string> {
  const names = new Set<string>();
  let table = "";
  let isInList = false;

  for (const line of linesWithoutComments(text)) {
    if (!isInList) {
      table = tableIn(line) ?? table;
      const [, key, value = ""] = KEY.exec(line) ?? [];
      if (key === undefined) continue;
      if (POETRY_TABLE.test(table) && key.toLowerCase() !== "python") names.add(normalise(key));
      if (!holdsRequirements(table, key) || !value.startsWith("[")) continue;
    }
    // The key of a list is no text, be it written in quotation marks.
    const list: string = isInList ? line : line.slice(line.indexOf("["));
    for (const [, double, single] of list.matchAll(TEXT)) {
      const name = requirementName(double ?? single ?? "");
      if (name !== null) names.add(name);
    }
    isInList = !list.replace(TEXT, "").trimEnd().endsWith("]");
  }
  return names;
}

function holdsRequirements(table: string, key: string): boolean {
  if (table === "project") return key === "dependencies";
  return table === "project.optional-dependencies" || table === "dependency-groups";
}

/** The name in a line such as "[project]". */
function tableIn(line: string): string | undefined {
  const text = line.trim();
  const name = text.slice(1, -1).trim();
  const isTable = text.startsWith("[") && text.endsWith("]") && !/[[\]]/.test(name);
  return isTable && name !== "" ? name.replace(/["']/g, "") : undefined;
}

/** In a comment an apostrophe would begin a text. */
function linesWithoutComments(text: string | null): string[] {
  return linesOf(text).map((line) => {
    return line.replace(/("[^"]*"|'[^']*')|#.*/g, (_, quoted = "") => quoted);
  });
}

import type { DataCommand } from "../../../shared/contract/assistant";
import { MAX_SQL } from "../../../shared/data-limits";

/** What the assistant reads when it gives a command the wrong arguments. */
export const DATA_USAGE: Record<DataCommand, string> = {
  tables: "korvel tables — the tables Korvel can see in this project",
  table: "korvel table <name> — opens that table in Your data",
  filter:
    "korvel filter <column> <condition> [value] — filters the table on screen in Your data, the way " +
    "the owner does it. Conditions: is, is-not, contains, starts-with, more-than, less-than, after, " +
    "before, empty, not-empty (the last two take no value). Filters stack; korvel filter clear takes " +
    "them all off",
  sql:
    "korvel sql <text> — puts a statement in the box in Your data, on screen, WITHOUT running it " +
    `(at most ${MAX_SQL} characters)`,
  run: "korvel run — runs what is in the box. It can change or destroy data, and nothing asks first",
};

export const ANOTHER_PROJECT =
  "Korvel did not do that: Your data is showing another project. Open this project in Korvel first.";
export const NOWHERE_KEPT =
  "Korvel did not do that: this project has nowhere it keeps information yet.";
export const NO_TABLES = "This project keeps nothing yet: its store has no tables in it.";
export const NO_SUCH_TABLE = "Korvel did not do that: this project has no table of that name.";
export const WHICH_TABLE =
  "Korvel did not do that: more than one table is called that. Ask for it as schema.name.";
export const NO_TABLE_OPEN =
  "No table is open in Your data. Open one first with korvel table <name>.";
export const TOO_MANY_FILTERS = "That is more filters than Korvel puts on one table (20).";
export const NO_FILTERS = "Your data shows the table with no filters";
export const IN_THE_BOX =
  "that is in the box in Your data. Nothing has run. Use korvel run to run it";
export const NOTHING_TO_RUN = "Korvel did not run anything: there is no statement in the box.";

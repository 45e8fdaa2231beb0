import type { PatternPartId } from "../../../shared/contract/pattern";

/** Decided for every kind of app in the same way. */
type SharedPart = "reads-database-url" | "no-database-file-saved";

/** What was found of an app by the rules for its kind. */
export type Findings = {
  holds: Record<Exclude<PatternPartId, SharedPart>, boolean>;
  canRunLocally: boolean;
  startCommand: string | null;
  migrateCommand: string | null;
  /** What keeps the start command from running on Windows. */
  windowsProblem?: "and" | "host" | null;
};

import type { PatternPartId } from "../../../shared/contract/pattern";
import type { Sentences } from "./sentences";

/** Decided for every kind of app in the same way. */
type SharedPart = "reads-database-url" | "no-database-file-saved";

/** What was found of an app by the rules for its kind. */
export type Findings = {
  holds: Record<Exclude<PatternPartId, SharedPart>, boolean>;
  /** The names of what the app asks for. */
  packages: ReadonlySet<string>;
  /** What there is to say of each part. */
  sentences: Record<PatternPartId, Sentences>;
  canRunLocally: boolean;
  startCommand: string | null;
  migrateCommand: string | null;
};

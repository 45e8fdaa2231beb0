import type { LocalDatabaseTarget } from "../../../shared/contract/local-db";
import type { PatternReport } from "../../../shared/contract/pattern";
import type { Known } from "../../known-fact";

type Access =
  { state: "loading" | "no-data" | "open" } | { state: "not-following"; report: PatternReport };

/** Whether the app's data may be opened. A check that fails keeps nobody away from it. */
export function yourDataAccess(
  pattern: Known<PatternReport>,
  detected: Known<LocalDatabaseTarget>,
): Access {
  if (pattern === undefined) return { state: "loading" };
  if (pattern !== "unknown") {
    if (pattern.data === "no-data") return { state: "no-data" };
    if (!pattern.follows) return { state: "not-following", report: pattern };
  }
  return { state: detected === undefined ? "loading" : "open" };
}

import { readPlan } from "../../../shared/read-plan";
import { detailOf, type RailwayCli } from "./railway-cli";

export type Applied =
  | { state: "applied" | "unchanged" }
  /** `said` is the plan. */
  | { state: "refused"; said: string }
  | { state: "failed"; step: "plan" | "apply"; detail: string };

/**
 * Makes the place that the folder is linked to match its declaration, unless something would go there.
 * To be called in the turn of the project in which the folder was linked.
 */
export async function applyDeclaredShape(tool: RailwayCli, folder: string): Promise<Applied> {
  const plan = await tool.configPlan(folder);
  if (plan.state !== "ok") return { state: "failed", step: "plan", detail: detailOf(plan) };

  const reading = readPlan(plan.stdout);
  if (reading === "nothing") return { state: "unchanged" };
  if (reading !== "adds") return { state: "refused", said: plan.stdout.trim() };

  const apply = await tool.configApply(folder);
  if (apply.state !== "ok") return { state: "failed", step: "apply", detail: detailOf(apply) };
  return { state: "applied" };
}

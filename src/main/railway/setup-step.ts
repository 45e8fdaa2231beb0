import type { RailwaySetupStep } from "../../../shared/contract/railway-setup";
import type { StepStatus } from "../../../shared/contract/step-status";
import { hintOf } from "../hint-error";
import { messageOf } from "../message-of";

/** The end of a setup at one of its steps. */
export class StepFailed extends Error {
  override name = "StepFailed";
  readonly outcome: { state: "failed"; step: RailwaySetupStep; detail: string };

  constructor(step: RailwaySetupStep, cause: unknown) {
    const detail = hintOf(cause) ?? messageOf(cause);
    super(detail, { cause });
    this.outcome = { state: "failed", step, detail };
  }
}

type Report = (step: RailwaySetupStep, status: StepStatus) => void;
export type RunStep = ReturnType<typeof createRunStep>;

/** Tells how each step goes. One that fails ends the setup with a `StepFailed`. */
export function createRunStep(report: Report) {
  return async function runStep<Result>(
    step: RailwaySetupStep,
    work: () => Promise<Result>,
  ): Promise<Result> {
    report(step, "started");
    try {
      const result = await work();
      report(step, "finished");
      return result;
    } catch (cause) {
      report(step, "failed");
      throw new StepFailed(step, cause);
    }
  };
}

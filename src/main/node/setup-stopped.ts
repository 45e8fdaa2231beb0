import type { NodeSetupState } from "../../../shared/contract/node-setup";

/** Ends a setup with what the owner is told of it. */
export class SetupStopped extends Error {
  override name = "SetupStopped";

  constructor(
    readonly outcome: NodeSetupState,
    cause?: unknown,
  ) {
    super(outcome.state, { cause });
  }
}

/*
 * Answers the channel that asks for a project's scaffold by passing its id to the given `equip`.
 */
import { type ScaffoldReport, scaffoldEnsureChannel } from "../../../shared/contract/kit";
import type { Registry } from "../ipc/registry";

export function registerScaffold(
  registry: Registry,
  equip: (projectId: string) => Promise<ScaffoldReport>,
): void {
  registry.register(scaffoldEnsureChannel, ({ projectId }) => equip(projectId));
}

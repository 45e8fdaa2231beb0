/*
 * Lets the channel for pattern checks answer with what the watch reports for the given project.
 */
import { patternCheckChannel } from "../../../shared/contract/pattern";
import type { Registry } from "../ipc/registry";
import type { PatternWatch } from "./pattern-watch";

export function registerPattern(registry: Registry, patternWatch: PatternWatch): void {
  registry.register(patternCheckChannel, ({ projectId }) => patternWatch.check(projectId));
}

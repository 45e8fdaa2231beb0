/*
 * Routes a command by asking families in turn: each gives null at once for a command it lacks, or
 * else the promise of its result.
 */
import type { AssistantCommand } from "../../../shared/contract/assistant";
import { type CommandResult, NOT_READY_YET, type RunCommand, refusal } from "./command-result";

/** Null for a command of another family. */
export type CommandFamily = (...request: Parameters<RunCommand>) => Promise<CommandResult> | null;

export function commandFamily<Command extends AssistantCommand>(
  commands: readonly Command[],
  run: RunCommand<Command>,
): CommandFamily {
  return (asked, ...rest) => {
    const command = commands.find((one) => one === asked);
    return command === undefined ? null : run(command, ...rest);
  };
}

/** Hands each command to its family. */
export function createCommandRouter(families: readonly CommandFamily[]): RunCommand {
  return async (...request) => {
    for (const family of families) {
      // Not awaited, since the promise itself means the family took the command. Even a refusal
      // inside it ends the search, and the first of two families with the same command wins.
      const result = family(...request);
      if (result) return result;
    }
    return refusal(NOT_READY_YET);
  };
}

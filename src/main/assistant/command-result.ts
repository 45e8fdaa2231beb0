import type { AssistantCommand } from "../../../shared/contract/assistant";

/** What a command tells the assistant, in English. `path` is a file that it made. */
export type CommandResult =
  { ok: true; output?: string; path?: string } | { ok: false; error: string };

/** Saves a picture for the assistant, under the request's id when it has no name; gives its path. */
export type KeepPicture = (name: string | null, png: Uint8Array) => Promise<string>;

export type RunCommand<Command = AssistantCommand> = (
  command: Command,
  args: string[],
  keep: KeepPicture,
  projectId: string,
) => Promise<CommandResult>;

export const NOT_READY_YET = "Korvel is not ready to do that.";

export function refusal(error: string): CommandResult {
  return { ok: false, error };
}

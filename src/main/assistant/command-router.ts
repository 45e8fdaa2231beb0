/*
 * Sends each assistant command to the handler of its family. Type guards built from the schemas'
 * options are tried one after the other, and what none of them claims goes to the browser handler.
 * A family without a handler falls back to a refusal, so the router can be made before every
 * family has one.
 */
import {
  type AssistantCommand,
  type BrowserCommand,
  type DataCommand,
  dataCommandSchema,
  type HistoryCommand,
  historyCommandSchema,
  type PatternCommand,
  type PromoteCommand,
  patternCommandSchema,
  promoteCommandSchema,
  type TeamCommand,
  teamCommandSchema,
} from "../../../shared/contract/assistant";
import {
  type CommandResult,
  type KeepPicture,
  NOT_READY_YET,
  type RunCommand,
  refusal,
} from "./command-result";

type Family<Command> = (
  command: Command,
  args: string[],
  projectId: string,
) => Promise<CommandResult>;

/** Each family's commands, together with the door through which they reach Korvel's services. */
type Families = {
  history?: Family<HistoryCommand>;
  data?: Family<DataCommand>;
  promote?: Family<PromoteCommand>;
  team?: Family<TeamCommand>;
  pattern?: Family<PatternCommand>;
  /**
   * Takes `keep` as well, because its commands may save pictures; the other families are called
   * without it.
   */
  browser?: (
    command: BrowserCommand,
    args: string[],
    keep: KeepPicture,
    projectId: string,
  ) => Promise<CommandResult>;
};

/**
 * These run while the module loads, which works because isOneOf is a hoisted function declaration;
 * as a const arrow further down it would throw here.
 */
const isHistoryCommand = isOneOf(historyCommandSchema.options);
const isDataCommand = isOneOf(dataCommandSchema.options);
const isPromoteCommand = isOneOf(promoteCommandSchema.options);
const isTeamCommand = isOneOf(teamCommandSchema.options);
const isPatternCommand = isOneOf(patternCommandSchema.options);

/** Hands each command to its family; one that is not given is not ready yet. */
export function createCommandRouter({
  history = notReady,
  data = notReady,
  promote = notReady,
  team = notReady,
  pattern = notReady,
  browser = notReady,
}: Families): RunCommand {
  return async (command, args, keep, projectId) => {
    if (isHistoryCommand(command)) return history(command, args, projectId);
    if (isDataCommand(command)) return data(command, args, projectId);
    if (isPromoteCommand(command)) return promote(command, args, projectId);
    if (isTeamCommand(command)) return team(command, args, projectId);
    if (isPatternCommand(command)) return pattern(command, args, projectId);
    // No guard is needed: the five above have narrowed `command` to BrowserCommand. A new family
    // in the schema needs its own guard before this line.
    return browser(command, args, keep, projectId);
  };
}

/**
 * Takes no parameters, so it fits both handler shapes as a default.
 */
async function notReady(): Promise<CommandResult> {
  return refusal(NOT_READY_YET);
}

function isOneOf<Command extends AssistantCommand>(commands: readonly Command[]) {
  return (command: AssistantCommand): command is Command => {
    return commands.some((one) => one === command);
  };
}

/*
 * Sorts the assistant's commands into groups by what they work on, and joins the groups into one
 * list. The event that announces a command takes its name from that joined list. A separate
 * channel asks for the command line that starts an agent.
 */
import { z } from "zod";
import { defineChannel, defineEvent } from "./define";
import { agentNameSchema } from "./terminals";
import { textUpTo } from "./text";

export const browserCommandSchema = z.enum([
  "screenshot",
  "read",
  "logs",
  "network",
  "go",
  "reload",
  "back",
  "forward",
  "size",
  "click",
  "type",
  "eval",
  "tabs",
  "tab-open",
  "tab",
  "tab-close",
]);
export type BrowserCommand = z.infer<typeof browserCommandSchema>;

export const dataCommandSchema = z.enum(["tables", "table", "sql", "run", "filter"]);
export type DataCommand = z.infer<typeof dataCommandSchema>;

export const historyCommandSchema = z.enum([
  "safecopy",
  "keep",
  "changed",
  "save",
  "versions",
  "go-back",
]);
export type HistoryCommand = z.infer<typeof historyCommandSchema>;

export const promoteCommandSchema = z.enum([
  "places",
  "promote-dev",
  "promote-live",
  "live-status",
  "live-open",
  "live-close",
  "deployments",
]);
export type PromoteCommand = z.infer<typeof promoteCommandSchema>;

export const teamCommandSchema = z.enum([
  "sync",
  "branch",
  "move-to-branch",
  "switch",
  "branches",
  "pr",
  "pr-status",
  "merge-pr",
  "merge-done",
  "merge-abort",
  "pr-draft",
  "put-on-github",
  "team-status",
]);
export type TeamCommand = z.infer<typeof teamCommandSchema>;

/**
 * An enum of one rather than a literal, so that its `options` can be spread below like those of
 * the other groups.
 */
export const patternCommandSchema = z.enum(["pattern"]);

/**
 * Built from the groups, so a command added to one of them is accepted here and in the event too.
 * A new group must be spread here by hand.
 */
export const assistantCommandSchema = z.enum([
  ...browserCommandSchema.options,
  ...dataCommandSchema.options,
  ...historyCommandSchema.options,
  ...promoteCommandSchema.options,
  ...teamCommandSchema.options,
  ...patternCommandSchema.options,
]);
export type AssistantCommand = z.infer<typeof assistantCommandSchema>;

/**
 * The default fills in a missing agent during parsing, so `{}` is read as `{ agent: "claude" }`
 * and the answering code finds an agent there.
 */
export const claudeStartCommandChannel = defineChannel(
  "assistant:claudeCommand",
  z.object({
    /** Claude, where none is named. It alone takes a request. */
    agent: agentNameSchema.default("claude"),
    request: textUpTo(20_000).optional(),
  }),
  z.object({ command: z.string() }),
);

/**
 * Carries the command's name alone, without its arguments or its result.
 */
export const assistantAskedEvent = defineEvent(
  "assistant:asked",
  z.object({ command: assistantCommandSchema }),
);

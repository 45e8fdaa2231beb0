import { z } from "zod";
import { doneSchema } from "./answers";
import { defineChannel, defineEvent } from "./define";

export const terminalSizeSchema = z.object({
  cols: z.int().positive(),
  rows: z.int().positive(),
});
export type TerminalSize = z.infer<typeof terminalSizeSchema>;

const sessionRefSchema = z.object({ sessionId: z.string() });

export const sessionMetaSchema = z.object({
  id: z.string(),
  projectId: z.string(),
  cwd: z.string(),
  pid: z.number(),
  status: z.enum(["running", "exited"]),
  createdAt: z.number(),
});
export type SessionMeta = z.infer<typeof sessionMetaSchema>;

const scrollbackSchema = z.object({
  text: z.string(),
  /** Earlier output is gone. */
  truncated: z.boolean(),
  /** The newest chunk in `text`, or 0: what a view that attaches still has to write comes after it. */
  seq: z.int().nonnegative(),
});
export type Scrollback = z.infer<typeof scrollbackSchema>;

/** The assistants whose start is recognised in a terminal's output. */
export const agentNameSchema = z.enum(["claude", "codex", "gemini"]);
export type AgentName = z.infer<typeof agentNameSchema>;
export const AGENT_LABELS: Record<AgentName, string> = {
  claude: "Claude",
  codex: "Codex",
  gemini: "Gemini",
};

export const sessionsCreateChannel = defineChannel(
  "sessions:create",
  terminalSizeSchema.extend({
    projectId: z.string(),
    cwd: z.string(),
    /** The assistant that the window is about to start in it. */
    agent: agentNameSchema.optional(),
  }),
  sessionMetaSchema,
);
export const sessionsWriteChannel = defineChannel(
  "sessions:write",
  sessionRefSchema.extend({
    data: z.string(),
    /**
     * For requests: the call fails when no assistant reads the keys at this moment, because the
     * shell would run the words as a command.
     */
    toAgent: z.boolean().optional(),
    /** It answers a question of the assistant, and asks for nothing new. */
    isAnswer: z.boolean().optional(),
  }),
  doneSchema,
);
export const sessionsResizeChannel = defineChannel(
  "sessions:resize",
  sessionRefSchema.extend(terminalSizeSchema.shape),
  doneSchema,
);
export const sessionsKillChannel = defineChannel("sessions:kill", sessionRefSchema, doneSchema);
export const sessionsAttachChannel = defineChannel(
  "sessions:attach",
  sessionRefSchema,
  scrollbackSchema,
);

export const ptyDataEvent = defineEvent(
  "pty:data",
  /** A session's first chunk is number 1. */
  sessionRefSchema.extend({ chunk: z.string(), seq: z.int().nonnegative() }),
);
export const ptyExitEvent = defineEvent(
  "pty:exit",
  sessionRefSchema.extend({ exitCode: z.number() }),
);
export const ptySignalsEvent = defineEvent(
  "pty:signals",
  sessionRefSchema.extend({ port: z.number().nullable(), agent: agentNameSchema.nullable() }),
);

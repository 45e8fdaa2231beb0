import { z } from "zod";
import { defineChannel, defineEvent } from "./define";
import { projectRefSchema } from "./projects";

/** "theirs" is the owner's own Node.js, "ours" the one that Korvel downloads. */
const nodeSetupStateSchema = z.discriminatedUnion("state", [
  z.object({ state: z.literal("checking") }),
  z.object({ state: z.literal("theirs-ready"), version: z.string() }),
  z.object({ state: z.literal("theirs-too-old"), version: z.string(), minimum: z.string() }),
  z.object({ state: z.literal("theirs-unreadable") }),
  z.object({ state: z.literal("ours-ready"), version: z.string() }),
  z.object({ state: z.literal("ours-unreadable") }),
  z.object({ state: z.literal("none") }),
  z.object({
    state: z.literal("downloading"),
    receivedBytes: z.int().nonnegative(),
    totalBytes: z.int().positive().nullable(),
  }),
  z.object({ state: z.literal("verifying") }),
  z.object({ state: z.literal("unpacking") }),
  z.object({ state: z.literal("already-running") }),
  z.object({ state: z.literal("checksum-failed") }),
  z.object({ state: z.literal("checksum-missing") }),
  z.object({ state: z.literal("not-an-archive") }),
  z.object({ state: z.literal("archive-unreadable") }),
  z.object({ state: z.literal("unsafe-archive") }),
  z.object({ state: z.literal("redirected-away") }),
  z.object({ state: z.literal("network-failed") }),
  z.object({ state: z.literal("version-unavailable") }),
  z.object({ state: z.literal("disk-full") }),
  z.object({ state: z.literal("disk-not-writable") }),
  z.object({ state: z.literal("unsupported-platform"), platform: z.string() }),
  z.object({ state: z.literal("unknown"), detail: z.string().optional() }),
]);
export type NodeSetupState = z.infer<typeof nodeSetupStateSchema>;

export const nodeSetupStatusChannel = defineChannel(
  "node:status",
  projectRefSchema,
  nodeSetupStateSchema,
);
export const nodeSetupInstallChannel = defineChannel(
  "node:install",
  projectRefSchema,
  nodeSetupStateSchema,
);

export const nodeSetupProgressEvent = defineEvent("node:progress", nodeSetupStateSchema);

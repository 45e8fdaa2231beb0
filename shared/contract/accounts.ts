import { z } from "zod";
import { doneSchema, emptySchema } from "./answers";
import { defineChannel } from "./define";

const providerIdSchema = z.enum(["github", "railway"]);
export type ProviderId = z.infer<typeof providerIdSchema>;

/** Their names are the same in every language. */
export const PROVIDER_LABEL: Record<ProviderId, string> = { github: "GitHub", railway: "Railway" };

/** A Railway key belongs to one project, so it is only found with that project's id. */
const savedKeySchema = z.object({ provider: providerIdSchema, projectId: z.string().nullable() });

const keyStatusSchema = z.object({
  provider: providerIdSchema,
  connected: z.boolean(),
  /** Nobody can tell, as the desktop's secret store did not open. */
  locked: z.boolean().optional(),
});
export type KeyStatus = z.infer<typeof keyStatusSchema>;

/** The name under which the provider knows the key, where it gives one. */
const connectedSchema = doneSchema.extend({ account: z.string().nullable() });
export type Connected = z.infer<typeof connectedSchema>;

const githubRepoEntrySchema = z.object({
  owner: z.string(),
  name: z.string(),
  fullName: z.string(),
  isPrivate: z.boolean(),
  defaultBranch: z.string(),
});
export type GithubRepoEntry = z.infer<typeof githubRepoEntrySchema>;

const deviceSignInSchema = z.object({
  /** Names the pending sign-in inside the running core, for one poll. */
  handle: z.string(),
  userCode: z.string(),
  verificationUri: z.string(),
});
export type DeviceSignIn = z.infer<typeof deviceSignInSchema>;

/** Answers an empty list when the connections cannot be read now. */
export const vaultStatusChannel = defineChannel(
  "vault:status",
  z.object({
    projectId: z.string().nullable(),
    /** Whether an owner who has refused to unlock the saved keys wants to be asked once more. */
    askAgain: z.boolean().optional(),
  }),
  keyStatusSchema.array(),
);
export const vaultDisconnectChannel = defineChannel("vault:disconnect", savedKeySchema, doneSchema);
export const vaultResetChannel = defineChannel("vault:reset", emptySchema, doneSchema);

export const providersConnectChannel = defineChannel(
  "providers:connect",
  savedKeySchema.extend({ token: z.string().min(1) }),
  connectedSchema,
);

export const githubDeviceStartChannel = defineChannel(
  "github:deviceStart",
  emptySchema,
  deviceSignInSchema,
);
export const githubDevicePollChannel = defineChannel(
  "github:devicePoll",
  z.object({ handle: z.string().min(1) }),
  connectedSchema,
);
export const githubReposChannel = defineChannel(
  "github:repos",
  emptySchema,
  githubRepoEntrySchema.array(),
);
export const githubAccountChannel = defineChannel(
  "github:account",
  emptySchema,
  z.object({ login: z.string() }),
);
export const githubSignInAvailableChannel = defineChannel(
  "github:signInAvailable",
  emptySchema,
  z.object({ available: z.boolean() }),
);

import { z } from "zod";
import { doneSchema, emptySchema } from "./answers";
import { defineChannel, defineEvent } from "./define";

const githubRepoSchema = z.object({ owner: z.string(), name: z.string() });

const railwayProjectSchema = z.object({ projectId: z.string(), workspaceId: z.string() });

/** Dev or Live: the environment at Railway that is this place. */
export const railwayPlaceSchema = z.object({
  environmentId: z.string(),
  serviceId: z.string().nullable(),
  address: z.string().nullable().optional(),
});
export type RailwayPlace = z.infer<typeof railwayPlaceSchema>;

const devSchema = railwayPlaceSchema.nullable().optional();

export const korvelProjectSchema = z.object({
  id: z.string(),
  name: z.string().min(1),
  localPath: z.string().min(1),
  githubRepo: githubRepoSchema.nullable().optional(),
  port: z.int().positive().nullable().optional(),
  /** Present only once the app is set up at Railway; written together with `dev` and `live`. */
  railwayProject: railwayProjectSchema.nullable().optional(),
  /** Recorded as soon as it exists, so that a setup that failed goes on with the same one. */
  railwaySetupStarted: z.object({ projectId: z.string() }).nullable().optional(),
  /**
   * The projects that Railway had when Korvel asked it for this app's. It stays when nobody hears
   * the answer.
   */
  railwayProjectAsked: z.object({ others: z.string().array() }).nullable().optional(),
  /** Which `.railway/railway.ts` of somebody else's the owner has had set up; null for Korvel's own. */
  railwayFileTaken: z.string().nullable().optional(),
  /** An opening of Live's database that Korvel still has to close, also after a crash. */
  liveOpen: z
    .object({ openedAt: z.number(), lastUsedAt: z.number(), serviceId: z.string().optional() })
    .nullable()
    .optional(),
  // Older lists hold another shape here. One such record must not make the whole list unreadable.
  dev: devSchema.catch(null),
  live: railwayPlaceSchema.nullable().optional(),
});
export type KorvelProject = z.infer<typeof korvelProjectSchema>;

/** Null clears a link and a field left out keeps it. A malformed `dev` is refused, or it would clear Dev. */
export const projectPatchSchema = korvelProjectSchema
  .omit({ id: true })
  .extend({ dev: devSchema })
  .partial();
export type ProjectPatch = z.infer<typeof projectPatchSchema>;

/** What names the project that a call or an event is about. */
export const projectRefSchema = z.object({ projectId: z.string() });

export const projectsListChannel = defineChannel(
  "projects:list",
  emptySchema,
  korvelProjectSchema.array(),
);
/** The ids of those that Korvel was opening when it ended. */
export const projectsLeftClosedChannel = defineChannel(
  "projects:left-closed",
  emptySchema,
  z.string().array(),
);
export const projectsCreateChannel = defineChannel(
  "projects:create",
  korvelProjectSchema.pick({ name: true, localPath: true }),
  korvelProjectSchema,
);
export const projectsUpdateChannel = defineChannel(
  "projects:update",
  z.object({ id: z.string(), patch: projectPatchSchema }),
  korvelProjectSchema,
);
export const projectsRemoveChannel = defineChannel(
  "projects:remove",
  z.object({ id: z.string() }),
  doneSchema,
);
export const projectsResetChannel = defineChannel("projects:reset", emptySchema, doneSchema);

export const dialogChooseFolderChannel = defineChannel(
  "dialog:choose-folder",
  emptySchema,
  z.object({ path: z.string().nullable() }),
);

export const projectWatchChannel = defineChannel(
  "project:watch",
  z.object({ projectId: z.string().nullable() }),
  doneSchema,
);
export const projectChangedEvent = defineEvent("project:changed", projectRefSchema);

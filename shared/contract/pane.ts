import { z } from "zod";
import { appearanceSchema } from "../window-chrome";
import { doneSchema, emptySchema } from "./answers";
import { defineChannel, defineEvent } from "./define";

const paneBoundsSchema = z.object({
  x: z.number(),
  y: z.number(),
  width: z.number(),
  height: z.number(),
});
export type PaneBounds = z.infer<typeof paneBoundsSchema>;

const paneTabSchema = z.object({
  id: z.string(),
  title: z.string(),
  address: z.string(),
  loading: z.boolean(),
  /** The first tab, which shows the owner's app and cannot be closed. */
  app: z.boolean(),
  hasPage: z.boolean(),
});
export type PaneTab = z.infer<typeof paneTabSchema>;

/** Up to `hasPage` about the tab on screen; from `forProject` to `answeringFor` always about the app's tab. */
const paneStateSchema = z.object({
  address: z.string(),
  canGoBack: z.boolean(),
  canGoForward: z.boolean(),
  loading: z.boolean(),
  /** A page really arrived. The address is no guide: a failed load leaves it over an empty page. */
  hasPage: z.boolean(),
  /** Whose page the pane holds. It outlives a change of project, so a screen shows only its own. */
  forProject: z.string().nullable(),
  stopped: z.boolean(),
  /** The address accepts connections and no page has come; stays set after the pane gave up asking. */
  waiting: z.boolean(),
  /** Korvel started what printed this address. That something answers proves nothing. */
  theirApp: z.boolean(),
  answeringFor: z.string().nullable(),
  /** Another program holds the port that Korvel keeps for this project's app. */
  takenPort: z.object({ projectId: z.string(), port: z.int().positive() }).nullable(),
  tabs: paneTabSchema.array().optional(),
  activeTab: z.string().nullable().optional(),
});
export type PaneState = z.infer<typeof paneStateSchema>;

/** What there is to tell before any page has opened. */
export const NOWHERE: PaneState = {
  address: "",
  canGoBack: false,
  canGoForward: false,
  loading: false,
  hasPage: false,
  forProject: null,
  stopped: false,
  waiting: false,
  theirApp: false,
  answeringFor: null,
  takenPort: null,
};

/** Whether the pane took the address, which says nothing about a page arriving. */
const takenSchema = z.object({ ok: z.boolean() });
const tabRefSchema = z.object({ id: z.string() });

export const paneShowChannel = defineChannel(
  "pane:show",
  z.object({ bounds: paneBoundsSchema }),
  doneSchema,
);
export const paneHideChannel = defineChannel("pane:hide", emptySchema, doneSchema);
export const paneGoChannel = defineChannel(
  "pane:go",
  z.object({ address: z.string() }),
  takenSchema,
);
export const paneBackChannel = defineChannel("pane:back", emptySchema, doneSchema);
export const paneForwardChannel = defineChannel("pane:forward", emptySchema, doneSchema);
export const paneReloadChannel = defineChannel("pane:reload", emptySchema, doneSchema);
export const paneNewTabChannel = defineChannel(
  "pane:new-tab",
  z.object({ address: z.string().nullable() }),
  takenSchema,
);
export const paneCloseTabChannel = defineChannel("pane:close-tab", tabRefSchema, doneSchema);
export const paneSelectTabChannel = defineChannel("pane:select-tab", tabRefSchema, doneSchema);
export const paneStateChannel = defineChannel("pane:state", emptySchema, paneStateSchema);
/** Whether others on the network reach what is at an address on this computer. */
export const paneOnNetworkChannel = defineChannel(
  "pane:on-network",
  z.object({ address: z.string() }),
  z.object({ onNetwork: z.boolean() }),
);
export const paneFollowChannel = defineChannel(
  "pane:follow",
  z.object({ projectId: z.string().nullable(), address: z.string().nullable() }),
  doneSchema,
);
export const paneTryAgainChannel = defineChannel("pane:try-again", emptySchema, doneSchema);
export const paneAppearanceChannel = defineChannel(
  "pane:appearance",
  z.object({ appearance: appearanceSchema }),
  doneSchema,
);

export const paneNavigatedEvent = defineEvent("pane:navigated", paneStateSchema);

const GIVE_UP_AFTER = 5;

export type FollowMemory = {
  /** Where Korvel last sent the pane for an app that still answers. */
  sentTo: string | null;
  lastApp: { address: string; projectId: string } | null;
  /** How often `sentTo` was loaded in a row without a page. */
  tries: number;
  /** The project for which the owner or the assistant last chose the page themselves. */
  drovenBy: string | null;
  /** The project whose page the pane holds. */
  forProject: string | null;
};

/** What one look at the app found, and whether the pane shows a page. */
export type Look = { projectId: string; expected: string; answering: boolean; hasPage: boolean };

export const NOT_FOLLOWING: FollowMemory = {
  sentTo: null,
  lastApp: null,
  tries: 0,
  drovenBy: null,
  forProject: null,
};

/** An app is loaded once when it begins to answer, and a few times more while no page comes. */
export function shouldLoad({ sentTo, tries, drovenBy }: FollowMemory, look: Look): boolean {
  if (!look.answering || drovenBy === look.projectId) return false;
  return sentTo !== look.expected || (!look.hasPage && tries < GIVE_UP_AFTER);
}

export function afterLook(memory: FollowMemory, look: Look): FollowMemory {
  const { projectId, expected, answering, hasPage } = look;
  if (!answering) return { ...memory, sentTo: null, tries: 0, drovenBy: null };
  if (!shouldLoad(memory, look)) return hasPage ? { ...memory, tries: 0 } : memory;
  return {
    sentTo: expected,
    lastApp: { address: expected, projectId },
    tries: memory.sentTo === expected ? memory.tries + 1 : 1,
    drovenBy: null,
    forProject: projectId,
  };
}

export function afterTheyDroveIt(memory: FollowMemory, projectId: string): FollowMemory {
  // The project that loses the pane has to get its own app back when it is opened again.
  const sentTo = memory.forProject === projectId ? memory.sentTo : null;
  return { ...memory, sentTo, drovenBy: projectId, forProject: projectId };
}

export function afterTryAgain({ forProject }: FollowMemory): FollowMemory {
  return { ...NOT_FOLLOWING, forProject };
}

const GIVE_UP_AFTER = 5;

export type FollowMemory = {
  /** The project whose page the tab holds. */
  forProject: string | null;
  /** Where Korvel last sent the tab for that project's app. */
  sentTo: string | null;
  /** The app has not answered since. */
  isSilent: boolean;
  /** How often it was loaded in a row without a page. */
  tries: number;
  /** The owner or the assistant has chosen the page themselves. */
  isDriven: boolean;
};

/** What there is to know at one moment of a project's app, and of the tab in which it is to appear. */
export type Look = {
  projectId: string;
  /** Null while it does not answer. */
  answersAt: string | null;
  hasPage: boolean;
  /** A moment ago, so that no page can have come. */
  hasJustLoaded: boolean;
};

export const NOT_FOLLOWING: FollowMemory = {
  forProject: null,
  sentTo: null,
  isSilent: false,
  tries: 0,
  isDriven: false,
};

/**
 * Null when there is nothing to load. An app is loaded once when it begins to answer, and a few times
 * more while no page comes.
 */
export function addressToLoad(memory: FollowMemory, look: Look): string | null {
  const { projectId, answersAt, hasPage, hasJustLoaded } = look;
  if (memory.forProject !== projectId) return answersAt;
  if (memory.isDriven) return null;
  if (memory.isSilent || memory.sentTo !== answersAt) return answersAt;
  return hasPage || hasJustLoaded || memory.tries === GIVE_UP_AFTER ? null : answersAt;
}

export function afterFollowing(memory: FollowMemory, look: Look): FollowMemory {
  const { projectId, answersAt, hasPage } = look;
  const isOwn = memory.forProject === projectId;
  if (answersAt === null) return isOwn ? afterTryAgain(memory) : memory;
  if (addressToLoad(memory, look) === null) return hasPage ? { ...memory, tries: 0 } : memory;

  const isAgain = isOwn && !memory.isSilent && memory.sentTo === answersAt;
  return {
    forProject: projectId,
    sentTo: answersAt,
    isSilent: false,
    tries: isAgain ? memory.tries + 1 : 1,
    isDriven: false,
  };
}

export function afterTheyDroveIt(memory: FollowMemory, projectId: string): FollowMemory {
  const own =
    memory.forProject === projectId ? memory : { ...NOT_FOLLOWING, forProject: projectId };
  return { ...own, isDriven: true };
}

export function afterTryAgain(memory: FollowMemory): FollowMemory {
  return { ...memory, isSilent: true, tries: 0, isDriven: false };
}

/** One project's tabs in the order of the strip. The first shows the owner's app and stays. */
export type TabList = { order: string[]; active: string };

const MAX_TABS = 10;

export function firstTabs(appId: string): TabList {
  return { order: [appId], active: appId };
}

export function hasRoom({ order }: TabList): boolean {
  return order.length < MAX_TABS;
}

/** The new tab goes behind the one that asked for it, or to the end. */
export function openTab(
  { order, active }: TabList,
  id: string,
  { from = "", activate }: { from?: string; activate: boolean },
): TabList {
  const place = order.indexOf(from) + 1 || order.length;
  return { order: order.toSpliced(place, 0, id), active: activate ? id : active };
}

/** Gives the same list when there is nothing to close. */
export function closeTab(tabs: TabList, id: string): TabList {
  const place = tabs.order.indexOf(id);
  if (place <= 0) return tabs;
  const order = tabs.order.toSpliced(place, 1);
  const neighbour = order[place] ?? order[place - 1] ?? "";
  return { order, active: tabs.active === id ? neighbour : tabs.active };
}

/** Gives the same list when there is no such tab. */
export function selectTab(tabs: TabList, id: string): TabList {
  return tabs.order.includes(id) ? { ...tabs, active: id } : tabs;
}

import type { ToPage } from "../../bridge/wire";
import type { MenuAction } from "../shell";
import type { ViewMessage } from "./view-messages";
import { createViewSurface, type ViewSurface } from "./view-surface";

type Needs = {
  tell: (message: ToPage) => void;
  tellAtOnce: (message: ToPage) => Promise<void>;
  /** Resolves when the window is ready for the next one. */
  showPicture: (view: number, picture: string) => Promise<void>;
};

/** All surfaces over the page of one window. */
export function createViewSurfaces({ tell, tellAtOnce, showPicture }: Needs) {
  const surfaces = new Map<number, ViewSurface>();
  let lastView = 0;

  function open(): ViewSurface {
    const view = ++lastView;
    const surface = createViewSurface({
      tell: (order) => tell({ kind: "web-view", view, order }),
      tellAtOnce: (order) => tellAtOnce({ kind: "web-view", view, order }),
      showPicture: (picture) => showPicture(view, picture),
      hasClosed: () => surfaces.delete(view),
    });
    surfaces.set(view, surface);
    return surface;
  }

  return {
    open,
    hear: (view: number, message: ViewMessage) => surfaces.get(view)?.hear(message),
    /** True when it is a text in one of the pages that the action is about. */
    edit: (action: MenuAction) => [...surfaces.values()].some((surface) => surface.edit(action)),
  };
}

import type { PageMessage } from "../shell/page-messages";
import type { ViewOrder } from "../shell/web-views/view-messages";
import { createWebView, type WebView } from "./web-view";
import type { BridgeSetup } from "./wire";

type Needs = {
  setup: BridgeSetup;
  addressesOf: (files: File[]) => Promise<string[]>;
  tell: (message: PageMessage) => void;
};

/** The web views of the window, each from the first time that it is to be seen. */
export function createWebViews({ setup, addressesOf, tell }: Needs) {
  const views = new Map<number, WebView>();
  /** The page with the focus was closed, and nothing has it yet. */
  let isFocusFree = false;

  function obey(id: number, order: ViewOrder): void {
    let view = views.get(id);
    if (!view) {
      if (order.kind !== "place" || !order.isVisible) return;
      view = createWebView({
        id,
        setup,
        addressesOf,
        tell: (message) => tell({ kind: "web-view", view: id, message }),
      });
      views.set(id, view);
    }
    if (order.kind === "closed") {
      isFocusFree = view.hasFocus();
      views.delete(id);
    }
    if (order.kind === "menu") tell({ kind: "menu-asked", isForText: true });
    else view.obey(order);
    if (order.kind === "place" && order.isVisible && isFocusFree) {
      isFocusFree = false;
      if (document.activeElement === document.body) view.focus();
    }
  }

  return { obey };
}

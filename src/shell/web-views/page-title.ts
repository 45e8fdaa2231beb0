import { createListeners } from "../../../shared/listeners";
import type { Session } from "../pipe-client";

/** The page's own scripts see neither this world nor the binding in it. */
const WORLD = "korvel-title";
const BINDING = "korvelTitle";

/** The browser tells a page's title only when it is asked. */
export function createPageTitle() {
  const changed = createListeners();
  let title = "";

  function follow(session: Session): void {
    session.on("Page.frameNavigated", ({ frame }) => {
      if (frame.parentId === undefined) title = "";
    });
    session.on("Runtime.bindingCalled", ({ name, payload }) => {
      if (name !== BINDING || payload === title) return;
      title = payload;
      changed.tell();
    });
    session.tell("Runtime.addBinding", { name: BINDING, executionContextName: WORLD });
    session.tell("Page.addScriptToEvaluateOnNewDocument", {
      source: `(${watchTitle})(globalThis.${BINDING})`,
      worldName: WORLD,
    });
  }

  return { follow, title: () => title, onChange: changed.add };
}

/** Runs in the page, where nothing of this module exists but the function's own text. */
function watchTitle(tell: (title: string) => void): void {
  if (window !== window.top || location.protocol === "chrome-error:") return;
  addEventListener("DOMContentLoaded", () => {
    const look = () => tell(document.title);
    new MutationObserver(look).observe(document.head, {
      childList: true,
      characterData: true,
      subtree: true,
    });
    look();
  });
}

import type { Session } from "../pipe-client";

/** The page's own scripts see neither this world nor the binding in it. */
const WORLD = "korvel-title";
const BINDING = "korvelTitle";

/** Hears each title that a page gives itself. The browser tells it only when it is asked. */
export function listenToTitle(session: Session, tell: (title: string) => void): void {
  session.on("Runtime.bindingCalled", ({ name, payload }) => {
    if (name === BINDING) tell(payload);
  });
  session.tell("Runtime.addBinding", { name: BINDING, executionContextName: WORLD });
  session.tell("Page.addScriptToEvaluateOnNewDocument", {
    source: `(${watchTitle})(globalThis.${BINDING})`,
    worldName: WORLD,
  });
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

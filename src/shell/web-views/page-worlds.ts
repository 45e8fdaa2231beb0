import type { Session } from "../pipe-client";
import type { PanePage } from "./pane-pages";

/** The page itself, or a frame of another site in it, which has a session of its own. */
export type PagePart = { session: Session; frame: { id: string; around: PagePart } | null };

type Needs = {
  page: Pick<PanePage, "session" | "sessionOf">;
  /** Of the worlds, and of the function with which the script in them tells something. */
  name: string;
  script: string;
  hear: (told: { text: string; context: number; part: PagePart }) => void;
  /** Each part is given before anything runs in it. */
  follow: (part: PagePart) => void;
};

/** Runs a script in every frame of a page, in a world that the page's own scripts do not see. */
export function openPageWorlds({ page, name, script, hear, follow }: Needs): void {
  function open(part: PagePart): void {
    const { session } = part;
    session.on("Runtime.bindingCalled", ({ name: called, payload, executionContextId }) => {
      if (called === name) hear({ text: payload, context: executionContextId, part });
    });
    session.on("Target.attachedToTarget", ({ sessionId, targetInfo: { type, targetId } }) => {
      if (type !== "iframe") return;
      open({ session: page.sessionOf(sessionId), frame: { id: targetId, around: part } });
    });
    follow(part);
    session.tell("Runtime.addBinding", { name, executionContextName: name });
    session.tell("Page.addScriptToEvaluateOnNewDocument", {
      source: script,
      worldName: name,
      // The document of a frame may be there already.
      runImmediately: true,
    });
  }
  open({ session: page.session, frame: null });
}

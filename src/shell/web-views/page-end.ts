import type { Session } from "../pipe-client";
import { openPageEnd, type PageEnd } from "./page-end-script";
import type { PanePage } from "./pane-pages";
import { type PageNews, pageNewsSchema } from "./view-messages";

const WORLD = "korvel-surface";
const BINDING = "korvelSurface";

type Needs = {
  page: Pick<PanePage, "session" | "sessionOf">;
  hear: (news: PageNews) => void;
};

/** Asks every frame of the page. Gives the answers of those that have one. */
export type AskPage = <Name extends keyof PageEnd>(
  name: Name,
  ...values: Parameters<PageEnd[Name]>
) => Promise<NonNullable<ReturnType<PageEnd[Name]>>[]>;

/** What the picture of a page does not show, and what no key or button does there. */
export function openPageEnds({ page: { session, sessionOf }, hear }: Needs): AskPage {
  const frames = new Map<string, (expression: string) => Promise<unknown>>();
  follow(session);

  /** The frames of other sites have sessions of their own. */
  function follow(part: Session): void {
    part.on("Runtime.executionContextCreated", ({ context: { name, id, uniqueId } }) => {
      if (name !== WORLD) return;
      frames.set(uniqueId, async (expression) => {
        const call = { contextId: id, expression, returnByValue: true, userGesture: true };
        return (await part.ask("Runtime.evaluate", call)).result.value;
      });
    });
    part.on("Runtime.executionContextDestroyed", ({ executionContextUniqueId }) => {
      frames.delete(executionContextUniqueId);
    });
    part.on("Runtime.bindingCalled", ({ name, payload }) => {
      if (name === BINDING) hear(pageNewsSchema.parse(JSON.parse(payload)));
    });
    part.on("Target.attachedToTarget", ({ sessionId, targetInfo: { type } }) => {
      if (type === "iframe") follow(sessionOf(sessionId));
    });
    part.tell("Runtime.addBinding", { name: BINDING, executionContextName: WORLD });
    part.tell("Page.addScriptToEvaluateOnNewDocument", {
      source: `globalThis.end = (${openPageEnd})(${BINDING})`,
      worldName: WORLD,
    });
  }

  return async (name, ...values) => {
    const expression = `end.${name}(${values.map((value) => JSON.stringify(value)).join()})`;
    const answers = [...frames].map(([id, evaluate]) =>
      evaluate(expression).catch(() => {
        // The frame has gone, or another document has come into it.
        frames.delete(id);
      }),
    );
    return (await Promise.all(answers)).filter((answer) => answer != null) as never;
  };
}

import type { Protocol } from "devtools-protocol";
import { openPageEnd, type PageEnd } from "./page-end-script";
import { openPageWorlds } from "./page-worlds";
import type { PanePage } from "./pane-pages";
import { type PageNews, pageNewsSchema } from "./view-messages";

const WORLD = "korvelSurface";

type Needs = {
  page: Pick<PanePage, "targetId" | "session" | "sessionOf">;
  hear: (news: PageNews) => void;
};

type Call = Omit<Protocol.Runtime.EvaluateRequest, "contextId">;
type Frame = { isTop: boolean; evaluate: (call: Call) => Promise<unknown> };

/** Asks every frame of the page. Gives the answers of those that have one. */
export type AskPage = <Name extends keyof PageEnd>(
  name: Name,
  ...values: Parameters<PageEnd[Name]>
) => Promise<NonNullable<ReturnType<PageEnd[Name]>>[]>;

/** What the picture of a page does not show, and what no key or button does there. */
export function openPageEnds({ page, hear }: Needs): AskPage {
  const frames = new Map<string, Frame>();

  openPageWorlds({
    page,
    name: WORLD,
    script: `globalThis.end = (${openPageEnd})(${WORLD})`,
    hear({ text }) {
      // A page may bend what is read in it, which must not end more than this.
      const { data: news } = pageNewsSchema.safeParse(JSON.parse(text));
      if (news) hear(news);
    },
    follow({ session }) {
      session.on("Runtime.executionContextCreated", ({ context }) => {
        const { name, id: contextId, uniqueId, auxData } = context;
        if (name !== WORLD) return;
        frames.set(uniqueId, {
          isTop: auxData?.frameId === page.targetId,
          async evaluate(call) {
            const { result } = await session.ask("Runtime.evaluate", { contextId, ...call });
            return result.value;
          },
        });
      });
      session.on("Runtime.executionContextDestroyed", ({ executionContextUniqueId }) => {
        frames.delete(executionContextUniqueId);
      });
    },
  });

  return async (name, ...values) => {
    // Only this has to be a press of the owner's, which no frame of another site may share in.
    const userGesture = name === "fillClipboard";
    const asked = [...frames].filter(([, { isTop }]) => isTop || !userGesture);
    const expression = `end.${name}(${values.map((value) => JSON.stringify(value)).join()})`;
    const answers = asked.map(([id, { evaluate }]) =>
      evaluate({ expression, userGesture, returnByValue: true }).catch(() => {
        // The frame has gone, or another document has come into it.
        frames.delete(id);
      }),
    );
    return (await Promise.all(answers)).filter((answer) => answer != null) as never;
  };
}

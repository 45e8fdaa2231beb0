import { fileURLToPath } from "node:url";
import type { Protocol } from "devtools-protocol";
import type { Session } from "../pipe-client";
import type { Bounds } from "../shell";
import { type FieldChange, type PageField, pageFieldSchema } from "./page-field";
import { CHANGE_FIELD, DESCRIBE_FIELD, TOLD_FIELD, watchFieldsSource } from "./page-field-scripts";
import type { PanePage } from "./pane-pages";

/** The page's own scripts see neither this world nor the binding in it. */
const WORLD = "korvel-fields";
const BINDING = "korvelField";
const ESCAPE = { key: "Escape", code: "Escape", windowsVirtualKeyCode: 27 };

type Needs = {
  page: Pick<PanePage, "session" | "sessionOf">;
  /** Opens the field's list, calendar or chooser where the owner sees it. */
  open: (field: PageField, bounds: Bounds) => void;
  openMenu: () => void;
};
type Corner = Pick<Bounds, "x" | "y">;

export type PageFields = ReturnType<typeof createPageFields>;

/**
 * What the browser shows of a field in a window of its own is in no picture of the page. So it is
 * closed there and opened in Korvel's window, and what the owner chooses is set in the page.
 */
export function createPageFields({ page, open, openMenu }: Needs) {
  let opened: { session: Session; objectId: string } | null = null;
  let isClosing = false;

  /** The frames of other sites have sessions of their own, and measure from their own corner. */
  function follow(session: Session, cornerOf: () => Promise<Corner>): void {
    session.on("Runtime.bindingCalled", async ({ name, payload, executionContextId }) => {
      if (name !== BINDING || isClosing) return;
      if (payload === "menu") return openMenu();
      if (payload === "opened") await closeList();
      const { result } = await session.ask("Runtime.evaluate", {
        contextId: executionContextId,
        expression: TOLD_FIELD,
      });
      openField(session, result, cornerOf);
    });
    session.on("Page.fileChooserOpened", async ({ frameId, backendNodeId }) => {
      const { executionContextId } = await session.ask("Page.createIsolatedWorld", {
        frameId,
        worldName: WORLD,
      });
      const node = { backendNodeId, executionContextId };
      const { object } = await session.ask("DOM.resolveNode", node);
      openField(session, object, cornerOf);
    });
    session.on("Target.attachedToTarget", ({ sessionId, targetInfo: { type, targetId } }) => {
      if (type !== "iframe") return;
      follow(page.sessionOf(sessionId), async () => {
        const { backendNodeId } = await session.ask("DOM.getFrameOwner", { frameId: targetId });
        const [corner, { model }] = await Promise.all([
          cornerOf(),
          session.ask("DOM.getBoxModel", { backendNodeId }),
        ]);
        const { x, y } = boundsOf(model.content);
        return { x: corner.x + x, y: corner.y + y };
      });
    });

    session.tell("Runtime.addBinding", { name: BINDING, executionContextName: WORLD });
    session.tell("Page.addScriptToEvaluateOnNewDocument", {
      source: watchFieldsSource(BINDING),
      worldName: WORLD,
      // A frame may be there already.
      runImmediately: true,
    });
    session.tell("Page.setInterceptFileChooserDialog", { enabled: true });
  }

  /** The list hears the key, and the page does not. */
  async function closeList(): Promise<void> {
    isClosing = true;
    await page.session.ask("Input.dispatchKeyEvent", { type: "rawKeyDown", ...ESCAPE });
    isClosing = false;
  }

  async function openField(
    session: Session,
    { objectId = "" }: Protocol.Runtime.RemoteObject,
    cornerOf: () => Promise<Corner>,
  ): Promise<void> {
    opened = { session, objectId };
    const [{ result }, corner, bounds] = await Promise.all([
      session.ask("Runtime.callFunctionOn", {
        objectId,
        functionDeclaration: DESCRIBE_FIELD,
        returnByValue: true,
      }),
      cornerOf(),
      session
        .ask("DOM.getBoxModel", { objectId })
        .then(({ model }) => boundsOf(model.border))
        // A page may hide the field and have a button open it.
        .catch(() => ({ x: 0, y: 0, width: 0, height: 0 })),
    ]);
    open(pageFieldSchema.parse(result.value), {
      ...bounds,
      x: corner.x + bounds.x,
      y: corner.y + bounds.y,
    });
  }

  follow(page.session, async () => ({ x: 0, y: 0 }));

  return {
    change(change: FieldChange): void {
      opened?.session.tell("Runtime.callFunctionOn", {
        objectId: opened.objectId,
        functionDeclaration: CHANGE_FIELD,
        arguments: [{ value: change }],
        userGesture: true,
      });
    },
    setFiles(addresses: string[]): void {
      const files = addresses.map((address) => fileURLToPath(address));
      opened?.session.tell("DOM.setFileInputFiles", { objectId: opened.objectId, files });
    },
  };
}

function boundsOf(quad: Protocol.DOM.Quad): Bounds {
  const xs = quad.filter((_, index) => index % 2 === 0);
  const ys = quad.filter((_, index) => index % 2 === 1);
  const [x, y] = [Math.min(...xs), Math.min(...ys)];
  return { x, y, width: Math.max(...xs) - x, height: Math.max(...ys) - y };
}

import { fileURLToPath } from "node:url";
import type { Protocol } from "devtools-protocol";
import type { Bounds } from "../shell";
import { type FieldChange, type FilesChosen, pageFieldSchema } from "./page-field";
import { CHANGE_FIELD, DESCRIBE_FIELD, TOLD_FIELD, watchFieldsSource } from "./page-field-scripts";
import { openPageWorlds, type PagePart } from "./page-worlds";
import type { PanePage } from "./pane-pages";
import type { Spot, ViewOrder } from "./view-messages";

const WORLD = "korvelFields";
const ESCAPE = { type: "rawKeyDown", key: "Escape", windowsVirtualKeyCode: 27 } as const;
/** A page may hide a field and have a button open its chooser. */
const NOWHERE: Bounds = { x: 0, y: 0, width: 0, height: 0 };

type Needs = {
  page: Pick<PanePage, "session" | "sessionOf">;
  /** Opens the field's list, calendar or chooser where the owner sees it. */
  open: (order: ViewOrder & { kind: "field" }) => void;
  openMenu: () => void;
};

export type PageFields = ReturnType<typeof createPageFields>;

/**
 * What the browser shows of a field in a window of its own is in no picture of the page. So it is
 * closed there and opened in Korvel's window, and what the owner chooses is set in the page.
 */
export function createPageFields({ page, open, openMenu }: Needs) {
  /** By the browser's own ids. A chooser may be open while the owner goes on elsewhere in the page. */
  const opened = new Map<string, PagePart>();
  let isClosing = false;

  openPageWorlds({
    page,
    name: WORLD,
    script: watchFieldsSource(WORLD),
    hear({ text, context, part }) {
      if (text === "menu") openMenu();
      else if (!isClosing) openTold(part, context, text === "opened").catch(hasGone);
    },
    follow(part) {
      part.session.on("Page.fileChooserOpened", (chooser) => {
        openChooser(part, chooser).catch(hasGone);
      });
      part.session.tell("Page.setInterceptFileChooserDialog", { enabled: true });
    },
  });

  /** Nobody waits for a field of a page that has gone on meanwhile. */
  function hasGone(): void {
    isClosing = false;
  }

  async function openTold(part: PagePart, contextId: number, hasList: boolean): Promise<void> {
    // The list hears the key, and the page does not.
    isClosing = hasList;
    if (hasList) await page.session.ask("Input.dispatchKeyEvent", ESCAPE);
    isClosing = false;
    const told = { contextId, expression: TOLD_FIELD };
    await openField(part, (await part.session.ask("Runtime.evaluate", told)).result);
  }

  async function openChooser(
    part: PagePart,
    { frameId, backendNodeId }: Protocol.Page.FileChooserOpenedEvent,
  ): Promise<void> {
    const world = { frameId, worldName: WORLD };
    const { executionContextId } = await part.session.ask("Page.createIsolatedWorld", world);
    const node = { backendNodeId, executionContextId };
    await openField(part, (await part.session.ask("DOM.resolveNode", node)).object);
  }

  async function openField(part: PagePart, found: Protocol.Runtime.RemoteObject): Promise<void> {
    const { objectId = "" } = found;
    opened.set(objectId, part);
    const describe = { objectId, functionDeclaration: DESCRIBE_FIELD, returnByValue: true };
    const [{ result }, corner, bounds] = await Promise.all([
      part.session.ask("Runtime.callFunctionOn", describe),
      cornerOf(part),
      part.session.ask("DOM.getBoxModel", { objectId }).then(
        ({ model }) => boundsOf(model.border),
        () => NOWHERE,
      ),
    ]);
    open({
      kind: "field",
      id: objectId,
      field: pageFieldSchema.parse(result.value),
      bounds: { ...bounds, x: corner.x + bounds.x, y: corner.y + bounds.y },
    });
  }

  return {
    change(change: FieldChange): void {
      opened.get(change.field)?.session.tell("Runtime.callFunctionOn", {
        objectId: change.field,
        functionDeclaration: CHANGE_FIELD,
        arguments: [{ value: change }],
        userGesture: true,
      });
    },
    setFiles({ field: objectId, addresses }: FilesChosen): void {
      const files = addresses.map((address) => fileURLToPath(address));
      opened.get(objectId)?.session.tell("DOM.setFileInputFiles", { objectId, files });
    },
  };
}

/** From where a part measures, seen from the page's own corner. */
async function cornerOf({ frame }: PagePart): Promise<Spot> {
  if (!frame) return { x: 0, y: 0 };
  const { session } = frame.around;
  const { backendNodeId } = await session.ask("DOM.getFrameOwner", { frameId: frame.id });
  const [{ model }, corner] = await Promise.all([
    session.ask("DOM.getBoxModel", { backendNodeId }),
    cornerOf(frame.around),
  ]);
  const { x, y } = boundsOf(model.content);
  return { x: corner.x + x, y: corner.y + y };
}

function boundsOf(quad: Protocol.DOM.Quad): Bounds {
  const xs = quad.filter((_, index) => index % 2 === 0);
  const ys = quad.filter((_, index) => index % 2 === 1);
  const [x, y] = [Math.min(...xs), Math.min(...ys)];
  return { x, y, width: Math.max(...xs) - x, height: Math.max(...ys) - y };
}

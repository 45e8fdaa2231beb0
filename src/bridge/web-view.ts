import type { Spot, ViewMessage, ViewOrder } from "../shell/web-views/view-messages";
import { followPictures } from "./follow-pictures";
import { followPresence } from "./follow-presence";
import { createNativeFields } from "./native-fields";
import listStyle from "./page-list.css?inline";
import { createPageQuestions } from "./page-questions";
import { createPictureCanvas } from "./picture-canvas";
import { copy, followPasting } from "./view-clipboard";
import { followDraggedFiles } from "./view-drops";
import { createViewKeys } from "./view-keys";
import { followPointer } from "./view-pointer";
import type { BridgeSetup } from "./wire";
import { createZoomFactor } from "./zoom-factor";

const STYLE = `
  :host {
    position: fixed;
    contain: strict;
    outline: none;
  }
  canvas { display: block; }
  textarea {
    position: absolute;
    border: 0;
    padding: 0;
    width: 1px;
    height: 1px;
    opacity: 0;
    pointer-events: none;
    resize: none;
    white-space: pre;
  }
`;

type Needs = {
  id: number;
  setup: BridgeSetup;
  addressesOf: (files: File[]) => Promise<string[]>;
  tell: (message: ViewMessage) => void;
};

export type WebView = ReturnType<typeof createWebView>;

/** A web page over the window's page: its picture, and a hidden field that takes what is typed. */
export function createWebView({ id, setup, addressesOf, tell }: Needs) {
  const zoomFactor = createZoomFactor(window);
  const gone = new AbortController();
  const host = document.createElement("div");
  host.dataset.webView = "";
  const root = host.attachShadow({ mode: "open", delegatesFocus: true });
  const sheet = new CSSStyleSheet();
  sheet.replaceSync(STYLE + listStyle);
  root.adoptedStyleSheets = [sheet];
  const picture = createPictureCanvas();
  followPictures({ view: id, signal: gone.signal, show: picture.show });
  const keys = createViewKeys({ setup, signal: gone.signal, tell });
  root.append(picture.canvas, keys.field);
  followPointer({ host, placeOf, focus: keys.focus, tell });
  followPasting({ setup, field: keys.field, tell });
  followDraggedFiles({ host, placeOf, tell });
  const fields = createNativeFields({ host, root, focusPage: keys.focus, addressesOf, tell });
  const questions = createPageQuestions({ root, focusPage: keys.focus, answer: tell });
  document.documentElement.append(host);

  let isVisible = false;
  let density: number | null = null;
  let isAttended = true;
  const isOwnerThere = followPresence({ signal: gone.signal, changed: look });

  function placeOf({ clientX, clientY }: MouseEvent): Spot {
    const { left, top } = host.getBoundingClientRect();
    return { x: (clientX - left) * zoomFactor(), y: (clientY - top) * zoomFactor() };
  }

  /** What lies in the host is measured in the window's own pixels, whatever the page's zoom. */
  function look(): void {
    host.style.zoom = String(1 / zoomFactor());
    const isSeen = isVisible && document.visibilityState === "visible";
    // The ratio is not quite the product of the two.
    const now = isSeen ? Number((devicePixelRatio / zoomFactor()).toFixed(4)) : null;
    if (now === density && isOwnerThere() === isAttended) return;
    density = now;
    isAttended = isOwnerThere();
    if (now) picture.setDensity(now);
    tell({ kind: "seen", density, isAttended });
  }
  addEventListener("resize", look, { signal: gone.signal });
  document.addEventListener("visibilitychange", look, { signal: gone.signal });

  function place({ bounds, ...order }: ViewOrder & { kind: "place" }): void {
    isVisible = order.isVisible;
    if (!isVisible) keys.field.blur();
    host.style.display = isVisible ? "block" : "none";
    host.style.background = order.background;
    host.style.left = `${bounds.x}px`;
    host.style.top = `${bounds.y}px`;
    host.style.width = `${bounds.width}px`;
    host.style.height = `${bounds.height}px`;
    // A screen reader may come to it without the Tab key.
    if (isVisible) keys.takeName();
    look();
  }

  const hasFocus = () => host.shadowRoot?.activeElement === keys.field;

  function obey(order: ViewOrder): void {
    if (order.kind === "place") place(order);
    else if (order.kind === "copied") copy(order.clipping);
    else if (order.kind === "field") fields.open(order);
    else if (order.kind === "question") questions.show(order.question);
    else if (order.kind === "pointer") {
      host.style.cursor = order.shape;
      host.title = order.title;
    } else if (order.kind === "closed") {
      gone.abort();
      host.remove();
    } else keys.obey(order);
  }

  return { obey, focus: keys.focus, hasFocus };
}

import commonStyle from "./dialog.css?inline";
import { make } from "./make-element";

type Needs = {
  dialog: HTMLDialogElement;
  /** What this dialog looks like beyond what all of them have in common. */
  style?: string;
  /** The owner has pressed Escape. */
  leave: () => void;
};

/** Shows a dialog over the page, in the page's colours but out of reach of its styles and shortcuts. */
export function openDialog({ dialog, style = "", leave }: Needs): () => void {
  const host = make("div", {});
  const sheet = new CSSStyleSheet();
  sheet.replaceSync(commonStyle + style);
  const root = host.attachShadow({ mode: "open" });
  root.adoptedStyleSheets = [sheet];
  root.append(dialog);

  dialog.addEventListener("cancel", (event) => {
    event.preventDefault();
    leave();
  });
  host.addEventListener("keydown", (event) => event.stopPropagation());
  host.addEventListener("contextmenu", (event) => {
    event.stopPropagation();
    event.preventDefault();
  });
  document.documentElement.append(host);
  dialog.showModal();

  return function close() {
    dialog.close();
    host.remove();
  };
}

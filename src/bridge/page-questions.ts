import type { PageAnswer, PageQuestion } from "../shell/web-views/page-questions";
import dialogStyle from "./dialog.css?inline";
import { make } from "./make-element";
import style from "./page-questions.css?inline";

/** What is done in a question is not meant for the page under it. */
const KEPT = [
  "pointerdown",
  "mousedown",
  "mouseup",
  "mousemove",
  "wheel",
  "contextmenu",
  "keydown",
];

type Needs = {
  /** Where the page is drawn. */
  root: ShadowRoot;
  focusPage: () => void;
  answer: (answer: PageAnswer) => void;
};

/** Draws what a page asks. It covers that page alone, which stands still until it has an answer. */
export function createPageQuestions({ root, focusPage, answer }: Needs) {
  const host = make("div", {});
  const sheet = new CSSStyleSheet();
  sheet.replaceSync(dialogStyle + style);
  const inside = host.attachShadow({ mode: "open" });
  inside.adoptedStyleSheets = [sheet];
  for (const name of KEPT) host.addEventListener(name, (event) => event.stopPropagation());

  function show(question: PageQuestion | null): void {
    if (question && host.isConnected) return;
    // Whoever writes elsewhere goes on there.
    const hadFocus = root.activeElement !== null;
    host.remove();
    if (question) {
      const { dialog, focus } = draw(question, answer);
      inside.replaceChildren(dialog);
      root.append(host);
      if (hadFocus) focus();
    } else if (hadFocus) focusPage();
  }

  return { show };
}

function draw({ asker, message, text, cancel }: PageQuestion, answer: Needs["answer"]) {
  const field = make("input", { value: text ?? "", hidden: text === null, ariaLabel: message });
  // Browsers call it so in nearly every language, and pages speak of it.
  const accept = make("button", { className: "button primary", textContent: "OK" });
  const decline = make("button", {
    className: "button",
    textContent: cancel ?? "",
    hidden: cancel === null,
  });
  const dialog = make(
    "dialog",
    { open: true, role: "alertdialog", ariaLabel: message },
    make("h2", { textContent: asker }),
    make("p", { textContent: message }),
    field,
    make("footer", {}, decline, accept),
  );

  const end = (isAccepted: boolean) => answer({ kind: "answer", isAccepted, text: field.value });
  accept.addEventListener("click", () => end(true));
  decline.addEventListener("click", () => end(false));
  dialog.addEventListener("keydown", ({ key, target, isComposing }) => {
    if (isComposing) return;
    if (key === "Escape") end(false);
    if (key === "Enter" && target === field) end(true);
  });
  return { dialog, focus: () => (text === null ? accept.focus() : field.select()) };
}

import type { PageMessage } from "../shell/page-messages";
import type { Question } from "../shell/shell";
import { make } from "./make-element";
import { openDialog } from "./open-dialog";

/** Asks over the page. The first button is the one that Enter presses. */
export function drawQuestion(question: Question, tell: (message: PageMessage) => void): void {
  const { message, detail, buttons, cancel } = question;

  function answer(button: number): void {
    close();
    tell({ kind: "question-answered", button });
  }

  const drawn = buttons.map((label, index) => {
    const button = make("button", { className: "button", textContent: label });
    button.addEventListener("click", () => answer(index));
    return button;
  });
  const dialog = make(
    "dialog",
    { ariaLabel: message },
    make("h2", { textContent: message }),
    make("p", { textContent: detail }),
    make("footer", {}, ...drawn.toReversed()),
  );
  drawn[0]?.classList.add("primary");
  const close = openDialog({ dialog, leave: () => answer(cancel) });
  drawn[0]?.focus();
}

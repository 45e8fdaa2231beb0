/**
 * A dialog opens after React has drawn and focused what is in it, and then looks for this attribute.
 */
export function focusInDialogs(element: HTMLElement | null) {
  element?.setAttribute("autofocus", "");
}

/** For a control that takes the place of another one, which may have had the focus. */
export function focusWhenNothingIs(element: HTMLElement | null) {
  if (document.activeElement === document.body) element?.focus();
}

/** For what the owner sends away while the focus is in it: they go on where they came from. */
export function returnFocus(element: HTMLElement | null) {
  if (!element) return;
  let before: EventTarget | null = null;
  const remember = ({ relatedTarget }: FocusEvent) => {
    if (!(relatedTarget instanceof Node && element.contains(relatedTarget))) before = relatedTarget;
  };
  element.addEventListener("focusin", remember);
  return () => {
    const isInside = element.contains(document.activeElement);
    if (isInside && before instanceof HTMLElement) before.focus();
  };
}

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

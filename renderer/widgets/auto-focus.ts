/**
 * A dialog opens after React has drawn and focused what is in it, and then looks for this attribute.
 */
export function focusInDialogs(element: HTMLElement | null) {
  element?.setAttribute("autofocus", "");
}

/** Whatever is cut short with "…" tells its whole text to the pointer. */
export function showCutTexts(): void {
  const told = new WeakSet<Element>();

  document.addEventListener("pointerover", ({ target }) => {
    if (!(target instanceof HTMLElement)) return;
    // It may fit by now, or say something else.
    if (told.delete(target)) target.removeAttribute("title");

    const text = target instanceof HTMLSelectElement ? target.querySelector("button") : target;
    if (!text || text.scrollWidth <= text.clientWidth || target.closest("[title]")) return;
    if (getComputedStyle(text).textOverflow !== "ellipsis") return;
    target.title = text.textContent;
    told.add(target);
  });
}

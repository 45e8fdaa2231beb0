import type { PageField } from "../shell/web-views/page-field";

/** Makes the lines of a field's list or of its suggestions. */
export function copyLines(lines: PageField["lines"]): HTMLElement[] {
  const copies: HTMLElement[] = [];
  for (const { kind, isInGroup, isDisabled, label, value, looks } of lines) {
    const line = document.createElement(kind);
    Object.assign(line, { label, value, disabled: isDisabled });
    Object.assign(line.style, looks);
    if (isInGroup) copies.at(-1)?.append(line);
    else copies.push(line);
  }
  return copies;
}

const MAX_PAGE_TEXT = 300_000;

export function readSource(wantHtml: boolean): string {
  return scriptOf(read, JSON.stringify(wantHtml), String(MAX_PAGE_TEXT));
}

export function clickSource(selector: string): string {
  return scriptOf(press, JSON.stringify(selector));
}

export function typeSource(selector: string, text: string): string {
  return scriptOf(typeInto, JSON.stringify(selector), JSON.stringify(text));
}

/** The expression has lines of its own, so that it may end in a comment. */
export function evalSource(expression: string): string {
  return scriptOf(evaluate, `async () => (\n${expression}\n)`, String(MAX_PAGE_TEXT));
}

function scriptOf(work: (...args: never[]) => unknown, ...args: string[]): string {
  return `(${attempt})(() => (${work})(${args.join(", ")}))`;
}

// The rest runs in the page, where nothing of this module exists but the function's own text.

async function attempt(work: () => unknown) {
  try {
    return await work();
  } catch (error) {
    return { ok: false, why: error instanceof Error ? error.message : String(error) };
  }
}

function read(wantHtml: boolean, most: number) {
  const { documentElement, body } = document;
  // biome-ignore lint/performance/useDomNodeTextContent: Only what can be seen counts.
  const text = wantHtml ? documentElement.outerHTML : (body?.innerText ?? "");
  return { ok: true, title: document.title, text: text.slice(0, most) };
}

function press(selector: string) {
  const element = document.querySelector(selector);
  if (!element) return { missing: true };
  element.scrollIntoView({ block: "center" });
  // Only HTML elements can press themselves, and an icon is drawn as SVG.
  if (element instanceof HTMLElement) element.click();
  else element.dispatchEvent(new MouseEvent("click", { bubbles: true, cancelable: true }));
  return { ok: true };
}

function typeInto(selector: string, text: string) {
  const element = document.querySelector<HTMLElement>(selector);
  if (!element) return { missing: true };
  element.focus();

  // A framework puts a property of its own on the box, and would not hear of a value set there.
  const value = Object.getOwnPropertyDescriptor(Object.getPrototypeOf(element), "value");
  if (value?.set) value.set.call(element, text);
  else if (element.isContentEditable) element.textContent = text;
  else return { notABox: true };

  for (const event of ["input", "change"]) {
    element.dispatchEvent(new Event(event, { bubbles: true }));
  }
  return { ok: true };
}

async function evaluate(expression: () => Promise<unknown>, most: number) {
  const value = await expression();
  if (typeof value === "string") return { ok: true, text: value.slice(0, most) };
  for (const describe of [JSON.stringify, String]) {
    try {
      const text = describe(value);
      if (text !== undefined) return { ok: true, text: text.slice(0, most) };
    } catch {
      // What has no such form may have the next one.
    }
  }
  return { ok: true, text: "[something the page would not describe]" };
}

import type { Clipping, ViewMessage } from "../shell/web-views/view-messages";
import type { BridgeSetup } from "./wire";

type Needs = {
  setup: BridgeSetup;
  /** Has the focus whenever the page in the picture has it. */
  field: HTMLElement;
  tell: (message: ViewMessage) => void;
};

/** Hands what the owner pastes on to the page in the picture. */
export function followPasting({ setup: { isMac }, field, tell }: Needs): void {
  const key = {
    kind: "key",
    type: "down",
    key: "v",
    code: "KeyV",
    keyCode: 86,
    location: 0,
    isRepeat: false,
    modifiers: isMac ? 4 : 2,
    text: "",
    command: "paste",
  } as const;

  field.addEventListener("paste", async (event) => {
    event.preventDefault();
    const { clipboardData } = event;
    const clipping = {
      text: clipboardData?.getData("text/plain") ?? "",
      html: clipboardData?.getData("text/html") ?? "",
    };
    const file = [...(clipboardData?.files ?? [])].find(({ type }) => type.startsWith("image/"));
    tell({ kind: "pasted", clipping, picture: file ? await addressOf(file) : null, key });
  });
}

/** Puts into the owner's clipboard what was copied in the page. */
export function copy({ text, html }: Clipping): void {
  function fill(event: ClipboardEvent): void {
    event.preventDefault();
    event.stopImmediatePropagation();
    event.clipboardData?.setData("text/plain", text);
    if (html) event.clipboardData?.setData("text/html", html);
  }
  addEventListener("copy", fill, { capture: true });
  document.execCommand("copy");
  removeEventListener("copy", fill, { capture: true });
}

function addressOf(file: File): Promise<string> {
  const reader = new FileReader();
  return new Promise((resolve, reject) => {
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });
}

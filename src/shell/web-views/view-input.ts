import type { Session } from "../pipe-client";
import { createPageDrags } from "./page-drags";
import type { AskPage } from "./page-end";
import type { Spot, ViewMessage } from "./view-messages";

export type Input =
  | Exclude<ViewMessage, { kind: "seen" | "close" | "field-changed" | "files-chosen" | "answer" }>
  | { kind: "edit"; command: string };
type Key = Input & { kind: "key" };

const TAB = { key: "Tab", code: "Tab", windowsVirtualKeyCode: 9 };
const SHIFT = 8;
const KEYPAD = 3;

type Needs = {
  session: Session;
  askPage: AskPage;
  tellCaret: (spot: Spot) => void;
};

export type ViewInput = ReturnType<typeof createViewInput>;

/** Does in a page what the owner does in its picture, one thing after the other. */
export function createViewInput({ session, askPage, tellCaret }: Needs) {
  const drags = createPageDrags(session);
  const waiting: Input[] = [];
  let isBusy = false;

  async function add(input: Input): Promise<void> {
    const last = waiting.at(-1);
    if (last && isMove(last) && isMove(input)) waiting.pop();
    waiting.push(input);
    if (isBusy) return;
    isBusy = true;
    for (let next = waiting.shift(); next; next = waiting.shift()) {
      // The page may have gone.
      await send(next).catch(() => {});
    }
    isBusy = false;
  }

  async function send(input: Input): Promise<void> {
    switch (input.kind) {
      case "mouse":
        if (drags.isOn()) return drags.move(input);
        return session.ask("Input.dispatchMouseEvent", input);
      case "wheel":
        // Waiting for the page to have scrolled would make steps of a smooth movement.
        return session.tell("Input.dispatchMouseEvent", { type: "mouseWheel", ...input });
      case "key":
        return drags.isOn() && input.key === "Escape" ? drags.cancel() : press(input);
      case "reload":
        return session.tell("Page.reload");
      case "text":
        return session.ask("Input.insertText", { text: input.text });
      case "composing":
        return compose(input);
      case "pasted":
        return paste(input);
      case "edit":
        return session.ask("Input.dispatchKeyEvent", {
          type: "rawKeyDown",
          commands: [input.command],
        });
      case "files-dragged":
        return drags.moveFiles(input);
      case "focus":
        return input.hasFocus ? comeBack(input.tab) : void (await askPage("leave"));
    }
  }

  async function press({ type, text, keyCode, isRepeat, command, ...key }: Key): Promise<void> {
    await session.ask("Input.dispatchKeyEvent", {
      ...key,
      type: type === "up" ? "keyUp" : text ? "keyDown" : "rawKeyDown",
      text,
      windowsVirtualKeyCode: keyCode,
      nativeVirtualKeyCode: keyCode,
      autoRepeat: isRepeat,
      isKeypad: key.location === KEYPAD,
      commands: command ? [command] : [],
    });
  }

  async function compose({ text, start, end }: Input & { kind: "composing" }): Promise<void> {
    const place = { selectionStart: start, selectionEnd: end };
    await session.ask("Input.imeSetComposition", { text, ...place });
    const [caret] = await askPage("findCaret");
    if (caret) tellCaret(caret);
  }

  async function paste({ clipping, picture, key }: Input & { kind: "pasted" }): Promise<void> {
    if (picture && !clipping.text) return void (await askPage("pastePicture", picture));
    await askPage("fillClipboard", clipping);
    await press(key);
    await press({ ...key, type: "up", command: null });
  }

  async function comeBack(tab: (Input & { kind: "focus" })["tab"]): Promise<void> {
    const [isInPage] = await askPage("comeBack");
    if (isInPage || !tab) return;
    const modifiers = tab === "backwards" ? SHIFT : 0;
    await session.ask("Input.dispatchKeyEvent", { type: "rawKeyDown", modifiers, ...TAB });
    await session.ask("Input.dispatchKeyEvent", { type: "keyUp", modifiers, ...TAB });
  }

  return { add };
}

function isMove(input: Input): boolean {
  return input.kind === "mouse" && input.type === "mouseMoved";
}

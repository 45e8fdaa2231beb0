/*
 * Holds one folder chooser and one question at a time. A call sends its dialog out through `tell`
 * and returns a promise, whose resolver is kept until `hear` brings the page's answer, or until
 * `close` or a newer call ends the wait with null.
 */
import type { ToPage } from "../bridge/wire";
import { lookIntoFolder, makeFolder } from "./folder-place";
import type { PageMessage } from "./page-messages";
import type { ChooserWords, Question } from "./shell";

type Needs = { home: string; tell: (message: ToPage) => void };

export type PageDialogs = Pick<ReturnType<typeof createPageDialogs>, "chooseFolder" | "ask">;

/** Dialogs that the bridge draws over a window's page, for what the desktop does not have. */
export function createPageDialogs({ home, tell }: Needs) {
  let opened = home;
  // These do nothing until something is asked, so a first call or an early `close` may use them.
  let hasChosen = (_path: string | null) => {};
  let hasAnswered = (_button: number | null) => {};

  async function chooseFolder(words: ChooserWords): Promise<string | null> {
    hasChosen(null);
    // The resolver is in place before the folder is read, so a `close` or a newer call meanwhile
    // still settles this one.
    const chosen = new Promise<string | null>((resolve) => {
      hasChosen = resolve;
    });
    opened = home;
    tell({ kind: "folder-chooser", words, place: await lookIntoFolder(home, home) });
    return chosen;
  }

  async function open(path: string, made?: string): Promise<void> {
    // Set before reading: when `a` and then `b` are opened and `a` is read last, `opened` is `b`
    // and `a` is not shown.
    opened = path;
    const place = await lookIntoFolder(path, home);
    // The owner may have gone on meanwhile.
    if (opened === path) tell({ kind: "folder-place", place: { ...place, made } });
  }

  async function make(name: string): Promise<void> {
    const inside = opened;
    try {
      const made = await makeFolder(inside, name);
      // When the owner has moved on, the folder stays made but the page is not brought back to it.
      if (opened === inside) await open(inside, made);
    } catch {
      tell({ kind: "folder-not-made" });
    }
  }

  /** Null when the question was never answered. */
  function ask(question: Question): Promise<number | null> {
    hasAnswered(null);
    tell({ kind: "question", question });
    return new Promise((resolve) => {
      hasAnswered = resolve;
    });
  }

  function hear(message: PageMessage): void {
    if (message.kind === "folder-opened") open(message.path);
    if (message.kind === "folder-named") make(message.name);
    if (message.kind === "folder-chosen") hasChosen(message.path);
    if (message.kind === "question-answered") hasAnswered(message.button);
  }

  function close(): void {
    hasChosen(null);
    hasAnswered(null);
  }

  return { chooseFolder, ask, hear, close };
}

import { z } from "zod";
import type { Session } from "../pipe-client";

/** More than this no browser shows, and drawing it would hold up the window. */
const MOST_CHARACTERS = 4000;

/** What a page asks with `alert`, `confirm` or `prompt`, and waits for until it is answered. */
export type PageQuestion = {
  /** The host that asks. */
  asker: string;
  message: string;
  /** What the answer begins with, or null when it is not a text. */
  text: string | null;
  /** The word for declining, or null when that is no choice. */
  cancel: string | null;
};

export const pageAnswerSchema = z.object({
  kind: z.literal("answer"),
  isAccepted: z.boolean(),
  text: z.string(),
});
export type PageAnswer = z.infer<typeof pageAnswerSchema>;

type Needs = {
  session: Session;
  isVisible: () => boolean;
  cancelWord: () => string;
  /** Null takes the question away again. */
  ask: (question: PageQuestion | null) => void;
};

export type PageQuestions = ReturnType<typeof createPageQuestions>;

/** Hands a page's questions to the owner. Of a page that nobody sees they are declined at once. */
export function createPageQuestions({ session, isVisible, cancelWord, ask }: Needs) {
  let open: PageQuestion | null = null;
  let pageAddress = "";

  function answer({ isAccepted, text }: PageAnswer): void {
    session.tell("Page.handleJavaScriptDialog", { accept: isAccepted, promptText: text });
  }

  session.on("Page.frameNavigated", ({ frame }) => {
    if (frame.parentId === undefined) pageAddress = frame.url;
  });
  session.on("Page.javascriptDialogOpening", ({ type, url, message, defaultPrompt = "" }) => {
    const isLeaving = type === "beforeunload";
    if (isLeaving || !isVisible()) {
      session.tell("Page.handleJavaScriptDialog", { accept: isLeaving });
      return;
    }
    open = {
      // What a page has written into a frame itself has no host of its own.
      asker: hostOf(url) || hostOf(pageAddress),
      message: message.slice(0, MOST_CHARACTERS),
      text: type === "prompt" ? defaultPrompt.slice(0, MOST_CHARACTERS) : null,
      cancel: type === "alert" ? null : cancelWord(),
    };
    ask(open);
  });
  session.on("Page.javascriptDialogClosed", () => {
    open = null;
    ask(null);
  });

  // The page before may have ended in the middle of one.
  ask(null);

  return {
    answer,
    /** For a window that has forgotten the question, as after a reload. */
    repeat(): void {
      if (open) ask(open);
    },
  };
}

function hostOf(address: string): string {
  return URL.canParse(address) ? new URL(address).host : "";
}

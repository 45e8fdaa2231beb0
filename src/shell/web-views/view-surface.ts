import { createListeners } from "../../../shared/listeners";
import type { Bounds, MenuAction } from "../shell";
import { EDITOR_COMMANDS } from "../window-actions";
import { openPageEnds } from "./page-end";
import { createPageFields, type PageFields } from "./page-fields";
import { createPageQuestions, type PageQuestions } from "./page-questions";
import type { PanePage } from "./pane-pages";
import { createViewInput, type ViewInput } from "./view-input";
import type { PageNews, ViewMessage, ViewOrder } from "./view-messages";
import { createViewPicture, type ViewPicture } from "./view-picture";

/** A busy page does late what it was told before. */
const LATE_MS = 3000;

type Needs = {
  tell: (order: ViewOrder) => void;
  /** Past everything that waits for the window. Resolves when the window has taken it. */
  tellAtOnce: (order: ViewOrder) => Promise<void>;
  /** Resolves when the window is ready for the next one. */
  showPicture: (picture: string) => Promise<void>;
  hasClosed: () => void;
};
type Page = Pick<PanePage, "targetId" | "session" | "sessionOf" | "rest">;

type ShownPage = Page & {
  picture: ViewPicture;
  input: ViewInput;
  fields: PageFields;
  questions: PageQuestions;
};

/** Where a view is seen and pressed: a canvas over the window's page. */
export type ViewSurface = ReturnType<typeof createViewSurface>;

export function createViewSurface({ tell, tellAtOnce, showPicture, hasClosed }: Needs) {
  let bounds: Bounds = { x: 0, y: 0, width: 0, height: 0 };
  let background = "";
  let isVisible = false;
  let isWindowHidden = false;
  let isAttended = true;
  let density = 1;
  let hasFocus = false;
  let leftAt = Number.NEGATIVE_INFINITY;
  let lastPointer = "";
  let page: ShownPage | null = null;
  const closeAsked = createListeners();

  function place(): void {
    tell({ kind: "place", bounds, isVisible, background });
  }

  /** Whatever nobody sees costs nothing. */
  function wake(): void {
    const isSeen = isVisible && !isWindowHidden;
    if (isSeen) page?.picture.start(isAttended);
    else page?.picture.stop();
    // The page may have gone.
    page?.rest.setSeen(isSeen).catch(() => {});
  }

  /** Of the page in the picture. */
  function hearNews(news: PageNews): void {
    if (news.kind === "fullscreen") {
      page?.picture.setSize(bounds, density);
    } else if (news.kind === "focused") {
      // The owner writes elsewhere, and no text cursor may say otherwise.
      if (!hasFocus) page?.input.add({ kind: "focus", hasFocus, tab: null });
    } else if (news.kind === "pointer") {
      const pointer = JSON.stringify(news);
      if (pointer !== lastPointer) tell(news);
      lastPointer = pointer;
    } else if (hasFocus || performance.now() - leftAt < LATE_MS) {
      // The owner's clipboard changes only for the owner, who may be elsewhere already.
      tell(news);
    }
  }

  /** Of the picture of the page. */
  function hear(message: ViewMessage): void {
    if (message.kind === "seen") {
      isWindowHidden = message.density === null;
      density = message.density ?? density;
      isAttended = message.isAttended;
      page?.picture.setSize(bounds, density);
      wake();
      page?.questions.repeat();
      return;
    }
    if (message.kind === "focus") {
      hasFocus = message.hasFocus;
      leftAt = performance.now();
    }
    if ("x" in message) {
      message.x *= density;
      message.y *= density;
    }
    if (message.kind === "field-changed") page?.fields.change(message);
    else if (message.kind === "files-chosen") page?.fields.setFiles(message);
    else if (message.kind === "answer") page?.questions.answer(message);
    else if (message.kind === "close") closeAsked.tell();
    else page?.input.add(message);
  }

  /** What is pasted comes from the window. */
  function edit(action: MenuAction): boolean {
    const command = EDITOR_COMMANDS[action];
    if (!hasFocus || !command || action === "paste") return false;
    page?.input.add({ kind: "edit", command });
    return true;
  }

  return {
    hear,
    edit,
    onCloseAsked: closeAsked.add,
    setBounds(next: Bounds): void {
      bounds = next;
      place();
      page?.picture.setSize(bounds, density);
    },
    setVisible(next: boolean): void {
      if (next === isVisible) return;
      isVisible = next;
      place();
      wake();
    },
    setBackground(color: string): void {
      background = color;
      place();
    },
    /** Takes the page while it still waits to run its first script. */
    attach(opened: Page, cancelWord: () => string): void {
      const { session } = opened;
      const askPage = openPageEnds({ page: opened, hear: hearNews });
      page = {
        ...opened,
        picture: createViewPicture({ session, show: showPicture }),
        input: createViewInput({
          session,
          askPage,
          tellCaret: (spot) => tell({ kind: "caret", spot }),
        }),
        fields: createPageFields({
          page: opened,
          open: tellAtOnce,
          openMenu: () => tell({ kind: "menu" }),
        }),
        questions: createPageQuestions({
          session,
          isVisible: () => isVisible,
          cancelWord,
          ask: (question) => tell({ kind: "question", question }),
        }),
      };
      page.picture.setSize(bounds, density);
      wake();
    },
    close(): void {
      page = null;
      tell({ kind: "closed" });
      hasClosed();
    },
  };
}

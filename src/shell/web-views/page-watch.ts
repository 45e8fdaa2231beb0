import { z } from "zod";
import { openPageWorlds } from "./page-worlds";
import type { PanePage } from "./pane-pages";

const WORLD = "korvelWatch";

const noticedSchema = z.tuple([z.enum(["title", "exit", "press"]), z.string()]);

type Needs = {
  page: PanePage;
  tellTitle: (title: string) => void;
  /** The page would have left for an address that is none of a web page, and has stayed. */
  tellExit: (address: string) => void;
  /** The owner has pressed a key or a button in a frame of this site. */
  tellPress: (origin: string) => void;
};

/** Notices in the page itself what the browser tells only when it is asked, or too late. */
export function watchPage({ page, tellTitle, tellExit, tellPress }: Needs): void {
  openPageWorlds({
    page,
    name: WORLD,
    script: `(${watch})(${WORLD})`,
    follow() {},
    hear({ text }) {
      const [kind, value] = noticedSchema.parse(JSON.parse(text));
      if (kind === "title") tellTitle(value);
      else if (kind === "exit") tellExit(value);
      else tellPress(value);
    },
  });
}

/** Runs in the page, where nothing of this module exists but the function's own text. */
function watch(tell: (noticed: string) => void): void {
  const isTop = window === window.top;
  // A frame may hold what the page has written itself. Any other address opens another program.
  const stays = isTop ? /^https?:/ : /^(https?|about|blob|data|javascript|chrome-extension):/;

  navigation.addEventListener("navigate", (event) => {
    const { url, sameDocument } = event.destination;
    const isFile = event.downloadRequest !== null && /^(blob|data):/.test(url);
    if (sameDocument || isFile || stays.test(url)) return;
    event.preventDefault();
    tell(JSON.stringify(["exit", url]));
  });

  for (const name of ["mousedown", "keydown"]) {
    const look = (event: Event) => event.isTrusted && tell(JSON.stringify(["press", origin]));
    addEventListener(name, look, { capture: true });
  }

  if (!isTop || location.protocol === "chrome-error:") return;
  addEventListener("DOMContentLoaded", () => {
    // No tab has room for more, and some pages have no measure.
    const look = () => tell(JSON.stringify(["title", document.title.slice(0, 1000)]));
    new MutationObserver(look).observe(document.head, {
      childList: true,
      characterData: true,
      subtree: true,
    });
    look();
  });
}

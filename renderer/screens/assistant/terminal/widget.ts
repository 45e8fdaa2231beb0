import { FitAddon } from "@xterm/addon-fit";
import { UnicodeGraphemesAddon } from "@xterm/addon-unicode-graphemes";
import { Terminal } from "@xterm/xterm";
import "@xterm/xterm/css/xterm.css";
import { REMEMBERED_LINES } from "../../../../shared/terminal-memory";
import { NOT_STORED } from "../../../not-stored";
import { openExternal } from "../../../open-external";
import { COLOURS } from "./colours";
import { hasGraphicsCard } from "./draw-with-graphics";
import { offerNoteLinks } from "./note-links";
import { keepReaderPlace } from "./reader-place";
import { restCursor } from "./rest-cursor";
import { scrollPrograms } from "./scroll-programs";

/** The terminal as Korvel draws it, still empty and in no place of the page. */
export function createWidget(name: string) {
  const element = document.createElement("div");
  const terminal = new Terminal({
    // The widths of characters are still a proposal there.
    allowProposedApi: true,
    cursorBlink: true,
    fontFamily: getComputedStyle(document.documentElement).getPropertyValue("--font-code"),
    fontSize: 13,
    // Drawn with the page, the lines of a frame meet only when the rows stand close.
    lineHeight: hasGraphicsCard() ? 1.2 : 1,
    linkHandler: {
      activate: (_event, address) => openExternal(address),
      // The words of a link may name another address than it has.
      hover: (_event, address) => {
        element.title = address;
      },
      leave: () => element.removeAttribute("title"),
    },
    macOptionClickForcesSelection: true,
    minimumContrastRatio: 4.5,
    rescaleOverlappingGlyphs: true,
    scrollback: REMEMBERED_LINES,
    theme: COLOURS,
  });
  const fit = new FitAddon();
  terminal.loadAddon(fit);
  terminal.loadAddon(new UnicodeGraphemesAddon());
  terminal.open(element);
  terminal.textarea?.setAttribute("aria-label", name);
  terminal.textarea?.setAttribute("form", NOT_STORED);
  offerNoteLinks(terminal);
  keepReaderPlace(terminal);
  scrollPrograms(terminal);
  restCursor(element);
  return { terminal, element, fit };
}

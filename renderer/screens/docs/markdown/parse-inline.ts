/*
 * Turns one string into a tree of inline nodes by walking it from left to right. parse asks
 * readNode for a node at each position and otherwise collects typed text; readNode leads back to
 * parse for what stands inside links and emphasis. Both use positions in the same whole string, so
 * the bracket pairs found beforehand stay valid at any depth, and the backtick search, which can't
 * go back, gets ever later positions.
 */
import { createTickSearch, matchBrackets } from "./closing-marks";

/** These carry the line ends of a paragraph into `parseInline`. No node holds them. */
export const SOFT_BREAK = "\u0001";
export const HARD_BREAK = "\u0002";
const BREAKS = new RegExp(`[${SOFT_BREAK}${HARD_BREAK}]`, "g");

/** Whatever is nested deeper is shown as typed. */
export const MOST_LEVELS = 100;

export type Inline =
  | { kind: "text"; text: string }
  | { kind: "break" }
  | { kind: "code"; text: string }
  | { kind: "image"; alt: string }
  | { kind: "link"; href: string; children: Inline[] }
  | { kind: "strong"; children: Inline[] }
  | { kind: "em"; children: Inline[] };

type Found = { node: Inline; next: number };

// biome-ignore lint/suspicious/noControlCharactersInRegex: the marks of line ends.
const SPECIAL = /[\u0001\u0002\\`![*_]/;
/** What means nothing by itself: plain words, backticks without partners, an escaped mark, any other one. */
// biome-ignore lint/suspicious/noControlCharactersInRegex: the marks of line ends.
const TYPED = /[^\u0001\u0002\\`![\]*_]+|`+|\\[!-/:-@[-`{-~]|./sy;

/** Reads the words of a paragraph, a heading, a list item or a cell, in a time that grows only with their length. */
export function parseInline(text: string): Inline[] {
  // A closing square bracket alone is no reason to parse: without an opening one it is plain text.
  if (!SPECIAL.test(text)) return text ? [{ kind: "text", text }] : [];
  const closingBracketOf = matchBrackets(text);
  const findTicks = createTickSearch(text);

  function parse(start: number, end: number, level: number): Inline[] {
    const nodes: Inline[] = [];
    let words = "";
    const flush = () => {
      if (words) nodes.push({ kind: "text", text: words });
      words = "";
    };

    for (let at = start; at < end; ) {
      const found = readNode(at, end, level);
      if (found) {
        flush();
        nodes.push(found.node);
        at = found.next;
      } else {
        // The pattern is sticky and shared by nested calls, so its position is set before each
        // use. Its last alternative takes any one character, so the loop always moves on.
        TYPED.lastIndex = at;
        TYPED.test(text);
        // The match may pass the end: in *a\*b the emphasis closes at the second star, so its text
        // keeps the backslash alone.
        const next = Math.min(TYPED.lastIndex, end);
        words += meaningOf(text.slice(at, next));
        at = next;
      }
    }
    flush();
    return nodes;
  }

  function readNode(at: number, end: number, level: number): Found | null {
    switch (text[at]) {
      case HARD_BREAK:
        return { node: { kind: "break" }, next: at + 1 };
      case "`":
        return readCode(at, end);
      case "!":
        return text[at + 1] === "[" ? tryParseLinkOrImage(at + 1, end, null) : null;
      case "[":
        return level < MOST_LEVELS ? tryParseLinkOrImage(at, end, level) : null;
      case "*":
      case "_":
        return level < MOST_LEVELS ? readEmphasis(at, end, level) : null;
      default:
        return null;
    }
  }

  function readCode(at: number, end: number): Found | null {
    let start = at;
    while (text[start] === "`") start++;
    const ticks = start - at;
    const close = findTicks(start, ticks);
    if (close === null || close + ticks > end) return null;

    let code = text.slice(start, close);
    // One space on each side goes, so that code can begin or end with a backtick; code of spaces
    // alone stays.
    if (code.startsWith(" ") && code.endsWith(" ") && code.trim()) code = code.slice(1, -1);
    return { node: { kind: "code", text: withoutBreaks(code) }, next: close + ticks };
  }

  /** An image has no level: its label is not parsed. */
  function tryParseLinkOrImage(bracket: number, end: number, level: number | null): Found | null {
    const labelEnd = closingBracketOf.get(bracket);
    if (labelEnd === undefined || text[labelEnd + 1] !== "(") return null;
    const targetEnd = closingBracketOf.get(labelEnd + 1);
    // In *[a*](u) the emphasis closes first, so the target lies beyond its end and the square
    // bracket stays text.
    if (targetEnd === undefined || targetEnd >= end) return null;

    const next = targetEnd + 1;
    if (level === null) {
      const alt = withoutBreaks(text.slice(bracket + 1, labelEnd));
      return { node: { kind: "image", alt }, next };
    }
    const target = withoutBreaks(text.slice(labelEnd + 2, targetEnd));
    // Only the first word is the address; a title after it is dropped. A space right after the
    // round bracket leaves the address empty.
    const [href = ""] = target.split(/\s/, 1);
    const children = parse(bracket + 1, labelEnd, level + 1);
    return { node: { kind: "link", href, children }, next };
  }

  function readEmphasis(at: number, end: number, level: number): Found | null {
    const mark = text.charAt(at);
    const isStrong = text[at + 1] === mark && at + 1 < end;
    const marker = isStrong ? mark + mark : mark;
    const start = at + marker.length;
    const close = text.indexOf(marker, start);
    const next = close + marker.length;
    // Covers a missing closing mark (-1), one with nothing before it, and one outside the
    // enclosing node. For **a* the loop then takes one star as text and reads *a* as em from the
    // next.
    if (close <= start || next > end) return null;
    return {
      node: { kind: isStrong ? "strong" : "em", children: parse(start, close, level + 1) },
      next,
    };
  }

  return parse(0, text.length, 0);
}

function meaningOf(typed: string): string {
  if (typed === SOFT_BREAK) return " ";
  return typed.length === 2 && typed.startsWith("\\") ? typed.slice(1) : typed;
}

function withoutBreaks(text: string): string {
  return text.replace(BREAKS, " ");
}

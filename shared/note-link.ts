/** Begins a link to one of the project's notes. */
export const NOTE_LINK_PREFIX = "korvel-note:";
const MAX_NAME_LENGTH = 512;

export function isMarkdownName(name: string): boolean {
  return /\.md$/i.test(name);
}

/** The name of the note that a link means, relative to the project's folder, or null. */
export function noteNameFromLink(text: string): string | null {
  if (!text.startsWith(NOTE_LINK_PREFIX)) return null;
  const encoded = text.slice(NOTE_LINK_PREFIX.length);
  if (encoded.length > MAX_NAME_LENGTH || /[?#]/.test(encoded)) return null;
  const name = decoded(encoded);
  return name !== null && name.length <= MAX_NAME_LENGTH && isNoteName(name) ? name : null;
}

function decoded(encoded: string): string | null {
  try {
    return decodeURIComponent(encoded);
  } catch {
    return null;
  }
}

/** A markdown file inside the folder, by a path that means the same on every system. */
function isNoteName(name: string): boolean {
  // biome-ignore lint/suspicious/noControlCharactersInRegex: none may reach a path.
  if (/[\0-\x1f\x7f\\:]/.test(name)) return false;
  const parts = name.split("/");
  return !parts.some((part) => ["", ".", ".."].includes(part)) && isMarkdownName(name);
}

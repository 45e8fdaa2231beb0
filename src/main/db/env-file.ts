/** The last value that a file such as ".env" gives to a setting; null without one. */
export function readEnvValue(contents: string, key: string): string | null {
  const values = contents.split("\n").flatMap((line) => {
    const setting = line.trim().replace(/^export /, "");
    const end = setting.indexOf("=");
    const isAsked = !setting.startsWith("#") && end >= 0 && setting.slice(0, end).trim() === key;
    return isAsked ? [plainValue(setting.slice(end + 1).trim())] : [];
  });
  return values.at(-1) || null;
}

/** Without its quotation marks, behind which only a comment may stand, or else without its comment. */
function plainValue(value: string): string {
  const inside = /^(["'`])(.*?)\1\s*(?:#.*)?$/s.exec(value)?.[2];
  return inside ?? value.replace(/\s#.*/s, "").trim();
}

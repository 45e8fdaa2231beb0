/** The path that an entry is written to, without its first segments; null when it is refused. */
export function safeEntryPath(rawName: string, stripComponents: number): string | null {
  const name = withoutTrailingNuls(rawName);
  if (!isRelative(name)) return null;
  const segments = segmentsOf(name);
  if (segments.length === 0 || segments.includes("..")) return null;
  return segments.slice(stripComponents).join("/");
}

/** Whether a link, as it is written, stays inside the folder that is unpacked into. */
export function isSafeLinkTarget(entryPath: string, rawTarget: string): boolean {
  const target = withoutTrailingNuls(rawTarget);
  if (!isRelative(target)) return false;
  let depth = entryPath.split("/").length - 1;
  return segmentsOf(target).every((segment) => {
    depth += segment === ".." ? -1 : 1;
    return depth >= 0;
  });
}

function withoutTrailingNuls(text: string): string {
  return text.replace(/\0+$/, "");
}

/** On Windows a backslash or a drive letter leads elsewhere, so they are refused everywhere. */
function isRelative(path: string): boolean {
  return path !== "" && !path.includes("\\") && !/^(?:\/|[a-z]:)/i.test(path);
}

function segmentsOf(path: string): string[] {
  return path.split("/").filter((segment) => segment !== "" && segment !== ".");
}

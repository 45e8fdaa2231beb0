/** The last part of a path of any system; empty for a path that is only separators. */
export function folderBasename(path: string): string {
  return path.replace(/[/\\]+$/, "").replace(/^.*[/\\]/s, "");
}

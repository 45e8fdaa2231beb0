/** Git's lists come with each byte as one character, since a name can hold any; this is for people. */
export function toText(name: string): string {
  return Buffer.from(name, "latin1").toString();
}

/** "a" and "a/b" for "a/b/c". */
export function foldersOf(path: string): string[] {
  return Array.from(path.matchAll(/\//g), ({ index }) => path.slice(0, index));
}

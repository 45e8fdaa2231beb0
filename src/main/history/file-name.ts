/** Git's lists come with each byte as one character, since a name can hold any; this is for people. */
export function toText(name: string): string {
  return Buffer.from(name, "latin1").toString();
}

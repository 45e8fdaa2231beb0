/**
 * The program is called node.exe on win32 and node elsewhere.
 */
export function nodeExeName(platform: string): string {
  return platform === "win32" ? "node.exe" : "node";
}

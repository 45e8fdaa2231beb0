const MOST = 100;

export function isGitHubName(name: string): boolean {
  return /^[\w.-]{1,100}$/.test(name);
}

/** After the project's folder; empty where that has nothing that GitHub takes. */
export function suggestedGitHubName(folder: string): string {
  const name = folder.split(/[\\/]/).findLast((part) => part !== "") ?? "";
  return name
    .normalize("NFKD") // GitHub takes no accents, but the letters under them.
    .replace(/\s+/g, "-")
    .replace(/[^\w.-]/g, "")
    .slice(0, MOST);
}

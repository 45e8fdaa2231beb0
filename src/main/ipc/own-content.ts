import { fileURLToPath } from "node:url";

type Needs = { pageAddress: string; developmentServer?: string };

/** The test whether an address is the application's own page. */
export function createOwnContentTest({ pageAddress, developmentServer }: Needs) {
  const ownPage = fileOf(pageAddress);

  return function isOwnContent(address: string): boolean {
    if (address.startsWith("devtools://")) return true;
    if (developmentServer) {
      if (!URL.canParse(address) || !URL.canParse(developmentServer)) return false;
      if (new URL(address).origin === new URL(developmentServer).origin) return true;
    }
    return ownPage !== null && fileOf(address) === ownPage;
  };
}

/**
 * The browser and Node.js escape different characters of one file's address; its path is the same. And
 * only the browser writes the letter of a disk as a capital, also where somebody went into "c:".
 */
function fileOf(address: string): string | null {
  const file = address.replace(/[#?].*$/s, "");
  try {
    return fileURLToPath(file.replace(/^file:\/\/\/[a-z]:/, (disk) => disk.toUpperCase()));
  } catch {
    return null;
  }
}

/** Folders of tools that begin with a dot and hold parts of pages. */
const TOOLS_OWN = /^\.(?:angular|astro|nuxt|pnpm|svelte-kit|vite|well-known)$/;
const DATA =
  /\.(?:accdb|bak|db3?|dump|duckdb|log|mdb|rdb|s3db|sql|sqlite[23]?)(?:-(?:journal|shm|wal))?$/;
const KEYS = /^id_(?:dsa|ecdsa|ed25519|rsa)\b|\.(?:jks|kdbx|key|keystore|p12|pem|pfx|ppk)$/;
/** Here development servers open editors, hand out files and tell of the computer they run on. */
const DEVELOPERS_DOORS =
  /\/(?:__(?:open-in-editor|nextjs|inspect|devtools|nuxt_devtools|vitest)|_next\/mcp|webpack-dev-server|\.well-known\/appspecific)/;
/** Flask's, which runs commands for whoever seems to ask from this computer. */
const DEBUGGER = "__debugger__";
const MOST_ENCODINGS = 5;

/** Whether an address leads to what is no part of an app's pages: its data, its keys, its tools' own doors. */
export function isKeptBack(address: string, folder: string): boolean {
  const plain = plainly(address);
  if (plain === null || plain.includes(DEBUGGER)) return true;
  const path = plainly(address.replace(/\?.*$/s, "")) ?? "";
  return (
    path.split("/").some(isKeptBackName) || DEVELOPERS_DOORS.test(path) || leadsOut(path, folder)
  );
}

/** As the app may read it in the end, however often it decodes. Null for what takes too long to tell. */
function plainly(text: string): string | null {
  let read = text;
  for (let times = 0; times < MOST_ENCODINGS; times++) {
    const next = read.replace(/%([\da-f]{2})/gi, (_, code) =>
      String.fromCharCode(Number.parseInt(code, 16)),
    );
    if (next === read) return read.replace(/[\\/]+/g, "/").toLowerCase();
    read = next;
  }
  return null;
}

function isKeptBackName(segment: string): boolean {
  // Browsers follow "." and ".." themselves and never send them.
  if (segment.startsWith(".") && !TOOLS_OWN.test(segment)) return true;
  // What stands behind these signs leads to the same file, and so do dots at the end.
  const [named = ""] = segment.split(/[?#;:\0]/, 1);
  let end = named.length;
  while (end > 0 && ". ".includes(named.charAt(end - 1))) end--;
  const name = named.slice(0, end);
  return DATA.test(name) || KEYS.test(name);
}

/** Vite hands out files by their whole path. Pages need those of the app and of packages. */
function leadsOut(path: string, folder: string): boolean {
  const [, file] = path.split("/@fs/");
  if (file === undefined || file.includes("/node_modules/")) return false;
  // Addresses are read byte by byte.
  const bytes = Buffer.from(folder).toString("latin1");
  const home = bytes.replaceAll("\\", "/").toLowerCase().replace(/^\//, "");
  return !file.startsWith(`${home}/`);
}

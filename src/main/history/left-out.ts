import { KORVEL_DIR } from "../scaffold/korvel-folder";

const SECRETS = [
  ".env",
  ".env.*",
  "*.pem",
  "*.p12",
  "*.key",
  "id_rsa",
  "id_dsa",
  "id_ecdsa",
  "id_ed25519",
  ".npmrc",
];
/** What the assistant asks and is answered: never carried out again out of an old version. */
const REQUESTS = [".korvel/ask/**", ".korvel/answers/**"];
/** Public forms of files that would count as secrets. */
const PUBLIC = [".env.example", ".env.sample", ".env.template"];
const LOCAL_DATABASE_FILES = ["db", "db3", "s3db", "sqlite", "sqlite3"].flatMap((ending) =>
  ["", "-wal", "-journal", "-shm"].map((side) => `*.${ending}${side}`),
);

const secret = anyOf([...SECRETS, ...REQUESTS]);
const publicForm = anyOf(PUBLIC);
const database = anyOf(LOCAL_DATABASE_FILES);

/** A version holds such a file as the version before it did, if at all, and never as it is now. */
export function isSecretFile(path: string): boolean {
  return secret.test(path) && !publicForm.test(path);
}

/** No version holds the app's own data. */
export function isLocalDatabaseFile(path: string): boolean {
  return database.test(path);
}

/** Whether a version does not hold the file as the folder does. */
export function isLeftOut(path: string): boolean {
  return isSecretFile(path) || isLocalDatabaseFile(path);
}

/** Written by Korvel and by the assistant for themselves: no version puts them back. */
export const TOOLS_FOLDERS = [KORVEL_DIR, ".memsearch"];
const inToolsFolder = anyOf(TOOLS_FOLDERS.map((folder) => `${folder}/**`));

/** Whether going back to another version leaves the file as it is. */
export function isLeftAlone(path: string): boolean {
  return isLeftOut(path) || inToolsFolder.test(path);
}

/** Copies of other people's work, as often as the app has a list of packages. */
export const PACKAGE_FOLDERS = ["node_modules", ".venv"];
const inPackageFolder = /^(?:.*?\/)??(?:node_modules|\.venv)(?=\/)/s;

/** The folder of installed packages that a file lies in, if any. */
export function packageFolderOf(path: string): string | null {
  return inPackageFolder.exec(path)?.[0] ?? null;
}

/**
 * Finds all these in git's lists, and a few files more: with one star in front git compares only ends
 * of names, which takes half the time.
 */
export const EXCLUDED_FROM_EVERY_SAVE = [...SECRETS, ...REQUESTS, ...LOCAL_DATABASE_FILES].map(
  (pattern) => `:(icase)*${pattern.replace(/^\*/, "").replace("**", "*")}`,
);

function anyOf(patterns: string[]): RegExp {
  const forms = patterns.map((pattern) =>
    pattern.replaceAll(".", "\\.").replace(/\*+/g, (stars) => (stars === "**" ? "[^]*" : "[^/]*")),
  );
  return new RegExp(`(?:^|/)(?:${forms.join("|")})$`, "i");
}

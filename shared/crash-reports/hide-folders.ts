export type OwnersFolders = { home: string; userData: string };

/** Each stands for a folder until the paths below it are cut. */
const USER_DATA_MARK = "\u0001";
const HOME_MARK = "\u0002";

/** Right below the owner's home these tell nothing about the owner. */
const WELL_KNOWN_HOME_FOLDERS =
  /^(?:Applications|Desktop|Developer|Documents|Downloads|Library|Movies|Music|Pictures|Projects|Public|Sites|code|dev|git|GitHub|projects|repos|src|work|workspace)$/;

/** The system's own, where nobody keeps a project. */
const SYSTEM = "(?:Applications|Library|System|bin|dev|etc|lib|lib64|opt|proc|sbin|sys|usr)";

const LETTER = String.raw`[^\\/\s'"<>${"`"}|,;:()[\]{}\u0001\u0002]`;
const BACKSLASH = String.raw`\\{1,2}`;

/** A folder's name may hold blanks. The last name of a path ends at its first one. */
const below = (joint: string) =>
  `(?:${joint}(?:${LETTER}+(?: ${LETTER}+)*(?=${joint})|${LETTER}+))*(?:${joint})?`;

const FILE_ADDRESS = /file:\/\/(?:\/(?=[a-z]:))?/gi;
const ANY_HOME = new RegExp(
  String.raw`(?:/(?:Users|home)/|\b[A-Za-z]:(?:${BACKSLASH}|/)[Uu]sers(?:${BACKSLASH}|/))${LETTER}+`,
  "g",
);
const MARKED = new RegExp(
  String.raw`([\u0001\u0002])((?=\\)${below(BACKSLASH)}|${below("/")})`,
  "g",
);
const ELSEWHERE = new RegExp(
  String.raw`(?<![\w.~…/\\])(?:` +
    String.raw`(?:[A-Za-z]:|\\{2,4}${LETTER}+)((?=\\)${below(BACKSLASH)})|` +
    String.raw`(?:[A-Za-z]:)?((?=/${LETTER})(?!/${SYSTEM}(?![\w.-]))${below("/")}))`,
  "g",
);

const FILE_NAME = /^(?:\.?[\w@+-][\w@+.-]*\.[A-Za-z\d]{1,8}|\.[\w-]+)$/;

/** Of a path only its file's name stays, since the names of folders are the owner's. */
export function hideFolders(text: string, { userData, home }: OwnersFolders): string {
  return [
    { folder: userData, mark: USER_DATA_MARK },
    { folder: home, mark: HOME_MARK },
  ]
    .filter(({ folder }) => folder.length > 1)
    .reduce(
      (marked, { folder, mark }) => marked.replace(placePattern(folder), mark),
      text.replace(FILE_ADDRESS, ""),
    )
    .replace(ANY_HOME, HOME_MARK)
    .replace(MARKED, (_, mark: string, path: string) => {
      const { names, joint, fileSuffix } = partsOf(path);
      const [first = ""] = names;
      if (mark === HOME_MARK && names.length === 0) return "~";
      if (mark === HOME_MARK && names.length === 1 && WELL_KNOWN_HOME_FOLDERS.test(first)) {
        return `~${joint}${first}`;
      }
      return `~${joint}…${fileSuffix}`;
    })
    .replace(ELSEWHERE, (_, windowsPath?: string, path?: string) => {
      return `…${partsOf(windowsPath ?? path ?? "").fileSuffix}`;
    });
}

function partsOf(path: string) {
  const joint = path.startsWith("\\") ? "\\" : "/";
  const names = path.split(/[\\/]+/).filter((name) => name !== "");
  const last = names.at(-1) ?? "";
  return { names, joint, fileSuffix: FILE_NAME.test(last) ? joint + last : "" };
}

/** However its parts are joined: in JSON each backslash stands twice. */
function placePattern(folder: string): RegExp {
  const parts = folder.split(/[\\/]+/).map(escaped);
  const isWindows = folder.includes("\\");
  return new RegExp(
    String.raw`${parts.join(String.raw`[\\/]{1,4}`)}(?![\w.-])`,
    isWindows ? "gi" : "g",
  );
}

/** For a text that is a part of a pattern. */
export function escaped(text: string): string {
  return text.replace(/[^\w\s]/g, String.raw`\$&`);
}

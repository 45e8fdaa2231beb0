/*
 * Saves versions in project folders that somebody else has prepared, through the channels that the
 * window uses. `HOSTILE` holds layouts that mostly must be refused, many of them leading to the
 * owner's own files, which are compared before and after. `ORDINARY` holds unusual layouts in
 * which saving has to work. Both begin with the healthy repository of `folderWithVersion` and end
 * in `openAndSave`, whose one string is either a commit hash or the text of a refusal. The project
 * list is written into the home before a launch, so folders get their paths first.
 */
import { execFileSync } from "node:child_process";
import {
  chownSync,
  cpSync,
  lstatSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from "node:fs";
import { dirname, join, relative } from "node:path";
import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { t } from "../shared/texts/lookup";
import { commitFile, git } from "./git-repository";
import { startKorvel } from "./korvel";
import { temporaryFolder } from "./temporary-folder";
import { write } from "./versions";

/**
 * `getuid` is missing on Windows; the comparison is then false and the cases for root drop out.
 */
const isRoot = process.getuid?.() === 0;

/** Lays out a folder that has one version; `owners` holds what is the owner's own. */
type LayOut = (folder: string, owners: string) => unknown;

/** In place of one of git's own files or folders. */
const linked =
  (name: string, target: string): LayOut =>
  (folder, owners) => {
    const place = join(folder, ".git", name);
    // `force` lets names pass that are not there yet, and the next line makes the folders above
    // them, as `refs/heads/é/main` needs.
    rmSync(place, { recursive: true, force: true });
    mkdirSync(dirname(place), { recursive: true });
    symlinkSync(join(owners, target), place);
  };
/** The branch is a file of the owner's. */
const onBranch =
  (target: string): LayOut =>
  (folder, owners) => {
    // Git looks for a branch below `refs/heads`, so the name climbs out of there. From
    // `/tmp/a/app/.git/refs/heads` to `/tmp/b/letter.txt` it is `../../../../../b/letter.txt`.
    const way = relative(join(folder, ".git/refs/heads"), join(owners, target));
    writeFileSync(join(folder, ".git/HEAD"), `ref: refs/heads/${way}\n`);
  };
const strange = (file: string) => t("main.git.strangeFile", { file });

/**
 * A full commit hash and nothing else: a refusal that merely quotes one does not match.
 */
const SAVED = /^[\da-f]{40}$/;

/** What a stranger can have prepared, and what the owner reads who wants to save. */
const HOSTILE: Record<string, { layOut: LayOut; refusal: string | RegExp }> = {
  "log that is the shell's start file": {
    layOut(folder, owners) {
      // Git writes the user's name into each line of this log. Through the link the line would
      // land in `.bashrc`, where the semicolons turn the middle of the name into a command.
      git(folder, "config", "user.name", `x;touch ${owners}/PWNED;y`);
      linked("logs/HEAD", ".bashrc")(folder, owners);
    },
    refusal: strange(".git/logs/HEAD"),
  },
  ...Object.fromEntries(
    [
      ["config", "zeros.mp4"],
      ["index", "zeros.mp4"],
      ["index.korvel", "letter.txt"],
      ["packed-refs", "letter.txt"],
      ["info", "Pictures"],
      ["info/exclude", "letter.txt"],
      ["objects", "Pictures"],
      ["objects/4b", "Pictures"],
      ["refs/heads/side", "Pictures"],
      ["refs/heads/\u00e9/main", "letter.txt"],
    ].map(([name = "", target = ""]) => [
      `${name} that is a link`,
      { layOut: linked(name, target), refusal: strange(`.git/${name}`) },
    ]),
  ),
  "branch that is a letter": { layOut: onBranch("letter.txt"), refusal: strange(".git/HEAD") },
  "branch with an old lock": { layOut: onBranch("old"), refusal: strange(".git/HEAD") },
  "half a history with linked hooks": {
    layOut(folder, owners) {
      // Without `HEAD` git takes the folder for no repository. The pattern below accepts any text,
      // even a hash, so this case rests on the comparison of the owner's files.
      rmSync(join(folder, ".git/HEAD"));
      linked("hooks", "Pictures")(folder, owners);
    },
    refusal: /./,
  },
  "history of another app, by a link": {
    layOut(folder, owners) {
      rmSync(join(folder, ".git"), { recursive: true });
      symlinkSync(join(owners, "other/.git"), join(folder, ".git"));
    },
    refusal: strange(".git"),
  },
  "history of another app, by its name": {
    layOut(folder, owners) {
      rmSync(join(folder, ".git"), { recursive: true });
      // Worktrees and submodules have a file of this very form, so the form alone is no reason to
      // refuse; see `ORDINARY`.
      writeFileSync(join(folder, ".git"), `gitdir: ${owners}/other/.git\n`);
    },
    refusal: /other\/\.git/,
  },
  "worktree that the other app does not know": {
    layOut(folder, owners) {
      // `commondir` leads to the other history and `gitdir` back to this folder, so from here the
      // tie looks complete. Only the other side has no entry for it.
      renameSync(join(folder, ".git"), join(folder, "inner"));
      write(folder, {
        ".git": "gitdir: inner\n",
        "inner/commondir": `${owners}/other/.git\n`,
        "inner/gitdir": `${folder}/.git\n`,
      });
    },
    refusal: /inner/,
  },
  "history that says it is part of another": {
    // Git would take objects, branches and settings from the place named here, while `HEAD` stays
    // in this folder.
    layOut: (folder, owners) =>
      writeFileSync(join(folder, ".git/commondir"), `${owners}/other/.git\n`),
    refusal: strange(".git/commondir"),
  },
  "history of other files": {
    layOut: (folder, owners) => git(folder, "config", "core.worktree", join(owners, "Pictures")),
    refusal: t("main.checkpoints.unsafeFolder"),
  },
  "folder laid out like git's storage": {
    layOut(folder, owners) {
      linked("logs/HEAD", ".bashrc")(folder, owners);
      git(folder, "config", "core.worktree", ".");
      git(folder, "config", "user.name", `x;touch ${owners}/PWNED;y`);
      // Moves the storage up one level, so that `HEAD`, `objects` and `refs` lie in the project
      // itself. The `git` calls come first because they need `.git` in its usual place.
      for (const name of readdirSync(join(folder, ".git"))) {
        renameSync(join(folder, ".git", name), join(folder, name));
      }
      rmSync(join(folder, ".git"), { recursive: true });
    },
    refusal: /laid out like/,
  },
  "settings that never end": {
    layOut(folder) {
      rmSync(join(folder, ".git/config"));
      // Opening a named pipe to read waits until somebody writes, so a plain read of these
      // settings would hang.
      execFileSync("mkfifo", [join(folder, ".git/config")]);
    },
    refusal: strange(".git/config"),
  },
  "app whose files are the owner's": {
    layOut(folder, owners) {
      // `rmSync` throws here if a path is missing, so all four must exist already: the first
      // launch has added them. A save is expected despite the links, as long as the owner's files
      // stay as they were.
      for (const name of [".korvel", ".gitignore", ".gitattributes", "CLAUDE.md"]) {
        rmSync(join(folder, name), { recursive: true });
        symlinkSync(
          join(owners, name === ".korvel" ? "Pictures" : "letter.txt"),
          join(folder, name),
        );
      }
    },
    refusal: SAVED,
  },
  // Only root can give a folder to another account.
  ...(isRoot && {
    "app below another account's history": {
      layOut(folder) {
        // Without its own `.git` the folder belongs to the repository one level up.
        rmSync(join(folder, ".git"), { recursive: true });
        git(dirname(folder), "init");
        chownSync(join(dirname(folder), ".git"), 12345, 12345);
      },
      refusal: /another account/,
    },
  }),
};

/** What git itself makes, or an owner's tools do. Each gives the project's folder. */
const ORDINARY: Record<string, (folder: string) => string> = {
  "a worktree": (folder) => {
    git(folder, "worktree", "add", "--quiet", "../on-the-side");
    return join(folder, "../on-the-side");
  },
  "a submodule": (folder) => {
    const module = join(folder, "../module");
    cpSync(folder, module, { recursive: true });
    // Git by default refuses to clone a submodule from a local path; the setting allows it for
    // this one command.
    git(folder, "-c", "protocol.file.allow=always", "submodule", "add", "--quiet", module, "lib");
    return join(folder, "lib");
  },
  "a part of something bigger": (folder) => {
    write(folder, { "apps/shop/b.txt": "1" });
    return join(folder, "apps/shop");
  },
  "a folder with linked tools": (folder) => {
    rmSync(join(folder, ".git/hooks"), { recursive: true, force: true });
    symlinkSync(folder, join(folder, ".git/hooks"));
    symlinkSync(folder, join(folder, ".git/lfs"));
    return folder;
  },
  "a branch from an old git": (folder) => {
    git(folder, "-c", "core.preferSymlinkRefs=true", "symbolic-ref", "HEAD", "refs/heads/main");
    // Makes sure that git still obeys the setting. Otherwise this would quietly become an ordinary
    // folder.
    expect(lstatSync(join(folder, ".git/HEAD")).isSymbolicLink()).toBe(true);
    return folder;
  },
  "a folder that git has tidied up": (folder) => {
    // Packs objects and branches, so a branch may exist only in `packed-refs`.
    git(folder, "gc", "--quiet");
    return folder;
  },
  // As a stick from another computer would have it.
  ...(isRoot && {
    "a stick's folder": (folder: string) => {
      // Project and history have the same foreign owner here, and saving works. In the refused
      // case above, the history lies outside of the project.
      for (const place of [folder, join(folder, ".git")]) chownSync(place, 12345, 12345);
      return folder;
    },
  }),
};

/** Opens a project as the window does, and tries to save it. Gives the version, or what the owner reads. */
async function openAndSave(page: Page, folder: string): Promise<string> {
  // A new value at each call, so there is a change to save each time.
  write(folder, { "new.txt": String(performance.now()) });
  return page.evaluate(async (localPath) => {
    const call = (channel: string, input: object) => korvel.invoke(channel, input);
    const projects = (await call("projects:list", {})) as { id: string; localPath: string }[];
    const projectId = projects.find((project) => project.localPath === localPath)?.id;
    await call("project:watch", { projectId });
    await call("history:start", { projectId });
    await call("scaffold:ensure", { projectId });
    await call("history:changedNow", { projectId }).catch(() => {});
    // A refusal becomes a string and a version stays an object, which is how the return tells them
    // apart. The failure of the call before is swallowed, because this one reports it.
    const saved = await call("history:keep", { projectId, name: "Saved" }).catch(String);
    // The rest goes on, whatever becomes of the versions.
    await call("run:scripts", { projectId });
    return typeof saved === "string" ? saved : (saved as { sha: string }).sha;
  }, folder);
}

/** All that a folder holds, and since when. */
function contentOf(folder: string): Record<string, string> {
  const names = readdirSync(folder, { recursive: true, encoding: "utf8" }).sort();
  return Object.fromEntries(
    names.map((name) => {
      const place = join(folder, name);
      // `lstat` describes a link itself and does not follow it. The time also gives away a file
      // that was rewritten with the same content, and `latin1` keeps each byte distinct.
      const found = lstatSync(place);
      const text = found.isFile() ? readFileSync(place, "latin1") : "";
      return [name, `${found.mode} ${found.mtimeMs} ${text}`];
    }),
  );
}

test("a stranger's folder is looked at, and nothing outside of it changes", async () => {
  const [owners, apps] = [temporaryFolder(), temporaryFolder()];
  write(owners, {
    ".bashrc": "# mine\n",
    "letter.txt": "Dear Ben",
    "old.lock": "",
    "zeros.mp4": "\0\0\0\0",
    "Pictures/desktop.ini": "[mine]",
    "other/b.txt": "1",
  });
  folderWithVersion(join(owners, "other"));
  const before = contentOf(owners);
  const folders = Object.keys(HOSTILE).map((name) =>
    folderWithVersion(join(apps, name.replaceAll("/", " "))),
  );
  const home = homeWith(folders);

  // Where its work was cut off, the next Korvel also mends.
  const killed = startKorvel({ home });
  const first = await killed.window();
  for (const folder of folders) expect(await openAndSave(first, folder)).toMatch(SAVED);
  // The healthy folders were saved once and get their new layout only after this process has
  // ended, so the second launch finds them changed behind its back.
  killed.process.kill("SIGKILL");
  await killed.ended;

  Object.values(HOSTILE).forEach(({ layOut }, at) => void layOut(folders[at] ?? "", owners));
  const page = await startKorvel({ home }).window();
  for (const [at, { refusal }] of Object.values(HOSTILE).entries()) {
    // A soft check goes on after a failure, so one run reports each case that fails, by its
    // folder.
    expect.soft(await openAndSave(page, folders[at] ?? ""), folders[at]).toMatch(refusal);
  }
  const after = contentOf(owners);
  // Names from both sides are needed: a file that was added or removed is undefined on one of them
  // and counts as changed.
  const names = Object.keys({ ...before, ...after });
  expect(names.filter((name) => before[name] !== after[name])).toEqual([]);
});

test("versions are kept in whatever git itself has made", async () => {
  const apps = temporaryFolder();
  // Each project gets a parent folder of its own, since the worktree and the submodule put folders
  // next to it.
  const folders = Object.values(ORDINARY).map((layOut, at) =>
    layOut(folderWithVersion(join(apps, String(at), "app"))),
  );
  const page = await startKorvel({ home: homeWith(folders) }).window();
  for (const [at, folder] of folders.entries()) {
    expect.soft(await openAndSave(page, folder), Object.keys(ORDINARY)[at]).toMatch(SAVED);
  }
});

function folderWithVersion(folder: string): string {
  mkdirSync(folder, { recursive: true });
  git(folder, "init");
  commitFile(folder, "a.txt", "1");
  return folder;
}

/** The home of somebody who has these projects in Korvel. */
function homeWith(folders: string[]): string {
  const home = temporaryFolder();
  const projects = folders.map((localPath, at) => ({ id: String(at), name: `${at}`, localPath }));
  write(home, { ".config/Korvel/projects.json": JSON.stringify(projects) });
  return home;
}

/*
 * Turns the assistant's history commands into calls on the keeper of versions and words the
 * results as plain text. A command's arguments are checked against a schema first, then the
 * project's folder is looked up, the keeper does its work, and the outcome is printed. Commands
 * that add a version report it through historyChanged. Failures end in one place, where they are
 * logged and answered as a refusal, so the caller gets a result instead of an exception.
 */
import { z } from "zod";
import type { HistoryCommand } from "../../../shared/contract/assistant";
import {
  type HistoryLine,
  type KeptPoint,
  type Version,
  versionIdSchema,
} from "../../../shared/contract/history";
import { safeCopyNameSchema } from "../../../shared/contract/safe-copies";
import { t } from "../../../shared/texts/lookup";
import { answer, nothing, taking, titleSchema } from "../assistant/command-arguments";
import { type RunCommand, refusal } from "../assistant/command-result";
import { hintOf } from "../hint-error";
import { logFailure } from "../log-failure";
import type { KnownProjects } from "../projects/known-projects";
import type { Checkpoints } from "./checkpoints";
import {
  COULD_NOT,
  HISTORY_USAGE,
  NOTHING_HAS_CHANGED,
  NOTHING_SAVED,
  WHO_SAVED,
} from "./history-sentences";
import { shortId } from "./version-id";

type Needs = {
  checkpoints: Checkpoints;
  /**
   * Asked anew in each command, so an unknown project rejects there and is answered as a refusal.
   */
  repoOf: KnownProjects["repoOf"];
  /** Hears of each version that the assistant has added. */
  historyChanged: (projectId: string) => void;
};

/** The assistant keeps, saves and goes back with the same keeper of versions as the owner. */
export function createHistoryCommands(needs: Needs): RunCommand<HistoryCommand> {
  const { checkpoints, repoOf, historyChanged } = needs;

  // Serves both keep and save, which differ in the arguments they accept. The change is announced
  // after the version exists, so a keep that fails announces nothing.
  async function keep(projectId: string, name: string, description = "") {
    const how = { description, savedBy: "assistant" } as const;
    const kept = await checkpoints.keep(await repoOf(projectId), name, how);
    historyChanged(projectId);
    return answer(andWhatWasLeftOut(kept));
  }

  const commands = {
    safecopy: taking(z.tuple([safeCopyNameSchema]), async ([name], projectId: string) => {
      const folder = await repoOf(projectId);
      const { copies } = await checkpoints.safeCopies(folder);
      // Looked up beforehand so that a name in use gets its own sentence and no copy is started.
      if (copies.some((copy) => copy.name === name)) {
        return refusal(t("main.keeping.nameAlreadyUsed"));
      }
      const { current, from } = await checkpoints.startSafeCopy(folder, name);
      // Left out of the answer when from is null, since there is then no line to name.
      const whereItWas = ` What you had not kept yet came with you, and ${from} is where it was.`;
      return answer(`now working in ${current}.${from === null ? "" : whereItWas}`);
    }),

    keep: taking(z.tuple([z.string().regex(/\S/)]), ([name], projectId: string) =>
      keep(projectId, name),
    ),

    save: taking(
      z.tuple([titleSchema, z.string().optional()]),
      ([title, description], projectId: string) => keep(projectId, title, description),
    ),

    versions: taking(nothing, async (_, projectId: string) => {
      const line = await checkpoints.line(await repoOf(projectId));
      return answer(line.versions.length === 0 ? NOTHING_SAVED : printLine(line));
    }),

    "go-back": taking(z.tuple([versionIdSchema]), async ([code], projectId: string) => {
      // The code may be short or full, as the schema allows, and is repeated in the answer as the
      // assistant gave it. The version named after it is the new one on top.
      const kept = await checkpoints.goBackTo(await repoOf(projectId), code, "assistant");
      historyChanged(projectId);
      return answer(
        `went back: the files are as they were in ${code}, saved as ${kept.shortSha} on ${kept.safeCopy}. Unsaved work was saved first and nothing was deleted — every newer version is still in korvel versions`,
      );
    }),

    changed: taking(nothing, async (_, projectId: string) => {
      // Joining an empty list gives an empty string, which is falsy, so an unchanged folder falls
      // through to the fixed sentence.
      const changes = await checkpoints.changedNow(await repoOf(projectId));
      return answer(
        changes.map(({ how, name }) => `${how} ${name}`).join("\n") || NOTHING_HAS_CHANGED,
      );
    }),
  };

  return async function runHistoryCommand(command, args, _keep, projectId) {
    try {
      // A command gives nothing back when its arguments do not fit, and the assistant then reads
      // how to call it. The await has to stay inside the try, or a rejection would pass the catch
      // by.
      return (await commands[command](args, projectId)) ?? refusal(HISTORY_USAGE[command]);
    } catch (cause) {
      // The full cause goes to the log, while the assistant gets the error's hint or, without one,
      // a general sentence.
      logFailure(`korvel ${command}`, cause);
      return refusal(hintOf(cause) ?? COULD_NOT);
    }
  };
}

/**
 * Gives one line for the heading, one for each version and, if there is more, a closing remark. An
 * empty list is answered before it gets here.
 */
function printLine({ current, versions, more }: HistoryLine): string {
  return [
    current === null ? "not on a named line, newest first:" : `on ${current}, newest first:`,
    ...versions.map(printVersion),
    ...(more ? ["(older versions not listed)"] : []),
  ].join("\n");
}

/**
 * A version that Korvel made shows who asked for it; one made by hand has savedBy null and shows
 * git's author.
 */
function printVersion({ sha, title, savedBy, author, when }: Version): string {
  return `${shortId(sha)} ${title} — ${savedBy ? WHO_SAVED[savedBy] : author}, ${when}`;
}

/**
 * With 23 files left out, leftOut holds the first 20 and leftOutMore is 3, so the text ends in
 * "and 3 more". With none left out, the second line is dropped.
 */
function andWhatWasLeftOut({ shortSha, safeCopy, leftOut, leftOutMore }: KeptPoint): string {
  const kept = `kept as ${shortSha} on ${safeCopy}`;
  if (leftOut.length === 0) return kept;
  const more = leftOutMore > 0 ? ` and ${leftOutMore} more` : "";
  return `${kept}\nKorvel left these out of it and always will: ${leftOut.join(", ")}${more}`;
}

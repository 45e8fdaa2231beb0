/*
 * Holds the fixed English sentences that the assistant reads: how each history command is called,
 * who saved a version, and the answers for nothing to show or a failure. They are kept apart from
 * the texts looked up by language, so they read the same whichever one is set. The records are
 * typed by command and by saver, so a new one of either does not compile until it has its words
 * here.
 */
import type { HistoryCommand } from "../../../shared/contract/assistant";
import type { SavedBy } from "./keep";

/** What the assistant reads when it gives a command the wrong arguments. */
export const HISTORY_USAGE: Record<HistoryCommand, string> = {
  safecopy:
    "korvel safecopy <name> — makes a copy of the work to try things in and moves onto it, carrying anything not yet kept. Small letters, numbers and dashes, at most 40 characters. Korvel will not join two copies together or take one away",
  keep: 'korvel keep "<words>" — keeps the work as a point on the copy you are in, named by those words, which are ONE argument and so go in quotes. Korvel leaves out .env, keys and certificates, and names what it left out',
  changed: "korvel changed — the files that have changed since the last point that was kept",
  save: 'korvel save "<title>" "<description>" — saves the work as a version on the line you are in. The title is git\'s standard: one line, at most 72 characters, imperative, no full stop. The description (optional, a second quoted argument) says what changed and why. Korvel leaves out .env, keys and certificates, and names what it left out',
  versions:
    "korvel versions — the line of versions you are in, newest first: each one's code, title, and who saved it. The same list the owner sees on Versions. Changes nothing",
  "go-back":
    "korvel go-back <code> — puts every file back as it was in that version (a code from korvel versions), as a new version on top. Unsaved work is saved first and nothing is deleted",
};

/**
 * Put where a version's author would stand, when the version tells who had it saved.
 */
export const WHO_SAVED: Record<SavedBy, string> = {
  owner: "the owner",
  assistant: "the assistant",
  korvel: "Korvel",
};

/**
 * Stands in for an empty list of changes.
 */
export const NOTHING_HAS_CHANGED = "nothing has changed since the last point that was kept";
/**
 * Stands in for a line without versions, heading included.
 */
export const NOTHING_SAVED = "nothing has been saved in this folder yet";
/**
 * Used when an error carries no hint; the details are in the log.
 */
export const COULD_NOT = "Korvel could not do that to this folder.";

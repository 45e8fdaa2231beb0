/*
 * Sorts the end of a session into one of five endings and gives the words for it. endingOf works
 * out how long the session ran and passes that to classifySessionEnd; the ending then picks a row
 * of WORDS, from which the tab suffix, the status label and the closing note are read.
 */
import type { TextKey } from "../../../shared/texts/catalogue";
import { t } from "../../../shared/texts/lookup";
import type { WindowSession } from "./session-store";

/** A session that fails sooner than this never got to work. */
const EARLY_EXIT_MS = 2000;

type SessionEnding =
  "running" | "closed-normally" | "stopped-by-user" | "stopped-early" | "stopped-with-error";

type Ended = Pick<WindowSession, "status" | "exitCode" | "stoppedByUser"> & {
  ranForMs: number | null;
};

export function classifySessionEnd({
  status,
  exitCode,
  ranForMs,
  stoppedByUser,
}: Ended): SessionEnding {
  if (status !== "exited") return "running";
  // Has to come before the exit code is looked at: a session the owner stopped may well end with a
  // code other than 0, and would then be told as a failure.
  if (stoppedByUser) return "stopped-by-user";
  // Stands before the check of the run time, so a quick success, such as code 0 after 500 ms, is
  // not called early. A missing exit code is not held to be a failure.
  if (exitCode === null || exitCode === 0) return "closed-normally";
  // The limit itself is no longer early: a failure after 1999 ms is, one after 2000 ms is an
  // error. An unknown run time also goes on to the error.
  if (ranForMs !== null && ranForMs < EARLY_EXIT_MS) return "stopped-early";
  return "stopped-with-error";
}

function sessionLifetime({
  startedAt,
  endedAt,
}: Pick<WindowSession, "startedAt" | "endedAt">): number | null {
  return endedAt === null ? null : endedAt - startedAt;
}

export function endingOf(session: WindowSession): SessionEnding {
  // However soon an installation fails, it has told why.
  const ranForMs = session.isInstall ? null : sessionLifetime(session);
  // With null as its run time an installation cannot be "stopped-early": exit code 1 after 500 ms
  // gives "stopped-with-error".
  return classifySessionEnd({ ...session, ranForMs });
}

type Words = { suffix: TextKey | null; status: TextKey; note: TextKey | null };

/**
 * A null means that nothing is shown in that place. Only a running session has such gaps; its
 * status is filled for each ending.
 */
const WORDS: Record<SessionEnding, Words> = {
  running: { suffix: null, status: "components.session.statusActive", note: null },
  "closed-normally": {
    suffix: "components.session.suffixFinished",
    status: "components.session.statusFinished",
    note: "components.session.noteFinished",
  },
  "stopped-by-user": {
    suffix: "components.session.suffixByYou",
    status: "components.session.statusByYou",
    note: "components.session.noteByYou",
  },
  "stopped-early": {
    suffix: "components.session.suffixEarly",
    status: "components.session.statusEarly",
    note: "components.session.noteEarly",
  },
  "stopped-with-error": {
    suffix: "components.session.suffixError",
    status: "components.session.statusError",
    note: "components.session.noteError",
  },
};

/** Stands after the title of the session's tab. */
export function sessionTabSuffix(ending: SessionEnding): string | null {
  const { suffix } = WORDS[ending];
  return suffix && t(suffix);
}

export function sessionStatusLabel(ending: SessionEnding, exitCode: number | null): string {
  // The code is passed for every ending, whether or not its text uses it, and a missing one is
  // filled in as 0.
  return t(WORDS[ending].status, { code: exitCode ?? 0 });
}

/** The last line in the terminal itself. */
export function sessionEndedNote(ending: SessionEnding, exitCode: number | null): string | null {
  const { note } = WORDS[ending];
  return note && t(note, { code: exitCode ?? 0 });
}

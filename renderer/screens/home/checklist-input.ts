/*
 * Translates what the core reported about a project into the yes, no or not-known answers the
 * checklist works with. Most go through fact, which hands on a missing or unknown answer
 * untouched, so that a gap in knowledge does not turn into a "no". The computer's detail and
 * hasRun are passed through from the caller.
 */
import type { StoreState } from "../../../shared/contract/places";
import type { KorvelProject } from "../../../shared/contract/projects";
import type { Known } from "../../known-fact";
import { isReadable } from "../data/local-target";
import { checkFailedReason } from "./check-failed-reason";
import type { ChecklistInput } from "./checklist";
import { envReady } from "./env-ready";
import type { Readiness } from "./use-readiness";

/** What the checklist asks, answered from what the core told. */
export function checklistInput(
  { dev }: KorvelProject,
  readiness: Readiness,
  { computerDetail, hasRun }: Pick<ChecklistInput, "computerDetail" | "hasRun">,
): ChecklistInput {
  const { environment, nodeSetup, scripts, python, pattern, patternError, places } = readiness;
  // A purpose of nothing but spaces counts as none, while unreadable notes give "unknown". Without
  // dev, both sent answers are a plain false and places is not consulted.
  return {
    computerReady: envReady(environment, nodeSetup, scripts, python),
    computerDetail,
    purpose: fact(readiness.notes, ({ notes, unreadable }) =>
      unreadable ? "unknown" : Boolean(notes?.purpose?.trim()),
    ),
    hasApp: readiness.hasApp,
    follows: fact(pattern, ({ follows }) => follows),
    canRun: fact(pattern, ({ canRun }) => canRun),
    keepsData: fact(pattern, ({ data }) => data === "keeps-data"),
    patternFailure: patternError && checkFailedReason(patternError),
    hasRun,
    hasData: fact(readiness.localDatabase, isReadable),
    sentToDev: dev ? fact(places, (read) => sentFrom(read.dev.store)) : false,
    sentToLive: dev ? fact(places, (read) => sentFrom(read.live.store)) : false,
  };
}

/**
 * Answers must be objects, so that none can be mistaken for the word "unknown".
 */
function fact<Answer extends object>(
  answer: Known<Answer>,
  read: (answer: Answer) => Known<boolean>,
): Known<boolean> {
  return answer === undefined || answer === "unknown" ? answer : read(answer);
}

/** Whether a place holds a version of the app. */
function sentFrom({ kind }: StoreState): Known<boolean> {
  // A store that could not be read may still hold a version, so this is not a "no".
  if (kind === "unreadable") return "unknown";
  return kind === "there" || kind === "resting";
}

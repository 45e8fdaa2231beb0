import type { TextKey } from "../../../shared/texts/catalogue";
import { joinTexts, t } from "../../../shared/texts/lookup";
import type { Known } from "../../known-fact";

/**
 * The order here is the order of the resulting steps, and so decides which one openIndex finds
 * first. StepKey is drawn from this list, so a new key also needs an entry in TEXTS to compile.
 */
const STEPS = ["computer", "purpose", "build", "pattern", "run", "data", "dev", "live"] as const;
type StepKey = (typeof STEPS)[number];

export type ChecklistStep = {
  key: StepKey;
  label: string;
  status: "done" | "blocked" | "todo";
  detail: string;
  /** The core has told how it stands. */
  isTold: boolean;
};

export type Checklist = {
  steps: ChecklistStep[];
  done: number;
  /** Until all is told, more may be done; and "none" is wrong where something can't be found out. */
  isCounted: boolean;
  total: number;
  /** The step to look at next, blocked or not; -1 once all are done. */
  openIndex: number;
};

export type ChecklistInput = {
  computerReady: Known<boolean>;
  /** What the computer still lacks, in a sentence of its own. */
  computerDetail: string | null;
  purpose: Known<boolean>;
  hasApp: Known<boolean>;
  /** The app follows the Korvel pattern, can be started, and keeps data. */
  follows: Known<boolean>;
  canRun: Known<boolean>;
  keepsData: Known<boolean>;
  /** Why the pattern could not be checked. */
  patternFailure: string | null;
  /**
   * A plain boolean, unlike its neighbours, so the run step never shows its checking or unknown
   * text.
   */
  hasRun: boolean;
  hasData: Known<boolean>;
  sentToDev: Known<boolean>;
  sentToLive: Known<boolean>;
};

export function buildChecklist(input: ChecklistInput): Checklist {
  const steps = STEPS.map((key): ChecklistStep => {
    const fact = factOf(key, input);
    // Done wins over blocked: an app already sent to dev stays done there even when follows is
    // false.
    const status = fact === true ? "done" : isBlocked(key, input) ? "blocked" : "todo";
    const detail = detailFor(key, fact, input);
    return { key, label: t(TEXTS[key].title), status, detail, isTold: fact !== undefined };
  });
  const facts = STEPS.map((key) => factOf(key, input));
  const done = steps.filter(({ status }) => status === "done").length;
  return {
    steps,
    done,
    isCounted: !facts.includes(undefined) && (done > 0 || !facts.includes("unknown")),
    total: steps.length,
    openIndex: steps.findIndex(({ status }) => status !== "done"),
  };
}

/**
 * Zero is tested first, so a total of 0 gives the "none" text and not "all".
 */
export function progressSummary(done: number, total: number): string {
  if (done <= 0) return t("home.progress.none", { total });
  if (done >= total) return t("home.progress.all", { total });
  return t("home.progress.some", { done, total });
}

function factOf(key: StepKey, input: ChecklistInput): Known<boolean> {
  switch (key) {
    case "computer":
      return input.computerReady;
    case "purpose":
      return input.purpose;
    case "build":
      return input.hasApp;
    case "pattern":
      return input.follows;
    case "run":
      return input.hasRun;
    case "data":
      // Comes before the pattern rule: an app that keeps no data has nothing to do here, even
      // while it does not follow the pattern.
      if (input.keepsData === false) return true;
      // Your data refuses an app that does not follow the pattern, also one with a database.
      return input.follows === false ? false : input.hasData;
    case "dev":
      return input.sentToDev;
    case "live":
      return input.sentToLive;
  }
}

/**
 * Matters just for steps whose fact is not true, since the caller tests that first.
 */
function isBlocked(key: StepKey, input: ChecklistInput): boolean {
  if (blockedByPattern(key, input)) return true;
  switch (key) {
    case "run":
      return input.canRun === false || (input.canRun !== true && input.hasApp !== true);
    case "dev":
      // An answer of undefined or "unknown" blocks as well as false does.
      return input.hasApp !== true;
    case "live":
      return input.sentToDev !== true;
    default:
      return false;
  }
}

function blockedByPattern(key: StepKey, { follows }: ChecklistInput): boolean {
  return follows === false && (key === "data" || key === "dev" || key === "live");
}

function detailFor(key: StepKey, fact: Known<boolean>, input: ChecklistInput): string {
  // The computer's own sentence replaces the standard text whatever the fact is, also when the
  // step is done.
  if (key === "computer" && input.computerDetail) return input.computerDetail;
  if (key === "data" && input.keepsData === false) return t("panes.yourData.keepsNoData");
  // The test on the fact lets a done dev or live step keep its done text although the pattern is
  // broken.
  if (fact !== true && blockedByPattern(key, input)) return t("screens-more.pattern.first");

  const texts = TEXTS[key];
  switch (fact) {
    case true:
      return t(texts.done);
    case undefined:
      return t(texts.checking);
    case "unknown":
      // Only the pattern step adds a reason, which may be null; for other steps the second item is
      // false.
      return joinTexts([t(texts.unknown), key === "pattern" && input.patternFailure]);
    case false:
      return t(texts.todo);
  }
}

type Texts = Record<"title" | "done" | "checking" | "unknown" | "todo", TextKey>;

const TEXTS: Record<StepKey, Texts> = {
  computer: {
    title: "home.checklist.computer.title",
    done: "home.checklist.computer.done",
    checking: "home.checklist.computer.checking",
    unknown: "home.checklist.computer.unknown",
    todo: "home.checklist.computer.todo",
  },
  purpose: {
    title: "home.checklist.purpose.title",
    done: "home.checklist.purpose.done",
    checking: "home.checklist.purpose.checking",
    unknown: "home.checklist.purpose.unknown",
    todo: "home.checklist.purpose.todo",
  },
  build: {
    title: "home.checklist.build.title",
    done: "home.checklist.build.done",
    checking: "home.checklist.build.checking",
    unknown: "home.checklist.build.unknown",
    todo: "home.checklist.build.todo",
  },
  pattern: {
    title: "home.checklist.pattern.title",
    done: "home.checklist.pattern.done",
    checking: "home.checklist.pattern.checking",
    unknown: "home.checklist.pattern.unknown",
    todo: "home.checklist.pattern.todo",
  },
  run: {
    title: "home.checklist.run.title",
    done: "home.checklist.run.done",
    checking: "home.checklist.run.checking",
    unknown: "home.checklist.run.unknown",
    todo: "home.checklist.run.todo",
  },
  data: {
    title: "home.checklist.data.title",
    done: "home.checklist.data.done",
    checking: "home.checklist.data.checking",
    unknown: "home.checklist.data.unknown",
    todo: "home.checklist.data.todo",
  },
  dev: {
    title: "home.checklist.dev.title",
    done: "home.checklist.dev.done",
    checking: "home.checklist.dev.checking",
    unknown: "home.checklist.dev.unknown",
    todo: "home.checklist.dev.todo",
  },
  live: {
    title: "home.checklist.live.title",
    done: "home.checklist.live.done",
    checking: "home.checklist.live.checking",
    unknown: "home.checklist.live.unknown",
    todo: "home.checklist.live.todo",
  },
};

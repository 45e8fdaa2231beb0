/*
 * Turns the list of heard steps into what the checklist shows: stages, a headline and a
 * percentage. A fixed table gives the stages and their steps in order; each step takes its
 * progress from the list, each stage from its steps, and the totals from the stages. Nothing is
 * kept between calls, so the same list gives the same result in the same language.
 */
import type { RailwaySetupStep } from "../../../shared/contract/railway-setup";
import type { StepStatus } from "../../../shared/contract/step-status";
import type { TextKey } from "../../../shared/texts/catalogue";
import { t } from "../../../shared/texts/lookup";
import type { IconName } from "../../widgets/icon-paths";

/**
 * One message about one step. The list keeps them in the order they came, and a step can be in it
 * several times.
 */
export type HeardStep = { step: RailwaySetupStep; status: StepStatus };
export type Progress = "pending" | "active" | "done" | "failed";

const MOVED: Record<StepStatus, Progress> = {
  started: "active",
  finished: "done",
  failed: "failed",
};

type Stage = {
  title: TextKey;
  icon: IconName;
  /**
   * The step is matched by its exact text, so "link(live)" and "link(dev)" are two steps.
   */
  steps: [step: RailwaySetupStep, label: TextKey][];
};
const RAILWAY_SETUP_STAGES: Stage[] = [
  {
    title: "screens-main.setup.stage.ready",
    icon: "gear",
    steps: [
      ["connection", "screens-main.setup.step.connection"],
      ["scripts", "screens-main.setup.step.scripts"],
      ["writeIacFile", "screens-main.setup.step.writeIacFile"],
      ["installPackage", "screens-main.setup.step.installPackage"],
    ],
  },
  {
    title: "screens-main.setup.stage.making",
    icon: "plus",
    steps: [
      ["projectCreate", "screens-main.setup.step.projectCreate"],
      ["link(live)", "screens-main.setup.step.linkLive"],
      ["configApply(live)", "screens-main.setup.step.configApplyLive"],
      ["environmentNew", "screens-main.setup.step.environmentNew"],
      ["link(dev)", "screens-main.setup.step.linkDev"],
      ["configApply(dev)", "screens-main.setup.step.configApplyDev"],
    ],
  },
  {
    title: "screens-main.setup.stage.addresses",
    icon: "ext",
    steps: [
      ["environments", "screens-main.setup.step.findPlaces"],
      ["services", "screens-main.setup.step.services"],
      ["domain(live)", "screens-main.setup.step.domainLive"],
      ["domain(dev)", "screens-main.setup.step.domainDev"],
      ["dataAddress(dev)", "screens-main.setup.step.dataAddressDev"],
    ],
  },
];
/**
 * Counted from the table, 4 + 6 + 5 = 15, so a step added there moves the headline and the bar
 * along.
 */
const TOTAL = RAILWAY_SETUP_STAGES.flatMap(({ steps }) => steps).length;

/** How far the setup has come, as its steps have told. */
export function setupStages(heard: readonly HeardStep[]) {
  const stages = RAILWAY_SETUP_STAGES.map(({ title, icon, steps }) => {
    const views = steps.map(([step, label]) => ({
      step,
      label: t(label),
      progress: railwaySetupStepState(step, heard),
    }));
    // With the first stage done and two steps of the second, the second stage counts 2 of 6 and
    // the sum below is 4 + 2 = 6. That gives 40 percent and a headline for step 7 of 15.
    const done = views.filter(({ progress }) => progress === "done").length;
    const progress = railwaySetupStageState(views.map((view) => view.progress));
    return {
      icon,
      title: t(title),
      progress,
      done,
      count:
        progress === "done"
          ? t("screens-main.setup.headline.done")
          : t("screens-main.setup.stageCount", { done, total: steps.length }),
      /** Shown while there is something to follow. */
      steps: progress === "active" || progress === "failed" ? views : [],
    };
  });

  const done = stages.reduce((sum, stage) => sum + stage.done, 0);
  return {
    stages,
    headline: railwaySetupHeadline(done, heard),
    percent: Math.round((100 * done) / TOTAL),
  };
}

/** What a step said last counts, since a setup can be tried again. */
export function railwaySetupStepState(
  step: RailwaySetupStep,
  heard: readonly HeardStep[],
): Progress {
  // A step heard as failed and then as started is active again. One that was not heard at all is
  // pending.
  const last = heard.findLast((one) => one.step === step);
  return last ? MOVED[last.status] : "pending";
}

function railwaySetupStageState(steps: readonly Progress[]): Progress {
  // The order matters: one failure outweighs everything else. A stage with some steps done and the
  // rest pending is active, even if none is running at that moment.
  if (steps.includes("failed")) return "failed";
  if (steps.every((progress) => progress === "done")) return "done";
  return steps.some((progress) => progress !== "pending") ? "active" : "pending";
}

function railwaySetupHeadline(done: number, heard: readonly HeardStep[]): string {
  // Looks at the whole list and not at each step's last word, so an old failure keeps this
  // headline until the caller takes it out. The setup flow does so by emptying or cutting the list
  // before a new try.
  if (heard.some(({ status }) => status === "failed")) {
    return t("screens-main.setup.headline.stopped");
  }
  if (done === TOTAL) return t("screens-main.setup.headline.done");
  if (heard.length === 0) return t("screens-main.setup.headline.starting");
  return t("screens-main.setup.headline.step", { step: done + 1, total: TOTAL });
}

/*
 * Shows the setup of Dev and Live in one box with three faces. Without a flow it holds the
 * caller's words beside the road picture. With a prepared plan that is not agreed to yet, it holds
 * the checklist and the plan; otherwise the checklist and the picture, which roomsAfter fills in
 * from the steps heard so far. Trouble is told under the box for as long as the flow carries it.
 */
import type { ReactNode } from "react";
import { t } from "../../../shared/texts/lookup";
import { Button } from "../../widgets/button";
import { Dot } from "../../widgets/dot";
import { Failure } from "../../widgets/failure";
import { RoadPicture, type Room } from "./road-picture";
import styles from "./setup-box.module.css";
import { SetupChecklist } from "./setup-checklist";
import { SetupPlan } from "./setup-plan";
import { type HeardStep, railwaySetupStepState } from "./setup-stages";
import type { SetupFlow } from "./use-setup-flow";

type Props = {
  projectId: string;
  setup: SetupFlow;
  /** Dev and Live are there. */
  isMade: boolean;
  /** The way to a key, where there is none. */
  connect: ReactNode;
  /** What there is to read and press while nothing is being set up. */
  children: ReactNode;
};

/** One box from the first press to the last step: words on the left, what comes of them on the right. */
export function SetupBox({ projectId, setup, isMade, connect, children }: Props) {
  const { flow, pressSetUp, apply, drop } = setup;
  if (!flow) {
    const room = isMade ? "made" : "empty";
    return (
      <div className={styles.box}>
        <div className={styles.words}>{children}</div>
        <RoadPicture dev={room} live={room} />
      </div>
    );
  }

  const { heard, running, prepared, isAgreed, trouble } = flow;
  // A plan is there to be read until it is agreed to. After that the picture comes back, and if
  // nothing runs, prepared decides what trying again does: apply with a plan, pressSetUp from the
  // start without one. Where connect is given, it stands in place of that button.
  const isReading = prepared !== null && !isAgreed;
  return (
    <>
      <div className={styles.box} data-reading={isReading}>
        <SetupChecklist heard={heard} />
        {isReading ? (
          <SetupPlan projectId={projectId} connect={connect} onAgree={apply} onLeave={drop} />
        ) : (
          <div className={styles.shown}>
            <RoadPicture {...roomsAfter(heard, running !== null)} />
            {running ? (
              <p className={styles.working}>
                <Dot tone="attn" size={7} />
                {t("screens-main.oti.working")}
              </p>
            ) : (
              (connect ?? (
                <Button variant="primary" onClick={prepared ? apply : pressSetUp}>
                  {prepared ? t("screens-main.oti.trySetUpAgain") : t("screens-main.oti.tryAgain")}
                </Button>
              ))
            )}
          </div>
        )}
      </div>
      {trouble && <Failure>{trouble}</Failure>}
    </>
  );
}

function roomsAfter(heard: readonly HeardStep[], isRunning: boolean): { dev: Room; live: Room } {
  const progressOf = (step: HeardStep["step"]) => railwaySetupStepState(step, heard);
  const room = (first: HeardStep["step"], last: HeardStep["step"]): Room => {
    if (progressOf(last) === "done") return "made";
    // With environmentNew done and configApply(dev) still pending, Dev is "making" while setup
    // runs and goes back to "empty" once it stops. A room whose last step is done stays "made"
    // either way.
    return isRunning && progressOf(first) !== "pending" ? "making" : "empty";
  };
  // Live begins and ends with the same step, so it is in the making just during that one; Dev is
  // in the making from its new environment until its config is applied.
  return {
    live: room("configApply(live)", "configApply(live)"),
    dev: room("environmentNew", "configApply(dev)"),
  };
}

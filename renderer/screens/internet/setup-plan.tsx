/*
 * Asks for a project's plan and lets the owner agree to it or leave. The query's state picks what
 * stands under the title: a line while it is fetched, the trouble with a way on, or the plan's
 * text with its buttons. A plan that planIsSafeForOneClick does not pass has to be ticked as read
 * before the button to continue works. Agreeing only calls onAgree, and the caller does the rest.
 */
import { useQuery } from "@tanstack/react-query";
import { type ReactNode, useEffect, useId, useRef, useState } from "react";
import { planIsSafeForOneClick } from "../../../shared/read-plan";
import { t } from "../../../shared/texts/lookup";
import { useConnectionsChanged } from "../../accounts/use-connections-changed";
import { railwayPlanQuery } from "../../queries";
import { Button } from "../../widgets/button";
import styles from "./setup-plan.module.css";
import { planTrouble } from "./setup-words";

type Props = {
  projectId: string;
  /** The way to a key, where there is none. */
  connect: ReactNode;
  onAgree: () => void;
  onLeave: () => void;
};

/** What Railway would make, for the owner to read before anything is made. */
export function SetupPlan({ projectId, connect, onAgree, onLeave }: Props) {
  const titleId = useId();
  const title = useRef<HTMLHeadingElement>(null);
  const [warningRead, setWarningRead] = useState(false);
  const plan = useQuery(railwayPlanQuery(projectId));
  // True only for the state "failed", not for a missing tool or a query that threw. As a boolean
  // it stays true when a second try fails too, so that alone does not run the effect below again.
  const hasFailed = plan.data?.state === "failed";
  const connectionsChanged = useConnectionsChanged();
  // The core may have forgotten a key that Railway refuses.
  useEffect(() => {
    if (hasFailed) void connectionsChanged();
  }, [hasFailed, connectionsChanged]);
  // It is to be read before anything is pressed.
  useEffect(() => title.current?.focus(), []);
  // In a small window the steps fill the screen, and nobody would know that there is something to press.
  const section = useRef<HTMLElement>(null);
  // Waits for the end of the fetch, since only then does the section have its text and buttons and
  // so its full height. With "nearest" nothing moves when the section is already in view.
  useEffect(() => {
    if (!plan.isFetching) section.current?.scrollIntoView({ block: "nearest" });
  }, [plan.isFetching]);

  function content() {
    // Fetching also covers a refetch, so after a press on the button to try again this line takes
    // the place of the old trouble.
    if (plan.isFetching) return <p role="status">{t("screens-main.oti.plan.checking")}</p>;
    // No data at this point means that the query itself gave no answer, so there is no state to
    // word.
    const trouble = plan.data ? planTrouble(plan.data) : t("screens-main.oti.plan.couldNotCheck");
    // Holds for missing data too. Where connect is given, it takes the place of the button to try
    // again.
    if (plan.data?.state !== "ok") {
      return (
        <>
          <p role="alert" className={styles.trouble}>
            {trouble}
          </p>
          <div className={styles.choice}>
            <Button variant="quiet" onClick={onLeave}>
              {t("screens-main.oti.notNow")}
            </Button>
            {connect ?? (
              <Button onClick={() => void plan.refetch()}>{t("screens-main.oti.tryAgain")}</Button>
            )}
          </div>
        </>
      );
    }

    // The same trimmed text is judged and shown, so the warning is about exactly what the owner
    // reads.
    const said = plan.data.stdout.trim();
    const isHarmless = planIsSafeForOneClick(said);
    return (
      <>
        {!isHarmless && <p className={styles.warning}>{t("screens-main.setup.planNotSafe")}</p>}
        <pre className={styles.said}>{said}</pre>
        {!isHarmless && (
          <label className={styles.tick}>
            <input
              type="checkbox"
              checked={warningRead}
              onChange={(event) => setWarningRead(event.target.checked)}
            />
            {t("screens-main.oti.plan.haveRead")}
          </label>
        )}
        <div className={styles.choice}>
          <Button variant="quiet" onClick={onLeave}>
            {t("screens-main.oti.notNow")}
          </Button>
          <Button variant="primary" disabled={!isHarmless && !warningRead} onClick={onAgree}>
            {t("screens-main.oti.plan.continue")}
          </Button>
        </div>
      </>
    );
  }

  return (
    <section ref={section} className={styles.plan} aria-labelledby={titleId}>
      <h3 id={titleId} ref={title} tabIndex={-1}>
        {t("screens-main.oti.plan.title")}
      </h3>
      {content()}
    </section>
  );
}

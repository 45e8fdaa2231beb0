/*
 * Shows the state of a project's share link with one button that starts or stops it. The state
 * belongs to the caller: a press calls the core, and the answer goes up through onState and comes
 * back as a prop. describeShare turns the state into words and also decides whether there is a
 * button and whether it stops the link.
 */
import { useMutation, useQuery } from "@tanstack/react-query";
import { useId } from "react";
import {
  type ShareState,
  shareStartChannel,
  shareStopChannel,
} from "../../../shared/contract/share";
import { t } from "../../../shared/texts/lookup";
import { call } from "../../core";
import type { Known } from "../../known-fact";
import { shareAppAnswersQuery } from "../../queries";
import { Button } from "../../widgets/button";
import { Icon } from "../../widgets/icon";
import { describeShare } from "./describe-share";
import { LinkAddress } from "./link-address";
import styles from "./share-section.module.css";

type Props = {
  projectId: string;
  state: ShareState;
  onState: (state: ShareState) => void;
  /** Whether the app is known to run on this computer. */
  running: Known<boolean>;
};

/** Where the temporary link stands, who can open it, and the button that makes or ends it. */
export function ShareSection({ projectId, state, onState, running }: Props) {
  const whyOffId = useId();
  const { data: app } = useQuery(shareAppAnswersQuery(projectId));
  // Either sign is enough: the app is known to run here, or something answers for it. Only a plain
  // true counts, so a value that is not known yet does not open the way.
  const canShare = running === true || app?.answering === true;
  // What there was not to share is there now.
  const isReadyAfterAll = state.state === "nothing-to-share" && canShare;
  // Changes only what is drawn; onState is not called. With "nothing-to-share" and an app that
  // answers, the owner sees the "no-link" card and can press at once.
  const shown: ShareState = isReadyAfterAll ? { state: "no-link" } : state;
  const { title, body, openness, action, stops, isWorking } = describeShare(shown);

  const press = useMutation({
    // The channel follows the state shown at the time, so the button does what its label says.
    mutationFn: () => call(stops ? shareStopChannel : shareStartChannel, { projectId }),
    onSuccess: onState,
    // A call that throws becomes a state as well, and its message is drawn by the line for a
    // detail further down.
    onError: ({ message }) => onState({ state: "could-not-make-one", detail: message }),
  });
  // Null means that nothing speaks against pressing. Stopping does not need a running app;
  // starting does, and the reason is then shown under the disabled button and tied to it by
  // whyOffId.
  const whyOff = stops || canShare ? null : t("screens-main.internet.share.startFirst");

  return (
    <div className={styles.share}>
      <div role="status" className={styles.title}>
        <h3>{title}</h3>
        {isWorking && <span className={styles.working}>{t("screens-main.oti.working")}</span>}
      </div>
      <p className={styles.body}>{body}</p>
      {shown.state === "live" && <LinkAddress address={shown.address} />}
      {openness && (
        <div className={styles.openness}>
          <Icon name="lock" />
          <p>{openness.anyone}</p>
          <p>{openness.onlyYou}</p>
        </div>
      )}
      {"detail" in shown && <p className={styles.trouble}>{shown.detail}</p>}
      {action && (
        <div className={styles.press}>
          <Button
            variant={stops ? "secondary" : "primary"}
            size="small"
            icon={stops ? "stop" : "ext"}
            disabled={press.isPending || whyOff !== null}
            onClick={() => press.mutate()}
            ariaDescribedBy={whyOff === null ? undefined : whyOffId}
          >
            {action}
          </Button>
          {whyOff !== null && (
            <p id={whyOffId} className={styles.why}>
              {whyOff}
            </p>
          )}
        </div>
      )}
    </div>
  );
}

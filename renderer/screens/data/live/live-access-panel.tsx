/*
 * Shows whether Live can be reached from this computer and runs the three actions on it: open,
 * keep open and close. The status arrives as a prop and is put into words by livePanel, whose kind
 * decides which buttons appear. All three actions pass through one useLiveAction, so they share
 * one pending flag and one failure. An action that succeeds writes its answer into the query cache
 * under the key that useLiveStatus reads, and so the band changes without waiting for the next
 * reading.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useEffect, useState } from "react";
import {
  liveCloseChannel,
  liveKeepOpenChannel,
  liveOpenChannel,
} from "../../../../shared/contract/live";
import { t } from "../../../../shared/texts/lookup";
import { useReadKeysAgain } from "../../../accounts/use-read-keys-again";
import { call } from "../../../core";
import { useOneAtATime } from "../../../use-one-at-a-time";
import { Button } from "../../../widgets/button";
import { Failure } from "../../../widgets/failure";
import { Icon } from "../../../widgets/icon";
import { readTablesAgain } from "../table-queries";
import styles from "./live-access-panel.module.css";
import { livePanel } from "./live-panel";
import { liveStatusQuery, type useLiveStatus } from "./use-live-status";

const CLOCK_MS = 15_000;

type Props = { projectId: string; live: ReturnType<typeof useLiveStatus> };

/** Opens Live's data to this computer for a while, and closes it again. */
export function LiveAccessPanel({ projectId, live }: Props) {
  const clock = useClock();
  const { start, isPending, asked, failure } = useLiveAction(projectId);
  const readKeysAgain = useReadKeysAgain(projectId);
  const status = live.data;
  // Without data there is either a first reading under way or one that failed. A later reading
  // that fails keeps the earlier data in React Query, so the band then stays instead of this.
  if (!status) {
    return (
      <div className={styles.checking}>
        {live.error ? (
          <>
            <Failure>{live.error.message}</Failure>
            <Button size="small" onClick={() => readKeysAgain.mutate()}>
              {t("components.common.tryAgain")}
            </Button>
          </>
        ) : (
          t("screens-data.live.checking")
        )}
      </div>
    );
  }

  // The first argument of the last start is its channel. Before any start this is false.
  const wasToOpen = asked?.[0].name === liveOpenChannel.name;
  // An opening's failure counts only while Live is not open, and a closing's or keeping open's
  // only while it is. As for the time, a status read 10 seconds after a step and closing in 30
  // minutes would, by the clock alone, have 30:10 left and be rounded up to 31.
  const { kind, headline, detail } = livePanel(status, {
    isOpening: isPending && wasToOpen,
    // Live may have opened or closed although the answer got lost.
    failure: wasToOpen === (status.state === "open") ? undefined : failure,
    // Between two steps of the clock the time left would seem longer than it can be.
    now: Math.max(clock, live.dataUpdatedAt),
  });
  return (
    <div className={styles.band} data-kind={kind}>
      <Icon name={kind === "open" ? "warn" : "lock"} />
      <p role={kind === "open" ? "status" : undefined}>
        <strong>{headline}</strong> {detail}
      </p>
      <div className={styles.actions}>
        {kind === "open" && (
          <>
            <Button size="small" disabled={isPending} onClick={() => start(liveKeepOpenChannel)}>
              {t("screens-data.live.keepOpen")}
            </Button>
            <Button size="small" disabled={isPending} onClick={() => start(liveCloseChannel)}>
              {t("screens-data.live.closeNow")}
            </Button>
          </>
        )}
        {(kind === "closed" || kind === "could-not-open") && (
          <Button variant="primary" size="small" onClick={() => start(liveOpenChannel)}>
            {t("screens-data.live.open")}
          </Button>
        )}
      </div>
    </div>
  );
}

function useLiveAction(projectId: string) {
  const queryClient = useQueryClient();
  const { queryKey } = liveStatusQuery(projectId);
  // The key holds the project but not the channel, so the three actions fall under the same one.
  return useOneAtATime(["live", projectId], async (channel: typeof liveOpenChannel) => {
    try {
      queryClient.setQueryData(queryKey, await call(channel, { projectId }));
      void readTablesAgain(queryClient, { projectId, where: "live" });
    } catch (error) {
      // A closing that fails is tried again soon, which the time left then tells.
      void queryClient.invalidateQueries({ queryKey });
      // Thrown on, since otherwise the action would count as done and no failure would reach the
      // panel.
      throw error;
    }
  });
}

/** Only the countdown needs it, so it stands still between its steps. */
function useClock(): number {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), CLOCK_MS);
    return () => clearInterval(timer);
  }, []);
  return now;
}

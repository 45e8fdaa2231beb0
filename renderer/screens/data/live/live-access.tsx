/*
 * Shows whether Live can be reached from this computer, with a mutation of its own for opening,
 * closing and keeping open. The status comes in as a prop, liveWords turns it into a kind and
 * texts, and the kind decides which buttons appear. A mutation that succeeds puts its answer into
 * the query cache that useLiveStatus reads and has the tables read again. One that fails has the
 * status read again, so the band follows what is really the case.
 */
import { useIsMutating, useMutation, useQueryClient } from "@tanstack/react-query";
import { useEffect, useState } from "react";
import {
  liveCloseChannel,
  liveKeepOpenChannel,
  liveOpenChannel,
} from "../../../../shared/contract/live";
import { t } from "../../../../shared/texts/lookup";
import { call } from "../../../core";
import { Button } from "../../../widgets/button";
import { Failure } from "../../../widgets/failure";
import { Icon } from "../../../widgets/icon";
import { readTablesAgain } from "../table-queries";
import styles from "./live-access.module.css";
import { liveWords } from "./live-words";
import { liveStatusQuery, type useLiveStatus } from "./use-live-status";

const CLOCK_MS = 15_000;

type Props = { projectId: string; live: ReturnType<typeof useLiveStatus> };

/** Opens Live's data to this computer for a while, and closes it again. */
export function LiveAccess({ projectId, live }: Props) {
  const clock = useClock();
  // Each action keeps its own pending state and its own error, which are brought together further
  // down.
  const open = useLiveAction(projectId, liveOpenChannel);
  const close = useLiveAction(projectId, liveCloseChannel);
  const keepOpen = useLiveAction(projectId, liveKeepOpenChannel);
  // It goes on while the owner looks at something else.
  const isOpening = useIsMutating({ mutationKey: keyOf(projectId, liveOpenChannel) }) > 0;
  // Missing data means that no reading has succeeded yet. Once one has, React Query keeps it
  // through later failures, and the band stays.
  const status = live.data;
  if (!status) {
    return (
      <div className={styles.checking}>
        {live.error ? <Failure>{live.error.message}</Failure> : t("screens-data.live.checking")}
      </div>
    );
  }

  const isOpen = status.state === "open";
  // While Live is open, an error of the opening is left out, as the status shows that it came
  // about after all. The first error in the list is the one told.
  const failed = (isOpen ? [close, keepOpen] : [open, close, keepOpen]).find(({ error }) => error);
  const { kind, headline, detail } = liveWords(status, {
    isOpening,
    failure: failed?.error?.message,
    // Between two steps of the clock the time left would seem longer than it can be.
    now: Math.max(clock, live.dataUpdatedAt),
  });
  // Either of the two blocks both buttons, so that a closing and a keeping open are not started
  // over each other from here.
  const isBusy = close.isPending || keepOpen.isPending;
  return (
    <div className={styles.band} data-kind={kind}>
      <Icon name={kind === "open" ? "warn" : "lock"} />
      <p role={kind === "open" ? "status" : undefined}>
        <strong>{headline}</strong> {detail}
      </p>
      <div className={styles.actions}>
        {kind === "open" && (
          <>
            <Button size="small" disabled={isBusy} onClick={() => keepOpen.mutate()}>
              {t("screens-data.live.keepOpen")}
            </Button>
            <Button size="small" disabled={isBusy} onClick={() => close.mutate()}>
              {t("screens-data.live.closeNow")}
            </Button>
          </>
        )}
        {(kind === "closed" || kind === "could-not-open") && (
          <Button variant="primary" size="small" onClick={() => open.mutate()}>
            {t("screens-data.live.open")}
          </Button>
        )}
      </div>
    </div>
  );
}

type LiveChannel = typeof liveOpenChannel;

/**
 * Used both to register a mutation and to count the running ones, so the two must agree or
 * isOpening would stay false. The project is part of it, so that an opening in one project does
 * not show in another.
 */
const keyOf = (projectId: string, { name }: LiveChannel) => [name, projectId];

function useLiveAction(projectId: string, channel: LiveChannel) {
  const queryClient = useQueryClient();
  return useMutation({
    mutationKey: keyOf(projectId, channel),
    mutationFn: () => call(channel, { projectId }),
    // The cache is written first, so the band is up to date while the tables are still being read.
    // Nothing waits for that reading, and the mutation ends without it.
    onSuccess(status) {
      queryClient.setQueryData(liveStatusQuery(projectId).queryKey, status);
      void readTablesAgain(queryClient, { projectId, where: "live" });
    },
    // A closing that fails is tried again soon, which the time left then tells.
    onError: () => void queryClient.invalidateQueries(liveStatusQuery(projectId)),
  });
}

/** Only the countdown needs it, so it stands still between its steps. */
function useClock(): number {
  const [now, setNow] = useState(Date.now);
  // One timer for as long as the component is mounted. Without the clearing it would go on setting
  // state after that.
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), CLOCK_MS);
    return () => clearInterval(timer);
  }, []);
  return now;
}

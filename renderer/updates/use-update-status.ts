import { useEffect, useState } from "react";
import {
  type UpdateStatus,
  updateChangedEvent,
  updateStatusChannel,
} from "../../shared/contract/updates";
import { call, follow, subscribe } from "../core";

/** Null until the core has told it. */
export function useUpdateStatus(): UpdateStatus | null {
  const [status, setStatus] = useState<UpdateStatus | null>(null);
  useEffect(
    () =>
      follow({
        ask: () => call(updateStatusChannel, {}),
        listen: (tell) => subscribe(updateChangedEvent, tell),
        tell: setStatus,
      }),
    [],
  );
  return status;
}

import { useEffect, useState } from "react";
import {
  NOWHERE,
  type PaneState,
  paneNavigatedEvent,
  paneStateChannel,
} from "../../../shared/contract/pane";
import { call, follow, subscribe } from "../../core";

/** The pane belongs to the window, so a screen that comes back begins with what it held last. */
let lastHeard = NOWHERE;

/** What the browser pane shows, and what the core knows of the app in it. */
export function usePaneState(): PaneState {
  const [state, setState] = useState(() => lastHeard);

  useEffect(
    () =>
      follow({
        ask: () => call(paneStateChannel, {}),
        listen: (tell) => subscribe(paneNavigatedEvent, tell),
        tell(said) {
          lastHeard = said;
          setState(said);
        },
      }),
    [],
  );

  return state;
}

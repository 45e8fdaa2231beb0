/*
 * Connects the pane's channels to the methods of the browser pane. Requests that ask for something
 * get a value back; the rest are answered with done as soon as the pane has been told, and what
 * comes of them reaches the window as a pushed state.
 */
import { done } from "../../../shared/contract/answers";
import {
  paneAppearanceChannel,
  paneBackChannel,
  paneCloseTabChannel,
  paneFollowChannel,
  paneForwardChannel,
  paneGoChannel,
  paneHideChannel,
  paneNewTabChannel,
  paneOnNetworkChannel,
  paneReloadChannel,
  paneSelectTabChannel,
  paneShowChannel,
  paneStateChannel,
  paneTryAgainChannel,
} from "../../../shared/contract/pane";
import type { ShellWindows } from "../../shell/shell";
import type { Registry } from "../ipc/registry";
import { isOnNetwork } from "../ports/is-on-network";
import type { BrowserPane } from "./browser-pane";
import { localPortOf } from "./web-address";

type Needs = {
  browserPane: BrowserPane;
  windows: Pick<ShellWindows, "keepAppearance">;
};

export function registerPane(registry: Registry, needs: Needs): void {
  const { browserPane, windows } = needs;

  registry.register(paneStateChannel, async () => browserPane.state());
  // True means that a load began. An address that cannot be used, or a missing pane, gives false.
  registry.register(paneGoChannel, async ({ address }) => ({ ok: browserPane.go(address) }));
  registry.register(paneNewTabChannel, async ({ address }) => ({
    ok: browserPane.newTab(address),
  }));
  registry.register(paneOnNetworkChannel, async ({ address }) => {
    const port = localPortOf(address);
    // The port is tested first, so an address without a local port is reported as not on the
    // network and isOnNetwork is not asked.
    return { onNetwork: port !== null && (await isOnNetwork(port)) };
  });
  registry.register(paneShowChannel, async ({ bounds }) => {
    browserPane.show(bounds);
    return done;
  });
  registry.register(paneCloseTabChannel, async ({ id }) => {
    browserPane.closeTab(id);
    return done;
  });
  registry.register(paneSelectTabChannel, async ({ id }) => {
    browserPane.selectTab(id);
    return done;
  });

  // These take nothing from the request, so one loop registers them all. They are handed over as
  // bare functions and must therefore not depend on "this".
  const presses = [
    [paneHideChannel, browserPane.hide],
    [paneBackChannel, browserPane.back],
    [paneForwardChannel, browserPane.forward],
    [paneReloadChannel, browserPane.reload],
    [paneTryAgainChannel, browserPane.tryAgain],
  ] as const;
  for (const [channel, act] of presses) {
    registry.register(channel, async () => {
      act();
      return done;
    });
  }

  registry.register(paneFollowChannel, async ({ projectId, address }) => {
    // A null projectId asks the pane to stop following.
    browserPane.follow(projectId, address);
    return done;
  });

  registry.register(paneAppearanceChannel, async ({ appearance }) => {
    // The pane remembers the choice even without a window, so tabs made later get the same
    // background.
    browserPane.paint(appearance);
    windows.keepAppearance(appearance);
    return done;
  });
}

import { once } from "node:events";
import { createServer, type RequestListener } from "node:http";
import type { AddressInfo } from "node:net";
import { onTestFinished, vi } from "vitest";
import type { PaneState } from "../shared/contract/pane";
import { createListeners } from "../shared/listeners";
import { createBrowserPane } from "../src/main/browser/browser-pane";
import { createLocalApps } from "../src/main/run/local-apps";
import { startShell } from "./desktop";
import { standInWindow } from "./stand-in-window";
import { startTerminals } from "./terminals";

/** The names under "test" lead to this computer, and stand for the internet. */
export const INTERNET = "--host-resolver-rules=MAP *.test 127.0.0.1";

/** The browser pane of a window, with real pages in it. */
export function openPane() {
  const { webViews } = startShell({ paneSwitches: [INTERNET] });
  const openAddress = vi.fn(async (_address: string) => {});
  const terminals = startTerminals();
  const localApps = createLocalApps(terminals.manager);
  const browserPane = createBrowserPane({
    localApps,
    webViews,
    system: { appearance: () => "light", openAddress },
  });

  const told = createListeners();
  const { window, close } = standInWindow(() => told.tell());
  browserPane.attachBrowserPane(window);

  /** Waits until what the window is told fits. */
  function until(fits: (state: PaneState) => boolean): Promise<PaneState> {
    return new Promise((resolve) => {
      const look = () => {
        const state = browserPane.state();
        if (!fits(state)) return;
        remove();
        resolve(state);
      };
      const remove = told.add(look);
      look();
    });
  }

  /** Puts a project on screen, whose own port this is. */
  function show(id: string, port?: number): void {
    localApps.shown({ id, port });
    browserPane.watchingProject(id);
    browserPane.follow(id);
  }

  return { browserPane, localApps, terminals, show, openAddress, until, close };
}

/** A web site of the test's own, at a port that it may bring along. */
export async function startSite(answer: RequestListener, port = 0) {
  const server = createServer(answer).listen(port, "127.0.0.1");
  await once(server, "listening");
  const stop = async () => {
    if (!server.listening) return;
    const closed = once(server, "close");
    server.close();
    server.closeAllConnections();
    await closed;
  };
  onTestFinished(stop);
  return { port: (server.address() as AddressInfo).port, stop };
}

/** Pages by their path; "/leave?address" sends its visitor to that address. */
export function pages(bodies: { [path: string]: string }): RequestListener {
  return ({ url = "" }, response) => {
    const [, destination] = url.split("/leave?");
    if (destination) {
      response.writeHead(302, { location: destination }).end();
      return;
    }
    const body = bodies[url];
    response.statusCode = body === undefined ? 404 : 200;
    response.setHeader("content-type", "text/html; charset=utf-8");
    response.end(body);
  };
}

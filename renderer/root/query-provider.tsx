import {
  focusManager,
  notifyManager,
  QueryClient,
  QueryClientProvider,
} from "@tanstack/react-query";
import { type ReactNode, useLayoutEffect, useState } from "react";
import { followNews } from "../news";

// Whoever comes back to the window may have installed something. By itself the library hears only of
// windows that were hidden.
focusManager.setEventListener((hear) => {
  const comeBack = () => hear();
  addEventListener("focus", comeBack);
  return () => removeEventListener("focus", comeBack);
});

// By itself the library tells a little later, and on a slow computer the second press of a double
// click comes before the button is off.
notifyManager.setScheduler(queueMicrotask);

/** Holds every answer of the core that the window shows. */
export function QueryProvider({ children }: { children: ReactNode }) {
  const [client] = useState(createQueryClient);
  // Before any part of the window asks, so that nothing falls between the question and the news.
  useLayoutEffect(() => followNews(client), [client]);
  return <QueryClientProvider client={client}>{children}</QueryClientProvider>;
}

function createQueryClient() {
  return new QueryClient({
    defaultOptions: {
      // The core is on this computer: it answers without a network, and asking twice changes nothing.
      queries: { networkMode: "always", retry: false, staleTime: 30_000 },
      mutations: { networkMode: "always" },
    },
  });
}

import { QueryClient, QueryClientProvider } from "@tanstack/react-query";
import { type ReactNode, useState } from "react";

/** Holds every answer of the core that the window shows. */
export function QueryProvider({ children }: { children: ReactNode }) {
  const [client] = useState(createQueryClient);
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

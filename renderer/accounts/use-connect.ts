import { useMutation } from "@tanstack/react-query";
import { useState } from "react";
import {
  githubDevicePollChannel,
  githubDeviceStartChannel,
  type ProviderId,
  providersConnectChannel,
} from "../../shared/contract/accounts";
import { call } from "../core";

type Needs = { provider: ProviderId; projectId: string | null; onConnected: () => void };

/** The two ways to connect an account. One is tried at a time. */
export function useConnect({ provider, projectId, onConnected }: Needs) {
  const [code, showCode] = useState<{ userCode: string; verificationUri: string } | null>(null);

  const paste = useMutation({
    // Asks for the token when it needs it, since the library keeps what it is given.
    mutationFn: (readToken: () => string) =>
      call(providersConnectChannel, { provider, token: readToken(), projectId }),
    onSuccess: onConnected,
  });

  const signIn = useMutation({
    mutationFn: async () => {
      const { handle, ...started } = await call(githubDeviceStartChannel, {});
      showCode(started);
      await call(githubDevicePollChannel, { handle });
    },
    onSuccess: onConnected,
    // It serves once, so nobody can approve it any more.
    onError: () => showCode(null),
  });

  return { paste, signIn, code, isBusy: paste.isPending || signIn.isPending };
}

export type Connect = ReturnType<typeof useConnect>;

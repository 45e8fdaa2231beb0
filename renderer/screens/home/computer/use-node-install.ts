import { type UseMutationResult, useMutation, useQueryClient } from "@tanstack/react-query";
import { useEffect } from "react";
import {
  type NodeSetupState,
  nodeSetupInstallChannel,
  nodeSetupProgressEvent,
} from "../../../../shared/contract/node-setup";
import { call, subscribe } from "../../../core";
import { environmentKey, nodeSetupKey } from "../../../queries";
import { whatWentWrong } from "../what-went-wrong";
import { hasNode, isUnderWay } from "./node-states";

const INSTALL = ["node-install"];

/** Sets up Korvel's own Node.js. How it goes can be watched from every project that lacks one. */
export function useNodeInstall(projectId: string) {
  const queryClient = useQueryClient();
  const install = useMutation({
    mutationKey: INSTALL,
    mutationFn: (id: string) => call(nodeSetupInstallChannel, { projectId: id }),
  });

  useEffect(
    () =>
      subscribe(nodeSetupProgressEvent, (told) => {
        if (isUnderWay(told) || hasNode(told)) {
          queryClient.setQueriesData<NodeSetupState>({ queryKey: nodeSetupKey }, (known) =>
            known && hasNode(known) ? known : told,
          );
        }
        if (isUnderWay(told)) return;
        void queryClient.invalidateQueries({ queryKey: nodeSetupKey });
        void queryClient.invalidateQueries({ queryKey: environmentKey });
      }),
    [queryClient],
  );

  const isOurs = install.variables === projectId;
  return {
    install: () => {
      // A second press may come before the button is drawn anew.
      if (queryClient.isMutating({ mutationKey: INSTALL }) === 0) install.mutate(projectId);
    },
    isInstalling: isOurs && install.isPending,
    installFailure: isOurs ? failureOf(install) : null,
  };
}

/** Another install that was under way already is no failure. */
function failureOf({
  data,
  error,
}: UseMutationResult<NodeSetupState, Error, string>): NodeSetupState | null {
  if (error) return { state: "unknown", detail: whatWentWrong(error) };
  return data && !hasNode(data) && data.state !== "already-running" ? data : null;
}

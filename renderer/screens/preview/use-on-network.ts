import { useQuery } from "@tanstack/react-query";
import { onNetworkQuery } from "../../queries";
import { isLocal } from "./address-note";

/** Whether other computers on the network can open the page that has come from this address. */
export function useOnNetwork(address: string, hasPage: boolean): boolean {
  const isAsked = hasPage && isLocal(address);
  // Each page of an app is as open as the others.
  const origin = isAsked ? new URL(address).origin : "";
  const { data } = useQuery({ ...onNetworkQuery(origin), enabled: isAsked });
  return data?.onNetwork ?? false;
}

import { useQuery } from "@tanstack/react-query";
import { onNetworkQuery } from "../../queries";
import { isLocal } from "./address-note";

/**
 * Whether other computers on the network can open the page that has come from this address. Undefined
 * until it is known.
 */
export function useOnNetwork(address: string, hasPage: boolean): boolean | undefined {
  const isAsked = hasPage && isLocal(address);
  // Each page of an app is as open as the others.
  const origin = isAsked ? new URL(address).origin : "";
  const { data } = useQuery({ ...onNetworkQuery(origin), enabled: isAsked });
  return data?.onNetwork;
}

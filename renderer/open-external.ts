import { shellOpenExternalChannel } from "../shared/contract/open-external";
import { call } from "./core";

/** The window's one way of opening a web address, in the owner's own browser. */
export function openExternal(address: string): void {
  call(shellOpenExternalChannel, { url: address }).catch((error) =>
    console.error("[korvel] could not open link", error),
  );
}

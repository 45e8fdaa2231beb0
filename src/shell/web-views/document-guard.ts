import type { Protocol } from "devtools-protocol";
import type { ContentGuard } from "../shell";

type Hop = { id?: string; request: Protocol.Network.Request; isRedirect: boolean };

export type DocumentGuard = ReturnType<typeof createDocumentGuard>;

/** Judges each place on a document's way once, also when the browser tells of it twice. */
export function createDocumentGuard({ allowsNavigation, allowsRedirect }: ContentGuard) {
  let last = { place: "", isAllowed: true };

  return function allows({ id, request, isRedirect }: Hop): boolean {
    const address = request.url + (request.urlFragment ?? "");
    const place = `${id} ${address}`;
    if (place !== last.place) {
      last = { place, isAllowed: (isRedirect ? allowsRedirect : allowsNavigation)(address) };
    }
    return last.isAllowed;
  };
}

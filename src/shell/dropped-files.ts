import { pathToFileURL } from "node:url";
import type { Session } from "./pipe-client";

/** The bridge in the page puts the files into the list. */
const HAND_OVER = `(road) => {
  const files = [];
  dispatchEvent(new CustomEvent(road, { detail: files }));
  return files;
}`;

type Needs = { session: Session; executionContextId: number; road: string };

/** Where the files lie that were dropped on a page last. */
export async function addressesOfDroppedFiles({ session, executionContextId, road }: Needs) {
  const { result: files } = await session.ask("Runtime.callFunctionOn", {
    executionContextId,
    functionDeclaration: HAND_OVER,
    arguments: [{ value: road }],
  });
  const { result: members } = await session.ask("Runtime.getProperties", {
    objectId: files.objectId ?? "",
    ownProperties: true,
  });
  const ids = members.flatMap(({ value }) => value?.objectId ?? []);
  return Promise.all(
    ids.map(async (objectId) => {
      const { path } = await session.ask("DOM.getFileInfo", { objectId });
      return pathToFileURL(path).href;
    }),
  );
}

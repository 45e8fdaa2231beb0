import { pathToFileURL } from "node:url";
import type { Session } from "./pipe-client";

/** The bridge in the page puts the files into the list. */
const HAND_OVER = `(road) => {
  const files = [];
  dispatchEvent(new CustomEvent(road, { detail: { files } }));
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
  const infos = await Promise.all(
    ids.map((objectId) => session.ask("DOM.getFileInfo", { objectId })),
  );
  // A picture from a web page is a file that lies nowhere.
  return infos.flatMap(({ path }) => (path ? pathToFileURL(path).href : []));
}

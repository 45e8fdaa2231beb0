/*
 * Connects the channels for notes to the functions that answer them. The app notes are asked for
 * by project id and the other requests by path, and each handler first awaits the lookup in
 * `knownProjects`. When that rejects, the request fails before any note is read.
 */
import { appNotesChannel } from "../../../shared/contract/app-notes";
import {
  docsListChannel,
  docsReadChannel,
  docsResolveChannel,
  docsSearchChannel,
} from "../../../shared/contract/docs";
import type { Registry } from "../ipc/registry";
import type { KnownProjects } from "../projects/known-projects";
import type { LocalApps } from "../run/local-apps";
import { readProjectAppNotes } from "./app-notes";
import type { Docs } from "./docs";

type Needs = {
  knownProjects: KnownProjects;
  localApps: Pick<LocalApps, "whoseListener">;
  docs: Docs;
};

export function registerDocs(registry: Registry, { knownProjects, localApps, docs }: Needs): void {
  const { repoOf, requireKnownProjectPath } = knownProjects;

  registry.register(appNotesChannel, async ({ projectId }) => {
    const folder = await repoOf(projectId);
    return readProjectAppNotes(folder, localApps.whoseListener(projectId, folder));
  });
  registry.register(docsListChannel, async ({ path }) =>
    docs.list(await requireKnownProjectPath(path)),
  );
  registry.register(docsReadChannel, async ({ path, relativePath }) =>
    docs.read(await requireKnownProjectPath(path), relativePath),
  );
  registry.register(docsSearchChannel, async ({ path, query }) =>
    docs.search(await requireKnownProjectPath(path), query),
  );
  // `resolve` gives null for a link that names no listed note, so the answer is an object either
  // way and `relativePath` carries the null.
  registry.register(docsResolveChannel, async ({ path, linkText }) => ({
    relativePath: await docs.resolve(await requireKnownProjectPath(path), linkText),
  }));
}

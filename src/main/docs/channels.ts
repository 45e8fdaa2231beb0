import { appNotesChannel } from "../../../shared/contract/app-notes";
import {
  docsListChannel,
  docsReadChannel,
  docsResolveChannel,
  docsSearchChannel,
} from "../../../shared/contract/docs";
import type { Registry } from "../ipc/registry";
import type { KnownProjects } from "../projects/known-projects";
import { readProjectAppNotes } from "./app-notes";
import type { Docs } from "./docs";

type Needs = { knownProjects: KnownProjects; docs: Docs };

export function registerDocs(registry: Registry, { knownProjects, docs }: Needs): void {
  const { repoOf, requireKnownProjectPath } = knownProjects;

  registry.register(appNotesChannel, async ({ projectId }) =>
    readProjectAppNotes(await repoOf(projectId)),
  );
  registry.register(docsListChannel, async ({ path }) =>
    docs.list(await requireKnownProjectPath(path)),
  );
  registry.register(docsReadChannel, async ({ path, relativePath }) =>
    docs.read(await requireKnownProjectPath(path), relativePath),
  );
  registry.register(docsSearchChannel, async ({ path, query }) =>
    docs.search(await requireKnownProjectPath(path), query),
  );
  registry.register(docsResolveChannel, async ({ path, linkText }) => ({
    relativePath: await docs.resolve(await requireKnownProjectPath(path), linkText),
  }));
}

import { gitLogChannel, gitStatusChannel } from "../../../shared/contract/git-status";
import type { Registry } from "../ipc/registry";
import type { KnownProjects } from "../projects/known-projects";
import type { Git } from "./git";

type Needs = { knownProjects: KnownProjects; git: Git };

export function registerHistory(registry: Registry, { knownProjects, git }: Needs): void {
  const { requireKnownProjectPath } = knownProjects;

  registry.register(gitStatusChannel, async ({ path }) =>
    git.status(await requireKnownProjectPath(path)),
  );
  registry.register(gitLogChannel, async ({ path, limit }) =>
    git.log(await requireKnownProjectPath(path), limit),
  );
}

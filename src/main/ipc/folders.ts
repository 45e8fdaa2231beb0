import { envCheckChannel } from "../../../shared/contract/environment";
import { gitLogChannel, gitStatusChannel } from "../../../shared/contract/git-status";
import type { Git } from "../history/git";
import type { KnownProjects } from "../projects/known-projects";
import type { EnvDetector } from "../run/environment-check";
import type { Registry } from "./registry";

type Needs = { knownProjects: KnownProjects; git: Git; envDetector: EnvDetector };

/** The channels that name a project by its folder. */
export function registerFolders(registry: Registry, needs: Needs): void {
  const { git, envDetector } = needs;
  const { requireKnownProjectPath } = needs.knownProjects;

  registry.register(gitStatusChannel, async ({ path }) =>
    git.status(await requireKnownProjectPath(path)),
  );
  registry.register(gitLogChannel, async ({ path, limit }) =>
    git.log(await requireKnownProjectPath(path), limit),
  );
  registry.register(envCheckChannel, async ({ path }) =>
    envDetector.check(await requireKnownProjectPath(path)),
  );
}

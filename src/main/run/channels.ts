/*
 * Ties each request of the run contract to the app runner or the environment detector. Handlers
 * add no logic beyond wrapping a bare result in the object that is answered.
 */
import { envCheckChannel } from "../../../shared/contract/environment";
import {
  projectMovePortChannel,
  projectScriptsChannel,
  runInstallDepsChannel,
  runStartChannel,
} from "../../../shared/contract/run";
import type { Registry } from "../ipc/registry";
import type { KnownProjects } from "../projects/known-projects";
import type { AppRunner } from "./app-runner";
import type { EnvDetector } from "./environment-check";

type Needs = { appRunner: AppRunner; knownProjects: KnownProjects; envDetector: EnvDetector };

export function registerRun(registry: Registry, needs: Needs): void {
  const { appRunner, knownProjects, envDetector } = needs;

  registry.register(projectScriptsChannel, ({ projectId }) => appRunner.scripts(projectId));
  registry.register(runStartChannel, appRunner.start);
  registry.register(runInstallDepsChannel, async (request) => ({
    session: await appRunner.installPackages(request),
  }));
  registry.register(projectMovePortChannel, async (project) => ({
    port: await appRunner.movePort(project),
  }));
  // The known projects are asked first and the detector gets the path that they return. If they
  // reject, nothing is checked.
  registry.register(envCheckChannel, async ({ path }) =>
    envDetector.check(await knownProjects.requireKnownProjectPath(path)),
  );
}

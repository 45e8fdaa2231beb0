import {
  projectMovePortChannel,
  projectScriptsChannel,
  runInstallDepsChannel,
  runStartChannel,
} from "../../../shared/contract/run";
import type { AppRunner } from "../run/app-runner";
import type { Registry } from "./registry";

export function registerRun(registry: Registry, appRunner: AppRunner): void {
  registry.register(projectScriptsChannel, ({ projectId }) => appRunner.scripts(projectId));
  registry.register(runStartChannel, appRunner.start);
  registry.register(runInstallDepsChannel, async (request) => ({
    session: await appRunner.installPackages(request),
  }));
  registry.register(projectMovePortChannel, async ({ projectId }) => ({
    port: await appRunner.movePort(projectId),
  }));
}

import {
  railwayConfigPlanChannel,
  railwayRecordedProjectStatusChannel,
  railwaySetupApplyChannel,
  railwaySetupBeginChannel,
  railwaySetupStatusChannel,
} from "../../../shared/contract/railway-setup";
import type { Registry } from "../ipc/registry";
import type { RailwaySetup } from "./railway-setup";

export function registerRailwaySetup(registry: Registry, setup: RailwaySetup): void {
  registry.register(railwaySetupStatusChannel, setup.status);
  registry.register(railwayRecordedProjectStatusChannel, setup.recordedProjectStatus);
  registry.register(railwaySetupBeginChannel, setup.begin);
  registry.register(railwayConfigPlanChannel, setup.plan);
  registry.register(railwaySetupApplyChannel, setup.apply);
}

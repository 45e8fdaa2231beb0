/*
 * Ties each Railway setup channel to the function of the setup that answers it.
 */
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
  // The functions are handed over apart from `setup`, so none of them can count on being called
  // with it as `this`.
  registry.register(railwaySetupStatusChannel, setup.railwaySetupStatus);
  registry.register(railwayRecordedProjectStatusChannel, setup.railwayRecordedProjectStatusFor);
  registry.register(railwaySetupBeginChannel, setup.beginRailwaySetupFor);
  registry.register(railwayConfigPlanChannel, setup.railwayConfigPlanFor);
  registry.register(railwaySetupApplyChannel, setup.applyRailwaySetupFor);
}

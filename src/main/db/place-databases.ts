import type { PlaceDbFailure, PlaceDbTarget } from "../../../shared/contract/place-data";
import type { PlaceName } from "../../../shared/contract/places";
import type { KorvelProject } from "../../../shared/contract/projects";
import type { RailwayKeys } from "../credentials/railway-keys";
import type { PatternOrNull } from "../pattern/area";
import type { ProjectStore } from "../projects/project-store";
import { explaining } from "../railway/explaining";
import { openTunnel } from "../railway/open-tunnel";
import {
  findPlaceDatabase,
  proxyConnectionString,
  publicAddressOf,
} from "../railway/place-database";
import type { RailwayCli } from "../railway/railway-cli";
import type { RailwayClient } from "../railway/railway-client";
import { RAILWAY_NAMES } from "../railway/railway-names";
import { RailwayTunnelError } from "../railway/railway-tunnel-error";
import type { LiveAccess } from "./live-access";
import { LocalDbError } from "./local-db-error";
import type { Use } from "./local-store";
import { mayOpenStore } from "./pattern-gate";
import { createPostgresReader } from "./postgres-reader";
import type { Reader } from "./reader";

const REFUSAL_GRACE_MS = 750;

type Needs = {
  patternOrNull: PatternOrNull;
  projectStore: Pick<ProjectStore, "get">;
  railwayKeys: Pick<RailwayKeys, "has">;
  railwayFor: (projectId: string) => RailwayClient;
  railwayCliFor: (projectId: string) => RailwayCli;
  liveAccess: Pick<LiveAccess, "touch">;
};
/** There is no way to the database, and the cause tells the owner why. */
class NoWay extends Error {}
type UseReader<Value> = (reader: Reader, target: PlaceDbTarget) => Promise<Value>;
export type PlaceDatabases = ReturnType<typeof createPlaceDatabases>;

/** The databases of Dev and Live, each opened for one use. */
export function createPlaceDatabases(needs: Needs) {
  const { patternOrNull, projectStore, railwayKeys, railwayFor, railwayCliFor, liveAccess } = needs;

  async function withRailwayPlaceDatabase<Value>(
    projectId: string,
    place: PlaceName,
    use: UseReader<Value>,
  ): Promise<Use<Value, PlaceDbFailure>> {
    if (!mayOpenStore(await patternOrNull(projectId))) {
      return { ok: false, failure: { state: "nothing-to-open" } };
    }
    const project = await projectStore.get(projectId);
    if (!project) return { ok: false, failure: { state: "not-set-up" } };
    try {
      const value = await withReader(project, place, use);
      // What Live's data is used for stays open longer.
      if (place === "live") await liveAccess.touch({ projectId }).catch(() => {});
      return { ok: true, value };
    } catch (error) {
      if (error instanceof NoWay) throw error.cause;
      return { ok: false, failure: describeRailwayDbFailure(error) };
    }
  }

  /** Fails where there is no way to the database, and as `use` does. */
  async function withReader<Value>(
    project: KorvelProject,
    place: PlaceName,
    use: UseReader<Value>,
  ): Promise<Value> {
    const environmentId = project[place]?.environmentId;
    if (!environmentId) throw new RailwayTunnelError("not-set-up");
    const open = await openPublicly([project, place]).catch(
      (cause) => new NoWay("Railway did not tell of one", { cause }),
    );
    if (open && !(open instanceof NoWay)) {
      return use(createPostgresReader(open.connectionString), open.target);
    }
    // Live may stand open all the same.
    if (place === "live") throw open ?? new RailwayTunnelError("live-private");
    const database = { service: RAILWAY_NAMES.dev.database, environmentId };
    return throughTunnel(project, database, use).catch((error) => {
      // The tool doesn't say what it lacks, and Railway has.
      throw open && describeRailwayDbFailure(error).state === "cannot-open" ? open : error;
    });
  }

  const openPublicly = explaining(async ([project, place]: [KorvelProject, PlaceName]) => {
    // Nobody is asked to unlock the keys again just for a look.
    await railwayKeys.has(project.id);
    const client = railwayFor(project.id);
    const database = await findPlaceDatabase(client, project, place);
    const target = database && (await publicAddressOf(client, database));
    if (!target) return null;
    return { target, connectionString: await proxyConnectionString(client, database, target) };
  });

  async function throughTunnel<Value>(
    { id, localPath }: KorvelProject,
    database: { service: string; environmentId: string },
    use: UseReader<Value>,
  ): Promise<Value> {
    await railwayKeys.has(id);
    const tunnel = await openTunnel(await railwayCliFor(id).connect(localPath, database));
    try {
      return await use(createPostgresReader(tunnel.connectionString), tunnel.target);
    } catch (cause) {
      const isRefused = await tunnel.refusedWithin(REFUSAL_GRACE_MS);
      throw isRefused ? new RailwayTunnelError("railway-refused", cause) : cause;
    } finally {
      tunnel.close();
    }
  }

  return { withRailwayPlaceDatabase, withReader };
}

function describeRailwayDbFailure(error: unknown): PlaceDbFailure {
  if (error instanceof RailwayTunnelError) return { state: error.reason };
  const { reason, detail } =
    error instanceof LocalDbError ? error : { reason: null, detail: undefined };
  switch (reason) {
    case "server-unreachable":
    case "sign-in-rejected":
    case "database-missing":
    case "table-gone":
    case "unknown-column":
      return { state: reason };
    case "permission-denied":
      return { state: "account-not-allowed" };
    case "query-failed":
    case "cannot-open":
      return { state: reason, detail };
    default:
      return { state: "cannot-open" };
  }
}

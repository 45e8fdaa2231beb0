import type { PlaceDbTarget } from "../../../shared/contract/place-data";
import type { PlaceName } from "../../../shared/contract/places";
import type { KorvelProject } from "../../../shared/contract/projects";
import { POSTGRES_PORT, type RailwayClient } from "./railway-client";
import { RAILWAY_NAMES } from "./railway-names";

type Project = Pick<KorvelProject, "railwayProject" | "liveOpen" | PlaceName>;
type PlaceDatabase = { projectId: string; environmentId: string; serviceId: string };

/** The database that a place has at Railway; null for a place without one. */
export async function findPlaceDatabase(
  client: RailwayClient,
  { railwayProject, liveOpen, ...places }: Project,
  place: PlaceName,
): Promise<PlaceDatabase | null> {
  const environmentId = places[place]?.environmentId;
  if (!railwayProject || !environmentId) return null;
  const { projectId } = railwayProject;
  const { database } = RAILWAY_NAMES[place];
  const services = await client.services(projectId);
  // What is open stays the same one, also when somebody renames it at Railway.
  const opened = place === "live" && services.find(({ id }) => id === liveOpen?.serviceId);
  const service = opened || services.find(({ name }) => name === database);
  return service ? { projectId, environmentId, serviceId: service.id } : null;
}

/** Where the whole internet reaches the database; null while nobody does. */
export async function publicAddressOf(
  client: RailwayClient,
  database: PlaceDatabase,
): Promise<PlaceDbTarget | null> {
  const proxies = await client.tcpProxies(database);
  const proxy = proxies.find(({ applicationPort }) => applicationPort === POSTGRES_PORT);
  return proxy ? { host: proxy.domain, port: proxy.proxyPort } : null;
}

export async function proxyConnectionString(
  client: RailwayClient,
  database: PlaceDatabase,
  { host, port }: PlaceDbTarget,
): Promise<string> {
  const signIn = await client.databaseSignIn(database);
  const [user, password, name] = [signIn.user, signIn.password, signIn.database].map(
    encodeURIComponent,
  );
  // Railway's databases have made their certificates themselves.
  return `postgresql://${user}:${password}@${host}:${port}/${name}?sslmode=no-verify`;
}

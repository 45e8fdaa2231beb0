/*
 * Sends Railway's GraphQL interface the fixed documents and hands back checked, flattened answers.
 * Every method goes through `ask`, which fetches the key, posts the document, turns refusals into
 * `RailwayGraphQLError` and checks the data against the schema of the caller. The client keeps no
 * state between calls. A schema here and the fields that its document selects have to change
 * together.
 */
import { z } from "zod";
import { withoutSecrets } from "../../../shared/redaction";
import { t } from "../../../shared/texts/lookup";
import { hintError } from "../hint-error";
import type { HttpClient } from "../providers/http-client";
import { RAILWAY_DOCUMENTS, type RailwayOperation } from "./railway-documents";

/**
 * Sent as `limit` with both kinds of logs, so a longer log arrives cut.
 */
const MAX_LOG_LINES = 2000;
/**
 * The port within the service, which Railway calls `applicationPort`; the public `proxyPort` is
 * another number. Finding, opening and closing a database's address all go by it.
 */
export const POSTGRES_PORT = 5432;

/** Railway answers with status 200 also when it refuses. */
const answerSchema = z.object({
  data: z.unknown(),
  errors: z.object({ message: z.string() }).array().nullish(),
});

/**
 * Takes GraphQL's wrapping off a list: `{ edges: [{ node: a }, { node: b }] }` becomes `[a, b]`.
 * An empty `edges` gives an empty list, a missing one fails the check.
 */
const listOf = <Node>(node: z.ZodType<Node>) =>
  z
    .object({ edges: z.object({ node }).array() })
    .transform(({ edges }) => edges.map((edge) => edge.node));

const namedSchema = z.object({ id: z.string(), name: z.string() });
/**
 * `createdAt` may be absent or null and is null in both cases, so callers have one case to handle.
 */
const deploymentSchema = z.object({
  id: z.string(),
  status: z.string(),
  createdAt: z.string().nullish().default(null),
});
/**
 * Leaves plain lines: `[{ message: "a" }, { message: "b" }]` becomes `["a", "b"]`.
 */
const logSchema = z
  .object({ message: z.string() })
  .array()
  .transform((lines) => lines.map(({ message }) => message));
const proxySchema = z.object({
  id: z.string(),
  domain: z.string(),
  proxyPort: z.int(),
  applicationPort: z.int(),
});
const signInSchema = z.object({
  PGUSER: z.string(),
  PGPASSWORD: z.string(),
  PGDATABASE: z.string(),
});

/** What Railway itself said to a request. */
export class RailwayGraphQLError extends Error {
  /**
   * `explaining` and `latestDeploymentFor` tell Railway's refusals from other failures by this
   * class, so a plain `Error` in its place would change what they do.
   */
  override name = "RailwayGraphQLError";
}

type Service = { environmentId: string; serviceId: string };

type Needs = {
  http: HttpClient;
  /** Where Railway's GraphQL interface answers. */
  api: string;
  /** Asked before every operation. */
  getToken: () => Promise<string>;
};
export type RailwayClient = ReturnType<typeof createRailwayClient>;

/** Asks Railway what `RAILWAY_DOCUMENTS` holds and nothing else. */
export function createRailwayClient({ http, api, getToken }: Needs) {
  async function ask<Data extends z.ZodType>(
    operation: RailwayOperation,
    dataSchema: Data,
    variables?: Record<string, unknown>,
  ): Promise<z.output<Data>> {
    // Fetched for this one request, so a key that was replaced counts from the next one on. The
    // same value is cut out of Railway's words below.
    const token = await getToken();
    const { data, errors } = await http.json({
      url: api,
      answer: answerSchema,
      method: "POST",
      token,
      body: { query: RAILWAY_DOCUMENTS[operation], variables },
    });
    // Comes before the data is looked at, since an answer may hold both. Two errors "No" and
    // "Limit" become "No; Limit".
    if (errors?.length) {
      const said = errors.map(({ message }) => message).join("; ");
      throw new RailwayGraphQLError(withoutSecrets(said, [token]));
    }
    const parsed = dataSchema.safeParse(data);
    if (parsed.success) return parsed.data;
    // Reached with null and also with data that does not fit the schema. The values themselves
    // stay out of the message.
    throw new RailwayGraphQLError(`Railway answered "${operation}" with no data and no errors`);
  }

  async function me() {
    return (await ask("me", z.object({ me: z.object({ email: z.string() }) }))).me;
  }

  async function projects() {
    return (await ask("projects", z.object({ projects: listOf(namedSchema) }))).projects;
  }

  async function project(id: string) {
    return (await ask("project", z.object({ project: namedSchema }), { id })).project;
  }

  async function environments(projectId: string) {
    const schema = z.object({ environments: listOf(namedSchema) });
    return (await ask("environments", schema, { projectId })).environments;
  }

  async function services(projectId: string) {
    const schema = z.object({ project: z.object({ services: listOf(namedSchema) }) });
    return (await ask("services", schema, { projectId })).project.services;
  }

  async function deployment(id: string) {
    return (await ask("deployment", z.object({ deployment: deploymentSchema }), { id })).deployment;
  }

  async function newestDeployment({ environmentId, serviceId }: Service) {
    const schema = z.object({ deployments: listOf(deploymentSchema) });
    const input = { environmentId, serviceId };
    // The document asks for one deployment, the newest. An empty list means that nothing was
    // deployed yet and gives null, whereas a refusal throws; `latestDeploymentFor` needs that
    // difference.
    return (await ask("deployments", schema, { input })).deployments[0] ?? null;
  }

  async function buildLogs(deploymentId: string) {
    const variables = { deploymentId, limit: MAX_LOG_LINES };
    return (await ask("buildLogs", z.object({ buildLogs: logSchema }), variables)).buildLogs;
  }

  async function deploymentLogs(deploymentId: string) {
    const schema = z.object({ deploymentLogs: logSchema });
    const variables = { deploymentId, limit: MAX_LOG_LINES };
    return (await ask("deploymentLogs", schema, variables)).deploymentLogs;
  }

  async function tcpProxies({ environmentId, serviceId }: Service) {
    const schema = z.object({ tcpProxies: proxySchema.array() });
    return (await ask("tcpProxies", schema, { environmentId, serviceId })).tcpProxies;
  }

  /** Railway hands out every secret of the database. Only these three leave this function. */
  async function databaseSignIn(service: Service & { projectId: string }) {
    // Left unchecked here, so that a missing variable leads to the hint below and not to a
    // `RailwayGraphQLError`.
    const { variables } = await ask("databaseSignIn", z.object({ variables: z.unknown() }), {
      projectId: service.projectId,
      environmentId: service.environmentId,
      serviceId: service.serviceId,
    });
    const { data } = signInSchema.safeParse(variables);
    // One missing value is enough to fail; a partial sign-in is not handed out.
    if (!data) throw hintError(t("main.railway.incompleteSignIn"));
    return { user: data.PGUSER, password: data.PGPASSWORD, database: data.PGDATABASE };
  }

  async function projectCreate(input: { name: string; workspaceId: string }) {
    const schema = z.object({ projectCreate: namedSchema });
    return (await ask("projectCreate", schema, { input })).projectCreate;
  }

  async function databasePublicAddress({ environmentId, serviceId }: Service): Promise<void> {
    // For service "s1" the patch reads `{ services: { s1: { networking: { tcpProxies: { "5432": {}
    // } } } } }`.
    const networking = { tcpProxies: { [POSTGRES_PORT]: {} } };
    // `z.object({})` takes any object, so what Railway answers is dropped; errors or null data
    // still throw.
    await ask("databasePublicAddress", z.object({}), {
      environmentId,
      patch: { services: { [serviceId]: { networking } } },
      commitMessage: "Korvel: give this database a public address so its data can be read",
    });
  }

  /** Finds the addresses by itself, so that it can never close another service's. False without any. */
  async function closeDatabasePublicAddress(service: Service): Promise<boolean> {
    const proxies = await tcpProxies(service);
    const addresses = proxies.filter(({ applicationPort }) => applicationPort === POSTGRES_PORT);
    // One after another. When Railway refuses one, the loop ends with that error, and those before
    // it are closed already.
    for (const { id } of addresses) await ask("closeDatabasePublicAddress", z.object({}), { id });
    return addresses.length > 0;
  }

  return {
    me,
    projects,
    project,
    environments,
    services,
    deployment,
    newestDeployment,
    buildLogs,
    deploymentLogs,
    tcpProxies,
    databaseSignIn,
    projectCreate,
    databasePublicAddress,
    closeDatabasePublicAddress,
  };
}

/*
 * Answers GraphQL requests over HTTP from one mutable state object that stands for all that
 * Railway keeps. A request must first match a key by its bearer token; then the operation's name
 * is read from the query text and looked up in OPERATIONS, whose functions read the state and in
 * some cases change it. The selected fields are not parsed, so an operation gives the same shape
 * whatever the query asks for. The caller holds the same state, and two maps by operation name let
 * it replace or delay an answer.
 */
import { type Answer, serveJson } from "../json-service";

type Named = { id: string; name: string };
type Service = Named & {
  /** The environments that it runs in. */
  environments: string[];
};
type Deployment = {
  id: string;
  environmentId: string;
  serviceId: string;
  createdAt: string;
  /** Each reading goes on to the next, up to the last. */
  statuses: string[];
  logs: { build: string[]; deployment: string[] };
  /** Holds what was sent. */
  folder: string;
};
export type RailwayProject = Named & { environments: Named[]; services: Service[] };

/** What Railway keeps, behind whatever it is asked through. */
export type RailwayState = {
  /** A key of a workspace has no e-mail. */
  keys: { key: string; email: string | null; workspaces?: string[] }[];
  projects: RailwayProject[];
  /** The database services with a public address, by their environment. */
  publicDatabases: { environmentId: string; serviceId: string }[];
  /** The PostgreSQL that stands for all of them. */
  postgres: { port: number; user: string; password: string; database: string };
  /** The newest first. */
  deployments: Deployment[];
  /** How the next deployments go. */
  next: Pick<Deployment, "statuses" | "logs">;
};
type Key = RailwayState["keys"][number];
type Variables = Record<string, string> & { input?: Record<string, string>; patch?: object };

/** The real service's words are a guess. */
const PROJECT_NOT_FOUND = "Project not found";

/**
 * It gets the live state, not a copy, so what one operation changes is there for the next request.
 */
type Operation = (railway: RailwayState, key: Key, variables: Variables) => Answer;
const OPERATIONS: { [name: string]: Operation } = {
  // A key without an e-mail is refused here although the other operations accept it.
  me: (_, { email }) => (email ? data({ me: { name: "Ana", email } }) : refusal("Not Authorized")),
  projects: ({ projects }) => data({ projects: edgesOf(projects) }),
  project: ({ projects }, _, { id }) => {
    const project = projects.find((one) => one.id === id);
    return project ? data({ project }) : refusal(PROJECT_NOT_FOUND);
  },
  environments: ({ projects }, _, { projectId }) => {
    const project = projects.find(({ id }) => id === projectId);
    // An unknown project gives an empty list here, whereas "project" and "services" refuse it.
    return data({ environments: edgesOf(project?.environments ?? []) });
  },
  services: ({ projects }, _, { projectId }) => {
    const project = projects.find(({ id }) => id === projectId);
    if (!project) return refusal(PROJECT_NOT_FOUND);
    return data({ project: { services: edgesOf(project.services) } });
  },
  projectCreate: ({ projects }, _, { input }) => {
    // The id comes from the count: with two projects held, the next is p3 and its environment
    // p3-production.
    const project = newRailwayProject(`p${projects.length + 1}`, input?.name ?? "");
    projects.push(project);
    return data({ projectCreate: project });
  },
  deployments: ({ deployments }, _, { input }) => {
    // Object() turns a missing input into an empty object, so that nothing is found instead of the
    // destructuring throwing.
    const { environmentId, serviceId } = Object(input);
    const found = deployments.filter(
      (one) => one.environmentId === environmentId && one.serviceId === serviceId,
    );
    // The list has the newest first, so this leaves the latest deployment of that service, or no
    // edge.
    return data({ deployments: edgesOf(found.slice(0, 1).map(shownDeployment)) });
  },
  deployment: ({ deployments }, _, { id }) => {
    const deployment = deployments.find((one) => one.id === id);
    if (!deployment) return refusal("Deployment not found");
    // The answer takes its status before the list moves on. With BUILDING and SUCCESS, the first
    // request is told BUILDING and later ones SUCCESS, since the last status is never removed.
    // Listing deployments does not move it on.
    const answer = data({ deployment: shownDeployment(deployment) });
    if (deployment.statuses.length > 1) deployment.statuses.shift();
    return answer;
  },
  buildLogs: ({ deployments }, _, { deploymentId }) =>
    data({ buildLogs: linesOf(deployments.find(({ id }) => id === deploymentId)?.logs.build) }),
  deploymentLogs: ({ deployments }, _, { deploymentId }) =>
    data({
      deploymentLogs: linesOf(deployments.find(({ id }) => id === deploymentId)?.logs.deployment),
    }),
  databasePublicAddress: ({ publicDatabases }, _, { environmentId = "", patch }) => {
    const { services } = Object(patch);
    // Only the ids, which are the keys, count. An id that is sent twice is held twice, but it
    // still shows as one proxy and closing removes both.
    for (const serviceId of Object.keys(services)) {
      publicDatabases.push({ environmentId, serviceId });
    }
    return data({ environmentPatchCommit: "c1" });
  },
  tcpProxies: ({ publicDatabases, postgres }, _, { environmentId, serviceId }) => {
    const isThere = publicDatabases.some(
      (one) => one.environmentId === environmentId && one.serviceId === serviceId,
    );
    // Whatever service is asked about, the address leads to the one PostgreSQL in the state.
    const proxy = { domain: "127.0.0.1", proxyPort: postgres.port, applicationPort: 5432 };
    // This id, such as "e1 s1", is what closeDatabasePublicAddress compares with, so both must
    // build it alike.
    return data({ tcpProxies: isThere ? [{ id: `${environmentId} ${serviceId}`, ...proxy }] : [] });
  },
  databaseSignIn: ({ postgres: { user, password, database } }) =>
    data({ variables: { PGUSER: user, PGPASSWORD: password, PGDATABASE: database } }),
  closeDatabasePublicAddress: (railway, _, { id }) => {
    // The list is replaced, not edited, which is why this operation takes the whole state instead
    // of destructuring it.
    railway.publicDatabases = railway.publicDatabases.filter(
      ({ environmentId, serviceId }) => id !== `${environmentId} ${serviceId}`,
    );
    return data({ tcpProxyDelete: true });
  },
};

/**
 * The default covers a deployment that was not found: its log is undefined and gives no lines.
 */
const linesOf = (log: string[] = []) => log.map((message) => ({ message }));

function shownDeployment({ id, createdAt, statuses: [status] }: Deployment) {
  return { id, createdAt, status };
}

export function newRailwayProject(id: string, name: string): RailwayProject {
  return { id, name, environments: [{ id: `${id}-production`, name: "production" }], services: [] };
}

/** Railway's GraphQL interface on this computer. */
export async function startRailway(state: Partial<RailwayState> = {}) {
  // Given fields replace the defaults whole, without merging: a given "next" needs both its
  // statuses and its logs. Given arrays are used themselves, so the caller sees what operations
  // push to them.
  const railway: RailwayState = {
    keys: [{ key: "7b0e6a52-of-ana", email: "ana@bakery.example" }],
    projects: [],
    publicDatabases: [],
    postgres: { port: 1, user: "ada", password: "secret", database: "postgres" },
    deployments: [],
    next: { statuses: ["BUILDING", "SUCCESS"], logs: { build: [], deployment: [] } },
    ...state,
  };
  /** What an operation answers instead. */
  const answers = new Map<string, Answer>();
  /** Has an operation wait, and tells when it is asked for. */
  const waiting = new Map<string, () => Promise<unknown>>();
  const service = await serveJson(async ({ body, headers }) => {
    const key = railway.keys.find((known) => headers.authorization === `Bearer ${known.key}`);
    if (!key) return refusal("Not Authorized");
    const { name, variables } = readBody(body);
    const operation = OPERATIONS[name];
    // The wait comes before the look at the answers, so a test can still set an answer while the
    // request is held. A request with a wrong key gets to neither.
    await waiting.get(name)?.();
    const instead = answers.get(name);
    // This also works for a name that OPERATIONS lacks, which would otherwise get status 400.
    if (instead) return instead;
    return operation ? operation(railway, key, variables) : { status: 400, json: {} };
  });
  return Object.assign(service, {
    state: railway,
    answers,
    waiting,
    api: `${service.address}/graphql/v2`,
  });
}

/**
 * OPERATIONS can use these constants from further up because its functions run only on a request,
 * after the whole module has loaded.
 */
const data = (json: object): Answer => ({ json: { data: json } });
const edgesOf = (nodes: object[]) => ({ edges: nodes.map((node) => ({ node })) });

/** Railway refuses with status 200. */
export const refusal = (message: string): Answer => ({
  json: { data: null, errors: [{ message }] },
});

export function readBody(body: unknown): { name: string; variables: Variables } {
  const { query, variables = {} } = Object(body);
  // The name must follow the first word at the very start of the text: "query projects { ... }"
  // gives "projects". A query without a name gives "", which matches no operation.
  return { name: /^(?:query|mutation) (\w+)/.exec(String(query))?.[1] ?? "", variables };
}

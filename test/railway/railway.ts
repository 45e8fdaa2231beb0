import { type Answer, serveJson } from "../json-service";

/** What Railway keeps, behind whatever it is asked through. */
export type RailwayState = {
  /** A key of a workspace has no e-mail. */
  keys: { key: string; email: string | null }[];
  projects: { id: string; name: string }[];
};
type Key = RailwayState["keys"][number];

const OPERATIONS: { [name: string]: (railway: RailwayState, key: Key) => Answer } = {
  me: (_, { email }) => (email ? data({ me: { name: "Ana", email } }) : refusal("Not Authorized")),
  projects: ({ projects }) => data({ projects: { edges: projects.map((node) => ({ node })) } }),
};

/** Railway's GraphQL interface on this computer. */
export async function startRailway(state: Partial<RailwayState> = {}) {
  const railway: RailwayState = {
    keys: [{ key: "7b0e6a52-of-ana", email: "ana@bakery.example" }],
    projects: [{ id: "p1", name: "bakery" }],
    ...state,
  };
  const service = await serveJson(({ body, headers }) => {
    const key = railway.keys.find((known) => headers.authorization === `Bearer ${known.key}`);
    if (!key) return refusal("Not Authorized");
    const operation = OPERATIONS[operationIn(body)];
    return operation ? operation(railway, key) : { status: 400, json: {} };
  });
  return Object.assign(service, { state: railway, api: `${service.address}/graphql/v2` });
}

const data = (json: object): Answer => ({ json: { data: json } });

/** Railway refuses with status 200. */
const refusal = (message: string): Answer => ({ json: { data: null, errors: [{ message }] } });

function operationIn(body: unknown): string {
  const query = body && typeof body === "object" && "query" in body ? String(body.query) : "";
  return /^(?:query|mutation) (\w+)/.exec(query)?.[1] ?? "";
}

/*
 * Runs the client against a local Railway whose answers a test sets by operation name. A test then
 * looks either at what the client returns or throws, or at the requests that arrived.
 */
import { expect, test } from "vitest";
import { readBody, startRailway } from "../../../test/railway/railway";
import { createHttpClient } from "../providers/http-client";
import { createRailwayClient } from "./railway-client";

const KEY = "7b0e6a52-of-ana";
const PLACE = { environmentId: "e1", serviceId: "s1" };

async function connect() {
  const railway = await startRailway();
  const http = createHttpClient("railway", { fetchImpl: fetch });
  const client = createRailwayClient({ http, api: railway.api, getToken: async () => KEY });
  // Reads the calls anew at each use, so it has to be called after the requests that a test is
  // about.
  const asked = () => railway.calls.map(({ body }) => readBody(body));
  return { railway, client, asked };
}

const project = { id: "p1", name: "Bakery" };

// An empty list of errors counts as none, while a filled one wins over data that came with it. The
// key within Railway's words comes out as "[hidden]".
test.each([
  { json: { data: { project } }, outcome: project },
  { json: { data: { project }, errors: [] }, outcome: project },
  {
    json: { data: { project }, errors: [{ message: "No" }, { message: KEY }] },
    outcome: "No; [hidden]",
  },
  { json: { data: null }, outcome: 'Railway answered "project" with no data and no errors' },
])("$json means $outcome", async ({ json, outcome }) => {
  const { railway, client } = await connect();
  railway.answers.set("project", { json });
  // Results and error messages go through one comparison, because a failure is turned into its
  // message.
  expect(await client.project("p1").catch(({ message }) => message)).toEqual(outcome);
});

test("of a database's secrets only the sign-in leaves the client, and only as a whole", async () => {
  const { railway, client } = await connect();
  const variables: Record<string, string> = {
    PGUSER: "u",
    PGPASSWORD: "secret",
    PGDATABASE: "d",
    OTHER: "x",
  };
  railway.answers.set("databaseSignIn", { json: { data: { variables } } });
  const ask = () => client.databaseSignIn({ ...PLACE, projectId: "p1" });
  expect(await ask()).toEqual({ user: "u", password: "secret", database: "d" });

  // The earlier answer holds this same object, so the next request finds it without the user.
  delete variables.PGUSER;
  const failure = await ask().catch(({ message }) => message);
  expect(failure).toBe("Railway did not hand back a complete sign-in for this place.");
});

test("only the database's own public addresses are closed", async () => {
  const { railway, client, asked } = await connect();
  const proxy = (id: string, applicationPort: number) => ({
    id,
    domain: "d",
    proxyPort: 1,
    applicationPort,
  });
  // The port 80 between the two database ports shows that the search neither stops at the first
  // match nor takes what follows it.
  const tcpProxies = [proxy("a", 5432), proxy("b", 80), proxy("c", 5432)];
  railway.answers.set("tcpProxies", { json: { data: { tcpProxies } } });
  railway.answers.set("closeDatabasePublicAddress", { json: { data: { tcpProxyDelete: true } } });
  await client.closeDatabasePublicAddress(PLACE);
  expect(asked()).toEqual([
    { name: "tcpProxies", variables: PLACE },
    { name: "closeDatabasePublicAddress", variables: { id: "a" } },
    { name: "closeDatabasePublicAddress", variables: { id: "c" } },
  ]);
});

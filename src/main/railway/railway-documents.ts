/** All that Korvel ever asks of Railway's GraphQL interface. The last three change something. */
export const RAILWAY_DOCUMENTS = {
  me: "query me { me { name email } }",
  projects:
    "query projects { projects { edges { node { id name description createdAt updatedAt } } } }",
  project: "query project($id: String!) { project(id: $id) { id name } }",
  environments:
    "query environments($projectId: String!) { environments(projectId: $projectId) { edges { node { id name createdAt } } } }",
  services:
    "query services($projectId: String!) { project(id: $projectId) { services { edges { node { id name } } } } }",
  deployment: "query deployment($id: String!) { deployment(id: $id) { id status createdAt } }",
  // Railway lists the newest first.
  deployments:
    "query deployments($input: DeploymentListInput!) { deployments(input: $input, first: 1) { edges { node { id status createdAt } } } }",
  buildLogs:
    "query buildLogs($deploymentId: String!, $limit: Int) { buildLogs(deploymentId: $deploymentId, limit: $limit) { message } }",
  deploymentLogs:
    "query deploymentLogs($deploymentId: String!, $limit: Int) { deploymentLogs(deploymentId: $deploymentId, limit: $limit) { message } }",
  tcpProxies:
    "query tcpProxies($environmentId: String!, $serviceId: String!) { tcpProxies(environmentId: $environmentId, serviceId: $serviceId) { id domain proxyPort applicationPort } }",
  databaseSignIn:
    "query databaseSignIn($projectId: String!, $environmentId: String!, $serviceId: String!) { variables(projectId: $projectId, environmentId: $environmentId, serviceId: $serviceId) }",
  projectCreate:
    "mutation projectCreate($input: ProjectCreateInput!) { projectCreate(input: $input) { id name } }",
  databasePublicAddress:
    "mutation databasePublicAddress($environmentId: String!, $patch: EnvironmentConfig, $commitMessage: String) { environmentPatchCommit(environmentId: $environmentId, patch: $patch, commitMessage: $commitMessage) }",
  closeDatabasePublicAddress:
    "mutation closeDatabasePublicAddress($id: String!) { tcpProxyDelete(id: $id) }",
} as const;

/**
 * The names of the documents above, taken from the object itself, so that a new document needs no
 * second list. The client's `ask` accepts one of these names instead of a query text, looks the
 * text up and puts the name into its message when the data does not fit. A name need not be the
 * field that Railway answers with: "databasePublicAddress" calls `environmentPatchCommit`, and
 * "closeDatabasePublicAddress" calls `tcpProxyDelete`. Whoever renames a key has to rename it at
 * the calls of `ask`, where the compiler points it out, and in the tests, which set answers by the
 * same names as plain strings.
 */
export type RailwayOperation = keyof typeof RAILWAY_DOCUMENTS;

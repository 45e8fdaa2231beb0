import { z } from "zod";
import { withoutSecrets } from "../../../shared/redaction";
import type { HttpClient } from "../providers/http-client";

const ME = "query me { me { name email } }";
const PROJECTS =
  "query projects { projects { edges { node { id name description createdAt updatedAt } } } }";

/** Railway answers with status 200 also when it refuses. */
const answerSchema = z.object({
  data: z.unknown(),
  errors: z.object({ message: z.string() }).array().nullish(),
});
const accountSchema = z.object({ me: z.object({ email: z.string() }) });
const projectsSchema = z.object({
  projects: z.object({
    edges: z.object({ node: z.object({ id: z.string(), name: z.string() }) }).array(),
  }),
});

/** What Railway itself said to a request. */
export class RailwayGraphQLError extends Error {
  override name = "RailwayGraphQLError";
}

type Needs = {
  http: HttpClient;
  /** Where Railway's GraphQL interface answers. */
  api: string;
  /** Asked before every operation. */
  getToken: () => Promise<string>;
};
export type RailwayClient = ReturnType<typeof createRailwayClient>;

/** Asks Railway what is written here and nothing else. */
export function createRailwayClient({ http, api, getToken }: Needs) {
  async function ask<Data extends z.ZodType>(
    query: string,
    dataSchema: Data,
  ): Promise<z.output<Data>> {
    const token = await getToken();
    const { data, errors } = await http.json({
      url: api,
      answer: answerSchema,
      method: "POST",
      token,
      body: { query },
    });
    if (errors?.length) {
      const said = errors.map(({ message }) => message).join("; ");
      throw new RailwayGraphQLError(withoutSecrets(said, [token]));
    }
    const parsed = dataSchema.safeParse(data);
    if (parsed.success) return parsed.data;
    const [, name] = query.split(" ");
    throw new RailwayGraphQLError(`Railway answered "${name}" with no data and no errors`);
  }

  return {
    me: async () => (await ask(ME, accountSchema)).me,
    projects: async () =>
      (await ask(PROJECTS, projectsSchema)).projects.edges.map(({ node }) => node),
  };
}

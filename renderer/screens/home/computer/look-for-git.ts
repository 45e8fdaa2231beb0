import type { QueryClient } from "@tanstack/react-query";
import { environmentKey, gitReadinessQuery } from "../../../queries";

/** Asks anew whether git runs, and only then what each project's folder is to it. */
export async function lookForGit(queryClient: QueryClient): Promise<void> {
  await queryClient.invalidateQueries(gitReadinessQuery);
  await queryClient.invalidateQueries({ queryKey: environmentKey });
}

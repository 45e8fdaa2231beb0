import { type Environment, searchPathOf, withPath } from "../system/program-path";

/** The environment in which the Node.js that Korvel keeps is found before any other. */
export function withManagedNodeOnPath(
  env: Environment,
  binDir: string | null,
  delimiter = ":",
): Environment {
  if (!binDir) return env;
  const others = searchPathOf(env)
    .split(delimiter)
    .filter((folder) => folder !== "" && folder !== binDir);
  return withPath(env, [binDir, ...others].join(delimiter));
}

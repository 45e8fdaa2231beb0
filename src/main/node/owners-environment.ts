import { type Environment, pathDelimiter, withPath } from "../system/program-path";
import type { UserPath } from "../system/user-path";
import { withManagedNodeOnPath } from "./managed-node-path";

type Needs = {
  userPath: UserPath;
  /** The folder of the Node.js that Korvel keeps, when there is one. */
  activeBinDir: () => string | null;
};
export type OwnersEnvironment = ReturnType<typeof createOwnersEnvironment>;

/**
 * The environment in which Korvel runs the owner's own tools. They are written in JavaScript, and an old
 * Node.js cannot run them all, so Korvel's own comes first.
 */
export function createOwnersEnvironment({ userPath, activeBinDir }: Needs) {
  return async function ownersEnvironment(): Promise<{ env: Environment; trusted: boolean }> {
    const { value, trusted } = await userPath();
    const delimiter = pathDelimiter(process.platform);
    const env = withManagedNodeOnPath(withPath(process.env, value), activeBinDir(), delimiter);
    return { env, trusted };
  };
}

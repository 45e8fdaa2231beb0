import { delimiter, dirname, join } from "node:path";

/**
 * The environment from before npm added to it. The owner's terminals inherit it, where npm's
 * settings trouble other tools, and the programs of this folder would hide missing ones of theirs.
 */
export function ownerEnvironment(env, root) {
  const isOwn = (folder) =>
    !folder.endsWith("node-gyp-bin") &&
    !(folder.endsWith(join("node_modules", ".bin")) && root.startsWith(dirname(dirname(folder))));
  const ownPath = (path) => path.split(delimiter).filter(isOwn).join(delimiter);

  const entries = Object.entries(env)
    .filter(([name]) => !/^(?:npm_.*|INIT_CWD|NODE|COLOR)$/i.test(name))
    .map(([name, value]) => [name, name.toUpperCase() === "PATH" ? ownPath(value) : value]);
  return Object.fromEntries(entries);
}

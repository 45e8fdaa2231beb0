/*
 * Answers npm from folders on this computer, so that installs need no internet. A request for a
 * name gets a manifest with a single version, whose tarball address leads back here, and the
 * request for that address gets the folder packed by tar.
 */
import { execFileSync } from "node:child_process";
import { existsSync, readFileSync } from "node:fs";
import { basename, dirname, join } from "node:path";
import { root } from "../../scripts/prepare.mjs";
import { startSite } from "../site";

const SHELVES = [join(root, "test", "journey", "packages"), join(root, "node_modules")];

/** A registry with the packages that are on this computer, and the settings with which npm asks it. */
export async function startNpmRegistry() {
  const { port } = await startSite(({ url = "", headers }, response) => {
    // "/kysely" gives the name alone, "/kysely.tgz" the name and the mark of an archive.
    const [, name = "", isArchive] = /^\/(.+?)(\.tgz)?$/.exec(decodeURIComponent(url)) ?? [];
    // The first shelf wins, so the better-sqlite3 kept for this test goes before an installed one.
    const folder = SHELVES.map((shelf) => join(shelf, name)).find(existsSync);
    if (!folder) {
      response.writeHead(404).end();
    } else if (isArchive) {
      const args = ["cz", "-C", dirname(folder), basename(folder)];
      response.end(execFileSync("tar", args, { maxBuffer: 100 * 1024 * 1024 }));
    } else {
      const manifest = JSON.parse(readFileSync(join(folder, "package.json"), "utf8"));
      const { version } = manifest;
      const dist = { tarball: `http://${headers.host}/${name}.tgz` };
      const versions = { [version]: { ...manifest, dist } };
      response.end(JSON.stringify({ name, "dist-tags": { latest: version }, versions }));
    }
  });
  return {
    npm_config_registry: `http://127.0.0.1:${port}/`,
    npm_config_ignore_scripts: "true",
    npm_config_audit: "false",
  };
}

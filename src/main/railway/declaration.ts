import { t } from "../../../shared/texts/lookup";
import { hintError } from "../hint-error";
import { guardedFolder } from "../scaffold/guarded-folder";

export const RAILWAY_PACKAGE = "railway";
const RAILWAY_PACKAGE_RANGE = "^3.11.0";

export type Declaration = {
  stack: "node" | "python";
  appName: string;
  start: string;
  /** What brings the database up to date; null for an app that keeps no data. */
  preDeploy: string | null;
};

/** What the project's folder says about its places at Railway, by file. */
export function renderDeclaration({ stack, ...app }: Declaration): Map<string, string> {
  const files = new Map([[".railway/railway.ts", renderRailwayFile(app)]]);
  if (stack === "node") return files;

  // Without a package.json of its own, the app has nowhere else to keep the package.
  const manifest = {
    private: true,
    type: "module",
    dependencies: { [RAILWAY_PACKAGE]: RAILWAY_PACKAGE_RANGE },
  };
  files.set(".railway/package.json", `${JSON.stringify(manifest, null, 2)}\n`);
  files.set(".railway/.gitignore", "node_modules/\n");
  return files;
}

function renderRailwayFile({ appName, start, preDeploy }: Omit<Declaration, "stack">): string {
  const [name, command] = [JSON.stringify(appName), JSON.stringify(start)];
  if (preDeploy === null) {
    return `import { defineRailway, project, service } from 'railway/iac'

export default defineRailway(() => {
  const web = service("web", {
    start: ${command},
  })
  return project(${name}, { resources: [web] })
})
`;
  }
  return `import { defineRailway, project, service, postgres } from 'railway/iac'

export default defineRailway((ctx) => {
  const db = postgres(\`postgres-\${ctx.environment}\`)
  const web = service("web", {
    start: ${command},
    preDeploy: ${JSON.stringify(preDeploy)},
    env: {
      DATABASE_URL: db.env.DATABASE_URL,
    },
  })
  return project(${name}, { resources: [db, web] })
})
`;
}

/** Writes nothing where a link could lead out of the project. */
export async function writeDeclaration(folder: string, declaration: Declaration): Promise<void> {
  const project = guardedFolder(folder);
  const files = [...renderDeclaration(declaration)];
  const refuseLinks = async (path: string) => {
    if (!(await project.mayWrite(path))) throw hintError(t("main.iac.throughALink"));
  };
  for (const [path] of files) await refuseLinks(path);
  for (const [path, text] of files) {
    await refuseLinks(path);
    await project.write(path, text);
  }
}

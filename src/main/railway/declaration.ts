import { t } from "../../../shared/texts/lookup";
import { guardedFolder } from "../fs/guarded-folder";
import { hintError } from "../hint-error";

export const RAILWAY_PACKAGE_NAME = "railway";
const RAILWAY_PACKAGE_RANGE = "^3.11.0";

const JSON_TEXT = String.raw`"(?:[^"\\\r\n]|\\[^\r\n])*"`;
export const RAILWAY_FILE = ".railway/railway.ts";

export type Declaration = {
  stack: "node" | "python";
  appName: string;
  start: string;
  /** What brings the database up to date; null for an app that keeps no data. */
  preDeploy: string | null;
};

/** What the project's folder says about its places at Railway, by file. */
export function renderRailwayDeclaration({ stack, ...app }: Declaration): Map<string, string> {
  const files = new Map([[RAILWAY_FILE, renderRailwayIacFile(app)]]);
  if (stack === "node") return files;

  // Without a package.json of its own, the app has nowhere else to keep the package.
  const manifest = {
    private: true,
    type: "module",
    dependencies: { [RAILWAY_PACKAGE_NAME]: RAILWAY_PACKAGE_RANGE },
  };
  files.set(".railway/package.json", `${JSON.stringify(manifest, null, 2)}\n`);
  files.set(".railway/.gitignore", "node_modules/\n");
  return files;
}

function renderRailwayIacFile({ appName, start, preDeploy }: Omit<Declaration, "stack">): string {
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

/** Whether Korvel wrote this, for whatever app. Anything else is a program of somebody's. */
export function isKorvelsOwn(railwayFile: string): boolean {
  const [start, preDeploy, appName] = ["start", "preDeploy", "appName"];
  const forms = [renderRailwayIacFile({ start, preDeploy, appName })];
  forms.push(renderRailwayIacFile({ start, preDeploy: null, appName }));
  return forms.some((form) => {
    const literally = form.replace(/[\\^$.*+?()[\]{}|]/g, "\\$&");
    const anyText = literally.replace(/"(?:start|preDeploy|appName)"/g, () => JSON_TEXT);
    return new RegExp(`^${anyText}$`).test(railwayFile.replaceAll("\r\n", "\n"));
  });
}

/** Writes nothing where a link could lead out of the project. */
export async function writeIacFileAt(folder: string, declaration: Declaration): Promise<void> {
  const project = guardedFolder(folder);
  const files = [...renderRailwayDeclaration(declaration)];
  const refuseLinks = async (path: string) => {
    if (!(await project.mayWrite(path))) throw hintError(t("main.iac.throughALink"));
  };
  for (const [path] of files) await refuseLinks(path);
  for (const [path, text] of files) {
    await refuseLinks(path);
    await project.write(path, text);
  }
}

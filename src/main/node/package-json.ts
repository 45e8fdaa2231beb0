import { z } from "zod";

/** A field of another kind counts as an empty one. */
const fieldsSchema = z.record(z.string(), z.unknown()).catch({});

const workspacesSchema = z
  .union([
    z.string().array(),
    z.object({ packages: z.string().array() }).transform(({ packages }) => packages),
  ])
  .catch([]);

const packageJsonSchema = z.object({
  name: z.string().catch(""),
  scripts: fieldsSchema,
  dependencies: fieldsSchema,
  devDependencies: fieldsSchema,
  optionalDependencies: fieldsSchema,
  peerDependencies: fieldsSchema,
  engines: fieldsSchema,
  workspaces: workspacesSchema,
  packageManager: z.string().catch(""),
});
export type PackageJson = z.infer<typeof packageJsonSchema>;

/** Null when the text of a package.json is not what package managers accept. */
export function parsePackageJson(text: string): PackageJson | null {
  try {
    // Some editors on Windows begin a file with this mark, and package managers skip it.
    return packageJsonSchema.parse(JSON.parse(text.replace(/^\ufeff/, "")));
  } catch {
    return null;
  }
}

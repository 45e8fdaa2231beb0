const REVISION = /^revision[ \t]*(?::.*?)?=[ \t]*(["'])([^"'\n]+)\1/m;
const DOWN_REVISION = /^down_revision[ \t]*(?::.*?)?=[ \t]*/m;
const QUOTED = /(["'])([^"'\n]+)\1/g;

/** The newest of an app's Alembic revisions. Null when the files hold none, "unknown" for several. */
export function alembicHead(files: readonly string[]): string | null {
  const revisions = files.flatMap((file) => REVISION.exec(file)?.[2] ?? []);
  if (revisions.length === 0) return null;
  const followed = new Set(files.filter((file) => REVISION.test(file)).flatMap(followedBy));
  const [head, ...others] = new Set(revisions.filter((revision) => !followed.has(revision)));
  return head === undefined || others.length > 0 ? "unknown" : head;
}

/** A revision that brings several together names them in brackets, on as many lines as it likes. */
function followedBy(file: string): string[] {
  const start = DOWN_REVISION.exec(file);
  if (!start) return [];
  const rest = file.slice(start.index + start[0].length).replace(/#.*/g, "");
  const [value = ""] = /^[([][^)\]]*|^.*/.exec(rest) ?? [];
  return [...value.matchAll(QUOTED)].map(([, , revision = ""]) => revision);
}

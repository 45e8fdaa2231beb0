import { spawnSync } from "node:child_process";

type ImportedVersion = {
  title: string;
  /** The text of each file that the version adds or changes. */
  files: { [path: string]: string };
};

/** Makes a project's folder with these versions, far faster than by saving them one by one. */
export function importVersions(project: string, versions: readonly ImportedVersion[]): void {
  const owner = "committer Ada <ada@example.test>";
  const commits = versions.map(({ title, files }, number) =>
    [
      "commit refs/heads/main",
      `${owner} ${1_800_000_000 + number} +0000`,
      data(title),
      ...Object.entries(files).map(([path, text]) => `M 100644 inline ${path}\n${data(text)}`),
      "",
    ].join("\n"),
  );
  const run = (args: string[], input?: string) => {
    const { status, stderr } = spawnSync("git", args, { input, encoding: "utf8" });
    if (status !== 0) throw new Error(stderr);
  };
  run(["init", "--quiet", "--initial-branch=main", project]);
  run(["-C", project, "config", "user.name", "Ada"]);
  run(["-C", project, "config", "user.email", "ada@example.test"]);
  run(["-C", project, "fast-import", "--quiet"], commits.join(""));
  run(["-C", project, "reset", "--quiet", "--hard"]);
}

function data(text: string): string {
  return `data ${Buffer.byteLength(text)}\n${text}`;
}

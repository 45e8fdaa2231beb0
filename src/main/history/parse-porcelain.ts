import type { GitStatus } from "../../../shared/contract/git-status";

/** Reads what "git status --porcelain=v2 --branch" prints. */
export function parsePorcelain(output: string): GitStatus {
  const lines = output.split("\n");
  const header = (name: string) =>
    lines
      .find((line) => line.startsWith(`# ${name} `))
      ?.slice(name.length + 3)
      .trim() || null;
  const starting = (letter: string) => lines.filter((line) => line.startsWith(`${letter} `));

  const head = header("branch.oid");
  const [, ahead = 0, behind = 0] = /\+(\d+) -(\d+)/.exec(header("branch.ab") ?? "") ?? [];
  // The state has one letter for what is staged and one for the file as it lies there.
  const states = [...starting("1"), ...starting("2")].map((line) => line.split(" ")[1] ?? "..");
  const counts = {
    staged: states.filter(([staged]) => staged !== ".").length,
    unstaged: states.filter(([, unstaged]) => unstaged !== ".").length,
    untracked: starting("?").length,
    conflicted: starting("u").length,
  };

  return {
    head: head === "(initial)" ? null : head,
    branch: header("branch.head") ?? "(unknown)",
    upstream: header("branch.upstream"),
    ahead: Number(ahead),
    behind: Number(behind),
    ...counts,
    isClean: Object.values(counts).every((count) => count === 0),
  };
}

import { win32 } from "node:path";
import { type Environment, type Surroundings, searchPathOf, whichOnPath } from "./program-path";
import { programFiles } from "./windows-folders";

const PLACE_FOR_THE_ASSISTANT = "CLAUDE_CODE_GIT_BASH_PATH";

export function findGitBash({ platform, env, exists }: Surroundings): string | null {
  if (platform !== "win32") return null;

  const path = searchPathOf(env);
  const git = whichOnPath("git", { platform, path, exists, pathext: ".EXE" });
  const installations = [
    // Git for Windows keeps git.exe in "cmd" and bash.exe in "bin".
    ...(git === null ? [] : [win32.dirname(win32.dirname(git))]),
    win32.join(programFiles(env), "Git"),
  ];
  return installations.map((folder) => win32.join(folder, "bin", "bash.exe")).find(exists) ?? null;
}

/** The environment that also tells the assistant on Windows where Git Bash is. */
export function withGitBash(
  env: Environment,
  { platform, exists }: Omit<Surroundings, "env">,
): Environment {
  if (env[PLACE_FOR_THE_ASSISTANT]) return env;
  const bash = findGitBash({ platform, env, exists });
  return bash === null ? env : { ...env, [PLACE_FOR_THE_ASSISTANT]: bash };
}

import type { ProjectScriptsResult } from "../../../shared/contract/run";

/** A line for the owner's shell. */
export type Command = {
  line: string;
  /** The Node.js that was put first on its path; null when the shell's own path decides. */
  node: string | null;
};

/** What differs between apps of different kinds. A refusal is an error with the owner's sentence. */
export type AppKind = {
  scripts: () => Promise<Exclude<ProjectScriptsResult, { state: "no-project" }>>;
  start: (script: string) => Promise<{
    /** What may name the app's own port. */
    portTexts: string[];
    /** What the owner reads when no port is free; null for an app that then starts without one. */
    withoutPort: string | null;
    command: () => Promise<Command>;
  }>;
  install: () => Promise<Command>;
};

/*
 * The platform is checked once, on import, and callers get one signature.
 */
import type { SpawnTerminal } from "./terminal";
import { spawnUnixTerminal } from "./unix-terminal";
import { spawnWindowsTerminal } from "./windows-terminal";

export const spawnTerminal: SpawnTerminal =
  process.platform === "win32" ? spawnWindowsTerminal : spawnUnixTerminal;

import type { KorvelProject } from "../../shared/contract/projects";
import type { ShellWindow } from "../shell/shell";
import type { CommandFamily } from "./assistant/command-family";
import type { Registry } from "./ipc/registry";

/** All that one area of the core does for others, and when. Making an area starts and writes nothing. */
export type Area = {
  /** Before the first window opens, which waits for it. */
  start?(): Promise<void>;
  /** What the window can ask. */
  channels?(registry: Registry): void;
  /** What the assistant can ask. */
  commands?: CommandFamily;
  windowOpened?(window: ShellWindow): void;
  /** The window's page tells of an error that it did not expect, or of how it fares. */
  windowReported?(report: unknown): void;
  /** Another project is on screen, or none. */
  projectShown?(project: KorvelProject | null): void;
  /** Something in the folder of the project on screen is another than before. */
  projectChanged?(projectId: string): void;
  /** The project has left the list. */
  projectGone?(project: KorvelProject): void;
  /** At every request to quit. The first one waits for it, but not for ever. */
  quit?(): Promise<void>;
};

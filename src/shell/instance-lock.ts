import { createHash } from "node:crypto";
import { constants, mkdirSync, openSync, realpathSync, rmSync } from "node:fs";
import { connect, createServer } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { setTimeout as pause } from "node:timers/promises";

/** A holder that quits first ends what runs in its terminals, which can take seconds. */
const TRIES = 300;
const BETWEEN_TRIES_MS = 50;

const HERE = "here";
/** One that says nothing in this time hangs, and holds the lock all the same. */
const ANSWER_MS = 2000;

/** macOS opens a file and locks it in one step. Node.js has no name for the flag. */
const EXCLUSIVE_LOCK = 0x20;

type Holder = {
  hearSecondInstance: () => void;
  /** Nobody is turned away by a holder that is about to end. */
  isQuitting: () => boolean;
};
type Needs = Holder & { userData: string; platform: NodeJS.Platform };

/**
 * True when this process now holds the lock of the user-data folder. Otherwise another one does, and
 * has been told. The system itself holds each lock, so it is free as soon as its holder has ended,
 * however that came about.
 */
export async function requestInstanceLock(needs: Needs): Promise<boolean> {
  const { userData, platform } = needs;
  mkdirSync(userData, { recursive: true });
  const folder = realpathSync(userData);
  const name = `korvel-${createHash("sha256").update(folder).digest("hex").slice(0, 32)}`;
  const door = doorOf(name, platform);
  const isFileLocked = platform !== "linux" && platform !== "win32";

  for (let tries = 0; tries < TRIES; tries++) {
    if (!isFileLocked || lockFile(join(folder, "instance.lock"))) {
      // What an ended holder has left there would be in the way.
      if (isFileLocked) rmSync(door, { force: true });
      if (await listen(door, needs)) return true;
    }
    if (await knock(door)) return false;
    await pause(BETWEEN_TRIES_MS);
  }
  throw new Error("Korvel could not tell whether it is running already.");
}

/** Where a second launch knocks. On Linux and Windows only one process can listen at such a name. */
function doorOf(name: string, platform: NodeJS.Platform): string {
  if (platform === "linux") return `\0${name}`;
  if (platform === "win32") return `\\\\.\\pipe\\${name}`;
  return join(tmpdir(), name);
}

function lockFile(path: string): boolean {
  const { O_CREAT, O_RDWR, O_NONBLOCK } = constants;
  try {
    openSync(path, O_CREAT | O_RDWR | O_NONBLOCK | EXCLUSIVE_LOCK, 0o600);
    return true;
  } catch (error) {
    if (error instanceof Error && "code" in error && error.code === "EAGAIN") return false;
    throw error;
  }
}

function listen(door: string, { hearSecondInstance, isQuitting }: Holder): Promise<boolean> {
  return new Promise((resolve, reject) => {
    const server = createServer((visitor) => {
      const isStaying = !isQuitting();
      visitor.on("error", () => {}).end(isStaying ? HERE : "");
      if (isStaying) hearSecondInstance();
    });
    server.on("listening", () => resolve(true));
    server.on("error", (error: NodeJS.ErrnoException) => {
      if (error.code === "EADDRINUSE") resolve(false);
      else reject(error);
    });
    server.listen(door);
  });
}

/** Whether a holder is there that stays. */
function knock(door: string): Promise<boolean> {
  return new Promise((resolve) => {
    const visitor = connect({ path: door, timeout: ANSWER_MS });
    const leaveWith = (isHere: boolean) => () => {
      resolve(isHere);
      visitor.destroy();
    };
    visitor.on("data", leaveWith(true)).on("timeout", leaveWith(true));
    visitor.on("end", leaveWith(false)).on("error", leaveWith(false));
  });
}

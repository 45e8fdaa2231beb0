import { randomUUID } from "node:crypto";
import { closeSync, mkdirSync, openSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { connect, createServer } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { setTimeout as pause } from "node:timers/promises";
import { DatabaseSync } from "@photostructure/sqlite";
import { z } from "zod";

/** A holder that quits first ends what runs in its terminals, which can take seconds. */
const TRIES = 300;
const BETWEEN_TRIES_MS = 50;

const HERE = "here";
/** One that says nothing in this time hangs, and holds the lock all the same. */
const ANSWER_MS = 2000;

/** Other users of the computer can neither read nor lock such a file. */
const OWNER_ONLY = 0o600;
const SQLITE_BUSY = 5;

/** Where a second launch knocks, and what it has to say there, since others can find the place too. */
const doorSchema = z.object({ path: z.string(), password: z.string() });
type Door = z.infer<typeof doorSchema>;

type Holder = {
  hearSecondInstance: () => void;
  /** Nobody is turned away by a holder that is about to end. */
  isQuitting: () => boolean;
};
type Needs = Holder & { userData: string; platform: NodeJS.Platform };

/**
 * True when this process now holds the lock of the user-data folder. Otherwise another one does, and
 * has been told. The system itself holds the lock, so it is free as soon as its holder has ended,
 * however that came about.
 */
export async function requestInstanceLock(needs: Needs): Promise<boolean> {
  const { userData, platform } = needs;
  mkdirSync(userData, { recursive: true });
  const doorFile = join(userData, "instance.json");

  for (let tries = 0; tries < TRIES; tries++) {
    const door = readDoor(doorFile);
    if (lockFile(join(userData, "instance.lock"))) {
      // Where the place is a file, an ended holder has left it there.
      if (door?.path.startsWith("/")) rmSync(door.path, { force: true });
      const mine = { path: newPlace(platform), password: randomUUID() };
      await listen(mine, needs);
      writeFileSync(doorFile, JSON.stringify(mine), { mode: OWNER_ONLY });
      return true;
    }
    if (door && (await knock(door))) return false;
    await pause(BETWEEN_TRIES_MS);
  }
  throw new Error("Korvel could not tell whether it is running already.");
}

/** Node.js itself cannot lock a file. A database can, and leaves an empty one as it is. */
function lockFile(path: string): boolean {
  closeSync(openSync(path, "a", OWNER_ONLY));
  const lock = new DatabaseSync(path);
  try {
    lock.exec("BEGIN EXCLUSIVE");
  } catch (error) {
    lock.close();
    if (error instanceof Error && "errcode" in error && error.errcode === SQLITE_BUSY) return false;
    throw error;
  }
  // Whatever nobody refers to any more would be closed.
  process.once("exit", () => lock.close());
  return true;
}

function newPlace(platform: NodeJS.Platform): string {
  const name = `korvel-${randomUUID()}`;
  if (platform === "linux") return `\0${name}`;
  if (platform === "win32") return `\\\\.\\pipe\\${name}`;
  return join(tmpdir(), name);
}

/** Null while there is none, or a holder is just writing it. */
function readDoor(file: string): Door | null {
  try {
    return doorSchema.parse(JSON.parse(readFileSync(file, "utf8")));
  } catch {
    return null;
  }
}

function listen(door: Door, { hearSecondInstance, isQuitting }: Holder): Promise<void> {
  const server = createServer((visitor) => {
    visitor
      .on("error", () => {})
      .once("data", (said) => {
        const isWelcome = String(said) === door.password && !isQuitting();
        visitor.end(isWelcome ? HERE : "");
        if (isWelcome) hearSecondInstance();
      });
  });
  return new Promise((resolve, reject) => {
    server.on("listening", resolve).on("error", reject).listen(door.path);
  });
}

/** Whether a holder is there that stays. */
function knock({ path, password }: Door): Promise<boolean> {
  return new Promise((resolve) => {
    const visitor = connect({ path, timeout: ANSWER_MS }, () => visitor.write(password));
    const leaveWith = (isHere: boolean) => () => {
      resolve(isHere);
      visitor.destroy();
    };
    visitor.on("data", leaveWith(true)).on("timeout", leaveWith(true));
    visitor.on("end", leaveWith(false)).on("error", leaveWith(false));
  });
}

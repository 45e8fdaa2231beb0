import { Worker } from "node:worker_threads";
import type { Unpacking } from "./unpack-tar-gz";

/** Fails as the unpacking does, with its code. */
export function unpackInThread(program: string, unpacking: Unpacking): Promise<void> {
  return new Promise((resolve, reject) => {
    new Worker(program, { workerData: unpacking }).on("error", reject).on("exit", () => resolve());
  });
}

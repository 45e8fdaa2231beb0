import type { ChildProcess } from "node:child_process";
import { once } from "node:events";

/** Measures something in a program that has been started, and ends it however that went. */
export async function whileRunning<Value>(
  program: ChildProcess,
  measure: () => Promise<Value>,
): Promise<Value> {
  const ended = once(program, "exit");
  try {
    return await measure();
  } finally {
    program.kill();
    await ended;
  }
}

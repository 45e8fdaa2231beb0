/*
 * Times one assistant command from spawn to exit in two scaffolded folders. In the first, requests
 * are watched and answered with a fixed output; in the second, the script has its waiting step cut
 * out, so it needs nobody to answer. The gap between the two medians is what the answer costs
 * beyond starting the script and filing the request.
 */
import { spawn } from "node:child_process";
import { once } from "node:events";
import { mkdirSync, mkdtempSync, realpathSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { createAssistantRequests } from "../src/main/assistant/assistant-requests";
import { KIT } from "../src/main/scaffold/kit";
import { createScaffolder } from "../src/main/scaffold/scaffolder";
import { median } from "./median";

const ROUNDS = 20;

/** The round trip of `korvel tabs`, and the same script when it only files its request and ends. */
export async function assistantCommand() {
  const folder = mkdtempSync(join(realpathSync(tmpdir()), "korvel-bench-"));
  const requests = createAssistantRequests();
  requests.answerAssistantCommandsWith(async () => ({ ok: true, output: "1  your app" }));
  try {
    const answered = await projectWith(KIT.command, join(folder, "answered"));
    // Only this exact line is cut, newlines and indentation included. If the kit's script words it
    // differently, replace changes nothing and both folders get the waiting script.
    const bare = await projectWith(
      KIT.command.replace("\n  wait_for_answer\n", "\n"),
      join(folder, "bare"),
    );
    await requests.watch("bench", answered);

    const times: { ms: number; bareMs: number }[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      times.push({ ms: await timeOfTabs(answered), bareMs: await timeOfTabs(bare) });
    }
    return [
      {
        name: "korvel tabs",
        ms: median(times.map(({ ms }) => ms)),
        bareMs: median(times.map(({ bareMs }) => bareMs)),
        goal: "under 150 ms more",
      },
    ];
  } finally {
    requests.stop();
    rmSync(folder, { recursive: true });
  }
}

async function projectWith(command: string, folder: string): Promise<string> {
  mkdirSync(folder);
  const scaffolder = createScaffolder({
    kit: { ...KIT, command },
    storesCrlf: async () => false,
  });
  await scaffolder.ensure(folder, { port: null });
  return folder;
}

async function timeOfTabs(folder: string): Promise<number> {
  const start = performance.now();
  const korvel = spawn(join(folder, ".korvel/bin/korvel"), ["tabs"], { stdio: "ignore" });
  // A script that can't be spawned makes once reject through its error event. One ended by a
  // signal gives the status null, which throws below.
  const [status] = await once(korvel, "exit");
  if (status !== 0) throw new Error(`korvel tabs ended with ${status}`);
  return performance.now() - start;
}

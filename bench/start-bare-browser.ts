import { type ChildProcess, spawn } from "node:child_process";
import { findBrowser } from "../src/shell/find-browser";

type Needs = { address: string; profile: string; env: NodeJS.ProcessEnv };

/** One page in a window without tabs, as Korvel's own. */
export function startBareBrowser({ address, profile, env }: Needs): ChildProcess {
  const isRoot = process.getuid?.() === 0;
  const switches = [
    `--app=${address}`,
    `--user-data-dir=${profile}`,
    "--remote-debugging-port=0",
    "--no-first-run",
    ...(isRoot ? ["--no-sandbox", "--test-type"] : []),
  ];
  return spawn(findBrowser() ?? "chromium", switches, { env });
}

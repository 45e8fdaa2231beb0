import type { ChildProcess } from "node:child_process";
import { once } from "node:events";
import { readdirSync, readFileSync, readlinkSync } from "node:fs";
import type { Page } from "playwright-core";
import { descendantsOf } from "../test/processes";
import { until } from "../test/until";

const MEGABYTE = 1024 * 1024;

export type Measure = Awaited<ReturnType<typeof measureKorvel>>;

/**
 * What Korvel takes right now, with all that it has started; memory in megabytes. It has to be started
 * with a channel and "--expose-gc".
 */
export async function measureKorvel(korvel: ChildProcess, page: Page) {
  const answer = once(korvel, "message");
  korvel.send("memory");
  const [{ heapUsed, external }] = await answer;
  const pids = [korvel.pid ?? 0, ...(await until(() => descendantsOf(korvel)))];
  return {
    core: (heapUsed + external) / MEGABYTE,
    page: (await heapOf(page)) / MEGABYTE,
    memory: sum(pids, memoryOf) / MEGABYTE,
    processes: pids.length,
    files: sum(pids, (pid) => readdirSync(`/proc/${pid}/fd`).length),
    watches: sum(pids, watchesOf),
  };
}

async function heapOf(page: Page): Promise<number> {
  const session = await page.context().newCDPSession(page);
  await session.send("HeapProfiler.collectGarbage");
  const { usedSize } = await session.send("Runtime.getHeapUsage");
  await session.detach();
  return usedSize;
}

/** What several processes share counts once. */
function memoryOf(pid: number): number {
  const [, kilobytes] =
    /^Pss: +(\d+)/m.exec(readFileSync(`/proc/${pid}/smaps_rollup`, "utf8")) ?? [];
  return Number(kilobytes ?? 0) * 1024;
}

function watchesOf(pid: number): number {
  const notifying = readdirSync(`/proc/${pid}/fd`).filter(
    (fd) => readlinkSync(`/proc/${pid}/fd/${fd}`) === "anon_inode:inotify",
  );
  return (
    notifying
      .map((fd) => readFileSync(`/proc/${pid}/fdinfo/${fd}`, "utf8"))
      .join("")
      .split("inotify wd:").length - 1
  );
}

/** Nothing is known of a process that ends meanwhile, or that the browser shields from its owner. */
function sum(pids: number[], amountOf: (pid: number) => number): number {
  return pids.reduce((total, pid) => {
    try {
      return total + amountOf(pid);
    } catch {
      return total;
    }
  }, 0);
}

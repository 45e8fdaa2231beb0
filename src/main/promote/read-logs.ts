import { stripAnsi } from "../pty/strip-ansi";
import type { RailwayClient } from "../railway/railway-client";

type Client = Pick<RailwayClient, "buildLogs" | "deploymentLogs">;

/** What Railway wrote while it built a version, then what it and the app wrote from the start on. */
export async function readLogs(client: Client, deploymentId: string): Promise<string[]> {
  const [build, deployment] = await Promise.allSettled([
    client.buildLogs(deploymentId),
    client.deploymentLogs(deploymentId),
  ]);
  if (build.status === "rejected" && deployment.status === "rejected") throw build.reason;
  return [build, deployment]
    .flatMap((log) => (log.status === "fulfilled" ? log.value : []))
    .map(stripAnsi);
}

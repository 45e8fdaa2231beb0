import { execFile, spawn } from "node:child_process";
import { promisify } from "node:util";
import { onTestFinished } from "vitest";
import { startSite } from "../site";
import { until } from "../until";

/** Does with an app that was sent to Railway what is done there, and gives its address. */
export async function runSentApp(folder: string, settings: Record<string, string>) {
  const { port, stop } = await startSite(() => {});
  await stop();
  const env = { ...process.env, ...settings, PORT: String(port) };
  const npm = promisify(execFile);
  await npm("npm", ["install"], { cwd: folder, env });
  await npm("npm", ["run", "db:migrate"], { cwd: folder, env });
  const app = spawn(process.execPath, ["server.mjs"], { cwd: folder, env, stdio: "ignore" });
  onTestFinished(() => void app.kill());
  const address = `http://localhost:${port}`;
  await until(() => fetch(address));
  return address;
}

/*
 * Starts a real Vite server with the terminal environment and asks it for a page under different
 * host names. The status code shows whether Vite accepts the name.
 */
import { spawn } from "node:child_process";
import { once } from "node:events";
import { writeFileSync } from "node:fs";
import { get, type IncomingMessage } from "node:http";
import { join } from "node:path";
import { expect, onTestFinished, test } from "vitest";
import { root } from "../../../scripts/prepare.mjs";
import { startSite } from "../../../test/site";
import { temporaryFolder } from "../../../test/temporary-folder";
import { until } from "../../../test/until";
import { createTerminalEnvironment } from "./terminal-environment";

test("an app made with Vite lets visitors in who come by a temporary link, and no others", async () => {
  const folder = temporaryFolder();
  writeFileSync(join(folder, "index.html"), "<h1>Bread</h1>");
  // This site only yields a port number, and is stopped so that Vite can listen there.
  const { port, stop } = await startSite(() => {});
  await stop();
  const vite = join(root, "node_modules", "vite", "bin", "vite.js");
  // With `--strictPort` Vite fails if the port is taken, rather than moving to another that the
  // requests would miss.
  const args = [vite, "--host", "127.0.0.1", "--port", String(port), "--strictPort"];
  const env = createTerminalEnvironment(() => null)();
  const server = spawn(process.execPath, args, { cwd: folder, env, stdio: "ignore" });
  onTestFinished(() => void server.kill());

  const answerTo = async (host: string) => {
    // The connection goes to this computer whatever `host` says; only the header changes.
    const request = get({ host: "127.0.0.1", port, headers: { host } });
    const [answer]: IncomingMessage[] = await once(request, "response");
    answer?.resume();
    return answer?.statusCode;
  };
  await until(async () => expect(await answerTo("localhost")).toBe(200));
  expect(await answerTo("warm-crust.trycloudflare.com")).toBe(200);
  expect(await answerTo("warm-crust.example.com")).toBe(403);
});

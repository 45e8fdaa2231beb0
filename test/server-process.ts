import { spawn } from "node:child_process";
import { once } from "node:events";
import { onTestFinished } from "vitest";

const SERVER = `
const server = require("node:http").createServer((_, response) =>
  response.setHeader("content-type", "text/html").end("<h1>Bread</h1>"));
server.listen(Number(process.argv[1]), "127.0.0.1", () => console.log(String(server.address().port)));
`;
/** The server as a command line, for terminals. It prints its port. */
export const SERVER_LINE = `'${process.execPath}' -e '${SERVER.replaceAll("\n", " ")}' 0`;

/** A web server as a program of its own, which works in that folder. */
export async function startServerIn(cwd: string, port = 0) {
  const server = spawn(process.execPath, ["-e", SERVER, String(port)], { cwd });
  const stop = async () => {
    if (server.exitCode !== null || server.signalCode !== null) return;
    const ended = once(server, "close");
    server.kill();
    await ended;
  };
  onTestFinished(stop);
  return { port: Number(String(await once(server.stdout, "data"))), stop };
}

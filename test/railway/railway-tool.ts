import { once } from "node:events";
import { cpSync, readFileSync, writeFileSync } from "node:fs";
import { type AddressInfo, createServer, type Socket } from "node:net";
import { delimiter, join } from "node:path";
import { createInterface } from "node:readline";
import { onTestFinished } from "vitest";
import { git } from "../git-repository";
import { temporaryFolder } from "../temporary-folder";
import type { RailwayProject, RailwayState } from "./railway";

const END = "@@end@@";
const FIRST_SENT_AT = Date.parse("2027-01-01T09:00:00Z");
const CUT_OFF: Reply = { stderr: "error sending request", code: 1 };

/** Printed as an error where `stderr` is given. */
type Reply = {
  stdout?: string;
  stderr?: string;
  code?: number;
  /** The tool goes on after it has printed this. */
  isTunnel?: boolean;
};
type ToolCall = { command: string; cwd: string; env: NodeJS.ProcessEnv };
type Place = { project: RailwayProject; environment: { id: string; name: string } };

/**
 * Railway's command-line tool, in front of the same state as its GraphQL interface. How it words its
 * refusals is a guess, but for "project_not_found".
 */
export async function startRailwayTool(railway: RailwayState) {
  const calls: ToolCall[] = [];
  /** What a command answers instead, by how it begins. */
  const answers = new Map<string, Reply>();
  /** The commands that Railway carries out without the tool hearing of it, by how they begin. */
  const unheard = new Set<string>();
  /** What each folder was last linked to. */
  const links = new Map<string, Place>();
  /** The tools that are running as a tunnel. */
  const tunnels = new Set<Socket>();

  function answer({ command, cwd, env }: ToolCall): Reply {
    const instead = [...answers].find(([beginning]) => command.startsWith(beginning));
    if (instead) return instead[1];
    const key = railway.keys.find((known) => known.key === env.RAILWAY_API_TOKEN);
    if (!key) return { stderr: "Unauthorized. Please login with `railway login`", code: 1 };
    if (command === "whoami --json") {
      return json({ workspaces: (key.workspaces ?? ["w1"]).map((id) => ({ id, name: "Ana" })) });
    }

    const options = optionsIn(command);
    if (command.startsWith("domain ")) {
      return json({ domain: `https://web-${options.environment}.up.railway.app` });
    }
    if (command.startsWith("connect ")) {
      const { user, password, database, port } = railway.postgres;
      const address = `postgresql://${user}:${password}@127.0.0.1:${port}/${database}`;
      return { stdout: `${address}\nPress Ctrl+C to close it.\n`, isTunnel: true };
    }
    if (command.startsWith("up --detach --json ")) {
      const { environment: environmentId = "", service: serviceId = "" } = options;
      const id = `d${railway.deployments.length + 1}`;
      const createdAt = new Date(FIRST_SENT_AT + railway.deployments.length * 1000).toISOString();
      const { statuses, logs } = structuredClone(railway.next);
      const folder = copyToSend(cwd);
      const place = { environmentId, serviceId };
      railway.deployments.unshift({ id, createdAt, ...place, statuses, logs, folder });
      return json({ deploymentId: id });
    }
    if (command.startsWith("link ")) {
      const project = railway.projects.find(({ id }) => id === options.project);
      const environment = project?.environments.find(({ id, name }) =>
        [id, name].includes(options.environment ?? ""),
      );
      if (!project || !environment) return { stderr: "project_not_found", code: 1 };
      links.set(cwd, { project, environment });
      return json({});
    }

    const place = links.get(cwd);
    if (!place) return { stderr: "No linked project found. Run `railway link`", code: 1 };
    const [, newEnvironment] = /^environment new (\S+) --json$/.exec(command) ?? [];
    if (newEnvironment) {
      const { project } = place;
      const environment = { id: `${project.id}-${newEnvironment}`, name: newEnvironment };
      project.environments.push(environment);
      links.set(cwd, { project, environment });
      return json(environment);
    }
    if (command === "config plan") return { stdout: planFor(place, cwd) };
    if (command === "config apply --yes") return applyTo(place, cwd);
    return { stderr: `unknown command: ${command}`, code: 2 };
  }

  const server = createServer(async (socket) => {
    const [command = "", cwd = "", ...variables] = await linesUpTo(END, socket);
    const env = Object.fromEntries(variables.map((variable) => variable.split(/=(.*)/s)));
    calls.push({ command, cwd, env });
    const reply = answer({ command, cwd, env });
    const isHeard = ![...unheard].some((beginning) => command.startsWith(beginning));
    const { stdout, stderr = "", code = 0, isTunnel } = isHeard ? reply : CUT_OFF;
    const said = stdout ?? stderr;
    socket.write(`${code} ${stdout === undefined ? 2 : 1}\n`);
    if (!isTunnel) return void socket.end(said);
    tunnels.add(socket);
    socket.once("close", () => tunnels.delete(socket)).on("error", () => {});
    // What a program prints comes in pieces, of which the first may end within a number.
    const middle = said.search(/\d\d\//);
    socket.write(said.slice(0, middle));
    setTimeout(() => socket.write(said.slice(middle)), 50);
  }).listen(0, "127.0.0.1");
  await once(server, "listening");
  onTestFinished(() => void server.close());

  const folder = temporaryFolder();
  const program = `#!/bin/bash
exec 3<>/dev/tcp/127.0.0.1/${(server.address() as AddressInfo).port}
{ printf '%s\\n' "$*" "$PWD"; tr '\\0' '\\n' < /proc/$$/environ; echo ${END}; } >&3
read -r code stream <&3
cat <&3 >&$stream
exit $code
`;
  writeFileSync(join(folder, "railway"), program, { mode: 0o755 });

  /** As another link of the same folder would. */
  function linkElsewhere(linked: string, name: string): void {
    const place = links.get(linked);
    const environment = place?.project.environments.find((one) => one.name === name);
    if (place && environment) links.set(linked, { ...place, environment });
  }
  const commands = () => calls.map(({ command }) => command);
  return {
    calls,
    commands,
    linkElsewhere,
    answers,
    unheard,
    tunnels,
    path: `${folder}${delimiter}${process.env.PATH}`,
  };
}

async function linesUpTo(end: string, socket: Socket): Promise<string[]> {
  const lines: string[] = [];
  const reader = createInterface(socket);
  return new Promise((resolve) => {
    reader.on("line", (line) => (line === end ? resolve(lines) : lines.push(line)));
  });
}

const json = (value: object): Reply => ({ stdout: JSON.stringify(value) });

function optionsIn(command: string): Record<string, string | undefined> {
  const pairs = [...command.matchAll(/--(\w+) ([^-]\S*)/g)];
  return Object.fromEntries(pairs.map(([, name, value]) => [name, value]));
}

/** What is sent of a folder: links are followed, and `.railwayignore` is honoured. */
function copyToSend(folder: string): string {
  const [copy, repository] = [temporaryFolder(), temporaryFolder()];
  git(repository, "init", "--bare");
  const place = [`--git-dir=${repository}`, `--work-tree=${folder}`];
  const ignored = `--exclude-per-directory=.railwayignore`;
  for (const file of git(folder, ...place, "ls-files", "-z", "--others", ignored).split("\0")) {
    if (file === "" || file === ".git") continue;
    cpSync(join(folder, file), join(copy, file), { recursive: true, dereference: true });
  }
  return copy;
}

/** The services that the folder's declaration names for the place, and those that run there. */
function servicesAt({ project, environment }: Place, folder: string) {
  const text = readFileSync(join(folder, ".railway", "railway.ts"), "utf8");
  const declared = [
    ...[...text.matchAll(/ service\("(\w+)"/g)].map(([, name = ""]) => name),
    ...(/ postgres\(`postgres-\$\{ctx\.environment\}`\)/.test(text)
      ? [`postgres-${environment.name}`]
      : []),
  ];
  const running = project.services
    .filter(({ environments }) => environments.includes(environment.id))
    .map(({ name }) => name);
  return {
    missing: declared.filter((name) => !running.includes(name)),
    surplus: running.filter((name) => !declared.includes(name)),
  };
}

function planFor(place: Place, folder: string): string {
  const { missing, surplus } = servicesAt(place, folder);
  if (missing.length + surplus.length === 0) {
    return `${place.environment.name} is already up to date.\n`;
  }
  return `Changes for ${place.environment.name}

${missing.map((name) => `  + service   ${name}\n`).join("")}${surplus.map((name) => `  - service   ${name}\n`).join("")}
Plan: ${missing.length} to add, 0 to change, ${surplus.length} to destroy.
`;
}

function applyTo(place: Place, folder: string): Reply {
  const { project, environment } = place;
  for (const name of servicesAt(place, folder).missing) {
    const service = project.services.find((one) => one.name === name);
    if (service) service.environments.push(environment.id);
    else
      project.services.push({ id: `${project.id}-${name}`, name, environments: [environment.id] });
  }
  return {};
}

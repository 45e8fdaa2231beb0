import { readFileSync } from "node:fs";
import { basename } from "node:path";
import { commandLinesOf, type RunningProcess } from "./running-processes";

/** Servers whose terminal has been closed. Any others belong to somebody outside Korvel. */
const outliving = new Set<number>();

/**
 * Codex has one server work for all sessions of a home, as a child of whichever came first. It is spared
 * while a session that stays needs it, and where nobody here has started it. Then it also goes on with
 * what the ending sessions have asked for, unless they take that back.
 */
export async function codexServers(ending: RunningProcess[], running: RunningProcess[]) {
  const servers: RunningProcess[] = [];
  const sessions: RunningProcess[] = [];
  for (const codex of running.filter(({ name }) => name === "codex")) {
    const [words = []] = await commandLinesOf([codex.pid]);
    // What it runs for the assistant goes through the same program, as "codex-linux-sandbox".
    const isHelper = basename(words[0] ?? "").startsWith("codex-");
    if (words.includes("app-server")) servers.push(codex);
    else if (!isHelper && !words.includes("--no-daemon")) sessions.push(codex);
  }
  const leaving = sessions.filter((session) => ending.includes(session));
  const staying = sessions.filter((session) => !ending.includes(session));

  const isOurs = (server: RunningProcess) => ending.includes(server) || outliving.has(server.pid);
  const spared = servers.filter((server) => !isOurs(server) || hasSession(server, staying));
  for (const server of spared.filter(isOurs)) outliving.add(server.pid);
  return {
    spared: new Set(spared.map(({ pid }) => pid)),
    /** These have outlived their terminal, and end now. */
    orphans: servers.filter((server) => !spared.includes(server) && !ending.includes(server)),
    leavesWork: spared.some((server) => hasSession(server, leaving)),
  };
}

function hasSession(server: RunningProcess, sessions: RunningProcess[]): boolean {
  return sessions.some((session) => homeOf(session) === homeOf(server));
}

/** Null where the system doesn't tell, and they all count as one. */
function homeOf({ pid }: RunningProcess): string | null {
  try {
    const variables = readFileSync(`/proc/${pid}/environ`, "utf8").split("\0");
    const entryOf = (name: string) => variables.find((entry) => entry.startsWith(`${name}=`));
    return entryOf("CODEX_HOME") ?? entryOf("HOME") ?? null;
  } catch {
    return null;
  }
}

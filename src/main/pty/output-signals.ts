import type { AgentName } from "../../../shared/contract/terminals";
import { extractPorts, isRuledOut } from "./announced-port";
import { stripAnsi } from "./strip-ansi";

const TAIL_LENGTH = 40;
const AGENT_PATTERNS: [AgentName, RegExp][] = [
  ["claude", /claude\s*code/i],
  ["codex", /codex\s+cli|openai\s+codex/i],
  ["gemini", /gemini\s*cli/i],
];

export type ScanState = {
  /** The assistant whose banner came last. */
  agent: AgentName | null;
  /** The ports that the newest output announces. */
  ports: number[];
  /** The end of the raw output, in which an address or a banner may have begun. */
  tail: string;
  /** What the output's unfinished line has said so far keeps it from announcing a port. */
  isLineRuledOut: boolean;
};

export const EMPTY_SCAN_STATE: ScanState = {
  agent: null,
  ports: [],
  tail: "",
  isLineRuledOut: false,
};

/** Reads on in a session's output. */
export function scanChunk(previous: ScanState, chunk: string): ScanState {
  const { agent, tail } = previous;
  const joined = tail + chunk;

  // Whole lines in the tail have been judged, when more of them was to be seen.
  const lines = stripAnsi(joined.slice(tail.lastIndexOf("\n") + 1));
  const nextLine = lines.indexOf("\n") + 1;
  const judged = previous.isLineRuledOut ? lines.slice(nextLine || lines.length) : lines;

  return {
    agent: extractAgent(stripAnsi(joined)) ?? agent,
    ports: extractPorts(judged),
    tail: joined.slice(-TAIL_LENGTH),
    isLineRuledOut:
      (previous.isLineRuledOut && nextLine === 0) ||
      isRuledOut(lines.slice(lines.lastIndexOf("\n") + 1)),
  };
}

function extractAgent(text: string): AgentName | null {
  return AGENT_PATTERNS.find(([, banner]) => banner.test(text))?.[0] ?? null;
}

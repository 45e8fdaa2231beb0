/*
 * Turns the state of a session into a label and a tone. A session that is not running is told
 * apart only by whether others still run; a running one is named and called active or quiet by the
 * age of its last output.
 */
import { AGENT_LABELS } from "../../../shared/contract/terminals";
import { t } from "../../../shared/texts/lookup";
import type { Tone } from "../../widgets/tone";
import type { WindowSession } from "./session-store";

/** Output this fresh means that somebody is at work. */
const ACTIVE_WINDOW_MS = 5000;

type Seen = {
  session: Pick<WindowSession, "agent" | "status" | "isInstall"> | null;
  othersRunning: number;
  lastOutputAt: number | null;
  now: number;
};

export function describeAssistant({ session, othersRunning, lastOutputAt, now }: Seen): {
  label: string;
  tone: Tone;
} {
  // A null session lands here too, since its status reads as undefined. Past this point the
  // session is known to exist.
  if (session?.status !== "running") {
    const label = othersRunning > 0 ? "home.strip.endedOtherOpen" : "home.strip.noAssistant";
    return { label: t(label), tone: "muted" };
  }
  const name = nameOf(session);
  return lastOutputAt !== null && now - lastOutputAt <= ACTIVE_WINDOW_MS
    ? { label: t("home.strip.active", { name }), tone: "good" }
    : { label: t("home.strip.quiet", { name }), tone: "muted" };
}

function nameOf({ agent, isInstall }: Pick<WindowSession, "agent" | "isInstall">): string {
  // The agent wins over isInstall, which matters only for a session without one.
  if (agent) return AGENT_LABELS[agent];
  return isInstall ? t("screens-main.home.setupTitle") : t("home.strip.aSession");
}

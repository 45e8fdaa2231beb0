/*
 * Answers the assistant's korvel commands about Dev and Live in plain text. runPromoteCommand
 * refuses stray arguments, then checks that the project still exists, then runs the command from a
 * table keyed by name. The commands get their state through the functions they were given, and the
 * describe functions below turn it into sentences without fetching anything. Sends go out marked
 * as the assistant's, and an error that gets out of a command is logged and comes back as a
 * refusal.
 */
import type { PromoteCommand } from "../../../shared/contract/assistant";
import type { LiveStatus } from "../../../shared/contract/live";
import type { SendRecord, Versions } from "../../../shared/contract/place-versions";
import {
  DISPLAY_NAME,
  type PlaceName,
  type PlaceState,
  type StoreState,
} from "../../../shared/contract/places";
import { answer } from "../assistant/command-arguments";
import { type CommandResult, type RunCommand, refusal } from "../assistant/command-result";
import type { LiveAccess } from "../db/live-access";
import { hintOf } from "../hint-error";
import { COULD_NOT, WHO_SAVED } from "../history/history-sentences";
import { logFailure } from "../log-failure";
import type { ProjectStore } from "../projects/project-store";
import { describePromotion } from "./promotion-words";
import type { ReadAllPlaces } from "./read-all-places";
import type { Sends } from "./sends";
import type { VersionsFor } from "./versions-picture";

type Needs = {
  projectStore: Pick<ProjectStore, "get">;
  readAllPlaces: ReadAllPlaces;
  versionsFor: VersionsFor;
  sends: Pick<Sends, "promoteProject">;
  liveAccess: Pick<LiveAccess, "status" | "open" | "close">;
};

/**
 * Given back as the refusal when a command comes with arguments. The Record type makes a command
 * without a usage text a type error.
 */
const PROMOTE_USAGE: Record<PromoteCommand, string> = {
  places:
    "korvel places — what is actually set up for Dev and Live right now: whether each is awake, asleep to save cost, not set up yet, or Korvel could not check it. Changes nothing",
  deployments:
    "korvel deployments — every send to Dev and Live, newest first: which version, when, who started it, and how it ended. Also in .korvel/deployments.json. Changes nothing",
  "live-status":
    "korvel live-status — whether Live's information is private or open right now, and if open, when it closes. Changes nothing",
  "live-open":
    "korvel live-open — gives Live's information a public address for as long as it is used. It closes on its own after 30 minutes without use; close it yourself with korvel live-close the moment you are done",
  "live-close":
    "korvel live-close — takes Live's public address away. Live's information is private again",
  "promote-dev":
    "korvel promote-dev — sends this computer's newest saved version to Dev (unsaved work is kept first). Railway runs Dev's own migrations first, inside its own network; if they fail, nothing is deployed. Never seeds it",
  "promote-live":
    "korvel promote-live — sends Live exactly the version Dev runs, never anything from this computer. Refused until Dev has a version Live does not. Railway runs Live's own migrations first; if they fail, nothing is deployed. Never seeds it, and never copies rows into it",
};

/** The assistant sees and sends what the owner does. */
export function createPromoteCommands(needs: Needs): RunCommand<PromoteCommand> {
  const { projectStore, readAllPlaces, versionsFor, sends, liveAccess } = needs;

  // Waits for the whole send, since describePromotion needs its result; by is what marks the send
  // as the assistant's and not the owner's.
  async function send(projectId: string, target: PlaceName): Promise<CommandResult> {
    const result = await sends.promoteProject({ projectId, target, by: "assistant" });
    return describePromotion(target, result);
  }

  const commands: Record<PromoteCommand, (projectId: string) => Promise<CommandResult>> = {
    async places(projectId) {
      const { dev, live } = await readAllPlaces(projectId);
      // The places are worth telling even when the versions cannot be read, so that failure only
      // drops the second half. A failure of readAllPlaces is not caught here and ends in a
      // refusal.
      const versions = await versionsFor(projectId).catch(() => null);
      const more = versions ? ["", ...describeVersions(versions)] : [];
      return answer([describePlace(dev), describePlace(live), ...more].join("\n"));
    },
    async deployments(projectId) {
      const { history } = await versionsFor(projectId);
      // Keeps the order history comes in; nothing is sorted here. An empty history joins to an
      // empty string, and the fallback sentence takes over.
      const lines = history.map(describeSend).join("\n");
      return answer(lines || "Nothing has been sent to Dev or Live yet.");
    },
    "live-status": async (projectId) => describeLive(await liveAccess.status({ projectId })),
    "live-open": async (projectId) => describeLive(await liveAccess.open({ projectId })),
    async "live-close"(projectId) {
      const status = await liveAccess.close({ projectId });
      // A close that did not end closed is told as describeLive tells it, so Live is not called
      // closed while it is open. The success sentence is its own, since the closed one there
      // invites the reader to open Live.
      if (status.state !== "closed") return describeLive(status);
      return answer("Live is closed. Its information is private again.");
    },
    "promote-dev": (projectId) => send(projectId, "dev"),
    "promote-live": (projectId) => send(projectId, "live"),
  };

  return async function runPromoteCommand(command, args, _keep, projectId) {
    // Comes before the store is asked, so a wrong call gets its usage text even where the project
    // is gone.
    if (args.length > 0) return refusal(PROMOTE_USAGE[command]);
    try {
      // Its terminal may outlive it.
      if (!(await projectStore.get(projectId))) return refusal(COULD_NOT);
      // The await matters: without it a rejected promise would leave the try before the catch
      // could log it and word it.
      return await commands[command](projectId);
    } catch (cause) {
      logFailure(`korvel ${command}`, cause);
      return refusal(hintOf(cause) ?? COULD_NOT);
    }
  };
}

function describePlace({ place, store }: PlaceState): string {
  return `${DISPLAY_NAME[place.name]}: ${describeStore(store)}`;
}

/**
 * Has no default, so under strict type checks a new kind of store without words here is a type
 * error.
 */
function describeStore(store: StoreState): string {
  switch (store.kind) {
    case "none":
      return "not set up yet";
    case "resting":
      return "asleep — Railway rests it to save cost when nothing has reached it; nothing is lost, and it wakes the moment something does";
    case "there":
      return "awake and reachable";
    case "working":
      return `on its way — Railway says: ${store.which}`;
    case "failed":
      return `its last one did not finish — Railway says: ${store.which}`;
    case "waiting":
      return "waiting on the owner — something on Railway needs attention before this can go any further";
    case "gone":
      return "gone — nothing is there any more";
    case "never-sent":
      return "made, but nothing has been sent here yet — this is where a first send goes";
    case "unreadable":
      return `Korvel could not check it: ${store.because}`;
  }
}

/**
 * Returns lines for the caller to join. Parts that do not apply spread an empty array and leave no
 * blank line; with no unsaved files, for example, the second line is missing altogether.
 */
function describeVersions(versions: Versions): string[] {
  const { local, dev, liveSend, sending } = versions;
  const { subject, unsavedFiles: unsaved } = local;
  const files = unsaved === 1 ? "file" : "files";
  return [
    subject === null
      ? "This computer: nothing saved yet."
      : `This computer: newest saved version "${subject}".`,
    ...(unsaved > 0
      ? [`${unsaved} ${files} changed and not saved yet — korvel promote-dev keeps them first.`]
      : []),
    runsLine("dev", versions),
    runsLine("live", versions),
    ...sending.map(({ place, subject, by }) => {
      // This subject is the send's own and hides the local one above. With null the line reads: On
      // its way to Dev now, started by the assistant.
      const what = subject === null ? "" : `: "${subject}"`;
      return `On its way to ${DISPLAY_NAME[place]} now${what}, started by ${WHO_SAVED[by]}.`;
    }),
    ...(dev && liveSend.ok
      ? [`korvel promote-live would send Dev's version: "${dev.subject}".`]
      : []),
  ];
}

function runsLine(place: PlaceName, versions: Versions): string {
  const label = DISPLAY_NAME[place];
  const runs = versions[place];
  if (!runs) return `${label} has not been sent a version by Korvel yet.`;
  const { subject, sentAt, by, behind } = runs;
  // Dev is measured against this computer and Live against Dev, as each takes its versions from
  // there.
  const source = place === "dev" ? "this computer" : "Dev";
  return `${label} runs "${subject}" — sent ${sentAt} by ${WHO_SAVED[by]}; ${behindWords(behind, source)}.`;
}

function behindWords(behind: number | null, source: string): string {
  // Null is not zero: it means the distance could not be counted. Otherwise 0 gives up to date, 1
  // gives 1 saved version behind Dev, and 3 gives 3 saved versions behind Dev.
  if (behind === null) return `Korvel could not count how far behind ${source} it is`;
  if (behind === 0) return `up to date with ${source}`;
  return `${behind} saved ${behind === 1 ? "version" : "versions"} behind ${source}`;
}

function describeSend({ place, from, subject, result, failure, at, by }: SendRecord): string {
  const source = from === "local" ? "this computer" : "Dev";
  const how = result === "sent" ? "sent" : `failed: ${failure ?? "no reason given"}`;
  return `${DISPLAY_NAME[place]} ← ${source}: "${subject}" — ${how} — ${at} by ${WHO_SAVED[by]}`;
}

/** Never with the address of Live's database. */
function describeLive(status: LiveStatus): CommandResult {
  switch (status.state) {
    case "could-not-open":
      return refusal(
        "Korvel could not open Live just now. Nothing was left open — try korvel live-open again in a moment.",
      );
    case "closed":
      return answer(
        "Live's information is private. Run korvel live-open to reach it, and korvel live-close as soon as you are done.",
      );
    case "open": {
      // Rounds up and stays at 1 or more: 90 seconds left gives 1.5, so 2 minutes, and a closing
      // time already reached still reads as 1 minute.
      const minutes = Math.max(1, Math.ceil((status.closesAt - Date.now()) / 60_000));
      const time = minutes === 1 ? "1 minute" : `${minutes} minutes`;
      return answer(
        `Live is open. It closes on its own after 30 minutes without use (about ${time} from now); run korvel live-close the moment you are done.`,
      );
    }
  }
}

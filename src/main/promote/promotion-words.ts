/*
 * Turns the result of a send into the text the assistant reads. describePromotion decides between
 * an answer and a refusal and adds how to go about a fix where the state calls for one;
 * describePromotionOnly picks the sentence for the state. Many sentences name the next step, which
 * for Live often starts at Dev because Live takes Dev's version.
 */
import { DISPLAY_NAME, type PlaceName } from "../../../shared/contract/places";
import type { MigrationOutcome, PromotionResult } from "../../../shared/contract/send";
import { PATTERN_SKILL, PROMOTE_SKILL, SEND_FAILURES_TO_FIX } from "../../../shared/send-failures";
import { answer } from "../assistant/command-arguments";
import { type CommandResult, refusal } from "../assistant/command-result";
import { notFollowingSentence } from "../pattern/not-following-sentence";

const LOOK_WITH = `use korvel pattern, korvel deployments, and the skills ${PROMOTE_SKILL} and ${PATTERN_SKILL}; never touch Live directly`;

/**
 * Keyed by the reason of a not-from-dev result; each text finishes the sentence that begins with
 * Korvel did not send to Live.
 */
const NOT_FROM_DEV = {
  "dev-has-nothing":
    "Live only takes the version Dev runs, and Dev has none yet — run korvel promote-dev first.",
  "dev-last-send-failed":
    "Dev's latest send did not finish, so Dev is not showing what was last meant for it. Fix that and run korvel promote-dev again first.",
  "live-has-it": "Live already runs Dev's version. Send something new to Dev first.",
};

/** What the assistant reads of how a send has ended. */
export function describePromotion(target: PlaceName, result: PromotionResult): CommandResult {
  const words = describePromotionOnly(target, result);
  if (result.state === "promoted") return answer(words);
  // A state that is not on the shared list is refused with its sentence alone, without being told
  // to fix the project.
  if (!SEND_FAILURES_TO_FIX.includes(result.state)) return refusal(words);
  // Uses target and not its display name, because the command is spelled promote-dev or
  // promote-live.
  return refusal(
    `${words}\nTo fix it: find out why and fix it in this project (${LOOK_WITH}), then tell the owner in plain words what you fixed or what they need to do, and whether to run korvel promote-${target} again.`,
  );
}

function describePromotionOnly(target: PlaceName, result: PromotionResult): string {
  const label = DISPLAY_NAME[target];
  const toLive = target === "live";
  // Has no default: under strict type checks a new state without a sentence here is a type error.
  switch (result.state) {
    case "not-from-dev":
      return `Korvel did not send to Live: ${NOT_FROM_DEV[result.reason]}`;
    case "nothing-saved":
      return `Korvel did not send to ${label}: this folder has no saved version to send.`;
    case "already-sending":
      return `Korvel did not send to ${label}: a send there is already on its way. Check with korvel places.`;
    case "could-not-prepare":
      return `Korvel could not get the version ready to send to ${label}; nothing was sent. ${result.detail}`;
    case "pattern-not-followed":
      return notFollowingSentence(result.parts);
    case "local-data-in-send": {
      const files = result.files.join(", ");
      // What to do differs: for Dev the files only have to leave the next version, while Live's
      // version comes from Dev, so Dev has to be sent one without them before Live is tried again.
      return toLive
        ? `Korvel did not send to Live: the version Dev runs holds local data files (${files}), and local data never goes online. Send the latest version to Dev first (stop saving those files, list them in .gitignore, save, run korvel promote-dev), then korvel promote-live.`
        : `Korvel did not send to ${label}: the version holds local data files (${files}), and local data never goes online. Stop saving them (list them in .gitignore), save, and run korvel pattern.`;
    }
    case "files-elsewhere":
      return `Korvel did not send to ${label}: the version holds only notes of where these files are kept, in large-file storage (Git LFS), so they would be broken online: ${result.files.join(", ")}. Keep them as ordinary files and save.`;
    case "needs-setup-again":
      // Three cases share this state. never-set-up and setup-changed are taken out first; what is
      // left has no because and is the app that keeps data though its setup declares no database.
      if (result.because === "never-set-up") return neverSetUp(label);
      if (result.because === "setup-changed") {
        return `Korvel did not send to ${label}: this version's .railway/railway.ts is neither Korvel's own nor what the owner has had set up from this computer, and running it would hand it their Railway key. Ask the owner to press "Set Dev and Live up again" in On the internet, which writes that file anew, and then to send again, to Dev first.`;
      }
      return toLive
        ? `Korvel did not send to Live: Live takes the version Dev runs, and Dev was set up before this app kept information (its Railway setup declares no database). Ask the owner to press "Set Dev and Live up again" in On the internet, then korvel promote-dev, then korvel promote-live.`
        : `Korvel did not send to ${label}: Dev and Live were set up before this app kept information. Set Dev and Live up again so they get a database. Only the owner can: ask them to press "Set Dev and Live up again" in On the internet, then send again.`;
    case "no-site":
      // Same words as never-set-up above, since the reader's situation is the same: promote found
      // no Railway project or service to send to.
      return neverSetUp(label);
    case "place-not-ready":
      return `Korvel did not promote to ${label}: its last deployment there has not finished (status: ${result.status}).`;
    case "trigger-failed":
      return `Korvel could not start a deployment to ${label}: ${result.message}`;
    case "timed-out":
      return `Korvel started a deployment to ${label} and gave up waiting for it to finish. Its last known status was ${result.lastStatus}.`;
    case "shape-refused":
      // The plan text in said has already had the key taken out by promote.
      return `Korvel did not promote to ${label}: applying .railway/railway.ts would REMOVE something, and a promotion never removes anything. Nothing was applied or deployed. Railway's plan:\n${result.said}`;
    case "shape-failed": {
      // Link is a command of its own, while the other steps are named after what follows railway
      // config, so the step can be put straight into the text.
      const command = result.step === "link" ? "railway link" : `railway config ${result.step}`;
      return `Korvel did not promote to ${label}: bringing Railway in line with .railway/railway.ts failed at \`${command}\`. Nothing was deployed. ${result.detail}`;
    }
    case "lost-track":
      return `Korvel started a deployment to ${label} and then could not read its status. It is most likely still running. Railway's own words: ${result.said}`;
    // Lists the migrations one by one, so the reader sees which of them stopped, such as 002_cake:
    // Error.
    case "migration-failed":
      return `Korvel deployed to ${label}, but its migrations did not finish:\n${ranLines(result.migration)}`;
    case "seed-failed":
    case "deploy-failed":
      return `Korvel ran ${label}'s migrations, but the deployment itself did not succeed (status: ${result.deployment.status}).`;
    case "unreadable":
      return `Korvel deployed to ${label}, but Railway reported a status Korvel does not recognise: ${result.deployment.status}.`;
    case "promoted":
      return `promoted to ${label} (status: ${result.deployment.status})\n${ranLines(result.migration)}`;
  }
}

function neverSetUp(label: string): string {
  return `Korvel did not promote to ${label}: ${label} has no Railway service set up yet.`;
}

function ranLines({ ran }: MigrationOutcome): string {
  // One line for each migration. An empty list joins to an empty string, which is falsy, so the
  // text becomes no migrations ran.
  return ran.map(({ name, status }) => `${name}: ${status}`).join("\n") || "no migrations ran";
}

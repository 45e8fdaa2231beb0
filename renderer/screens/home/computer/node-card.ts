/*
 * Maps each state of the Node.js setup to a card with a text and, where pressing can help, a
 * button. Ready and unsupported states give a plain note, work under way gives a waiting card, and
 * failed downloads or unpacking offer another try. A download also tells its size and, if the
 * total is known, its percentage.
 */
import type { NodeSetupState } from "../../../../shared/contract/node-setup";
import { t } from "../../../../shared/texts/lookup";
import { formatBytes } from "./format-bytes";
import { looking, note, offer, type SetupCard } from "./setup-card";

/** The card for each state of the program that apps run on. */
export function cardFor(setup: NodeSetupState): SetupCard {
  const tryAgain = (detail: string) => offer(detail, t("home.tryAgain"));
  // There is no default case, so under strict compiler checks a new state has to be given a card
  // here before the code builds.
  switch (setup.state) {
    case "theirs-ready":
      // The whole state is passed on, so the text can fill in its fields, such as the version.
      return note(t("home.setup.theirsReady", setup));
    case "ours-ready":
      return note(t("home.setup.oursReady", setup));
    case "theirs-too-old":
      return offer(t("home.setup.theirsTooOld", setup), t("home.setup.button.newerCopy"));
    case "none":
      return offer(t("home.setup.none"), t("home.setup.button.setThisUp"));
    case "theirs-unreadable":
      return note(t("home.setup.theirsUnreadable"));
    case "ours-unreadable":
      return offer(t("home.setup.oursUnreadable"), t("home.setup.button.setUpAgain"));
    case "checking":
      return looking(t("home.setup.checking"));
    case "downloading":
      return downloadCard(setup);
    case "verifying":
      return looking(t("home.setup.verifying"));
    case "unpacking":
      return looking(t("home.setup.unpacking"));
    // Shown as waiting and without a button, because a setup is already going on.
    case "already-running":
      return looking(t("home.setup.alreadyRunning"));
    case "checksum-failed":
      return tryAgain(t("home.setup.checksumFailed"));
    case "checksum-missing":
      return tryAgain(t("home.setup.checksumMissing"));
    case "not-an-archive":
      return tryAgain(t("home.setup.notAnArchive"));
    case "archive-unreadable":
      return tryAgain(t("home.setup.archiveUnreadable"));
    case "unsafe-archive":
      return tryAgain(t("home.setup.unsafeArchive"));
    case "redirected-away":
      return tryAgain(t("home.setup.redirectedAway"));
    case "network-failed":
      return tryAgain(t("home.setup.networkFailed"));
    case "version-unavailable":
      return tryAgain(t("home.setup.versionUnavailable"));
    case "disk-full":
      return tryAgain(t("home.setup.diskFull"));
    case "disk-not-writable":
      return tryAgain(t("home.setup.diskNotWritable"));
    case "unsupported-platform":
      return note(unsupportedOn(setup.platform));
    case "unknown":
      // A missing detail becomes null, so technical does not end up undefined.
      return { ...tryAgain(t("home.setup.unknown")), technical: setup.detail ?? null };
  }
}

type Download = Extract<NodeSetupState, { state: "downloading" }>;

function downloadCard({ receivedBytes, totalBytes }: Download): SetupCard {
  const received = formatBytes(receivedBytes);
  // Without a total there is nothing to divide by, so the card tells the received size alone.
  if (totalBytes === null) return looking(t("home.setup.downloadingSoFar", { received }));
  const total = formatBytes(totalBytes);
  // With 1,572,864 of 52,428,800 bytes this gives 3. The cap keeps the bar at 100 when more
  // arrives than was announced.
  return {
    ...looking(t("home.setup.downloadingOf", { received, total })),
    progressPercent: Math.min(100, Math.round((100 * receivedBytes) / totalBytes)),
  };
}

function unsupportedOn(platform: string): string {
  switch (platform) {
    case "win32":
      return t("home.setup.unsupported.windows");
    case "darwin":
      return t("home.setup.unsupported.mac");
    case "linux":
      return t("home.setup.unsupported.linux");
    // Any other platform name, such as "aix", gets the general text.
    default:
      return t("home.setup.unsupported.other");
  }
}

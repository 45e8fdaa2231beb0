/*
 * Checks which single card describes a computer, given what is known about Node.js, git, the app's
 * packages and Python. Rows start from a computer that has everything and change a few facts, so
 * they also show which lack is told first when there are several. Expected cards start from a
 * silent one in the same way. Platform and language are shared settings of the text lookup, so
 * they are set before a card is built and put back after each test.
 */
import { afterEach, expect, test } from "vitest";
import type { TextKey } from "../../../../shared/texts/catalogue";
import { setLanguage, setPlatform, tp } from "../../../../shared/texts/lookup";
import { describeComputerSetup } from "./describe-computer-setup";

/**
 * Taken from the function's own parameter, as the module does not export the type.
 */
type Input = Parameters<typeof describeComputerSetup>[0];

const ready = { state: "ready", version: "2.45.1" } as const;
const missingParts = { state: "no-scripts", dependencies: "missing" } as const;
/** A computer that has everything. */
const settled: Input = {
  nodeSetup: { state: "theirs-ready", version: "24.0.0" },
  isInstalling: false,
  installFailure: null,
  git: ready,
  isAskingForGit: false,
  askedForGit: null,
  scripts: { state: "no-scripts", dependencies: "installed" },
  python: null,
  isSettingUpPackages: false,
};

// Without this a row's platform or language would leak into the next test; the French size row,
// for one, leaves "fr" behind.
afterEach(() => {
  setPlatform("linux");
  setLanguage("en");
});

const none = { nodeSetup: { state: "none" } } as const;
/**
 * Spread into a row as python, this switches to the Python branch, which does not look at
 * nodeSetup. That is why a row with nodeSetup "unknown" can still say that Python is ready.
 */
const python = { runtime: true, canRun: true };
const noGit = { git: { state: "cannot-ask" } } as const;
/**
 * Git has to be replaced too: the settled computer has it ready, and a ready git is reported as
 * arrived before an unfinished request is looked at. One Windows row puts git back to show just
 * that.
 */
const notFinished = { askedForGit: { state: "not-finished" }, git: { state: "can-ask" } } as const;
const notAsked = { askedForGit: { state: "cannot-ask", detail: "no winget" }, ...noGit } as const;
/**
 * What Windows rows expect when git must be fetched by hand. The order counts, since the first
 * action belongs to the primary button and the second to the secondary one.
 */
const sendForGit = { actions: ["open-git-download", "look-for-git"], waitingForGit: true };

type Case = {
  /** How this computer differs from one that has everything. */
  here: Partial<Input>;
  platform?: string;
  /**
   * Null stands for a silent card, whose detail is null.
   */
  says: TextKey | null;
  /** What can be pressed, and the rest of the card as far as it is not silent. */
  actions?: string[];
  busy?: boolean;
  technical?: string;
  waitingForGit?: boolean;
};

test.each<Case>([
  { here: {}, says: null },
  { here: { nodeSetup: undefined }, says: null },
  { here: { nodeSetup: "unknown" }, says: "home.setup.couldNotAsk", actions: ["install"] },
  { here: none, says: "home.setup.none", actions: ["install"] },
  { here: { nodeSetup: { state: "theirs-unreadable" } }, says: "home.setup.theirsUnreadable" },
  {
    here: { nodeSetup: { state: "unsupported-platform", platform: "aix" } },
    says: "home.setup.unsupported.other",
  },
  {
    here: { ...none, isInstalling: true },
    says: "home.setup.starting",
    actions: ["install"],
    busy: true,
  },
  {
    here: { nodeSetup: { state: "unpacking" }, isInstalling: true },
    says: "home.setup.unpacking",
    actions: ["install"],
    busy: true,
  },
  { here: { nodeSetup: { state: "unpacking" } }, says: "home.setup.unpacking", busy: true },
  {
    here: { ...none, installFailure: { state: "disk-full" } },
    says: "home.setup.diskFull",
    actions: ["install"],
  },
  {
    here: { ...none, installFailure: { state: "unknown", detail: "EIO" } },
    says: "home.setup.unknown",
    actions: ["install"],
    technical: "EIO",
  },
  // By now the computer has one, whatever came of the last try.
  { here: { installFailure: { state: "network-failed" } }, says: null },

  { here: { git: undefined, scripts: missingParts }, says: null },
  { here: { git: "unknown" }, says: "home.setup.git.unknown", actions: ["look-for-git"] },
  {
    here: { git: { state: "unknown", detail: "too slow" } },
    says: "home.setup.git.unknown",
    actions: ["look-for-git"],
    technical: "too slow",
  },
  { here: noGit, says: "home.setup.git.notOursToFetch" },
  { here: { scripts: missingParts }, says: "home.setup.partsMissing" },
  { here: { ...noGit, scripts: missingParts }, says: "home.setup.git.andParts" },
  { here: { ...noGit, ...none }, says: "home.setup.none", actions: ["install"] },
  {
    here: { git: { state: "can-ask" } },
    platform: "darwin",
    says: "home.setup.git.offer",
    actions: ["ask-for-git"],
  },
  {
    here: { git: { state: "can-ask" }, isAskingForGit: true },
    platform: "darwin",
    says: "home.setup.git.asking",
    actions: ["ask-for-git"],
    busy: true,
  },
  { here: noGit, platform: "win32", says: "home.setup.git.notOursToFetch", ...sendForGit },
  {
    here: { git: { state: "no-git-bash" } },
    platform: "win32",
    says: "home.setup.git.noGitBash",
    ...sendForGit,
  },

  { here: { askedForGit: ready }, platform: "darwin", says: "home.setup.git.arrived" },
  {
    here: { askedForGit: { ...ready, state: "nothing-to-ask" } },
    platform: "darwin",
    says: "home.setup.git.wasAlreadyHere",
  },
  {
    here: notFinished,
    platform: "darwin",
    says: "home.setup.git.notFinished",
    actions: ["look-for-git"],
  },
  {
    here: notFinished,
    platform: "win32",
    says: "home.setup.git.notFinished",
    actions: ["look-for-git"],
    waitingForGit: true,
  },
  { here: { ...notFinished, git: ready }, platform: "win32", says: "home.setup.git.arrived" },
  {
    here: notAsked,
    platform: "darwin",
    says: "home.setup.git.couldNotAsk",
    technical: "no winget",
  },
  {
    here: notAsked,
    platform: "win32",
    says: "home.setup.git.couldNotAsk",
    technical: "no winget",
    ...sendForGit,
  },

  { here: { python, nodeSetup: "unknown" }, says: "home.setup.python.ready" },
  { here: { python: { ...python, runtime: false } }, says: "home.setup.python.needed" },
  { here: { python, scripts: undefined }, says: null },
  { here: { python, git: undefined }, says: null },
  { here: { python, ...noGit }, says: "home.setup.git.notOursToFetch" },
  {
    here: { python, scripts: missingParts },
    says: "home.setup.packages.offer",
    actions: ["install-packages"],
  },
  {
    here: { python, scripts: missingParts, isSettingUpPackages: true },
    says: "home.setup.packages.settingUp",
    actions: ["install-packages"],
    busy: true,
  },
])("$platform with $here says $says", ({ here, platform = "linux", says, ...rest }) => {
  // Must come before the card is built, because the git cards read the platform while they are
  // made.
  setPlatform(platform);
  const { button, secondary, ...card } = describeComputerSetup({ ...settled, ...here });
  // A missing button becomes an empty array, which flatMap drops, so a card without buttons gives
  // an empty list. Button labels are not compared.
  const actions = [button, secondary].flatMap((it) => it?.action ?? []);
  // The row's own fields are spread last and override the silent defaults, so a button, busy flag
  // or technical text that a row leaves out must not turn up on the card.
  expect({ ...card, actions }).toEqual({
    detail: says && tp(says),
    actions: [],
    busy: false,
    progressPercent: null,
    technical: null,
    waitingForGit: false,
    ...rest,
  });
});

// Zero bytes still reads as 1 KB, the smallest size told. 1,572,864 bytes are 1.5 MB, rounded to
// 2, and 3 percent of 50 MB. Receiving 99 of 50 bytes would be 198 percent and is held at 100.
test.each([
  { receivedBytes: 0, totalBytes: null, lang: "en", words: "1\u00a0KB", percent: null },
  { receivedBytes: 524_288, totalBytes: null, lang: "fr", words: "512\u00a0Ko", percent: null },
  { receivedBytes: 1_572_864, totalBytes: 52_428_800, lang: "en", words: "2\u00a0MB", percent: 3 },
  { receivedBytes: 99, totalBytes: 50, lang: "en", words: "1\u00a0KB", percent: 100 },
] as const)("$receivedBytes of $totalBytes bytes", ({ lang, words, percent, ...bytes }) => {
  setLanguage(lang);
  const card = describeComputerSetup({
    ...settled,
    nodeSetup: { state: "downloading", ...bytes },
  });
  // The detail is a whole sentence around the size, so only a part of it is matched.
  expect(card.detail).toContain(words);
  expect(card.progressPercent).toBe(percent);
});

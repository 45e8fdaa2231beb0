/*
 * Joins what sessions, the preview pane and useReadiness know of the open project into the one
 * object Home is drawn from. The facts go into a run card first; header actions, status and
 * preview follow from it, and the status lines then decide with the pill what can be unfolded.
 * Starting, stopping, moving the port and installing share one press, and so one pending flag and
 * one failure, which returns as a status line.
 */
import type { ReactNode } from "react";
import type { PatternReport } from "../../../shared/contract/pattern";
import type { KorvelProject } from "../../../shared/contract/projects";
import { t } from "../../../shared/texts/lookup";
import type { Known } from "../../known-fact";
import { openExternal } from "../../open-external";
import { useOneAtATime } from "../../use-one-at-a-time";
import { useSessions } from "../assistant/session-store";
import type { Install } from "../preview/install-button";
import { usePaneState } from "../preview/pane-state";
import type { PreviewFacts } from "../preview/preview";
import { whatThePaneHolds } from "../preview/what-the-pane-holds";
import { type ActionKey, type HeaderActions, headerActions } from "./app-actions";
import { hasAppRun, latestAppSession } from "./app-sessions";
import { buildChecklist, type Checklist } from "./checklist";
import { checklistInput } from "./checklist-input";
import { lacksNode } from "./computer/node-states";
import { type ComputerSetup, useComputerSetup } from "./computer/use-computer-setup";
import { describeNotes } from "./describe-notes";
import { homeStatus } from "./home-status";
import { previewFacts } from "./preview-facts";
import { addressFor, areDependenciesMissing, buildRunSummary, WAITING_STEPS } from "./run-summary";
import { StatusDetail } from "./status-detail";
import { statusLines } from "./status-lines";
import { useAppControl } from "./use-app-control";
import { useEnsureScaffold } from "./use-ensure-scaffold";
import { useFolderChanges } from "./use-folder-changes";
import { useInstall } from "./use-install";
import { useReadiness } from "./use-readiness";
import { type StatusPill, useStatusPill } from "./use-status-pill";
import { useWaited } from "./use-waited";

/** What the owner came for on the welcome screen. */
export type DoorIntent = "new" | "existing";

type Needs = { project: KorvelProject; doorIntent: DoorIntent | null };

export type HomeData = {
  isFolderGone: boolean;
  pill: StatusPill;
  /** What there is to read with the pill, while it is unfolded. */
  statusDetail: ReactNode;
  actions: HeaderActions;
  /** There is no address yet to open, or the app is on its way or lacks what is being installed. */
  primaryBlocked: boolean;
  onAction: (action: ActionKey) => void;
  checklist: Checklist;
  /** How the app stands to the Korvel pattern, or why that is not known. */
  pattern: PatternReport | Error | null;
  computer: ComputerSetup;
  /** Where the app answers on this computer, and whether it runs. */
  openAddress: string | null;
  /**
   * True once there is an address to open, "unknown" while the app may still be on its way,
   * otherwise false.
   */
  localRunning: Known<boolean>;
  preview: PreviewFacts;
  /** Absent while no packages are missing, or nothing is there to install them with. */
  install: Install | null;
};

/** Where the open project stands, and what the owner can do about its app. */
export function useHomeData({ project, doorIntent }: Needs): HomeData {
  const lastApp = useSessions(({ sessions }) => latestAppSession(sessions, project.id));
  const hasEverRun = useSessions(({ sessions }) => hasAppRun(sessions, project.id));
  const pane = usePaneState();
  const held = whatThePaneHolds(pane, project.id);
  // The pane may be speaking of another project, so its answer and its taken port count only when
  // the project id matches.
  const ownPortAnswers = pane.answeringFor === project.id;
  const takenPort = pane.takenPort?.projectId === project.id ? pane.takenPort.port : null;
  const isPortTaken = takenPort !== null;

  // Renamed because useAppControl returns a start of its own. This one runs whatever work it is
  // handed.
  const {
    start: press,
    isPending,
    failure,
  } = useOneAtATime(["home", project.id], (work: () => Promise<void>) => work());
  const { install, isInstalling, isSettingUpHere } = useInstall(project);
  const { start, stop, movePort, refusedPort, move, startedWith } = useAppControl(project);
  const readiness = useReadiness(project, {
    isAppRunning: lastApp?.status === "running",
    isSettingUp: isSettingUpHere,
  });
  // After a failed read scripts is "unknown" while lastScripts keeps the last answer, so missing
  // packages and the next start are judged by lastScripts.
  const { notes, scripts, lastScripts, python, canStart, nodeSetup } = readiness;
  const { pattern, patternError, isFolderGone } = readiness;
  const scaffoldNote = useEnsureScaffold(project.id, isFolderGone);
  useFolderChanges(project.id, project.localPath, isFolderGone);

  // No answer yet counts as nothing missing. That alone does not mend a run that lacked packages:
  // isMended also asks for an answer, and for a run that never served.
  const dependenciesMissing = lastScripts !== undefined && areDependenciesMissing(lastScripts);
  const isMended =
    lastApp?.lackedPackages && !lastApp.hasServed && lastScripts && !dependenciesMissing;
  // How its last run ended says nothing about the next start.
  const app = lastApp?.status === "exited" && (isMended || isFolderGone) ? null : lastApp;
  // A move to port 3104 counts as having had no port, a move that found none does not. A folder
  // that is gone also makes scripts "unknown", so it is kept out of failed.
  const runCard = buildRunSummary({
    session: app,
    hadNoPort: isPortTaken || move?.port != null,
    scripts: lastScripts,
    failed: scripts === "unknown" && !isFolderGone,
    python,
    waited: useWaited(app?.status === "running" ? app.portChangedAt : null, WAITING_STEPS),
  });
  const openAddress = runCard.address ?? held.openable;
  const actions = headerActions({
    hasApp: canStart,
    button: runCard.button,
    canStop: app?.appScript != null,
    somethingAnswers: ownPortAnswers,
    isPortTaken,
  });

  // The port seen on the app goes along so that an address in the notes with that same port is not
  // told a second time.
  const headerNotes =
    notes && notes !== "unknown"
      ? describeNotes({ ...notes, observedPort: app?.port ?? null })
      : null;
  const status = homeStatus({
    runCard,
    doorHint: doorHint(doorIntent, pattern),
    appAnswers: ownPortAnswers || headerNotes?.address != null,
  });
  // When the header already offers the move, the refused line leaves it out.
  const canMoveAbove = actions.secondary.some(({ action }) => action === "move-port");
  // The move in these lines needs no unfoldForAnswer: its link can be pressed only while the lines
  // show, so the choice is not "folded" then.
  const lines = statusLines({
    beside: status.beside,
    address: actions.primary?.action === "open-browser" ? null : runCard.address,
    notes: headerNotes,
    scaffoldNote,
    failure,
    refusedPort,
    move,
    movePort: canMoveAbove ? undefined : () => press(movePort),
  });
  const { pill, unfoldForAnswer } = useStatusPill(project.id, status, lines);

  function onAction(action: ActionKey) {
    if (action === "open-browser") {
      // Without an address of the app, the taken port is opened: with 3100 taken, whatever answers
      // there. This returns before press, so opening a page is never pending.
      const address = openAddress ?? addressFor(takenPort);
      if (address) openExternal(address);
      return;
    }
    // Only undoes a fold. The lines then open by themselves if one is an answer, and a choice of
    // "open" is left alone.
    unfoldForAnswer();
    // Whatever is neither a start nor a move stops the app, and does nothing when there is no app.
    press(async () => {
      if (action === "start") await start(lastScripts);
      else if (action === "move-port") await movePort();
      else if (app) await stop(app.id);
    });
  }

  function installDependencies() {
    // Also true while another project's packages are being installed, so that two installs do not
    // overlap.
    if (isInstalling) return;
    unfoldForAnswer();
    press(install);
  }

  const computer = useComputerSetup(project.id, readiness, {
    isSettingUpPackages: isSettingUpHere,
    installDependencies,
  });

  // Only a known lack of Node.js counts. While nodeSetup is undefined or "unknown", the install is
  // still offered.
  const isWithoutNode =
    !python && nodeSetup !== undefined && nodeSetup !== "unknown" && lacksNode(nodeSetup);

  const missingInstall =
    dependenciesMissing && !isWithoutNode
      ? { isUnderWay: isInstalling, start: installDependencies }
      : null;
  // An app that answers has an address to open only once its page has come.
  const mayRun = runCard.picture === "starting" || held.waiting || ownPortAnswers;
  const hasRun = hasEverRun || held.runningHere;
  // A button that opens the browser is blocked only by a missing address, the others by a setup in
  // this project or a pending press. The pattern is null both before it is read and when
  // useReadiness holds its error back, as it does without git.
  return {
    isFolderGone,
    pill,
    statusDetail: pill.showing ? <StatusDetail lines={lines} /> : null,
    actions,
    primaryBlocked:
      actions.primary?.action === "open-browser"
        ? openAddress === null
        : isSettingUpHere || isPending,
    onAction,
    checklist: buildChecklist(
      checklistInput(project, readiness, { computerDetail: computer.card.detail, hasRun }),
    ),
    pattern: pattern === "unknown" ? patternError : (pattern ?? null),
    computer,
    openAddress,
    localRunning: openAddress !== null || (mayRun && "unknown"),
    preview: previewFacts({
      runCard,
      app,
      hasApp: canStart,
      isPortTaken,
      isPython: python !== null,
      lacksPackages: dependenciesMissing,
      runningHere: held.runningHere,
      startedWith,
      install: missingInstall,
    }),
    install: missingInstall,
  };
}

/** What to do about a folder without an app. */
function doorHint(
  doorIntent: DoorIntent | null,
  pattern: ReturnType<typeof useReadiness>["pattern"],
): string {
  // No intent at all is treated like "new".
  if (doorIntent !== "existing") return t("screens-main.home.door.new");
  // Two kinds of unknown meet here: pattern itself is "unknown" when it could not be read, while a
  // stack of "unknown" is a report that was read and recognised nothing.
  const isRead = pattern !== undefined && pattern !== "unknown" && pattern.stack === "unknown";
  return isRead ? t("main.pattern.unknown") : t("screens-main.home.door.existing");
}

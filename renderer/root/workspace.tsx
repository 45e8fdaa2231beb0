/*
 * Decides which project is open and what lies over it. The project is worked out at each render
 * from the cached list, the ids left closed and the chosen id, so handlers change it by writing
 * the cache or choosing an id. One value holds the open dialog, while the account wizard and the
 * question about a project left closed have state of their own. Adding and removing write the
 * cached list first, so the window changes at once, and then have it read again.
 */
import { useQuery, useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import type { ProviderId } from "../../shared/contract/accounts";
import type { KorvelProject } from "../../shared/contract/projects";
import { WizardDialog } from "../accounts/wizard-dialog";
import { AddProjectDialog } from "../dialogs/add-project-dialog";
import { CommandPalette, usePaletteShortcut } from "../dialogs/command-palette";
import { LeftClosedDialog } from "../dialogs/left-closed-dialog";
import { OpenFromGitHubDialog } from "../dialogs/open-from-github/open-from-github-dialog";
import { RemoveProjectDialog } from "../dialogs/remove-project-dialog";
import { ProjectFrame } from "../frame/project-frame";
import type { SectionKey } from "../frame/sections";
import { leftClosedQuery, projectsQuery } from "../queries";
import { discardProjectSessions } from "../screens/assistant/close-session";
import type { DoorIntent } from "../screens/home/use-home-data";
import type { Theme } from "../settings/appearance-section";
import { SettingsDialog } from "../settings/settings-dialog";
import { FirstRun } from "../welcome/first-run";
import { useIsCovered } from "../widgets/modal";
import { Screen } from "../widgets/screen";
import { paletteCommands } from "./palette-commands";

type Dialog = "add-project" | "open-from-github" | "remove-project" | "palette" | "settings";

/** The owner's projects: the welcome screen while there is none, else the open one in its frame. */
export function Workspace({ theme }: { theme: Theme }) {
  const queryClient = useQueryClient();
  const { data: projects = [] } = useQuery(projectsQuery);
  const [chosenId, choose] = useState<string | null>(null);
  const { data: leftClosed = [] } = useQuery(leftClosedQuery);
  // A chosen project wins while it is in the list, even if it was left closed. Otherwise the first
  // one not left closed is taken. With a, b and c, where a was left closed and nothing is chosen,
  // b opens; once b is removed, c does.
  const project =
    projects.find(({ id }) => id === chosenId) ??
    projects.find(({ id }) => !leftClosed.includes(id)) ??
    null;
  // Makes the fallback the choice, so a later change in the list's order does not switch projects.
  // React renders again at once, and by then the ids are equal, which ends it.
  if (project && project.id !== chosenId) choose(project.id);

  const [section, showSection] = useState<SectionKey>("home");
  const [doorIntent, setDoorIntent] = useState<DoorIntent | null>(null);
  const [dialog, show] = useState<Dialog | null>(null);
  const [accountToConnect, connect] = useState<ProviderId | null>(null);
  // Counts only while a project is open. Without one the dialog has no onClose and is shown
  // regardless.
  const [isLeftClosedTold, setLeftClosedTold] = useState(false);
  const closedProject = projects.find(({ id }) => id !== project?.id && leftClosed.includes(id));

  /** What was opened in the meantime stays. */
  const close = (which: Dialog) => show((open) => (open === which ? null : open));

  // Without a project the palette counts as closed, even if dialog still names it.
  const isPaletteOpen = dialog === "palette" && project !== null;
  const isCovered = useIsCovered();
  // An open palette keeps its shortcut, or the second press could not close it. Under any other
  // cover the keys do nothing.
  usePaletteShortcut(project !== null && (isPaletteOpen || !isCovered), () =>
    show(isPaletteOpen ? null : "palette"),
  );

  function onProjectAdded(added: KorvelProject) {
    // It may have gone on after its dialog was left, so nothing here relies on what was on screen then.
    queryClient.setQueryData(projectsQuery.queryKey, (list = []) => [...list, added]);
    // The id only counts once the list holds it; until then the fallback above would be opened and
    // chosen in its place. So the list is written first.
    choose(added.id);
    close("add-project");
    void queryClient.invalidateQueries(projectsQuery);
  }

  // Serves the remove dialog and the one for projects left closed. The chosen id may still name
  // the removed project; the next render does not find it and falls back to another, or to the
  // welcome screen.
  function onProjectRemoved(removedId: string) {
    void discardProjectSessions(removedId);
    queryClient.setQueryData(projectsQuery.queryKey, (list = []) =>
      list.filter(({ id }) => id !== removedId),
    );
    close("remove-project");
    void queryClient.invalidateQueries(projectsQuery);
  }

  // Taking the id out of the list keeps the question from coming back when another project is
  // opened later.
  function openAgain({ id }: KorvelProject) {
    queryClient.setQueryData(leftClosedQuery.queryKey, (ids = []) =>
      ids.filter((one) => one !== id),
    );
    choose(id);
  }

  // The door outlives its dialog, because the frame that is drawn once there is a project receives
  // it.
  function enterBy(door: DoorIntent, next: Dialog) {
    setDoorIntent(door);
    show(next);
  }

  return (
    <>
      {project ? (
        <ProjectFrame
          projects={projects}
          project={project}
          section={section}
          onSection={showSection}
          doorIntent={doorIntent}
          onSelect={choose}
          onAdd={() => show("add-project")}
          onOpenSettings={() => show("settings")}
          onConnectRailway={() => connect("railway")}
        />
      ) : (
        <Screen>
          <FirstRun
            onStartNew={() => enterBy("new", "add-project")}
            onOpenExisting={() => enterBy("existing", "add-project")}
            onOpenFromGitHub={() => enterBy("existing", "open-from-github")}
            onOpenSettings={() => show("settings")}
          />
        </Screen>
      )}
      {closedProject && !(project && isLeftClosedTold) && (
        <LeftClosedDialog
          key={closedProject.id}
          project={closedProject}
          onOpen={() => openAgain(closedProject)}
          onRemoved={onProjectRemoved}
          onClose={project ? () => setLeftClosedTold(true) : undefined}
        />
      )}
      {dialog === "add-project" && (
        <AddProjectDialog
          onCancel={() => close("add-project")}
          onAdded={onProjectAdded}
          onOpenFromGitHub={() => show("open-from-github")}
        />
      )}
      {dialog === "open-from-github" && (
        <OpenFromGitHubDialog
          projects={projects}
          onCancel={() => close("open-from-github")}
          onConnectGitHub={() => connect("github")}
          onOpened={(opened) => {
            onProjectAdded(opened);
            showSection("home");
            // onProjectAdded closes only "add-project", so this dialog has to be closed here.
            close("open-from-github");
          }}
        />
      )}
      {dialog === "remove-project" && project && (
        <RemoveProjectDialog
          project={project}
          onCancel={() => close("remove-project")}
          onRemoved={onProjectRemoved}
        />
      )}
      <CommandPalette
        open={isPaletteOpen}
        onClose={() => close("palette")}
        commands={paletteCommands({
          showSection,
          // Replaces "palette" as the open dialog. If the palette's onClose follows, it leaves the
          // new one alone, since close ends only the dialog it names.
          addProject: () => show("add-project"),
          openFromGitHub: () => show("open-from-github"),
          removeProject: () => show("remove-project"),
          openSettings: () => show("settings"),
        })}
      />
      {dialog === "settings" && (
        <SettingsDialog
          project={project}
          theme={theme}
          onClose={() => close("settings")}
          onReconnect={(provider) => {
            close("settings");
            connect(provider);
          }}
        />
      )}
      {accountToConnect && (
        <WizardDialog
          startAt={accountToConnect}
          projectId={project?.id ?? null}
          onClose={() => connect(null)}
          onDone={() => connect(null)}
        />
      )}
    </>
  );
}

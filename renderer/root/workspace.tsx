import { useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import type { KorvelProject } from "../../shared/contract/projects";
import { t } from "../../shared/texts/lookup";
import { AddProjectDialog } from "../dialogs/add-project-dialog";
import { CommandPalette } from "../dialogs/command-palette";
import { RemoveProjectDialog } from "../dialogs/remove-project-dialog";
import type { SectionKey } from "../frame/sections";
import { afterProjectRemoval } from "../projects/after-project-removal";
import type { DoorIntent } from "../screens/home/use-home-data";
import { FirstRun } from "../screens/welcome/first-run";
import { discardProjectSessions } from "./discard-project-sessions";
import { NoDialogYet } from "./no-dialog-yet";
import { overThePaneFrom } from "./over-the-pane";
import { paletteCommands } from "./palette-commands";
import { ProjectFrame } from "./project-frame";
import { Screen } from "./screen";
import { useEnsureScaffold } from "./use-ensure-scaffold";
import { useKeepHistory } from "./use-keep-history";
import { useNoteLinks } from "./use-note-links";
import { usePaletteShortcut } from "./use-palette-shortcut";
import { useProjectList } from "./use-project-list";

const ALL_CLOSED = {
  addProject: false,
  openFromGitHub: false,
  removeProject: false,
  palette: false,
  settings: false,
};
type Overlay = keyof typeof ALL_CLOSED;

/** The owner's projects: the welcome screen while there is none, else the open one in its frame. */
export function Workspace() {
  const queryClient = useQueryClient();
  const { data: projects = [] } = useProjectList();
  const [chosenId, choose] = useState<string | null>(null);
  const project = projects.find(({ id }) => id === chosenId) ?? projects[0] ?? null;
  if (project && project.id !== chosenId) choose(project.id);

  const [section, showSection] = useState<SectionKey>("home");
  const [doorIntent, setDoorIntent] = useState<DoorIntent | null>(null);
  const [open, setOpen] = useState(ALL_CLOSED);
  const show = (overlay: Overlay) => setOpen((current) => ({ ...current, [overlay]: true }));
  const hide = (overlay: Overlay) => setOpen((current) => ({ ...current, [overlay]: false }));

  const { scaffoldNote, ensureScaffold } = useEnsureScaffold(project?.id ?? null);
  const { historyNote, historyTrouble } = useKeepHistory(project);
  useNoteLinks(project?.localPath ?? null, () => showSection("docs"));

  const hasPalette = project !== null && !overThePaneFrom({ ...open, palette: false });
  if (open.palette && !hasPalette) hide("palette");
  usePaletteShortcut(hasPalette, () => (open.palette ? hide("palette") : show("palette")));

  function projectAdded(added: KorvelProject) {
    // It may have gone on after its dialog was left, so nothing here relies on what was on screen then.
    queryClient.setQueryData<KorvelProject[]>(["projects"], (list = []) => [...list, added]);
    choose(added.id);
    hide("addProject");
    void ensureScaffold(added.id);
    void queryClient.invalidateQueries({ queryKey: ["projects"] });
  }

  function projectRemoved(id: string) {
    void discardProjectSessions(id);
    const before = queryClient.getQueryData<KorvelProject[]>(["projects"]) ?? [];
    queryClient.setQueryData(["projects"], afterProjectRemoval(before, id, null).projects);
    choose((current) => afterProjectRemoval(before, id, current).activeId);
    hide("removeProject");
    void queryClient.invalidateQueries({ queryKey: ["projects"] });
  }

  function enterBy(door: DoorIntent, overlay: Overlay) {
    setDoorIntent(door);
    show(overlay);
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
          scaffoldNote={scaffoldNote}
          covered={overThePaneFrom(open)}
          notes={{
            versions: historyNote && { ...historyNote, isTrouble: historyTrouble },
          }}
          onSelect={choose}
          onAdd={() => show("addProject")}
          onOpenSettings={() => show("settings")}
        />
      ) : (
        <Screen>
          <FirstRun
            onStartNew={() => enterBy("new", "addProject")}
            onOpenExisting={() => enterBy("existing", "addProject")}
            onOpenFromGitHub={() => enterBy("existing", "openFromGitHub")}
            onOpenSettings={() => show("settings")}
          />
        </Screen>
      )}
      {open.addProject && (
        <AddProjectDialog
          onCancel={() => hide("addProject")}
          onAdded={projectAdded}
          onOpenFromGitHub={() => {
            hide("addProject");
            show("openFromGitHub");
          }}
        />
      )}
      {open.openFromGitHub && (
        <NoDialogYet
          title={t("components.common.openFromGitHub")}
          onClose={() => hide("openFromGitHub")}
        />
      )}
      {open.removeProject && project && (
        <RemoveProjectDialog
          project={project}
          onCancel={() => hide("removeProject")}
          onRemoved={projectRemoved}
        />
      )}
      <CommandPalette
        open={open.palette}
        onClose={() => hide("palette")}
        commands={paletteCommands({
          showSection,
          addProject: () => show("addProject"),
          openFromGitHub: () => show("openFromGitHub"),
          removeProject: () => show("removeProject"),
          openSettings: () => show("settings"),
        })}
      />
      {open.settings && (
        <NoDialogYet title={t("components.common.settings")} onClose={() => hide("settings")} />
      )}
    </>
  );
}

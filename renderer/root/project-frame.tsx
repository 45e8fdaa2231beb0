/*
 * Lays out one open project by gathering its data from hooks and handing it to the slots of the
 * Shell. The same pill, actions and blocking go to the top bar and to the large header, so the two
 * cannot disagree. When the header is small, the large header and the tabs are left out. The key
 * of section and project id mounts a new Screen whenever either changes, so no state inside it is
 * carried over.
 */
import type { KorvelProject } from "../../shared/contract/projects";
import { LinePill } from "../frame/line-pill";
import { liveLinkMark } from "../frame/live-link-mark";
import { ProjectHeader } from "../frame/project-header";
import { SectionTabs } from "../frame/section-tabs";
import type { SectionKey } from "../frame/sections";
import { Shell } from "../frame/shell";
import { TopBar } from "../frame/top-bar";
import { AssistantPanel } from "../screens/assistant/assistant-panel";
import { Home } from "../screens/home/home";
import { type DoorIntent, useHomeData } from "../screens/home/use-home-data";
import { NoScreenYet, type ScreenNote } from "./no-screen-yet";
import { Screen } from "./screen";
import { useHeaderSize } from "./use-header-size";
import { usePanelWidth } from "./use-panel-width";
import { useShareState } from "./use-share-state";

type Props = {
  projects: KorvelProject[];
  project: KorvelProject;
  onSelect: (projectId: string) => void;
  onAdd: () => void;
  onOpenSettings: () => void;
  section: SectionKey;
  onSection: (section: SectionKey) => void;
  doorIntent: DoorIntent | null;
  scaffoldNote: string | null;
  /** Something lies over the screen. */
  covered: boolean;
  /** What happened by itself when the project was opened, for the section that it belongs to. */
  notes: { [section in SectionKey]?: ScreenNote | null };
};

/**
 * What is not taken out by name stays in row and goes to the top bar as it is: projects, onSelect,
 * onAdd and onOpenSettings.
 */
export function ProjectFrame({
  project,
  section,
  onSection,
  doorIntent,
  scaffoldNote,
  covered,
  notes,
  ...row
}: Props) {
  const { small, toggleSize } = useHeaderSize();
  const { panelWidth, setPanelWidth } = usePanelWidth(project.id);
  const [shareState] = useShareState(project.id);
  const liveLink = liveLinkMark(shareState);
  // Called in every section, not only in "home", because its pill and actions are drawn around
  // whichever section is shown.
  const home = useHomeData({ project, doorIntent, scaffoldNote });
  const { pill, statusDetail, actions, onAction, openAddress } = home;
  // Blocks the main button only where it would open a browser without an address; any other
  // primary action stays usable while openAddress is null.
  const primaryBlocked = actions.primary?.action === "open-browser" && openAddress === null;

  return (
    <Shell
      top={
        <TopBar
          {...row}
          activeId={project.id}
          small={small}
          onToggleSize={toggleSize}
          line={{
            section,
            onSection,
            liveLink,
            pill,
            statusDetail,
            actions,
            onAction,
            primaryBlocked,
          }}
        />
      }
      header={
        small ? null : (
          <ProjectHeader
            name={project.name}
            status={<LinePill pill={pill} size="regular" />}
            statusDetail={statusDetail}
            actions={actions}
            onAction={onAction}
            primaryBlocked={primaryBlocked}
          />
        )
      }
      tabs={
        small ? null : <SectionTabs active={section} onSelect={onSection} liveLink={liveLink} />
      }
      main={
        <Screen key={`${section} ${project.id}`}>
          {section === "home" ? (
            <Home project={project} data={home} covered={covered} />
          ) : (
            <NoScreenYet place={section} note={notes[section]} />
          )}
        </Screen>
      }
      side={<AssistantPanel project={project} />}
      panelWidth={panelWidth}
      onPanelWidth={setPanelWidth}
    />
  );
}

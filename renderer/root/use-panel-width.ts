import { readPanel, writePanel } from "../frame/panel-width";
import { useProjectState } from "../projects/use-project-state";

/** How wide the owner made the side panel of this project. */
export function usePanelWidth(projectId: string) {
  const [panelWidth, hold] = useProjectState(projectId, readPanel);

  function setPanelWidth(width: number) {
    hold(width);
    writePanel(projectId, width);
  }
  return { panelWidth, setPanelWidth };
}

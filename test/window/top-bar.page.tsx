/*
 * Mounts the top bar alone in a browser page and lets a test drive it through two globals. The
 * page stays empty until show is called, which sets the language and renders the bar with the
 * given projects. The section and the unfolded status are kept as React state, so those two
 * controls really work; the others leave a word in told, which a test reads back.
 */
import { useState } from "react";
import { createRoot } from "react-dom/client";
import type { SectionKey } from "../../renderer/frame/sections";
import { TopBar } from "../../renderer/frame/top-bar";
import { QueryProvider } from "../../renderer/root/query-provider";
import { liveLinkMark } from "../../renderer/screens/internet/live-link-mark";
import type { Lang } from "../../shared/texts/languages";
import { setLanguage, t } from "../../shared/texts/lookup";
import "../../renderer/theme/global.css";

/** What the tests show in the folded top bar of a running app, and what its controls told. */
export type Shown = { language: Lang; projects: string[]; isShared: boolean };
declare global {
  var show: (shown: Shown) => void;
  var told: string[];
}

/**
 * One root serves all calls of show, so a second call updates the same bar and keeps its state.
 */
const root = createRoot(document.getElementById("root") as HTMLElement);
globalThis.told = [];
globalThis.show = (shown) => {
  // Has to come before the render, as t() is called while RunningApp renders.
  setLanguage(shown.language);
  root.render(
    <QueryProvider>
      <RunningApp {...shown} />
    </QueryProvider>,
  );
};

/**
 * A project's name doubles as its id, so two projects of one name could not be told apart. With no
 * projects, activeId is null.
 */
function RunningApp({ projects, isShared }: Shown) {
  const [section, setSection] = useState<SectionKey>("home");
  const [showing, setShowing] = useState(false);
  const tell = (what: string) => globalThis.told.push(what);

  return (
    <TopBar
      small
      projects={projects.map((name) => ({ id: name, name, localPath: `/${name}` }))}
      activeId={projects[0] ?? null}
      onSelect={tell}
      onAdd={() => tell("add")}
      onOpenSettings={() => tell("settings")}
      onToggleSize={() => tell("size")}
      line={{
        section,
        onSection: setSection,
        liveLink: liveLinkMark(isShared ? { state: "live", address: "" } : { state: "no-link" }),
        pill: {
          tone: "good",
          text: t("home.status.running"),
          canOpen: true,
          showing,
          toggle: () => setShowing(!showing),
          say: t("home.pill.unfold"),
          describedBy: "status-pill",
        },
        statusDetail: showing && <p>{t("panes.run.runningAddress")}</p>,
        actions: {
          primary: { action: "open-browser", label: t("home.header.open") },
          secondary: [{ action: "stop", label: t("home.header.stop") }],
        },
        onAction: tell,
        primaryBlocked: false,
      }}
    />
  );
}

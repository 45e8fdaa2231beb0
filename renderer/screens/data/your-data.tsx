/*
 * Puts together the screen for an app's data: whether it may be opened, which of local, dev and
 * live can be read, and which of them is on show. Access and detection lead to the list of
 * sources, and the chosen source decides about the live panel and the tables. Without a source,
 * other panels say what is missing. Moving from one source to another also clears the table in the
 * data console.
 */
import { useQuery } from "@tanstack/react-query";
import { useEffect, useRef, useState } from "react";
import type { DataWhere } from "../../../shared/contract/data-edits";
import type { KorvelProject } from "../../../shared/contract/projects";
import { t } from "../../../shared/texts/lookup";
import { localDatabaseQuery } from "../../queries";
import type { HomeData } from "../home/use-home-data";
import { PatternPanel } from "../pattern/pattern-panel";
import { AppTables } from "./app-tables";
import { EmptyState } from "./empty-state";
import { LiveAccessPanel } from "./live/live-access-panel";
import { SourceSwitch } from "./live/source-switch";
import { useLiveStatus } from "./live/use-live-status";
import { isReadable } from "./local-target";
import { NothingToRead } from "./nothing-to-read";
import { useDataConsole } from "./use-data-console";
import styles from "./your-data.module.css";
import { yourDataAccess } from "./your-data-access";

type Props = {
  project: KorvelProject;
  home: Pick<HomeData, "pattern" | "isFolderGone">;
  onSection: (section: "internet") => void;
};

/** What the owner's app remembers, and the way to change it. */
export function YourData({ project, home, onSection }: Props) {
  const projectId = project.id;
  const detection = useQuery(localDatabaseQuery(projectId));
  // Holds the target that was found, "unknown" when the check failed, or undefined while there is
  // no answer yet. Data that is already there wins over a later error.
  const detected = detection.data ?? (detection.isError ? "unknown" : undefined);
  // Dev and Live keep their data also while the project's folder is away.
  const pattern =
    home.pattern instanceof Error || home.isFolderGone ? "unknown" : (home.pattern ?? undefined);
  const access = yourDataAccess(pattern, detected);

  const isHere = detected !== undefined && detected !== "unknown" && isReadable(detected);
  const places = { local: isHere, dev: Boolean(project.dev), live: Boolean(project.live) };
  // The order is also the order of preference, since the first source is shown until one is
  // chosen: with dev and live at hand, that is dev. Unless access is open, the list is empty.
  const sources = (["local", "dev", "live"] as const).filter(
    (where) => access.state === "open" && places[where],
  );
  const [chosenSource, chooseSource] = useState<DataWhere | null>(null);
  // A choice that is not among the sources is passed over but kept, so it holds again when that
  // place comes back.
  const source = sources.find((where) => where === chosenSource) ?? sources[0];

  const dataConsole = useDataConsole(projectId);
  const { change } = dataConsole;
  // A ref, because remembering the source must not cause another render. It starts with the
  // current source, so the first run of the effect changes nothing.
  const lastSource = useRef(source);
  useEffect(() => {
    // A table of one place need not be at another.
    if (lastSource.current && lastSource.current !== source) change({ table: null });
    // Undefined is remembered too: a source that appears after none clears nothing, while local
    // giving way to dev, or to no source, sends a null table.
    lastSource.current = source;
  }, [source, change]);

  const live = useLiveStatus(projectId, source === "live");
  // Holds back the tables of live alone; those of local and dev are drawn as soon as they are the
  // source.
  const isLiveOpen = live.data?.state === "open";

  return (
    <div className={styles.data}>
      <header className={styles.head}>
        <h2>{t("screens-data.heading")}</h2>
        <p>{t("screens-data.screen.what")}</p>
        {source && sources.length > 1 && (
          <SourceSwitch
            sources={sources}
            source={source}
            onSource={chooseSource}
            isLiveOpen={isLiveOpen}
          />
        )}
      </header>
      {access.state === "no-data" && (
        <EmptyState>
          <p>{t("panes.yourData.keepsNoData")}</p>
        </EmptyState>
      )}
      {access.state === "not-following" && (
        <section className={styles.card}>
          <h3>{t("panes.yourData.needsPattern")}</h3>
          <PatternPanel project={project} report={access.report} />
        </section>
      )}
      {!source && (access.state === "open" || access.state === "loading") && (
        <NothingToRead
          project={project}
          isFolderGone={home.isFolderGone}
          detected={access.state === "loading" ? undefined : detected}
          onSetUp={() => onSection("internet")}
        />
      )}
      {source === "live" && <LiveAccessPanel projectId={projectId} live={live} />}
      {source && (source !== "live" || isLiveOpen) && (
        <AppTables key={source} store={{ projectId, where: source }} dataConsole={dataConsole} />
      )}
    </div>
  );
}

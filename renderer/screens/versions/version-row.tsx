import { useQueryClient } from "@tanstack/react-query";
import { memo, useId } from "react";
import type { Version } from "../../../shared/contract/history";
import type { Versions } from "../../../shared/contract/place-versions";
import { t } from "../../../shared/texts/lookup";
import { versionChangesQuery } from "../../queries";
import { Button } from "../../widgets/button";
import { Icon } from "../../widgets/icon";
import { CommitFiles } from "./changes/commit-files";
import { placeTags, versionMeta } from "./version-meta";
import styles from "./version-row.module.css";
import { isMergeVersion, whoSaved } from "./who-saved";

type Props = {
  projectId: string;
  version: Version;
  /** The newest one, which the owner works on. */
  isHere: boolean;
  /** Which versions Dev and Live run, where that is known. */
  places: Versions | undefined;
  /** The team can't see it yet. */
  isOnlyHere: boolean;
  isOpen: boolean;
  onOpen: (sha: string | null) => void;
  onGoBack: (version: Version) => void;
  now: number;
};

export const VersionRow = memo(function VersionRow({
  projectId,
  version,
  isHere,
  places,
  isOnlyHere,
  isOpen,
  onOpen,
  onGoBack,
  now,
}: Props) {
  const titleId = useId();
  const queryClient = useQueryClient();
  const { sha, title, description } = version;
  /** What it holds is most often there when it is pressed, and it opens at once. */
  const readAhead = () =>
    void queryClient.prefetchQuery(versionChangesQuery(projectId, { kind: "kept", sha }));
  const { initial, quiet } = whoSaved(version);
  const mark = isHere ? "here" : isMergeVersion(version) ? "merge" : quiet ? "quiet" : "plain";

  return (
    <li className={styles.version} data-quiet={quiet} data-open={isOpen}>
      <div className={styles.top}>
        <span className={styles.mark} data-kind={mark} />
        <div className={styles.words}>
          <button
            type="button"
            className={styles.title}
            aria-expanded={isOpen}
            onPointerEnter={readAhead}
            onFocus={readAhead}
            onClick={() => onOpen(isOpen ? null : sha)}
          >
            <span id={titleId}>{title}</span>
            <Icon name="chevr" size={12} className={styles.chevron} />
          </button>
          <p className={styles.meta}>
            <span className={styles.who} data-saver={version.savedBy} aria-hidden="true">
              {initial}
            </span>
            <span>{versionMeta(version, now)}</span>
            {isHere && (
              <span className={styles.tag} data-tone="here">
                {t("screens-more.place.youAreHere")}
              </span>
            )}
            {isOnlyHere && (
              <span className={styles.tag} data-tone="local">
                <Icon name="cloud-off" size={14} />
                {t("screens-more.versions.notOnGitHub")}
              </span>
            )}
            {/* They come last, and push nothing aside. */}
            {placeTags(sha, places).map((place) => (
              <span key={place} className={styles.tag} data-tone={place}>
                {place}
              </span>
            ))}
          </p>
        </div>
        {!isHere && (
          <div className={styles.back}>
            <Button
              variant="quiet"
              size="small"
              ariaDescribedBy={titleId}
              onClick={() => onGoBack(version)}
            >
              {t("screens-more.versions.goBackToThis")}
            </Button>
          </div>
        )}
      </div>
      {isOpen && (
        <div className={styles.detail}>
          {description && <p className={styles.description}>{description}</p>}
          <CommitFiles projectId={projectId} of={{ kind: "kept", sha }} />
        </div>
      )}
    </li>
  );
});

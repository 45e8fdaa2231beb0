/*
 * Loads the owner's GitHub repos and shows them as a searchable list of rows to choose from. The
 * search text is kept here, while the chosen repo belongs to the parent and comes back as
 * `chosen`. A click on a row travels up through `onChoose`, and the parent's next render marks
 * that row. The field stays in place while the list below it changes between loading, failure,
 * empty and filled.
 */
import { useQuery } from "@tanstack/react-query";
import { useId, useState } from "react";
import type { GithubRepoEntry } from "../../../shared/contract/accounts";
import { t } from "../../../shared/texts/lookup";
import { githubReposQuery } from "../../queries";
import { focusInDialogs, focusWhenNothingIs } from "../../widgets/auto-focus";
import { Failure } from "../../widgets/failure";
import { Icon } from "../../widgets/icon";
import { filterRepos } from "./filter-repos";
import styles from "./open-from-github.module.css";

type Props = {
  chosen: GithubRepoEntry | null;
  onChoose: (repo: GithubRepoEntry) => void;
  /** While one of them is being copied. */
  disabled: boolean;
};

/** The owner's apps on GitHub, the newest first. */
export function RepoList({ chosen, onChoose, disabled }: Props) {
  // Ties the list to the heading above it, which serves as its accessible name.
  const headingId = useId();
  const [query, setQuery] = useState("");
  const { data: repos, error } = useQuery(githubReposQuery);
  // Filtering leaves the choice alone: a chosen repo that the query hides stays chosen. Until the
  // repos have arrived this is empty, so `content` has to ask about loading before it may speak of
  // no match.
  const shown = filterRepos(repos ?? [], query);

  function content() {
    // Asked first, so a failure is shown even when repos from an earlier load are still at hand.
    if (error) return <Failure>{error.message}</Failure>;
    if (!repos) return <p>{t("components.github.looking")}</p>;
    // No repos at all gets a sentence of its own; the next case is for a query that matches none
    // of them.
    if (repos.length === 0) return <p>{t("components.github.none")}</p>;
    if (shown.length === 0) {
      return <p>{t("components.github.noMatch", { query: query.trim() })}</p>;
    }
    return (
      <ul aria-labelledby={headingId}>
        {shown.map((repo) => (
          <li key={repo.fullName}>
            <RepoRow
              repo={repo}
              isChosen={repo.fullName === chosen?.fullName}
              disabled={disabled}
              onChoose={() => onChoose(repo)}
            />
          </li>
        ))}
      </ul>
    );
  }

  return (
    <>
      <input
        ref={(field) => {
          focusInDialogs(field);
          // GitHub may have been connected just now.
          focusWhenNothingIs(field);
        }}
        className={styles.search}
        value={query}
        onChange={({ target }) => setQuery(target.value)}
        aria-label={t("components.github.find")}
        placeholder={t("components.github.findPlaceholder")}
        spellCheck={false}
        autoComplete="off"
      />
      <section className={styles.apps}>
        <h3 id={headingId}>{t("components.github.yourApps")}</h3>
        <div className={styles.list}>{content()}</div>
      </section>
    </>
  );
}

type RowProps = {
  repo: GithubRepoEntry;
  isChosen: boolean;
  disabled: boolean;
  onChoose: () => void;
};

/**
 * One row as a toggle button: `aria-pressed` tells assistive technology what the check mark shows.
 * Pressing a chosen row reports the same repo again and does not take the choice back.
 */
function RepoRow({ repo, isChosen, disabled, onChoose }: RowProps) {
  return (
    <button
      type="button"
      className={styles.row}
      aria-pressed={isChosen}
      disabled={disabled}
      onClick={onChoose}
    >
      <span className={styles.name}>{repo.name}</span>
      <small className={styles.owner}>{repo.owner}</small>
      {repo.isPrivate && <small className={styles.chip}>{t("components.github.private")}</small>}
      {isChosen && <Icon name="check" size={15} className={styles.check} />}
    </button>
  );
}

/*
 * Lets one type an SQL instruction, run it and read what came of it. The text and the answer both
 * live in dataConsole: typing goes out through change and comes back as sql, and a run sends that
 * same text over localDbRunChannel. What the call itself returns is not used here. The answer is
 * taken from the state, then told by describeAnswer and, where it has rows, drawn by DataTable.
 */
import { localDbRunChannel } from "../../../../shared/contract/local-db";
import { DISPLAY_NAME } from "../../../../shared/contract/places";
import { getLanguage, t } from "../../../../shared/texts/lookup";
import { call } from "../../../core";
import { useOneAtATime } from "../../../use-one-at-a-time";
import { Button } from "../../../widgets/button";
import { Icon } from "../../../widgets/icon";
import type { Store } from "../table-queries";
import type { DataOnScreen } from "../use-data-console";
import styles from "./advanced.module.css";
import { DataTable } from "./data-table";
import { describeAnswer } from "./describe-answer";
import { SqlEditor } from "./sql-editor";

/**
 * The place in store only decides whether a note is shown. A run goes over the local database's
 * channel with the project's id, whichever place is chosen.
 */
type Props = { store: Store; dataConsole: DataOnScreen };

/** An instruction of one's own, or of the assistant's, and what came of it. */
export function Advanced({ store: { projectId, where }, dataConsole }: Props) {
  const { state, sql, change } = dataConsole;
  // The answer comes with the screen's other news, which the assistant's instructions share.
  const run = useOneAtATime(["sql", projectId], () => call(localDbRunChannel, { projectId, sql }));
  // A state that has not come yet and a state without an answer both become null, which
  // describeAnswer and data-empty take as nothing to show.
  const answer = state?.answer ?? null;

  return (
    <div className={styles.advanced}>
      <p className={styles.what}>{t("screens-more.advanced.whatTheBoxIs")}</p>
      {where !== "local" && (
        <p className={styles.notThere}>
          {t("screens-more.advanced.notAtPlace", { place: DISPLAY_NAME[where] })}
        </p>
      )}
      <SqlEditor
        value={sql}
        onChange={(typed) => change({ sql: typed })}
        ariaLabel={t("screens-data.list.advancedUnder")}
        rows={4}
      />
      <div className={styles.run}>
        <Button
          variant="primary"
          size="small"
          disabled={run.isPending || sql.trim() === ""}
          onClick={run.start}
        >
          {t("screens-more.advanced.run")}
        </Button>
        <p>
          <Icon name="warn" />
          {t("screens-more.advanced.whatRunCanDo")}
        </p>
      </div>
      <div className={styles.answer} data-empty={answer === null}>
        <p role="status">{describeAnswer(answer, run.isPending)}</p>
        {answer?.state === "rows" && answer.rows.length > 0 && !run.isPending && (
          // It is not drawn with every letter that is typed, but anew in another language.
          <DataTable key={getLanguage()} rows={answer.rows} />
        )}
      </div>
    </div>
  );
}

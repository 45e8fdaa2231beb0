import { t } from "../../shared/texts/lookup";
import { TitleBar } from "../frame/title-bar";
import { Button } from "../widgets/button";
import { Icon } from "../widgets/icon";
import { Mark, Wordmark } from "../widgets/logo";
import { Door } from "./door";
import styles from "./first-run.module.css";

type Props = {
  onStartNew: () => void;
  onOpenExisting: () => void;
  onOpenFromGitHub: () => void;
  onOpenSettings: () => void;
};

/** The window while the owner has no project. */
export function FirstRun(props: Props) {
  return (
    <div className={styles.screen}>
      <TitleBar>
        <Wordmark />
        <span className={styles.room} />
        <Button variant="quiet" icon="gear" onClick={props.onOpenSettings}>
          {t("screens-more.common.settings")}
        </Button>
      </TitleBar>
      <main tabIndex={-1} className={styles.main}>
        <div className={styles.content}>
          <header className={styles.welcome}>
            <span className={styles.mark} aria-hidden="true">
              <Mark size={56} />
            </span>
            <h1>{t("screens-more.first.title")}</h1>
            <p>{t("screens-more.first.intro")}</p>
          </header>
          <div className={styles.doors}>
            <Door
              title={t("screens-more.first.new.title")}
              body={t("screens-more.first.new.body")}
              action={
                <Button variant="primary" icon="plus" onClick={props.onStartNew}>
                  {t("screens-more.first.new.title")}
                </Button>
              }
            />
            <Door
              title={t("screens-more.first.existing.title")}
              body={t("screens-more.first.existing.body")}
              action={
                <Button icon="folder" onClick={props.onOpenExisting}>
                  {t("screens-more.first.existing.button")}
                </Button>
              }
            />
            <Door
              title={t("screens-more.first.github.title")}
              body={t("screens-more.first.github.body")}
              action={
                <Button icon="download" onClick={props.onOpenFromGitHub}>
                  {t("screens-more.first.github.button")}
                </Button>
              }
            />
          </div>
          <p className={styles.check}>
            <Icon name="check" className={styles.tick} />
            {t("screens-more.first.check")}
          </p>
        </div>
      </main>
    </div>
  );
}

import type { AgentName } from "../../../shared/contract/terminals";
import { t } from "../../../shared/texts/lookup";
import { Button } from "../../widgets/button";
import { LinkButton } from "../../widgets/link-button";
import styles from "./launcher.module.css";

type Props = {
  isStarting: boolean;
  /** Without an assistant it is a plain shell, in which the owner types the command. */
  onStart: (assistant?: AgentName) => void;
};

/** Stands where the terminals will be, while there is none. */
export function Launcher({ isStarting, onStart }: Props) {
  return (
    <div className={styles.launcher}>
      <p className={styles.intro}>{t("home.launcher.intro")}</p>
      <Button variant="primary" icon="play" disabled={isStarting} onClick={() => onStart("claude")}>
        {t("home.launcher.claude")}
      </Button>
      <Button icon="play" disabled={isStarting} onClick={() => onStart("codex")}>
        {t("home.launcher.codex")}
      </Button>
      <Button icon="play" disabled={isStarting} onClick={() => onStart("gemini")}>
        {t("home.launcher.gemini")}
      </Button>
      <LinkButton disabled={isStarting} onClick={() => onStart()}>
        {t("home.launcher.other")}
      </LinkButton>
    </div>
  );
}

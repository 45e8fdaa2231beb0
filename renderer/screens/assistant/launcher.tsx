import type { AgentName } from "../../../shared/contract/terminals";
import { t } from "../../../shared/texts/lookup";
import { Button } from "../../widgets/button";
import { LinkButton } from "../../widgets/link-button";
import styles from "./launcher.module.css";

/** `null` is a plain shell, in which the owner types the command. */
type Props = { onStart: (assistant: AgentName | null) => void };

/** Stands where the terminals will be, while there is none. */
export function Launcher({ onStart }: Props) {
  return (
    <div className={styles.launcher}>
      <p className={styles.intro}>{t("home.launcher.intro")}</p>
      <Button variant="primary" icon="play" onClick={() => onStart("claude")}>
        {t("home.launcher.claude")}
      </Button>
      <Button icon="play" onClick={() => onStart("codex")}>
        {t("home.launcher.codex")}
      </Button>
      <Button icon="play" onClick={() => onStart("gemini")}>
        {t("home.launcher.gemini")}
      </Button>
      <LinkButton onClick={() => onStart(null)}>{t("home.launcher.other")}</LinkButton>
    </div>
  );
}

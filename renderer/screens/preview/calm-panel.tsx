import type { ReactNode } from "react";
import type { TextKey } from "../../../shared/texts/catalogue";
import { t } from "../../../shared/texts/lookup";
import { Button } from "../../widgets/button";
import styles from "./calm-panel.module.css";
import { PreviewPanel } from "./preview-panel";
import type { PanelWords } from "./preview-words";

const EXAMPLES: TextKey[] = [
  "home.preview.example.booking",
  "home.preview.example.jobs",
  "home.preview.example.quote",
  "home.preview.example.signup",
];

type Props = { panel: PanelWords; onTryAgain?: () => void; children?: ReactNode };

/** Says what is going on while there is no page to show. */
export function CalmPanel({ panel, onTryAgain, children }: Props) {
  return (
    <PreviewPanel mood={panel.mood} heading={panel.heading} body={panel.body}>
      {panel.showExamples && (
        <ul className={styles.examples}>
          {EXAMPLES.map((key) => (
            <li key={key}>
              <q>{t(key)}</q>
            </li>
          ))}
        </ul>
      )}
      {panel.tryAgain && (
        <Button icon="again" onClick={onTryAgain}>
          {t("home.tryAgain")}
        </Button>
      )}
      {children}
    </PreviewPanel>
  );
}

import { type ReactNode, useRef, useState } from "react";
import { t } from "../../shared/texts/lookup";
import { openExternal } from "../open-external";
import { Button } from "../widgets/button";
import { Icon } from "../widgets/icon";
import styles from "./paste-token.module.css";
import type { Connect } from "./use-connect";
import type { WizardStep } from "./wizard-steps";

type Props = Pick<Connect, "paste" | "isBusy"> & { step: WizardStep };

/** Three steps to a token that the owner makes at the provider. */
export function PasteToken({ step, paste, isBusy }: Props) {
  // The text stays in the field alone, and goes with it.
  const field = useRef<HTMLInputElement>(null);
  const [isEmpty, setEmpty] = useState(true);
  const readToken = () => field.current?.value.trim() ?? "";

  function connect() {
    if (readToken() !== "" && !isBusy) paste.mutate(readToken);
  }

  return (
    <>
      <ol className={styles.steps}>
        <Row n={1}>
          <Button size="small" icon="ext" autoFocus onClick={() => openExternal(step.tokenUrl)}>
            {step.tokenLinkLabel}
          </Button>
        </Row>
        <Row n={2}>
          <p>{step.tokenInstructions}</p>
        </Row>
        <Row n={3}>
          <form
            className={styles.form}
            onSubmit={(event) => {
              event.preventDefault();
              connect();
            }}
          >
            <input
              ref={field}
              type="password"
              placeholder={step.pasteHere}
              aria-label={t("home.wizard.pasteAria")}
              autoComplete="off"
              onChange={() => setEmpty(readToken() === "")}
            />
            <Button size="small" variant="primary" disabled={isEmpty || isBusy} onClick={connect}>
              {paste.isPending ? t("home.wizard.checking") : t("home.wizard.connect")}
            </Button>
          </form>
        </Row>
      </ol>
      <p className={styles.encrypted}>
        <Icon name="lock" size={13} />
        {t("home.wizard.encrypted")}
      </p>
    </>
  );
}

function Row({ n, children }: { n: number; children: ReactNode }) {
  return (
    <li>
      <span className={styles.number} aria-hidden="true">
        {n}
      </span>
      {children}
    </li>
  );
}

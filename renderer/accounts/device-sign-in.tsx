import { t } from "../../shared/texts/lookup";
import { openExternal } from "../open-external";
import { focusWhenNothingIs } from "../widgets/auto-focus";
import { Button } from "../widgets/button";
import { LinkButton } from "../widgets/link-button";
import styles from "./device-sign-in.module.css";
import type { Connect } from "./use-connect";

type Props = Pick<Connect, "code" | "isBusy"> & { onSignIn: () => void };

/** A button that asks for a code, and then the code with where to enter it. */
export function DeviceSignIn({ code, isBusy, onSignIn }: Props) {
  const goOnHere = (part: HTMLElement | null) =>
    focusWhenNothingIs(part?.querySelector("button") ?? null);

  if (!code) {
    return (
      <div ref={goOnHere} className={styles.offer}>
        <Button variant="primary" autoFocus disabled={isBusy} onClick={onSignIn}>
          {t("home.wizard.signIn")}
        </Button>
      </div>
    );
  }

  const { userCode, verificationUri } = code;
  const pieces: Record<string, React.ReactNode> = {
    "{open}": (
      <LinkButton key="open" onClick={() => openExternal(verificationUri)}>
        {t("home.wizard.device.open")}
      </LinkButton>
    ),
    "{code}": (
      <strong key="code" className={styles.code}>
        {userCode}
      </strong>
    ),
  };
  return (
    <div ref={goOnHere}>
      {/* A language may name the code before the place where it belongs. */}
      <p className={styles.sentence}>
        {t("home.wizard.device.enter")
          .split(/(\{open\}|\{code\})/)
          .map((piece) => pieces[piece] ?? piece)}
      </p>
      <p className={styles.waiting} role="status">
        <span className={styles.dot} />
        {t("home.wizard.device.waiting")}
      </p>
    </div>
  );
}

import type { ProviderId } from "../../shared/contract/accounts";
import type { TextKey } from "../../shared/texts/catalogue";
import { t } from "../../shared/texts/lookup";
import styles from "./what-it-can-do.module.css";

const LINES: Record<ProviderId, readonly TextKey[]> = {
  github: ["home.can.github.will", "home.can.github.wont"],
  railway: ["home.can.railway.will", "home.can.railway.wont"],
};

/** What Korvel does with the owner's account there, and what it never does. */
export function WhatItCanDo({ provider }: { provider: ProviderId }) {
  return (
    <div className={styles.both}>
      {LINES[provider].map((key) => (
        <p key={key}>{t(key)}</p>
      ))}
    </div>
  );
}

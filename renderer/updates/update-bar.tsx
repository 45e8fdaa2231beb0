import { useMutation, useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { updateInstallChannel } from "../../shared/contract/updates";
import { t, textGap } from "../../shared/texts/lookup";
import { call } from "../core";
import { updateStatusQuery } from "../queries";
import { returnFocus } from "../widgets/auto-focus";
import { Button } from "../widgets/button";
import styles from "./update-bar.module.css";

/** Offers an update that is ready, until the owner wants it later. */
export function UpdateBar() {
  const state = useQuery(updateStatusQuery).data?.state;
  const [postponed, postpone] = useState<string | null>(null);
  const install = useMutation({ mutationFn: () => call(updateInstallChannel, {}) });
  if (state?.kind !== "ready" || state.version === postponed) return null;

  const { version } = state;
  return (
    <div ref={returnFocus} className={styles.bar} role="status">
      <span className={styles.dot} />
      <p className={styles.words}>
        <strong>{t("components.update.barReady", { version })}</strong>
        {textGap()}
        {t("components.update.barDetail")}
      </p>
      <Button variant="quiet" onClick={() => postpone(version)}>
        {t("components.update.later")}
      </Button>
      <Button
        size="small"
        variant="primary"
        // Korvel may take some seconds to end.
        disabled={install.isPending || install.isSuccess}
        onClick={() => install.mutate()}
      >
        {t("components.update.update")}
      </Button>
    </div>
  );
}

/*
 * Shows an address with buttons to copy it and to open it outside the app, and says how the last
 * copy went.
 */
import { useMutation } from "@tanstack/react-query";
import { t } from "../../../shared/texts/lookup";
import { openExternal } from "../../open-external";
import { Button } from "../../widgets/button";
import styles from "./share-section.module.css";

/** The address to hand on. */
export function LinkAddress({ address }: { address: string }) {
  // The mutation remembers the text it was last given in `variables`. After copying A, a change of
  // the prop to B makes the two differ, so the status reads "idle" and neither "copied" nor the
  // error is shown for B.
  const copy = useMutation({
    mutationFn: (text: string) => navigator.clipboard.writeText(text),
  });
  // The last press may have copied an address that is no more.
  const copied = copy.variables === address ? copy.status : "idle";

  return (
    <>
      <code className={styles.address}>{address}</code>
      <div className={styles.beside}>
        <Button size="small" icon="copy" onClick={() => copy.mutate(address)}>
          {t("screens-main.oti.copy")}
        </Button>
        <Button size="small" icon="ext" onClick={() => openExternal(address)}>
          {t("screens-main.oti.visit")}
        </Button>
        <span role="status">{copied === "success" && t("screens-main.oti.copied")}</span>
      </div>
      {copied === "error" && (
        <p role="alert" className={styles.trouble}>
          {t("screens-main.oti.couldNotCopy")}
        </p>
      )}
    </>
  );
}

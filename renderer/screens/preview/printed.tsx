import { useQuery } from "@tanstack/react-query";
import { t } from "../../../shared/texts/lookup";
import styles from "./printed.module.css";
import { readPrinted } from "./read-printed";

const LOOK_EVERY_MS = 1000;

/** The end of what an app has printed by now. */
export function Printed({ sessionId }: { sessionId: string }) {
  const { data: lines } = useQuery({
    queryKey: ["printed", sessionId],
    queryFn: () => readPrinted(sessionId),
    refetchInterval: LOOK_EVERY_MS,
  });
  return (
    lines && (
      <pre className={styles.printed}>
        <code>{lines.join("\n") || t("home.trouble.printedNothing")}</code>
      </pre>
    )
  );
}

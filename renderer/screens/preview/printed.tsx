import { useQuery } from "@tanstack/react-query";
import { t } from "../../../shared/texts/lookup";
import styles from "./printed.module.css";
import { readPrinted } from "./read-printed";

const LOOK_EVERY_MS = 1000;

type Props = {
  sessionId: string;
  /** The owner has just asked for it, and it may begin below what is in sight. */
  isAskedFor?: boolean;
};

/** The end of what an app has printed by now. */
export function Printed({ sessionId, isAskedFor = false }: Props) {
  const { data: lines } = useQuery({
    queryKey: ["printed", sessionId],
    queryFn: () => readPrinted(sessionId),
    refetchInterval: LOOK_EVERY_MS,
  });
  return (
    lines && (
      <pre ref={isAskedFor ? bringIntoSight : undefined} className={styles.printed}>
        <code>{lines.join("\n") || t("home.trouble.printedNothing")}</code>
      </pre>
    )
  );
}

function bringIntoSight(element: HTMLElement | null) {
  element?.scrollIntoView({ block: "nearest" });
}

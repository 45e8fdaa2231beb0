/*
 * Offers a link that opens the log of a place in a dialog. The log is scrolled to its end as text
 * arrives, unless the reader has scrolled up, and the scroll handler and the layout effect share a
 * ref for that.
 */
import { useQuery } from "@tanstack/react-query";
import { useLayoutEffect, useRef, useState } from "react";
import { DISPLAY_NAME, type PlaceName } from "../../../shared/contract/places";
import { t } from "../../../shared/texts/lookup";
import { placeLogQuery } from "../../queries";
import { useLastError } from "../../use-last-error";
import { Button } from "../../widgets/button";
import { Dialog } from "../../widgets/dialog";
import { LinkButton } from "../../widgets/link-button";
import styles from "./place-log.module.css";

/** Places on a dense screen are no whole pixels. */
const NEARLY = 2;

type Props = { projectId: string; place: PlaceName };

/** The way to what Railway has written about the newest version there. */
export function PlaceLog({ projectId, place }: Props) {
  // The dialog is mounted only while open, so its query is not in use before the first press, and
  // each opening starts at the end of the log again.
  const [isOpen, setOpen] = useState(false);
  return (
    <div className={styles.way}>
      <LinkButton onClick={() => setOpen(true)}>{t("screens-main.card.log.open")}</LinkButton>
      {isOpen && <LogDialog projectId={projectId} place={place} onClose={() => setOpen(false)} />}
    </div>
  );
}

function LogDialog({ projectId, place, onClose }: Props & { onClose: () => void }) {
  const read = useQuery(placeLogQuery(projectId, place));
  const { data } = read;
  const error = useLastError(read);
  const log = useRef<HTMLPreElement>(null);
  // Undefined before the first answer and "" for a log without lines. Both are falsy below, where
  // `data` decides between "working" and "empty".
  const text = data?.lines.join("\n");
  // What went wrong stands at the end. Whoever has scrolled up reads on there.
  const isAtEnd = useRef(true);
  // A layout effect runs after the new text is in the page but before it is painted, so the log
  // does not visibly jump.
  useLayoutEffect(() => {
    if (text && isAtEnd.current) log.current?.scrollTo(0, log.current.scrollHeight);
  }, [text]);

  return (
    <Dialog
      title={t("screens-main.card.log.title", { name: DISPLAY_NAME[place] })}
      onEscape={onClose}
      failure={error?.message}
      foot={
        <Button autoFocus onClick={onClose}>
          {t("components.common.close")}
        </Button>
      }
    >
      {text ? (
        <pre
          ref={log}
          className={styles.log}
          // biome-ignore lint/a11y/noNoninteractiveTabindex: by keyboard it scrolls only when focused.
          tabIndex={0}
          onScroll={({ currentTarget: { scrollTop, clientHeight, scrollHeight } }) => {
            // With a height of 1000, 300 of it in view, a scroll position of 699.5 leaves 0.5 and
            // counts as the end; 600 leaves 100, and the reader is left where they are.
            isAtEnd.current = scrollHeight - clientHeight - scrollTop < NEARLY;
          }}
        >
          {text}
        </pre>
      ) : (
        !error && (
          <p role="status">
            {data ? t("screens-main.card.log.empty") : t("screens-main.oti.working")}
          </p>
        )
      )}
    </Dialog>
  );
}

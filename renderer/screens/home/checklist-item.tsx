import { type ReactNode, useLayoutEffect, useRef, useState } from "react";
import { t } from "../../../shared/texts/lookup";
import { Icon } from "../../widgets/icon";
import { Unseen } from "../../widgets/unseen";
import type { ChecklistStep } from "./checklist";
import styles from "./checklist-item.module.css";

type Props = Pick<ChecklistStep, "label" | "status" | "detail"> & {
  /** The step to look at next. */
  open: boolean;
  action?: ReactNode;
  /** Whether a new detail is read out. */
  isNews: boolean;
  /** In a small window it takes all the width, and the action stands under it. */
  hasLongDetail: boolean;
  number: number;
  last: boolean;
};

export function ChecklistItem({
  label,
  status,
  detail,
  open,
  action,
  isNews,
  hasLongDetail,
  number,
  last,
}: Props) {
  const before = useWordsBefore(detail, status === "done");
  const step = useRef<HTMLLIElement>(null);
  // With new words before they are painted, or the app below would move a moment later.
  useLayoutEffect(() => {
    if (open && step.current) makeRoomFor(step.current);
  });
  useLayoutEffect(() => {
    const element = step.current;
    if (!open || !element) return;
    // Another layout of the list, or an answer under the button, takes it out of sight again.
    const observer = new ResizeObserver(() => {
      makeRoomFor(element);
      element.scrollIntoView({ block: "nearest" });
    });
    observer.observe(element);
    return () => observer.disconnect();
  }, [open]);

  return (
    <li
      ref={step}
      className={styles.step}
      data-status={status}
      data-open={open}
      data-last={last}
      data-long={hasLongDetail}
    >
      <span className={styles.marker} aria-hidden="true">
        {status === "done" ? (
          <Icon name="tick" />
        ) : status === "blocked" ? (
          <Icon name="lock" size={12} />
        ) : (
          number
        )}
      </span>
      <div className={styles.words}>
        <h3 className={styles.label}>
          {label}
          <Unseen> — {statusWord(status)}</Unseen>
        </h3>
        <p
          className={styles.detail}
          data-before={hasLongDetail ? undefined : before}
          aria-live={isNews ? "polite" : "off"}
        >
          <span>{detail}</span>
        </p>
        {action && <div className={styles.action}>{action}</div>}
      </div>
    </li>
  );
}

/** What the step said before it was done, where that has just happened on screen. */
function useWordsBefore(words: string, isDone: boolean): string | undefined {
  const [seen, see] = useState<{ words: string; isDone: boolean; before?: string }>({
    words,
    isDone,
  });
  if (seen.words === words) return seen.before;
  // In another language all of them are new.
  const before = isDone && !seen.isDone ? seen.words : undefined;
  see({ words, isDone, before });
  return before;
}

function makeRoomFor(openStep: HTMLElement): void {
  openStep.parentElement?.style.setProperty("--open-step", `${openStep.offsetHeight}px`);
}

function statusWord(status: ChecklistStep["status"]): string {
  switch (status) {
    case "done":
      return t("components.checklist.done");
    case "blocked":
      return t("components.checklist.blocked");
    case "todo":
      return t("components.checklist.todo");
  }
}

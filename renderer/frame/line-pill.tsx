/*
 * Shows a status as a pill, or as a mere dot when narrow, and makes it a button when there is
 * something to open. The state and the `toggle` come from the `StatusPill` passed in, so nothing
 * is stored here. `LongestPill` builds an invisible counterpart from the same parts to reserve the
 * width.
 */
import type { KeyboardEvent, RefObject } from "react";
import { allPills } from "../screens/home/run-states";
import type { StatusPill } from "../screens/home/use-status-pill";
import { Dot } from "../widgets/dot";
import { Icon } from "../widgets/icon";
import { Pill } from "../widgets/pill";
import { SteadyWords } from "../widgets/steady-words";
import { Unseen } from "../widgets/unseen";
import styles from "./line-pill.module.css";

type Props = {
  pill: StatusPill;
  size?: "regular" | "small";
  narrow?: boolean;
  /**
   * Attached only while the pill can be opened; otherwise there is no button and it holds null.
   */
  buttonRef?: RefObject<HTMLButtonElement | null>;
};

export function LinePill({ pill, size = "small", narrow = false, buttonRef }: Props) {
  // `say` is an extra description for assistive technology. When it is null, both the hidden text
  // and the reference to it are left out, so `aria-describedby` does not point at a missing
  // element.
  const { tone, text, canOpen, showing, toggle, say, describedBy } = pill;
  const look = narrow ? (
    <span className={styles.badge}>
      <Dot tone={tone} />
      <Unseen>{text}</Unseen>
    </span>
  ) : (
    <Pill tone={tone} size={size}>
      {text}
      {canOpen && <Arrow isOpen={showing} />}
    </Pill>
  );

  // Takes Escape only while the details are showing. In the folded state the key passes through
  // untouched for others to handle.
  function foldOnEscape(event: KeyboardEvent) {
    if (event.key !== "Escape" || !showing) return;
    event.preventDefault();
    toggle();
  }

  // The status region wraps both forms, so it stays the same element when the pill changes between
  // button and plain text.
  return (
    <>
      <span role="status" className={styles.news}>
        {canOpen ? (
          <button
            ref={buttonRef}
            type="button"
            className={styles.pill}
            title={narrow ? text : undefined}
            aria-expanded={showing}
            aria-describedby={say === null ? undefined : describedBy}
            onClick={toggle}
            onKeyDown={foldOnEscape}
          >
            {look}
          </button>
        ) : (
          <span className={styles.pill} title={narrow ? text : undefined}>
            {look}
          </span>
        )}
      </span>
      {say !== null && <Unseen id={describedBy}>{say}</Unseen>}
    </>
  );
}

/**
 * Folded by default, which is the form `LongestPill` uses.
 */
function Arrow({ isOpen = false }) {
  return (
    <span className={styles.arrow}>
      <Icon name={isOpen ? "chev" : "chevr"} size={12} />
    </span>
  );
}

/** Unseen, and as wide as the small pill ever gets: what stands beside that one stays in its place. */
export function LongestPill() {
  // Small size and an arrow match a `LinePill` that can be opened, and `aria-hidden` keeps the
  // copy from being read out.
  return (
    <span className={styles.longest} aria-hidden="true">
      <Pill tone="muted" size="small">
        <SteadyWords among={allPills()}>{""}</SteadyWords>
        <Arrow />
      </Pill>
    </span>
  );
}

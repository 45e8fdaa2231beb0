/*
 * Draws a dot and words in one tone, which picks the pill's class and goes on to the dot; the
 * small size takes the dot from 8 to 7.
 */
import type { ReactNode } from "react";
import { Dot } from "./dot";
import styles from "./pill.module.css";
import type { Tone } from "./tone";

type Props = { tone: Tone; size?: "regular" | "small"; children: ReactNode };

export function Pill({ tone, size = "regular", children }: Props) {
  return (
    <span className={`${styles.pill} ${styles[size]} ${styles[tone]}`}>
      <Dot tone={tone} size={size === "small" ? 7 : 8} />
      {children}
    </span>
  );
}

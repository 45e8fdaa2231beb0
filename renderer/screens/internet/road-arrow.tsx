import { useId } from "react";
import styles from "./road-arrow.module.css";

type Props = {
  from: string;
  to: string;
  /** A version is on its way. */
  isMoving: boolean;
};

/** From one card to the next, for the eye alone. */
export function RoadArrow({ from, to, isMoving }: Props) {
  const hue = useId();
  return (
    <svg className={styles.arrow} viewBox="0 0 40 16" width="40" height="16" aria-hidden="true">
      <linearGradient id={hue} gradientUnits="userSpaceOnUse" x1="4" x2="36" y1="0" y2="0">
        <stop stopColor={from} />
        <stop offset="1" stopColor={to} />
      </linearGradient>
      <path className={styles.shaft} data-moving={isMoving} d="M5 8h29" stroke={`url(#${hue})`} />
      <path d="M28.5 2.5 34.5 8l-6 5.5" stroke={`url(#${hue})`} />
    </svg>
  );
}

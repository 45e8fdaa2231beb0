/*
 * Draws the brand as two inline SVGs, a sign filled with a gradient and the name as letter shapes.
 * Logo sets them side by side and derives the height of the letters from the size of the sign.
 * Both drawings carry the same accessible name, so Logo hides the first from screen readers and
 * leaves the second to be read.
 */
import { useId } from "react";
import styles from "./logo.module.css";

const NAME = "Korvel";

/** The mark and the name beside it, which is read out once. */
export function Logo({ size = 22 }: { size?: number }) {
  return (
    <span className={styles.logo}>
      <span aria-hidden="true">
        <Mark size={size} />
      </span>
      <Wordmark height={size * 0.74} />
    </span>
  );
}

/** A K that grows: a stem with two leaves. */
export function Mark({ size = 24 }: { size?: number }) {
  // Ids count for the whole document, so each drawn mark needs one of its own. With a fixed id,
  // the fill of a second mark would point at the gradient of the first.
  const gradient = useId();
  return (
    <svg width={size} height={size} viewBox="0 0 32 32" role="img" aria-label={NAME}>
      <linearGradient id={gradient} gradientUnits="userSpaceOnUse" x1="2" y1="4" x2="29" y2="28">
        <stop stopColor="var(--brand-from)" />
        <stop offset="1" stopColor="var(--brand-to)" />
      </linearGradient>
      <g fill={`url(#${gradient})`}>
        <rect x="2" y="2" width="6.5" height="28" rx="3.25" />
        <path d="M10.5 14a12 12 0 0 1 12-12h5.5a1.5 1.5 0 0 1 1.5 1.5A11.5 11.5 0 0 1 17.5 15h-6a1 1 0 0 1-1-1z" />
        <path d="M10.5 18a12 12 0 0 0 12 12h5.5a1.5 1.5 0 0 0 1.5-1.5A11.5 11.5 0 0 0 17.5 17h-6a1 1 0 0 0-1 1z" />
      </g>
    </svg>
  );
}

/** The name in letters of our own, in the colour of the words around it. `height` is that of the K. */
export function Wordmark({ height = 16 }: { height?: number }) {
  // The K spans 70 of the view box's 76 units, from 5 to 75, so the drawing is made taller by
  // 76/70: a height of 16 gives about 17.4 pixels. The width follows from the view box's
  // proportions.
  return (
    <svg
      height={(height * 76) / 70}
      viewBox="0 0 285 76"
      fill="currentColor"
      role="img"
      aria-label={NAME}
    >
      <path d="M1 75V71.4Q9 70.8 9 66V14Q9 9.2 1 8.6V5H28.5V8.6Q20 9.2 20 14V66Q20 70.8 28.5 71.4V75zM40 5H65V8.6Q58 9 52.5 14.5L20 47.5V41L46 14.2Q50 9.5 40 8.6zM35 28.2L58.5 65.5Q62 71 69 71.4V75H41.5V71.4Q49.5 71 46.8 66.5L26 37zM93.5 76C79.5 76 69.5 65.5 69.5 51S79.5 26 93.5 26S117.5 36.5 117.5 51S107.5 76 93.5 76zM94.3 72.2C102 72.2 106.1 65 106.1 52.5S101 29.8 92.7 29.8S80.9 37 80.9 49.5S86 72.2 94.3 72.2zM121 75V71.6Q128 71 128 66.5V37Q128 32.5 121 32.5V30L138 26V38C141 30 145.5 26 151 26C155.3 26 158 28.5 158 32C158 35.2 155.8 37.4 152.8 37.4C149.6 37.4 149.2 34.5 146.5 34.5C142.7 34.5 138.5 39 138.5 46V66.5Q138.5 71 147 71.6V75zM160.5 27H185.5V30.4Q179 31 180.5 35L191 62L200.3 37Q202.5 31 195 30.4V27H214.5V30.4Q209 31 207 36L191.5 76H186.3L169 36Q166.8 31 160.5 30.4zM255.5 63C251.5 71.5 244.5 76 236 76C222 76 213 66 213 51.5C213 36.5 222.5 26 236 26C248.5 26 256 34 256 46.5V48H223.8C223.8 63 230 69.2 239.2 69.2C245.5 69.2 250 66.5 253 61.5zM224.1 44.5H244.8C244.8 35.5 241.5 29.6 235.5 29.6C229.5 29.6 225 35 224.1 44.5zM259 75V71.6Q266 71 266 66.5V11Q266 6.5 259 6.5V4L276.5 0V66.5Q276.5 71 284 71.6V75z" />
    </svg>
  );
}

/*
 * Draws three windows in a row, Local, Dev and Live, with an arrow between neighbours. The caller
 * gives the state of Dev and Live, while Local is fixed as made. Place and Arrow both give list
 * items, so they can stand directly in the ul, and the whole list is hidden from screen readers.
 */
import { useId } from "react";
import { t } from "../../../shared/texts/lookup";
import { Icon } from "../../widgets/icon";
import type { IconName } from "../../widgets/icon-paths";
import styles from "./road-picture.module.css";

/** An empty room until it is made, then an open window. */
export type Room = "empty" | "making" | "made";

/** The way of an app from this computer to its customers, drawn for the eye alone. */
export function RoadPicture({ dev, live }: { dev: Room; live: Room }) {
  return (
    <ul className={styles.road} aria-hidden="true">
      <Place name="Local" who={t("screens-main.oti.who.local")} room="made" />
      <Arrow from="var(--here)" to="var(--accent)" />
      <Place name="Dev" who={t("screens-main.oti.who.dev")} room={dev} icon="cube" />
      <Arrow from="var(--accent)" to="var(--brand-to)" />
      <Place name="Live" who={t("screens-main.oti.who.live")} room={live} icon="globe" />
    </ul>
  );
}

/** With an icon where there is no app yet. */
function Place({
  name,
  who,
  room,
  icon,
}: {
  name: string;
  who: string;
  room: Room;
  /**
   * Decides alone what is drawn in the window: the Icon if there is one, else the small App. The
   * room just sets data-room for the styles, so Dev and Live keep their icon in the markup even
   * when made.
   */
  icon?: IconName;
}) {
  return (
    <li className={styles.place}>
      <span className={styles.window} data-room={room}>
        {icon ? <Icon name={icon} size={28} className={styles.icon} /> : <App />}
      </span>
      <span className={styles.name}>{name}</span>
      <span className={styles.who}>{who}</span>
    </li>
  );
}

function App() {
  // Each drawing needs a gradient id of its own, since a url(#...) is looked up in the whole
  // document and equal ids would all lead to the first gradient.
  const hue = useId();
  // This gradient sets no gradientUnits, so it is measured on the box of each shape that uses it:
  // the bar 52 wide and the circle of radius 8 each get the blend across their own size.
  return (
    <svg className={styles.app} viewBox="0 0 144 84" aria-hidden="true">
      <linearGradient id={hue} x2="1" y2="0.6">
        <stop stopColor="var(--brand-from)" />
        <stop offset="1" stopColor="var(--brand-to)" />
      </linearGradient>
      <rect fill={`url(#${hue})`} x="14" y="11" width="52" height="8" rx="4" />
      <rect x="14" y="26" width="66" height="5" rx="2.5" />
      <rect x="14" y="36" width="48" height="5" rx="2.5" />
      <rect fill={`url(#${hue})`} x="14" y="53" width="40" height="15" rx="7.5" />
      <rect className={styles.side} x="92" y="11" width="38" height="57" rx="8" />
      <circle fill={`url(#${hue})`} opacity="0.55" cx="111" cy="29" r="8" />
      <rect x="100" y="47" width="22" height="4" rx="2" />
      <rect x="103" y="55" width="16" height="4" rx="2" />
    </svg>
  );
}

/**
 * Here the gradient is measured in the units of the viewBox, from 2 to 30, so a single blend runs
 * along the arrow, which reaches from 3 to 28.5.
 */
function Arrow({ from, to }: { from: string; to: string }) {
  const hue = useId();
  return (
    <li className={styles.arrow}>
      <svg viewBox="0 0 32 16" width="32" height="16" aria-hidden="true">
        <linearGradient id={hue} gradientUnits="userSpaceOnUse" x1="2" x2="30" y1="0" y2="0">
          <stop stopColor={from} />
          <stop offset="1" stopColor={to} />
        </linearGradient>
        <path d="M3 8h25M22.5 2.5 28.5 8l-6 5.5" stroke={`url(#${hue})`} />
      </svg>
    </li>
  );
}

import styles from "./icon.module.css";
import { type IconName, PATHS } from "./icon-paths";

type Props = {
  name: IconName;
  /** The side of the square in pixels. */
  size?: number;
  /** A colour or a movement for this one icon. */
  className?: string;
  /** For work that is under way. */
  isTurning?: boolean;
};

export function Icon({ name, size = 16, className = "", isTurning = false }: Props) {
  return (
    <svg
      className={`${styles.icon} ${isTurning ? styles.turning : ""} ${className}`}
      width={size}
      height={size}
      viewBox="0 0 16 16"
      aria-hidden="true"
    >
      {PATHS[name]}
    </svg>
  );
}

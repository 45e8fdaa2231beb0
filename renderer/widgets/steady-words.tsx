import styles from "./steady-words.module.css";

type Props = {
  children: string;
  /** All that may stand there. */
  among: string[];
};

/** Words that change, with room for the longest of them, so that nothing beside them moves. */
export function SteadyWords({ children, among }: Props) {
  return (
    <span className={styles.words} data-among={among.join("\n")}>
      {children}
    </span>
  );
}

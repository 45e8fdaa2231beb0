import type { ReactNode, RefObject } from "react";
import { TOP_ROW_HEIGHT } from "../../shared/window-chrome";
import type { Arrangement } from "./arrange-single-line";
import styles from "./title-bar.module.css";
import { rightRoomInTheTopRow, useLeftRoomInTheTopRow } from "./top-row-room";

type Props = {
  children: ReactNode;
  rowRef?: RefObject<HTMLDivElement | null>;
  /** The space between the items in pixels. */
  gap?: number;
  arrangement?: Arrangement;
};

/** The window's first row: it moves the window and keeps clear of the window's own buttons. */
export function TitleBar({ children, rowRef, gap = 14, arrangement }: Props) {
  const leftRoom = useLeftRoomInTheTopRow();

  return (
    <div
      ref={rowRef}
      data-arrangement={arrangement}
      className={styles.row}
      style={{
        gap,
        height: TOP_ROW_HEIGHT,
        paddingLeft: leftRoom,
        paddingRight: rightRoomInTheTopRow(),
      }}
    >
      {children}
    </div>
  );
}

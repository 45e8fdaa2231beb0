import { type MouseEvent, type ReactNode, useLayoutEffect, useRef } from "react";
import { useStore } from "zustand";
import { createStore } from "zustand/vanilla";
import styles from "./modal.module.css";
import { goOnInScreen } from "./screen";

/** How many are open. */
const modals = createStore(() => 0);

/** Whether a dialog lies over the page, where the browser pane must not shine through. */
export function useIsCovered(): boolean {
  return useStore(modals, (open) => open > 0);
}

type Props = {
  /** The id of the title, or else the name itself. */
  labelledBy?: string;
  label?: string;
  /** Without it, Escape does nothing. Only the dialog on top hears of it. */
  onEscape?: () => void;
  onBackdrop?: () => void;
  className?: string;
  children: ReactNode;
};

/** The surface of every dialog. Nothing behind it can be reached, and the focus returns when it goes. */
export function Modal({ labelledBy, label, onEscape, onBackdrop, className, children }: Props) {
  const ref = useRef<HTMLDialogElement>(null);
  const pressedOutside = useRef(false);

  useLayoutEffect(() => {
    const dialog = ref.current;
    dialog?.showModal();
    modals.setState((open) => open + 1);
    return () => {
      dialog?.close();
      // What opened it may be no more.
      goOnInScreen();
      modals.setState((open) => open - 1);
    };
  }, []);

  /** Presses on the backdrop come to the dialog itself. Its own surface is covered by what it holds. */
  const isOutside = ({ target, currentTarget }: MouseEvent) => target === currentTarget;

  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: Escape is the key for it.
    <dialog
      ref={ref}
      className={`${styles.modal} ${className ?? ""}`}
      aria-labelledby={labelledBy}
      aria-label={label}
      closedby={onEscape ? "closerequest" : "none"}
      onCancel={(event) => {
        // The owner of the dialog takes it away.
        event.preventDefault();
        if (event.target === event.currentTarget) onEscape?.();
      }}
      onMouseDown={(event) => {
        pressedOutside.current = isOutside(event);
      }}
      onClick={(event) => {
        // Selecting text and letting go outside is no press on the backdrop.
        if (pressedOutside.current && isOutside(event)) onBackdrop?.();
      }}
    >
      {children}
    </dialog>
  );
}

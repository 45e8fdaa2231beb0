/*
 * Shows a searchable list of commands in a modal and supplies the window-wide key that toggles it.
 * What is typed is the one piece of state: `filterCommands` derives the shown commands from it in
 * every render. The first of them is what Enter runs and what the status region announces once
 * something is typed. Enter and a click on a row go through the same `run`, which also closes the
 * palette.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { joinTexts, t } from "../../shared/texts/lookup";
import { focusInDialogs } from "../widgets/auto-focus";
import { Modal } from "../widgets/modal";
import { Unseen } from "../widgets/unseen";
import styles from "./command-palette.module.css";
import { type Command, filterCommands } from "./filter-commands";

type Props = { commands: readonly Command[]; open: boolean; onClose: () => void };

/**
 * Mounts the palette only while it is open, so that each opening starts with an empty query.
 */
export function CommandPalette({ open, ...rest }: Props) {
  return open && <OpenPalette {...rest} />;
}

function OpenPalette({ commands, onClose }: Omit<Props, "open">) {
  const [query, setQuery] = useState("");
  const shown = filterCommands(commands, query);
  // Undefined when nothing matches: Enter then does nothing, and a sentence takes the place of the
  // list.
  const [best] = shown;

  // The palette closes only after `run` has returned, so a command that throws leaves it open.
  function run(command: Command) {
    command.run();
    onClose();
  }

  return (
    <Modal
      label={t("components.palette.label")}
      onEscape={onClose}
      onBackdrop={onClose}
      className={styles.palette}
    >
      <input
        ref={focusInDialogs}
        className={styles.field}
        value={query}
        onChange={({ target }) => setQuery(target.value)}
        onKeyDown={(event) => {
          // Enter also ends what an input method has under way.
          if (event.key !== "Enter" || event.nativeEvent.isComposing || !best) return;
          // Or the key would press the button that gets the focus back.
          event.preventDefault();
          run(best);
        }}
        placeholder={t("components.palette.label")}
        aria-label={t("components.palette.label")}
        spellCheck={false}
        autoComplete="off"
      />
      <div role="status">
        {best ? (
          <Unseen>{query && joinTexts([best.title, t("components.palette.pressEnter")])}</Unseen>
        ) : (
          <p className={styles.nothing}>
            {t("components.palette.nothing", { query: query.trim() })}
          </p>
        )}
      </div>
      {best && (
        <ul className={styles.list}>
          {shown.map((command) => (
            <li key={command.id}>
              <button type="button" className={styles.row} onClick={() => run(command)}>
                <span>{command.title}</span>
                {command === best && <small>{t("components.palette.pressEnter")}</small>}
              </button>
            </li>
          ))}
        </ul>
      )}
    </Modal>
  );
}

/** Ctrl+K and Cmd+K on every system. */
export function usePaletteShortcut(isAvailable: boolean, toggle: () => void): void {
  // As an effect event this reads the latest `toggle`, so the listener below need not be
  // registered again when that changes.
  const press = useEffectEvent((event: KeyboardEvent) => {
    // With Shift or Caps Lock the key arrives as “K”, hence the lower case.
    if (event.key.toLowerCase() !== "k" || !(event.ctrlKey || event.metaKey)) return;
    event.preventDefault();
    toggle();
  });

  useEffect(() => {
    if (!isAvailable) return;
    const listener = (event: KeyboardEvent) => press(event);
    window.addEventListener("keydown", listener);
    return () => window.removeEventListener("keydown", listener);
  }, [isAvailable]);
}

import { type KeyboardEvent, useEffect, useId, useRef, useState } from "react";
import { joinNames, t } from "../../shared/texts/lookup";
import { ACTION_ICONS, type ActionKey, type HeaderAction } from "../screens/home/app-actions";
import { Icon } from "../widgets/icon";
import type { IconName } from "../widgets/icon-paths";
import { useDismiss } from "../widgets/use-dismiss";
import styles from "./more-menu.module.css";

type Props = {
  items: HeaderAction[];
  onAction: (action: ActionKey) => void;
  onAdd: () => void;
};

export function MoreMenu({ items, onAction, onAdd }: Props) {
  const [isOpen, setOpen] = useState(false);
  const container = useRef<HTMLDivElement>(null);
  const button = useRef<HTMLButtonElement>(null);
  const menu = useRef<HTMLDivElement>(null);
  const menuId = useId();

  useDismiss(container, isOpen, () => setOpen(false));
  useEffect(() => {
    if (isOpen) itemsOf(menu.current)[0]?.focus();
  }, [isOpen]);

  function closeByHand() {
    setOpen(false);
    button.current?.focus();
  }

  function onMenuKey(event: KeyboardEvent) {
    if (event.key === "Tab") setOpen(false);
    // What a shortcut opens then gives the focus back to a button that is still there.
    if (event.key.length === 1 && (event.ctrlKey || event.metaKey)) closeByHand();
    if (event.key === "Escape") {
      event.preventDefault();
      event.stopPropagation();
      closeByHand();
    }
    const entries = itemsOf(menu.current);
    const focused = entries.findIndex((entry) => entry.matches(":focus"));
    const next = menuMove(event.key, focused, entries.length);
    if (next === null) return;
    event.preventDefault();
    entries[next]?.focus();
  }

  function item(label: string, icon: IconName | undefined, run: () => void) {
    return (
      <button
        key={label}
        type="button"
        role="menuitem"
        tabIndex={-1}
        className={styles.item}
        onClick={() => {
          closeByHand();
          run();
        }}
      >
        {icon ? <Icon name={icon} size={14} /> : <span className={styles.noIcon} />}
        {label}
      </button>
    );
  }

  return (
    <div ref={container} className={styles.container}>
      <button
        ref={button}
        type="button"
        className={styles.more}
        title={t("components.top.more")}
        aria-label={moreMenuName(items)}
        aria-haspopup="menu"
        aria-expanded={isOpen}
        aria-controls={isOpen ? menuId : undefined}
        onClick={() => setOpen(!isOpen)}
        onKeyDown={(event) => {
          if (event.key !== "ArrowDown" || isOpen) return;
          event.preventDefault();
          setOpen(true);
        }}
      >
        <Icon name="more" />
      </button>
      {isOpen && (
        <div
          ref={menu}
          id={menuId}
          role="menu"
          tabIndex={-1}
          aria-label={t("components.top.more")}
          className={styles.menu}
          onKeyDown={onMenuKey}
        >
          {items.map(({ action, label }) =>
            item(label, ACTION_ICONS[action], () => onAction(action)),
          )}
          {item(t("components.common.addProject"), "plus", onAdd)}
        </div>
      )}
    </div>
  );
}

function moreMenuName(items: HeaderAction[]): string {
  const labels = [...items.map(({ label }) => label), t("components.common.addProject")];
  return t("components.top.moreHolding", { items: joinNames(labels) });
}

function itemsOf(menu: HTMLElement | null): HTMLElement[] {
  return menu ? [...menu.querySelectorAll<HTMLElement>("[role=menuitem]")] : [];
}

/** The item that a key moves the focus to; `current` is -1 while no item has it. */
function menuMove(key: string, current: number, count: number): number | null {
  if (count <= 0) return null;
  switch (key) {
    case "ArrowDown":
      return (current + 1) % count;
    case "ArrowUp":
      return current <= 0 ? count - 1 : current - 1;
    case "Home":
      return 0;
    case "End":
      return count - 1;
    default:
      return null;
  }
}

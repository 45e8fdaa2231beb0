import { type FormEvent, useEffect, useEffectEvent, useRef, useState } from "react";
import { t } from "../../../shared/texts/lookup";
import { Button } from "../../widgets/button";
import type { IconName } from "../../widgets/icon-paths";
import { SteadyWords } from "../../widgets/steady-words";
import styles from "./address-bar.module.css";
import { addressNote, allNotes } from "./address-note";

type Props = {
  address: string;
  loading: boolean;
  hasPage: boolean;
  /** Whether others can open this page too. */
  isShared: boolean;
  /** Whether it is open to other computers on the network. Undefined until it is known. */
  isOnNetwork: boolean | undefined;
  canGoBack: boolean;
  canGoForward: boolean;
  /** Gives whether the text was taken for an address. */
  onGo: (text: string) => Promise<boolean>;
  onBack: () => void;
  onForward: () => void;
  onReload: () => void;
  /** A tab that takes the owner to the field as long as it has no address. */
  focusWhenEmpty?: string | null;
};

export function AddressBar({
  address,
  loading,
  hasPage,
  isShared,
  isOnNetwork,
  canGoBack,
  canGoForward,
  onGo,
  onBack,
  onForward,
  onReload,
  focusWhenEmpty = null,
}: Props) {
  const field = useRef<HTMLInputElement>(null);
  const [typed, setTyped] = useState<string | null>(null);
  const [refused, setRefused] = useState(false);

  const showTab = useEffectEvent((tab: string | null) => {
    if (tab !== null && address === "") field.current?.focus();
  });
  useEffect(() => showTab(focusWhenEmpty), [focusWhenEmpty]);

  /** Another text is not the one that was refused. */
  function setText(text: string | null) {
    setTyped(text);
    setRefused(false);
  }

  async function go(event: FormEvent) {
    event.preventDefault();
    setText(null);
    if (await onGo(typed ?? address)) return;
    setRefused(true);
    field.current?.select();
  }

  return (
    <form className={styles.bar} aria-busy={loading} onSubmit={go}>
      <div className={styles.moves}>
        <Move icon="back" label={t("components.address.back")} isOff={!canGoBack} go={onBack} />
        <Move
          icon="forward"
          label={t("components.address.forward")}
          isOff={!canGoForward}
          go={onForward}
        />
        <Move icon="again" label={t("components.address.reload")} go={onReload} />
      </div>
      <div className={styles.field}>
        <input
          ref={field}
          className={styles.address}
          aria-label={t("components.address.label")}
          placeholder={t("components.address.hint")}
          spellCheck={false}
          autoComplete="off"
          autoCorrect="off"
          value={typed ?? address}
          onChange={({ target }) => setText(target.value)}
          onFocus={({ target }) => target.select()}
          onBlur={() => setText(null)}
        />
        {loading && <span className={styles.loading} />}
      </div>
      <p role="status" className={refused ? styles.refused : styles.note}>
        <SteadyWords among={allNotes()}>
          {addressNote({ address, refused, loading, hasPage, isShared, isOnNetwork })}
        </SteadyWords>
      </p>
    </form>
  );
}

type MoveProps = { icon: IconName; label: string; isOff?: boolean; go: () => void };

function Move({ icon, label, isOff, go }: MoveProps) {
  return (
    <Button
      variant="quiet"
      icon={icon}
      ariaLabel={label}
      title={label}
      disabled={isOff}
      onClick={go}
    />
  );
}

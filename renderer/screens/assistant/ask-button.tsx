import { type ReactNode, useRef, useState } from "react";
import { Button } from "../../widgets/button";
import styles from "./ask-button.module.css";

type Reply = { text: string; isFailure: boolean };

type Props = {
  /** Gives the sentence to show then. */
  ask: () => Promise<string>;
  failed: (message: string) => string;
  variant?: "primary" | "secondary";
  size?: "regular" | "small";
  disabled?: boolean;
  /** Stands beside the button. */
  aside?: ReactNode;
  children: ReactNode;
};

/** Asks the assistant for something, once at a time, and tells what became of it. */
export function AskButton({
  ask,
  failed,
  variant = "primary",
  size,
  disabled = false,
  aside,
  children,
}: Props) {
  const isAsking = useRef(false);
  const [isPending, setPending] = useState(false);
  const [reply, setReply] = useState<Reply | null>(null);

  async function press() {
    if (isAsking.current) return;
    isAsking.current = true;
    setPending(true);
    setReply(null);
    try {
      setReply({ text: await ask(), isFailure: false });
    } catch (error) {
      const message = error instanceof Error ? error.message : String(error);
      setReply({ text: failed(message), isFailure: true });
    }
    isAsking.current = false;
    setPending(false);
  }

  return (
    <div className={styles.asking}>
      <div className={styles.buttons}>
        <Button variant={variant} size={size} disabled={disabled || isPending} onClick={press}>
          {children}
        </Button>
        {aside}
      </div>
      <p role="status" className={styles.reply} data-failure={reply?.isFailure}>
        {reply?.text}
      </p>
    </div>
  );
}
